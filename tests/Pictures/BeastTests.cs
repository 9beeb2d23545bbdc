/*
 * Hounds and drowned bodies are shown without any battle, either standing in a row under studio
 * light or as film strips of their animation clips. Play gives a standing figure its armature,
 * skin and clip player, and FilmStrip does the like for the strips; both take a callback that
 * dresses the bare skin. The tests then ask for a minimum of contrast, which an empty or evenly
 * coloured picture would not reach.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Hounds and the drowned: in neutral light, and how they move.</summary>
public sealed class BeastTests
{
    [PictureFact]
    public void Hounds_stand()
    {
        Screenshot shot = Studio.Shot("hounds", () =>
        {
            StudioLight.Build(2.9f, 0.55f);
            for (int i = 0; i < 4; i++)
            {
                // The four stand at x = -1.45, -0.5, 0.45 and 1.4, the second and fourth 0.6
                // further along z, and each is turned differently to show another side.
                Place(i, new Vector3(i * 0.95f - 1.45f, 0f, i % 2 * 0.6f), new[] { 150f, 235f, 180f, 95f }[i]);
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>
    /// Four rows are drawn, two views of each clip. Death has no partner and is passed twice, so
    /// its two views appear twice.
    /// </summary>
    [PictureTheory]
    [InlineData("Idle", "Run")]
    [InlineData("Leap", "Hit")]
    [InlineData("Death", "Death")]
    public void Hounds_in_ten_frames(string first, string second)
    {
        Screenshot shot = Studio.Shot($"clips/Hound-{first}+{second}", () =>
        {
            FilmStrip.Light(height: 4.2f, middle: 3.9f);
            // The first clip gets the greater heights, 6.2 and 4.1, and so stands above the
            // second.
            Draw(first, 6.2f, FilmStrip.SideView);
            Draw(first, 4.1f, FilmStrip.AngledView);
            Draw(second, 2.0f, FilmStrip.SideView);
            Draw(second, 0f, FilmStrip.AngledView);
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    [PictureFact]
    public void The_drowned_stand()
    {
        Screenshot shot = Studio.Shot("drowned", () =>
        {
            StudioLight.Build(3.6f, 0.92f);
            for (int i = 0; i < 3; i++)
            {
                var body = new SceneObject("Drowned")
                {
                    LocalPosition = new Vector3(i * 1.35f - 1.35f, 0f, 0f),
                    LocalAngles = new Vector3(0f, new[] { 160f, 205f, 60f }[i], 0f),
                };
                // The callback reads the loop variable itself and not a copy, so it has to run
                // before the loop moves on. It does if Add calls it at once; put off until later,
                // each body would be dressed as number 3.
                Play(body, DrownedClips.Find("Idle")!, (renderer, armature) => Dress(renderer, armature, i));
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    [PictureTheory]
    [InlineData("Idle", "Wade")]
    [InlineData("Hit", "Ripen")]
    [InlineData("Totter", "Blown")]
    public void The_drowned_in_ten_frames(string first, string second)
    {
        Screenshot shot = Studio.Shot($"clips/Drowned-{first}+{second}", () =>
        {
            FilmStrip.Light(height: 4.2f, middle: 4.05f);
            for (int row = 0; row < 4; row++)
            {
                // Rows count upwards from the bottom: 0 and 1 show the second clip at heights 0
                // and 2.05, 2 and 3 the first at 4.1 and 6.15. Within each pair the side view is
                // the upper one.
                FilmStrip.Draw(
                    DrownedClips.Find(row < 2 ? second : first)!,
                    row * 2.05f,
                    row % 2 == 0 ? FilmStrip.AngledView : FilmStrip.SideView,
                    (renderer, armature) => Dress(renderer, armature, 0),
                    cell: 1.46f
                );
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>
    /// The clothes are a second skin on a child of the armature's object, so both follow the same
    /// bones.
    /// </summary>
    private static void Dress(SkinnedRenderer skin, Armature armature, int body) =>
        Drowned.Wear(skin, new SceneObject("Clothes", armature.Object).Add<SkinnedRenderer>(), armature, body);

    private static void Draw(string clip, float height, float yaw) =>
        FilmStrip.Draw(
            HoundClips.Find(clip)!,
            height,
            yaw,
            (renderer, armature) => Hounds.Wear(renderer, armature, 0, 0),
            cell: 1.46f
        );

    /// <summary>
    /// One number chooses both of the looks that Wear takes, so the four hounds differ from each
    /// other.
    /// </summary>
    private static void Place(int number, Vector3 place, float yaw)
    {
        var hound = new SceneObject("Hound") { LocalPosition = place, LocalAngles = new Vector3(0f, yaw, 0f) };
        Play(hound, HoundClips.Find("Idle")!, (renderer, armature) => Hounds.Wear(renderer, armature, number, number));
    }

    /// <summary>
    /// The armature comes first because the dress callback needs it, and it takes its skeleton from
    /// the clip, so that the two match. The name under which the clip is added only has to be the
    /// one that is played.
    /// </summary>
    private static void Play(SceneObject figure, Clip clip, Action<SkinnedRenderer, Armature> dress)
    {
        Armature armature = figure.Add<Armature>(added => added.Skeleton = clip.Skeleton);
        figure.Add<SkinnedRenderer>(renderer => dress(renderer, armature));
        ClipPlayer player = figure.Add<ClipPlayer>();
        player.Add(clip, "shown");
        player.Play("shown");
    }
}
