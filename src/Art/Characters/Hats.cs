using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>Hats.</summary>
public static class Hats;
