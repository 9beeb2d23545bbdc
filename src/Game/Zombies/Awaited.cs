// Declared here so that the actor can name them. Whoever writes one of these for real deletes its line here.
using SableFen.Engine;

namespace SableFen.Game.Battle.Player
{
    public sealed partial class Arrow : Component;

    public sealed partial class Flame : Component
    {
        public const float DAMAGE_PERCENT_ONFIRE = 0.2f;
        public int damage;
        public bool isCrit;

        public void AddKill()
        {
        }
    }

    public sealed partial class ShockWave : Component
    {
        public int damage;
        public bool isCrit;

        public void AddKill()
        {
        }
    }
}
