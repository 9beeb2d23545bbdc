namespace SableFen.Game.Zombies.Limbs;

/// <summary>Lets a dead zombie fall: physics takes its bones over in the pose that it died in.</summary>
public sealed partial class ZombieRagdoll
{
    public ZombieRagdoll(ZombieBase mOwner, RagdollBoneType btype) => (owner, boneType) = (mOwner, btype);

    public ZombieBase owner { get; }

    public RagdollBoneType boneType { get; }

    public void CreateRagdoll()
    {
    }

    /// <summary>The throw of the killing blow.</summary>
    public void ApplyRagdollEffect(RagdollEffect? rdEffect)
    {
    }

    /// <summary>For one physics step, lets it fall with this share of the usual weight.</summary>
    public void BalanceGraviy(float gr)
    {
    }

    /// <summary>Gives the bones back to the clips.</summary>
    public void Cleanup()
    {
    }
}
