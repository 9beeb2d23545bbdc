namespace SableFen.Game.Events;

/// <summary>Kinds of rewards. Hundreds carry an item and a value in their id.</summary>
public enum LazyEventRewardEnum
{
    NONE = -1,
    CASH,
    GOLD,
    BOOST_50DAMAGE,
    BOOST_30FIRERATE,
    BOOST_X2CRITICAL,
    ITEM_GRENADE,
    ITEM_AIDKIT,
    NORELOAD = 10,
    INFINITYBULLET,
    DOUBLECASH,
    UNBREAKABLE,
    BATTLE_PASS_NORMAL_BOX,
    BATTLE_PASS_VIP_BOX,
    NORELOAD_CONSUMABLE,
    INFINITYBULLET_CONSUMABLE,
    DOUBLECASH_CONSUMABLE,
    UNBREAKABLE_CONSUMABLE,
    EXP,
    GUN,
    MOD,
    DIAMOND,
    TOKEN = 43,
    FARM_SKIN = 100,
    PAY_SKIN = 200,
    GLOVE = 300,
    GUN_PIECE = 400,
    MEDAL = 500,
    TECH_ITEM = 600,
    BATTLE_PASS_BOX_I = 800,
    BATTLE_PASS_BOX_II = 900,
}

/// <summary>So much of one kind.</summary>
public sealed record EventReward(LazyEventRewardEnum type, int number);
