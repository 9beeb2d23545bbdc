using SableFen.Engine;

namespace SableFen.Game.Zombies;

public abstract partial class ZombieBase : Component;
