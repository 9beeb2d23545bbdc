using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Cutscenes;

/// <summary>One shot of an intro.</summary>
public abstract record CutSceneElemBase
{
    /// <summary>It ends in a fade to black.</summary>
    public bool UseBlackScene { get; init; } = true;

    /// <summary>Seconds that it holds after its motion.</summary>
    public float EndSceneDelay { get; init; }
}

/// <summary>The camera glides from one pose to another, in metres and degrees a second.</summary>
public sealed record CutSceneElemSimple(SceneObject From, SceneObject To, float MoveSpeed = 1f, float RotSpeed = 30f)
    : CutSceneElemBase
{
    public float MoveDelay { get; init; }

    public float RotateDelay { get; init; }

    /// <summary>Each angle that is not 0 replaces that of the turn's end, for turns the long way round.</summary>
    public Vector3 ForceRotate { get; init; }
}

/// <summary>The camera travels along a route.</summary>
public sealed record CutSceneElemRoute(VRoute Route, float Speed) : CutSceneElemBase
{
    public bool Rotate { get; init; } = true;

    public bool AutoBrake { get; init; }

    /// <summary>Seconds from the route's end to the fade's beginning; usually negative.</summary>
    public float DelayBlack { get; init; }
}

/// <summary>A clip moves the player's view.</summary>
public sealed record CutSceneElemRouteAnim(Clip Anim, string Name) : CutSceneElemBase;
