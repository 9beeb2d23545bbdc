/*
 * Lays out heads in a grid, one row per look and one column per angle, and draws each sheet twice:
 * large with fine detail, and small with coarse detail. The looks come from the walkers' own, cut
 * down to one for each haircut and each beard. A sheet's heads share a single mesh, from which
 * each renderer chooses its own by row.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Every cut and beard from the front, the side, behind and above: as one sees them from a metre, and from four.</summary>
public sealed class HairTests
{
    private const int Rows = 3;
    private const float Coarseness = 1.25f;

    private static readonly float[] views = [180f, 225f, 270f, 0f];
    private static readonly Vector3 headCentre = new(0f, 1.66f, 0f);
    /// <summary>
    /// Identity for each bone leaves the mesh in the pose it was built in.
    /// </summary>
    private static readonly Matrix4x4[] bindPose = [.. Enumerable.Repeat(Matrix4x4.Identity, SkinnedRenderer.MaxBones)];

    [PictureFact]
    public void Hair_and_beards_from_all_sides()
    {
        Look[] everybody = [.. Enum.GetValues<WalkerKind>().SelectMany(Walkers.Of).Select(body => body.Look)];
        IEnumerable<Look> shown =
        [
            .. everybody.DistinctBy(look => look.Hair),
            .. everybody.Where(look => look.Beard != Beard.None).DistinctBy(look => look.Beard),
            everybody.First(look => look is { Hair: HairCut.Long, Beard: Beard.Full }),
        ];
        // A look may be picked for both its hair and its beard, so repeats go first. The last
        // sheet may hold fewer than three heads.
        foreach ((int sheet, Look[] heads) in shown.Distinct().Chunk(Rows).Index())
        {
            var mesh = new Mesh(() => FigureBuilder.Build(heads[0], Coarseness, heads[1..])) { HasLods = true };
            Draw($"hair-{sheet + 1}", heads, mesh, pixels: 1200, detail: 100f);
            Draw($"hair-far-{sheet + 1}", heads, mesh, pixels: 300, detail: 0.5f);
        }
    }

    private static void Draw(string name, Look[] heads, Mesh mesh, int pixels, float detail)
    {
        const float Distance = 3f,
            Across = 0.36f,
            High = 0.40f;
        (Screenshot sharp, Screenshot low) = Studio.BothQualities(name, () =>
        {
            Studio.Resize(pixels * 3 / 2, pixels);
            Camera camera = StudioLight.Build(Distance, 0f);
            // The angle that just fits three rows of 0.40 at distance 3: twice the arctangent of
            // 0.2, about 22.6 degrees. At 3:2 the width is then 1.8, exactly five columns of 0.36.
            camera.FieldOfView = 2f * MathF.Atan(High * Rows / 2f / Distance) * 180f / MathF.PI;
            camera.Object.LocalPosition = new Vector3(0f, 0f, -Distance);
            camera.Object.LocalAngles = default;
            // The half turn is applied first and the tilt of 1.2 radians, about 69 degrees, after
            // it.
            Quaternion fromAbove = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -1.2f) * Angles.ToRotation(0f, 180f);
            foreach ((int row, Look look) in heads.Index())
            {
                foreach (
                    (int column, Quaternion turn) in views.Select(yaw => Angles.ToRotation(0f, yaw)).Append(fromAbove).Index()
                )
                {
                    // Centres the grid on the origin: columns run from -0.72 to 0.72, and rows
                    // from 0.4 down to -0.4.
                    var place = new Vector3((column - views.Length / 2f) * Across, ((Rows - 1) / 2f - row) * High, 0f);
                    var head = new SceneObject(look.Name);
                    // Subtracting the turned head centre keeps the head in its cell at any angle,
                    // although the figure's origin is far below it.
                    head.SetPose(place - Vector3.Transform(headCentre, turn), turn);
                    head.Add<SkinnedRenderer>(renderer =>
                    {
                        renderer.Bones = bindPose;
                        renderer.Mesh = mesh;
                        renderer.Choice = FigureBuilder.HeadOf(row, heads.Length);
                        renderer.Material = Walkers.MakeCloth(Vector3.One, DeadFace.Of(look.Face));
                        renderer.LodBias = detail;
                        renderer.ShowOnly((int)BodyPart.Head);
                    });
                }
            }
        });
        Assert.All([sharp, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
    }
}
