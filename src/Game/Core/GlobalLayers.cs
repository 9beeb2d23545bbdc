using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The scene's collision layers by number, and which of them meet.</summary>
public static class GlobalLayers
{
    public const int StaticObject = 9, DynamicObject = 10, Obstacle = 11, Zombie = 12, Ground = 14, Equipment = 15;

    /// <summary>Limbs of the fallen.</summary>
    public const int Bip = 16;

    /// <summary>Limbs that flew off.</summary>
    public const int ZombiePart = 17;

    /// <summary>Whoever still walks goes through the dead and their pieces; so nobody stumbles, and nothing is kicked about.</summary>
    [LoadingStep(typeof(BattleLoading), 1)]
    public static void SetMeetings()
    {
        foreach (int fallen in (ReadOnlySpan<int>)[Equipment, Bip, ZombiePart])
        {
            Physics.SetMeeting(fallen, Zombie, false);
        }

        Physics.SetMeeting(Equipment, Equipment, false);
        Physics.SetMeeting(Equipment, Bip, false);
        Physics.SetMeeting(ZombiePart, Bip, false);
    }
}
