/*
 * Turns a pooled burst towards a point and gives it back after two seconds. Each reuse needs Init,
 * which restarts the countdown that Step runs down.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>The burst that some gun skins fire in place of a muzzle flash.</summary>
public sealed class Eff_BulletBurst_Skin : Component
{
    public float LiveTime;
    public bool Active = true;

    public void Init(Vector3 des)
    {
        Object.LookAt(des);
        Object.LocalScale = Vector3.One;
        LiveTime = 2f;
        Active = true;
    }

    protected override void Step()
    {
        if (!Active)
        {
            return;
        }

        if (LiveTime > 0f)
        {
            LiveTime -= Clock.Delta;
            return;
        }

        // Cleared so that later steps don't give the same object back again.
        Active = false;
        EffectPoolManager.instance.DeSpawnEff(Object);
    }
}
