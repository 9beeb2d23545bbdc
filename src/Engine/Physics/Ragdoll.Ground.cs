using System.Numerics;

namespace SableFen.Engine;

/// <summary>What each of its parts lies on, for its shadows.</summary>
public sealed partial class Ragdoll
{
    /// <summary>Metres from the middle of a part up to where one looks for the ground: thin ones sink into it.</summary>
    private const float Sunk = 0.1f;

    /// <summary>Metres below which no part casts a shadow anyway.</summary>
    private const float FarBelow = 2f;

    private readonly float[] grounds = new float[plan.Parts.Count];

    /// <summary>Gives the height of the ground below its root.</summary>
    internal float FindGround()
    {
        int solids = Physics.State.Layers.With(Layer);
        for (int i = 0; i < bodies.Length && IsActive; i++)
        {
            Vector3 above = (Vector3)bodies[i].Position + Vector3.UnitY * Sunk;
            grounds[i] = Physics.RayCast(above, -Vector3.UnitY, out RayHit hit, FarBelow, solids, triggers: false)
                ? hit.Point.Y
                : above.Y - FarBelow;
        }

        return grounds[0];
    }

    /// <summary>Where a part is, with the height of the ground below it. Nothing is below what falls through the ground.</summary>
    internal void AddShapes(int part, List<(RoundedBox Shape, float Ground)> shapes)
    {
        for (int i = 0; IsActive && isSolid && i < bodies[part].Shapes.Count; i++)
        {
            RoundedBox own = ((SolverShape)bodies[part].Shapes[i]).Shape;
            Quaternion turn = bodies[part].Orientation.FromSolver();
            Vector3 centre = (Vector3)bodies[part].Position + Vector3.Transform(own.Centre, turn);
            shapes.Add((new RoundedBox(centre, turn * own.Rotation, own.HalfExtents, own.Radius), grounds[part]));
        }
    }
}
