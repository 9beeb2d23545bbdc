using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Battle.Hud;

/// <summary>
/// The reward of a block of endless waves: fixed gold and cash the first time, a spin of the reel after that. It is added to
/// the battle's rewards at once; what follows is only show.
/// </summary>
public sealed partial class WaveBonusDialog : Component
{
    /// <summary>A player with more trial plays than this wins no further ones.</summary>
    private const int EnoughTrialPlays = 2;

    /// <summary>An alpha above 1 makes the reel opaque early in its fade.</summary>
    private const float ReelAlpha = 3.5f;

    /// <summary>How the battle's reward lists name each prize.</summary>
    private static readonly Dictionary<eTypeGiftReward, (eTypeLuckyGift Kind, byte Value)> entries = new()
    {
        [eTypeGiftReward.GameMoney] = (eTypeLuckyGift.GameMoney, 0),
        [eTypeGiftReward.PayMoney] = (eTypeLuckyGift.PayMoney, 0),
        [eTypeGiftReward.Grenades] = (eTypeLuckyGift.Consumable, 0),
        [eTypeGiftReward.AidKit] = (eTypeLuckyGift.Consumable, 1),
        [eTypeGiftReward.BoostDamage] = (eTypeLuckyGift.Boost, 0),
        [eTypeGiftReward.BoostCritical] = (eTypeLuckyGift.Boost, 1),
        [eTypeGiftReward.BoostFireRate] = (eTypeLuckyGift.Boost, 2),
        [eTypeGiftReward.NoReloadLimited] = (eTypeLuckyGift.Boost, 3),
        [eTypeGiftReward.InfinityBulletLimited] = (eTypeLuckyGift.Boost, 4),
    };

    /// <summary>The option that the last spin drew.</summary>
    public ConfigEndlessRewardRandomRecord? curReward { get; private set; }

    private static VSystem Game => VSystem.instance;

    public static void AddToResultReward(eTypeGiftReward type, int number)
    {
        if (!entries.TryGetValue(type, out var entry))
        {
            return;
        }

        var reward = new ConfigLuckyMissionGiftRecord
        {
            typeGift = entry.Kind,
            value = entry.Value,
            number = Game.Boosted(entry.Kind, number),
        };
        Gameplay.instance.AddWaveReward(new ConfigLuckyMissionGiftRecord(reward));
        Gameplay.instance.AddTotalReward(reward);
    }

    /// <summary>Whether a prize of trial plays would be of no use to the player.</summary>
    public static bool CheckHavePermanentBoost(eTypeGiftReward reward)
    {
        BoostItems boost = reward switch
        {
            eTypeGiftReward.NoReloadLimited => BoostItems.NeverReload,
            eTypeGiftReward.InfinityBulletLimited => BoostItems.NoLimitBullet,
            _ => BoostItems.None,
        };
        return boost != BoostItems.None
            && (
                Game.GetRemainBoostItemValue(boost) > 0
                || Game.GetTimeOfTrialBoost(boost) + Gameplay.instance.GetWaveRewardPermanentBoost(entries[reward].Value)
                    > EnoughTrialPlays
            );
    }

    public void ShowWaveBonus(int wave, bool firsttime, int gold, int cash)
    {
        Object.LocalScale = Vector3.One;
        lbWave.Text = string.Format(Ui.UiScreen.Say("Wave {0}"), wave);
        goRewardFirst.Object.Active = firsttime;
        goRewardRandom.Active = !firsttime;
        if (firsttime)
        {
            PayFixed(RewardFirstItems[0], eTypeGiftReward.PayMoney, gold);
            PayFixed(RewardFirstItems[1], eTypeGiftReward.GameMoney, cash);
            goRewardFirst.Reposition();
            AlphaPopup(0f, 1f);
            return;
        }

        // A wave's first spin is the better one.
        ConfigManager tables = ConfigManager.instance;
        BattleTally tally = BattleTally.Current;
        bool isFurthest = Math.Max(Game.userData.CurrentBoxBonusEndlessWave, tally.SpunWave) < wave;
        tally.SpunWave = Math.Max(tally.SpunWave, wave);
        RandomReward(isFurthest ? tables.configEndlessRewardRandom : tables.configEndlessRewardRandomOpt2);
        AlphaPopup(0f, ReelAlpha);
    }

    public void HideWaveBonus() => AlphaPopup(1f, 0f);

    /// <summary>Out of sight until the first block ends.</summary>
    public void Shrink() => Object.LocalScale = Vector3.Zero;

    private static void PayFixed(SceneObject item, eTypeGiftReward type, int amount)
    {
        item.Active = amount > 0;
        if (amount > 0)
        {
            ShowPrize(item, type, amount);
            AddToResultReward(type, amount);
        }
    }

    /// <summary>The equipped gun that unlocks later; the first one on a tie.</summary>
    private static int RewardGun() =>
        new[] { DataPlayerDefault.Default_SlotEqui1, DataPlayerDefault.Default_SlotEqui2 }
            .Select(slot => Game.userData.equipedItems.GetValueOrDefault(slot, -1))
            .MaxBy(gun => ConfigManager.instance.configItem.GetConfigByID(gun)?.levelUnlock ?? -1);

    private void RandomReward(ConfigEndlessRewardRandom table)
    {
        List<ConfigEndlessRewardRandomRecord> rewards = table.GetRewardRandomByGunId(RewardGun());
        InitSlot(rewards);
        curReward = table.GetRandomRewardInList(rewards);
        if (CheckHavePermanentBoost((eTypeGiftReward)curReward.IdItem))
        {
            curReward = rewards[1];
        }

        AddToResultReward((eTypeGiftReward)curReward.IdItem, curReward.Number);
        StartRoutine(StartSpinning(SpinDelay));
    }

    private void AlphaPopup(float from, float to)
    {
        (tweenalpha.From, tweenalpha.To) = (from, to);
        tweenalpha.ResetToBeginning();
        tweenalpha.PlayForward();
    }
}
