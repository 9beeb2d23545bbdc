/*
 * Swaps the material of each body mesh for a transparent copy and fades the copies until the body
 * is despawned. Dissolve records the swaps, and Step advances the shared progress each frame.
 * Restore, run on restart, end and disabling, undoes both.
 */
using SableFen.Engine;
using SableFen.Game.Zombies;

namespace SableFen.Game.Fx;

/// <summary>A body chars and fades away, then goes back to the pool. Begun by an event on a clip.</summary>
public sealed class ZombieDissolve : Component
{
    /// <summary>
    /// Progress at which the body goes: at 0.4 per second, 0.7 takes 1.75 seconds.
    /// </summary>
    private const float Gone = 0.7f;

    public ZombieBase zombieRoot = null!;

    /// <summary>Progress per second.</summary>
    public float m_fDestruktionSpeed = 0.4f;

    private readonly List<(SkinnedDrawer Body, Material Own, Material Fading)> m_Mat = [];
    private float m_fTime;
    private bool isNeedUpdate;

    public void Dissolve()
    {
        // Called again midway, it would otherwise record the fading copies as the body's own
        // materials.
        Restore();
        foreach (SceneObject mesh in zombieRoot.skinnedMesh)
        {
            if (mesh.Exists() && mesh.Get<SkinnedDrawer>() is { Material: { } own } body)
            {
                Material fading = own.Copy();
                fading.IsTransparent = true;
                m_Mat.Add((body, own, fading));
                body.Material = fading;
            }
        }

        isNeedUpdate = true;
    }

    protected override void Disabled() => Restore();

    protected override void Step()
    {
        if (!isNeedUpdate)
        {
            return;
        }

        m_fTime += Clock.Delta * m_fDestruktionSpeed;
        if (m_fTime > Gone)
        {
            Restore();
            zombieRoot.Despawn(false);
            return;
        }

        foreach ((_, _, Material fading) in m_Mat)
        {
            float share = m_fTime / Gone;
            // Burning is complete at share 0.625, while alpha stays 1 up to a third and reaches 0
            // at the end. At share 0.5 they are 0.8 and 0.75.
            fading.Set("burnt", Math.Min(1f, share * 1.6f));
            fading.Tint = fading.Tint.WithAlpha(Math.Clamp(1.5f - share * 1.5f, 0f, 1f));
        }
    }

    /// <summary>The next life in this body begins with its own skin.</summary>
    private void Restore()
    {
        foreach ((SkinnedDrawer body, Material own, _) in m_Mat)
        {
            if (body.Exists())
            {
                body.Material = own;
            }
        }

        m_Mat.Clear();
        m_fTime = 0f;
        isNeedUpdate = false;
    }
}
