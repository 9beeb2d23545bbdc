namespace SableFen.Game.Zombies;

/// <summary>What a shot can hit. One hit names one part; lost parts and weak points combine them.</summary>
[Flags]
public enum ZombiePart
{
    None = 0,
    Head = 1,
    BodyUpper = 2,
    BodyBelow = 4,
    LeftArmUpper = 8,
    LeftArmBelow = 16,
    RightArmUpper = 32,
    RightArmBelow = 64,
    LeftLegUpper = 128,
    LeftLegBelow = 256,
    RightLegUpper = 512,
    RightLegBelow = 1024,
    Shield = 2048,
    Stone = 4096,
    Enviroment = 8192,
    Hat = 16384,
    Pumpkin = 32768,
}
