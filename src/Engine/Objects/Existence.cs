using System.Diagnostics.CodeAnalysis;

namespace SableFen.Engine;

/// <summary>A destroyed thing, wherever it is still held, counts as absent. These two questions know that; null alone does not.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? obj) => obj is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? obj) => obj is { IsDestroyed: false };

    /// <summary>For chains: target.OrNone()?.Hide().</summary>
    public static T? OrNone<T>(this T? obj)
        where T : Component => obj is { IsDestroyed: false } ? obj : null;

    public static SceneObject? OrNone(this SceneObject? obj) => obj is { IsDestroyed: false } ? obj : null;
}
