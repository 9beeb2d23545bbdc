/*
 * Measures the finished sounds of the game and fails when one leaves the limits set for it. Clips
 * are found by path and loaded, then turned into signals whose loudness, peaks, spectrum or steps
 * between samples are compared. Channel joins the takes or layers of a clip into one signal for
 * the tests that judge it whole, while AddOctaves supplies the spectra by which sounds are told
 * apart. Some limits are absolute, such as those of loudness, and others compare a sound with
 * itself or with another.
 */
using SableFen.Art.Sound;
using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Weapons;
using Xunit.Abstractions;

namespace SableFen.Engine.Tests.Sound;

/// <summary>Nobody can listen to two hundred sounds after every change. Numbers can.</summary>
public sealed class SoundLibraryTests(ITestOutputHelper output)
{
    /// <summary>Where each family stands in the mix: loudness of the loudest 0.4 s, in LUFS.</summary>
    private static readonly (string Path, double Softest, double Loudest)[] Places =
    [
        ("Sound/Interface/Headshot", -22, -20),
        ("Sound/Interface/", -35, -24.5),
        ("Sound/GunSounds/Guns_", -30.5, -17),
        ("Sound/GunSounds/", -32, -28),
        ("Sound/Impacts/Shell", -42, -40),
        ("Sound/Impacts/", -35.5, -28),
        ("Sound/World/", -33, -14.5),
        ("Sound/Powers/", -26, -19),
        ("Sound/Zombies/", -32, -14.5),
        ("Sound/Bosses/", -25, -20),
        ("Sound/Player/", -30, -21),
        ("Sound/Places/Harbour", -27, -20),
        ("Sound/Places/", -35, -29),
        ("Sound/Music/Battle/", -29.5, -20),
        ("Sound/Music/", -25.5, -12),
    ];

    [Fact]
    public void Every_sound_is_clean_and_has_its_place_in_the_mix()
    {
        // All faults are gathered and printed before the assertion, so one run shows the whole
        // list. The parallel query does not keep the order of the paths.
        var faults = SoundLibrary.Paths.AsParallel().SelectMany(FaultsOf).ToArray();
        foreach (string fault in faults)
        {
            output.WriteLine(fault);
        }

        Assert.Empty(faults);
    }

    [Theory]
    [InlineData("Sound/GunSounds/", "_Shoot_0001")]
    [InlineData("Sound/Player/Hurt", "")]
    public void No_two_of_a_family_sound_alike(string begin, string end)
    {
        (string Path, double[] Heard)[] sounds =
        [
            .. SoundLibrary
                .Paths.Where(path =>
                    path.StartsWith(begin, StringComparison.Ordinal) && path.EndsWith(end, StringComparison.Ordinal)
                )
                .Select(path => (path, Fingerprint(SoundLibrary.Find(path)!.Load()))),
        ];
        // Skipping up to and including the first sound gives each pair once and none with itself:
        // four sounds make six pairs. The distance is the root of the mean squared difference, so
        // it stays in dB.
        var pairs =
            from first in sounds
            from second in sounds.SkipWhile(sound => sound.Path != first.Path).Skip(1)
            select (first, second, Distance: Math.Sqrt(first.Heard.Zip(second.Heard, (a, b) => (a - b) * (a - b)).Average()));
        // With fewer than two matching sounds there is no closest pair, and the test fails on the
        // next line instead of passing unseen.
        var closest = pairs.MinBy(pair => pair.Distance);
        output.WriteLine($"{closest.first.Path} and {closest.second.Path}: {closest.Distance:0.0} dB");
        Assert.True(closest.Distance > 3.5);
    }

    /// <summary>The shot covers the knock of its own hit. What says that it was in vain has to outlast it.</summary>
    [Theory]
    [InlineData("M1911")]
    [InlineData("MP5")]
    public void A_hit_in_vain_is_heard_behind_the_shot(string gun)
    {
        double shot = Afterwards($"Sound/GunSounds/Guns_{gun}_Shoot_0001"),
            vain = Afterwards("Sound/Impacts/Protected");
        // Three dB more means about twice the power. The powers are not scaled to any unit, which
        // does not matter as only their difference counts.
        Assert.True(vain > shot + 3, $"{vain:0.0} dB behind {shot:0.0} dB");

        static double Afterwards(string path)
        {
            var octaves = new double[8];
            AddOctaves(SoundLibrary.Find(path)!.Load()[0], 0.05, 0.1, octaves);
            return 10 * Math.Log10(octaves[3] + octaves[4]); // 500 to 2000 Hz, where the ear is keen and shots are short.
        }
    }

