namespace SableFen.Engine;

/// <summary>What a run of the game sounds through: its own mixer, or nothing when it is headless.</summary>
internal sealed class SoundOutput : IDisposable
{
    private static readonly RunSlot<SoundOutput> current = new(() => new SoundOutput());

    private SoundOutput()
    {
        if (!Run.Current.Settings.Headless)
        {
            Mixer = new SoundMixer();
            SoundDevice.Connect(Mixer);
        }
    }

    public static SoundMixer? OfRun => current.Value.Mixer;

    private SoundMixer? Mixer { get; }

    public void Dispose()
    {
        if (Mixer != null)
        {
            SoundDevice.Disconnect(Mixer);
        }
    }
}
