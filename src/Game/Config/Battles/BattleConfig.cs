using System.Globalization;

namespace SableFen.Game.Config;

/// <summary>One battle: its place, pay, health of zombies, goal and the mission whose waves it fights.</summary>
public sealed class BattleConfig
{
    /// <summary>A negative id marks a template for battles beyond the end of the table.</summary>
    public int battleInfoID;

    /// <summary>1 easy, 2 medium, 3 hard.</summary>
    [EmptyCell(0)]
    public byte difficultInfo;

    [EmptyCell(0)]
    public byte difficultByLevel;

    [EmptyCell(0)]
    public byte suggestGun;

    [EmptyCell(3)]
    public byte suggestGunLevel = 3;

    [EmptyCell(0)]
    public byte idPosition;

    /// <summary>Cash and gold for winning.</summary>
    [EmptyCell(0)]
    public int gamemoney,
        paymoney;

    /// <summary>"B" marks a boss battle, as a boss id does.</summary>
    public string type = "";

    [EmptyCell(0)]
    public int desID;

    [EmptyCell(0)]
    public byte id_NameIconMap;

    [EmptyCell(0)]
    public ushort bossID;

    /// <summary>Zombies shown beforehand, joined by "|".</summary>
    public string strSetZombie = "";

    [EmptyCell(0)]
    public int missionID;

    [EmptyCell(0)]
    public float timeRelaxPerWave;

    /// <summary>Numbers of the waves with gifts and, in the same order, how many; joined by ";".</summary>
    public string giftInWave = "",
        numberGiftInWave = "";

    [NotInFile]
    public Dictionary<int, int> dicNumberGiftInWave = [];

    [EmptyCell(0)]
    public int powDamageReceived;

    /// <summary>Ids of environment objects, joined by "|".</summary>
    public string numberEnvironment = "";

    /// <summary>1 marks a regular battle of the map, anything else a bonus battle.</summary>
    [EmptyCell(0)]
    public ushort biasReward;

    /// <summary>Multiplies the health of the battle's zombies.</summary>
    [EmptyCell(0)]
    public float biasHealthZombie;

    [EmptyCell(0)]
    public int lightmap,
        minbattleonmap,
        HealthStone;

    [EmptyCell(0)]
    public ushort FuelDamage;

    /// <summary>The player's moves during the battle, and the stand point it begins at.</summary>
    [EmptyCell(0)]
    public ushort PlayerMoveId,
        PlayerPos;

    /// <summary>1 spawns by the clock of each row, 1 turns on loose objects.</summary>
    [EmptyCell(0)]
    public ushort SpawnV2,
        PhysicObjects;

    [EmptyCell(1)]
    public ushort ChallengeId = 1;

    public BattleConfig Clone() => (BattleConfig)MemberwiseClone();

    internal void ParseData()
    {
        dicNumberGiftInWave.Clear();
        var waves = giftInWave.Split(';');
        var numbers = numberGiftInWave.Split(';');
        for (var place = 0; place < waves.Length; place++)
        {
            dicNumberGiftInWave[ParseInt(waves[place])] = place < numbers.Length ? ParseInt(numbers[place]) : 0;
        }
    }

    private int ParseInt(string part) =>
        int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new InvalidDataException(
                $"Battle {battleInfoID} has \"{part}\" among its wave gifts, where only numbers may stand."
            );
}
