using SableFen.Game.Config;
using SableFen.Game.Offers;

namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>When the current promotion pack was opened.</summary>
    public long lastTimeOpenPromoPack;

    /// <summary>Start of the wait before the next promotion.</summary>
    public long lastTimeWaitPromoPack;

    /// <summary>When the special cash pack was offered.</summary>
    public long lastTimeOpenSpecialCashPack;

    /// <summary>Special cash pack offered for the player's gun.</summary>
    public int curIdSpecialCashPackByGun = -1;

    /// <summary>A promotion pack is showing.</summary>
    public bool isShowingPromoPack;

    /// <summary>The promotion intro is showing.</summary>
    public bool isShowingPromoPackIntro;

    /// <summary>Index of the current starter promotion as stored; see <see cref="curPromo"/>.</summary>
    public int curPromo_;

    /// <summary>Repeats of the starter promotions.</summary>
    public int curPromoRepeat_;

    /// <summary>Bought promotion packs.</summary>
    public List<int> boughtPromoPack = [];

    /// <summary>Bought money packs.</summary>
    public List<int> boughtMoneyCount = [];

    /// <summary>Per offer family, pack id to its bought sub-packs.</summary>
    public Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> boughtRecommendPack = [];

    /// <summary>Per offer family, pack id to its ignored sub-packs.</summary>
    public Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>> ignoredRecommendPack = [];

    /// <summary>Limited pack id to count bought.</summary>
    public Dictionary<int, int> boughtLimitedPacks = [];

    /// <summary>Daily or subscription pack to its server start time.</summary>
    public Dictionary<int, long> serverTimeStartDailyPacks = [];

    /// <summary>The same pack to its local start time.</summary>
    public Dictionary<int, long> localTimeStartDailyPacks = [];

    /// <summary>The same pack to the local time of its last daily delivery.</summary>
    public Dictionary<int, long> localTimeLastDailyPacks = [];

    /// <summary>First pack of the current special offer bought.</summary>
    public bool isBoughtCurrentSpeicalOfferPack1;

    /// <summary>Second pack bought.</summary>
    public bool isBoughtCurrentSpeicalOfferPack2;

    /// <summary>First pack of the current second-form special offer bought.</summary>
    public bool isBoughtCurrentSpeicalOfferForm2Pack1;

    /// <summary>Second pack of that offer bought.</summary>
    public bool isBoughtCurrentSpeicalOfferForm2Pack2;

    /// <summary>The recommended-gun offer on show.</summary>
    public RecommendGunInfo? recommendGunInfo;

    /// <summary>Recommended-gun offer id to its status.</summary>
    public Dictionary<string, int> recommendGunStatus = [];

    /// <summary>Piggy-bank level.</summary>
    public int piggyBank_PigLevel = 1;

    /// <summary>Steps collected in the piggy bank.</summary>
    public int piggyBank_CurStep;

    public ConfigPiggyBankRecord PiggyBankRecord =>
        ConfigManager.instance.configPiggyBankInfo.GetPiggyBankInfoByLevel(piggyBank_PigLevel);

    public int piggyBank_CurGoldAmount => PiggyBankRecord.GoldAt(piggyBank_CurStep);

    /// <summary>When the piggy bank was last bought.</summary>
    public long piggyBank_BuyingTime;

    /// <summary>The pocket-of-gold pack was bought.</summary>
    public bool boughtPocketOfGold;

    /// <summary>When the social-network reminder last showed.</summary>
    public long timePopupRemindFB;

    /// <summary>Spins made toward the milestone rewards.</summary>
    public int _totalSpinCount;

    /// <summary>First spin milestone reward taken.</summary>
    public bool receiveMilestone01;

    /// <summary>Second one taken.</summary>
    public bool receiveMilestone02;

    /// <summary>Third one taken.</summary>
    public bool receiveMilestone03;

    /// <summary>Free spins left.</summary>
    public int[] numOfFreeSpin = [2, 2, 2];

    /// <summary>Time of the last free spin.</summary>
    public long[] lastTimeFreeSpin = [0, 0, 0];

    /// <summary>Time left until the next free spin.</summary>
    public float[] remainFreeSpinTime = [0, 0, 0];

    /// <summary>Free spins played.</summary>
    public int playFreeSpinTime;

    /// <summary>Gold spins played.</summary>
    public int playGoldSpinTime;

    /// <summary>Free spins played per kind.</summary>
    public int[] playFreeSpinCounter = [0, 0, 0];

    /// <summary>Prizes of the supply depot's reels that have started and not yet paid: row id to amount.</summary>
    public Dictionary<int, int> OwedSpinPrizes = [];

    /// <summary>Gold spins played per kind.</summary>
    public int[] playGoldSpinCounter = [0, 0, 0];

    /// <summary>Stamps that went for delivered orders. Those of waiting orders stand with the order.</summary>
    public int SpentStamps;
}
