/*
 * Tags a death with its skill, or picks a zombie's effect to switch.
 */
namespace SableFen.Game.Zombies;

/// <summary>Special ways of doing damage.</summary>
public enum Skill_Type
{
    None = 0,
    Fire = 1,
    Ice = 2,
    Lightning = 3,
    FireEnvir = 4,
    FireMiniGrenade = 5,
    FireSpecal = 6,
    OnFire1 = 7,
    OnFire2 = 8,
    OnFire3 = 9,
}
