using SableFen.Engine;
using SableFen.Game.Battle.Gifts;
using SableFen.Game.Config;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Supplies on a cover, for the first fighter who runs there. They come back while nobody holds it.</summary>
public sealed class PvPBattleBox : Component
{
    /// <summary>Percent of the covers that have one.</summary>
    public const int Chance = 90;

    private const int Grenades = 40,
        AidKits = 80;

    public BattleObstacle crtObstacleInst = null!;

    public void SetBattleObstacle(BattleObstacle obstacle) => crtObstacleInst = obstacle;

    public static eTypeGiftReward GetGift() =>
        Rng.Range(0, 100) switch
        {
            < Grenades => eTypeGiftReward.Grenades,
            < AidKits => eTypeGiftReward.AidKit,
            _ => eTypeGiftReward.PvPMedal,
        };

    /// <summary>Shows it again.</summary>
    public void ReSpawn() => Object.Active = crtObstacleInst.isBattleBoxVisible = true;

    /// <summary>Takes it away, with or without what is in it.</summary>
    public void OnPlayerClaimBox(BattlePlayer player, bool isClaimRewards, bool isNotify)
    {
        Object.Active = crtObstacleInst.isBattleBoxVisible = false;
        if (!isClaimRewards)
        {
            return;
        }

        Gift? texts = isNotify ? GuiManager.instance.giftController.gift : null;
        System.Numerics.Vector3 place = Object.Position + new System.Numerics.Vector3(0f, 0.25f, 0f);
        switch (GetGift())
        {
            case eTypeGiftReward.Grenades:
                player.grenadeBattleBonus++;
                texts?.ShowTextGrenadesBonus(place, 1);
                break;
            case eTypeGiftReward.AidKit:
                player.aidKitBattleBonus++;
                texts?.ShowTextAidKitBonus(place, 1);
                break;
            default:
                int score = Rng.Range(10, 16);
                player.Score += score;
                texts?.ShowTextPvPMedalBonus(place, score);
                break;
        }
    }
}
