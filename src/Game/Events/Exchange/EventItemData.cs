namespace SableFen.Game.Events.Exchange;

/// <summary>One line of the exchange: so many items reached, and the reward for it, once.</summary>
/// <param name="vitualIDEventItem">The item's id and the line's letter: the profile keeps under it that the line was exchanged.</param>
public sealed record EventItemData(
    string idEventItem,
    string vitualIDEventItem,
    int numberEventItem,
    eEventReward rewardType,
    int numberReward
);
