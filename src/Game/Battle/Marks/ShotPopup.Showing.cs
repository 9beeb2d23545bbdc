/*
 * Turns a popup that is due into something seen. Banners go to the number control, bursts are a
 * pooled flash plus a badge, and plain badges take their words, colour and height from a table.
 * Badges share two lines on the screen, and a dictionary keyed by line remembers the last one put
 * on each, which decides whether a new one replaces it or is dropped. The templates here build the
 * screen and the flash that the pool hands out.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>What each kind of popup looks like.</summary>
public sealed partial class ShotPopup
{
    private const float Line = NoticePlaces.HitLine,
        UpperLine = NoticePlaces.ForceLine;

    private const string Flash = "Prefab/UI/ShotFlash";

    /// <summary>
    /// Looks by kind. A kind without an entry shows no badge, because the lookup in ShowBadge fails
    /// quietly.
    /// </summary>
    private static readonly Dictionary<ePopup, (string Text, Color Color, float Height)> badges = new()
    {
        [ePopup.HeadShort10] = ("Headshot", Palette.Signal, Line),
        [ePopup.HeadShort20] = ("Headshot", Palette.Signal, Line),
        [ePopup.HeadKill] = ("Head kill", Palette.Danger, Line),
        [ePopup.HeadKillWorldOps] = ("Head kill", Palette.Danger, Line),
        [ePopup.MultiKillWorldOps] = ("Multi kill", Palette.Signal, UpperLine),
        [ePopup.ArmShot] = ("Arm shot", Palette.Bone, Line),
        [ePopup.LegShot] = ("Leg shot", Palette.Bone, Line),
        [ePopup.BodyShot] = ("Body shot", Palette.Bone, Line),
        [ePopup.ShotPVP] = ("Hit", Palette.Bone, Line),
        [ePopup.HeadShotPVP] = ("Headshot", Palette.Signal, Line),
        [ePopup.KillPVP] = ("Kill", Palette.Danger, Line),
        [ePopup.HeadKillPVP] = ("Head kill", Palette.Danger, Line),
    };

    /// <summary>
    /// The last badge of each line, by its height. Floats work as keys because callers pass the
    /// same two constants, never a computed height. A badge destroys itself when its rise ends and
    /// isn't taken out here, so a lookup has to go through OrNone before the badge is used.
    /// </summary>
    private readonly Dictionary<float, ShotPopupBonus> standing = [];

    private static ObjectPool behitPool => ObjectPool.Named("ShotPopup");

    public ParNumControler parNumControler = null!;

    /// <summary>Badges are put below it.</summary>
    public SceneObject ShotBonus = null!;

    [Template("Prefab/UI/ShotPopup")]
    private static SceneObject Build()
    {
        SceneObject screen = Ui.UiScreen.New("ShotPopup");
        screen.Add<ShotPopup>(popup =>
        {
            popup.ShotBonus = screen.AddGroup("ShotBonus", screen.Room()).Object;
            popup.parNumControler = ParNumControler.Build(screen);
        });
        return screen;
    }

    /// <summary>A flash that brightens the scene for a moment and goes back to the pool by itself.</summary>
    /// <param name="rotation">Degrees.</param>
    public void SpawnEffect(Vector3 position, float rotation)
    {
        SceneObject flash = behitPool.Spawn(Flash, ShotBonus)!;
        flash.SetLocalPose(position, Angles.ToRotation(0f, 0f, rotation));
        // A flash from the pool may have played before, so its tweens are started again with each
        // spawn.
        Tween.PlayAll(flash);
        flash.Get<AutoDespawn>()!.Init(this);
    }

    public void Despawn(SceneObject popup) => behitPool.Despawn(popup);

    [Template(Flash)]
    private static SceneObject BuildFlash()
    {
        // Shared by the fade, the growth and the time alive, so that the flash goes back just as
        // it has become invisible. Change them together.
        const float Seconds = 0.3f;
        var flash = new SceneObject("ShotFlash");
        flash.Add<Widget>();
        flash.AddLight("Rays", "rays", new Area(0f, 0f, 130f, 130f), Palette.Danger, 1.2f);
        TweenAlpha fade = Tween.Of<TweenAlpha>(flash);
        (fade.From, fade.To, fade.Duration, fade.IsRealTime) = (1f, 0f, Seconds, false);
        TweenScale grow = Tween.Of<TweenScale>(flash);
        (grow.From, grow.To, grow.Duration, grow.IsRealTime) = (new Vector3(0.5f), Vector3.One, Seconds, false);
        flash.Add<AutoDespawn>(timed => timed.timeAlive = Seconds);
        return flash;
    }

    private void ShowBanner(ePopup kind, int number) => parNumControler.Play((int)kind, number);

    private void ShowBurst(ePopup kind)
    {
        // A random turn about the view's axis, so that bursts in a row don't look alike.
        SpawnEffect(new Vector3(0f, UpperLine, 0f), Rng.OfLooks.Value() * 360f);
        // The amount is 0, so these words give way to a badge on the upper line that pays, such as
        // a multi kill with a score. The flash is seen even then.
        ShowBadge(kind == ePopup.Fatal ? "Critical" : "Instant kill", Palette.Danger, UpperLine, 0);
    }

    private void ShowBadge(ePopup kind, int number)
    {
        // The badge is made before its kind is tested, and is null if a paying one kept the line.
        // The last test relies on the order of the enum: everything from ShotPVP up counts score,
        // so a cash kind added after it would lose its icon.
        if (
            badges.TryGetValue(kind, out (string Text, Color Color, float Height) look)
            && ShowBadge(look.Text, look.Color, look.Height, number) is { } badge
            && kind is ePopup.HeadKillWorldOps or ePopup.MultiKillWorldOps or >= ePopup.ShotPVP
        )
        {
            badge.CountScore();
        }
    }

    /// <summary>
    /// One badge of a line is seen at a time: quick guns would write one word over the other. It is the newest, but what pays
    /// outlasts what doesn't.
    /// </summary>
    private ShotPopupBonus? ShowBadge(string text, Color color, float height, int number)
    {
        ShotPopupBonus? older = standing.GetValueOrDefault(height).OrNone();
        // With "+50" standing on a line, a body shot worth 0 is dropped, while one worth 10 takes
        // its place.
        if (number < 1 && older?.Pays == true)
        {
            return null;
        }

        older?.Object.Destroy();
        Widget place = ShotBonus.AddGroup("Badge", new Area(0f, height, 220f, 26f));
        ShotPopupBonus badge = place.Object.Add<ShotPopupBonus>(bonus => bonus.Fill(place, Ui.UiScreen.Say(text), color));
        // Only after Fill, which makes the labels and the icon that this writes to.
        badge.SetAmount(number);
        return standing[height] = badge;
    }
}
