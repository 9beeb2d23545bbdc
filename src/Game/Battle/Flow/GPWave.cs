using SableFen.Engine;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>One wave. Its lists run side by side: the same place in each is the same zombie.</summary>
public sealed class GPWave
{
    /// <summary>It opens with a warning.</summary>
    public bool alert;
    public List<WaveZombie> zombies = [];

    /// <summary>Places in the battle's own list of zombies.</summary>
    public List<int> zombieIndexList = [];
    public List<int> zombieSpawnPointList = [];

    /// <summary>Seconds before the first zombie of each spawn area.</summary>
    public Dictionary<int, float> timeWaitingSpawn = [];
    public int totalAmountZombie;

    /// <summary>Still to come.</summary>
    public int remainZombie;

    /// <summary>How many may stand about at once.</summary>
    public int maxZombies;
    public List<ZombieSpawned> zombieList = [];
}

/// <summary>When and where a zombie of a wave comes.</summary>
public sealed class WaveZombie
{
    public int index,
        spawnPoint;

    /// <summary>Seconds after the wave began to come out of this area.</summary>
    public float delayTime;
}

/// <summary>A zombie's place in its wave, and the body that plays it once it has one.</summary>
public sealed class ZombieSpawned
{
    public SceneObject? zombieTrans;
    public int zombieId,
        zombieType;
    public int spawnPointIndex;
    public float zombieMoveSpeed;
    public ZombieBase? zombieBase;
    public string zombieAction = "";
    public bool spawnImmediately;

    /// <summary>It has come; nobody comes twice.</summary>
    public bool IsOut;
    public string highlightColor = "";
    public int baseScore;

    /// <summary>Comes out of a plane found by the camera.</summary>
    public bool isBonus;
}
