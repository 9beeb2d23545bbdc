using SableFen.Game.Fx;

namespace SableFen.Game.Zombies;

/// <summary>A voice by its rows in the effect table.</summary>
public sealed record ZombieVoice(EffectID Appear, EffectID Attack, EffectID Hurt, EffectID Death);
