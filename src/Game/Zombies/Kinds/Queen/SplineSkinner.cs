/*
 * Gathers its pieces once at the start, depth first, and poses them anew in each late step, so
 * that they follow the curve as Rope moves its points.
 */
using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Lays the objects below it whose names begin with "P_" evenly along a curve.</summary>
public sealed class SplineSkinner : Component
{
    public Spline spline = null!;

    private readonly List<SceneObject> trans = [];

    public void BindTrans()
    {
        for (int i = 0; i < trans.Count; i++)
        {
            // A lone piece goes to the end, where the division would be 0 / 0. With 24 pieces the
            // spacing is 1/23.
            float share = i == trans.Count - 1 ? 1f : i / (trans.Count - 1f);
            trans[i].SetPose(spline.PositionAt(share), spline.RotationAt(share));
        }
    }

    protected override void Started() => Collect(Object);

    protected override void LateStep() => BindTrans();

    private void Collect(SceneObject place)
    {
        if (place.Name.StartsWith("P_", StringComparison.Ordinal))
        {
            trans.Add(place);
        }

        foreach (SceneObject child in place.Children.Where(child => child.Active))
        {
            Collect(child);
        }
    }
}
