using SableFen.Engine;

namespace SableFen.Game.Seasons;

/// <summary>
/// A battle is paid for before it begins. Should its opponents or its place fail, or the game be closed, the next start takes it
/// up again instead of paying twice.
/// </summary>
public abstract partial class SeasonClient
{
    public bool HasPaidBattle => PaidCode != "";

    public bool CanPayBattle => HasPaidBattle || Energy is { curAP: > 0 };

    /// <summary>The preference with the account and the battle's code.</summary>
    private string PaidKey => $"paidBattle{EnergyType}";

    private string PaidCode =>
        Preferences.GetText(PaidKey).Split(':') is [var account, var code] && account == Game.userData.woid ? code : "";

    /// <summary>Whatever comes now, its energy is spent.</summary>
    public void BeginBattle() => KeepPaid("");

    private void KeepPaid(string battle)
    {
        Preferences.SetText(PaidKey, battle);
        Preferences.Save();
    }
}
