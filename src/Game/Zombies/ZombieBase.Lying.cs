using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>A body on the ground, until another one needs its place.</summary>
public abstract partial class ZombieBase
{
    private const float SecondsToLook = 0.3f;

    /// <summary>In which somebody who walks on has stepped over a body.</summary>
    private const float SecondsAmiss = 1.2f;

    /// <summary>For a body to sink into the ground before the player's eyes.</summary>
    private const float SecondsToSinkAway = 8f;

    /// <summary>What a body can lie on, or walk into.</summary>
    protected const int Solids = GlobalLayersMask.GroundMask | GlobalLayersMask.StaticObjectMask | GlobalLayersMask.ObstacleMask;

    /// <summary>Seconds in which a body that was kept has settled as far as it ever will.</summary>
    private const float SecondsToSettle = 3f;

    /// <summary>Metres from a man's hips and chest to what he lies on; if they are higher, he kneels or leans on his hands.</summary>
    private const float HighestTrunk = 0.38f;

    /// <summary>Metres from the middle of a trunk, and from a joint, to the feet of somebody who stands there.</summary>
    private const float TrunkReach = 0.45f,
        JointReach = 0.28f;

    /// <summary>Of what the trunk's reach leaves out. Arms are thin.</summary>
    private static readonly string[] outerJoints = [Bip.Head, .. Sides.Both.Select(Bip.Calf), .. Sides.Both.Select(Bip.Foot)];

    private static readonly string[] trunkJoints = [Bip.Pelvis, Bip.Spine2];

    /// <summary>Dead, counted and still to be seen.</summary>
    public bool IsLying => isDespawned && isDeadAlready && skinnedMesh.Count > 0;

    /// <summary>The same, and whoever is still falling in one piece.</summary>
    public bool IsFallen => isDeadAlready && !isDeadImmediate && !isDeadByIceExplosion && skinnedMesh.Count > 0;

    /// <summary>
    /// Until there are too many. While nobody looks, one also leaves in which somebody stands, or which a kerb or its own limbs keep on its
    /// knees.
    /// </summary>
    private IEnumerator<Wait> Lie()
    {
        float amiss = 0f;
        for (float lain = 0f; amiss < SecondsAmiss && battle.HasPlace(this); lain += SecondsToLook)
        {
            yield return Wait.Seconds(SecondsToLook);
            bool isAmiss = !IsInPicture && (IsStoodIn() || (lain > SecondsToSettle && IsTrunkUp()));
            amiss = isAmiss ? amiss + SecondsToLook : 0f;
        }

        battle.ReleaseCorpse(this);
        if (IsInPicture)
        {
            ZombieDissolve end = Kind.LeavesCorpse ? SinkAway(SecondsToSinkAway) : DissolveAway();
            yield return Wait.Until(() => end.Gone >= 1f || !IsInPicture);
        }

        LeaveScene();
    }

    /// <summary>The player sees some of it, or would if nothing stood before it.</summary>
    internal bool IsInPicture
    {
        get
        {
            if (InPicture.Has(Trunk))
            {
                return true;
            }

            Armature? body = Object.Get<Armature>();
            foreach (string joint in outerJoints)
            {
                if (body?[joint] is { Exists: true } bone && InPicture.Has(bone.Position))
                {
                    return true;
                }
            }

            return false;
        }
    }

    private bool IsTrunkUp() =>
        PlacesOf(trunkJoints)
            .Any(place => !Physics.RayCast(place, -Vector3.UnitY, out _, HighestTrunk * Object.Scale.X, Solids, triggers: false));

    private bool IsStoodIn()
    {
        foreach (ZombieBase other in game.zombilePool.zombiesSpawned)
        {
            if (other.livingState == ZombieLivingState.ZOMBIE_LIVING && IsAt(other.Feet))
            {
                return true;
            }
        }

        return false;
    }

    private bool IsAt(Vector3 feet)
    {
        if (Vector3.Distance(Trunk, feet) < TrunkReach)
        {
            return true;
        }

        Armature? body = Object.Get<Armature>();
        foreach (string joint in outerJoints)
        {
            if (body?[joint] is { Exists: true } bone && Vector3.Distance(bone.Position, feet) < JointReach)
            {
                return true;
            }
        }

        return false;
    }
}
