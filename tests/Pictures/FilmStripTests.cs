using SableFen.Art.Characters;
using SableFen.Art.Motion;

namespace SableFen.Pictures;

/// <summary>Clips as rows of frames, from the side and from the front at an angle: the only way to judge a movement in a picture.</summary>
public sealed class FilmStripTests
{
    public static TheoryData<string, string> Pairs
    {
        get
        {
            var pairs = new TheoryData<string, string>();
            foreach (string[] pair in WalkerClips.Names.Chunk(2))
            {
                pairs.Add(pair[0], pair[^1]);
            }

            return pairs;
        }
    }

    [PictureTheory]
    [MemberData(nameof(Pairs))]
    public void Clips_in_ten_frames(string first, string second)
    {
        Screenshot shot = Studio.Shot($"clips/{first}+{second}", () =>
        {
            FilmStrip.Light();
            Draw(first, 3, FilmStrip.SideView);
            Draw(first, 2, FilmStrip.AngledView);
            Draw(second, 1, FilmStrip.SideView);
            Draw(second, 0, FilmStrip.AngledView);
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    private static void Draw(string name, int row, float yaw) =>
        FilmStrip.Draw(WalkerClips.Find(name)!, row * FilmStrip.Row, yaw, (renderer, armature) =>
            Walkers.Of(WalkerKind.Homeless)[0].Wear(renderer, armature)
        );
}
