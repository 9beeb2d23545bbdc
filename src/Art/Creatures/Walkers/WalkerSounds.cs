using SableFen.Art.Sound;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>The walkers who do not sound like the common Drifter.</summary>
public static class WalkerSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        // The stoker's chest is wide and full of soot.
        .. VoiceSounds.Of(
            new Throat("Stoker")
            {
                Size = 1.10,
                Pitch = 0.82,
                Breath = 0.16,
                Growl = 0.15,
            }
        ),
        // The constable still gives orders.
        .. VoiceSounds.Of(
            new Throat("Constable")
            {
                Size = 1.14,
                Pitch = 0.74,
                Balance = 0.64,
                Breath = 0.02,
                Growl = 0.05,
            }
        ),
    ];
}
