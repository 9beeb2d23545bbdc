/*
 * Lays sprites of the particle atlas out as still particles before a grey background and examines
 * the picture. Spread sets up the camera and one particle system, and Show emits a single particle
 * with a given cell into it. One test checks the contrast of a sheet of sprites; the other
 * measures the outline of each flame row by row with WidestRun and passes it to Parallel, which
 * finds how long both sides stay straight.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Pictures;

public sealed class ParticleAtlasTests
{
    /// <summary>Every particle sprite, on a middle grey.</summary>
    [PictureFact]
    public void Effect_sprites_side_by_side()
    {
        Screenshot shot = Studio.Shot("effect-sheet", () =>
        {
            ParticleSystem all = Spread(10.4f);
            for (int i = 0; i < 74; i++)
            {
                // Eight to a row from the top: sprite 73 falls in column 1 of row 9, at x -2.5 and
                // y 0.4.
                Show(all, i, new Vector3(i % 8 - 3.5f, 9.4f - i / 8, -1f), 0.97f);
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>Where both sides of a flame rise straight, a fire is made of boards.</summary>
    [PictureFact]
    public void No_flame_stands_like_a_board()
    {
        Screenshot shot = Studio.Shot("flames", () =>
        {
            ParticleSystem flames = Spread(4.5f);
            for (int i = 0; i < ParticleAtlas.FlameKinds; i++)
            {
                // Two units apart from x -3, so four flames centre on x 0. The measuring below
                // cuts the picture into equal columns, so spacing, camera height and number of
                // kinds must fit together.
                Show(flames, ParticleAtlas.Flame + i, new Vector3(i * 2 - 3f, 5.4f, -1f), 2f);
            }
        });
        int cell = shot.Width / ParticleAtlas.FlameKinds;
        Assert.All(Enumerable.Range(0, ParticleAtlas.FlameKinds), kind =>
        {
            var sides = Enumerable.Range(0, shot.Height).Select(row => WidestRun(shot, kind * cell, cell, row)).ToArray();
            // Tries each row as the start of a straight piece and keeps the longest.
            int straight = sides.Select((_, row) => Parallel(sides[row..])).Max();
            Assert.True(straight < cell / 4, $"flame {kind}: {straight} of {cell}");
        });
    }

    private static ParticleSystem Spread(float height)
    {
        Camera camera = StudioLight.Build(5f, 1.5f);
        camera.Background = new Color(0.30f, 0.32f, 0.34f);
        camera.OrthographicHeight = height;
        camera.Far = 4.9f;
        camera.Object.Position = camera.Object.Position with { Y = 5.4f };
        return new SceneObject("All").Add<ParticleSystem>(system =>
        {
            system.Texture = ParticleAtlas.Texture;
            system.Cells = 80;
            system.EndColor = Color.White;
        });
    }

    private static void Show(ParticleSystem all, int cell, Vector3 place, float size) =>
        all.Emit(
            new Particle
            {
                Position = place,
                Size = size,
                Life = 9f,
                Cell = cell,
                Color = Color.White,
            }
        );

    /// <summary>Where the widest bright piece of a row begins and ends.</summary>
    private static (int From, int To) WidestRun(Screenshot shot, int left, int width, int row)
    {
        (int From, int To) widest = (0, 0);
        int from = left;
        // Goes one past the last column, so that a run touching the right edge is closed as well;
        // the first half of the condition then keeps PixelAt from being asked there.
        for (int x = left; x <= left + width; x++)
        {
            if (x == left + width || shot.PixelAt(x / (shot.Width - 1.0), row / (shot.Height - 1.0)).R < 0.55f)
            {
                // To is exclusive. Of equally wide runs the leftmost stays, and a row without
                // bright pixels gives (0, 0).
                widest = x - from > widest.To - widest.From ? (from, x) : widest;
                from = x + 1;
            }
        }

        return widest;
    }

    /// <summary>How many rows from here on keep both their sides within a few pixels.</summary>
    private static int Parallel((int From, int To)[] rows)
    {
        const int Play = 10,
            Narrowest = 20;
        int same = 1;
        // Compares with all rows so far and not just the one before, so a slow slant ends the
        // piece too. Left sides at 100, 104, 109 and 111 give 3, because the fourth spreads them
        // by 11. The result is at least 1, whatever the first row's width.
        while (
            same < rows.Length
            && rows[same].To - rows[same].From >= Narrowest
            && rows[..(same + 1)].Max(row => row.From) - rows[..(same + 1)].Min(row => row.From) <= Play
            && rows[..(same + 1)].Max(row => row.To) - rows[..(same + 1)].Min(row => row.To) <= Play
        )
        {
            same++;
        }

        return same;
    }
}
