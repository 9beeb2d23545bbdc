/*
 * Builds the request and progress panels and decides which panel stands on the right.
 * UI_CDNInteractive is the switch: it stores the status, shows what belongs to it and fills the
 * panel that has just appeared. CheckingCDNRegionStatus and the download routines call it whenever
 * the state of the files changes. While a download runs, DownloadSceneFromCloud calls
 * UpdateDownloading once a frame. The texts are looked up from curRegionId, so that must be set
 * before the switch.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The two panels that stand in the mission panel's place until a region has arrived.</summary>
public sealed partial class RegionMap
{
    private const float DownloadPanelHeight = 236f;
    /// <summary>
    /// Shown in place of the region's own text when its files were fetched once before but are no
    /// longer there.
    /// </summary>
    private const int TextDownloadAgain = 5652;

    private SceneObject CDNRequestDownloadGroup = null!,
        CDNDownloadingGroup = null!;
    private Label requestTitle = null!,
        desRequestDownloadScene = null!,
        downloadingTitle = null!,
        downloadingDes = null!,
        downloadingFakeDes = null!;
    private Button btnDownload = null!,
        btnEarlierRegion = null!;
    private DownloadBar downloadingBar = null!;

    private static ConfigCDNRegion Downloads => ConfigManager.instance.configCDNRegion;

    /// <summary>
    /// The table uses -1 for a region without a text of its own, which must not be looked up.
    /// </summary>
    private static string TextOrNone(int id) => id == -1 ? "" : VUtil.GetString(id);

    /// <summary>Players see the bar and its percentage; what is being done to the files tells developers something.</summary>
    private static string StageAt(float progress) =>
        !VSystem.instance.isUseCheat
            ? ""
            : (int)(progress * 100f) switch
            {
                < 3 => Say("establish connection"),
                < 70 => Say("downloading asset"),
                < 80 => Say("extract asset"),
                < 95 => Say("update scene"),
                _ => Say("zombies makup"),
            };

    /// <summary>
    /// Both panels get the same place, so the areas measured in the first serve for the second as
    /// well.
    /// </summary>
    private void BuildDownloadPanels(Area place)
    {
        SceneObject request = CDNRequestDownloadGroup = Object.AddPlate("RequestDownloadPanel", "panel", place).Object;
        Area column = request.Room().Inset(Metrics.Inset);
        Area text = column.WithoutTop(38f).TopPart(84f),
            foot = column.BottomPart(58f);
        requestTitle = request.AddLabel("Title", "", TypeScale.Heading, column.TopPart(26f));
        desRequestDownloadScene = request.AddText("Description", "", text);
        // The two buttons share one spot; InitRequestDownloadUI shows one and hides the other.
        btnDownload = request.AddButton("BtnDownload", Say("DOWNLOAD"), foot, DownloadCDNClick, ButtonKind.Primary);
        btnEarlierRegion = request.AddButton("BtnEarlierRegion", " ", foot, PrevRegion);

        SceneObject running = CDNDownloadingGroup = Object.AddPlate("DownloadingPanel", "panel", place).Object;
        downloadingTitle = running.AddLabel("Title", "", TypeScale.Heading, column.TopPart(26f));
        downloadingDes = running.AddText("Description", "", text);
        // The bar ends 26 above the column's foot and the stage line takes the lowest 16, which
        // leaves 10 between them.
        downloadingBar = new DownloadBar(running, column.WithoutBottom(26f).BottomPart(DownloadBar.Height));
        downloadingFakeDes = running.AddLabel("Stage", "", TypeScale.Caption, column.BottomPart(16f), Palette.Ash);
    }

    public void UI_CDNInteractive(UI_CDNStatus status)
    {
        CDNStatus = status;
        // The lock has to be asked as well, because CheckingCDNRegionStatus reports a locked
        // region as READY_TO_PLAY; its lock panel shows instead. Under SMALL_FREEZE these three
        // and both download panels are hidden.
        iconList.Active = infoPanel.Active = regionHint.Object.Active = status == UI_CDNStatus.READY_TO_PLAY && !IsRegionLock();
        CDNRequestDownloadGroup.Active = status == UI_CDNStatus.REQUEST_DOWNLOAD;
        CDNDownloadingGroup.Active = status == UI_CDNStatus.ON_DOWNLOADING;
        switch (status)
        {
            case UI_CDNStatus.REQUEST_DOWNLOAD:
                InitRequestDownloadUI();
                break;
            case UI_CDNStatus.ON_DOWNLOADING:
                InitCDNDownloadingUI();
                break;
            case UI_CDNStatus.READY_TO_PLAY when !IsRegionLock():
                PrefetchMission();
                break;
        }

        CheckPromoPackIntro();
    }

    /// <summary>A region that the content host does not offer yet says so, and leads back.</summary>
    private void InitRequestDownloadUI()
    {
        // Without a loaded list nothing can be ruled out, so the region counts as offered;
        // AwaitList checks again once the list is there. With a list, one unlisted file is enough
        // to make this false.
        bool isOffered =
            DownloadManager.Existing is not { ConfigLoaded: true } manager || Array.TrueForAll(Files, manager.IsListed);
        btnDownload.Object.Active = isOffered;
        btnEarlierRegion.Object.Active = !isOffered;
        // Names the region that PrevRegion will lead to, or says "BACK" when the table has no such
        // region.
        btnEarlierRegion.SetText(Say(ConfigManager.instance.configRegion.GetConfigById(curRegionId - 1)?.RegionName ?? "BACK"));
        requestTitle.Text = isOffered ? Say(Current.GetRegionName()) : Say("COMING SOON");
        // After a failed download EndDownload replaces this text, so it has to be written before
        // that.
        desRequestDownloadScene.Text =
            !isOffered ? Say("The harbour watch has no charts of what lies beyond.")
            : Preferences.GetInt(DownloadedKey) == 1 ? VUtil.GetString(TextDownloadAgain)
            : TextOrNone(Downloads.GetRequestDownloadDesIdFromRegionID(curRegionId));
    }

    private void InitCDNDownloadingUI()
    {
        downloadingTitle.Text = Fonts.Capitals(Say(Current.GetRegionName()));
        downloadingDes.Text = TextOrNone(Downloads.GetDownloadingDesIdFromRegionID(curRegionId));
        // Clears the figures of an earlier download, so the panel opens at nought and not with old
        // numbers.
        VSystem.instance.downloadCDNCurrentProcess = 0;
        DownloadManager.Existing?.ResetDownloadBundleDetail();
        UpdateDownloading(0f, isMoving: true);
    }

    public void UpdateDownloading(float progress, bool isMoving)
    {
        downloadingBar.Show(
            progress,
            DownloadManager.Existing is { HasVisibleSize: true } manager ? manager.bundleDownloadDetail : ""
        );
        // A silent transfer shows the connection text to everyone. Otherwise StageAt answers,
        // which is empty unless cheats are on: 0.75 becomes 75 and reads "extract asset".
        downloadingFakeDes.Text = isMoving ? StageAt(progress) : Say("Try to establish connection ...");
    }
}
