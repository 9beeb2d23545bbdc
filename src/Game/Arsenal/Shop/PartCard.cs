using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>One part of a gun: how far it is upgraded, and whether something is on its way.</summary>
internal static class PartCard
{
    private static readonly (string Name, string Symbol)[] parts =
    [
        ("Muzzle", "muzzle"),
        ("Ammo", "fireRate"),
        ("Body", "body"),
        ("Grip", "grip"),
        ("Magazine", "magazine"),
        ("Barrel", "barrel"),
    ];

    /// <summary>As they lie on the bench.</summary>
    public static IReadOnlyList<GunPartType> Order { get; } =
    [GunPartType.Ammo, GunPartType.Body, GunPartType.Barrel, GunPartType.Muzzle, GunPartType.Grip, GunPartType.Magazine];

    public static string NameOf(GunPartType part) => Say(parts[(int)part].Name);

    /// <param name="note">In place of its level.</param>
    public static Button Add(
        SceneObject parent,
        int gun,
        GunPartType part,
        Area place,
        Action chosen,
        bool isChosen = false,
        string note = ""
    )
    {
        int best = ConfigManager.instance.configGunParts.GetPartInfosByGunId(gun).NumPartLevels(part);
        int level = Math.Min(best, VSystem.instance.userData.GetInfoGunById(gun)?.part_levels[(int)part] ?? 0);
        long? delivery = VSystem.instance.DeliveryOf(gun, part);
        bool isDone = level >= best;
        Button card = parent.AddCard($"Part{part}", place, chosen, isChosen);
        SceneObject plate = card.Object;
        Area room = plate.Room(),
            column = room.Inset(Metrics.Small, Metrics.Small);
        Area sign = column.TopPart(MathF.Min(52f, column.Height - 62f));
        plate.AddSymbol("Symbol", parts[(int)part].Symbol, sign.Centre(36f, 36f), isDone ? Palette.Sea : Palette.Bone);
        column = column.WithoutTop(sign.Height);
        plate.AddLabel("Name", NameOf(part), TypeScale.Caption, column.TopPart(16f), align: TextAlign.Centre);
        plate
            .AddMeter(
                "Pips",
                column.WithoutTop(21f).TopPart(6f),
                best == 0 ? 0f : (float)level / best,
                isDone ? Palette.Sea : Palette.Signal,
                Math.Max(1, best)
            )
            .Gap = 3f;

        (string text, Color color) =
            delivery == 0 ? (Say("Arrived"), (Color)Palette.Signal)
            : delivery != null ? (Say("On its way"), Palette.Ash)
            : note != "" ? (note, Palette.Sea)
            : isDone ? (Say("Complete"), Palette.Sea)
            : (level == 0 ? "" : string.Format(Say("Level {0}"), level), Palette.Ash);
        plate.AddLabel("Level", text, TypeScale.Caption, room.BottomPart(30f).Inset(Metrics.Hair, 0f), color, TextAlign.Centre);
        return card;
    }
}
