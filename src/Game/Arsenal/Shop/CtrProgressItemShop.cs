using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>A bar in steps: those that are reached, those about to be added with a "+N" badge, and the rest.</summary>
public sealed class CtrProgressItemShop : Component
{
    private const float GrowTime = 0.25f,
        BadgeWidth = 20f;

    private Meter bar = null!;
    private Label numAdd = null!;
    private ValueTween? growing;

    public Color Color
    {
        get => bar.Color;
        set => bar.Color = value;
    }

    public static CtrProgressItemShop Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<CtrProgressItemShop>(made => made.Build());

    /// <param name="levelOutConfig">A bonus from outside the table: it counts as added, and lights as many of the remaining steps as there are.</param>
    public void SetValue(int reached, int added, int remaining, int levelOutConfig)
    {
        int bonus = Math.Max(0, levelOutConfig);
        bar.Segments = Math.Max(1, reached + added + remaining);
        bar.Preview = (reached + added + Math.Min(remaining, bonus)) / (float)bar.Segments;
        growing?.Kill();
        growing = ValueTween.Run(bar.Value, reached / (float)bar.Segments, GrowTime, value => bar.Value = value, Ease.OutCubic);
        growing.Owner = this;
        growing.IsRealTime = true;
        numAdd.Text = added + bonus == 0 ? "" : $"+{added + bonus}";
        bar.Rect = Object.Room().WithoutRight(numAdd.Text == "" ? 0f : BadgeWidth);
    }

    private void Build()
    {
        bar = Object.AddMeter("Bar", Object.Room(), 0f);
        bar.Gap = 3f;
        Area badge = Object.Room().RightPart(BadgeWidth).Centre(BadgeWidth, 14f);
        numAdd = Object.AddLabel("numAdd", "", TypeScale.Caption, badge, Palette.Sea, TextAlign.Right);
    }
}