    [Fact]
    public void A_reload_is_heard_to_its_last_clack()
    {
        // The hands are free a little before their clip ends, and what still sounds then is cut off.
        const float free = 0.2f;
        // A gun that reloads in 2 s may therefore sound for 1.8 s at most.
        Assert.All(Guns.All, gun => Assert.InRange(Tracks(gun, "Reload").Length, 0.4f, gun.ReloadTime - free));
    }

    [Fact]
    public void A_held_gun_sounds_without_a_gap()
    {
        var held = Guns.All.Where(gun => gun.Sounds.Any(sound => sound.IsHeld)).ToArray();
        // Without a held gun the loop below would pass without having checked anything.
        Assert.NotEmpty(held);
        foreach (GunDesign gun in held)
        {
            Signal once = Channel(Tracks(gun, "Shoot"), 0);
            // The second copy starts where the first one ends, as when the trigger stays down, so
            // the seam lies in the middle.
            Signal twice = once.Copy().Add(once, once.Seconds);
            const int moment = Signal.Rate / 100;
            double[] levels = [.. twice.Samples.Chunk(moment).Select(part => Math.Sqrt(part.Average(sample => sample * sample)))];
            // A moment is 10 ms. One that falls to a quarter of the average level, 12 dB down,
            // counts as a hole.
            Assert.True(levels.Min() > levels.Average() / 4, $"{gun.Name} has a hole.");
            float[] steps = [.. twice.Samples.Zip(twice.Samples.Skip(1), (a, b) => Math.Abs(b - a))];
            // The step at once.Length - 1 leads from the last sample of the first copy to the
            // first of the second. It may be no larger than the largest step within one copy.
            Assert.True(steps[once.Length - 1] <= steps[..(once.Length - 1)].Max(), $"{gun.Name} clicks.");
        }
    }

    /// <summary>The game's thread asks when it leaves one for the other.</summary>
    [Theory]
    [InlineData("Sound/Music/NightMap", 160f)]
    [InlineData("Sound/Music/Battle", 240f)]
    public void A_piece_of_music_tells_its_length_before_it_is_loaded(string path, float length)
    {
        using var run = new Run();
        SoundOutput.Mixer = new SoundMixer();
        SoundClip music = SoundLibrary.Find(path)!;
        // Letting go of the samples makes sure that the length does not come from an earlier load.
        music.Release();
        Assert.Equal(length, music.LengthSoFar);
    }

    [Fact]
    public void The_battles_music_takes_four_minutes_of_parts_that_differ()
    {
        SoundTracks music = SoundLibrary.Find("Sound/Music/Battle")!.Load();
        Assert.Equal(240f, music.Length);
        for (int layer = 0; layer < music.Layers; layer++)
        {
            Signal heard = music.Layer(layer, 0);
            // Sections are told apart by the sum of their absolute samples, so two with equal sums
            // count as one. The cast to int is needed because Math.Abs throws for the lowest
            // short, and the sum is long so that it does not overflow.
            int different = Enumerable
                .Range(0, music.Steps)
                .DistinctBy(step => music.Section(layer, step).ToArray().Sum(sample => (long)Math.Abs((int)sample)))
                .Count();
            Assert.InRange(different, 6, music.Steps);

            // Drums begin sections, so a step within the music may be high. It is none when it is no higher than others around it.
            for (int seam = 0; seam < heard.Length; seam += music.SectionLength)
            {
                // Takes the steps from one second before the seam to one second after it, so the
                // step onto the first sample of the section stands at index Signal.Rate. Indices
                // wrap around the piece: at seam 0 that step leads from the very last sample to
                // the first, which tests the loop as well.
                float[] steps =
                [
                    .. Enumerable
                        .Range(seam - Signal.Rate, 2 * Signal.Rate)
                        .Select(i => (i + heard.Length) % heard.Length)
                        .Select(i => Math.Abs(heard.Samples[i] - heard.Samples[(i + heard.Length - 1) % heard.Length])),
                ];
                Assert.True(steps[Signal.Rate] <= steps.Max() / 2, $"Layer {layer} clicks after {seam / Signal.Rate} s.");
            }
        }
    }

