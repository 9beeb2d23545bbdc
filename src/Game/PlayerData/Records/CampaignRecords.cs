using SableFen.Game.Config;

namespace SableFen.Game.PlayerData;

/// <summary>One mission point on the world map.</summary>
public partial struct MisssionInfo
{
    public int battleInfoID;

    /// <summary>255 marks a bonus battle already played.</summary>
    public byte iconID;

    public byte idPosition;

    /// <summary>The battle's own position holds over the one given.</summary>
    public MisssionInfo(int battleInfoID, byte iconID = 0, byte idPosition = 0)
    {
        (this.battleInfoID, this.iconID, this.idPosition) = (battleInfoID, iconID, idPosition);
        RecheckID();
    }

    /// <summary>The battle's table decides where its point is.</summary>
    public void RecheckID() =>
        idPosition = ConfigManager.instance.configBattle.GetConfigByID(battleInfoID)?.idPosition ?? idPosition;
}

/// <summary>How far the player has come in one region: the next mission of each kind, counted from 1.</summary>
public sealed partial class RegionStoreData(int region)
{
    public int region = region;
    public bool done;
    public int curmainmisson = 1;
    public int curspecialmission = 1;
    public int curfarmmission = 1;

    public RegionStoreData(int region, bool done, int main, int special, int farm)
        : this(region)
    {
        this.done = done;
        curmainmisson = main;
        curspecialmission = special;
        curfarmmission = farm;
    }

    public bool isJustStarted => !done && curmainmisson == 1 && curspecialmission == 1 && curfarmmission == 1;
}
