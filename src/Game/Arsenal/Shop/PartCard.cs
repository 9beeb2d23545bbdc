/*
 * Draws a gun's parts as clickable cards. AddAll lays out one card per entry of Order, and each
 * reports its own part to the callback when clicked. Build creates the widgets once; Show can then
 * be called again and again to fill them from the part table, the player's levels and any delivery
 * under way. The numeric value of GunPartType ties it together, as it indexes the symbols, the
 * name texts and the saved levels alike.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>One part of a gun: how far it is upgraded, and whether something is on its way.</summary>
internal sealed class PartCard : Component
{
    /// <summary>The parts' names follow in their order. They are numbered texts because the fixed text "Barrel" is a fuel drum.</summary>
    private const int FirstNameText = 300000;

    /// <summary>
    /// Indexed by the numeric value of GunPartType, not by the position in Order. Rearranging Order
    /// moves cards; rearranging this list gives parts the wrong symbols.
    /// </summary>
    private static readonly string[] symbols = ["muzzle", "fireRate", "body", "grip", "magazine", "barrel"];

    private GunPartType part;
    private Sprite symbol = null!;
    private CtrProgressItemShop pips = null!;
    private Label warning = null!;

    /// <summary>Tall cards only.</summary>
    public Label? Level { get; private set; }

    /// <summary>As they lie on the bench.</summary>
    public static IReadOnlyList<GunPartType> Order { get; } =
    [GunPartType.Ammo, GunPartType.Body, GunPartType.Barrel, GunPartType.Muzzle, GunPartType.Grip, GunPartType.Magazine];

    public static string NameOf(GunPartType part) => VUtil.GetString(FirstNameText + (int)part);

    /// <summary>All six: tall cards side by side, or flat ones in several rows.</summary>
    public static PartCard[] AddAll(SceneObject parent, Area place, int rows, Action<GunPartType> chosen)
    {
        float gap = rows == 1 ? Metrics.Small : Metrics.Hair;
        // The number of rows has to divide six: 2 gives two rows of three, but 4 gives one column
        // each, so only four places, and the fifth card would index past the end.
        Area[] places = [.. place.Rows(rows, gap).SelectMany(row => row.Columns(Order.Count / rows, gap))];
        return
        [
            .. Order.Select(
                (part, i) =>
                    parent
                        .AddCard($"Part{part}", places[i], () => chosen(part))
                        .Object.Add<PartCard>(card => card.Build(part, rows == 1))
            ),
        ];
    }

    /// <summary>A level of a part, as the thing that a question is about.</summary>
    public static ItemInfoShow Describe(GunPartType part, int level) =>
        new(Symbols.SpriteName(symbols[(int)part]), $"{NameOf(part)} · {string.Format(Say("Level {0}"), level)}");

    /// <summary>
    /// The default Total matches no card, since Order does not contain it, so leaving out chosen or
    /// recommended marks nothing.
    /// </summary>
    public void Show(int gun, GunPartType chosen = GunPartType.Total, GunPartType recommended = GunPartType.Total)
    {
        int best = ConfigManager.instance.configGunParts.GetPartInfosByGunId(gun).NumPartLevels(part);
        // A gun with no saved info counts as level 0, and a saved level above the table is cut to
        // the table's highest.
        int level = Math.Min(best, VSystem.instance.userData.GetInfoGunById(gun)?.part_levels[(int)part] ?? 0);
        // Null means that nothing is on its way, 0 that it has arrived, and more that it is still
        // being delivered.
        long? delivery = VSystem.instance.DeliveryOf(gun, part);
        bool isDone = level >= best,
            isOwned = VSystem.instance.CheckHaveGun(gun);
        Button button = Object.Get<Button>()!;
        button.Style = part == chosen ? Kit.CardChosen : Kit.Card;
        button.IsInteractable = isOwned;
        symbol.Color =
            !isOwned ? Palette.Faint
            : isDone ? Palette.Sea
            : Palette.Bone;
        // One step is previewed for the chosen part or one with a delivery. At level 2 of 5 the
        // bar gets 2 reached, 1 added and 2 remaining. A finished part adds none, as the remainder
        // would otherwise fall to -1.
        int added = !isDone && (part == chosen || delivery != null) ? 1 : 0;
        pips.SetValue(level, added, best - level - added, 0);
        pips.Color = isDone ? Palette.Sea : Palette.Signal;
        // An arrival outranks a recommendation, as there is room for one text.
        warning.Text =
            delivery == 0 ? Say("Arrived")
            : part == recommended ? Say("Recommended")
            : "";
        warning.Object.Parent!.Active = warning.Text != "";
        warning.Object.Parent.Get<Fill>()!.Color = delivery == 0 ? Palette.Signal : Palette.Sea;
        Level?.Color = isDone ? Palette.Sea : Palette.Ash;
        // The first match wins: a part at its highest level says so whatever else holds, and a
        // running delivery goes before the choice. An arrived one falls through to the lines
        // below, and an unchosen part at level 0 stays blank.
        Level?.Text =
            isDone ? Say("Level max")
            : delivery > 0 ? string.Format(Say("Upgrading to level {0}"), level + 1)
            : part == chosen ? string.Format(Say("Upgrade to level {0}"), level + 1)
            : level == 0 ? ""
            : string.Format(Say("Level {0}"), level);
    }

    public bool IsOf(GunPartType type) => part == type;

    /// <summary>
    /// Tall cards put the symbol above the text, flat ones to its left. Flat cards leave Level
    /// null, which is why Show guards each use of it.
    /// </summary>
    private void Build(GunPartType type, bool isTall)
    {
        part = type;
        Area room = Object.Room(),
            inner = room.Inset(Metrics.Small, Metrics.Hair);
        Area sign = isTall ? inner.WithoutTop(14f).TopPart(38f) : inner.LeftPart(28f),
            text = isTall ? inner.WithoutTop(56f) : inner.WithoutLeft(38f).WithoutTop(11f);
        symbol = Object.AddSymbol("Symbol", symbols[(int)part], sign);
        Label name = Object.AddLabel(
            "Name",
            NameOf(part),
            TypeScale.Caption,
            text.TopPart(16f),
            align: isTall ? TextAlign.Centre : TextAlign.Left
        );
        Object.Get<Button>()!.AddTinted(name);
        pips = CtrProgressItemShop.Add(Object, "Pips", text.WithoutTop(21f).TopPart(6f));
        if (isTall)
        {
            Level = Object.AddText("Level", "", room.BottomPart(42f).Inset(Metrics.Small, 2f), style: TypeScale.Caption);
            Level.Align = TextAlign.Centre;
        }

        // Show finds this flag as the parent of the warning label, to hide or colour it, so the
        // label must stay its direct child.
        SceneObject flag = Object
            .AddFill("Warning", isTall ? room.TopPart(15f) : room.TopPart(14f).RightPart(84f), Palette.Signal)
            .Object;
        warning = flag.AddLabel("Text", "", TypeScale.Caption, flag.Room().Inset(2f, 0f), Palette.Ink, TextAlign.Centre);
    }
}