    /// <summary>While nothing threatens, the player hears no more than its first layer.</summary>
    [Theory]
    [InlineData("Sound/Music/Battle")]
    [InlineData("Sound/Music/NightMap")]
    public void The_music_never_stops(string path)
    {
        const double step = 0.1,
            longest = 0.5,
            decibelsBelow = 18;
        SoundTracks music = SoundLibrary.Find(path)!.Load();
        // Music without layers is judged by its first take.
        Signal calmest = music.Layers > 0 ? music.Layer(0, 0) : music.Take(0, 0);
        // Each level is the mean power of a tenth of a second. The tiny addend keeps the logarithm
        // finite: pure silence gives -120 dB.
        double[] levels =
        [
            .. calmest
                .Samples.Chunk((int)(Signal.Rate * step))
                .Select(part => 10 * Math.Log10(part.Average(sample => (double)sample * sample) + 1e-12)),
        ];
        // The limit hangs on the median, so a few very loud or very quiet moments do not move it.
        double least = levels.Order().ElementAt(levels.Length / 2) - decibelsBelow;
        double silent = 0;
        for (int i = 0; i < levels.Length; i++)
        {
            // Only quiet moments in a row add up. Five of them make 0.5 s and still pass; the
            // sixth fails.
            silent = levels[i] < least ? silent + step : 0;
            Assert.True(silent <= longest, $"It has stopped after {i * step:0.0} s.");
        }
    }

    [Fact]
    public void Head_shots_ring_with_four_notes_of_one_chord()
    {
        SoundTracks pings = SoundLibrary.Find("Sound/Interface/Headshot")!.Load();
        int[] notes = [.. Enumerable.Range(0, pings.Count).Select(take => NoteOf(pings.Take(take, 0)))];
        output.WriteLine(string.Join(' ', notes));
        // Four different notes out of three names mean that at least one name occurs in two
        // octaves.
        Assert.Equal(4, notes.Distinct().Count());
        Assert.All(notes, note => Assert.Contains(note % 12, new[] { 2, 5, 9 })); // D, F, A
    }

    [Fact]
    public void Deep_sounds_are_heard_on_small_loudspeakers()
    {
        const double effect = 7.5,
            music = 11;
        // The layers of this piece are judged one by one, and with a looser limit than effects,
        // since any of them may lose more without the music being lost.
        SoundTracks layers = SoundLibrary.Find("Sound/Music/Battle")!.Load();
        IEnumerable<string> effects = SoundLibrary.Paths.Where(path => !path.Contains("/Music/") && !path.Contains("/Places/"));
        (string Name, Signal Heard, double Most)[] sounds =
        [
            .. effects.Select(path => (path, Channel(SoundLibrary.Find(path)!.Load(), 0), effect)),
            .. Enumerable.Range(0, layers.Layers).Select(layer => ($"Layer {layer}", layers.Layer(layer, 0), music)),
        ];
        // Assert.All passes on an empty list, so this makes sure that there is something to judge.
        Assert.True(sounds.Length > 8);
        Assert.All(sounds, sound =>
        {
            // The loss is the loudness of the sound less that of a copy which went through a 250
            // Hz high pass twice. A sound that lies wholly above that loses almost nothing.
            double lost = LostOnSmallLoudspeakers(sound.Heard);
            output.WriteLine($"{sound.Name}: {lost:0.0} dB");
            Assert.True(lost < sound.Most, $"{sound.Name} loses {lost:0.0} dB.");
        });
    }

    /// <summary>The strongest from E5 to A6, counted in half steps as a keyboard does.</summary>
    private static int NoteOf(Signal ping)
    {
        const int size = 32768;
        var (real, imaginary) = (new float[size], new float[size]);
        // A shorter ping is followed by zeros, a longer one is cut off.
        ping.Samples.AsSpan(0, Math.Min(size, ping.Length)).CopyTo(real);
        new Fft(size).Forward(real, imaginary);
        double Hertz(int bin) => (double)bin * Signal.Rate / size;
        int strongest = Enumerable
            .Range(1, size / 2)
            .Where(bin => Hertz(bin) is > 640 and < 1800)
            .MaxBy(bin => (real[bin] * real[bin]) + (imaginary[bin] * imaginary[bin]));
        // A4 at 440 Hz is note 69, and an octave has twelve half steps. So 880 Hz gives 69 + 12 =
        // 81, and 81 % 12 = 9 is an A. Rounding absorbs what the width of a bin and a slight
        // detuning add.
        return (int)Math.Round(69 + (12 * Math.Log2(Hertz(strongest) / 440)));
    }

    /// <summary>In dB. Those of a laptop play next to nothing below 250 Hz.</summary>
    private static double LostOnSmallLoudspeakers(Signal sound) =>
        Loudness.Measure(sound).Loudest - Loudness.Measure(sound.Copy().HighPass(250).HighPass(250)).Loudest;

    private static SoundTracks Tracks(GunDesign gun, string what) =>
        SoundLibrary.Find($"Sound/GunSounds/Guns_{gun.Name}_{what}_0001")!.Load();

