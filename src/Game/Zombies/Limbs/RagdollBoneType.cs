namespace SableFen.Game.Zombies.Limbs;

/// <summary>Skeletons that have a ragdoll.</summary>
public enum RagdollBoneType
{
    HumanBone = 0,
    FlyHead = 1,
    Dog = 2,
    Desmodus = 3,
}
