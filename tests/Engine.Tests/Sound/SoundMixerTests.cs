/*
 * Drives an offline mixer block by block on the test's own thread and checks the samples it
 * returns. Tests set up sources, mostly with Play, and then call Render, which moves the mixer's
 * time on by as much as it renders and returns interleaved stereo. Sounds are mostly steady
 * levels, so that a gap, a click or a wrong gain can be read from single samples. Sources reach
 * the mixer through the shared SoundOutput.Mixer, which has to be set before any of them plays.
 */
using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;

namespace SableFen.Engine.Tests.Sound;

public sealed class SoundMixerTests : IDisposable
{
    private readonly Run run = new();
    private readonly SoundMixer mixer = new(isOffline: true);

    /// <summary>
    /// Field initialisers run before this body, so the run exists by now and this mixer replaces
    /// whichever was set before.
    /// </summary>
    public SoundMixerTests() => SoundOutput.Mixer = mixer;

    public void Dispose() => run.Dispose();

    [Fact]
    public void However_much_sounds_at_once_the_sum_never_clips()
    {
        var noise = new Random(1);
        short[] samples = [.. Enumerable.Range(0, SoundClip.Rate).Select(_ => (short)noise.Next(-32000, 32000))];
        for (int i = 0; i < 12; i++)
        {
            // The helper has started the source already; this second Play, before anything is
            // rendered, sets a start of its own for each, 30 ms apart.
            Play(SoundTracks.PackTakes(1, samples)).Play(i * 0.03f);
        }

        // The lower limit matters too: a mixer that merely turned everything down would also never
        // clip.
        Assert.InRange(Render(1.2f).Max(Math.Abs), 0.6f, 0.9f);
    }

    [Fact]
    public void The_curve_between_the_samples_does_not_clip_either()
    {
        // A quarter of the rate, between its zeros and its peaks: every sample stands 3 dB below the curve.
        short[] tone = [.. Enumerable.Range(0, SoundClip.Rate).Select(i => (short)(i % 4 < 2 ? 23000 : -23000))];
        for (int i = 0; i < 3; i++)
        {
            Play(SoundTracks.PackTakes(1, tone)).Play();
        }

        float[] heard = Render(0.5f);
        // Only the left samples are taken, because the two interleaved channels together are not
        // one curve.
        Assert.InRange(TruePeak.Decibels(new Signal([.. heard.Where((_, i) => i % 2 == 0)])), -3, 0);
    }

    [Fact]
    public void A_sound_starts_at_full_level_and_stops_without_a_click()
    {
        SoundSource source = Play(Steady(seconds: 1));
        source.Play(0.1f);
        float[] start = Render(0.2f);
        int first = Array.FindIndex(start, sample => sample != 0);
        // Halving the index turns samples into frames. 0.1 s is 4410 frames, and the start may
        // come up to 64 frames late.
        Assert.InRange(first / 2, 4410, 4410 + 64);
        // The first sample heard is as loud as the one 1000 frames later, so nothing fades in.
        Assert.Equal(start[first + 2000], start[first], 0.001f);

        source.Stop();
        float[] end = Render(0.2f);
        Assert.True(LargestStep(end) < 0.01f);
        Assert.Equal(0, end[^1]);
    }

    [Fact]
    public void A_sound_dies_away_while_its_source_plays_another()
    {
        SoundSource source = Play(Steady(seconds: 4));
        float full = Render(0.1f)[^1];
        source.Stop(fadeSeconds: 1);
        // The new voice is silent, so what is heard belongs to the old one. That one must keep the
        // volume it had when it was stopped.
        source.Volume = 0;
        source.Play();
        // These are the levels 0.3, 0.6, 0.9 and 1.2 s after the stop. The last lies behind the
        // fade of 1 s and has to be exactly zero, while the clip itself would still go on.
        float[] levels = [.. Enumerable.Range(0, 4).Select(_ => Render(0.3f)[^1] / full)];
        Assert.InRange(levels[0], 0.02f, 0.2f);
        Assert.InRange(levels[1], 0.001f, 0.02f);
        Assert.Equal(0, levels[3]);
    }

    [Fact]
    public void A_loop_has_no_gap_and_a_one_shot_ends()
    {
        Play(Steady(seconds: 0.1), loop: true);
        Play(Steady(seconds: 0.1));
        float both = Render(0.05f)[^1];
        // Passes the end of the one-shot, so that its fall is not taken for a gap in the loop.
        Render(0.1f);
        float[] later = Render(0.5f);
        Assert.Equal(both / 2, later[^1], 0.001f);
        // Half a second holds about five rounds of the loop, so its seam is tested several times.
        Assert.True(LargestStep(later) < 0.001f);
    }

