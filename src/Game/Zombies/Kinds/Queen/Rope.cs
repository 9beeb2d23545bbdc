using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A chain of jointed bodies, its children. The first is fixed; the last is named "Head".</summary>
public sealed class Rope : Component
{
    /// <summary>Metres between two segments.</summary>
    public float d = 1f;

    /// <summary>Is kept running through the segments, in this object's space.</summary>
    public Spline curve = null!;

    public Body Head => field ??= Object.Child("Head")!.Get<Body>()!;

    /// <summary>Stands the segments one above the other, and joins each to the next.</summary>
    public void CreateJoint()
    {
        IReadOnlyList<SceneObject> segments = Object.Children;
        for (int i = 0; i < segments.Count; i++)
        {
            segments[i].LocalPosition = new Vector3(0f, d * i, 0f);
        }

        for (int i = 0; i < segments.Count - 1; i++)
        {
            Joint joint = segments[i].GetOrAdd<Joint>();
            joint.Anchor = new Vector3(0f, d / 2f, 0f);
            joint.ConnectedBody = segments[i + 1].Get<Body>();
        }

        curve.Points = [.. segments.Select(segment => segment.LocalPosition)];
    }

    /// <summary>Winds the segments up between both ends. A chain that stands upright may stay so, and stretch, when its head is taken away.</summary>
    public void Coil()
    {
        IReadOnlyList<SceneObject> segments = Object.Children;
        Vector3 foot = segments[0].LocalPosition,
            head = segments[^1].LocalPosition;
        for (int i = 1; i < segments.Count - 1; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.9f);
            segments[i].LocalPosition =
                Vector3.Lerp(foot, head, i / (segments.Count - 1f)) + new Vector3(sin, 0f, cos) * d * 0.6f;
        }
    }

    protected override void Step()
    {
        for (int i = 0; i < curve.Points.Length; i++)
        {
            curve.SetPoint(i, Object.Children[i].LocalPosition);
        }
    }
}
