using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

/// <summary>Fences that hold the dead for a moment.</summary>
internal static class Barriers
{
    /// <summary>Two blows of an ordinary walker.</summary>
    private const int Strength = 17;

    public static void Add(SceneObject place, Blockade barrier)
    {
        var fence = new SceneObject("Fence", place)
        {
            LocalPosition = barrier.Place, LocalAngles = new Vector3(0f, barrier.Facing, 0f), Layer = GlobalLayers.Obstacle,
        };
        fence.Add<MeshDrawer>(drawer => (drawer.Mesh, drawer.Material) = (BoardFence.Mesh, BoardFence.Material));
        fence.Add<BoxCollider>(box =>
            (box.Size, box.Centre, box.IsTrigger) = (new Vector3(BoardFence.Wide, BoardFence.High, 0.2f), new Vector3(0f, BoardFence.High / 2f, 0f), true));

        // It falls towards the warden.
        var push = new SceneObject("Push", fence) { LocalPosition = new Vector3(0f, BoardFence.High * 0.8f, 0f) };
        TweenRotation shake = fence.Add<TweenRotation>(tween => (tween.Duration, tween.Style, tween.IsRealTime, tween.On) = (0.09f, TweenStyle.PingPong, false, false));
        fence.Add<ObstacleFence>(made => (made.HP, made.shakeeffect, made.ForcePoint, made.TimeShake) = (Strength, shake, push, 0.35f));
    }
}
