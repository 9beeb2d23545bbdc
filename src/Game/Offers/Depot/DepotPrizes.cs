using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>
/// What the depot owes and pays. A prize is noted in the profile when its reel starts, together with the price, and paid when it
/// stops. Whatever came in between, it is paid once.
/// </summary>
public static class DepotPrizes
{
    private static readonly Dictionary<string, (string Name, Action<int> Pay)> grants = new()
    {
        [CashType] = ("Cash", amount => Game.AddGameMoney(amount, TradeFeature.Casino)),
        ["AddPayMoney"] = ("Gold", PayGold),
        ["AddMedal"] = ("Medals", amount => Game.AddPvPMedal(amount, TradeFeature.Casino)),
        ["AddGrenades"] = ("Grenade", amount => Game.UpdateGrenades(TradeFeature.Casino, amount)),
        ["AddAidKit"] = ("Aid kit", amount => Game.UpdateAidKit(TradeFeature.Casino, amount)),
    };

    private static readonly Dictionary<string, BoostItems> boosts = new()
    {
        ["AddBoostNoLimmitBullet"] = BoostItems.NoLimitBullet, // So spelled in the tables.
        ["AddBoostNeverReload"] = BoostItems.NeverReload,
        ["AddBoostIncreaseDamage50"] = BoostItems.IncreaseDamage50,
        ["AddBoostIncreaseFireSpeed30"] = BoostItems.IncreaseFireSpeed30,
        ["AddBoostDoubleGold"] = BoostItems.DoubleGold,
        ["AddBoostDoubleXP"] = BoostItems.DoubleXP,
        ["AddBoostDoubleFatalRate"] = BoostItems.DoubleFatalRate,
        ["AddBoostNeverRepair"] = BoostItems.NeverRepair,
    };

    private const string CashType = "AddGameMoney";

    public static IEnumerable<string> GiftTypes => grants.Keys.Concat(boosts.Keys);

    /// <summary>What cash prizes are multiplied by: the cash of the region's first farm mission.</summary>
    private static int CashMultifier =>
        Game.regionManager.curRegion.GetRewards(1, RegionMissionType.Farm)
            .Find(one => one.type == LazyEventRewardEnum.CASH)
            ?.number
        ?? 1;

    private static VSystem Game => VSystem.instance;

    private static Dictionary<int, int> Owed => Game.userData.OwedSpinPrizes;

    /// <summary>None for another kind of prize.</summary>
    public static BoostItems? BoostOf(string giftType) => boosts.TryGetValue(giftType, out BoostItems boost) ? boost : null;

    public static string NameOf(ConfigTGItemData row) =>
        BoostOf(row.giftType) is { } boost ? BoostLook.InShort(boost) : UiScreen.Say(grants[row.giftType].Name);

    public static int GetAmount(ConfigTGItemData row) => row.giftType == CashType ? row.amount * CashMultifier : row.amount;

    public static void Owe(ConfigTGItemData row) => Owed[row.idItem] = GetAmount(row);

    /// <summary>Does nothing when it has been paid already.</summary>
    public static void Pay(ConfigTGItemData row)
    {
        if (!Owed.Remove(row.idItem, out int amount))
        {
            return;
        }

        if (amount > 0 && BoostOf(row.giftType) is { } boost)
        {
            Game.AddBoostItems(boost, amount);
        }
        else if (amount > 0 && grants.TryGetValue(row.giftType, out (string Name, Action<int> Pay) grant))
        {
            grant.Pay(amount);
        }

        Game.questManager.Counter(QuestType.LuckyDraw, row.giftTypeId);
        Game.isGameResourceChanged = true;
        Game.SaveGameLocal();
    }

    /// <summary>Pays for the spins that the end of the game cut short.</summary>
    public static void PayRest()
    {
        foreach (int id in Owed.Keys.ToArray())
        {
            if (ConfigManager.instance.configTGItem.records.Find(row => row.idItem == id) is { } row)
            {
                Pay(row);
            }
            else
            {
                Owed.Remove(id); // The tables have changed since.
            }
        }
    }

    private static void PayGold(int amount)
    {
        Game.AddPayMoney(amount, TradeFeature.Casino);
        Game.dailyQuestManager.Counter(DailyQuestType.MakeGoldFromCasino, amount);
        Game.eventQuestManager.Counter(EventQuestType.GetGoldInCasino, 1, amount);
    }
}
