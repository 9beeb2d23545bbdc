/*
 * Lets loose armour fall in a simulated arena and checks that it comes to rest on a flat side.
 * Both tests use one measure: the thin axis of a piece is turned into the world, and its absolute
 * upright share is 1 for a piece lying flat and 0 for one on its edge. The equipment test lays out
 * all its pieces and steps once, while the Foreman test repeats spawning, shedding and cleaning
 * up.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Hats and shields lie for the whole battle where they fell.</summary>
public sealed class FallenGearTests(ITestOutputHelper output) : IDisposable
{
    private const int Drops = 12;

    private readonly ZombieArena field = new();

    public void Dispose() => field.Dispose();

    /// <summary>Dropped on its edge, each tilted further than the last: on open ground, and towards a wall.</summary>
    /// <param name="wall">Its height, in metres.</param>
    [Theory]
    [InlineData(VDefine.Hat_Equip_Path + "Hat_Souwester_001", 0f)]
    [InlineData(VDefine.Hat_Equip_Path + "Hat_Souwester_001", 1f)]
    [InlineData(VDefine.Shield_Equip_Path + "Shield_Riot_001", 0f)]
    [InlineData(VDefine.Shield_Equip_Path + "Shield_Riot_001", 1f)]
    [InlineData(VDefine.Shield_Equip_Path + "Shield_HatchCover_001", 1f)]
    public void Nothing_stands_on_its_edge(string path, float wall)
    {
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
        if (wall > 0f)
        {
            new SceneObject("Wall")
            {
                // Half its height up, the wall stands on the ground. It is 1 m thick, so its near
                // face is at Z 4, a quarter of a metre beyond the pieces dropped at 3.75.
                LocalPosition = new Vector3(0f, wall / 2f, 4.5f),
                LocalScale = new Vector3(40f, wall, 1f),
                Layer = GlobalLayers.Ground,
            }.Add<BoxCollider>();
        }

        var lying = new List<(SceneObject Thing, Vector3 Axis)>();
        for (int i = 0; i < Drops; i++)
        {
            SceneObject thing = Templates.Create(path)!;
            Equipment piece = thing.Get<Equipment>()!;
            var form = (BoxCollider)piece.rigidCollider!;
            // The normal of the flat side is the thinner of Y and Z.
            Vector3 axis = form.Size.Y < form.Size.Z ? Vector3.UnitY : Vector3.UnitZ;
            // A level normal means standing exactly on edge. Each drop tips it 0.04 radians
            // further, up to 0.44 for the last, about 25 degrees.
            Vector3 now = Vector3.Transform(axis, form.Object.Rotation),
                wanted = Vector3.Transform(Vector3.UnitZ, Quaternion.CreateFromAxisAngle(Vector3.UnitX, 0.04f * i));
            Vector3 turn = Vector3.Cross(now, wanted);
            // Parallel axes give a cross product of no length, which cannot be normalised, and
            // need no turn.
            if (turn.Length() > 1e-3f)
            {
                thing.Rotation =
                    Quaternion.CreateFromAxisAngle(
                        Vector3.Normalize(turn),
                        MathF.Acos(Math.Clamp(Vector3.Dot(now, wanted), -1f, 1f))
                    ) * thing.Rotation;
            }

            // A spin about the normal keeps the tilt but changes which part of the rim points
            // down.
            thing.Rotation = Quaternion.CreateFromAxisAngle(wanted, i) * thing.Rotation;
            piece.Fall(default);
            Body body = thing.Get<Body>()!;
            // Without spin at the start, tilt and contact alone decide which way it topples.
            body.AngularVelocity = default;
            // Placed by centre of mass, from X -9 to 7.5. Half the box's diagonal is as far as a
            // corner reaches from its centre, so none should start in the ground.
            thing.Position += new Vector3(i * 1.5f - 9f, form.Size.Length() / 2f, 3.75f) - body.CentreOfMass;
            lying.Add((form.Object, axis));
        }

        field.Run.StepFor(8f);
        float[] flat = [.. lying.Select(one => MathF.Abs(Vector3.Transform(one.Axis, one.Thing.Rotation).Y))];
        output.WriteLine(string.Join(' ', flat.Select(one => one.ToString("0.00"))));
        // A share of 0.8 allows a tilt of about 37 degrees.
        Assert.All(flat, one => Assert.True(one > 0.8f, $"{one:F2}"));
    }

    /// <summary>The iron that is shot off the Foreman, whatever he did then. His pipe has no flat side.</summary>
    [Fact]
    public void The_plates_of_the_Foreman_lie_flat()
    {
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
        for (int i = 0; i < Drops; i++)
        {
            ZombieChief foreman = field
                .Game.zombilePool.SpawnZombieType(ZombieModel.Chief, 1230, new Vector3(1000f), needInit: true, biasHealth: 1f)!
                .Get<ZombieChief>()!;
            foreman.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, 12f), 180f);
            Assert.True(field.Run.StepUntil(() => foreman.IsRunning, 4f));
            // Waits from 0.5 to 2.37 s, so that each round sheds the iron at another moment of his
            // movement.
            field.Run.StepFor(0.5f + i * 0.17f);
            foreman.Object.Get<ForemanArmour>()!.Shed();
            field.Run.StepFor(8f);
            List<FallenPiece> plates = Find.All<FallenPiece>();
            Assert.Equal(ForemanPlate.All.Length, plates.Count);
            foreach (FallenPiece piece in plates)
            {
                Armature pose = piece.Object.Get<Armature>()!;
                Vector3 middle = piece.Object.Get<Body>()!.CentreOfMass;
                // The plate is recognised by the bone nearest to the centre of mass of the fallen
                // piece.
                ForemanPlate plate = ForemanPlate.All.MinBy(one => Vector3.Distance(pose[one.Bone].Position, middle))!;
                Vector3 thin =
                    plate.Half.Y < MathF.Min(plate.Half.X, plate.Half.Z) ? Vector3.UnitY
                    : plate.Half.X < plate.Half.Z ? Vector3.UnitX
                    : Vector3.UnitZ;
                float flat = MathF.Abs(Vector3.Transform(thin, pose[plate.Bone].Rotation).Y);
                Assert.True(plate.Name == "ArmLeft" || flat > 0.8f, $"{plate.Name}, {i}: {flat:F2}");
                // Pieces left lying would be counted again in the next round, which expects
                // exactly one for each plate.
                piece.Object.DestroyNow();
            }

            foreman.Object.DestroyNow();
        }
    }
}
