/*
 * Stores an endless run in the player's profile while CountMission counts the battle. Settle pays
 * and saves only afterwards. The two bonus marks never fall here, while the best run's waves,
 * kills and guns are replaced together.
 */
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Campaign.Settlement;

/// <summary>What an endless run leaves in the profile.</summary>
public sealed partial class BattleSettlement
{
    /// <summary>The waves it has been paid for, and the best run with its guns.</summary>
    private void RecordEndlessRun()
    {
        UserData player = game.userData;
        int cleared = Math.Max(0, battle.currWaveBattle);
        player.CurrentBonusEndlessWave = Math.Max(player.CurrentBonusEndlessWave, cleared);
        player.CurrentBoxBonusEndlessWave = Math.Max(player.CurrentBoxBonusEndlessWave, Tally.SpunWave);
        // Waves decide and kills only break a tie: 12 waves with 80 kills beat 12 with 75, but not
        // 13 with 10. A first run is stored whatever it reached.
        if (
            player.FirstTimeEndlessMission
            || (cleared, Tally.zombieKilled).CompareTo((player.CurrentEndlessWave, player.CurrentEndlessZombieKilled)) > 0
        )
        {
            (player.CurrentEndlessWave, player.CurrentEndlessZombieKilled) = (cleared, Tally.zombieKilled);
            // The same gun in two slots would be a repeated key, on which ToDictionary throws,
            // hence Distinct. Each gun maps to its level, then its skin index.
            player.EndlessGunUsed_v2 = player
                .equipedItems.Values.Where(game.CheckHaveGun)
                .Distinct()
                .ToDictionary(gun => gun, gun => new[] { VUtil.GetLevelItem(gun), SkinOf(gun) });
        }

        if (player.FirstTimeEndlessMission)
        {
            player.FirstTimeEndlessMission = false;
            game.CallFirstEndlessMissionComplete();
        }

        int SkinOf(int gun) =>
            player
                .gunSkinData.GetValueOrDefault(Config.ConfigManager.instance.configItem.GetPicNameFromID(gun) ?? "")
                ?.CurrentIndex
            ?? 0;
    }
}
