using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// The end of a corpse: the ground takes it whole, or it dissolves in patches until nothing is left. A body that had not despawned before
/// leaves the scene then.
/// </summary>
public sealed class ZombieDissolve : Component
{
    /// <summary>All is gone at this amount.</summary>
    private const float Whole = 0.7f;

    /// <summary>Metres from the top of a body that lies, with a knee up, to the ground.</summary>
    private const float Depth = 0.6f;

    public ZombieBase zombieRoot = null!;

    /// <summary>Amount a second of game time.</summary>
    public float m_fDestruktionSpeed = 0.4f;

    private PatchFade fade = new([]);
    private float m_fTime;
    private float sunk;
    private bool isNeedUpdate,
        isSinking;

    /// <summary>How much of it has faded, up to 1. What lies under the body fades with it.</summary>
    public float Gone => m_fTime / Whole;

    /// <summary>Begins to fade, unless it has begun. A death clip calls it by an event.</summary>
    public void Dissolve()
    {
        if (isNeedUpdate)
        {
            return;
        }

        fade = new PatchFade(zombieRoot.skinnedMesh.SelectMany(figure => figure.GetAllBelow<SkinnedRenderer>()));
        isNeedUpdate = true;
    }

    /// <summary>Sinks whole, so that nothing is left to see after so many seconds.</summary>
    public void SinkAway(float seconds)
    {
        Restore();
        m_fDestruktionSpeed = Whole / MathF.Max(seconds, 0.01f);
        isNeedUpdate = isSinking = true;
    }

    protected override void Started() => zombieRoot.OnZombieInit += Restore;

    protected override void Step()
    {
        if (!isNeedUpdate)
        {
            return;
        }

        m_fTime = MathF.Min(Whole, m_fTime + Clock.Delta * m_fDestruktionSpeed);
        if (m_fTime >= Whole && !zombieRoot.isDespawned)
        {
            // What has faded cannot stay as a corpse.
            zombieRoot.Despawn(true);
            return;
        }

        SinkTo(Depth * Gone * Gone); // What begins to move slowly does not catch the eye, and the last shreds do not hang in the air.
        if (!isSinking)
        {
            fade.Show(Gone);
        }
    }

    private void SinkTo(float depth)
    {
        if (zombieRoot.myRagdoll is { } body)
        {
            body.SinkTo(depth);
        }
        else
        {
            zombieRoot.Object.Position -= (depth - sunk) * Vector3.UnitY;
        }

        sunk = depth;
    }

    /// <summary>Ends it: the next life of this body must neither look nor end like the last.</summary>
    public void Restore()
    {
        isNeedUpdate = isSinking = false;
        m_fTime = sunk = 0f;
        if (zombieRoot.Object.Get<Armature>() is { } body)
        {
            body.Sunk = 0f;
        }

        fade.Undo();
    }
}
