namespace SableFen.Engine;

/// <summary>What a program does beyond the plain surface. Each combination in use is a program of its own.</summary>
[Flags]
internal enum Traits
{
    None = 0,

    /// <summary>It follows bones.</summary>
    Bends = 1,

    /// <summary>Figures that burn, freeze, flash or fade away; pictures that blur.</summary>
    Changed = 2,

    /// <summary>Its corners keep the light of the place.</summary>
    Baked = 4,
    Wet = 8,
    Glass = 16,

    /// <summary>It catches lights. Rough walls do without, which nobody sees.</summary>
    Shiny = 32,
}
