/*
 * Checks that a skirt still covers the thighs once its wearer lies on the ground. A body's mesh is
 * recoloured so that skin the skirt should hide is green and the rest red; twelve figures in that
 * mesh are then knocked down as ragdolls, and a camera hangs over them one after another. The test
 * fails if a close view shows more than a trace of green. The opening step of a series builds the
 * scene and fills the shared array of armatures, so the views have to come after it.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Frocks cover the legs of those who fall and crawl, as seen by who stands over them.</summary>
public sealed class FrockTests(ITestOutputHelper output)
{
    private const int Bodies = 12;

    /// <summary>
    /// Eight of the twelve bodies are whole and pick from these by number: 0, 1, 3, 4, 6, 7, 9 and
    /// 10 give entries 0, 1, 3, 0, 2, 3, 1 and 2, so each clip comes up twice.
    /// </summary>
    private static readonly string[] clips = ["MoveWalk", "MoveRun", "AttackRightHandDown", "Idle"];

    /// <summary>Thighs that come through it are patches of bare skin.</summary>
    [PictureTheory]
    [InlineData("Landlady")]
    [InlineData("Waitress")]
    [InlineData("Widow")]
    [InlineData("Librarian")]
    [InlineData("Midwife")]
    [InlineData("Typist")]
    public void No_leg_comes_through(string look)
    {
        WalkerBody body = WithMarkedLegs(Walkers.Of(WalkerKind.Homeless).First(one => one.Look.Name == look));
        var people = new Armature[Bodies];
        Camera? camera = null;
        void Begin()
        {
            Studio.Resize(480, 360);
            camera = StudioLight.Build(4f, 0f);
            camera.FieldOfView = 45f;
            GlobalLayers.SetLayerCollisions();
            new SceneObject("Ground")
            {
                LocalPosition = new Vector3(0f, -0.5f, 0f),
                LocalScale = new Vector3(60f, 1f, 60f),
                Layer = GlobalLayers.Ground,
            }.Add<BoxCollider>();
            for (int i = 0; i < Bodies; i++)
            {
                people[i] = Fall(body, new Vector3((i % 4 - 1.5f) * 5f, 0f, (i / 4 - 1f) * 5f), i);
            }

            // The views read bone positions as they find them, so the bodies get time to fall
            // before the first one.
            Run.Current.StepFor(4f);
        }

        void See(int i)
        {
            // From chest to hips and flattened, this is the way the thighs point, however the body
            // has turned in its fall. The camera hangs a little towards the chest and looks just
            // past the hips.
            Vector3 hips = people[i][Bip.Pelvis].Position,
                ahead = Vector3.Normalize((hips - people[i][Bip.Spine2].Position) with { Y = 0f });
            camera!.Object.Position = hips - ahead * 0.4f + Vector3.UnitY * 1.7f;
            camera.Object.LookAt(hips + ahead * 0.25f);
        }

        foreach (Quality quality in (Quality[])[Quality.High, Quality.Low])
        {
            List<Screenshot> shots = Studio.Series(
                [
                    ($"frocks/{look}", Begin),
                    .. Enumerable.Range(0, Bodies).Select(i => ($"frocks/{look}-{i}", (Action)(() => See(i)))),
                ],
                quality
            );
            // The first shot shows the whole scene and is skipped. The worst close view counts,
            // not the mean, so one bad body is enough to fail; 0.0002 of 480 by 360 pixels is
            // about 34.
            double bare = shots
                .Skip(1)
                .Max(shot => shot.Share(0, 0, 1, 1, color => color.G > 1.4f * MathF.Max(color.R, color.B) + 0.04f));
            output.WriteLine($"{quality.Name}: {bare:P2}");
            Assert.InRange(bare, 0, 0.0002);
        }
    }

    /// <summary>Bare skin that the skirt should hide is green, and all else red.</summary>
    private static WalkerBody WithMarkedLegs(WalkerBody body)
    {
        const float Edge = 0.05f, // A hem may ride up by so much.
            Stump = 0.80f,
            Hips = 0.86f;
        MeshData worn = body.Mesh.Data,
            marked = new();
        // The copy starts empty, so its vertices keep the numbers they have in the worn mesh. The
        // index sets below rely on that.
        marked.Append(worn);
        marked.Parts.AddRange(worn.Parts);
        IEnumerable<int> Of(BodyPart part) =>
            worn.Indices.Skip(worn.Parts[(int)part].FirstIndex).Take(worn.Parts[(int)part].IndexCount);
        float hem = Of(BodyPart.Torso).Min(index => worn.Vertices[index].Position.Y) + Edge;
        HashSet<int> legs = [.. Of(BodyPart.LeftLeg), .. Of(BodyPart.RightLeg)],
            trunk = [.. Of(BodyPart.Torso)];
        // The span points into the list itself, so the loop edits the copy in place. The list must
        // not grow while it is in use.
        Span<Vertex> vertices = CollectionsMarshal.AsSpan(marked.Vertices);
        for (int i = 0; i < vertices.Length; i++)
        {
            ref Vertex vertex = ref vertices[i];
            // Legs count from the hem up to the hips, the trunk only in the narrow band from 0.80
            // to 0.86. A leg vertex at 0.84 is hidden if the hem is lower, one at 0.90 is not.
            bool isHidden =
                    vertex.Position.Y > hem
                    && vertex.Position.Y < Hips
                    && (legs.Contains(i) || (trunk.Contains(i) && vertex.Position.Y > Stump)),
                isBare = vertex.Paint is { Y: < 90, Z: < 100 };
            // Paint decides what is bare, so it may be cleared only after that has been read.
            vertex.Tint = isHidden && isBare ? Byte4.Of(0f, 1f, 0f, 1f) : Byte4.Of(0.4f, 0f, 0f, 1f);
            (vertex.Paint, vertex.TexCoord) = (default, default);
        }

        return body.As(new Mesh(() => marked));
    }

    /// <summary>Every third has lost a leg.</summary>
    private static Armature Fall(WalkerBody body, Vector3 place, int number)
    {
        // Numbers 2, 5, 8 and 11 crawl; 2 and 8 lack the left leg, 5 and 11 the right.
        bool isMaimed = number % 3 == 2;
        Clip clip = WalkerClips.Find(isMaimed ? "CrawlMove" : clips[number % clips.Length])!;
        SceneObject figure = Figures.Pose(clip, place, number * 40f, number * 0.13f, (renderer, armature) =>
        {
            body.Wear(renderer, armature);
            if (isMaimed)
            {
                renderer.ShowPart((int)(number % 2 == 0 ? BodyPart.LeftLeg : BodyPart.RightLeg), false);
            }
        });
        // The clip has given the pose to fall from. It stops here, before the ragdoll takes over
        // the bones.
        figure.Get<ClipPlayer>()!.On = false;
        var ragdoll = new ZombieRagdoll(figure.Add<Fallen>(), RagdollBoneType.HumanBone);
        ragdoll.CreateRagdoll();
        var push = new RagdollEffect();
        var direction = new Vector3(number % 3 - 1, 0.1f, number % 2 == 0 ? 1f : -1f);
        // The push has the same strength for all, but strikes crawlers at 0.3, since their bodies
        // are low, and the others at 1.2.
        push.SetForceEffect(Vector3.Normalize(direction) * 1500f, place + new Vector3(0f, isMaimed ? 0.3f : 1.2f, 0f));
        ragdoll.ApplyRagdollEffect(push);
        return figure.Get<Armature>()!;
    }

    private sealed class Fallen : ZombieBase
    {
        public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;
    }
}
