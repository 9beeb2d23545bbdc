using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>A window or another thing that bursts into pieces of up to four kinds.</summary>
public sealed class Eff_WindowBroken : EnvHitEff
{
    public ParticleSystem? WindowBroken1,
        WindowBroken2,
        WindowBroken3,
        WindowBroken4;
    public int wb1 = 1,
        wb2 = 1,
        wb3 = 1,
        wb4 = 1;

    public override void Emit()
    {
        Burst(WindowBroken1, wb1);
        Burst(WindowBroken2, wb2);
        Burst(WindowBroken3, wb3);
        Burst(WindowBroken4, wb4);
    }

    public override void Play()
    {
        Run(WindowBroken1);
        Run(WindowBroken2);
        Run(WindowBroken3);
        Run(WindowBroken4);
    }
}
