/*
 * Checks how the victims look, mostly by rendering them through Studio and testing the contrast or
 * colours of the pictures. The scene is built in a callback that Studio runs before it lets time
 * pass and draws, so poses are started there and have moved on by the time of the shot. The battle
 * test instead chains its steps in a single run, each going on from the state the last one left.
 * The check of hand and knee needs no picture: it samples the clip and measures distances between
 * bones.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;
using static SableFen.Game.Tests.Battle.Besieged;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Pictures;

/// <summary>The living must look alive beside everybody else.</summary>
public sealed class VictimTests
{
    [PictureFact]
    public void Lucy_waits_waves_and_cowers()
    {
        Screenshot shot = Studio.Shot(
            "victim-lucy",
            () =>
            {
                StudioLight.Build(3.2f, 0.7f);
                string[] poses = ["Idle", "Help", "Defend", "Hurt"];
                for (int i = 0; i < poses.Length; i++)
                {
                    SceneObject lucy = Templates.Create("Prefab/Victim/Lucy")!;
                    // Centres the four on x = 0 and turns them by their place in the row: the
                    // first stands at x = -1.35 with yaw 201, the last at 1.35 with yaw 159.
                    lucy.SetPose(new Vector3((i - 1.5f) * 0.9f, 0f, 0f), Angles.ToRotation(0f, 180f - (i - 1.5f) * 14f));
                    lucy.Get<Animator>()!.Play(poses[i]);
                }
            },
            seconds: 0.6f
        );
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    [PictureFact]
    public void Lucy_s_face()
    {
        Screenshot shot = Studio.Shot(
            "victim-lucy-face",
            () =>
            {
                StudioLight.Build(0.95f, 0.88f);
                Templates.Create("Prefab/Victim/Lucy")!.WorldAngles = new Vector3(0f, 165f, 0f);
            },
            seconds: 0.1f
        );
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>As she crouches, it is tight above the elbow. The arm is green here, and all else red.</summary>
    [PictureFact]
    public void No_arm_comes_through_Lucy_s_sleeve()
    {
        const float Cuff = 0.88f;
        MeshData worn = Living.LucyMesh.Data,
            marked = new();
        // The colours go onto a MeshData of the test's own, because worn belongs to the mesh that
        // Lucy otherwise wears.
        marked.Append(worn);
        marked.Parts.AddRange(worn.Parts);
        Vector3 shoulder = SkinBones.At(Bip.UpperArm(Side.Left)),
            arm = SkinBones.At(Bip.Hand(Side.Left)) - shoulder;
        // The span gives references into the list's own storage, so the assignments below change
        // the mesh itself. The list must not grow during the loop.
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(marked.Vertices))
        {
            // Dropping the sign of X folds both sides together, so the line from the left shoulder
            // to the left hand serves for both arms.
            Vector3 place = vertex.Position with { X = MathF.Abs(vertex.Position.X) };
            // The dot product measures how far along the arm a vertex lies; from 88% of the way to
            // the hand onwards it no longer counts, as skin may show there. Paint and TexCoord are
            // read here, before they are cleared below.
            bool isArm =
                vertex.Paint.Z < 20
                && vertex.TexCoord.Y > -0.5f
                && place.Y < 1.47f
                && Vector3.Dot(place - shoulder, arm) < Cuff * arm.LengthSquared();
            vertex.Tint = isArm ? Byte4.Of(0f, 1f, 0f, 1f) : Byte4.Of(0.4f, 0f, 0f, 1f);
            (vertex.Paint, vertex.TexCoord) = (default, default);
        }

        var mesh = new Mesh(() => marked);
        Screenshot shot = Studio.Shot(
            "victim-lucy-sleeve",
            () =>
            {
                StudioLight.Build(4.4f, 0.8f);
                for (int i = 0; i < 12; i++)
                {
                    SceneObject lucy = Templates.Create("Prefab/Victim/Lucy")!;
                    // Two rows of six, each figure turned 30 degrees further, show the sleeves
                    // from all round. For i = 7 that is x = -1.35, y = 1.4 and yaw 210.
                    lucy.SetPose(new Vector3((i % 6 - 2.5f) * 0.9f, i / 6 * 1.4f, 0f), Angles.ToRotation(0f, i * 30f));
                    lucy.Get<Animator>()!.Play("Idle");
                    lucy.GetAllBelow<MeshRenderer>().ForEach(seat => seat.On = false);
                    lucy.GetAllBelow<SkinnedRenderer>().ForEach(body => body.Mesh = mesh);
                }
            },
            seconds: 1.6f
        );
        const int Tiles = 8;
        // Checking 64 tiles one by one lets a failure tell where the arm shows: tile 10 is column
        // 2, row 1, so left is 0.25 and top 0.125. Green must clearly outweigh the other channels;
        // beside a red of 0.1 it counts only above 0.18.
        Assert.All(Enumerable.Range(0, Tiles * Tiles), tile =>
        {
            double left = (double)(tile % Tiles) / Tiles,
                top = (double)(tile / Tiles) / Tiles;
            Assert.Equal(
                0,
                shot.Share(left, top, left + 1.0 / Tiles, top + 1.0 / Tiles, color =>
                    color.G > 1.4f * MathF.Max(color.R, color.B) + 0.04f
                )
            );
        });
    }

    /// <summary>Lucy at her place in the first mission, and the others there: from two metres, from the post, and as they are seen while they talk.</summary>
    [PictureTheory]
    [InlineData("near", -1.6f, 1.1f, 4.85f, 0.52f, 41f, "Idle")]
    [InlineData("far", 0f, 1.7f, 0f, 1.05f, 50f, "Help")]
    [InlineData("talk", 0f, 1.7f, 0f, 0.55f, 11f, "Idle")]
    [InlineData("talk", 0f, 1.7f, 0f, 0.55f, 11f, "Idle", "Marta")]
    [InlineData("talk", 0f, 1.7f, 0f, 0.55f, 11f, "Idle", "Nora")]
    [InlineData("talk", 0f, 1.7f, 0f, 0.55f, 11f, "Idle", "Edith")]
    public void Somebody_in_the_street(
        string name,
        float x,
        float y,
        float z,
        float height,
        float fieldOfView,
        string state,
        string who = "Lucy"
    )
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            $"{who.ToLowerInvariant()}-{name}",
            () =>
            {
                Street.Instantiate();
                var position = new Vector3(-2.8f, 0f, 6.4f);
                // The near view is 1.96 from the person across the ground, the others about 7,
                // which is why the talk views narrow to 11 degrees.
                CloseUpTests.Look(new Vector3(x, y, z), position + Vector3.UnitY * height, fieldOfView);
                SceneObject person = Templates.Create($"Prefab/Victim/{who}")!;
                person.SetPose(position, Angles.ToRotation(0f, 155f));
                person.Get<Animator>()!.Play(state);
            },
            seconds: 0.6f
        );
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.1, $"{shot.Contrast}"));
    }

    /// <summary>A battle in which nobody helps her: the title that names her, those who beat her, and how she falls.</summary>
    [PictureTheory]
    [InlineData(1112, false)]
    [InlineData(1112, true)]
    [InlineData(3104, false)]
    [InlineData(4113, true)]
    public void Nobody_protects_her(int mission, bool isHigh)
    {
        Quality quality = isHigh ? Quality.High : Quality.Low;
        // The order matters, as the steps are moments of one battle. Their seconds pass before
        // each picture and add up: falling comes about 1 second after the blow, down 1.5 and lying
        // 2.7.
        List<Screenshot> shots = Studio.Series(
            [
                Step("title", () => BattleEntrance.Enter(mission), 1.5f),
                Step("beaten", Surround, 1f),
                Step("struck", () => Her.DecreaseHP(Her.TotalHP, Strikers.First()), 0.5f),
                Step("falling", () => { }, 0.5f),
                Step("down", () => { }, 0.5f),
                Step("lying", () => { }, 1.2f),
            ],
            quality
        );
        Assert.All(shots, shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));

        (string, Action) Step(string name, Action change, float seconds) => ($"rescue-{mission}-{name}", () =>
            {
                change();
                Run.Current.StepFor(seconds);
            });
    }

    private static void Surround() =>
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    // The condition also acts: the order to go to her is repeated at each check,
                    // until more than two strikers are in the Attack state. If that does not
                    // happen within the limit of 60, the assertion fails.
                    SendAllToHer();
                    return Strikers.Count(zombie => zombie.stateManager!.currentState == ZombieState.Attack) > 2;
                },
                60f
            )
        );

    /// <summary>And not in it, with the trouser leg coming out through her wrist.</summary>
    [Fact]
    public void Lucy_s_hand_lies_on_her_knee()
    {
        // Distances from the line of the bone: closer than Leg, the hand would be inside the leg,
        // and from Hovering on it would float above it.
        const float Leg = 0.070f, // and half a hand
            Hovering = 0.115f;
        Clip clip = WalkerClips.Find("VictimIdle")!;
        var pose = new SkeletonPose(clip.Skeleton);
        Vector3 At(string bone) => pose.PositionOf(clip.Skeleton.Index(bone));
        for (float time = 0f; time < clip.Seconds; time += 0.1f)
        {
            // At reads the pose as it stands, so Sample and Resolve must both come before the
            // bones are looked up.
            clip.Sample(time, pose);
            pose.Resolve();
            Vector3 wrist = At(Bip.Hand(Side.Left)),
                knuckles = At(Bip.Finger1(Side.Left)),
                hip = At(Bip.Thigh(Side.Left)),
                knee = At(Bip.Calf(Side.Left)),
                ankle = At(Bip.Foot(Side.Left));
            // Each of three points on the hand takes the nearer of thigh and shin, and only the
            // least of the three is judged. Gaps of 0.13, 0.09 and 0.10 pass, because 0.09 is
            // within the limits.
            float[] gaps =
            [
                .. new[] { wrist, (wrist + knuckles) / 2, knuckles }.Select(p =>
                    MathF.Min(Gap(p, hip, knee), Gap(p, knee, ankle))
                ),
            ];
            Assert.True(
                gaps.Min() is > Leg and < Hovering,
                $"{string.Join(", ", gaps)} at {time:F1} s: {wrist}, {knuckles} on {hip}, {knee}, {ankle}"
            );
        }
    }

    /// <summary>
    /// Distance from p to the stretch between two joints, which must not coincide, as its squared
    /// length is the divisor. Clamping the share keeps the nearest point between them: from x = 0
    /// to x = 2, a point at (3, 1, 0) gives 1.5, cut to 1, and so a distance of 1.41 from the end.
    /// </summary>
    private static float Gap(Vector3 p, Vector3 from, Vector3 to)
    {
        Vector3 along = to - from;
        float share = Math.Clamp(Vector3.Dot(p - from, along) / along.LengthSquared(), 0f, 1f);
        return Vector3.Distance(p, from + along * share);
    }
}
