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

    private static readonly string[] symbols = ["muzzle", "fireRate", "body", "grip", "magazine", "barrel"];

    private GunPartType part;
    private Sprite symbol = null!;
    private Meter pips = null!;
    private Label state = null!;

    /// <summary>As they lie on the bench.</summary>
    public static IReadOnlyList<GunPartType> Order { get; } =
    [GunPartType.Ammo, GunPartType.Body, GunPartType.Barrel, GunPartType.Muzzle, GunPartType.Grip, GunPartType.Magazine];

    public static string NameOf(GunPartType part) => VUtil.GetString(FirstNameText + (int)part);

    /// <summary>All six side by side.</summary>
    public static PartCard[] AddAll(SceneObject parent, Area row, Action<GunPartType> chosen)
    {
        Area[] places = row.Columns(Order.Count, Metrics.Small);
        return
        [
            .. Order.Select(
                (part, i) =>
                    parent.AddCard($"Part{part}", places[i], () => chosen(part)).Object.Add<PartCard>(card => card.Build(part))
            ),
        ];
    }

    /// <summary>A level of a part, as the thing that a question is about.</summary>
    public static ItemInfoShow Describe(GunPartType part, int level) =>
        new(Symbols.SpriteName(symbols[(int)part]), $"{NameOf(part)} · {string.Format(Say("Level {0}"), level)}");

    public void Show(int gun, GunPartType chosen = GunPartType.Total, GunPartType recommended = GunPartType.Total)
    {
        int best = ConfigManager.instance.configGunParts.GetPartInfosByGunId(gun).NumPartLevels(part);
        int level = Math.Min(best, VSystem.instance.userData.GetInfoGunById(gun)?.part_levels[(int)part] ?? 0);
        long? delivery = VSystem.instance.DeliveryOf(gun, part);
        bool isDone = level >= best;
        Object.Get<Button>()!.Style = part == chosen ? Kit.CardChosen : Kit.Card;
        symbol.Color = isDone ? Palette.Sea : Palette.Bone;
        pips.Segments = Math.Max(1, best);
        pips.Value = best == 0 ? 0f : (float)level / best;
        pips.Color = isDone ? Palette.Sea : Palette.Signal;
        (state.Text, state.Color) =
            delivery == 0 ? (Say("Arrived"), (Color)Palette.Signal)
            : delivery != null ? (Say("On its way"), Palette.Ash)
            : part == recommended ? (Say("Recommended"), Palette.Sea)
            : isDone ? (Say("Complete"), Palette.Sea)
            : (level == 0 ? "" : string.Format(Say("Level {0}"), level), Palette.Ash);
    }

    private void Build(GunPartType type)
    {
        part = type;
        Area room = Object.Room();
        Area column = room.Inset(Metrics.Small);
        Area sign = column.TopPart(MathF.Min(52f, column.Height - 62f));
        symbol = Object.AddSymbol("Symbol", symbols[(int)part], sign.Centre(36f, 36f));
        column = column.WithoutTop(sign.Height);
        Object.AddLabel("Name", NameOf(part), TypeScale.Caption, column.TopPart(16f), align: TextAlign.Centre);
        pips = Object.AddMeter("Pips", column.WithoutTop(21f).TopPart(6f), 0f);
        pips.Gap = 3f;
        state = Object.AddLabel(
            "Level",
            "",
            TypeScale.Caption,
            room.BottomPart(30f).Inset(Metrics.Hair, 0f),
            align: TextAlign.Centre
        );
    }
}
