/*
 * Shows a gun's turning model once its files are there, and until then a sign for the download or
 * its failure. Show starts a GunDownload, Step polls it while the downloading sign is up, and
 * ShowState turns its progress into one visible child out of three.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>A gun that turns; until its model has arrived, a sign that says so.</summary>
public sealed class GunStand : Component
{
    private const int TextGunMissing = 5769;

    private GunTurntable turntable = null!;
    private SceneObject iconDownloading = null!,
        iconDownloadFail = null!;
    private ItemConfig? shown;
    private GunDownload? download;

    public static GunStand Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<GunStand>(made => made.Build());

    public void Show(ItemConfig gun)
    {
        // Showing the same gun again does nothing while its download runs or has succeeded. After
        // a failure it makes a new GunDownload, which is the retry.
        if (gun != shown || download is { HasFailed: true })
        {
            (shown, download) = (gun, new GunDownload(gun));
            ShowState();
        }
    }

    protected override void Step()
    {
        // The downloading sign doubles as the flag for polling: once the model or the warning
        // replaces it, nothing is left to ask.
        if (iconDownloading.Active)
        {
            ShowState();
        }
    }

    private void Build()
    {
        Area room = Object.Room();
        turntable = GunTurntable.Add(Object, "Turntable", room);
        iconDownloading = AddState("Downloading", "repeat", Say("downloading asset"), room);
        iconDownloadFail = AddState("DownloadFail", "warning", VUtil.GetString(TextGunMissing), room);
    }

    private SceneObject AddState(string name, string symbol, string text, Area room)
    {
        SceneObject state = Object.AddGroup(name, room.Centre(MathF.Min(420f, room.Width), 110f)).Object;
        state.AddSymbol("Sign", symbol, state.Room().TopPart(48f), Palette.Ash);
        state.AddText("Text", text, state.Room().WithoutTop(60f)).Align = TextAlign.Centre;
        return state;
    }

    private void ShowState()
    {
        iconDownloadFail.Active = download!.HasFailed;
        // A failed download counts as over too, so failure is ruled out first here and for the
        // turntable.
        iconDownloading.Active = !download.HasFailed && !download.IsOver;
        turntable.Object.Active = !download.HasFailed && download.IsOver;
        if (turntable.Object.Active)
        {
            turntable.Show(shown!);
        }
    }
}
