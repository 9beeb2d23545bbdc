using System.Numerics;

namespace SableFen.Engine;

/// <summary>Its way.</summary>
public sealed partial class NavAgent
{
    private readonly List<Vector3> corners = [];

    private float Remaining()
    {
        if (!HasPath || PathPending)
        {
            return float.PositiveInfinity;
        }

        float sum = 0f;
        Vector3 from = Object.Position;
        foreach (Vector3 corner in corners)
        {
            sum += Vector3.Distance(from, corner);
            from = corner;
        }

        return sum;
    }
}
