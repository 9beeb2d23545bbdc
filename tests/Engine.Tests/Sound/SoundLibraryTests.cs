using SableFen.Art.Sound;
using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;
using Xunit.Abstractions;

namespace SableFen.Engine.Tests.Sound;

/// <summary>Nobody can listen to two hundred sounds after every change. Numbers can.</summary>
public sealed class SoundLibraryTests(ITestOutputHelper output)
{
    /// <summary>Where each family stands in the mix: loudness of the loudest 0.4 s, in LUFS.</summary>
    private static readonly (string Path, double Softest, double Loudest)[] Places =
    [
        ("Sound/Interface/", -35, -24.5),
        ("Sound/GunSounds/Guns_", -30.5, -17),
        ("Sound/GunSounds/", -32, -28),
        ("Sound/Impacts/", -35.5, -30.5),
        ("Sound/World/", -33, -14.5),
        ("Sound/Powers/", -26, -19),
        ("Sound/Zombies/", -32, -22),
        ("Sound/Bosses/", -25, -20),
        ("Sound/Player/", -30, -23),
        ("Sound/Places/", -35, -29),
        ("Sound/Music/", -25.5, -13),
    ];

    [Fact]
    public void Every_sound_is_clean_and_has_its_place_in_the_mix()
    {
        var faults = SoundLibrary.Paths.AsParallel().SelectMany(FaultsOf).ToArray();
        foreach (string fault in faults)
        {
            output.WriteLine(fault);
        }

        Assert.Empty(faults);
    }

    private static IEnumerable<string> FaultsOf(string path)
    {
        SoundTracks tracks = SoundLibrary.Find(path)!.Load();
        Signal[] channels = [.. Enumerable.Range(0, tracks.Channels).Select(channel => Channel(tracks, channel))];
        bool loops =
            path is "Sound/Music/NightMap" or "Sound/Music/Battle" || path.StartsWith("Sound/Places/", StringComparison.Ordinal);
        if (
            !loops
            && Enumerable
                .Range(0, tracks.Count)
                .Any(track => Math.Max(Math.Abs((int)tracks[track][0]), Math.Abs((int)tracks[track][^1])) > 32)
        )
        {
            yield return $"{path} clicks at its beginning or end.";
        }

        if (TruePeak.Decibels(channels) > -1)
        {
            yield return $"{path} clips: {TruePeak.Decibels(channels):0.0} dB.";
        }

        if (channels.Max(channel => Math.Abs(channel.Samples.Average())) > 0.001f)
        {
            yield return $"{path} pushes the loudspeaker to one side.";
        }

        double loudness = Loudness.Measure(channels).Loudest;
        var place = Places.First(place => path.StartsWith(place.Path, StringComparison.Ordinal));
        if (loudness < place.Softest || loudness > place.Loudest)
        {
            yield return $"{path} is too soft or too loud: {loudness:0.0} LUFS.";
        }
    }

    /// <summary>Layers are judged together; takes one after the other, with silence between them.</summary>
    private static Signal Channel(SoundTracks tracks, int channel)
    {
        var whole = new Signal(0.0);
        for (int track = 0; track < tracks.Count; track++)
        {
            ReadOnlySpan<short> samples = tracks[track];
            var signal = new Signal(new float[samples.Length / tracks.Channels]);
            for (int i = 0; i < signal.Length; i++)
            {
                signal.Samples[i] = samples[(i * tracks.Channels) + channel] / 32768f;
            }

            whole.Add(signal, tracks.IsLayered || track == 0 ? 0 : whole.Seconds + 0.5);
        }

        return whole;
    }
}
