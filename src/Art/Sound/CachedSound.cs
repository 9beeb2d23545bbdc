using SableFen.Engine;

namespace SableFen.Art.Sound;

/// <summary>A sound that is made once on this machine, and read from the disk cache from then on.</summary>
/// <param name="length">Seconds, when known before it is made.</param>
internal sealed class CachedSound(string path, Func<byte[]> make, float? length = null)
{
    public SoundClip Clip { get; } = new(path, () => new SoundTracks(LinearPrediction.Decode(RecipeCache.Get(path, make))), length);

    /// <summary>Makes sure that the disk cache has it, and loads nothing.</summary>
    public void Store() => RecipeCache.Ensure(path, make);
}
