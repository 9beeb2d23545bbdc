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

    /// <summary>For a body to sink into the ground before the player's eyes.</summary>
    private const float SecondsToSinkAway = 8f;

    /// <summary>What a body can lie on, or walk into.</summary>
    protected const int Solids = GlobalLayersMask.GroundMask | GlobalLayersMask.StaticObjectMask | GlobalLayersMask.ObstacleMask;

    /// <summary>Metres from a man's hips and chest to what he lies on; if they are higher, he kneels or leans on his hands.</summary>
    private const float HighestTrunk = 0.38f;

    /// <summary>Metres from the middle of a man's trunk to his heels.</summary>
    private const float BodyReach = 1.2f;

    private static readonly string[] trunkJoints = [Bip.Pelvis, Bip.Spine2];

    /// <summary>Dead, counted and still to be seen.</summary>
    public bool IsLying => isDespawned && isDeadAlready && skinnedMesh.Count > 0;

    /// <summary>The player sees some of it, or would if nothing stood before it.</summary>
    internal bool IsInPicture => Camera.Main?.Sees(Trunk, BodyReach * Object.Scale.X) == true;

    private IEnumerator<Wait> Lie()
    {
        while (battle.HasPlace(this))
        {
            yield return Wait.Seconds(SecondsToLook);
        }

        battle.ReleaseCorpse(this);
        if (IsInPicture)
        {
            ZombieDissolve end = Kind.LeavesCorpse ? SinkAway(SecondsToSinkAway) : DissolveAway();
            yield return Wait.Until(() => end.Gone >= 1f || !IsInPicture);
        }

        LeaveScene();
    }

    private bool IsTrunkUp() =>
        PlacesOf(trunkJoints)
            .Any(place => !Physics.RayCast(place, -Vector3.UnitY, out _, HighestTrunk * Object.Scale.X, Solids, triggers: false));
}
