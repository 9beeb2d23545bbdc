using System.Numerics;

namespace SableFen.Engine;

/// <summary>Turns an object by degrees about x, y and z; more than a full turn is possible.</summary>
public sealed class TweenRotation : Tween
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    protected override void Show(float t) => Object.LocalAngles = Vector3.Lerp(From, To, t);
}
