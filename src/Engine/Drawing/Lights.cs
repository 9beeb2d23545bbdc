namespace SableFen.Engine;

/// <summary>The one light that throws shadows: sun or moon. It shines along the forward direction of its object.</summary>
public sealed class MainLight : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>0 to 1: how dark its shadows are.</summary>
    public float Shadow { get; set; } = 1f;

    protected internal override void Enabled() => Stage.Current.MainLights.Add(this);

    protected internal override void Disabled() => Stage.Leave(Stage.Current.MainLights, this);
}

/// <summary>A small light without shadow. Only the ones that matter most to the picture are shown, so a scene may hold many.</summary>
public sealed class Lamp : Component
{
    public Color Color { get; set; } = Color.White;

    public float Strength { get; set; } = 1f;

    /// <summary>Street lamps leave what is above them dark.</summary>
    public bool ShinesDown { get; set; }

    /// <summary>Its light is already kept in the surfaces of the place; it still falls on all that moves, and shines on wet ground.</summary>
    public bool IsKept { get; set; }

    /// <summary>Size of the glowing air around it, in metres; 0 for none.</summary>
    public float Halo { get; set; }

    protected internal override void Enabled() => Stage.Current.Lamps.Add(this);

    protected internal override void Disabled() => Stage.Leave(Stage.Current.Lamps, this);
}
