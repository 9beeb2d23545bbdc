using System.Numerics;

namespace SableFen.Art.Weapons;

/// <summary>What the left hand holds, and so its shape: joints of its arm in the space of the gun.</summary>
public sealed record SupportGrip(string Name, Vector3 Wrist, Vector3 Elbow)
{
    /// <summary>Palm up, under a handguard.</summary>
    public static readonly SupportGrip Handguard = new("Gloves", new(-0.060f, -0.098f, -0.215f), new(-0.215f, -0.300f, 0.05f));

    /// <summary>Around the fingers of the firing hand.</summary>
    public static readonly SupportGrip Pistol = new("PistolGloves", new(-0.066f, -0.128f, 0.098f), new(-0.235f, -0.300f, 0.36f));
}
