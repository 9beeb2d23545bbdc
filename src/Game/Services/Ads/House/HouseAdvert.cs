/*
 * Plays a timed poster for one gun and reports through Closed whether it ran its full length. Show
 * creates the root, sets the length, builds the widgets and returns the advert, so that its caller
 * can subscribe before a close is possible. Step adds real time to shown, from which Animate works
 * out all movement, the countdown and the moment the button appears. The button, the back action
 * and the closing of the run go through Close, which alone raises the event.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Services;

/// <summary>
/// A full-window film about one of the game's guns, in the place of an ad. Like a network's ad it is no screen of the game: it has a
/// root of its own above the loading screen, outlasts scenes and runs on real time.
/// </summary>
public sealed class HouseAdvert : Component
{
    /// <summary>Seconds before it can be closed at all.</summary>
    public const float EarliestClose = 1f;

    private const int AboveLoadings = 200;
    private const float BarHeight = 68f;

    /// <summary>Shown in turn, each before the picture of a region.</summary>
    private static readonly (string Gun, int Region)[] posters =
    [
        (GunInfos.AK47, 1),
        (GunInfos.XM1014, 2),
        (GunInfos.M249, 3),
        (GunInfos.FLAMETHROWER, 4),
        (GunInfos.MINIGUN, 5),
        (GunInfos.LASER, 6),
    ];

    /// <summary>
    /// Both in seconds: the full running time, and the time run so far. Animate divides by length,
    /// so it must be above 0.
    /// </summary>
    private float length,
        shown;
    private bool isVideo,
        isClosed;
    /// <summary>
    /// Build fills these and Animate moves them, so Build has to come before the first Step.
    /// </summary>
    private SceneObject backdrop = null!,
        gun = null!,
        rays = null!;
    private Widget copy = null!;
    private Meter progress = null!;
    private Label status = null!;
    private Button close = null!;

    /// <summary>Tells whether it ran to its end.</summary>
    public event Action<bool>? Closed;

    public bool IsOver => shown >= length;

    public static HouseAdvert Show(int turn, bool isVideo, float seconds)
    {
        SceneObject root = UiRoot.Create(nameof(HouseAdvert), AboveLoadings).Object;
        root.SurvivesScenes = true;
        HouseAdvert advert = root.Add<HouseAdvert>();
        (advert.isVideo, advert.length) = (isVideo, seconds);
        // Build ends with a call of Animate, which reads isVideo and length. Both must be set by
        // now, or the progress would be 0 / 0.
        advert.Build(PosterFor(turn));
        advert.ListenForLife(Run.Current, nameof(Run.Closing), advert.Close); // What it calls earned is paid.
        return advert;
    }

    /// <summary>
    /// Ignored before EarliestClose and after the first success, so a caller can't take for granted
    /// that the advert is gone.
    /// </summary>
    public void Close()
    {
        if (shown >= EarliestClose && !isClosed)
        {
            // Set before the event, so that a handler which calls Close again doesn't raise it
            // twice.
            isClosed = true;
            Object.Destroy();
            // A video of 5 s closed at 3 s reports false, and at 5 s or later true. HouseAds
            // resumes the game on either, but rewards only true.
            Closed?.Invoke(IsOver);
        }
    }

    protected override void Step()
    {
        // Compared with the state after the clock moves, so the button changes once, in the step
        // that crosses length.
        bool wasOver = IsOver;
        shown += Clock.RealDelta;
        if (IsOver && !wasOver)
        {
            close.SetText(isVideo ? Say("Collect") : Say("Close"));
            close.SetKind(ButtonKind.Primary);
        }

        Animate();
    }

    /// <summary>For a gun that the player lacks; who has them all sees those that he doesn't carry.</summary>
    private static (string Gun, int Region) PosterFor(int turn)
    {
        VSystem game = VSystem.instance;
        (string Gun, int Region)[] wanted = Array.FindAll(posters, poster => !game.CheckHaveGun(game.GetGunID(poster.Gun)));
        // Empty once the player owns all the guns on the posters.
        if (wanted.Length == 0)
        {
            wanted = Array.FindAll(posters, poster => !game.userData.equipedItems.ContainsValue(game.GetGunID(poster.Gun)));
        }

        // The cast keeps the index from going below 0 if turn is negative. With four posters left,
        // turn 5 gives 5 % 4 = 1, the second. The list shrinks as guns are bought, so the turns
        // don't follow a fixed order.
        return wanted[(uint)turn % wanted.Length];
    }

    /// <summary>0 to 1 over half a second from the given moment, easing out.</summary>
    private float Entrance(float start) => 1f - MathF.Pow(1f - Math.Clamp((shown - start) / 0.5f, 0f, 1f), 3f);

    /// <summary>
    /// Depends on shown and not on the previous frame, so the pace is the same at any frame rate.
    /// </summary>
    private void Animate()
    {
        // Grows from 1 towards 1.08, about 1.05 after 6 s. It doesn't go below 1, where the
        // picture would leave the window's edges bare.
        backdrop.LocalScale = Vector3.One * (1.08f - 0.08f * MathF.Exp(-shown / 6f));
        rays.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, shown * 0.08f);
        // Slides in from -700 to 0 within half a second: at 0.25 s Entrance is 1 - 0.5³ = 0.875,
        // which leaves -87.5. The sine adds a slow bob.
        gun.LocalPosition = new Vector3(-700f * (1f - Entrance(0f)), 5f * MathF.Sin(shown * 1.6f), 0f);
        gun.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.12f + 0.015f * MathF.Sin(shown * 1.1f));
        copy.Alpha = Entrance(0.3f);
        // Capped, because shown runs on past length while the advert waits to be closed.
        progress.Value = Math.Min(1f, shown / length);
        // The same limit as in Close, so the button isn't seen while a press would do nothing.
        close.Object.Active = shown >= EarliestClose;
        // Rounded up, so the countdown of a 5 s video starts at 5 and still says 1 at 4.2 s; 0 is
        // not shown before the reward is earned.
        status.Text =
            !isVideo ? ""
            : IsOver ? Say("Reward earned")
            : string.Format(Say("Reward in {0} s"), (int)MathF.Ceiling(length - shown));
        status.Color = IsOver ? Palette.Signal : Palette.Bone;
    }

    private void Build((string Gun, int Region) poster)
    {
        Area whole = Object.Room(),
            stage = whole.Centre(780f, 360f);
        Object.AddCover("Ground", 1f);
        // Back obeys the same limits as the button.
        Object.OnBack(Close);
        backdrop = Object.AddPicture("Backdrop", whole, Backdrops.Region(poster.Region, isLocked: false)).Object;
        Object.AddFill("Dusk", whole, Palette.Ink, 0.55f);
        Object.AddSprite("Rim", "rim", whole).Color = Palette.Ink;

        // Each gun in posters needs an entry in configItem, as AddCopy reads the item without a
        // check.
        ItemConfig item = ConfigManager.instance.configItem.GetConfigByID(VSystem.instance.GetGunID(poster.Gun))!;
        SceneObject stand = Object.AddGroup("Stand", stage.LeftPart(470f)).Object;
        rays = stand.AddLight("Rays", "rays", stand.Room().Centre(820f, 820f), Palette.Signal, 0.3f).Object;
        stand.AddLight("Glow", "light", stand.Room().Centre(760f, 420f), Palette.Signal, 0.45f);
        gun = stand.AddSprite("Gun", GunSprites.SpriteName(poster.Gun), stand.Room().Centre(476f, 168f)).Object;
        copy = Object.AddPanel("Copy", stage.RightPart(290f));
        AddCopy(copy.Object.AddPlate("Plate", "panel", copy.LocalRect).Object, item);

        Area head = whole.TopPart(BarHeight),
            foot = whole.BottomPart(BarHeight + Metrics.Gap);
        Object.AddFill("Head", head, Palette.Ink, 0.92f);
        Object.AddTitle("Brand", "Sable Fen", head.Inset(Metrics.Margin, 18f).LeftPart(220f));
        Object.AddLabel(
            "Tag",
            Say("Know your guns"),
            TypeScale.Caption,
            head.Inset(Metrics.Margin, 0f).RightPart(200f),
            Palette.Ash,
            TextAlign.Right
        );
        Object.AddFill("Foot", foot, Palette.Ink, 0.92f);
        progress = Object.AddMeter("Progress", foot.TopPart(4f), 0f, Palette.Signal);
        Area row = foot.Inset(Metrics.Margin, 15f);
        // Leaves 240 free on the right for the button's 220 and a space of 20.
        status = Object.AddLabel("Status", "", TypeScale.Heading, row.WithoutRight(240f));
        close = Object.AddButton("BtnCloseAdvert", Say("Skip"), row.RightPart(220f), Close);
        // Puts everything at its starting state, with the button hidden, before the first Step.
        Animate();
    }

    /// <summary>
    /// Heights from the column's top: lead 0 to 18, name 18 to 62, description 66 to 150. The stats
    /// are measured from the bottom, so a lower plate would push them into the description.
    /// </summary>
    private static void AddCopy(SceneObject plate, ItemConfig item)
    {
        Area column = plate.Room().Inset(Metrics.Inset);
        plate.AddFill("Rim", plate.Room().TopPart(3f), Palette.Signal);
        plate.AddLabel("Lead", Say("In the weapon locker"), TypeScale.Caption, column.TopPart(18f), Palette.Signal);
        plate.AddLabel("Name", VUtil.GetString(item.idName), TypeScale.Headline, column.WithoutTop(18f).TopPart(44f));
        plate.AddText("Description", VUtil.GetString(item.idDes), column.WithoutTop(66f).TopPart(84f));
        Array.ForEach(ControlWeaponStats.AddAll(plate, column.BottomPart(170f)), stat => stat.SetData(item.idItem));
    }
}
