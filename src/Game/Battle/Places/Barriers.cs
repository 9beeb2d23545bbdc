/*
 * Builds one breakable fence from a barrier of the place's layout: a mesh, a trigger box around
 * it, and the ObstacleFence that holds its life. BattlePlace calls it for each barrier while it
 * builds the scene.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

/// <summary>Fences that hold zombies for a moment.</summary>
internal static class Barriers
{
    /// <summary>Two blows of an ordinary walker.</summary>
    private const int Strength = 17;

    public static void Add(SceneObject place, Blockade barrier)
    {
        var fence = new SceneObject("Fence", place)
        {
            LocalPosition = barrier.Position,
            LocalAngles = new Vector3(0f, barrier.Facing, 0f),
            Layer = GlobalLayers.Obstacle,
        };
        fence.Add<MeshRenderer>(drawer =>
        {
            drawer.Mesh = BoardFence.Mesh;
            drawer.Material = BoardFence.Material;
        });
        fence.Add<BoxCollider>(box =>
        {
            // The fence's own place is at its foot, so the box is raised by half its height to
            // stand on the ground.
            box.Size = new Vector3(BoardFence.Wide, BoardFence.High, 0.2f);
            box.Centre = new Vector3(0f, BoardFence.High / 2f, 0f);
            box.IsTrigger = true;
        });

        // It falls towards the player.
        var push = new SceneObject("Push", fence) { LocalPosition = new Vector3(0f, BoardFence.High * 0.8f, 0f) };
        // Made switched off, and before ObstacleFence, which is handed both this and the push
        // point.
        TweenRotation shake = fence.Add<TweenRotation>(tween =>
        {
            tween.Duration = 0.09f;
            tween.Style = TweenStyle.PingPong;
            tween.IsRealTime = false;
            tween.On = false;
        });
        fence.Add<ObstacleFence>(made =>
        {
            made.HP = Strength;
            made.shakeeffect = shake;
            made.ForcePoint = push;
            made.TimeShake = 0.35f;
        });
    }
}
