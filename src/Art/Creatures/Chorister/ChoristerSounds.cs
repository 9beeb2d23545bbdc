using SableFen.Art.Sound;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>The Chorister's voice.</summary>
public static class ChoristerSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Chorister")
            {
                Size = 0.90,
                Pitch = 2.05,
                Balance = 0.64,
            }
        ),
    ];
}
