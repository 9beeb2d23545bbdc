using SableFen.Art.Sound;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>The Rafter's voice.</summary>
public static class RafterSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Rafter")
            {
                Size = 0.90,
                Pitch = 1.40,
                Breath = 0.45,
                Balance = 0.405,
            }
        ),
    ];
}
