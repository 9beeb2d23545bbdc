namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>Grenades.</summary>
    public int grenadesCount;

    /// <summary>Aid kits.</summary>
    public int aidKitCount;

    /// <summary>Id of the worn armour.</summary>
    public int curArmor;

    /// <summary>Owned armour by id.</summary>
    public Dictionary<int, InfoArmor> armor = [];

    /// <summary>Per gun id, per part: UTC ticks at which a timed part upgrade completes.</summary>
    public Dictionary<int, Dictionary<GunPartType, long>> upgradeDeliveryTime = [];

    /// <summary>Gun id to the highest unlocked region at the time the battle-pass gun was received.</summary>
    public Dictionary<int, int> gunReceiveRegion = [];

    /// <summary>Gun id to gun level.</summary>
    public Dictionary<int, int> inventory = [];

    /// <summary>Gun id to its overheat state text.</summary>
    public Dictionary<int, string> inventoryOverHeat = [];

    /// <summary>Gun id to the level at which it was unlocked.</summary>
    public Dictionary<int, int> unlockinventory = [];

    /// <summary>Gun id to bullets in stock.</summary>
    public Dictionary<int, int> ammoInventory = [];

    /// <summary>Equip slot to gun id (-1 an empty slot).</summary>
    public Dictionary<int, int> equipedItems = [];

    /// <summary>PvP equip slot to gun id.</summary>
    public Dictionary<int, int> equipedPVPItems = [];

    /// <summary>Boost item to count.</summary>
    public Dictionary<int, int> inventoryBoostItem = [];

    /// <summary>Boost item to end time of its trial.</summary>
    public Dictionary<int, long> inventoryBoostItemTrialTime = [];

    /// <summary>Boost item to the reason code of its trial.</summary>
    public Dictionary<int, int> inventoryBoostItemTrialReason = [];

    /// <summary>Boost item to the plays left in its trial.</summary>
    public Dictionary<int, int> inventoryBoostItemTimeOfPlay = [];

    /// <summary>Gun on sale.</summary>
    public int idGunSale;

    /// <summary>Boost on sale.</summary>
    public int idBoostSale = -1;

    /// <summary>End of the gun sale.</summary>
    public long timeSaleEnd;

    /// <summary>End of the boost sale.</summary>
    public long timeSaleBoostEnd;

    /// <summary>Owned glove skins.</summary>
    public List<int> listHandSkin = [];

    /// <summary>Worn glove skin.</summary>
    public int curHandSkin;

    /// <summary>Gun name to skin value; only the presence of the name "AK47" is used.</summary>
    public Dictionary<string, int> gunSkinInfo = [];

    /// <summary>Gun name to its skin record (gun id, current skin index, parts per skin index).</summary>
    public Dictionary<string, SkinData> gunSkinData = [];

    /// <summary>Mods and drones in their slots, in the form that the mod manager reads and writes.</summary>
    public string modEquip = "";

    /// <summary>Owned mods, in the form that the mod manager reads and writes.</summary>
    public string modInventoryData = "";

    /// <summary>Mod exchange points.</summary>
    public int modTradePoint;

    /// <summary>Drone chosen for battle.</summary>
    public int droneinbattle;

    /// <summary>Owned PvP gear.</summary>
    public Dictionary<int, int> gearInventory = [];

    /// <summary>Equipped PvP gear.</summary>
    public Dictionary<int, int> gearEquiped = [];

    /// <summary>Always three chest slots; an empty one holds nothing.</summary>
    public List<LootBoxData?> LootBoxSlots = [null, null, null];

    /// <summary>Loot-box id to the free opens used today and the server second of the next one.</summary>
    public Dictionary<int, (int used, long next)> LootBoxSlots_NextFreeTime = [];

    /// <summary>Chests not yet opened.</summary>
    public bool FirstTimeLootBox = true;

    /// <summary>Loot-box ids whose guaranteed drone the player has received.</summary>
    public List<int> getDroneFromLootBox = [];

    /// <summary>Loot-box id to opens counted toward its guaranteed gun.</summary>
    public Dictionary<int, int> getGunFromLootBox = [];

    /// <summary>Chest id to ads watched for it.</summary>
    public Dictionary<int, int> adsWatchForBattleChest = [];
}
