/*
 * Turns the state left by a lost battle into a short list of hints for the player. AddAdvice draws
 * the panel and pulls its rows from Advice, an iterator that yields a sign, a fault and a remedy
 * in order of priority. It takes only as many rows as fit, so checks near the end of Advice may
 * not run at all. Advice reads the battle, the settlement, the current region and the player's
 * supplies, and leaves two texts to helpers: KillerAdvice for the attacker's card and
 * WhereSuppliesAre for the way to new supplies.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Tutorial;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>After a defeat: its cause, and where the gun falls short of the mission, judged as on the map.</summary>
public sealed partial class ControlResult
{
    /// <summary>
    /// Height of one row. AddAdvice divides the list's height by it and drops the fraction, so a
    /// list 230 high holds 4 rows.
    /// </summary>
    private const float AdviceHeight = 52f;

    /// <summary>Cards whose advice stands in the list anyway: the common walkers', and that of all who wear a helmet.</summary>
    private const int CommonCard = 32201,
        HelmetCard = 32240;

    /// <summary>
    /// Sign and text for each requirement that a gun can miss. Advice looks a failed type up by
    /// index, which throws for a key that is absent, so a new type that can fail needs an entry
    /// here. The texts are stored raw and go through Say only when a row is made.
    /// </summary>
    private static readonly Dictionary<BattleRequirementType, (string Sign, string Fault)> faults = new()
    {
        [BattleRequirementType.Gun_Riffle] = ("gun", "This mission calls for a rifle"),
        [BattleRequirementType.Gun_ShotGun] = ("gun", "This mission calls for a shotgun"),
        [BattleRequirementType.Pow_Damage] = ("damage", "Damage too low"),
        [BattleRequirementType.Pow_Accuracy] = ("accuracy", "Accuracy too low"),
        [BattleRequirementType.Pow_Clipsize] = ("magazine", "Magazine too small"),
        [BattleRequirementType.Pow_Firerate] = ("fireRate", "Fire rate too low"),
        [BattleRequirementType.Pow_Stability] = ("stability", "Stability too low"),
    };

    private static bool AreSupplyRunsOpen => UnlockManager.IsUnlocked(UnlockManager.UNLOCKINDEX.RG_FARM_MISSION);

    private static bool IsSupplyRun => game.regionManager.curRegion.curMissionType == RegionMissionType.Farm;

    /// <summary>
    /// Gold from achievements that can be claimed now. WhereSuppliesAre adds it to the gold in hand
    /// to see whether claiming would pay for a pack.
    /// </summary>
    private static int GoldToClaim =>
        game.achievementManager.ListCurrent().Where(game.achievementManager.CanClaim).Sum(won => won.rewardGold);

    /// <summary>
    /// Picks the pack with the lowest price, the first one if several share it. Callers use the
    /// result without a null check, so the config must hold at least one pack.
    /// </summary>
    private static RecommendPackRecord CheapestSupplies =>
        ConfigManager.instance.configSupportItemPack.records.MinBy(pack => pack.price)!;

    /// <summary>
    /// Set only when the battle was lost through the victim's death, so one null check tells
    /// callers both the reason and whether there is someone to name.
    /// </summary>
    private static Victim? DeadVictim => battle.LossReason == Gameplay.VictimDead ? battle.victims.OrNone() : null;

    /// <summary>One line below the title; empty where the player could do nothing about it.</summary>
    private static string CauseOfLoss() =>
        battle.LossReason switch
        {
            Gameplay.PlayerKilled => Say("You are down"),
            Gameplay.ZombiesEscaped => Say("Too many of them got away."),
            _ when DeadVictim is { } victim => string.Format(
                Say("{0} is dead. Shoot first at those who go for her."),
                victim.DisplayName
            ),
            _ => "",
        };

    /// <summary>What answers the cause first, then the gun's shortfalls, then unused consumables.</summary>
    private IEnumerable<(string Sign, string Fault, string Remedy)> Advice()
    {
        // The row about the victim comes first because her death decided the battle, whatever
        // state the gun was in.
        if (DeadVictim != null)
        {
            yield return ("health", Say("Watch her health at the top left"), Say("Aid kits do not heal her."));
        }

        if (KillerAdvice() is { } killer)
        {
            yield return killer;
        }

        Region region = game.regionManager.curRegion;
        // Filled in by the loop below and read by the last hint. It stays false outside region
        // missions, where that hint is not given anyway.
        bool isGunFarAbove = false;
        if (settlement.Mission == MissionType.RegionMission)
        {
            foreach (BattleRequirement asked in region.GetRequirement(region.curMissionId, region.curMissionType))
            {
                // With a damage goal of 100, a gun with 200 sets the flag and one with 199 does
                // not. The |= keeps it set when later requirements are checked.
                isGunFarAbove |= asked.type == BattleRequirementType.Pow_Damage && asked.has >= 2f * asked.Goal;
                if (asked.status != BattleRequirementStatus.Pass)
                {
                    (string sign, string fault) = faults[asked.type];
                    // A goal above 0 can be quoted as a figure to reach by upgrading. Without one
                    // there is no figure to quote, so the remedy is another gun.
                    yield return (
                        sign,
                        Say(fault),
                        asked.Goal > 0f
                            ? string.Format(
                                Say("{0} is advised here. Upgrade your gun in the weapon locker."),
                                BattleRequireItem.FormatStat(asked.Goal, asked.type)
                            )
                            : Say("Choose another gun in the weapon locker.")
                    );
                }
            }
        }

        // No row appears when the current armour has no entry, only when it has one whose
        // durability is used up.
        if (game.userData.armor.TryGetValue(game.userData.curArmor, out PlayerData.InfoArmor? vest) && vest.durability <= 0)
        {
            yield return ("shield", Say("Your armour is worn out"), Say(Ui.LoadingTips.ArmourAdvice));
        }

        if (game.grenadesCount > 0)
        {
            yield return (
                "grenade",
                string.Format(Say("Grenades left: {0}"), game.grenadesCount),
                Say("Throw one when they crowd together.")
            );
        }

        // Left out when the victim died or the zombies escaped, since healing the player would not
        // have changed either outcome.
        if (game.aidKitCount > 0 && battle.LossReason is not (Gameplay.VictimDead or Gameplay.ZombiesEscaped))
        {
            yield return (
                "health",
                string.Format(Say("Aid kits left: {0}"), game.aidKitCount),
                Say("Use one before your health runs out.")
            );
        }

        // Needs both counts at zero, so it never stands beside either of the two rows above.
        if (game is { grenadesCount: 0, aidKitCount: 0 })
        {
            yield return ("health", Say("No grenades and no aid kits left"), WhereSuppliesAre());
        }

        // Yielded without a condition, so the list is never empty. KillerAdvice relies on this row
        // when it stays silent about common walkers and helmets.
        yield return VSystem.HasHelmets(battle.currBattle)
            ? ("target", Say("Headgear stops headshots"), Say("Knock it off first, or aim for the chest."))
            : ("target", Say("Aim for the head"), Say("A shot to the head does the most harm."));

        // Skipped when the gun already has twice the advised damage, because more strength was not
        // what was missing.
        if (settlement.Mission == MissionType.RegionMission && AreSupplyRunsOpen && !isGunFarAbove)
        {
            yield return (
                "damage",
                Say("Make your gun stronger"),
                IsSupplyRun ? Say("Missions that you have won pay cash again.") : Say("Supply runs pay for better parts.")
            );
        }
    }

    /// <summary>What the card of those says who took most of his health. Common walkers need no advice of their own.</summary>
    private static (string Sign, string Fault, string Remedy)? KillerAdvice()
    {
        // A killer is named only if the player was killed, still exists and has one in the damage
        // log.
        if (battle.LossReason != Gameplay.PlayerKilled || game.player.OrNone()?.DamageLog.Killer is not { } killer)
        {
            return null;
        }

        // An id without a record falls back to kind 0, which then decides the name shown.
        int kind = game.GetConfigZombie().GetZombieRecord(killer.idZB)?.zombieType ?? 0;
        return killer.Card is 0 or CommonCard or HelmetCard
            ? null
            : (
                "warning",
                Pair(Say("Killed by"), VUtil.GetString(Zombies.ZombieBase.GetStringNameId((Zombies.ZombieModel)kind))),
                VUtil.GetString(killer.Card)
            );
    }

    /// <summary>The nearest of the places that have some for this player.</summary>
    private static string WhereSuppliesAre()
    {
        RecommendPackRecord cheapest = CheapestSupplies;
        // Ways to pay are tried in turn, and the first that covers the cheapest pack wins: cash,
        // unclaimed gold, then stamps.
        if (game.gameMoney >= Purse.CashPriceOf(cheapest))
        {
            return Say("The bank sells new ones, for cash too.");
        }

        // With 30 gold in hand, 25 to claim and a price of 50, the sum of 55 is enough. Nothing to
        // claim means no match, even if the gold in hand would do.
        if (GoldToClaim is > 0 and var gold && game.payMoney + gold >= cheapest.price)
        {
            return string.Format(Say("{0} gold waits under Achievements. The bank sells supplies for it."), gold);
        }

        if (Purse.NeedsStampsFor(PriceType.PriceTypePay, (int)cheapest.price))
        {
            return Say("Your stamps buy gold in the bank, and gold buys supplies.");
        }

        // Supply runs are not recommended to someone who has just lost one, or who cannot enter
        // them yet.
        if (IsSupplyRun || !AreSupplyRunsOpen)
        {
            return Say("Missions bring new ones, and the bank sells them.");
        }

        // Adds up the items of the pack, so one with 3 of one kind and 2 of another is announced
        // as 5.
        int amount = ConfigManager
            .instance.configSupportItemPackItem.GetListItemByPackID(cheapest.index)
            .Sum(item => item.amount);
        return string.Format(
            Say("Replays bring none, supply runs do. In the bank {0} cost {1} gold or more."),
            amount,
            (int)cheapest.price
        );
    }

    private void AddAdvice(SceneObject panel, Area place)
    {
        panel.AddSection("AdviceTitle", Say("What would help"), place.TopPart(16f));
        Area list = place.WithoutTop(24f);
        int count = (int)(list.Height / AdviceHeight),
            i = 0;
        Area[] rows = list.Rows(count, 0f);
        // Take keeps the index within rows, which has exactly count places.
        foreach ((string sign, string fault, string remedy) in Advice().Take(count))
        {
            // The name is built before i goes up, so the first row is Advice0, and the test i == 1
            // in the next statement marks that same first row.
            SceneObject row = panel.AddGroup($"Advice{i}", rows[i++]).Object;
            row.AddSymbol("Sign", sign, row.Room().LeftPart(40f).Centre(26f, 26f), i == 1 ? Palette.Signal : Palette.Ash);
            Area text = row.Room().WithoutLeft(52f).Centre(row.Room().Width - 52f, 42f);
            row.AddLabel("Fault", fault, TypeScale.Strong, text.TopPart(21f));
            row.AddLabel("Remedy", remedy, TypeScale.Body, text.BottomPart(21f), Palette.Ash);
        }
    }
}
