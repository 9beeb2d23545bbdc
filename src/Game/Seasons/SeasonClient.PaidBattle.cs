using SableFen.Engine;

namespace SableFen.Game.Seasons;

/// <summary>
/// A battle is paid for before it begins. Should its opponents or its place fail, or the game be closed, the next start takes it
/// up again instead of paying twice. Its code is kept before the server is asked for it, so an answer that was lost costs nothing.
/// </summary>
public abstract partial class SeasonClient
{
    public bool HasPaidBattle => PaidCode != "";

    public bool CanPayBattle => HasPaidBattle || CodeIn(AskedKey) != "" || Energy is { curAP: > 0 };

    /// <summary>The preferences with the account and a battle's code.</summary>
    private string PaidKey => $"paidBattle{EnergyType}";

    private string AskedKey => $"askedBattle{EnergyType}";

    private string PaidCode => CodeIn(PaidKey);

    private static string CodeIn(string key) =>
        Preferences.GetText(key).Split(':') is [var account, var code] && account == Game.userData.woid ? code : "";

    /// <summary>Whatever comes now, its energy is spent.</summary>
    public void BeginBattle() => KeepPaid("");

    private void KeepPaid(string battle)
    {
        Preferences.SetText(PaidKey, battle);
        Preferences.Delete(AskedKey);
        Preferences.Save();
    }

    /// <summary>The code of a battle that the server has not answered for yet, or a new one.</summary>
    private string AskedCode()
    {
        if (CodeIn(AskedKey) == "")
        {
            Preferences.SetText(AskedKey, $"{Game.userData.woid}:{Guid.NewGuid():N}");
        }

        return CodeIn(AskedKey);
    }
}
