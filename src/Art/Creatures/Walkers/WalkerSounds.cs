using SableFen.Art.Sound;
using SableFen.Art.Sound.Voices;

namespace SableFen.Art.Creatures;

/// <summary>The walkers who do not sound like the common Drifter.</summary>
public static class WalkerSounds
{
    [Sounds]
    public static readonly Recipe[] Recipes = [.. VoiceSounds.Of("Stoker", Throats.Stokers), .. VoiceSounds.Of("Constable", Throats.Constables)];
}
