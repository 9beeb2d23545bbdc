using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Events;

/// <summary>
/// The event that is on for the player: everybody's, or before it the battle pass of his own first week. Only
/// <see cref="LazyEventController.current"/> makes it, of what settings, server and profile say.
/// </summary>
/// <param name="Name">All that the player has in it is saved under this name.</param>
/// <param name="Code">The same for the cloud copy.</param>
public readonly record struct LiveEvent(string Name, int Code, EventForm Form)
{
    /// <summary>Until a server or the settings have named one.</summary>
    public static readonly LiveEvent None = new("memorialday2017", 0, EventForm.FORM1);

    /// <summary>By the server's clock. Both are empty while no server has announced the event.</summary>
    public DateTime Begin { get; init; }

    public DateTime End { get; init; }

    /// <summary>The file of a battle pass's tiers, by name.</summary>
    public string Board { get; init; } = "EventForm4_BoardV2";

    /// <summary>The pass is the player's own, whatever everybody else has meanwhile.</summary>
    public bool IsOwnPass { get; init; }

    public bool IsAnnounced => End != default;

    /// <summary>None without an event, and below zero after one.</summary>
    public TimeSpan TimeLeft => IsAnnounced ? Countdown.LeftUntil(End) : TimeSpan.Zero;

    public bool IsOn => TimeLeft > TimeSpan.Zero;

    internal static LiveEvent Of(EventStatics settings, ServerConfigManager server, UserData player)
    {
        if (player.IsNewUserBP() && player.battlePassNewUserEndTime > 0)
        {
            return new(VDefine.BPN_CODE_NAME_1, VDefine.BPN_CODE_1, EventForm.FORM4)
            {
                Begin = player.GetBPNUStartTime(),
                End = player.GetBPNUEndTime(),
                IsOwnPass = true,
            };
        }

        // What the server alone says of it leaves open what kind of event it is.
        LiveEvent live = settings.IsRead ? settings.Announced : None;
        return !server.isSpecEventValid || !settings.IsRead ? live
            : live.Form == EventForm.FORM4 ? live with { Begin = server.startBattlePassEvent, End = server.endBattlePassEvent }
            : live with { Begin = server.startSpecEvent, End = server.endSpecEvent };
    }
}
