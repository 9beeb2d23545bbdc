using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Places;
using SableFen.Engine;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Whom a clip lays down darkens the ground under his trunk; who stands, only under his feet.</summary>
public sealed class GroundShadeTests(ITestOutputHelper output)
{
    private const int Soles = 2;

    private static readonly (
        string Stands,
        string Walks,
        string Lies,
        Func<string, Clip> Find,
        Action<SkinnedRenderer, Armature> Wear
    )[] bodies =
    [
        ("Idle", "Walk", "Die", name => QuarrymanClips.All[name], (skin, armature) => QuarrymanBody.Giant.Wear(skin, armature)),
        ("Idle", "JumpIdle", "Dead", name => ButcherClips.All[name], (skin, armature) => ButcherBody.Giant.Wear(skin, armature)),
        ("Idle", "Idle", "Dead", name => StevedoreClips.All[name], (skin, armature) => StevedoreBody.Giant.Wear(skin, armature)),
        ("Idle", "Move", "Dead", name => TrollClips.Find(name)!, Trolls.Wear),
    ];

    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_lies_darkens_the_ground_under_his_trunk(bool isLow)
    {
        var plan = new CityCorner();
        Post post = plan.Posts[0];
        List<SceneObject> figures = [];
        List<(string, Action)> steps = [];
        foreach (string pose in (string[])["stands", "walks", "lies"])
        {
            steps.Add(($"shade-of-giants-{pose}", () => Pose(pose)));
            steps.Add(($"shade-of-giants-{pose}-soles", () => figures.ForEach(TakeTrunkShade)));
        }

        List<Screenshot> shots = Studio.Series(steps, isLow ? Quality.Low : Quality.High);
        double[] darkened = [.. shots.Chunk(2).Select(pair => Darkened(pair[0], pair[1]))];
        output.WriteLine(string.Join(' ', darkened.Select(share => $"{share:P2}")));
        Assert.InRange(darkened[0], 0.0, 0.001);
        Assert.True(darkened[2] > 0.005, "Who lies seems to float.");

        void Pose(string pose)
        {
            if (figures.Count == 0)
            {
                var model = new PlaceModel(plan);
                model.Prepare();
                model.Instantiate();
                Vector2 eye = post.At(1f, 0f);
                new SceneObject("Camera")
                {
                    LocalPosition = new Vector3(eye.X, 5f, eye.Y),
                    LocalAngles = new Vector3(18f, post.Yaw, 0f),
                }.Add<Camera>();
            }

            figures.ForEach(figure => figure.DestroyNow());
            figures.Clear();
            for (int i = 0; i < bodies.Length; i++)
            {
                var body = bodies[i];
                Clip clip = body.Find(
                    pose == "lies" ? body.Lies
                    : pose == "walks" ? body.Walks
                    : body.Stands
                );
                Vector2 at = post.At(12f, (i - 1.5f) * 17f);
                float time =
                    pose == "lies" ? clip.Seconds
                    : pose == "walks" ? clip.Seconds * 0.3f
                    : 0f;
                figures.Add(Figures.Pose(clip, new Vector3(at.X, 0f, at.Y), post.Yaw + 180f, time, body.Wear));
            }
        }
    }

    private static void TakeTrunkShade(SceneObject figure) =>
        figure
            .GetAllBelow<SkinnedRenderer>()
            .ForEach(skin => skin.Feet = skin.Feet.Length > Soles ? skin.Feet[..Soles] : skin.Feet);

    /// <summary>The share of the picture that the trunk's shade makes darker.</summary>
    private static double Darkened(Screenshot with, Screenshot without)
    {
        const int Samples = 300;
        return Enumerable
            .Range(0, Samples * Samples)
            .Average(i =>
            {
                double u = (i % Samples + 0.5) / Samples,
                    v = (i / Samples + 0.5) / Samples;
                return without.PixelAt(u, v).G - with.PixelAt(u, v).G > 0.02f ? 1.0 : 0.0;
            });
    }
}
