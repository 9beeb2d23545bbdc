namespace SableFen.Game.Zombies.Kinds;

/// <summary>Broad in his vest, and goes first in a crowd.</summary>
public class ZombiePoliceman : ZombieWalk
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Policeman;

    protected override float AGENT_RADIUS => 0.5f;

    protected override int AGENT_PRIORITY => 30;
}
