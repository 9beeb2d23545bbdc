using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>Which of two marks that meet on the screen keeps its place: the one named first here.</summary>
internal enum MarkRank
{
    /// <summary>Tells where to run.</summary>
    Signpost,
    HealthBar,
    Attacker,
    Reward,
    Damage,
}

/// <summary>A mark on the screen that stands where something is in the battle. <see cref="SceneFollowers"/> puts it there.</summary>
public abstract class SceneFollower : Component
{
    internal abstract MarkRank Rank { get; }

    /// <summary>What it covers, in units around its own place, before it is scaled.</summary>
    internal abstract Area Ink { get; }

    /// <summary>
    /// Where in the battle those are of whom it tells, if that is not the player. In a match it shows only while they are seen:
    /// on a wall it would be nobody's. One of the two points has to be in sight.
    /// </summary>
    internal virtual (Vector3 Face, Vector3 Chest)? Rival => null;

    /// <summary>When one of them was last in sight, by the battle's clock.</summary>
    internal double SeenAt { get; set; }

    /// <summary>How far it stands over its own place to leave others theirs, in units.</summary>
    internal float Lift { get; set; }

    /// <summary>Where it belongs, in the interface's own space; null while it follows nothing.</summary>
    internal abstract Vector3? PlaceFor(Camera camera);

    protected override void Enabled()
    {
        (Lift, SeenAt) = (0f, double.NegativeInfinity);
        SceneFollowers.Instance.Add(this);
    }

    protected override void Disabled() => SceneFollowers.Instance.Remove(this);
}
