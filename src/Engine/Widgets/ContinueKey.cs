namespace SableFen.Engine;

/// <summary>Marks what Enter and Space press where <see cref="ContinueKeys"/> cannot tell by itself. Of several the first one counts.</summary>
public sealed class ContinueKey : Component
{
    public ContinueKey() => Target = () => Object;

    /// <summary>Its own object, unless it is set.</summary>
    public Func<SceneObject?> Target { get; set; }
}
