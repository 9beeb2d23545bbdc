namespace SableFen.Game.Fx;

/// <summary>Flesh, far away.</summary>
public sealed class Eff_BeShot_02 : Eff_BeShot_01;
