using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// Out there he runs towards the noise. As soon as he sees the player he stops short, and from there on he comes at his own pace:
/// the street fills quickly, and is fought over from near by.
/// </summary>
public partial class ZombieWalk
{
    /// <summary>Metres at which the first and the last of a crowd see the player.</summary>
    private const float SeesFrom = 11f,
        SeesAtMost = 15f;

    private const float Haste = 4.4f,
        HasteWithShield = 2.4f;

    /// <summary>He has not seen the player yet, and will from so far. 0 once he has.</summary>
    private float sight;

    public override bool IsCharging => sight > 0f && moveSpeed > originalSpeed;

    /// <summary>Metres a second of his run. Whoever is faster anyway does not change his pace.</summary>
    protected virtual float Hurry => zombieEquipment.Exists() && zombieEquipment.hasShield ? HasteWithShield : Haste;

    private void SetOut()
    {
        sight = Rng.Range(SeesFrom, SeesAtMost);
        bool runs = DistanceToPlayer > sight && Hurry > originalSpeed && listActionId.Count == 0;
        sight = runs ? sight : 0f;
        SetMoveSpeed(runs ? Hurry : originalSpeed);
    }

    /// <summary>Whoever was slowed, frozen or crippled on the way keeps the pace that this left him.</summary>
    private void LookOut()
    {
        if (sight > 0f && DistanceToPlayer < sight && IsSafeToChangeState())
        {
            sight = 0f;
            if (moveSpeed > originalSpeed)
            {
                SetMoveSpeed(originalSpeed);
            }
        }
    }
}
