/*
 * Plays a steady tone through a real audio device and compares what the device is given with what
 * the mixer should make. The constructor points the sound library to a silent device before
 * anything opens one, and a callback on the mixed output notes the level while the test waits for
 * it. The test is skipped where that library cannot be loaded.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine.Tests.Sound;

public sealed partial class SoundDeviceTests : IDisposable
{
    private const string Settings = "ALSA_CONFIG_PATH";

    /// <summary>
    /// The audio thread writes it in Listen and the test's thread polls it, so it has to be
    /// volatile.
    /// </summary>
    private static volatile float heard;

    private readonly string silentDevice = Path.GetTempFileName();

    /// <summary>Most machines that run tests have no sound card, so one is pretended.</summary>
    public SoundDeviceTests()
    {
        File.WriteAllText(silentDevice, "pcm.!default { type null }");
        Environment.SetEnvironmentVariable(Settings, silentDevice);
        // On Unix, .NET keeps its own copy of the environment, so the call above does not reach
        // native code. The sound library only sees what setenv has written.
        _ = SetNativeVariable(Settings, silentDevice, 1);
    }

    public void Dispose()
    {
        Raylib.CloseAudioDevice(); // The pretended one takes sound as fast as it can be made.
        File.Delete(silentDevice);
    }

    [SoundLibraryFact]
    public unsafe void The_device_plays_the_mix_as_loud_as_it_was_made()
    {
        using var run = new Run(new RunSettings { Headless = false });
        short[] steady = [.. Enumerable.Repeat((short)16384, SoundClip.Rate)];
        SoundSource source = new SceneObject("source").Add<SoundSource>();
        source.Clip = new SoundClip("steady", new SoundTracks(SoundTracks.PackTakes(1, steady)));
        // The loop keeps the level up however long the device takes to get ready.
        source.Loop = true;
        source.Play();

        Await(() => Raylib.IsAudioDeviceReady());
        Raylib.AttachAudioMixedProcessor(&Listen);
        Await(() => heard > 0.1f);
        Thread.Sleep(100);
        // From here on nothing writes the level any more, so the comparison sees a settled value.
        Raylib.DetachAudioMixedProcessor(&Listen);

        // 16384 is half of full scale, 32768, so half of the headroom must arrive.
        Assert.Equal(SoundMixer.Headroom / 2, heard, 0.002f);
    }

    private static void Await(Func<bool> what)
    {
        long start = Stopwatch.GetTimestamp();
        while (!what())
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 30, "The device keeps silent.");
            Thread.Sleep(10);
        }
    }

    /// <summary>
    /// Native code calls this through a plain function pointer, so it has to be static and may not
    /// let an exception out.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Listen(void* buffer, uint frames) => heard = ((float*)buffer)[0];

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetNativeVariable(string name, string value, int overwrites);

    private sealed class SoundLibraryFactAttribute : FactAttribute
    {
        public SoundLibraryFactAttribute() =>
            Skip =
                OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out _)
                    ? null!
                    : "Only Linux's sound library can pretend a device.";
    }
}
