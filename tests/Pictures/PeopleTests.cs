using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>All people of the town side by side, so that nobody looks like his neighbour.</summary>
public sealed class PeopleTests
{
    private static readonly (WalkerKind Kind, int Look)[] people =
    [
        .. Enum.GetValues<WalkerKind>()
            .SelectMany(kind => Enumerable.Range(0, Walkers.Of(kind).Count).Select(look => (kind, look))),
    ];

    [PictureFact]
    public void Everybody_has_a_face_and_a_figure_of_their_own()
    {
        Draw("people", columns: 7, across: 0.95f, high: 2.05f, middle: 0.90f, onlyHeads: false);
        Draw("people-heads", columns: 5, across: 0.31f, high: 0.38f, middle: 1.52f, onlyHeads: true);
    }

    private static void Draw(string name, int columns, float across, float high, float middle, bool onlyHeads)
    {
        const float Distance = 5f;
        int rows = (people.Length + columns - 1) / columns;
        (Screenshot sharp, Screenshot low) = Studio.BothQualities(name, () =>
        {
            Studio.Resize(1920, 1080);
            Camera camera = StudioLight.Build(Distance, 0f);
            camera.FieldOfView = 2f * MathF.Atan(high * rows / 2f / Distance) * 180f / MathF.PI;
            camera.Object.LocalPosition = new Vector3(0f, 0f, -Distance);
            camera.Object.LocalAngles = default;
            foreach ((int i, (WalkerKind kind, int look)) in people.Index())
            {
                float lift = onlyHeads ? (1f - Walkers.Of(kind)[look].Look.Height) * middle : 0f;
                var place = new Vector3(
                    (i % columns - (columns - 1) / 2f) * across,
                    ((rows - 1) / 2f - i / columns) * high - middle + lift,
                    0f
                );
                SceneObject person = Figures.Walker(kind, look, place, 176f, "Idle", 3.75f);
                if (onlyHeads)
                {
                    SkinnedRenderer skin = person.Get<SkinnedRenderer>()!;
                    skin.ShowOnly((int)BodyPart.Head);
                    skin.LodBias = 100f;
                }
            }
        });
        Assert.All([sharp, low], shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
    }
}
