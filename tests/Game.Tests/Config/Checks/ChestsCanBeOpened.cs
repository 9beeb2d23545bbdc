using SableFen.Art.Loot;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Store;

namespace SableFen.Game.Tests.Config;

/// <summary>Players keep chests by their ids, so a chest of the game, of the battle pass and of an event never share one.</summary>
public sealed class ChestsCanBeOpened : ContentCheck
{
    private readonly GLootBoxConfig[] tables =
    [
        Tables.configGLootBox,
        Tables.configGLootBox_BattlePass,
        Tables.configGLootBox_Event,
    ];

    private IEnumerable<GLootBox> Chests => tables.SelectMany(table => table.records);

    public override IEnumerable<string> Faults() => tables.SelectMany(table => Rows(table, FaultOf));

    private string? FaultOf(GLootBox chest) =>
        Chests.FirstOrDefault(other => other != chest && other.id == chest.id) is { } other
            ? $"{other.name} has the id {chest.id} as well; {Chests.Max(one => one.id) + 1} is free"
        : chest.paymentId > 0 && Chests.First(other => other.paymentId == chest.paymentId) is { } sold && sold != chest
            ? $"product {chest.paymentId} is {sold.name}; a chest has one of its own, or 0"
        : ChestModel.All.All(model => model.Name != chest.name) ? $"ChestModel.All has no {chest.name}"
        : chest.iconSpriteName != $"chest.{chest.name}" ? $"its icon is not chest.{chest.name}"
        : chest.paymentId > 0 && MathF.Round(VUtil.FloatParse(chest.defaultPrice) * 100f) != Catalogue.CentsOf(chest.paymentId)
            ? $"Catalogue.All has another price for product {chest.paymentId}"
        : Fixed($"{chest.name} CHEST");
}
