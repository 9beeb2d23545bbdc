namespace SableFen.Game.Config;

/// <summary>A prize cell on one of the supply depot's reels.</summary>
public sealed class ConfigTGItemData
{
    public byte idItem;

    /// <summary>The reel: cash, gold, supplies.</summary>
    public byte spinPanelID;
    public string iconName = "";
    public int amount;
    public byte colorID;

    /// <summary>Names the grant: "AddGameMoney", "AddPayMoney", "AddGrenades" and so on.</summary>
    public string giftType = "";
    public short giftTypeId;

    /// <summary>Chances in percent: of the reel's first free spin and its later ones, and the same for gold spins.</summary>
    public float freeSpinRate0,
        freeSpinRate1,
        goldSpinRate0,
        goldSpinRate1;

    public float Rate(bool isForGold, bool isFirst) =>
        (isForGold, isFirst) switch
        {
            (false, true) => freeSpinRate0,
            (false, false) => freeSpinRate1,
            (true, true) => goldSpinRate0,
            (true, false) => goldSpinRate1,
        };
}

public sealed class ConfigTimingGiftItem() : GConfigDataTable<ConfigTGItemData>("ConfigTimingGiftItem")
{
    public List<ConfigTGItemData> GetAllItemOfSpin(int spinPanelID) => records.FindAll(row => row.spinPanelID == spinPanelID);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(ConfigTGItemData.idItem));
}
