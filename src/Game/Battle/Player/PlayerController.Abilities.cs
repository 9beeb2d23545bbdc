/*
 * Sets off the area abilities behind blasts and frost and reports whom they reached. The public
 * methods choose an ability, some attach a quest handler through Counted, and all go through
 * UseSpAb, which runs the ability inside a blast scope of ShotCounter. The handlers then pass the
 * number reached to quests, achievements and social triggers. The ability objects live as long as
 * the player, so settings and handlers given to one stay for its later uses.
 */
using System.Numerics;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>Blasts of grenades, tanks and bursting bodies. All of them are the player's.</summary>
public sealed partial class PlayerController
{
    /// <summary>
    /// One object for each source of fire, so that damage, ground marks and handlers of one do not
    /// spill over to another.
    /// </summary>
    private readonly SpAbArea spAbFire = new(Skill_Type.Fire, game => game.GetTotalFireSkill());
    private readonly SpAbArea spAbFireSpecal = new(Skill_Type.FireSpecal, game => game.GetTotalFireSpecialSkill());
    private readonly SpAbArea spAbFireEnvir = new(Skill_Type.FireEnvir, game => game.GetTotalFireEnvirSkill());
    private readonly SpAbArea spAbFireMiniGrenade = new(Skill_Type.FireMiniGrenade, game => game.GetTotalFireMiniGrenadeSkill());
    private readonly SpAbIce spAbIce = new();

    private IEnumerable<SpAb> Abilities => [spAbFire, spAbFireSpecal, spAbFireEnvir, spAbFireMiniGrenade, spAbIce, spAbLight];

    /// <summary>Frost bursts out of a tank.</summary>
    public void UseNovaSpAb(Vector3 pos) => UseSpAb(Counted(spAbIce, OnfinishedNova), pos);

    /// <summary>A grenade's blast, which no quest counts unless a grenade has been thrown before.</summary>
    public void UseFireSpAb(Vector3 pos) => UseSpAb(spAbFire, pos);

    /// <summary>
    /// Attaches no handler, so a launcher's blast does not count as a used grenade here. UseSpAb
    /// still counts whom it reached.
    /// </summary>
    public void UseFireSpAbForMiniGrenades(Vector3 pos) => UseSpAb(spAbFireMiniGrenade, pos);

    /// <summary>A fuel tank explodes.</summary>
    public void UseFireEnvirSpAb(Vector3 pos)
    {
        CameraGrenadesExplose();
        UseSpAb(Counted(spAbFireEnvir, OnfinishedFireEnvir), pos);
    }

    /// <summary>A zombie bursts among the others.</summary>
    public void UseFireSpecial(Vector3 pos, bool burnsGround = true)
    {
        // Set at each use, because the object is shared and would otherwise keep the choice of the
        // burst before.
        spAbFireSpecal.ShowsImpact = burnsGround;
        UseSpAb(spAbFireSpecal, pos);
    }

    /// <summary>What a fuel tank does in this battle.</summary>
    public void SetFuelDamage(int damage) => spAbFireEnvir.fireSpABConfig.totalDam = damage;

    /// <summary>Fuel tanks do so much more damage in this battle.</summary>
    public void AddFuelDamage(int damage) => spAbFireEnvir.fireSpABConfig.totalDam += damage;

    /// <summary>
    /// The scope must be open before the ability strikes, and the list of those affected is read
    /// only afterwards. A blast that reaches five zombies is one strike for ShotCounter but five
    /// for the daily quest; one that reaches nobody is neither.
    /// </summary>
    private void UseSpAb(SpAb spAb, Vector3 pos)
    {
        using (ShotCounter.BeginBlast())
        {
            spAb.OnFirstHit(pos);
            if (spAb.GetListZombieAffected().Count is > 0 and var reached)
            {
                ShotCounter.Strike();
                // Frost bursts nobody, so it adds zero here; OnfinishedNova counts the frozen
                // instead.
                game.dailyQuestManager.Counter(DailyQuestType.BurstZombie, spAb == spAbIce ? 0 : reached);
            }
        }
    }

    /// <summary>From its first such use on, every use of the ability is counted so.</summary>
    private static SpAb Counted(SpAb spAb, Action<int> count)
    {
        // Taking the handler off first keeps it attached just once, however often the ability is
        // used. Without this the third use would count three times. Removing one that is not there
        // does nothing.
        spAb.onfinishedUserSpAb -= count;
        spAb.onfinishedUserSpAb += count;
        return spAb;
    }

    /// <summary>
    /// The use itself counts as one, whatever the number reached. CheckProperty gets the number of
    /// this single blast, not a sum.
    /// </summary>
    private static void OnfinishedGrenade(int reached)
    {
        game.questManager.Counter(QuestType.UseGrenade);
        game.questManager.Counter(QuestType.KillingFree_ByGrenades, -1, reached);
        game.questManager.CheckProperty(QuestType.KillZombieConcByGenerades, reached);
        game.achievementManager._Counter(AchievementType.GrenadesKillXXX, reached);
        game.dailyQuestManager.Counter(DailyQuestType.UseGrenade);
        game.dailyQuestManager.Counter(DailyQuestType.KillZombieNoHeadshot, reached);
        GetSocialManager.Instance.CaptureTriggerBoost(CaptureTrigger.BoostType.Grenade, reached);
    }

    /// <summary>
    /// Counts only those reached, not the explosion itself, since no grenade was spent.
    /// </summary>
    private static void OnfinishedFireEnvir(int reached)
    {
        game.questManager.Counter(QuestType.KillZombieByDrumExplosed, -1, reached);
        game.questManager.CheckProperty(QuestType.KillZombieConcByDrumExplosed, reached);
        game.dailyQuestManager.Counter(DailyQuestType.KillZombieNoHeadshot, reached);
        GetSocialManager.Instance.CaptureTriggerBoost(CaptureTrigger.BoostType.Barel, reached);
    }

    /// <summary>
    /// Frozen zombies go to the freezing quests alone and not to KillZombieNoHeadshot, as those of
    /// fire do.
    /// </summary>
    private static void OnfinishedNova(int reached)
    {
        game.questManager.Counter(QuestType.FreezeZombie, -1, reached);
        game.questManager.CheckProperty(QuestType.FreezeZombieConc, reached);
        game.dailyQuestManager.Counter(DailyQuestType.FreezeZombie, reached);
        GetSocialManager.Instance.CaptureTriggerBoost(CaptureTrigger.BoostType.Freeze, reached);
    }
}
