/*
 * Brings the zombies of a wave into the battle. CalculateSpawnZombie groups the wave's slots by
 * area and starts one routine for each group, timed or one after another. Both kinds of routine
 * wait for the game to start, hold back while IsSpawningPaused says so, and hand each slot to
 * SpawnZombie, which does the counting and sends the body in. A slot's IsOut flag keeps it from
 * being used twice, and currZombieActive limits how many are about at once.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// Zombies of a wave come out of each of its areas in turn. Where the battle has a timetable each has his minute; else the
/// next comes when the one before him has appeared.
/// </summary>
public sealed partial class Gameplay
{
    /// <summary>
    /// The routines of the latest wave, kept so that they can be stopped when another wave comes or
    /// the servants are killed.
    /// </summary>
    private readonly List<Routine> SpawnZombieCoroutine = [];

    /// <summary>Zombies out and not yet removed, in all and by model.</summary>
    public int currZombieActive;

    /// <summary>
    /// Keyed by zombieType; raised only for a zombie that has really come in.
    /// </summary>
    public Dictionary<int, int> activeZombieCounts = [];

    private static bool IsBossDead => game.boss is { } boss && boss.Exists() && boss.isDead();

    /// <summary>Lets a wave come. Servants come without their bosses.</summary>
    public void CalculateSpawnZombie(float time, int curWave, bool exclude_boss)
    {
        if (game.isGameEnded)
        {
            return;
        }

        // The routines spawn with wave -1, which means whatever currWaveBattle is at that moment.
        // One left over from an earlier wave would lower remainZombie of the wrong wave.
        StopAllSpawnZombieCoroutine();
        ARZombieQueue.Clear();
        GPWave wave = gamePlayWaves[curWave];
        var areas = new Dictionary<int, List<int>>();
        for (int i = 0; i < wave.zombieList.Count; i++)
        {
            if (!exclude_boss || !ZombieBase.IsBossModel((ZombieModel)wave.zombieList[i].zombieType))
            {
                // Groups hold places in the list, not slots, because the timetable in wave.zombies
                // is read by the same index. Areas 2, 5, 2 give group 2 the places 0 and 2, and
                // group 5 the place 1.
                int area = wave.zombieList[i].spawnPointIndex;
                (areas.TryGetValue(area, out List<int>? group) ? group : areas[area] = []).Add(i);
            }
        }

        foreach ((int area, List<int> group) in areas)
        {
            // The timed routine needs its group in order of delayTime; OrderBy keeps the list's
            // order among equal times.
            SpawnZombieCoroutine.Add(
                StartRoutine(
                    UseSpawnZombieV2
                        ? SpawnZombieAtSpawnPointV2([.. group.OrderBy(i => wave.zombies[i].delayTime)], curWave)
                        : SpawnZombieAtSpawnPoint(area, group, curWave)
                )
            );
        }

        CheckSmokeParticle([.. areas.Values.SelectMany(group => group).Select(i => wave.zombieList[i])]);
    }

    public void StopAllSpawnZombieCoroutine()
    {
        foreach (Routine routine in SpawnZombieCoroutine)
        {
            routine.Stop();
        }

        SpawnZombieCoroutine.Clear();
    }

    /// <summary>Those who are there when the battle begins.</summary>
    public void SpawnZombieImmediately()
    {
        if (IsTargetBattle)
        {
            CallActiveObjectImmediately();
        }

        if (gamePlayWaves.Count == 0)
        {
            return;
        }

        foreach (ZombieSpawned slot in gamePlayWaves[0].zombieList)
        {
            if (slot.spawnImmediately)
            {
                // Wave 0 is named outright, since InitZombieWaves leaves currWaveBattle at -1. The
                // slot is then out, and the wave's routine passes over it.
                SpawnZombie(slot, 0, null);
            }
        }
    }

    public IEnumerator<Wait> SpawnZombieDelay(float delay, ZombieSpawned nextZombie, SceneObject? plane)
    {
        yield return Wait.Seconds(delay);
        if (!IsDecided) // The player may have ended the run meanwhile.
        {
            // The zombie counts for the wave that is current when the delay ends, not when it
            // began.
            SpawnZombie(nextZombie, -1, plane);
        }
    }

    /// <summary>One zombie now.</summary>
    public void SpawnZombie(ZombieSpawned zom, int wave, SceneObject? plane)
    {
        GPWave from = gamePlayWaves[wave < 0 ? currWaveBattle : wave];
        // Both marks are set before it is known whether the zombie can come, so a slot that fails
        // isn't tried again by the routines.
        from.remainZombie--;
        zom.IsOut = true;
        string? lack = LackOf(zom);
        // The order matters: a body is made only if nothing is lacking and the slot has none yet,
        // and StartZombieType needs that body.
        if (lack != null || !(zom.zombieBase.Exists() || GiveBody(zom)) || !StartZombieType(zom, plane))
        {
            DoWithout(zom, lack ?? "it has no body or no way in");
            return;
        }

        activeZombieCounts[zom.zombieType] = activeZombieCounts.GetValueOrDefault(zom.zombieType) + 1;
        currZombieActive++;
    }

    private IEnumerator<Wait> SpawnZombieAtSpawnPoint(int area, List<int> group, int curWave)
    {
        GPWave wave = gamePlayWaves[curWave];
        while (!game.isGameStarted || VTutorialManager.isSlowMotion)
        {
            yield return Wait.Frame;
        }

        yield return Wait.Seconds(wave.timeWaitingSpawn.GetValueOrDefault(area));
        foreach (int place in group)
        {
            // Tested before each zombie. With maxZombies at 8, nine active of whom two are falling
            // count as 7, so the next may come.
            while (IsSpawningPaused(wave))
            {
                yield return Wait.Frame;
            }

            ZombieSpawned slot = wave.zombieList[place];
            // Checked after the pause, because the battle may have ended or the boss died during
            // it.
            if (game.endBattle || IsBossDead)
            {
                yield break;
            }

            if (slot.IsOut || QueuesForPlane(slot, place))
            {
                continue;
            }

            if (game.missiontype == MissionType.AR && !ComesOverhead(slot))
            {
                // On this path the portal takes over the slot, and the routine goes on to the next
                // one without waiting.
                OpenPortal(slot);
                continue;
            }

            SpawnZombie(slot, -1, null);
            yield return Wait.Seconds(SecondsToAppear(slot));
        }
    }

    private IEnumerator<Wait> SpawnZombieAtSpawnPointV2(List<int> group, int curWave)
    {
        GPWave wave = gamePlayWaves[curWave];
        while (!game.isGameStarted || VTutorialManager.isSlowMotion)
        {
            yield return Wait.Frame;
        }

        float curTime = 0f;
        foreach (int place in group)
        {
            while (IsSpawningPaused(wave))
            {
                yield return Wait.Frame;
            }

            ZombieSpawned slot = wave.zombieList[place];
            if (game.endBattle || IsBossDead)
            {
                yield break;
            }

            if (slot.IsOut || QueuesForPlane(slot, place))
            {
                continue;
            }

            // Times count from the wave's start, so only the difference is waited. Delays 0, 4, 4,
            // 10 give waits of 0, 4, 0 and 6. curTime follows the table and not the clock: pauses
            // push all later zombies of the group back. A skipped slot doesn't move it.
            float wait = wave.zombies[place].delayTime - curTime;
            curTime = wave.zombies[place].delayTime;
            if (wait > 0f)
            {
                yield return Wait.Seconds(wait);
            }

            SpawnZombie(slot, -1, null);
            // Those due at the same time would come out on top of each other, so the next waits
            // until this one has appeared.
            if (wait <= 0f)
            {
                yield return Wait.Seconds(SecondsToAppear(slot));
            }
        }
    }

    /// <summary>
    /// Nobody comes while the wave is full, the player lies dead or the tutorial slows everything down. Whoever is falling takes
    /// nobody's place: else two of a weak device's eight would always be dead.
    /// </summary>
    private bool IsSpawningPaused(GPWave wave) =>
        VTutorialManager.isSlowMotion
        || currZombieActive - game.zombilePool!.NumOfFallingZombie() >= wave.maxZombies
        || game.player?.isDead() == true;

    private float SecondsToAppear(ZombieSpawned slot)
    {
        // Fliers don't use the area's way of appearing; an area without a placement counts as
        // Normal too.
        AppearanceType appearance =
            ZombieKinds.Of((ZombieModel)slot.zombieType)?.Flies == true
                ? AppearanceType.Normal
                : AreaOf(slot.spawnPointIndex)?.Get<ZombiePlacement>()?.appearanceType ?? AppearanceType.Normal;
        // A slow walker gets more time to clear the spot: speed 2 adds half a second. The floor of
        // 0.1 limits this to 10 seconds and avoids dividing by zero.
        return VSystem.TimePlayZombieAppear(appearance) + 1f / Math.Max(slot.zombieMoveSpeed, 0.1f);
    }

    /// <summary>Fog wells up for an AR wave that comes on foot. Bats need none, and bonus zombies come through planes.</summary>
    private void CheckSmokeParticle(List<ZombieSpawned> slots)
    {
        if (game.missiontype != MissionType.AR || !Smoke3.Exists())
        {
            return;
        }

        // One zombie that doesn't come by a flight route is enough for fog, one bonus zombie is
        // enough to prevent it, and an empty list gives none.
        bool smoke =
            slots.Exists(slot => ZombieKinds.Of((ZombieModel)slot.zombieType)?.Entrance != Entrance.FlightRoute)
            && !slots.Exists(slot => slot.isBonus);
        // This only ever switches the object on. For a wave without fog just the looping ends, so
        // fog already in the air can run out.
        Smoke3.Active |= smoke;
        foreach (ParticleSystem fog in Smoke3.GetAllBelow<ParticleSystem>(hidden: true))
        {
            fog.Loops = smoke;
            if (smoke)
            {
                fog.Play();
            }
        }
    }
}
