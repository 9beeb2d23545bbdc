/*
 * Puts properties over counters in userData whose setters store the value first and then raise an
 * event, so a handler that reads back sees the new number. The event comes even when the value is
 * unchanged, and AnnounceLoaded uses this after a load: it assigns the loaded values again to
 * refresh listeners and to work out headShotPlusGold. UpdateGrenades and UpdateAidKit also go
 * through the setters, then share ConsumableChanged for the change mark, the popup values and the
 * trade log.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Levels, experience and the small counters that screens watch.</summary>
public sealed partial class VSystem
{
    private const int GrenadeId = 2001;
    private const int AidKitId = 2000;
    private const int LastVersionWithFixedBonus = 7;
    private const int FixedHeadShotBonus = 10;

    /// <summary>Gold for a head-shot combo at the player's level.</summary>
    public ushort headShotPlusGold;

    /// <summary>The challenge mode may open as soon as the player's level allows it.</summary>
    public bool isReadyToHandleChallengeMode;

    public int level
    {
        get => userData.level;
        set
        {
            userData.level = value;
            // The level has to be stored before this step, because ChallengeModeActiveHandler
            // reads it back through the property.
            if (isReadyToHandleChallengeMode)
            {
                ChallengeModeActiveHandler();
            }

            // A newUserVersion from 1 to 7 gives a flat 10 gold at any level; 0, negative values
            // and 8 upwards take the amount from the table. It is set before LevelChange so that
            // handlers find the bonus of the new level.
            headShotPlusGold = (ushort)(
                userData.newUserVersion is > 0 and <= LastVersionWithFixedBonus
                    ? FixedHeadShotBonus
                    : ConfigManager.instance.configMoneyHeadShot.GetGoldAtCombo(value)
            );
            LevelChange?.Invoke();
        }
    }

    public int level_pvp
    {
        get => userData.level_pvp;
        set
        {
            ConfigLevelPvP levels = ConfigManager.instance.configLevelPvP;
            // A value above the table's highest level is cut to it; an empty table sets no limit.
            userData.level_pvp = levels.isEmpty ? value : Math.Min(value, levels.GetMaxLevel());
            LevelPvPChange?.Invoke();
        }
    }

    /// <summary>Within the PvP level: what reaches the next one is turned into levels.</summary>
    public int XP_pvp
    {
        get => userData.XP_pvp;
        set
        {
            ConfigLevelPvP levels = ConfigManager.instance.configLevelPvP;
            int rest = value;
            // With 250 points at a level that needs 100 and a next one that needs 120, two levels
            // are gained and 30 points stay. Exactly 100 would gain one level and leave 0. Each
            // step uses the level_pvp setter, so LevelPvPChange is raised per level, and a missing
            // row ends the loop. The current level must be set before the points, as
            // AnnounceLoaded does.
            while (level_pvp < levels.GetMaxLevel() && levels.GetConfigByLevel(level_pvp) is { } row && rest >= row.exp)
            {
                rest -= row.exp;
                level_pvp++;
            }

            // At the highest level there is nothing left to reach, so the remainder is dropped;
            // without a table it is kept.
            userData.XP_pvp = levels.isEmpty || level_pvp < levels.GetMaxLevel() ? rest : 0;
            XPPvPChange?.Invoke();
        }
    }

    public int XP
    {
        get => userData.XP;
        set
        {
            isGameResourceChanged = true;
            userData.XP = value;
            XPChange?.Invoke();
        }
    }

    public int grenadesCount
    {
        get => userData.grenadesCount;
        // Assigning here neither sets isGameResourceChanged nor logs a trade; UpdateGrenades does
        // both.
        set
        {
            userData.grenadesCount = value;
            GrenadesCountChange?.Invoke();
        }
    }

    public int aidKitCount
    {
        get => userData.aidKitCount;
        set
        {
            userData.aidKitCount = value;
            AidKitCountChange?.Invoke();
        }
    }

    public int currSkull
    {
        get => userData.currSkull;
        set
        {
            userData.currSkull = value;
            CurrSkullChange?.Invoke();
        }
    }

    public int idGunSale
    {
        get => userData.idGunSale;
        set
        {
            userData.idGunSale = value;
            idGunSaleChange?.Invoke();
        }
    }

    public int idBoostSale
    {
        get => userData.idBoostSale;
        set
        {
            userData.idBoostSale = value;
            idBoostSaleChange?.Invoke();
        }
    }

    /// <summary>Changes the grenades. The caller knows that there are enough.</summary>
    public void UpdateGrenades(TradeFeature tradelocation, int value, bool invi = false)
    {
        // A negative value spends: 5 grenades and -2 leave 3.
        grenadesCount += value;
        ConsumableChanged(GrenadeId, "Grenade", tradelocation, value, invi);
    }

    /// <summary>Changes the aid kits. The caller knows that there are enough.</summary>
    public void UpdateAidKit(TradeFeature tradelocation, int value, bool invi = false)
    {
        aidKitCount += value;
        ConsumableChanged(AidKitId, "AidKit", tradelocation, value, invi);
    }

    /// <summary>At the level that unlocks the challenge mode, gives its first free plays.</summary>
    public void ChallengeModeActiveHandler()
    {
        // The -1 means that the free plays were not given yet. The total replaces it, so a later
        // call at the same level does not refill them.
        if (level == VDefine.LEVEL_UNLOCK_CHALLENGE_MODE && userData.challengeMode_playableCounter == -1)
        {
            userData.challengeMode_playableCounter = DataPlayerDefault.CHALLENGEMODE_FREEPLAY_TOTAL;
            userData.challengeMode_timeRechargeMarker = Countdown.Begin();
            isGameResourceChanged = true;
        }
    }

    private void ConsumableChanged(int boost, string name, TradeFeature place, int value, bool invi)
    {
        isGameResourceChanged = true;
        // The invi flag holds back only this event; the change mark and the trade log still
        // follow. The event has no arguments, so the item and amount must be in TextChangeEff
        // before it is raised.
        if (!invi && BoostItemChange != null)
        {
            TextChangeEff.boostId = boost;
            TextChangeEff.boostAmount = value;
            BoostItemChange();
        }

        LogTrade(VirtualCurrency.CONSUMABLE_ITEM, value, place, name);
    }
}
