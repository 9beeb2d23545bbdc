using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Dissolves a corpse: it fades in patches until nothing is left, then the zombie leaves the scene.</summary>
public sealed class ZombieDissolve : Component
{
    /// <summary>All is gone at this amount.</summary>
    private const float Whole = 0.7f;

    /// <summary>How much has faded when the cast shadow, which knows no patches, goes.</summary>
    internal const float ShadowGoes = 0.6f;

    public ZombieBase zombieRoot = null!;

    /// <summary>Amount a second of game time.</summary>
    public float m_fDestruktionSpeed = 0.4f;

    private readonly List<(SkinnedRenderer Skin, Material Own, Material Fading)> worn = [];
    private float m_fTime;
    private bool isNeedUpdate;

    /// <summary>How much of it has faded, up to 1. What lies under the body fades with it.</summary>
    public float Gone => m_fTime / Whole;

    /// <summary>Begins to fade. Clips may call it by an event.</summary>
    public void Dissolve()
    {
        Restore();
        foreach (SceneObject figure in zombieRoot.skinnedMesh)
        {
            foreach (SkinnedRenderer skin in figure.GetAllBelow<SkinnedRenderer>())
            {
                if (skin.Material is { } own)
                {
                    Material fading = own.Copy();
                    worn.Add((skin, own, fading));
                    skin.Material = fading;
                }
            }
        }

        isNeedUpdate = true;
    }

    /// <summary>Begins to fade so that nothing is left after so many seconds.</summary>
    public void Dissolve(float seconds)
    {
        m_fDestruktionSpeed = Whole / MathF.Max(seconds, 0.01f);
        Dissolve();
    }

    protected override void Started()
    {
        zombieRoot.OnZombieInit += Restore;
        zombieRoot.OnZombieDestroyed += Restore;
    }

    protected override void Step()
    {
        if (!isNeedUpdate)
        {
            return;
        }

        m_fTime += Clock.Delta * m_fDestruktionSpeed;
        if (m_fTime > Whole)
        {
            // What has faded cannot stay as a corpse.
            zombieRoot.Despawn(true);
            Restore();
            return;
        }

        foreach ((SkinnedRenderer skin, _, Material fading) in worn)
        {
            fading.Set("gone", Gone);
            skin.CastsShadow = Gone < ShadowGoes;
        }
    }

    /// <summary>Ends it: the next life of this body must neither look nor end like the last.</summary>
    public void Restore()
    {
        isNeedUpdate = false;
        m_fTime = 0f;
        foreach ((SkinnedRenderer skin, Material own, Material fading) in worn)
        {
            skin.Material = skin.Material == fading ? own : skin.Material;
            skin.CastsShadow = true;
        }

        worn.Clear();
    }
}
