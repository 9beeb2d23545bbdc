namespace SableFen.Game.Services;

/// <summary>The moment of a battle that is most worth sharing so far.</summary>
public sealed class CaptureTrigger
{
    public const int lastZombie = 1;
    public const int mulKill = 10,
        oneShot34HeadShot = 10,
        barel34Zombie = 10,
        freeze34Zombie = 10;
    public const int oneShot57HeadShot = 20,
        barel57Zombie = 20,
        freeze57Zombie = 20,
        useGrenade = 20,
        useAid = 20,
        megaKill = 20;
    public const int barel8Zombie = 30,
        freeze8Zombie = 30,
        oneShot8HeadShot = 30;
    public const int killBoss = 40;

    public enum BoostType
    {
        Grenade,
        Barel,
        Freeze,
        Aid,
    }

    public int captureScore { get; private set; }

    public string captureName { get; private set; } = "";

    public void Init() => captureScore = 0;

    /// <summary>Keeps a moment that scores more than the best, and says whether it did.</summary>
    public bool CheckCapture(int id, string name)
    {
        if (id <= captureScore)
        {
            return false;
        }

        (captureScore, captureName) = (id, name);
        return true;
    }
}
