using SableFen.Engine;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>
/// Players reported bought boosts that vanished. Each of the four kept ones leaves a trace of what happened to it,
/// which is reported when the boost is gone.
/// </summary>
public sealed partial class VSystem
{
    private static readonly BoostItems[] tracedBoosts =
    [
        BoostItems.NeverReload,
        BoostItems.NeverRepair,
        BoostItems.NoLimitBullet,
        BoostItems.DoubleGold,
    ];

    private readonly Dictionary<BoostItems, string> inventoryLoggers = [];

    /// <summary>Begins a trace for each kept boost that the player has.</summary>
    public void LoadBoostItemToTracker(string from)
    {
        foreach (BoostItems boost in tracedBoosts)
        {
            if (userData.inventoryBoostItem.GetValueOrDefault((int)boost) > 0)
            {
                bool trial = userData.inventoryBoostItemTrialTime.ContainsKey((int)boost);
                inventoryLoggers.TryAdd(boost, $"S:{boost};{from};IS:{trial};");
            }
        }
    }

    /// <summary>Adds to a trace that exists where a change came from.</summary>
    public void SetValueBoostItemToTracker(string from, BoostItems boost, int value) => Trace(boost, $"S:{from}:{value};");

    /// <summary>Adds to a trace that exists who read the count, and left it as it was.</summary>
    public void GetValueBoostItemToTracker(string from, BoostItems boost, int value) => Trace(boost, $"G:{from}:{value};");

    /// <summary>After each save: closes the traces of boosts that are gone, and keeps them until they can be reported.</summary>
    public void CheckProblemBoostItemWhenLocalSave()
    {
        foreach (BoostItems boost in tracedBoosts)
        {
            if (
                userData.inventoryBoostItem.GetValueOrDefault((int)boost) != 0
                || !inventoryLoggers.Remove(boost, out string? trace)
            )
            {
                continue;
            }

            Preferences.SetText("BoostProblem_" + boost, trace + "E:0");
        }
    }

    private void Trace(BoostItems boost, string entry)
    {
        if (inventoryLoggers.TryGetValue(boost, out string? trace))
        {
            inventoryLoggers[boost] = trace + entry;
        }
    }
}
