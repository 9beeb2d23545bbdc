/*
 * Draws a marker around its object from child line renderers, built once at the start and only
 * when cheats are on. Three rings in perpendicular planes make the sphere, and a line of length 1
 * along local Z shows the facing.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Developer.Probes;

/// <summary>A gizmo for developers: a wire sphere where its object stands, and a ray the way it faces.</summary>
public sealed class Explorer : Component
{
    private const float Radius = 0.1f,
        LineWidth = 0.01f;
    private const int Segments = 24;

    protected override void Started()
    {
        if (!VSystem.instance.isUseCheat)
        {
            return;
        }

        AddRing(Vector3.UnitX, Vector3.UnitY);
        AddRing(Vector3.UnitY, Vector3.UnitZ);
        AddRing(Vector3.UnitZ, Vector3.UnitX);
        AddLine("Ray", [Vector3.Zero, Vector3.UnitZ]);
    }

    /// <summary>
    /// Takes Segments + 1 points so that the last falls on the first and closes the ring; with 24
    /// segments each step turns 15 degrees.
    /// </summary>
    private void AddRing(Vector3 across, Vector3 up) =>
        AddLine(
            "Ring",
            [
                .. Enumerable
                    .Range(0, Segments + 1)
                    .Select(i => MathF.SinCos(MathF.Tau * i / Segments))
                    .Select(turn => Radius * (turn.Cos * across + turn.Sin * up)),
            ]
        );

    private void AddLine(string name, Vector3[] points) =>
        new SceneObject(name, Object).Add<LineRenderer>(line =>
        {
            line.IsLocalSpace = true;
            line.StartWidth = line.EndWidth = LineWidth;
            line.StartColor = line.EndColor = new Color(1f, 0f, 1f);
            line.SetPoints(points);
        });
}
