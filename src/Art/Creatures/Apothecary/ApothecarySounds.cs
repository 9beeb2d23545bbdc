using SableFen.Art.Sound;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>The Apothecary's voice.</summary>
public static class ApothecarySounds
{
    [Sounds]
    public static readonly Recipe[] Recipes =
    [
        .. VoiceSounds.Of(
            new Throat("Apothecary")
            {
                Size = 0.96,
                Pitch = 1.28,
                Breath = 0.30,
                Balance = 0.62,
            }
        ),
    ];
}
