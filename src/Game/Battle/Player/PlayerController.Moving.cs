using System.Numerics;
using SableFen.Game.Config;

namespace SableFen.Game.Battle.Player;

/// <summary>From one stand point to the next.</summary>
public sealed partial class PlayerController
{
    /// <summary>Eyes above the ground.</summary>
    public const float EyeHeight = 1.7f;

    public bool isMoving;

    /// <summary>The stand point here, or the one walked to.</summary>
    public ConfigPlayerPositionRecord? newpos;

    /// <summary>The dead scatter around their targets.</summary>
    public bool zombierandominradius;

    /// <summary>Walks to the stand point of a row; the next wave begins on arrival. False when it is not in the tables.</summary>
    public bool MoveToNewPosition(PlayerMovingRecord record) => false;

    public void MoveToNewPosition(ConfigPlayerPositionRecord pos, float speed)
    {
    }

    public void setStandingPosition(Vector3 pos) => Object.Position = pos + Vector3.UnitY * EyeHeight;

    public Vector3 getStandingPosition() => Object.Position - Vector3.UnitY * EyeHeight;

    /// <summary>Steps on the grid of a place that has one.</summary>
    public void StepFoward()
    {
    }

    public void StepBack()
    {
    }

    public void StepRight()
    {
    }

    public void StepLeft()
    {
    }

    public void SetDefaultStandPos(int lineD, int columD)
    {
    }

    public void ResetDronePos()
    {
    }
}
