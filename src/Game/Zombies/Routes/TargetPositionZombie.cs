using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Routes;

/// <summary>The place that zombies walk to and throw at: on the ground below the player's eyes.</summary>
public sealed class TargetPositionZombie : SingletonMono<TargetPositionZombie>
{
    private const float EyeHeight = 1.7f;

    /// <summary>How far a blow reaches.</summary>
    public float radius = 1.5f;

    public Vector3 position;

    /// <summary>Thrown things fly here.</summary>
    public SceneObject getTarget() => Object;

    public Vector3 GetPos() => position;

    public void SetPos(Vector3 pos) => position = pos;

    protected override void Started()
    {
        if (Player is { } player)
        {
            Vector3 eyes = player.Object.Position;
            position = new Vector3(eyes.X, position.Y, eyes.Z);
            MoveMarker();
        }
    }

    protected override void Step()
    {
        if (Player is { } player)
        {
            position = player.Object.Position - new Vector3(0f, EyeHeight, 0f);
            MoveMarker();
        }
    }

    private static PlayerController? Player => VSystem.IsInstanceValid() ? VSystem.instance.player.OrNone() : null;

    /// <summary>In China Town zombies stop at a line of their own, wherever the player stands.</summary>
    private void MoveMarker()
    {
        if (Object.Position != position && !VSystem.instance.IsChinaTownMap())
        {
            Object.Position = position;
        }
    }
}
