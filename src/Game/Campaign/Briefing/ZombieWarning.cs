/*
 * Works out what is worth warning of in a battle and gives it as a name and a symbol. AllOf
 * collects the warnings of the first group that applies, and Choose draws one of them at random,
 * so two calls for the same battle may differ.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Briefing;

/// <summary>What a briefing warns of: the boss, or else hats and shields, or else a kind that is no plain walker.</summary>
public sealed record ZombieWarning(string Name, string Symbol)
{
    /// <summary>Any one of those that apply; none when the battle holds nothing special.</summary>
    public static ZombieWarning? Choose(BattleConfig battle, MissionType type) =>
        AllOf(battle, type) is { Count: > 0 } all ? all[Rng.Range(0, all.Count)] : null;

    /// <summary>
    /// An empty list means nothing special. A bossID without a record is passed over, and the waves
    /// decide.
    /// </summary>
    public static List<ZombieWarning> AllOf(BattleConfig battle, MissionType type)
    {
        ConfigZombie table = ConfigManager.instance.configZombie;
        if (battle.bossID != 0 && table.GetZombieRecord(battle.bossID) is { } boss)
        {
            return [Of((ZombieModel)boss.zombieType)];
        }

        // Unknown ids are dropped here, which is what lets the code below use row without null
        // checks.
        var zombies = VSystem
            .instance.GetWaves(battle, type)
            .Select(row => table.GetZombieRecord(row.IDZombie))
            .Where(row => row != null)
            .ToList();
        // Hat and shield need not be on the same zombie: one with a hat and another with a shield
        // give the combined warning. Special kinds are listed, once each, only when there is
        // neither.
        return (zombies.Exists(row => row!.hatId != 0), zombies.Exists(row => row!.shieldId != 0)) switch
        {
            (true, true) => [new(Say("Hat And Shield"), "shield")],
            (true, false) => [new(Say("Hat"), "hat")],
            (false, true) => [new(Say("Shield"), "shield")],
            _ =>
            [
                .. zombies
                    .Select(row => (ZombieModel)row!.zombieType)
                    .Distinct()
                    .Where(model => ZombieKinds.Of(model) is { People: null })
                    .Select(Of),
            ],
        };
    }

    private static ZombieWarning Of(ZombieModel model) => new(VUtil.GetString(ZombieBase.GetStringNameId(model)), "warning");
}
