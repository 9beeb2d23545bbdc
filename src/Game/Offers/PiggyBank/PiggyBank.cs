using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Offers;

/// <summary>The piggy bank grows with every won campaign mission.</summary>
public static class PiggyBank
{
    /// <summary>Counts the battle that has just ended. Returns the gold from before, or none when it does not count.</summary>
    public static int? CountVictory(bool isCampaign)
    {
        VSystem game = VSystem.instance;
        if (
            !game.isWin
            || !isCampaign
            || !game.regionManager.IsPiggyBankUnlock()
            || game.regionMissionType is not (RegionMissionType.Main or RegionMissionType.Special or RegionMissionType.Farm)
        )
        {
            return null;
        }

        UserData player = game.userData;
        int before = player.piggyBank_CurGoldAmount;
        player.piggyBank_CurStep++;
        game.isGameResourceChanged = true;
        return before;
    }
}
