using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// The audio device, opened once for the whole process on a thread of its own, since a sleeping device may
/// take seconds. Until it answers, and on a machine without one, the game plays on in silence.
/// </summary>
internal static class SoundDevice
{
    /// <summary>
    /// Within so many milliseconds the device asks for the next block, unless it is stuck. Where other programs keep all cores
    /// busy, its thread may wait for several hundred.
    /// </summary>
    private const int Patience = 600;

    /// <summary>The audio library's panning law: what sounds in the middle reaches each loudspeaker with this share of its level.</summary>
    private const float MiddleLevel = 0.6875f;

    private static readonly Lock opening = new();
    private static readonly SoundAhead ahead = new();
    private static AudioStream stream,
        bridge;
    private static volatile bool isOpen;
    private static bool isAsked;
    private static volatile bool isMissing;
    private static volatile SoundMixer? connected;

    /// <summary>From now on the device plays this mixer's output.</summary>
    public static void Connect(SoundMixer mixer)
    {
        connected = mixer;
        mixer.IsUnheard = isMissing;
        lock (opening)
        {
            if (!isAsked)
            {
                isAsked = true;
                new Thread(Open) { IsBackground = true, Name = "Sound device" }.Start();
            }
        }
    }

    public static void Disconnect(SoundMixer mixer)
    {
        if (connected == mixer)
        {
            connected = null;
        }
    }

    /// <summary>Does something that stops every managed thread, as a blocking garbage collection does, while sound goes on.</summary>
    public static unsafe void PlayThrough(Action stop)
    {
        bool isHeard = isOpen && connected != null;
        ahead.IsWanted = isHeard;
        if (!isHeard || !SpinWait.SpinUntil(() => !ahead.IsWanted, Patience))
        {
            ahead.IsWanted = false;
            stop();
            return;
        }

        Raylib.StopAudioStream(bridge);
        Raylib.PauseAudioStream(stream);
        float[] first = ahead.Split();
        fixed (float* samples = first)
        {
            Raylib.UpdateAudioStream(bridge, samples, first.Length / 2);
        }

        Raylib.PlayAudioStream(bridge);
        long start = Stopwatch.GetTimestamp();
        try
        {
            stop();
        }
        finally
        {
            ahead.Skip(Stopwatch.GetElapsedTime(start).TotalSeconds);
            Raylib.ResumeAudioStream(stream);
        }
    }

    private static unsafe void Open()
    {
        try
        {
            if (MayHaveDevice())
            {
                Raylib.InitAudioDevice();
            }

            if (!MayHaveDevice() || !Raylib.IsAudioDeviceReady())
            {
                Log.Info("No sound device: the game plays in silence.");
                isMissing = true;
                if (connected is { } mixer)
                {
                    mixer.IsUnheard = true;
                }

                return;
            }

            // Compiles the mixer before the device waits for it.
            ahead.Fill(new SoundMixer(), new float[64]);
            stream = LoadStream();
            Raylib.SetAudioStreamCallback(stream, &Fill);
            Raylib.PlayAudioStream(stream);
            Raylib.SetAudioStreamBufferSizeDefault(SoundAhead.Frames);
            bridge = LoadStream();
            isOpen = true;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException or BadImageFormatException)
        {
            Log.Warning($"The sound device cannot be opened, the game plays in silence: {error.Message}");
        }
    }

    private static AudioStream LoadStream()
    {
        AudioStream loaded = Raylib.LoadAudioStream(SoundClip.Rate, 32, 2);
        Raylib.SetAudioStreamVolume(loaded, 1f / MiddleLevel);
        return loaded;
    }

    /// <summary>Linux's sound libraries write a page of errors when asked for a device that is not there.</summary>
    private static bool MayHaveDevice()
    {
        if (!OperatingSystem.IsLinux())
        {
            return true;
        }

        var runtime = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR");
        return Environment.GetEnvironmentVariable("PULSE_SERVER") != null
            || Environment.GetEnvironmentVariable("ALSA_CONFIG_PATH") != null
            || (runtime != null && File.Exists(Path.Combine(runtime, "pulse", "native")))
            || (Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any());
    }

    /// <summary>Called by the device on its own thread, some hundred times a second.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Fill(void* buffer, uint frames)
    {
        var block = new Span<float>(buffer, (int)frames * 2);
        if (connected is { } mixer)
        {
            ahead.Fill(mixer, block);
        }
        else
        {
            block.Clear();
        }
    }
}
