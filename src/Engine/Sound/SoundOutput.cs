namespace SableFen.Engine;

/// <summary>The audio output of the current run.</summary>
public sealed class SoundOutput : IDisposable
{
    private static readonly RunSlot<SoundOutput> current = new(() => new SoundOutput(), SlotLife.Run);

    private SoundMixer? mixer;
    private SoundRoom? room;
    private float volume = 1f;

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
        set
        {
            current.Value.mixer = value;
            Room = current.Value.room;
        }
    }

    /// <summary>The place that answers to what sounds in it. Its reverberation is made in the background.</summary>
    public static SoundRoom? Room
    {
        get => current.Value.room;
        set
        {
            current.Value.room = value;
            if (current.Value.mixer is { } active)
            {
                active.Room = value == null ? null : Task.Run(() => new RoomReverb(value));
            }
        }
    }

    /// <summary>How loud the game is heard, 0 to 1, but for sources that keep their volume.</summary>
    public static float Volume
    {
        get => current.Value.volume;
        set
        {
            current.Value.volume = value;
            if (current.Value.mixer is { } active)
            {
                active.Volume = value;
            }
        }
    }

    /// <summary>
    /// For what stops every managed thread, the audio thread among them, as a blocking garbage collection does. That takes longer
    /// than the device has sound in store, so what is heard meanwhile is mixed before.
    /// </summary>
    public static void PlayThrough(Action stop) => SoundDevice.PlayThrough(stop);

    public void Dispose()
    {
        if (mixer != null)
        {
            SoundDevice.Disconnect(mixer);
        }
    }
}
