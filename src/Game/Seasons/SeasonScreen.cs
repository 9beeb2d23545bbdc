/*
 * Runs the lobby of a season mode, with the time left in its top bar. A derived screen supplies
 * Mode, lays out its panels through AddPanels and sets personlTierRanking, which ShowScore uses
 * when the leaderboard changes. Step redraws the time as the seconds change and closes the lobby
 * once less than one is left, but not while the waiting popup is up or a battle is on its way.
 * AskForBattle and FetchGun raise that popup, and HideIconWaiting or its own timeout takes it
 * down.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Seasons;

/// <summary>The lobby of a season mode. It closes with its season.</summary>
public abstract class SeasonScreen : GameScreen
{
    private const float PanelWidth = 326f,
        TIMEOUT_WAITING_ICON = 11f;
    private const int TextGunMissing = 5769,
        TextEndsIn = 10217;

    /// <summary>
    /// Set by AddPanels together with Top, so AddPanels must run before anything that reads
    /// IsWaiting or shows the time.
    /// </summary>
    private WaitingPopup goWaiting = null!;
    /// <summary>
    /// The unclamped value last drawn, below 0 after the season's end; Step compares against it so
    /// that the title changes only when the second does.
    /// </summary>
    private long shownSeconds;

    public PersonalTierRankingUI personlTierRanking { get; protected set; } = null!;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override bool OverridesMapState => true;

    /// <summary>A battle is on its way.</summary>
    protected static bool HasStarted => !StartBattleNotification.CanLaunch;

    protected abstract SeasonManager Mode { get; }

    protected bool IsWaiting => goWaiting.IsShown;

    protected TopBar Top { get; private set; } = null!;

    /// <summary>The server has taken the energy for a battle.</summary>
    public abstract void AlmostReadyToPlay();

    /// <summary>
    /// Both the back action and the end of the season close the lobby through here, so an override
    /// catches both.
    /// </summary>
    public virtual void Hide() => Close();

    public void HideIconWaiting() => goWaiting.Hide();

    public override void Refresh()
    {
        HideIconWaiting();
        ShowTimeLeft();
    }

    protected override void Opening() => GuiManager.instance.bigMap.ActiveAPBar(Mode.Server.EnergyType);

    protected override void Closed() => GuiManager.instance.bigMap.ActiveAPBar(SellingAPType.OFFLINE);

    protected override void Subscribe() => Listen(Mode.Server.Leaderboard, nameof(Leaderboard.Changed), ShowScore);

    protected override void OnBack()
    {
        if (!IsWaiting && !HasStarted)
        {
            Hide();
        }
    }

    protected override void Step()
    {
        if (Mode.RemainingTimeInSeconds < 1 && !IsWaiting && !HasStarted)
        {
            Hide();
        }
        else if (Mode.RemainingTimeInSeconds != shownSeconds)
        {
            ShowTimeLeft();
        }
    }

    /// <summary>The places of the mode's own panel, at the left, and of the ranks.</summary>
    protected (SceneObject Own, SceneObject Ranking) AddPanels(string title, IPainting backdrop)
    {
        Area room = Object.Room();
        Object.AddPicture("Backdrop", room, backdrop);
        Object.AddFill("Dusk", room, Palette.Ink, 0.4f);
        Top = TopBar.Add(Object, title, " ", OnBack);
        Area page = room.WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap);
        SceneObject own = Object.AddPlate("Lobby", "panel", page.LeftPart(PanelWidth)).Object,
            ranking = Object.AddPlate("Ranking", "panel", page.WithoutLeft(PanelWidth + Metrics.Gap)).Object;
        goWaiting = WaitingPopup.Add(Object, "Waiting");
        return (own, ranking);
    }

    protected void AskForBattle()
    {
        // The popup goes up before the request, so from here neither OnBack nor Step can close the
        // lobby while the server is asked.
        goWaiting.Show(TIMEOUT_WAITING_ICON);
        Mode.Server.Request_DecreaseAP(1);
    }

    protected IEnumerator<Wait> FetchGun(ItemConfig gun, Action then)
    {
        // Stays null when the gun's bundle can't be fetched; that case ends in the same notice as
        // a failed download.
        GunDownload? download = VSystem.instance.CanFetch(BundleUtil.GunDataBundle(gun.animName)) ? new GunDownload(gun) : null;
        PlayerWait wait = GuiManager.instance.Screens.BeginWait();
        goWaiting.Show(TIMEOUT_WAITING_ICON);
        // A null download yields null, which is not false, so the wait ends at once; otherwise it
        // lasts until IsOver is true.
        yield return Wait.Until(() => download?.IsOver != false);
        // If the wait was switched off in the meantime, neither the callback nor the notice may
        // follow.
        if (!wait.IsOn)
        {
            yield break;
        }

        HideIconWaiting();
        if (download is { HasFailed: false })
        {
            then();
        }
        else
        {
            SeasonNotice.Tell(VUtil.GetString(TextGunMissing));
        }
    }

    /// <summary>A score may arrive after the screen has opened.</summary>
    private void ShowScore()
    {
        personlTierRanking.UpdateCurTierInfo();
        TierRankingRewardPopup.CheckHaveNewTierReach(Mode);
    }

    private void ShowTimeLeft()
    {
        shownSeconds = Mode.RemainingTimeInSeconds;
        // The remaining time can be negative while a wait or a starting battle keeps the lobby
        // open: -3 is shown as 0.
        Top.Rename(Top.Title, VUtil.ParseString(TextEndsIn, [VUtil.SecondToStringFull(Math.Max(0, shownSeconds))]));
    }
}