    [Fact]
    public void Layers_stay_together_and_join_by_intensity()
    {
        short[] layer = [.. Enumerable.Repeat((short)6000, SoundClip.Rate * 2)];
        SoundSource source = Play(
            SoundTracks.PackMusic(
                2,
                SoundClip.Rate,
                [
                    [0],
                    [0],
                    [0],
                ],
                [layer]
            ),
            loop: true
        );
        float[] heard =
        [
            .. new[] { 0, 0.5f, 1 }.Select(intensity =>
            {
                source.Intensity = intensity;
                // Only the last sample counts, which leaves 0.3 s for the layers to fade in.
                return Render(0.3f)[^1];
            }),
        ];

        // All are equally loud. Only their samples grow here: those of real layers differ, so that powers add up.
        Assert.Equal(heard[0] * MathF.Sqrt(2), heard[1], 0.01f);
        // With three layers each one is turned down to 1/√3, so three equal samples add up to 3/√3
        // = √3 times a single layer.
        Assert.Equal(heard[0] * MathF.Sqrt(3), heard[2], 0.01f);
    }

    [Fact]
    public void Sections_follow_their_score_and_ring_on_over_the_next()
    {
        const int length = 1000,
            ring = 300;
        // A section holds its own length and then a tail that sounds over the beginning of the
        // next.
        short[] Section(short level, short rest) => [.. Enumerable.Repeat(level, length), .. Enumerable.Repeat(rest, ring)];
        SoundSource source = Play(
            SoundTracks.PackMusic(
                1,
                length,
                [
                    [0, 1, 0],
                ],
                [Section(1000, 100), Section(2000, 200)]
            ),
            loop: true
        );
        float[] heard = [.. Render(0.15f).Where((_, i) => i % 2 == 0).Skip(64)];
        float unit = heard[500];
        // Read every half section, 150 frames in, which is the middle of the ring. The third value
        // is section 1 over the ring of section 0: 2 + 0.1. The fifth is 1 + 0.2. The seventh is
        // 1.1 because the piece has started again and the last step rings over it. The very first
        // has nothing before it and is 1.
        float[] expected = [1, 1, 2.1f, 2, 1.2f, 1, 1.1f, 1, 2.1f, 2];
        Assert.All(expected.Index(), at => Assert.Equal(at.Item, heard[(at.Index * length / 2) + 150] / unit, 0.01f));

        source.Stop();
        Render(0.1f);
        source.Play(fromSeconds: (float)length / SoundClip.Rate);
        // Started at the second step, the music must include the ring of the first, although that
        // was not played. The 220 frames rendered end within the ring of 300.
        Assert.Equal(2.1f, Render(0.005f)[^1] / unit, 0.01f);
    }

    /// <summary>It is kept at half the rate, and says the opposite of what the other one says.</summary>
    [Fact]
    public void Music_joins_other_music_in_the_same_bar()
    {
        const int length = 4000;
        int[][] score =
        [
            [0, 1],
        ];
        short[] Steady(int samples, short level) => [.. Enumerable.Repeat(level, samples)];
        SoundSource leader = Play(
            SoundTracks.PackMusic(1, length, score, [Steady(length, 8000), Steady(length, -8000)]),
            loop: true
        );
        // 0.25 s is 11025 frames, so the leader is in its second round when the other joins, 3025
        // frames into the first section.
        Assert.True(Render(0.25f).Max(Math.Abs) > 0.1f);
        SoundSource joins = new SceneObject("joins").Add<SoundSource>();
        joins.Clip = new SoundClip(
            "joins",
            new SoundTracks(
                SoundTracks.PackMusic(
                    1,
                    length,
                    score,
                    [Steady(length / 2, -8000), Steady(length / 2, 8000)],
                    [SoundClip.Rate / 2]
                )
            )
        );
        joins.Clip.Load();
        (joins.Follows, joins.Loop) = (leader, true);
        joins.Play();
        // The follower has to keep pace with the leader's pitch as well; its own is not touched.
        leader.Pitch = 0.8f;
        Render(0.1f);
        // Where both are at the same place, their opposite levels cancel to zero. Any lag would
        // leave a loud stretch at each change of section.
        int together = Render(1f).Count(sample => Math.Abs(sample) < 0.001f);
        Assert.InRange(together, 0.98 * 2 * SoundClip.Rate, 2 * SoundClip.Rate);

        leader.Stop();
        Render(0.1f);
        // With the leader gone, the follower alone would be heard at full level, so silence means
        // that it has stopped too.
        Assert.Equal(0f, Render(0.1f).Max(Math.Abs), 0.001f);
    }

