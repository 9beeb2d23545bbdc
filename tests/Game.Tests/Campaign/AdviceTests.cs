/*
 * Loses battles on purpose and reads what the result page recommends. Fight enters a mission and
 * fills in the region data that the advice draws on; AdviceAfter ends the battle with a reason,
 * waits for the page and returns its texts. Whatever the advice depends on, such as purse,
 * supplies, armour or who struck, must be set between these two calls. To be hurt by a certain
 * zombie, a test gives its record to one that is already there.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Campaign;

/// <summary>What the report of a defeat recommends.</summary>
public sealed class AdviceTests : CampaignBattle
{
    private const int HoodedCrew = 1104,
        BareHeads = 1103;

    /// <summary>
    /// Together the cases show which source of supplies is named first. In the last one cash, a
    /// waiting reward and stamps are all there, and the cash decides.
    /// </summary>
    [Theory]
    [InlineData(
        BareHeads,
        "Aim for the head",
        "Replays bring none, supply runs do. In the bank 5 cost 10 gold or more.",
        0,
        0,
        0
    )]
    [InlineData(
        HoodedCrew,
        "Headgear stops headshots",
        "7 gold waits under Achievements. The bank sells supplies for it.",
        0,
        7,
        0
    )]
    [InlineData(BareHeads, "Aim for the head", "Your stamps buy gold in the bank, and gold buys supplies.", 0, 0, 9)]
    [InlineData(BareHeads, "Aim for the head", "The bank sells new ones, for cash too.", 1000, 7, 9)]
    public void It_fits_the_mission_and_the_purse(int battle, string aim, string supplies, int cash, int achieved, byte stamps)
    {
        Fight(battle);
        // Both must be empty, or the player would not lack the supplies that the advice is about.
        System.grenadesCount = System.aidKitCount = 0;
        (System.gameMoney, System.payMoney, System.level) = (cash, 3, stamps);
        if (achieved > 0)
        {
            // Raising the progress to its counter makes the reward ready but leaves it unclaimed.
            // Its gold is overwritten so that the text can be foretold: 7, which with the 3 in the
            // purse makes the 10 that the first case names as a price.
            AchievementRecord won = System.achievementManager.ListCurrent()[0];
            won.rewardGold = (byte)achieved;
            System.userData.currAchievementData[(AchievementType)won.objectiveType] = won.counter;
        }

        Gameplay.instance.AddItemDrop(new() { typeGift = eTypeLuckyGift.Event, number = 2 });
        string[] said = AdviceAfter(Gameplay.PlayerKilled);
        Assert.Contains("57 is advised here. Upgrade your gun in the weapon locker.", said);
        Assert.Contains(supplies, said);
        Assert.Contains(aim, said);
    }

    [Fact]
    public void What_killed_names_its_own_answer_and_worn_armour_its_smith()
    {
        Fight(BareHeads);
        System.level = DataPlayerDefault.Default_LevelGetArmor;
        System.AddArmor();
        // Exactly one armour is expected here; Single would throw at none or two.
        System.userData.armor.Values.Single().durability = 0;
        Assert.True(Run.Current.StepUntil(() => Find.All<ZombieBase>().Count > 0, 30f));
        ZombieBase drowned = Find.All<ZombieBase>()[0];
        drowned.zombieConfig = System.GetConfigZombie().GetZombieRecord(1180)!;
        // One point is enough, as Lose ends the battle straight after it and the report names
        // whoever took the most. The name comes from the exchanged record, not from the type
        // passed here.
        System.player!.BeHit(1, (int)ZombieModel.Boomer, drowned, null);
        string[] said = AdviceAfter(Gameplay.PlayerKilled);
        // The killer and the answer to it must come first, before the general advice.
        Assert.Equal(["Killed by: Drowned", VUtil.GetString(32218)], said[..2]);
        Assert.Contains("Your armour is worn out", said);
    }

    /// <summary>Health that an aid kit gave back is nobody's doing any more, and of the last blow counts what was left to take.</summary>
    [Theory]
    [InlineData(false, "Killed by: Fen Toad")]
    [InlineData(true, "Killed by: Drowned")]
    public void Who_took_most_of_the_health_killed_and_not_who_struck_last(bool isHealed, string killer)
    {
        Fight(BareHeads);
        Assert.True(Run.Current.StepUntil(() => Find.All<ZombieBase>().Count > 0, 30f));
        PlayerController player = System.player!;
        // With 100 health the toad takes 92 and leaves 8. The last blow is as large as the full
        // health, but only those 8 count for it, so the toad is named.
        Strike(3200, player.curHP - 8);
        if (isHealed)
        {
            System.aidKitCount = 1;
            // The health given back is struck off the toad's share, so the drowned one, who now
            // takes all but 8, has the most.
            player.UseAidKid(null, null);
            Strike(1180, player.curHP - 8);
        }

        Strike(1010, player.maxHP);
        Assert.Contains(killer, AdviceAfter(Gameplay.PlayerKilled));

        // Gives the first zombie found another record before each blow, so that one body can stand
        // for several killers.
        void Strike(int zombie, int damage)
        {
            ZombieBase attacker = Find.All<ZombieBase>()[0];
            attacker.zombieConfig = System.GetConfigZombie().GetZombieRecord(zombie)!;
            player.BeHit(damage, attacker.zombieConfig.zombieType, attacker, null);
        }
    }

    /// <summary>All constables come with helmet or shield; only those who have lost both leave this advice.</summary>
    [Fact]
    public void Who_has_lost_his_helmet_is_not_said_to_have_come_without()
    {
        Fight(BareHeads);
        Assert.True(Run.Current.StepUntil(() => Find.All<ZombieBase>().Count > 0, 30f));
        ZombieBase constable = Find.All<ZombieBase>()[0];
        constable.zombieConfig = System.GetConfigZombie().GetZombieRecord(3171)!;
        System.player!.BeHit(1, (int)ZombieModel.Policeman, constable, null);
        string[] said = AdviceAfter(Gameplay.PlayerKilled);
        Assert.Equal("Killed by: Constable", said[0]);
        // The second text is the answer to the killer, and it must not speak of a helmet at all.
        Assert.DoesNotContain("helmet", said[1]);
    }

    /// <summary>The pistol may enter, and is still weaker than the mission asks.</summary>
    [Fact]
    public void Who_needs_a_stronger_gun_is_told_what_pays_for_it()
    {
        Fight(BareHeads);
        (System.grenadesCount, System.aidKitCount) = (0, 1);
        Assert.Contains("Supply runs pay for better parts.", AdviceAfter(Gameplay.ZombiesEscaped));
    }

    /// <summary>
    /// Entering a battle directly skips the map, so the region's mission is set here by hand once
    /// the battle has started. Mission 1103 becomes number 3 of the region, by the remainder of
    /// 100.
    /// </summary>
    private void Fight(int battle)
    {
        Enter(battle, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f));
        System.missiontype = MissionType.RegionMission;
        UnlockManager.instance.ActiveUnlockObj((int)UnlockManager.UNLOCKINDEX.RG_FARM_MISSION);
        var region = System.regionManager.curRegion;
        (region.curMissionId, region.curMissionType) = (battle % 100, RegionMissionType.Main);
        // The second number, 57, is the one that the advice on the gun quotes.
        region.Find(region.curMissionId, RegionMissionType.Main)!.DamageRequired = "5|57";
    }

    private static string[] AdviceAfter(string reason)
    {
        Gameplay.instance.Lose(reason);
        // An open page is not enough: idShow must have passed 0 before the labels are read.
        Assert.True(
            Run.Current.StepUntil(() => GuiManager.instance.Existing<ControlResult>() is { IsOpen: true, idShow: > 0 }, 30f)
        );
        // Faults and remedies come mixed, in the order in which they are found. Tests that use an
        // index rely on it.
        return [.. Find.All<Label>().Where(label => label.Object.Name is "Fault" or "Remedy").Select(label => label.Text)];
    }
}
