using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>A tip of the loading screen. Its id is the number of its panel there.</summary>
public sealed class ConfigLoadingTipRecord
{
    public byte ID;

    /// <summary>Weight once every tip has been seen; 0 keeps it out of the first round.</summary>
    public byte Percent;

    /// <summary>The gun that the tip is about: others do not scope, burn or shoot arrows. 0 for all.</summary>
    public byte GunId;
}

public sealed class ConfigLoadingTip() : GConfigDataTable<ConfigLoadingTipRecord>("ConfigLoadingTip")
{
    private const int TipOfAR = 16,
        SniperRifle = 17;

    private readonly List<byte> view = [];

    public ConfigLoadingTipRecord? GetConfigLoadingTipByID(byte ID) => FindRecordByIndex(nameof(ConfigLoadingTipRecord.ID), ID);

    /// <summary>The tip for the loading that begins: each shows once in order, then chance decides.</summary>
    /// <param name="isForNow">Leaves out, by id, tips that would only mislead in the battle ahead.</param>
    public ConfigLoadingTipRecord GetRecord(Func<byte, bool>? isForNow = null)
    {
        var battle = ConfigManager.instance.game.BattleKind;
        if (isEmpty)
        {
            return new ConfigLoadingTipRecord { ID = 1 };
        }

        if (battle == MissionType.Trial)
        {
            return GetRecordForGunTrial();
        }

        if (battle == MissionType.AR)
        {
            return records[Math.Min(TipOfAR, count) - 1];
        }

        var useful = records.FindAll(tip => IsUseful(tip) && isForNow?.Invoke(tip.ID) != false);
        var roll = Rng.OfLooks.Range(0, useful.Sum(row => row.Percent));
        if (useful.Find(row => row.Percent != 0 && row.ID != TipOfAR && !view.Contains(row.ID)) is { } unseen)
        {
            view.Add(unseen.ID);
            return unseen;
        }

        var sum = 0;
        return useful.Find(row => (sum += row.Percent) >= roll) ?? records[0];
    }

    private static bool IsUseful(ConfigLoadingTipRecord tip)
    {
        var game = ConfigManager.instance.game;
        return tip.GunId == 0
            || (game.BattleKind == MissionType.Sniper && tip.GunId == SniperRifle)
            || game.player.equipedItems.ContainsValue(tip.GunId);
    }

    public ConfigLoadingTipRecord GetRecordForGunTrial()
    {
        var hub = ConfigManager.instance;
        var battle = hub.configGunTrainBattle.GetConfigByID(hub.game.TrialGun());
        return records.Find(row => row.GunId == battle?.suggestGun) ?? records[0];
    }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigLoadingTipRecord.ID));
        view.Clear();
    }
}
