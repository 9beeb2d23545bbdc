/*
 * Takes pictures of hanging clothes and of long hair on posed walkers. The clothes are laid out as
 * a grid of looks against moments of clips, for which the test asks only that the picture isn't
 * flat. Hair is measured: the same heads are drawn with and without their head part, and the
 * specks that differ are counted against the whole.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Long hair, and clothes that hang.</summary>
public sealed class GarmentTests
{
    [PictureFact]
    public void Hanging_clothes_follow_every_posture()
    {
        (WalkerKind Kind, int Look)[] worn =
        [
            (WalkerKind.Homeless, 4),
            (WalkerKind.Homeless, 3),
            (WalkerKind.Machinist, 3),
            (WalkerKind.Policeman, 2),
        ];
        (string Clip, float Time)[] moments =
        [
            ("MoveWalk", 0.2f),
            ("MoveWalk", 0.7f),
            ("MoveRun", 0.1f),
            ("MoveRun", 0.35f),
            ("AttackRightHandDown", 0.6f),
            ("BeHitFire", 0.5f),
            ("CrawlMove", 0.4f),
            ("DeadBodyUpper1", 9f),
            ("DeadHead2", 9f),
        ];
        // Four looks make the rows and nine moments the columns. Column 4 stands at x = 0, and the
        // rows lie at -3.3, -1.1, 1.1 and 3.3, so the grid is centred under the camera's aim.
        // Another row or column needs new offsets.
        Screenshot shot = Studio.Shot("garments", () =>
        {
            Studio.Resize(1920, 1200);
            Camera camera = StudioLight.Build(9f, 0f);
            Atmosphere.Current.FogDensity = 0f;
            camera.Object.LocalPosition = new Vector3(0f, 5f, -10f);
            camera.Object.LookAt(new Vector3(0f, 0.3f, 0f));
            foreach ((int row, (WalkerKind kind, int look)) in worn.Index())
            foreach ((int column, (string clip, float time)) in moments.Index())
            {
                var place = new Vector3((column - 4) * 1.15f, 0f, (row - 1.5f) * 2.2f);
                // Neighbouring rows face different ways, so that the clothes are seen from more
                // than one side.
                Figures.Walker(kind, look, place, row % 2 == 0 ? 130f : 215f, clip, time);
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>Locks alone were dotted lines at the sides of a head, with the street between them. Wisps may end in a pixel or two.</summary>
    [PictureTheory]
    [InlineData(2f)]
    [InlineData(8f)]
    public void Hair_has_no_loose_dots(float distance)
    {
        (WalkerKind Kind, int Look)[] heads =
        [
            (WalkerKind.Homeless, 1),
            (WalkerKind.Homeless, 2),
            (WalkerKind.Homeless, 3),
            (WalkerKind.Homeless, 5),
            (WalkerKind.Policeman, 3),
            (WalkerKind.Machinist, 2),
        ];
        // Both pictures come from this one function, so pose, light and camera agree and only the
        // part shown differs. Anything that changed between them would be counted as hair.
        Screenshot Take(bool shown) =>
            Studio.Shot(
                $"hair-{distance}",
                () =>
                {
                    Camera camera = StudioLight.Build(distance, 1.55f);
                    camera.Object.LocalPosition = new Vector3(0f, 1.65f, -distance);
                    camera.Object.LocalAngles = default;
                    foreach ((int i, (WalkerKind kind, int look)) in heads.Index())
                    {
                        // Six heads stand 0.4 apart, from -1 to 1, turned by 180 degrees to face
                        // the camera, which looks along +Z.
                        Figures
                            .Walker(kind, look, new Vector3((i - 2.5f) * 0.4f, 0f, 0f), 180f, "Idle", 3.75f)
                            .Get<SkinnedRenderer>()!
                            .ShowOnly(shown ? (int)BodyPart.Head : 31);
                    }
                },
                quality: Quality.Low
            );
        Screenshot empty = Take(shown: false);
        (int dots, int all) = Take(shown: true).CountDots(empty);
        // The cast keeps the division from being done in whole numbers. Four dots in a thousand
        // still pass. If nothing was counted at all, 0/0 is not a number and fails the range.
        Assert.InRange((double)dots / all, 0, 0.004);
    }
}
