/*
 * Steps a battle forward a sixtieth of a second at a time and sums it up in an Outcome. Play
 * builds a fresh instance for one battle; for each wave it rests, queues the spawns, then repeats
 * spawn, move, act and clear until nobody is alive or due, or the battle ends. SecondsToKill runs
 * the same clock and Act against one enemy, without waves or movement. The steps share the clock,
 * the list of bodies and the sorted queue, so their order within a frame matters.
 */
using SableFen.Balance.Design;
using SableFen.Balance.Tables;

namespace SableFen.Balance.Battle;

/// <summary>
/// One battle, frame by frame: the timetable of the waves, the limit of bodies in the street, the rests between. The player
/// stands at the middle; an enemy is a distance and a bearing.
/// </summary>
public sealed partial class BattleSimulation
{
    private const double Frame = 1.0 / 60;

    /// <summary>A fallen body keeps its place in the street for so long. The next wave waits for the last one to go.</summary>
    private const double CorpseSeconds = 3.2,
        LastShotSeconds = 3.5,
        Longest = 420;

    private readonly GameData data;
    private readonly Row battle;
    private readonly ILookup<int, Row> waves;
    private readonly Player player;
    private readonly GunInHand gun;
    private readonly Random rng;
    /// <summary>
    /// Multiplies the health pools and the armour of whoever Spawn brings in.
    /// </summary>
    private readonly double bias;
    private readonly int scene;
    private readonly int maxHelps;
    private readonly List<Enemy> enemies = [];
    /// <summary>
    /// At counts seconds from waveStart, not from the start of the battle.
    /// </summary>
    private readonly List<(Row Row, int Place, double At)> pendingSpawns = [];
    private readonly (int Type, int Count, int Model) goal;
    private double now;
    private double waveStart;
    private double health = Economy.Health;
    private int helps;
    private int killed;
    private int headKills;
    private int multipleKills;

    private BattleSimulation(GameData data, int battleId, double? bias, Player player, GunInHand gun, int seed, int maxHelps)
    {
        this.maxHelps = maxHelps;
        this.data = data;
        this.player = player;
        this.gun = gun;
        battle = data.Battles[battleId];
        // A lookup gives an empty group for a wave without rows, and Last in Play throws on that,
        // so waves must be numbered from 1 without gaps.
        waves = data.Waves[battle.Int("missionID")].ToLookup(row => row.Int("Wave"));
        this.bias = bias ?? battle.Number("biasHealthZombie");
        // ChallengeId counts from 1, the rows from 0.
        var row = data[Schemas.Goals][battle.Int("ChallengeId") - 1];
        goal = (row.Int("challengetype"), row.Int("count"), row.Int("zombie"));
        rng = new Random(seed);
        // SecondsToKill relies on this, as it never calls Rest.
        clip = gun.Clip;
        scene = data.Positions[battle.Int("idPosition")].Int("idScene");
        drums = battle["numberEnvironment"].Split('|', StringSplitOptions.RemoveEmptyEntries).Length;
    }

    /// <summary>Plays a battle once. <paramref name="bias"/> replaces the table's health factor.</summary>
    public static Outcome Play(
        GameData data,
        int battleId,
        Player player,
        GunInHand gun,
        int seed,
        double? bias = null,
        int maxHelps = 0
    ) => new BattleSimulation(data, battleId, bias, player, gun, seed, maxHelps).Play();

    /// <summary>How long one of them lasts, standing still in the middle of the street, reloads included.</summary>
    public static double SecondsToKill(GameData data, int zombie, Player player, GunInHand gun, int seed)
    {
        const double Distance = 14,
            GivesUp = 120;
        // This battle's waves are never announced, and the enemy gets a factor of 1 instead of its
        // bias. An enemy that outlasts GivesUp yields about 120 seconds, which is then no time of
        // a kill.
        var street = new BattleSimulation(data, data.Battles.Keys.First(), null, player, gun, seed, 0);
        var enemy = new Enemy(data, data.Zombies[zombie], 1, Distance, 0, 0, 0);
        street.enemies.Add(enemy);
        while (!enemy.Dead && street.now < GivesUp)
        {
            street.now += Frame;
            street.Act();
        }

        return street.now;
    }

    /// <summary>
    /// Type 2 compares the whole clock, rests included, with the count. For a type not listed this
    /// stays false, and the waves run to their end.
    /// </summary>
    private bool GoalReached =>
        goal.Type switch
        {
            2 => now >= goal.Count,
            3 => killedPrey >= goal.Count,
            4 or 5 => killed >= goal.Count,
            _ => false,
        };

