namespace SableFen.Engine;

/// <summary>What the run under way sounds through.</summary>
public sealed class SoundOutput : IDisposable
{
    private static readonly RunSlot<SoundOutput> current = new(() => new SoundOutput());

    private SoundMixer? mixer;

    private SoundOutput()
    {
        if (!Run.Current.Settings.Headless)
        {
            mixer = new SoundMixer();
            SoundDevice.Connect(mixer);
        }
    }

    /// <summary>
    /// Adds up what all sources play. A headless run has none and is silent, unless somebody sets one to listen to it.
    /// </summary>
    public static SoundMixer? Mixer
    {
        get => current.Value.mixer;
        set => current.Value.mixer = value;
    }

    public void Dispose()
    {
        if (mixer != null)
        {
            SoundDevice.Disconnect(mixer);
        }
    }
}
