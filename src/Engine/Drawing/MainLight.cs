namespace SableFen.Engine;

/// <summary>The shadow-casting directional light: sun or moon. It shines along its object's forward axis.</summary>
public sealed class MainLight : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>0 to 1: how dark its shadows are.</summary>
    public float Shadow { get; set; } = 1f;

    protected internal override void Enabled() => RenderScene.Current.MainLights.Add(this);

    protected internal override void Disabled() => RenderScene.SwapRemove(RenderScene.Current.MainLights, this);
}
