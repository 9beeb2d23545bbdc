using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>The chests of the game, of the battle pass or of a live event.</summary>
public sealed class GLootBoxConfig() : GConfigDataTable<GLootBox>("LootBoxConfig")
{
    /// <summary>What a chest turns into when no table knows it any more.</summary>
    public const int FallbackId = 3;

    private static ConfigManager Hub => ConfigManager.instance;

    public static int getDropRate(GLootBox box, GLootBox.Mode mode) =>
        mode switch
        {
            GLootBox.Mode.Lose => box.loseDropRate,
            GLootBox.Mode.WinSmall => box.smallWinDropRate,
            GLootBox.Mode.WinBig => box.bigWinDropRate,
            _ => 0,
        };

    /// <summary>A chest of an event that is over counts as its lasting counterpart.</summary>
    public GLootBox? GetLootBox(int id)
    {
        int lasting = Hub.configConvertEventLootBox.GetConfigByEventBoxId(id)?.TargetBoxId ?? FallbackId;
        return Search(box => box.id == id, Hub.game.HasEventChests)
            ?? Hub.configGLootBox.records.Find(box => box.id == lasting)
            ?? Hub.configGLootBox.records.Find(box => box.id == FallbackId);
    }

    public GLootBox? GetLootBoxByPaymentId(int paymentId) => Search(box => box.paymentId == paymentId, Hub.game.HasEventChests);

    /// <summary>The chest that a battle drops. A live event's chests have the first chance.</summary>
    public GLootBox? RandomLootBox(GLootBox.Mode mode) =>
        (Hub.game.HasEventChests ? Hub.configGLootBox_Event.RandomLootBoxEvent(mode) : null)
        ?? (Total(mode) is > 0 and var total ? At(Rng.Range(0, total), mode) : null);

    /// <summary>An event's weights are chances in a thousand.</summary>
    public GLootBox? RandomLootBoxEvent(GLootBox.Mode mode) => Total(mode) > 0 ? At(Rng.Range(0, 1000), mode) : null;

    private int Total(GLootBox.Mode mode) => records.Sum(box => getDropRate(box, mode));

    private GLootBox? At(int draw, GLootBox.Mode mode) => records.Find(box => (draw -= getDropRate(box, mode)) < 0);

    private GLootBox? Search(Predicate<GLootBox> isWanted, bool withEvent) =>
        records.Find(isWanted)
        ?? (Hub.game.IsBattlePassOn ? Hub.configGLootBox_BattlePass.records.Find(isWanted) : null)
        ?? (withEvent ? Hub.configGLootBox_Event.records.Find(isWanted) : null);
}
