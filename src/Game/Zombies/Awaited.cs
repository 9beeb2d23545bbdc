// Declared here so that the actor can name them. Whoever writes one of these for real deletes its line here.
using SableFen.Engine;

namespace SableFen.Game.Battle.Player
{
    public sealed partial class Arrow : Component;

    public sealed partial class Flame : Component;

    public sealed partial class ShockWave : Component;
}
