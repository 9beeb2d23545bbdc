/*
 * Plays one deed against one zombie on a shooting range and compares what quests and achievements
 * have counted with a list of expected names. In the main test Ask lays out untouched counters, Do
 * places the zombie, finds the deed by its phrase and lets time run, and Names turns the counters
 * above zero into one string. The steps share the game's profile and the current Gameplay, so the
 * counters must be laid out before the deed is done. The second test follows the same path for
 * event quests, with a zombie that may or may not wear an event item.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Screens;

namespace SableFen.Game.Tests.Progression;

/// <summary>Everything that quests and achievements count of what is done to zombies: each once, in every battle of a run.</summary>
public sealed class CombatCountTests : IDisposable
{
    /// <summary>
    /// Far above the single count that a deed adds, so that no weekly, daily or event quest reaches
    /// its objective while the test is looking at it.
    /// </summary>
    private const int Many = 1000;

    /// <summary>
    /// The keys are the phrases of the InlineData rows below, and a phrase with no entry here ends
    /// the test with a KeyNotFoundException. The zombie handed to an action is the one Do has just
    /// placed.
    /// </summary>
    private static readonly Dictionary<string, Action<ZombieBase>> deeds = new()
    {
        ["a head shot kills"] = zombie => Shoot(zombie, ZombiePart.Head, 5000),
        ["a head shot hurts"] = zombie => Shoot(zombie, ZombiePart.Head, 1),
        ["a body shot kills"] = zombie => Shoot(zombie, ZombiePart.BodyUpper, 5000),
        ["the second shot kills"] = zombie =>
        {
            // One point of damage only hurts, so the kill takes a second hit. That is why
            // OneShotKillZBCount is missing from this row but present in the one for "a body shot
            // kills".
            Shoot(zombie, ZombiePart.BodyUpper, 1);
            Run.Current.StepFor(0.1f);
            Shoot(zombie, ZombiePart.BodyUpper, 5000);
        },
        ["a frozen body breaks"] = zombie =>
        {
            // Freezing comes before the deadly shot, yet the row expects the same names as a plain
            // body shot. FreezeZombie is counted for the ice skill in "a skin freezes", not for
            // this call.
            zombie.FreezeZombie();
            Shoot(zombie, ZombiePart.BodyUpper, 5000);
        },
        ["a grenade kills"] = zombie =>
            zombie.BeHitSkill(
                ZombiePart.None,
                AnimSkill.Fire,
                5000,
                zombie.Object.Position,
                Vector3.UnitZ,
                Skill_Type.Fire,
                isRagdoll: true
            ),
        ["a grenade bursts"] = zombie => VSystem.instance.player!.UseGrenades(zombie.Object.Position),
        ["a tank bursts"] = zombie => VSystem.instance.player!.UseFireEnvirSpAb(zombie.Object.Position),
        ["a body bursts"] = zombie => VSystem.instance.player!.UseFireSpecial(zombie.Object.Position),
        ["an arm flies"] = zombie => TearOff(zombie, ZombiePart.LeftArmBelow),
        ["a leg flies"] = zombie => TearOff(zombie, ZombiePart.RightLegUpper),
        ["a skin freezes"] = zombie =>
            zombie.zombieSbApEffControl!.InitializeSpAb(
                new SkillSpAbConfig(),
                zombie.Object.Position,
                Skill_Type.Ice,
                isRagdoll: false,
                freezeTime: 3
            ),
        ["a hat is shot off"] = zombie => ShootOff(zombie, ZombiePart.Hat, row => row.hatId, row => 0),
        ["a shield is shot off"] = zombie => ShootOff(zombie, ZombiePart.Shield, row => 0, row => row.shieldId),
        ["a boss falls"] = _ =>
        {
            // The zombie that Do placed is ignored and stays alive, so the single KillZombies in
            // this row belongs to the boss spawned here.
            VSystem game = VSystem.instance;
            TestBundles.UseZombiePacks();
            int boss = game.GetConfigZombie().records.First(row => row.zombieType == (int)ZombieModel.Rocky).zombieId;
            // Dead is called outright with no hit before it, which is why neither Headshot nor
            // OneShotKillZBCount stands in the row for this deed.
            game.zombilePool.SpawnZombieType(ZombieModel.Rocky, boss, Vector3.Zero, needInit: true, biasHealth: 1f)!
                .Get<ZombieBase>()!
                .Dead(ZombiePart.None, AnimSkill.None, AnimStrength.Normal);
        },
    };

    /// <summary>
    /// xUnit builds a new instance of the class for each InlineData row, so a deed starts on its
    /// own range and finds nothing left by another.
    /// </summary>
    private readonly ShootingRange range = new(1);

    private UserData Player => range.Game.userData;

    public void Dispose() => range.Dispose();

    /// <summary>
    /// A row holds the deed, then the weekly, daily and achievement names, separated by spaces. The
    /// names must stand in the numeric order of their enums, because Enum.GetValues sorts that way
    /// and Names keeps the order; an empty string means that nothing was counted.
    /// </summary>
    [Theory]
    [InlineData(
        "a head shot kills",
        "KillZombies Headshot KillingZombie_Type KillingZombie_Type_Head KillingFree_ByGun BossKiller HeadshotZBByGunId HeadshotPerBattle OneShotKillZBCount",
        "KillZombies Headshot",
        "KillZombie Headshot HeadShotXXXIn1Battle"
    )]
    [InlineData("a head shot hurts", "Headshot HeadshotZBByGunId HeadshotPerBattle", "Headshot", "Headshot HeadShotXXXIn1Battle")]
    [InlineData(
        "a body shot kills",
        "KillZombies KillingZombie_Type KillingFree_ByGun BossKiller OneShotKillZBCount",
        "KillZombieNoHeadshot KillZombies",
        "KillZombie"
    )]
    [InlineData(
        "the second shot kills",
        "KillZombies KillingZombie_Type KillingFree_ByGun BossKiller",
        "KillZombieNoHeadshot KillZombies",
        "KillZombie"
    )]
    [InlineData(
        "a frozen body breaks",
        "KillZombies KillingZombie_Type KillingFree_ByGun BossKiller OneShotKillZBCount",
        "KillZombieNoHeadshot KillZombies",
        "KillZombie"
    )]
    [InlineData(
        "a grenade kills",
        "KillZombies KillingZombie_Type KillingFree_Boss_Grenades BossKiller",
        "KillZombies",
        "KillZombie"
    )]
    [InlineData(
        "a grenade bursts",
        "KillZombies KillingZombie_Type KillingFree_ByGrenades KillingFree_Boss_Grenades BossKiller KillZombieConcByGenerades UseGrenade",
        "KillZombieNoHeadshot BurstZombie UseGrenade KillZombies",
        "KillZombie GrenadesKillXXX"
    )]
    [InlineData(
        "a tank bursts",
        "KillZombies KillingZombie_Type BossKiller KillZombieByDrumExplosed KillZombieConcByDrumExplosed",
        "KillZombieNoHeadshot BurstZombie KillZombies",
        "KillZombie"
    )]
    [InlineData("a body bursts", "KillZombies KillingZombie_Type BossKiller", "BurstZombie KillZombies", "KillZombie")]
    [InlineData("an arm flies", "ZombieArms", "KillZombieArm", "CollectXXXArm")]
    [InlineData("a leg flies", "ZombieLegs", "KillZombieLeg", "CollectXXXLeg")]
    [InlineData("a skin freezes", "FreezeZombie FreezeZombieConc", "FreezeZombie", "")]
    [InlineData("a hat is shot off", "ShotOffHat", "", "")]
    [InlineData("a shield is shot off", "ShotOffShield", "", "")]
    [InlineData(
        "a boss falls",
        "KillZombies KillingZombie_Type KillingFree_ByGun BossKiller",
        "KillZombies",
        "KillZombie KillBoss KillBossWithoutGun"
    )]
    public void Is_counted_once_in_each_battle(string deed, string weekly, string daily, string achievements)
    {
        // Put on once, ahead of the loop, so the event has to hold through both battles.
        LiveEvents.PutOn("BattlePass");
        for (int battle = 0; battle < 2; battle++)
        {
            // The second pass needs a battle of its own: the old Gameplay is destroyed and the
            // score reset before the new one is set up. A counter that still remembered the first
            // battle, such as one meant to count once per battle, would then miss its name in the
            // second pass.
            Gameplay.instance.Object.DestroyNow();
            ControlResult.ResetScore();
            Gameplay.instance.currBattle = new BattleConfig { ChallengeId = 1 };
            Gameplay.instance.totalZombie = Many;
            // Sets the counters back to zero in both passes, so the same strings fit twice.
            // Without it a kill in the second battle would read "KillZombies:2".
            Ask();
            Do(deed);
            // One string covers both kinds of error: a count that is missing or unexpected changes
            // the names, and a double count adds a number, as in "Headshot:2".
            Assert.Equal(
                weekly,
                Names(range.Game.BattlePassQuestManager.battlePassQuestDatas, quest => quest.questType, quest => quest.curCounter)
            );
            // The two types that Names leaves out are QuestType values, which a DailyQuestType
            // does not match, so daily quests are listed whenever their count is above zero.
            Assert.Equal(daily, Names(Player.dailyBattlePassQuest, quest => quest.questType, quest => quest.curCounter));
            Assert.Equal(achievements, Names(Player.currAchievementData, one => one.Key, one => one.Value));
        }
    }

    /// <summary>While an event dresses zombies, only those who wear its items count for it, whatever they wear.</summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData((int)EquipmentType.EventHalloweenPumpkin, "HeadshotEventZombies KillEventZombies")]
    [InlineData((int)EquipmentType.EventHandEquip1, "HeadshotEventZombies KillEventZombies")]
    public void Only_dressed_zombies_count_for_the_event_that_dresses_them(int item, string counted)
    {
        LiveEvents.PutOn("Crates");
        // A quest for each event type, not just for the two expected, so that a wrong type that
        // counts shows up in the string as well.
        Player.eventQuestData = Enum.GetValues<EventQuestType>()
            .Select(type => new EventQuestData
            {
                questType = type,
                counterObjective = Many,
                objectId = -1,
            })
            .ToList();
        Gameplay.instance.totalZombie = Many;
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 12f));
        // With item 0 the zombie gets no event item, the item is not activated and the pumpkin
        // flag is false, so nothing may count. Any other item sets both flags, also the one that
        // is held in the hand.
        zombie.zombieEquipment!.InitEquipment(0, 0, (ushort)item);
        zombie.zombieEquipment.ActiveEventEquip(item > 0);
        zombie.SetHasPumpkin(item > 0);
        // A deadly head shot could count as a headshot and as a kill, so one shot tests both
        // names.
        Shoot(zombie, ZombiePart.Head, 5000);
        Run.Current.StepFor(0.3f);
        Assert.Equal(counted, Names(Player.eventQuestData, quest => quest.questType, quest => quest.curCounter));
    }

    /// <summary>
    /// The part decides what is hit. The point of impact is one unit above the zombie's position
    /// whatever the part, so it does not tell a head shot from a body shot.
    /// </summary>
    private static void Shoot(ZombieBase zombie, ZombiePart part, int damage) =>
        zombie.BeHit(damage, part, zombie.Object.Position + Vector3.UnitY, Vector3.UnitZ, false, false, false, false);

    /// <summary>
    /// The caller passes one selector that reads an id and one that returns 0, so the same code
    /// serves for hats and shields.
    /// </summary>
    private static void ShootOff(
        ZombieBase zombie,
        ZombiePart part,
        Func<ZombieRecord, ushort> hat,
        Func<ZombieRecord, ushort> shield
    )
    {
        // With one side fixed at 0, the sum is above zero just for rows that have the wanted item.
        // For a hat id of 7 it is 7 + 0, and the zombie is then dressed with (7, 0, 0).
        ZombieRecord row = VSystem.instance.GetConfigZombie().records.First(row => hat(row) + shield(row) > 0);
        zombie.zombieEquipment!.InitEquipment(hat(row), shield(row), 0);
        // The rows for hat and shield expect no KillZombies: even this much damage has to be spent
        // on the item and leave the wearer alive.
        Shoot(zombie, part, 50_000);
    }

    /// <summary>
    /// Hits the detector of the named part instead of the zombie as a whole. First throws if the
    /// zombie has no detector for that part.
    /// </summary>
    private static void TearOff(ZombieBase zombie, ZombiePart part) =>
        zombie
            .Object.GetAllBelow<ZombiePartDetectOnHit>()
            .First(one => one.part == part)
            .BeHit(zombie.Object.Position, Vector3.UnitZ, freezeBySkin: false, otherDamage: zombie.curLArmHP);

    /// <summary>
    /// The deed is followed by 0.3 seconds of game time, so that counts which come some frames
    /// after the hit are in before the caller compares.
    /// </summary>
    private void Do(string deed)
    {
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 12f));
        deeds[deed](zombie);
        Run.Current.StepFor(0.3f);
    }

    /// <summary>A quest for each thing that can be counted, with nothing done yet.</summary>
    private void Ask()
    {
        // Must match the week of the records made below, which is 1 as well.
        range.Game.BattlePassQuestManager.CheatActiveWeek = 1;
        List<BattlePassQuestData> weekly = range.Game.BattlePassQuestManager.battlePassQuestDatas;
        weekly.Clear();
        // Enum.GetValues returns a value once for each name it has. Distinct keeps a number with
        // two names from getting two quests, which would both count and put the name in the string
        // twice.
        weekly.AddRange(
            Enum.GetValues<QuestType>()
                .Distinct()
                .Select(type => new BattlePassQuestData(
                    new BattlePassQuestRecord
                    {
                        week = 1,
                        questType = (int)type,
                        counter = Many,
                    }
                ))
        );
        Player.dailyBattlePassQuest =
        [
            .. Enum.GetValues<DailyQuestType>().Select(type => new NewQuestData { questType = type, counterObjective = Many }),
        ];
        // Achievements keep a bare count here with no objective, so zero is all they need to start
        // from.
        Player.currAchievementData = Enum.GetValues<AchievementType>().ToDictionary(type => type, _ => 0);
    }

    /// <summary>What was counted, and how often when it was not once. What the dead happen to drop is left out.</summary>
    private static string Names<T, TType>(IEnumerable<T> quests, Func<T, TType> typeOf, Func<T, int> countOf)
        where TType : Enum =>
        string.Join(
            ' ',
            quests
                .Where(quest =>
                    countOf(quest) > 0 && typeOf(quest) is not (QuestType.Bonus or QuestType.KillZombieByGunEventTier)
                )
                .Select(quest => countOf(quest) == 1 ? $"{typeOf(quest)}" : $"{typeOf(quest)}:{countOf(quest)}")
        );
}
