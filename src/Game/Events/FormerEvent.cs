using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Events;

/// <summary>
/// The event that the player was in last, as it is saved with the profile: should it end while the game is closed, a later run can
/// still say what he had earned in it.
/// </summary>
/// <param name="Settings">As they came.</param>
internal sealed record FormerEvent(string Name, int Code, DateTime Begin, DateTime End, string Settings)
{
    public const string Key = "eventOfProfile";

    /// <summary>None while the event goes on, and when what is stored cannot be read.</summary>
    public static FormerEvent? Ended()
    {
        try
        {
            return
                Preferences.GetText(Key) is { Length: > 0 } text
                && JsonSerializer.Deserialize<FormerEvent>(text) is { Name: not null, Settings: not null } stored
                && Countdown.IsPast(stored.End)
                ? stored
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public void Save() => Preferences.SetText(Key, JsonSerializer.Serialize(this));

    public static void Forget() => Preferences.Delete(Key);
}
