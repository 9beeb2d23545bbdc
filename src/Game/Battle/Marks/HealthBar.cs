using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Marks;

/// <summary>Floats over a zombie, its hat or shield, or a victim, and goes two seconds after its last value.</summary>
public sealed class HealthBar : SceneFollower
{
    public const string Path = "Prefab/UI/HPBarZB";

    private static readonly Vector3 victimScale = new(1.7f, 1.7f, 1f);

    /// <summary>Metres from the top of a head down to the eyes: who shows no more than his hair is not recognised.</summary>
    private const float Brow = 0.13f;

    /// <summary>Part of the bar that shows for whoever has any health left: fewer points would be thinner than a pixel.</summary>
    private const float Sliver = 0.06f;

    /// <summary>What it floats over.</summary>
    public SceneObject? goStick;

    public ProgressBar zombieHP = null!,
        hatHP = null!,
        shieldHP = null!;

    private SceneObject cross = null!;
    private SceneObject? stuckTo,
        bone,
        chest;
    private float above;

    public void SetHPZB(float valueSlider) => Show(zombieHP, valueSlider, 2000, 100);

    public void SetHPHat(float valueSlider) => Show(hatHP, valueSlider, 2000, 100);

    public void SetHPShield(float valueSlider) => Show(shieldHP, valueSlider, 2000, 100);

    /// <summary>Larger than a zombie's, and marked with the sign of health.</summary>
    public void SetHPVictim(float valueSlider) => Show(shieldHP, valueSlider, 5000, 1000, isVictim: true);

    /// <summary>Hides the filling of an empty bar.</summary>
    public static void AutoHideSlider(ProgressBar slider)
    {
        if (slider.Filling is { } filling)
        {
            filling.Object.SetActiveWithChildren((int)(slider.Value * 100000f) != 0);
        }
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("HPBarZB");
        root.Add<Panel>(panel => panel.Size = new Vector2(54f, 6f));
        root.Add<DestroyThisTimed>(timed => timed.outControl = true);
        root.Add<HealthBar>(bar =>
        {
            bar.zombieHP = AddBar(root, "zombieHP", Palette.Danger);
            bar.hatHP = AddBar(root, "hatHP", Palette.Signal);
            bar.shieldHP = AddBar(root, "shieldHP", Palette.Sea);
            bar.cross = root.AddSymbol("Cross", "health", root.Room().Centre(20f, 20f).Move(-60f, 0f), Palette.Sea).Object;
        });
        return root;
    }

    internal override MarkRank Rank => MarkRank.HealthBar;

    internal override (Vector3 Face, Vector3 Chest)? Rival =>
        goStick.Exists() && HeadOf(goStick) is var top
            ? (top - new Vector3(0f, Brow, 0f), chest.Exists() ? chest.Position : top)
            : null;

    /// <summary>With the bar's dark edge and the sign of health. Two bars whose edges touched would look like one broken box.</summary>
    internal override Area Ink => cross.Active ? Area.Edges(-70f, 12f, 48f, -12f) : Area.Whole(60f, 12f);

    internal override Vector3? PlaceFor(Camera camera) => goStick.Exists() ? SceneMark.OnScreen(camera, HeadOf(goStick)) : null;

    protected override void Disabled()
    {
        base.Disabled();
        goStick = stuckTo = bone = chest = null;
    }

    private static ProgressBar AddBar(SceneObject root, string name, Color color)
    {
        Panel bar = root.AddPanel(name, root.Room());
        bar.Object.AddFill("Ground", bar.LocalRect.Inset(-1f), Palette.Ink, 0.8f);
        Sprite filling = bar.Object.AddSprite("Filling", "bar", bar.LocalRect, MarkSprites.Atlas);
        filling.Color = color;
        return bar.Object.Add<ProgressBar>(made => made.Filling = filling);
    }

    private void Show(ProgressBar shown, float value, int milliseconds, int whenEmpty, bool isVictim = false)
    {
        foreach (ProgressBar bar in (ReadOnlySpan<ProgressBar>)[zombieHP, hatHP, shieldHP])
        {
            bar.Object.Active = bar == shown;
        }

        cross.Active = isVictim;
        shown.Object.LocalScale = isVictim ? victimScale : Vector3.One;
        shown.Value = value > 0f ? MathF.Max(value, Sliver) : 0f;
        Object.Get<DestroyThisTimed>()!.timeDestroy =
            VUtil.GetNumberOfMiliSecondsFromMilestone() + (value > 0f ? milliseconds : whenEmpty);
    }

    private Vector3 HeadOf(SceneObject target)
    {
        if (stuckTo != target)
        {
            stuckTo = target;
            bone = target.Below("Bip001 HeadNub") ?? target.Below("Bip001 Head") ?? target.Get<Armature>()?.ObjectOn(Bip.Head);
            chest = target.Below("Bip001 Spine2");
            above = bone?.Name == "Bip001 Head" ? 0.25f : 0f;
        }

        return bone.Exists() ? bone.Position + new Vector3(0f, above, 0f) : target.Position;
    }
}
