namespace SableFen.Game.Net;

/// <summary>The platforms that bundles are built for.</summary>
public enum BuildPlatform
{
    WebPlayer,
    Standalones,
    IOS,
    Android,
    WP8,
    WebGL,
    WinStoreApp,
}
