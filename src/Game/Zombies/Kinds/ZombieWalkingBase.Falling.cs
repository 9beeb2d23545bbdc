using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>How the dead come to the ground: thrown, dropped or by a clip.</summary>
public abstract partial class ZombieWalkingBase
{
    /// <summary>Metres around its feet that a death clip may need, and the step that it cannot lie on.</summary>
    private const float RoomToFall = 1.7f,
        Uneven = 0.1f;

    /// <summary>Metres from its feet to where its head may end: some clips take steps.</summary>
    private const float WidestFall = 2.6f;

    /// <summary>With balls of this radius, as many directions miss no post.</summary>
    private const int Directions = 16;

    private const float Thinnest = 0.25f;

    /// <summary>None while it lives, and for kinds without a ragdoll.</summary>
    private RagdollBoneType? fallsAs;

    /// <summary>On weak devices a clip lets it fall, unless none fits what it was doing or where it stands.</summary>
    protected void FallDown(RagdollBoneType bones)
    {
        fallsAs = bones;
        bool isInMidAir =
            stateManager?.prevState is ZombieState.ChangeState or ZombieState.Appear or ZombieState.StepUpFenceAndJump;
        bool hasRoom = HasRoomToFall();
        if (FallsAsRagdoll || isInMidAir || FitsNoDeathClip || HasNoDeathClip || isSpecicalState() || !hasRoom)
        {
            if (myRagdollEff == null && !hasRoom)
            {
                PushWith(default, Object.Position);
            }

            ApplyRagdoll(bones);
        }
    }

    /// <summary>After the last frame of its clip nothing holds a body stiff any more.</summary>
    public override void DeadDone(float timeLength)
    {
        base.DeadDone(timeLength);
        StartRoutine(Relax(timeLength));
    }

    private IEnumerator<Wait> Relax(float seconds)
    {
        yield return After(seconds);
        if (fallsAs is { } bones && isDeadAlready && !isDespawned && myRagdollState != RagdollState.None)
        {
            LieDown(bones);
        }
    }

    /// <summary>Clips know only level ground: on steps, boxes and beside walls a body would end inside them.</summary>
    private bool HasRoomToFall()
    {
        Vector3 knee = Object.Position + Vector3.UnitY * 0.5f;
        for (int i = 0; i < Directions; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Directions);
            Vector3 direction = new(sin, 0f, cos);
            if (
                Physics.SphereCast(knee, Thinnest, direction, out _, WidestFall, Solids, triggers: false)
                || !IsLevel(knee + direction * RoomToFall)
                || !IsLevel(knee + direction * (RoomToFall * 0.7f))
                || !IsLevel(knee + direction * (RoomToFall * 0.4f))
            )
            {
                return false;
            }
        }

        return true;
    }

    private static bool IsLevel(Vector3 knee) =>
        !Physics.RayCast(knee, -Vector3.UnitY, out RayHit ground, 3f, Solids, triggers: false)
        || MathF.Abs(ground.Distance - 0.5f) <= Uneven;
}
