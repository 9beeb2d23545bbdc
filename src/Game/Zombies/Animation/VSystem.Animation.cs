using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    /// <summary>The animation tables of all zombies.</summary>
    public AnimationLoader animLoader => AnimationLoader.Current;
}
