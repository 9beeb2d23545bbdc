using System.Numerics;

namespace SableFen.Game.Battle.Player;

public enum SmoothType { SMOOTH_TYPE_NORMAL, SMOOTH_TYPE_1, SMOOTH_TYPE_2, SMOOTH_TYPE_3 }

/// <summary>Where the player looks.</summary>
public sealed partial class PlayerController
{
    /// <summary>The look may turn.</summary>
    public bool canBeRotated;

    /// <summary>Facing of the stand point in degrees.</summary>
    public float PlayerRotationDefaltY;

    /// <summary>Where the look is going; it eases there.</summary>
    public Quaternion destinationRot { get; set; } = Quaternion.Identity;

    public void SetPlayerRotation(Quaternion newRot) => destinationRot = newRot;

    /// <summary>Turns the look by a movement of mouse or finger.</summary>
    public void UpdateCamera(Vector2 touchDeltaPosition, SmoothType smType)
    {
    }
}
