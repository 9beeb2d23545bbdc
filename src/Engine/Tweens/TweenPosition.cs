using System.Numerics;

namespace SableFen.Engine;

/// <summary>Moves an object inside its parent.</summary>
public sealed class TweenPosition : Tween
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    protected override void Show(float t) => Object.LocalPosition = Vector3.Lerp(From, To, t);
}