    /// <summary>The game's thread starts both while the audio thread is at another voice. They get voices that played music before.</summary>
    [Fact]
    public void Music_that_starts_while_a_block_is_mixed_begins_with_its_first_bar()
    {
        const int length = 4000;
        byte[] piece = SoundTracks.PackMusic(
            1,
            length,
            [
                [0, 1],
            ],
            [
                [.. Enumerable.Repeat((short)8000, length)],
                [.. Enumerable.Repeat((short)-8000, length)],
            ]
        );
        SoundSource before = Play(Steady(seconds: 1), loop: true),
            leader = Play(piece, loop: true),
            follower = Play(piece, loop: true);
        // Stops 400 frames into the second section, so that a voice that kept its old place would
        // begin with negative samples.
        Render(1.1f * length / SoundClip.Rate);
        leader.Stop();
        follower.Stop();
        Render(0.1f);

        follower.Follows = leader;
        float heard = 0;
        bool isStarted = false;
        // The event comes in the middle of a block, which stands in for another thread starting
        // music just then. The flag makes it happen only once.
        mixer.VoiceMixed += (clip, samples) =>
        {
            heard = clip == follower.Clip ? samples[^1] : heard;
            if (clip == before.Clip && !isStarted)
            {
                isStarted = true;
                leader.Play();
                follower.Play();
            }
        };
        Render(0.005f);
        // The first section is positive and the second negative, so the sign tells which one was
        // played. Zero would mean that the follower was not mixed at all.
        Assert.InRange(heard, 0.1f, 0.2f);
    }

    /// <summary>On a busy machine its samples may come seconds later.</summary>
    [Fact]
    public void Whoever_plays_a_sound_does_not_wait_for_it()
    {
        using var comes = new ManualResetEventSlim();
        var clip = new SoundClip("test", () =>
        {
            // The limit lets the loader end even if the test fails before it sets the event.
            comes.Wait(TimeSpan.FromSeconds(10));
            return new SoundTracks(Steady(seconds: 0.1));
        });
        SoundSource source = new SceneObject("source").Add<SoundSource>();
        source.Clip = clip;
        source.Play();
        run.StepFor(1f);
        Assert.Equal((true, 0f), (source.IsPlaying, clip.LengthSoFar));
        Assert.False(comes.IsSet);

        comes.Set();
        clip.Load();
        // The second that went by counts as played. The clip lasts only 0.1 s, so it is over as
        // soon as its length is known.
        Assert.Equal((false, clip.Length), (source.IsPlaying, clip.LengthSoFar));
    }

    [Fact]
    public void A_released_sound_is_loaded_again_but_never_released_while_it_is_heard()
    {
        int loads = 0;
        var clip = new SoundClip("test", () =>
        {
            loads++;
            return new SoundTracks(Steady(seconds: 1));
        });
        SoundSource source = new SceneObject("source").Add<SoundSource>();
        source.Clip = clip;
        source.Play();
        Render(0.1f);
        clip.Release();
        // The voice still uses the samples, so the release must not silence it.
        Assert.NotEqual(0, Render(0.1f)[^1]);

        source.Stop();
        Render(0.1f);
        clip.Release();
        source.Play();
        Assert.NotEqual(0, Render(0.1f)[^1]);
        // One load for the first play and one after the second release. A third would mean that
        // the release during play had dropped the samples.
        Assert.Equal(2, loads);
    }

    /// <summary>By half, and they are back before the next breath.</summary>
    [Fact]
    public void Others_step_back_while_a_shot_sounds()
    {
        SoundSource other = Play(Steady(seconds: 2));
        float before = Render(0.1f)[^1];
        SoundSource shot = new SceneObject("shot").Add<SoundSource>();
        shot.Clip = new SoundClip("shot", new SoundTracks(Steady(seconds: 0.1)));
        shot.IsInFront = true;
        float heard = 0;
        // Keeps the last sample of the other voice alone; in the finished mix the shot would hide
        // how far it has stepped back.
        mixer.VoiceMixed += (clip, samples) => heard = clip == other.Clip ? samples[^1] : heard;
        shot.Play();
        Render(0.09f);
        // 90 ms into the shot the other must be down to about 0.4 of its level.
        Assert.InRange(heard / before, 0.38f, 0.42f);
        Render(0.7f);
        Assert.InRange(heard / before, 0.98f, 1f);
    }

