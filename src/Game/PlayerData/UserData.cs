using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

/// <summary>
/// All that the game remembers of its player. Features read and write it directly; balances, levels and energy
/// change through <see cref="VSystem"/>, which tells the open screens.
/// </summary>
public sealed partial class UserData
{
    public const int DefaultBPN = -1;
    public const string AliasKey = "woalias";

    private const int StarterGun = 2;

    private Dictionary<int, InfoGun>? _guns;

    /// <summary>Owned guns by gun id. Who owns none yet has the starter gun.</summary>
    public Dictionary<int, InfoGun> guns
    {
        get => _guns ??= new Dictionary<int, InfoGun> { [StarterGun] = new() { gun_id = StarterGun } };
        set => _guns = value;
    }

    /// <summary>The owned guns as they are saved.</summary>
    internal ref Dictionary<int, InfoGun> GunStore
    {
        get
        {
            _ = guns;
            return ref _guns!;
        }
    }

    /// <summary>The player's id for the game's servers. Test builds have ids of their own.</summary>
    public string ggid
    {
        get => _ggid + BuildInfo.IdSuffix;
        set => _ggid = value;
    }

    public string woid
    {
        get => _woid;
        set => _woid = value;
    }

    public float purchasedMoney
    {
        get => purchasedmoney;
        set => purchasedmoney = value;
    }

    /// <summary>Index of the current starter promotion, the last one at most; -1 when there is none.</summary>
    public int curPromo
    {
        get => Math.Min(curPromo_, ConfigManager.instance.configRecommend_Starter.GetNumOfPromos() - 1);
        set => curPromo_ = value;
    }

    public int curPromoRepeat
    {
        get => curPromoRepeat_;
        set => curPromoRepeat_ = value;
    }

    public int totalSpinCount
    {
        get => _totalSpinCount;
        set => _totalSpinCount = value;
    }

    public bool IsGGIDNull() => string.IsNullOrEmpty(_ggid);

    public bool IsWOIDNull() => string.IsNullOrEmpty(_woid);

    /// <summary>The glove whose bonus counts: the battle pass's, once it is won and for as long as the pass is on; else 0.</summary>
    public int ActiveHandSkin =>
        CheckIfClaimEventHand()
        && Config.ConfigManager.instance.configHandSkin.GetConfigByName(VSystem.instance.EventStatics.eventGlove) is { } glove
            ? glove.handID
            : 0;

    /// <summary>The glove on the player's hands: the one that he chose, while he owns it; else 0, the plain ones.</summary>
    public int WornHandSkin => listHandSkin.Contains(curHandSkin) ? curHandSkin : 0;

    public InfoGun? GetInfoGunById(int gunid) => guns.GetValueOrDefault(gunid);

    public void SetReceiveMilestone(int i, bool value)
    {
        switch (i)
        {
            case 0:
                receiveMilestone01 = value;
                break;
            case 1:
                receiveMilestone02 = value;
                break;
            case 2:
                receiveMilestone03 = value;
                break;
        }
    }

    public bool GetReceiveMilestone(int i) =>
        i switch
        {
            0 => receiveMilestone01,
            1 => receiveMilestone02,
            _ => receiveMilestone03,
        };

    public int AdsWatchForBattleChest(int chestid) => adsWatchForBattleChest.GetValueOrDefault(chestid);

    public void IncreaseAdsWatchForBattleChest(int chestid, int amount) =>
        adsWatchForBattleChest[chestid] = AdsWatchForBattleChest(chestid) + amount;

    public void ResetAdsWatchForBattleChest(int chestid) => adsWatchForBattleChest.Remove(chestid);

    /// <summary>Profiles of older builds know fewer story lines.</summary>
    public void RecheckStepStories()
    {
        while (curStepStories.Count < 5)
        {
            curStepStories.Add(0);
        }
    }

    /// <summary>After a load, local or from the cloud: repairs what older builds stored in another way.</summary>
    internal void ConvertOlderValues(bool hasNewEndlessGuns)
    {
        if (IsWOIDNull())
        {
            _woid = _ggid;
        }

        if (EndlessGunUsed.Count > 0 && !hasNewEndlessGuns)
        {
            EndlessGunUsed_v2 = EndlessGunUsed.ToDictionary(gun => gun.Key, gun => new[] { gun.Value, 0 });
        }

        EndlessGunUsed = [];
        CurMissionSniper = Math.Max(1, CurMissionSniper);
        curHandSkin = Math.Max(0, curHandSkin);
        RecheckStepStories();
        if (gunSkinInfo.ContainsKey("AK47") && gunSkinData.TryGetValue("AK47", out SkinData? skins) && skins.GetPart(1) == 0)
        {
            skins.AddPart(1, 1);
            skins.CurrentIndex = 1;
        }
    }

    /// <summary>One chest slot.</summary>
    public sealed partial class LootBoxData
    {
        public const int STATE_NONE = 0;
        public const int STATE_LOCKED = 1;
        public const int STATE_WAITING = 2;
        public const int STATE_READY = 3;
        public const int STATE_OPENED = 4;

        public int state;
        public int boxId;

        /// <summary>While waiting, the server second at which the chest is ready.</summary>
        public long time;

        public bool canReduceTime = true;
        public int countFreePerDay;
    }
}
