using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Camera shake and dust from his weight, driven by clip events.</summary>
public sealed partial class ZombieChief
{
    private const float StepShake = 0.35f,
        FeltFrom = 24f,
        Heavy = 2f;

    /// <summary>A foot comes down, or a hook, or all of him.</summary>
    /// <param name="weight">1 for a step.</param>
    public void FootDown(float weight)
    {
        CameraShake.Shake(Object.Position, StepShake * weight, FeltFrom);
        float near = 1f - DistanceToPlayer / (FeltFrom * 1.3f);
        if (near > 0f)
        {
            SoundManager.instance.PlayAudio2D(
                weight >= Heavy ? "Sound/Bosses/ForemanBlow" : "Sound/Bosses/ForemanStep",
                volume: near
            );
        }

        if (weight >= Heavy)
        {
            Raise(ForemanEffects.Dust);
        }
    }

    /// <summary>He has come down out of the dark.</summary>
    public void Landed(float weight)
    {
        FootDown(weight);
        Raise(ForemanEffects.Landing);
    }

    private void Raise(string effect)
    {
        if (EffectPoolManager.instance.SpawnEff(effect) is { } raised)
        {
            raised.Position = Object.Position + Object.Forward * 0.6f;
        }
    }
}
