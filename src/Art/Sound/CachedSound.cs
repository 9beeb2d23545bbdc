using SableFen.Engine;

namespace SableFen.Art.Sound;

/// <summary>A sound that is made once on this machine, and read from the disk cache from then on.</summary>
internal sealed class CachedSound
{
    /// <summary>Seconds above which a sound is music, and takes seconds to make.</summary>
    private const float LongLength = 30;

    /// <summary>Shots, voices and fanfares don't wait for music.</summary>
    private static readonly QuietWorker music = new("Music worker"),
        sounds = new("Sound worker");

    private readonly string path;
    private readonly Func<byte[]> make;
    private readonly QuietWorker worker;

    /// <param name="length">Seconds, when known before it is made.</param>
    /// <param name="isInFront">See <see cref="SoundClip.IsInFront"/>.</param>
    public CachedSound(string path, Func<byte[]> make, float? length = null, bool isInFront = false)
    {
        (this.path, this.make, worker) = (path, make, length > LongLength ? music : sounds);
        Clip = new SoundClip(path, Load, length) { IsInFront = isInFront };
    }

    public SoundClip Clip { get; }

    public bool IsMade => RecipeCache.Has(path, make);

    /// <summary>Makes sure that the disk cache has it, and loads nothing.</summary>
    public void Store() => RecipeCache.Ensure(path, make);

    /// <summary>The same without taking time from the frames.</summary>
    public void StoreQuietly()
    {
        if (!IsMade)
        {
            worker.Run(Store);
        }
    }

    /// <summary>What had to be made is not read again: with the battle's music, that would be another 50 MB.</summary>
    private SoundTracks Load()
    {
        byte[] packed = [];
        void Get() => packed = RecipeCache.Get(path, make);
        if (IsMade)
        {
            Get();
        }
        else
        {
            worker.Run(Get);
        }

        return new SoundTracks(LinearPrediction.Decode(packed));
    }
}
