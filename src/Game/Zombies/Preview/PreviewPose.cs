namespace SableFen.Game.Zombies.Preview;

/// <summary>How a kind is presented before a battle.</summary>
/// <param name="Frame">Metres that the picture is high.</param>
/// <param name="Attack">The clip that it plays once. A kind on an animation controller names none, and has the trigger "Preview".</param>
/// <param name="Idle">The clip that follows for good.</param>
public sealed record PreviewPose(float Frame, string Attack = "", string Idle = "")
{
    public static readonly PreviewPose Walker = new(2.5f, "AttackRightHandDown", "Idle"),
        ShieldCarrier = new(2.5f, "ShieldAttack", "ShieldIdle");

    /// <summary>Metres from its origin up to the middle of the picture.</summary>
    public float Middle { get; init; } = Frame * 0.42f;

    /// <summary>It hangs from its origin, as it does from a ceiling.</summary>
    public bool Hangs { get; init; }

    /// <summary>Metres from its origin forward to the axis that it is turned about.</summary>
    public float Axis { get; init; }

    /// <summary>Metres to the right. One that is wide makes room for the button there.</summary>
    public float Aside { get; init; }
}
