using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>On a model without one leg: while it shows, its skirt hangs on the other.</summary>
internal sealed class MissingLeg : Component
{
    /// <summary>The name of the bone.</summary>
    public string Thigh = "";

    protected override void Enabled() => Mark(Thigh);

    protected override void Disabled() => Mark("");

    private void Mark(string thigh)
    {
        if (Object.GetAbove<Armature>() is { } armature)
        {
            armature.Pose.Missing = armature.Skeleton.Find(thigh);
        }
    }
}
