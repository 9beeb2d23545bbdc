namespace SableFen.Engine;

/// <summary>A point light without shadows. Only the most influential are used, so a scene may hold many.</summary>
public sealed class PointLight : Component
{
    public Color Color { get; set; } = Color.White;

    public float Strength { get; set; } = 1f;

    /// <summary>Street lamps leave what is above them dark.</summary>
    public bool ShinesDown { get; set; }

    /// <summary>Nearer than this, in metres, the light gets no brighter: flashes do not burn out what is next to them. Not for lights that shine down.</summary>
    public float ClampDistance { get; set; }

    /// <summary>Baked into the level's vertices; it still lights dynamic objects and adds specular to wet ground.</summary>
    public bool IsBaked { get; set; }

    /// <summary>A ball of fire is no point: wet ground and grass do not mirror it as a strip.</summary>
    public bool IsBroad { get; set; }

    /// <summary>Size of its halo sprite in metres; 0 for none.</summary>
    public float Halo { get; set; }

    protected internal override void Enabled() => RenderScene.Current.PointLights.Add(this);

    protected internal override void Disabled() => RenderScene.SwapRemove(RenderScene.Current.PointLights, this);
}
