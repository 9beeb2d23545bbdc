/*
 * Shows a bullet striking flesh with up to three particle systems: Emit bursts a set count from
 * each, while Play runs two and leaves splash out.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Flesh, near by.</summary>
public class Eff_BeShot_01 : EnvHitEff
{
    public ParticleSystem? bloodSplatPlacer,
        splashyBloodDrops,
        splash;
    public int bl01 = 1,
        bl02 = 5,
        bl03 = 1;

    public override void Emit()
    {
        Burst(bloodSplatPlacer, bl01);
        Burst(splashyBloodDrops, bl02);
        Burst(splash, bl03);
    }

    public override void Play()
    {
        Run(bloodSplatPlacer);
        Run(splashyBloodDrops);
    }
}
