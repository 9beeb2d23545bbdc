using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Camera shake, sound and dust from a boss's weight, driven by clip events.</summary>
public sealed class Footfalls : Component
{
    private const float Shake = 0.35f,
        FeltFrom = 34f;

    /// <summary>Weights from which a fall is a blow, and a landing.</summary>
    private const float Heavy = 2f,
        Crushing = 3.5f;

    public string StepSound = "",
        BlowSound = "";

    /// <param name="weight">1 for a step.</param>
    public void FootDown(float weight)
    {
        CameraShake.Shake(Object.Position, Shake * weight, FeltFrom);
        SoundManager.instance.PlayAt(Object.Position, weight >= Heavy ? BlowSound : StepSound, size: Hearing.Giant);
        if (
            weight >= Heavy
            && EffectPoolManager.instance.SpawnEff(weight >= Crushing ? ForemanEffects.Landing : ForemanEffects.Dust) is { } dust
        )
        {
            dust.Position = Object.Position + Object.Forward * 0.6f;
        }
    }
}
