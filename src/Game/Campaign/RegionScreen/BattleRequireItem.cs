using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>
/// One thing that a mission asks of the gun, as a row. It begins with whether that is needed or advised, since a mission may have
/// both for one value. Its signs and colours are those of gun values everywhere.
/// </summary>
public sealed class BattleRequireItem : Component
{
    public const float Height = 32f;

    /// <summary>What the columns beside the middle one get of the width at least: it has the longest texts.</summary>
    private const float LeastShare = 0.29f;

    private Sprite icon = null!,
        status = null!;
    private Label lbname = null!,
        lbvalue = null!;
    private Label needed = null!;
    private Fill edge = null!;
    private TouchArea boxCollider = null!;
    private Action? action;

    /// <summary>Symbols by <see cref="BattleRequirementType"/>.</summary>
    public static IReadOnlyList<string> iconname { get; } =
    ["gun", "gun", "damage", "accuracy", "magazine", "fireRate", "stability"];

    /// <summary>English names by <see cref="BattleRequirementType"/>.</summary>
    public static IReadOnlyList<string> requirename { get; } =
    ["Rifle", "Shotgun", "Damage", "Accuracy", "Magazine", "Fire Rate", "Stability"];

    /// <summary>Symbols by <see cref="BattleRequirementStatus"/>.</summary>
    public static IReadOnlyList<string> statusname { get; } = ["check", "warning", "close"];

    public static IReadOnlyList<Color> statuscolor { get; } = [Palette.Sea, Palette.Signal, Palette.Danger];

    public BattleRequirement? require { get; private set; }

    private Area TextRoom => Object.Room().WithoutLeft(40f).WithoutRight(32f);

    public static BattleRequireItem Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "well", place).Object.Add<BattleRequireItem>(row => row.BuildLayout());

    public void SetUp(BattleRequirement _require, bool showName, Action? actionOnClick = null)
    {
        action = actionOnClick;
        boxCollider.On = action != null;
        require = _require;
        bool passed = _require.status == BattleRequirementStatus.Pass;
        Color colour = statuscolor[(int)_require.status];
        edge.Color = status.Color = lbvalue.Color = colour;
        icon.Color = lbname.Color = passed ? Palette.Ash : Palette.Bone;
        icon.SpriteName = Symbols.SpriteName(iconname[(int)_require.type]);
        status.SpriteName = Symbols.SpriteName(statusname[(int)_require.status]);
        bool hasFigures = _require.Figure != 0f;
        string name = showName ? Say(requirename[(int)_require.type]) : "";
        lbname.Text =
            !hasFigures ? name
            : _require.IsAdvice ? Say("Advised")
            : Say("Needed");
        needed.Text = hasFigures ? Pair(name, FormatStat(_require.Figure, _require.type)) : "";
        lbvalue.Text = hasFigures ? string.Format(Say("Yours: {0}"), FormatStat(_require.has, _require.type)) : "";
        DivideRoom();
    }

    /// <summary>After <see cref="SetUp"/>, for a narrow row: two texts in place of the three.</summary>
    public void ShowTexts(string name, string value)
    {
        Area[] columns = TextRoom.Columns(2, Metrics.Hair);
        (lbname.Rect, lbvalue.Rect) = (columns[0], columns[1]);
        (lbname.Text, needed.Text, lbvalue.Text) = (name, "", value);
    }

    public void ItemClick() => action?.Invoke();

    /// <summary>The first word gets what the middle text leaves.</summary>
    private void DivideRoom()
    {
        float least = TextRoom.Width * LeastShare,
            rest = TextRoom.Width - least - 2f * Metrics.Small,
            first = MathF.Max(least, rest - Label.WidthOf(needed.Text, needed.Style));
        lbname.Rect = TextRoom.LeftPart(first);
        needed.Rect = TextRoom.WithoutLeft(first + Metrics.Small).WithoutRight(least + Metrics.Small);
        lbvalue.Rect = TextRoom.RightPart(least);
    }

    /// <summary>At once: a list may grow while its screen is only opening.</summary>
    private void BuildLayout()
    {
        Area room = Object.Room();
        boxCollider = Object.Add<TouchArea>();
        boxCollider.Clicked += ItemClick;
        edge = Object.AddFill("Edge", room.LeftPart(3f), Palette.Sea);
        icon = Object.AddSymbol("Icon", "gun", room.WithoutLeft(6f).LeftPart(34f).Centre(16f, 16f));
        lbname = Object.AddLabel("Name", "", TypeScale.Strong, TextRoom);
        needed = Object.AddLabel("Needed", "", TypeScale.Body, TextRoom, Palette.Ash, TextAlign.Right);
        lbvalue = Object.AddLabel("Value", "", TypeScale.Strong, TextRoom, align: TextAlign.Right);
        status = Object.AddSymbol("Status", "check", room.RightPart(36f).Centre(16f, 16f));
    }

    internal static string FormatStat(float value, BattleRequirementType type) =>
        value.ToString("0.##", CultureInfo.InvariantCulture) + (type == BattleRequirementType.Pow_Accuracy ? "%" : "");
}
