using SableFen.Art.Characters;
using SableFen.Art.Equipment;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Nobody should say "him again" of two who stand there together.</summary>
public sealed class TwinTests(ITestOutputHelper output)
{
    /// <summary>As many of the dead as are seen at once in a hard wave, and the latest corpses beside them.</summary>
    private const int Standing = 8,
        Lying = 4;

    /// <summary>Between shirts that look dyed in the same tub.</summary>
    private const float SameColour = 0.05f;

    [Fact]
    public void The_waves_of_all_missions_have_hardly_any_twins()
    {
        using var field = new ZombieArena();
        ConfigManager tables = ConfigManager.instance;
        ConfigZombie zombies = tables.configZombieRegion;
        int pairs = 0,
            twins = 0,
            faces = 0,
            company = 0,
            uniforms = 0,
            wounds = 0,
            crests = 0,
            waves = 0,
            clean = 0;
        foreach (
            IGrouping<(int, byte), ConfigMissionRecord> wave in tables.configMissionRegion.records.GroupBy(row =>
                (row.Mission, row.Wave)
            )
        )
        {
            List<(WalkerBody Person, string? Headgear)> crowd = [];
            int before = twins;
            foreach (ConfigMissionRecord row in wave)
            {
                ZombieRecord zombie = zombies.GetZombieRecord(row.IDZombie)!;
                if (ZombieKinds.Of((ZombieModel)zombie.zombieType)?.People is not { } kind)
                {
                    continue;
                }

                for (int i = 0; i < row.Number; i++)
                {
                    string? hat = zombie.hatId == 0 ? null : HatsOf(kind)[Rng.Range(0, HatsOf(kind).Count)].Name;
                    WalkerBody person = Walkers.Pick(
                        kind,
                        hat,
                        [.. crowd.Select((other, i) => new Bystander(other.Person.Seen(other.Headgear), false))]
                    );
                    Impression seen = person.Seen(hat);
                    pairs += crowd.Count;
                    twins += crowd.Count(other => seen.IsTwinOf(other.Person.Seen(other.Headgear)));
                    faces += crowd.Count(other => other.Person.Look == person.Look);
                    company += Math.Min(crowd.Count, 3);
                    uniforms += crowd
                        .TakeLast(3)
                        .Count(other => Impression.ColorDistance(seen.Top, other.Person.Seen().Top) < SameColour);
                    wounds += crowd
                        .TakeLast(3)
                        .Count(other => person.Look.Wounds.Any(wound => other.Person.Look.Wounds.Any(wound.IsLike)));
                    crests += crowd.Count(other =>
                        hat == null && (person.Look.Head, other.Person.Look.Head) is (HeadOutline.Crest, HeadOutline.Crest)
                    );
                    crowd.Add((person, hat));
                    if (crowd.Count > Math.Min(Standing, row.maxZombies == 0 ? Standing : row.maxZombies))
                    {
                        crowd.RemoveAt(0);
                    }
                }
            }

            waves++;
            clean += twins == before ? 1 : 0;
        }

        output.WriteLine(
            $"{twins} pairs of twins among {pairs}, {clean} of {waves} waves without any, {faces} with the same face, "
                + $"and {uniforms} in the same colour, {wounds} with the same hole in the front among {company} who came together, "
                + $"{crests} pairs of spiked heads"
        );
        Assert.InRange(twins / (double)pairs, 0, 0.002);
        Assert.InRange(faces / (double)pairs, 0, 0.01);
        Assert.InRange(uniforms / (double)company, 0, 0.01);
        Assert.InRange(wounds / (double)company, 0, 0.01);
        Assert.Equal(0, crests);
    }

