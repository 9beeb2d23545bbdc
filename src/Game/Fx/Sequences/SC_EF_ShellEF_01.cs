using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Marks where empty cases leave a weapon.</summary>
public sealed class SC_EF_ShellEF_01 : Component
{
    public ParticleSystem? ShellEfect;
}
