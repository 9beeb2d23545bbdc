using SableFen.Art.Sound;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>The Toad's voice.</summary>
public static class ToadSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Toad")
            {
                Size = 0.86,
                Pitch = 0.46,
                Growl = 0.45,
                Wet = 0.35,
            }
        ),
    ];
}
