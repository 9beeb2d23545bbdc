/*
 * Shows one amount as an icon and a text on a plate that rises or sinks from a point. Build makes
 * the object that the effect pool hands out for Path, and ShowOneEff sets it up anew for each use:
 * first look and layout, then one tween for the movement and one for the fade. The end of the fade
 * gives the object back to the pool, so a caller must not hold on to it.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Ui;

/// <summary>An amount with its icon that rises, fades and returns to the effect pool.</summary>
public sealed class RisingText : Component
{
    public const string Path = "Prefab/UI/BigShop/EffTextChange";

    /// <summary>Interface units. After <see cref="TextChangeEff.DELAY_PER_EFF"/> it has left its place to the next one.</summary>
    public const float lenghtMove = 110f;
    private const float Seconds = 1.4f;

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

    /// <summary>
    /// The last movement, kept so that the next use of the pooled object can stop it.
    /// </summary>
    private ValueTween? tween;

    public Label textlb => this.Part<Label>("Text");

    public Sprite icon => this.Part<Sprite>("Icon");

    /// <param name="dir">1 rises, -1 sinks.</param>
    public void ShowOneEff(string info, int typeIcon, Vector3 pos, int dir, bool isShowAtPos, Vector3 posShow)
    {
        (string item, bool hasText) = looks.GetValueOrDefault(typeIcon, ("chest", true));
        // A kind missing from the table gets the chest and keeps its text.
        icon.SpriteName = Icons.SpriteName(item);
        textlb.Text = hasText ? info : "";
        textlb.Color = info.StartsWith('-') ? Palette.Bone : Palette.Signal;
        // The text is centred on 0 with the icon to its left, so it must be set before its width
        // is read. At a width of 100 the icon's centre lies at -66, less a hair. Without a text
        // the icon takes the middle.
        icon.Rect = new Area(hasText ? -(textlb.TextWidth + IconSize) / 2f - Metrics.Hair : 0f, 0f, IconSize, IconSize);

        this.Part<Sprite>("Plate").Rect = Area.Edges(
            icon.Rect.Left - Metrics.Small,
            PlateHeight / 2f,
            (hasText ? textlb.TextWidth / 2f : icon.Rect.Right) + Metrics.Gap,
            -PlateHeight / 2f
        );

        // Takes the place from posShow but the depth from pos.
        Vector3 from = isShowAtPos ? posShow with { Z = pos.Z } : pos;
        Object.Position = from;
        tween?.Kill();
        // The distance turns from interface units into metres; a dir of -1 makes it negative, so
        // the text sinks.
        tween = ValueTween.Run(0f, lenghtMove / Display.UnitsPerMetre * dir, Seconds, rise =>
            Object.Position = from + Vector3.UnitY * rise
        );
        tween.Owner = this;
        tween.IsRealTime = true;

        TweenAlpha fade = Tween.Of<TweenAlpha>(Object);
        fade.To = 0f;
        fade.Duration = 0.4f;
        // The fade waits 1.4 - 0.4 = 1 second, so that it fills the last part of the movement.
        fade.Delay = Seconds - fade.Duration;
        fade.Ended = () => EffectPoolManager.instance.DeSpawnEff(Object);
        // An earlier use ended transparent, so the alpha must return to its start before the fade
        // plays.
        fade.ResetToBeginning();
        fade.PlayForward();
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        // The names of the parts below are those that textlb, icon and ShowOneEff look up; change
        // them together.
        var effect = new SceneObject("EffTextChange");
        effect.Add<Widget>(group => group.Size = new Vector2(320f, IconSize));
        effect.AddPlate("Plate", "well", effect.Room()); // It may start on an amber button.
        effect.AddLabel("Text", "", TypeScale.Heading, effect.Room(), align: TextAlign.Centre).Backing = TextBacking.Outline;
        effect.AddIcon("Icon", "cash", effect.Room());
        effect.Add<RisingText>();
        return effect;
    }
}
