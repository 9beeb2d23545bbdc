using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Developer;

/// <summary>The place into which the fast-login state leads, past the map and its missions.</summary>
public sealed class FastLogin
{
    private static readonly RunSlot<FastLogin> current = new(() => new FastLogin());

    public SceneID sceneID;

    public static FastLogin instance => current.Value;

    /// <summary>The hospital stands in for a number that is no place of the fast login.</summary>
    public SceneID Scene => (int)sceneID is 3 or 5 or 6 or 7 or 12 or 13 ? sceneID : SceneID.Hospital;
}
