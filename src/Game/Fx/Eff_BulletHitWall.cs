using SableFen.Engine;

namespace SableFen.Game.Fx;

public sealed class Eff_BulletHitWall : EnvHitEff
{
    public ParticleSystem? sflash;
    public ParticleSystem bulletHole = null!,
        smoke = null!,
        spawn = null!,
        spawn_b = null!;

    /// <summary>The colour of stone where the surface doesn't tell its own. None for what is never dyed.</summary>
    public Color? Raw { get; set; }

    public override void BreakOut(Color? raw)
    {
        if (Raw is { } usual)
        {
            Dye(raw ?? usual, smoke, spawn, spawn_b);
        }
    }

    public override void Emit()
    {
        Burst(bulletHole, 1);
        Burst(sflash, 1);
        Run(smoke);
        Burst(spawn, 5);
        Burst(spawn_b, 3);
    }
}
