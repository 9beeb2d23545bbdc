using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>A limb that came off: it looks like the zombie's own and starts in the pose that the limb had.</summary>
public sealed partial class DropPart : Component
{
    public void MapToParentBones(SceneObject parent)
    {
    }
}
