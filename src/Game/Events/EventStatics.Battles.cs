namespace SableFen.Game.Events;

/// <summary>What the event changes in battles.</summary>
public sealed partial class EventStatics
{
    /// <summary>The kinds of zombie that may wear the event's item on their heads.</summary>
    public int[] zombieHaveEquip = [1, 14, 16, 17];

    /// <summary>How many of them do, in percent.</summary>
    public int PERCENT_PUMPKIN = 80;

    /// <summary>True: not those who have a hat. False: not those who have a shield.</summary>
    public bool eventHatEquip;

    /// <summary>Tokens that a boss leaves.</summary>
    public int KILL_BOSS_TOKEN = 20;
}
