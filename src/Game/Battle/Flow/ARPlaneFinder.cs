using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// The desktop's stand-in for a camera that detects planes: while a bonus zombie waits, it searches, and finds a patch of
/// floor before the player after two seconds.
/// </summary>
public sealed class ARPlaneFinder : Component
{
    private const float SearchSeconds = 2f;

    /// <summary>Metres by which a patch may be moved off crates and the like.</summary>
    private const float Reach = 0.5f;

    /// <summary>A used plane stays until its zombie has stepped off it.</summary>
    private const float LingerSeconds = 5f;

    /// <summary>Degrees by which the search turns aside where the room ends before the player's eyes.</summary>
    private const float Aside = 15f;

    /// <summary>Metres, and degrees from the player's view. They come in turn, so that no two zombies share a plane.</summary>
    private static readonly (float Distance, float Bearing)[] spots =
    [
        (6.5f, -16f),
        (7.5f, 14f),
        (9f, -3f),
        (6f, 26f),
        (8.5f, -27f),
    ];

    /// <summary>Over the floor: whoever steps off a plane stays there, so no wall may hide him.</summary>
    private const float ChestHeight = 1.2f;

    private int found;

    protected override void Started() => StartRoutine(Serve());

    private IEnumerator<Wait> Serve()
    {
        Gameplay battle = Gameplay.instance;
        while (true)
        {
            yield return Wait.Until(() => battle.ARZombieQueue.Count > battle.ARPlanes.Count && !battle.IsDecided);
            MainUIEvent.Instance?.StartDetectPlane();
            for (float searched = 0f; searched < SearchSeconds; searched += Clock.Delta)
            {
                MainUIEvent.Instance?.UpdateScanningProgress(searched / SearchSeconds, false);
                yield return Wait.Frame;
            }

            SceneObject plane = FloorPatch.Create(NextSpot());
            battle.AddARPlane(plane);
            yield return Wait.Until(() => plane.Child(FloorPatch.Portal)!.Active || battle.ARPlanes.Contains(plane));
            StartRoutine(RemoveWhenUsed(plane));
        }
    }

    private static IEnumerator<Wait> RemoveWhenUsed(SceneObject plane)
    {
        yield return Wait.Until(() => plane.Child(FloorPatch.Portal)!.Active);
        yield return Wait.Seconds(LingerSeconds);
        plane.Destroy();
    }

    private Vector3 NextSpot()
    {
        (float distance, float bearing) = spots[found++ % spots.Length];
        SceneObject player = VSystem.instance.player!.Object;
        for (float turn = 0f; turn <= 180f; turn += Aside)
        {
            foreach (float side in (ReadOnlySpan<float>)[turn, -turn])
            {
                Vector3 way = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0f, player.WorldAngles.Y + bearing + side));
                if (
                    Navigation.Nearest(
                        (player.Position + way * distance) with
                        {
                            Y = 0f,
                        },
                        Reach,
                        out Vector3 floor,
                        NavAreas.Floor
                    ) && LineOfSight.IsOpen(player.Position, floor + ChestHeight * Vector3.UnitY)
                )
                {
                    return floor;
                }
            }
        }

        return player.Position with
        {
            Y = 0f,
        };
    }
}
