namespace SableFen.Game.Zombies.Kinds;

/// <summary>A dead worker from the engine sheds.</summary>
public class ZombieMachinist : ZombieWalk
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Machinist;
}

/// <summary>Broad in his vest, and used to going first.</summary>
public class ZombiePoliceman : ZombieWalk
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Policeman;

    protected override float AGENT_RADIUS => 0.5f;

    protected override int AGENT_PRIORITY => 30;
}
