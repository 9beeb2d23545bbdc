namespace SableFen.Game.Fx;

/// <summary>What the surfaces of a scene are made of.</summary>
public enum EffectType
{
    None = 0,
    Wall = 1,
    Ground = 2,
    Iron = 3,
}