    /// <summary>
    /// While there are others: a take has about nine, on bodies that are a little larger or smaller. Nothing is left out for want of a
    /// new one.
    /// </summary>
    [Theory]
    [InlineData(1, 4f)]
    [InlineData(6, 0.6f)]
    [InlineData(1, 0.33f)]
    public void A_cry_does_not_come_back_in_one_form_within_half_a_minute(int takes, float every)
    {
        const int speakers = 2;
        SoundSource source = new SceneObject("source").Add<SoundSource>();
        short[][] voices = [.. Enumerable.Range(0, takes * speakers).Select(_ => new short[100])];
        source.Clip = new SoundClip("cry", new SoundTracks(SoundTracks.PackSpeakers(1, speakers, voices)));
        (source.PitchVaries, source.Speaker) = (0.11f, 1);
        List<(double Time, TakeForm Form)> heard = [];
        double now = 0;
        mixer.VoiceMixed += (_, _) => { };
        mixer.VoiceBegan += (_, form) => heard.Add((now, form));
        int cries = 0;
        for (; now < 120; cries++, now += every)
        {
            // The pitch changes from cry to cry, 1, 1.03 and 1.06, so it alone must not count as a
            // new form for long.
            source.Pitch = 1f + (cries % 3 * 0.03f);
            source.Play();
            Render(every);
        }

        // Takes of the speakers alternate, so speaker 1 of 2 owns the odd ones.
        Assert.All(heard, cry => Assert.Equal((1, true), (cry.Form.Take % speakers, Math.Abs(cry.Form.Speed - 1.03) < 0.15)));
        // As many voices began as cries were asked for, so none was dropped, and all takes of this
        // speaker were used.
        Assert.Equal((cries, takes), (heard.Count, heard.DistinctBy(cry => cry.Form.Take).Count()));
        // Counts cries that had the same take at nearly the same speed, within 2 percent, less
        // than half a minute before. 29.9 keeps rounding of the times from deciding.
        int alike = heard.Count(cry =>
            heard.Exists(other =>
                other.Time < cry.Time
                && cry.Time - other.Time < 29.9
                && other.Form.Take == cry.Form.Take
                && Math.Abs((other.Form.Speed / cry.Form.Speed) - 1) < 0.02
            )
        );
        // Repeats must occur just when half a minute holds more cries than there are forms. One
        // take every 4 s: 7.5 against 9, none. Six every 0.6 s: 50 against 54, none. One every
        // 0.33 s: 91 against 9, so they must come.
        Assert.Equal(30 / every > takes * 9, alike > 0);
    }

    [Fact]
    public void The_audio_thread_makes_no_garbage()
    {
        SoundOutput.Room = new SoundRoom((0.05f, 1f, 0f));
        SoundSource source = Play(Steady(seconds: 5), loop: true);
        (source.Pitch, source.Room, source.Cutoff, source.PitchVaries) = (1.1f, 0.5f, 3000f, 0.1f);
        SoundSource later = new SceneObject("later").Add<SoundSource>();
        later.Clip = new SoundClip(
            "later",
            new SoundTracks(SoundTracks.PackTakes(1, [.. Enumerable.Repeat(new short[100], 40)]))
        );
        later.PitchVaries = 0.1f;
        // The measured blocks cover 1000 × 512 frames, about 11.6 s, so this voice begins among
        // them and its start is measured too.
        later.Play(delaySeconds: 1);
        float[] block = new float[1024];
        // Whatever is allocated once, at the first block, happens before counting begins.
        mixer.Render(block);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++)
        {
            mixer.Render(block);
        }

        // A collection that other tests cause counts what is left of this thread's allocation context, once: less than 8 kB.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 8 * 1024);
    }

    private static byte[] Steady(double seconds) =>
        SoundTracks.PackTakes(1, [.. Enumerable.Repeat((short)8000, (int)(seconds * SoundClip.Rate))]);

    /// <summary>
    /// Compares each sample with the one two places before, its neighbour in the same channel. A
    /// step between two calls of Render is not seen.
    /// </summary>
    private static float LargestStep(float[] samples) =>
        Enumerable.Range(2, samples.Length - 2).Max(i => Math.Abs(samples[i] - samples[i - 2]));

    private static SoundSource Play(byte[] tracks, bool loop = false)
    {
        SoundSource source = new SceneObject("source").Add<SoundSource>();
        source.Clip = new SoundClip("test", new SoundTracks(tracks));
        // Loading first puts the samples in place before the first block, so tests can rely on
        // exact times.
        source.Clip.Load();
        source.Loop = loop;
        source.Play();
        return source;
    }

    private float[] Render(float seconds)
    {
        // Frames are cut to a whole number before doubling, so the length stays even and both
        // channels are complete.
        float[] samples = new float[(int)(seconds * SoundClip.Rate) * 2];
        // The mixer goes on where the last block ended. 0.1 s is 8820 samples: eight blocks of
        // 1024 and one of 628.
        for (int start = 0; start < samples.Length; start += 1024)
        {
            mixer.Render(samples.AsSpan(start, Math.Min(1024, samples.Length - start)));
        }

        return samples;
    }
}
