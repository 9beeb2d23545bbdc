using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>
/// Plays missions with the hand and the gun that their author had in mind. Wounds heal at once and are only counted: so every
/// mission is seen whole, and shows what it costs.
/// </summary>
internal sealed class Rehearsal(int district) : IDisposable
{
    /// <summary>Seconds in which nobody can do anything about what happens to him.</summary>
    private const float Moment = 2f;

    private readonly Career career = new(Hands.Average);

    public Chapter Chapter { get; } = Balance.Missions.Campaign.Chapters[district - 1];

    private bool HasBareFarms => Districts.Get(district).FarmsWithBareGun;

    public void Dispose() => career.Dispose();

    /// <summary>
    /// Health that a battle should cost. Farm missions are meant for the weak player: a better hand loses less, and one with a gun
    /// without parts more. The weak player must also get through the main missions, and loses many times as much as a better hand.
    /// </summary>
    public double Meant(MissionKind kind, Mission mission) =>
        mission.Pressure
        * Economy.Health
        * (
            kind != MissionKind.Farm ? 0.9
            : HasBareFarms ? 2
            : 0.4
        );

    /// <param name="hand">Whose, if not that of the player whom its author had in mind.</param>
    public Rehearsed Play(MissionKind kind, int number, Mission mission, AimProfile? hand = null)
    {
        GunInHand gun = BattleFit.ExpectedGun(Chapter, kind, number, mission);
        Career.Arm(gun.Id, gun.Levels);
        career.Hand = hand ?? (kind == MissionKind.Farm && HasBareFarms ? Hands.Weak : Hands.Average);
        if (kind == MissionKind.Trial)
        {
            VSystem.instance.guntrainManager.CreateRegionDailyMission(gun.Id);
        }

        float own = 0f,
            hers = 0f;
        int worst = 0;
        Queue<(float Time, int Lost)> blows = [];
        career.Watch = () =>
        {
            int lost = HealPlayer();
            own += lost;
            hers += HealVictim();
            if (lost > 0)
            {
                blows.Enqueue((Clock.Time, lost));
                while (blows.Peek().Time < Clock.Time - Moment)
                {
                    blows.Dequeue();
                }

                worst = Math.Max(worst, blows.Sum(blow => blow.Lost));
            }
        };
        BattleRecord record = career.Try(district, Enum.Parse<RegionMissionType>($"{kind}"), number);
        return new Rehearsed(record, (int)Math.Max(own, hers), worst);
    }

    private static int HealPlayer()
    {
        if (VSystem.instance.player is not { } player || player.curHP >= player.maxHP || player.isDead())
        {
            return 0;
        }

        int lost = player.maxHP - player.curHP;
        player.curHP = player.maxHP;
        return lost;
    }

    private static float HealVictim()
    {
        if (Gameplay.instance.victims is not { CurHP: > 0 } victim)
        {
            return 0f;
        }

        float lost = (1f - victim.GetPercentHPRemain()) * Economy.Health;
        victim.CurHP = victim.TotalHP;
        return lost;
    }
}
