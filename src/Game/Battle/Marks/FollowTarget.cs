using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>Keeps its object where another one is.</summary>
public sealed class FollowTarget : Component
{
    public SceneObject? Target;

    protected override void FixedStep()
    {
        if (Target.Exists())
        {
            Object.Position = Target.Position;
        }
    }
}
