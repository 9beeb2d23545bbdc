using SableFen.Engine;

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

    /// <summary>Pairs of a chance in percent and the tokens that a zombie then leaves, for tiers without rates of their own.</summary>
    public int[]? KILL_ZOMBIE_TOKEN_DROP_RATE;

    /// <summary>The light where a token lay: its glow, its sparks, and the last of them.</summary>
    public Color eventItemEffectColor1 = new(1f, 0.7882353f, 0.27058825f),
        eventItemEffectColor2 = new(1f, 0.92156863f, 0.7411765f),
        eventItemEffectColor3 = new(1f, 0.5921569f, 0.4117647f);

    /// <summary>An event whose settings say nothing of zombies and places leaves them as they are.</summary>
    private void ReadBattles(EventSettings settings)
    {
        EVENT_EQUIP_FOR_ZOMBIE = settings.Int("EVENT_EQUIP_FOR_ZOMBIE") != 0;
        EVENT_SKIN_FOR_ZOMBIE = settings.Int("EVENT_SKIN_FOR_ZOMBIE") != 0;
        EVENT_DECOR_FOR_MAP = settings.Int("EVENT_DECOR_FOR_MAP") != 0;
        PERCENT_PUMPKIN = settings.Has("PERCENT_PUMPKIN") ? settings.Int("PERCENT_PUMPKIN") : PERCENT_PUMPKIN;
        currentFileNameDataEvent_ZombieEquip = settings.TextOr("DATAEVT_ZOMBIE_EQUIP", currentFileNameDataEvent_ZombieEquip);
        currentFileNameDataEvent_ZombieSkin = settings.TextOr("DATAEVT_ZOMBIE_SKIN", currentFileNameDataEvent_ZombieSkin);
    }
}
