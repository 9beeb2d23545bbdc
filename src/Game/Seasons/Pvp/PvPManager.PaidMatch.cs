using SableFen.Engine;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>
/// A match is paid for before its opponents are found. Should it never begin, because the network fails or the game is closed,
/// the next start takes it up again instead of paying twice.
/// </summary>
public sealed partial class PvPManager
{
    /// <summary>The preference with the account and the battle's code.</summary>
    private const string PaidKey = "pvpPaidMatch";

    public bool HasPaidMatch => PaidCode != "";

    private static string PaidCode =>
        Preferences.GetText(PaidKey).Split(':') is [var account, var code] && account == Player.woid ? code : "";

    /// <summary>The server has taken the energy, now or for a match that never began.</summary>
    public void StartPvPMission()
    {
        missionCounter++;
        if (HasPaidMatch)
        {
            Server.battlePrivateCode = PaidCode;
        }
        else
        {
            KeepPaid($"{Player.woid}:{Server.battlePrivateCode}");
        }
    }

    /// <summary>The fighters stand at their covers.</summary>
    public void BeginMatch() => KeepPaid("");

    private static void KeepPaid(string match)
    {
        Preferences.SetText(PaidKey, match);
        Preferences.Save();
    }
}
