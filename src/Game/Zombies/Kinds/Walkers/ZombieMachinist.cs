namespace SableFen.Game.Zombies.Kinds;

/// <summary>A dead worker from the engine sheds.</summary>
public class ZombieMachinist : ZombieWalk
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Machinist;
}
