namespace SableFen.Game.Battle.Flow;

/// <summary>What the result screen tells of the battle, written by the gun, the player and zombies.</summary>
public sealed partial class Gameplay
{
    public int numberOfShootedAmmo,
        numberOfShootedAmmoOnZombie;
    public int CounterHeadShotPerBattle,
        deadByShotBody;

    /// <summary>The player was hit, and how often.</summary>
    public bool isAttacked;
    public int CountPlayerBehit;

    /// <summary>A shot was fired; every shot has hit.</summary>
    public bool IsShoted,
        IsFullAccuracy = true;

    /// <summary>Ids of the guns fired.</summary>
    public List<int> listGunFireInBattle = [];

    /// <summary>Revivals left in an endless battle.</summary>
    public int remainReviveTimeEndless = 1;

    /// <summary>The low-health warning shows.</summary>
    public bool isPlayerLowHP;

    /// <summary>The sniper's last ride, step by step; -1 while there is none.</summary>
    public int playingLastShotSniperStep = -1;

    /// <summary>Killed with one magazine.</summary>
    public int CountZBDeadAtOneReload;
}
