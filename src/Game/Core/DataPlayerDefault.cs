namespace SableFen.Game.Core;

/// <summary>What a new player starts with.</summary>
public static class DataPlayerDefault
{
    /// <summary>Starting player level.</summary>
    public const int Default_Level = 1;

    /// <summary>Starting experience.</summary>
    public const int Default_XP = 0;

    /// <summary>Starting PvP level.</summary>
    public const int Default_Level_PvP = 1;

    /// <summary>Starting PvP experience.</summary>
    public const int Default_XP_PvP = 0;

    /// <summary>Starting cash.</summary>
    public const int Default_GameMoney = 2500;

    /// <summary>Starting gold.</summary>
    public const int Default_PayMoney = 15;

    /// <summary>Starting PvP medals.</summary>
    public const int Default_PvPMedal = 0;

    /// <summary>Starting grenades.</summary>
    public const int Default_Grenades_Count = 3;

    /// <summary>Starting aid kits.</summary>
    public const int Default_AidKit_Count = 3;

    /// <summary>Starting boss-mission level.</summary>
    public const int Default_LevelBossMission = 1;

    /// <summary>Starting battle count.</summary>
    public const int Default_CountBattleInit = 1;

    /// <summary>Level of a newly owned gun.</summary>
    public const int Default_LevelGun = 0;

    /// <summary>Key of the first gun slot in equipedItems.</summary>
    public const int Default_SlotEqui1 = 0;

    /// <summary>Key of the second gun slot in equipedItems.</summary>
    public const int Default_SlotEqui2 = 1;

    /// <summary>Starting ammunition of a default gun.</summary>
    public const int Default_Ammo = 90;

    /// <summary>Player level from which armour is granted.</summary>
    public const int Default_LevelGetArmor = 5;

    /// <summary>Percent of the battle's cash paid by the result screen on a lost battle.</summary>
    public const int Default_PercentGetMoneyLose = 0;

    /// <summary>Length of a gun or boost sale, in seconds.</summary>
    public const int Default_SaleInSeconds = 3600;

    /// <summary>Gold per missing durability point of an armour repair.</summary>
    public const int GOLD_REPAIR_ARMOR = 50;

    /// <summary>Cap of the cash reward of a battle row made past the end of a battle table.</summary>
    public const int MAX_GOLD_REWARD_IN_BATTLE = 300000;

    /// <summary>Cash added per battle id past the end of a battle table.</summary>
    public const int GOLD_BATTLE_LOOP = 1000;

    /// <summary>Free challenge-mode plays given when challenge mode becomes active.</summary>
    public const int CHALLENGEMODE_FREEPLAY_TOTAL = 3;

    /// <summary>Days by which the first start time of a returning player is moved back.</summary>
    public const int CHALLENGEMODE_UNLOCK_NUMOFDAY = 3;

    /// <summary>Version stamp written into the profile of a player who starts on this build.</summary>
    public const int CUR_NEW_USER_VERSION = 11;
}
