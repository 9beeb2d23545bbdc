namespace SableFen.Protocol;

/// <summary>One bundle of the bundle list.</summary>
public sealed record BundleData
{
    /// <summary>Without extension; case matters.</summary>
    public string name { get; init; } = "";

    /// <summary>The paths of its assets: what is withheld until the bundle has arrived.</summary>
    public IReadOnlyList<string> includs { get; init; } = [];

    public IReadOnlyList<string> dependAssets { get; init; } = [];
    public IReadOnlyList<string> includeGUIDs { get; init; } = [];
    public IReadOnlyList<string> dependGUIDs { get; init; } = [];
    public bool sceneBundle { get; init; }
    public int priority { get; init; }

    /// <summary>The bundle that must arrive first; empty for a root.</summary>
    public string parent { get; init; } = "";

    public IReadOnlyList<string> children { get; init; } = [];
}