    private Outcome Play()
    {
        var last = waves.Max(wave => wave.Key);
        var walks = data.Moves[battle.Int("PlayerMoveId")].Select(row => row.Int("Wave")).ToHashSet();
        for (var wave = 1; wave <= last && health > 0 && !GoalReached; wave++)
        {
            // Wave 1 has no bodies to wait for. A walk replaces the table's rest with 3.5 seconds:
            // before wave 2, with a walk and an alarm, 3.2 + 3.5 + 3 = 9.7 seconds pass.
            Rest(
                (wave > 1 ? CorpseSeconds : 0) + (walks.Contains(wave) ? 3.5 : battle.Number("timeRelaxPerWave")),
                waves[wave].Any(row => row.Int("Alert") == 1)
            );
            Announce(wave);
            // The last row's limit holds for the whole wave.
            var limit = waves[wave].Last().Int("maxZombies");
            // Bodies don't prolong a wave, but spawns still due do, even when the street is empty.
            while (
                (pendingSpawns.Count > 0 || enemies.Exists(enemy => !enemy.Dead)) && health > 0 && !GoalReached && now < Longest
            )
            {
                now += Frame;
                Spawn(limit);
                MoveEnemies();
                Act();
                ClearBodies();
                // Comes before the loop tests health again, so help also saves a player whom this
                // frame took to zero or below.
                if (health < 25 && helps < maxHelps)
                {
                    health = Economy.Health;
                    helps = helps + 1;
                }

                // A fallen boss wins the battle at once, whatever the goal or the waves still to
                // come.
                if (bossFell)
                {
                    return Result(true);
                }
            }
        }

        // Running into Longest is a loss even with health left.
        return Result(health > 0 && now < Longest);
    }

    private void ClearBodies()
    {
        // Backwards, so that RemoveAt doesn't shift bodies not yet looked at.
        for (var index = enemies.Count - 1; index >= 0; index--)
        {
            if (enemies[index].LeavesAt <= now)
            {
                enemies.RemoveAt(index);
            }
        }
    }

    /// <summary>
    /// Lost health counts from the last help, which refills it, and is capped at the full amount.
    /// </summary>
    private Outcome Result(bool won) =>
        new(won, now + LastShotSeconds, Economy.Health - Math.Max(0, health), headKills, multipleKills, helps);

    /// <summary>
    /// Must come before the wave's first Spawn, which measures its times from the end of this rest.
    /// </summary>
    private void Rest(double seconds, bool alarm)
    {
        now += seconds + (alarm ? 3 : 0);
        clip = gun.Clip;
        waveStart = now;
    }

    private void Announce(int wave)
    {
        foreach (var row in waves[wave])
        {
            // With Number 3, a wait of 2 and a delay of 1.5, the three are due at 2, 3.5 and 5
            // seconds.
            for (var place = 0; place < row.Int("Number"); place++)
            {
                pendingSpawns.Add((row, place, row.Number("timeWaitingSpawn") + (place * row.Number("timeDelay"))));
            }
        }

        // Spawn looks at the front entry alone, so a later one there would hold back those already
        // due.
        pendingSpawns.Sort((one, other) => one.At.CompareTo(other.At));
    }

    private void Spawn(int limit)
    {
        // Bodies take up places until ClearBodies removes them. While the street is full, due
        // spawns wait, and enter in order as places come free.
        while (pendingSpawns.Count > 0 && pendingSpawns[0].At <= now - waveStart && enemies.Count < limit)
        {
            var row = data.Zombies[pendingSpawns[0].Row.Int("IDZombie")];
            var position = pendingSpawns[0].Row.Int("Position");
            var kind = Design.Zombies.OfModel(row.Int("zombieType"));
            Enemy enemy;
            // These get no random scatter, and SeenFrom keeps its default, so they are seen at any
            // distance.
            if (kind.InGame.IsOverhead)
            {
                var (length, bearing) = Scenes.RouteOf(scene, position);
                enemy = new Enemy(data, row, bias, length, bearing, now, 0.5);
            }
            else
            {
                var entry = Scenes.EntryOf(scene, position);
                var seconds = kind.AppearsRunning ? 0 : Scenes.SecondsOf(entry.Arrival);
                // Scatters spawns that share a position: up to 3 further away, and -6 to 6 whole
                // degrees aside, as Next leaves out its upper bound.
                enemy = new Enemy(
                    data,
                    row,
                    bias,
                    entry.Distance + rng.NextDouble() * 3,
                    entry.Bearing + rng.Next(-6, 7),
                    now,
                    seconds
                )
                {
                    SeenFrom = Scenes.SeenFrom(scene, position, kind.Shape == HitShape.Low),
                };
            }

            enemies.Add(enemy);
            if (enemy.Kind.Boss)
            {
                boss = enemy;
                nextHowl = now + 20;
            }

            pendingSpawns.RemoveAt(0);
        }
    }
}