    /// <summary>What an ear knows a short sound by: how its strength is spread over octaves and moments, in dB.</summary>
    private static double[] Fingerprint(SoundTracks takes)
    {
        // Adding this to a share of the strongest power keeps the logarithm above about -45 dB.
        // Parts too weak to matter then look alike instead of dominating the distance.
        const double floor = 3e-5;
        // Six edges make five moments, short at the attack and longer towards the end. With eight
        // octaves each, a fingerprint has 40 values.
        double[] moments = [0, 0.012, 0.04, 0.1, 0.22, 0.5];
        var sum = new double[(moments.Length - 1) * 8];
        for (int take = 0; take < takes.Count; take++)
        {
            var powers = new double[sum.Length];
            for (int moment = 0; moment < moments.Length - 1; moment++)
            {
                AddOctaves(takes[take], moments[moment], moments[moment + 1], powers.AsSpan(moment * 8, 8));
            }

            double whole = powers.Sum();
            // Each take is divided by its own power first, so a loud take weighs no more than a
            // soft one. This needs some power in every take.
            sum = [.. sum.Zip(powers, (total, power) => total + (power / whole))];
        }

        // Measured against the strongest field, the result does not depend on how loud the sound
        // is.
        return [.. sum.Select(power => 10 * Math.Log10((power / sum.Max()) + floor))];
    }

    /// <summary>From 63 Hz up.</summary>
    private static void AddOctaves(ReadOnlySpan<short> samples, double from, double to, Span<double> octaves)
    {
        const int size = 32768;
        // The window from start to end must fit into this size. What lies behind the end of the
        // sound stays zero, so a moment after it adds no power.
        var real = new float[size];
        int start = (int)(from * Signal.Rate);
        for (int i = start; i < Math.Min(samples.Length, (int)(to * Signal.Rate)); i++)
        {
            real[i - start] = samples[i];
        }

        var imaginary = new float[size];
        new Fft(size).Forward(real, imaginary);
        // Bin 0 is left out because its logarithm would be infinite, and the upper half because it
        // mirrors the lower one for real input.
        for (int i = 1; i < size / 2; i++)
        {
            // 1000 Hz gives log2(15.9) = 3.99 and so octave 3. Floor matters below 63 Hz: 50 Hz
            // gives -0.33, which a plain cast would turn into octave 0 instead of -1.
            int octave = (int)Math.Floor(Math.Log2((double)i * Signal.Rate / size / 63));
            if (octave >= 0 && octave < octaves.Length)
            {
                // Powers are added to what is there, so the caller has to hand over a cleared
                // span.
                octaves[octave] += (real[i] * real[i]) + (imaginary[i] * imaginary[i]);
            }
        }
    }

    /// <summary>
    /// Yields one line for each fault, or none for a sound that passes; one sound can have several.
    /// </summary>
    private static IEnumerable<string> FaultsOf(string path)
    {
        SoundTracks tracks = SoundLibrary.Find(path)!.Load();
        Signal[] channels = [.. Enumerable.Range(0, tracks.Channels).Select(channel => Channel(tracks, channel))];
        // These run on from their end into their beginning, so they need not start and end near
        // silence.
        bool loops =
            path.StartsWith("Sound/Music/Battle", StringComparison.Ordinal)
            || path is "Sound/Music/NightMap" or "Sound/GunSounds/Guns_FlameThrower_Shoot_0001"
            || path.StartsWith("Sound/Places/", StringComparison.Ordinal);
        // 32 of 32768 is about -60 dB. The casts to int keep Math.Abs from throwing at the lowest
        // short.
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

        // The mean of a channel is its constant offset, here limited to a thousandth of full
        // scale.
        if (channels.Max(channel => Math.Abs(channel.Samples.Average())) > 0.001f)
        {
            yield return $"{path} pushes the loudspeaker to one side.";
        }

        double loudness = Loudness.Measure(channels).Loudest;
        // The first matching prefix wins, so narrow ones must stand before the wide ones that
        // contain them: the head shot before the rest of the interface. A path that matches none
        // throws, so a new family needs an entry of its own.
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
        for (int layer = 0; layer < tracks.Layers; layer++)
        {
            // Without an offset the layers all start at the beginning and sound together.
            whole.Add(tracks.Layer(layer, channel));
        }

        for (int take = 0; take < tracks.Count && tracks.Layers == 0; take++)
        {
            // Takes of 1 s begin at 0, 1.5 and 3 s. The gap is longer than the 0.4 s over which
            // loudness is judged, so no such window spans two takes.
            whole.Add(tracks.Take(take, channel), take == 0 ? 0 : whole.Seconds + 0.5);
        }

        return whole;
    }
}
