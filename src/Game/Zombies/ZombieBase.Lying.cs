using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies;

/// <summary>
/// The living and the bodies that lie between them and the player: they go round one where there is room, and step over it where there
/// is none.
/// </summary>
public abstract partial class ZombieBase
{
    /// <summary>By then a body has come down.</summary>
    private const float SecondsToComeDown = 0.8f;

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

    /// <summary>Metres that a body may slide before others learn of it.</summary>
    private const float Slid = 0.15f;

    /// <summary>Metres across a man's trunk, and upwards what nobody steps over.</summary>
    private const float TrunkAcross = 0.35f,
        TooHighToStepOver = 1f;

    /// <summary>Metres from the middle of a trunk, and from a joint, to the feet of somebody who stands there.</summary>
    private const float TrunkReach = 0.45f,
        JointReach = 0.28f;

    /// <summary>Of what the trunk's reach leaves out. Arms are thin.</summary>
    private static readonly string[] outerJoints = [Bip.Head, .. Sides.Both.Select(Bip.Calf), .. Sides.Both.Select(Bip.Foot)];

    private static readonly string[] trunkJoints = [Bip.Pelvis, Bip.Spine2];

    private static readonly string leftFoot = Bip.Foot(Side.Left),
        rightFoot = Bip.Foot(Side.Right);

    /// <summary>Dead, counted and still to be seen.</summary>
    public bool IsLying => isDespawned && isDeadAlready && skinnedMesh.Count > 0;

    /// <summary>The same, and whoever is still falling in one piece.</summary>
    public bool IsFallen => isDeadAlready && !isDeadImmediate && !isDeadByIceExplosion && skinnedMesh.Count > 0;

    /// <summary>From the head to the heels, for whoever looks for a way.</summary>
    private NavObstacle? lying;

    /// <summary>Until it sinks or leaves.</summary>
    private IEnumerator<Wait> BeGoneRound()
    {
        yield return After(SecondsToComeDown);
        if (PlacesOf([Bip.Head, leftFoot]).Count() < 2)
        {
            yield break;
        }

        lying = new SceneObject("Lying body").Add<NavObstacle>(body =>
        {
            body.IsPassable = true;
            body.Areas = NavAreas.Floor;
        });
        for (float lain = 0f; lain < SecondsToFall && !isSinking && lying != null; lain += SecondsToLook)
        {
            Cover(lying);
            yield return Wait.Seconds(SecondsToLook);
        }

        if (isSinking)
        {
            LetPass();
        }
    }

    private void Cover(NavObstacle ground)
    {
        Armature body = Object.Get<Armature>()!;
        Vector3 head = body[Bip.Head].Position,
            feet = (body[leftFoot].Position + body[rightFoot].Position) / 2f,
            middle = (head + feet) / 2f,
            along = (head - feet) with { Y = 0f };
        if (Vector3.Distance(ground.Object.Position, middle) > Slid && along.LengthSquared() > 1e-4f)
        {
            ground.Size = new Vector3(TrunkAcross * Object.Scale.X, TooHighToStepOver * 2f, along.Length());
            ground.Object.SetPose(middle, Angles.LookRotation(along));
        }
    }

    private void LetPass()
    {
        lying?.Object.DestroyNow();
        lying = null;
    }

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
            LetPass();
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