    /// <summary>
    /// A face that comes in every battle becomes an acquaintance, whatever it wears. The first six missions are played one after the
    /// other, with up to nine of the dead around at a time.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_new_player_meets_nobody_again_and_again(int seed)
    {
        using var run = new Run(new RunSettings { Seed = seed });
        ConfigManager tables = ConfigManager.instance;
        List<Dictionary<Look, int>> met = [];
        Queue<Bystander> around = [];
        foreach (int mission in Enumerable.Range(1101, 6))
        {
            List<Look> came = [];
            foreach (ConfigMissionRecord row in tables.configMissionRegion.GetConfigByMission(mission)!)
            {
                ZombieRecord zombie = tables.configZombieRegion.GetZombieRecord(row.IDZombie)!;
                string? hat = zombie.hatId == 0 ? null : Hats.Souwesters[0].Name;
                for (int i = 0; i < row.Number; i++)
                {
                    WalkerBody person = Walkers.Pick(ZombieKinds.Of((ZombieModel)zombie.zombieType)!.People!.Value, hat, around);
                    came.Add(person.Look);
                    around.Enqueue(new Bystander(person.Seen(hat), IsLying: false));
                    if (around.Count > 9)
                    {
                        around.Dequeue();
                    }
                }
            }

            met.Add(came.CountBy(look => look).ToDictionary());
        }

        // Sixty faces serve the 41 dead of the first three missions, and 65 in the next three.
        Assert.Equal(
            1,
            met.Take(3).SelectMany(mission => mission).GroupBy(face => face.Key).Max(face => face.Sum(came => came.Value))
        );
        Assert.All(met, mission => Assert.Equal(1, mission.Values.Max()));
        Assert.All(met.Zip(met.Skip(1)), two => Assert.InRange(two.First.Keys.Count(two.Second.ContainsKey), 0, 3));
    }

    /// <summary>
    /// Colours don't hide a face: it walks here a second time only when there is no other left, whoever lies here, and in whatever
    /// order they come and fall.
    /// </summary>
    [Theory]
    [InlineData(ZombieModel.Homeless, 1010)]
    [InlineData(ZombieModel.Homeless, 1011)]
    [InlineData(ZombieModel.Machinist, 1140)]
    [InlineData(ZombieModel.Machinist, 1141)]
    [InlineData(ZombieModel.Policeman, 1170)]
    [InlineData(ZombieModel.Policeman, 1171)]
    public void No_face_is_seen_twice_while_others_are_free(ZombieModel model, int id)
    {
        using var field = new ZombieArena();
        ZombiePoolManager pool = field.Game.zombilePool;
        WalkerKind people = ZombieKinds.Of(model)!.People!.Value;
        bool hasHat = field.Game.GetConfigZombie().GetZombieRecord(id)!.hatId != 0;
        int faces = Walkers.Of(people).Count(body => !hasHat || body.Look.TakesHats);
        for (int battle = 0; battle < 3; battle++)
        {
            for (int wave = 0; wave < 6; wave++)
            {
                int wanted = wave % 2 == 0 ? faces : faces * 2;
                while (Walking().Length < wanted)
                {
                    field.Spawn(id, model);
                    field.Run.StepFor(0.1f);
                }

                Assert.All(Walking().CountBy(zombie => zombie.Person!.Look.Name), face =>
                    Assert.Equal(wanted / faces, face.Value)
                );

                // The first stay, and meet the next wave. A few of the others lie about.
                foreach ((int i, ZombieBase zombie) in Walking().Skip(Math.Min(wave, faces - 1)).Index())
                {
                    if (i < 4)
                    {
                        zombie.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
                    }
                    else
                    {
                        pool.DeSpawnZombie(zombie.Object);
                    }
                }
            }

            pool.DeSpawnAll();
        }

        ZombieBase[] Walking() => [.. pool.zombiesSpawned.Where(zombie => !zombie.isDeadAlready)];
    }

    /// <summary>Also when one falls and the next takes his place.</summary>
    [Fact]
    public void No_door_is_carried_twice_while_others_are_free()
    {
        using var field = new ZombieArena();
        ZombieRecord carrier = field.Game.GetConfigZombie().records.Find(row => row.shieldId == 401)!;
        ZombieWalk[] crowd = [.. HatchCovers.All.Select(_ => Send())];
        for (int i = 0; i < 12; i++)
        {
            Assert.Equal(crowd.Length, crowd.Select(DoorOf).Distinct().Count());
            field.Game.zombilePool.DeSpawnZombie(crowd[i * 3 % crowd.Length].Object);
            crowd[i * 3 % crowd.Length] = Send();
        }

        ZombieWalk Send()
        {
            ZombieWalk zombie = field.Spawn(carrier.zombieId, (ZombieModel)carrier.zombieType);
            field.Run.StepFor(0.1f);
            return zombie;
        }

        static Mesh DoorOf(ZombieWalk zombie) => zombie.zombieEquipment!.ShieldObject!.GetBelow<MeshRenderer>()!.Mesh!;
    }

    private static IReadOnlyList<HatDesign> HatsOf(WalkerKind kind) =>
        kind switch
        {
            WalkerKind.Policeman => Hats.Constables,
            WalkerKind.Machinist => Hats.Stokers,
            _ => Hats.Souwesters,
        };
}
