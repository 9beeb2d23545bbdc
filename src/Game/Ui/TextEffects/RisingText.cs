using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Ui;

/// <summary>An amount with its icon that rises, fades and returns to the effect pool.</summary>
public sealed class RisingText : Component
{
    public const string Path = "Prefab/UI/BigShop/EffTextChange";

    /// <summary>World units, and world units a second.</summary>
    private const float lenghtMove = 0.04f;
    private const float speed = 0.0275f;

    private const float IconSize = 32f,
        PlateHeight = 38f;

    /// <summary>By kind of icon. What lasts for a time has no amount to tell.</summary>
    private static readonly Dictionary<int, (string Icon, bool HasText)> looks = new()
    {
        [TextChangeEff.Gold] = ("gold", true),
        [TextChangeEff.Cash] = ("cash", true),
        [TextChangeEff.Medals] = ("medal", true),
        [TextChangeEff.Tokens] = ("EventToken", true),
        [TextChangeEff.SkinParts] = ("rifle", true),
        [1000] = ("infiniteBullets", false),
        [1001] = ("noReload", false),
        [1002] = ("damageBoost", true),
        [1003] = ("fireRateBoost", true),
        [1004] = ("doubleCash", false),
        [1005] = ("experience", true),
        [1006] = ("doubleCritical", true),
        [1007] = ("armour", false),
        [2000] = ("aidKit", true),
        [2001] = ("grenade", true),
    };

    private ValueTween? tween;
    private Vector3 wanted;
    private Area plate;
    private NoticeSite site = null!;
    private int direction;

    public Label textlb => this.Part<Label>("Text");

    public Sprite icon => this.Part<Sprite>("Icon");

    /// <param name="dir">1 rises, -1 sinks.</param>
    public void ShowOneEff(string info, int typeIcon, Vector3 pos, int dir, bool isShowAtPos, Vector3 posShow)
    {
        wanted = isShowAtPos ? posShow with { Z = pos.Z } : pos;
        direction = dir;
        (string item, bool hasText) = looks.GetValueOrDefault(typeIcon, ("chest", true));
        icon.SpriteName = Icons.SpriteName(item);
        textlb.Text = hasText ? info : "";
        textlb.Color = info.StartsWith('-') ? Palette.Bone : Palette.Signal;
        icon.Rect = new Area(hasText ? -(textlb.TextWidth + IconSize) / 2f - Metrics.Hair : 0f, 0f, IconSize, IconSize);

        plate = this.Part<Sprite>("Plate").Rect = Area.Edges(
            icon.Rect.Left - Metrics.Small,
            PlateHeight / 2f,
            (hasText ? textlb.TextWidth / 2f : icon.Rect.Right) + Metrics.Gap,
            -PlateHeight / 2f
        );

        site.Leave();
        Step();
        if (NoticeSite.IsUnsure)
        {
            Rise(wanted); // Unseen, so that it comes to its end in any case.
        }
    }

    /// <summary>The amount may change in the frame in which a screen opens or closes: then it rises again, where that leaves room.</summary>
    protected override void Step()
    {
        const float rise = lenghtMove * Display.UnitsPerMetre;
        Object.LocalScale = NoticeSite.IsUnsure ? Vector3.Zero : Vector3.One;
        Area way = new Area(plate.X, plate.Y + direction * rise / 2f, plate.Width, plate.Height + rise)
            .Inset(-Metrics.Small, 0f)
            .Move(wanted.X * Display.UnitsPerMetre, wanted.Y * Display.UnitsPerMetre);
        if (site.Moves(way))
        {
            Rise(wanted + new Vector3(site.Place.X - way.X, site.Place.Y - way.Y, 0f) / Display.UnitsPerMetre);
        }
    }

    private void Rise(Vector3 from)
    {
        Object.Position = from;
        tween?.Kill();
        tween = ValueTween.Run(0f, lenghtMove * direction, lenghtMove / speed, rise =>
            Object.Position = from + Vector3.UnitY * rise
        );
        tween.Owner = this;
        tween.IsRealTime = true;

        TweenAlpha fade = Tween.Of<TweenAlpha>(Object);
        fade.To = 0f;
        fade.Duration = 0.5f;
        fade.Delay = lenghtMove / speed - fade.Duration;
        fade.Ended = () => EffectPoolManager.instance.DeSpawnEff(Object);
        fade.ResetToBeginning();
        fade.PlayForward();
    }

    protected override void Created() => site = new NoticeSite(Object);

    [Template(Path)]
    private static SceneObject Build()
    {
        var effect = new SceneObject("EffTextChange");
        effect.Add<Widget>(group => group.Size = new Vector2(320f, IconSize));
        effect.AddPlate("Plate", "well", effect.Room()); // It may start on an amber button.
        effect.AddLabel("Text", "", TypeScale.Heading, effect.Room(), align: TextAlign.Centre).Backing = TextBacking.Outline;
        effect.AddIcon("Icon", "cash", effect.Room());
        effect.Add<RisingText>();
        return effect;
    }
}
