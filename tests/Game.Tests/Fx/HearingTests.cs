/*
 * Renders sounds offline and measures how a voice at a given distance compares with the music and
 * with itself elsewhere. Listen puts a new mixer in place, starts the sound and collects the
 * output as one mono signal; Groan does this for the voice. LoudnessOf and Octaves turn such a
 * signal into decibels, and they filter copies, so one recording can be measured several times.
 */
using System.Numerics;
using SableFen.Art.Sound;
using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Fx;

/// <summary>Somebody comes from far away, and the mix is listened to.</summary>
public sealed class HearingTests : IDisposable
{
    private const string Voice = "Sound/Zombies/Appear";
    private const int Block = 490;

    /// <summary>
    /// Each value is twice the one before, so the bands lie an octave apart.
    /// </summary>
    private static readonly double[] octaves = [350, 700, 1400, 2800];

    private readonly Run run = new();
    private readonly ITestOutputHelper output;
    private readonly SoundManager sounds;

    public HearingTests(ITestOutputHelper output)
    {
        this.output = output;
        new SceneObject("System").Add<VSystem>();
        new SceneObject("Eye").Add<Camera>();
        sounds = SoundManager.instance;
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_walker_grows_louder_all_the_way_and_is_heard_under_the_music()
    {
        double[] music = Octaves(
            Listen(
                () =>
                {
                    SoundSource source = new SceneObject("Music").Add<SoundSource>();
                    source.Clip = SoundLibrary.Find("Sound/Music/Battle");
                    source.Intensity = 0.3f;
                    source.Play(fromSeconds: 30f);
                },
                seconds: 8f
            )
        );
        output.WriteLine("music " + string.Join(' ', music.Select(level => $"{level:0}")));
        // Lets the first distance pass the comparison, whatever its loudness.
        double last = double.NegativeInfinity;
        foreach (float distance in (float[])[40f, 25f, 20f, 15f, 10f, 7f, 4f, 2f])
        {
            Signal heard = Groan(distance);
            double loudness = LoudnessOf(heard),
                above = Octaves(heard).Zip(music, (voice, mask) => voice - mask).Max();
            output.WriteLine($"{distance, 3} m {loudness:0.0} LUFS, {above:0.0} dB over the music");
            Assert.True(loudness > last + 0.5, $"no louder at {distance} m");
            // At 40 and 25 m the music may cover the voice; from 20 m on it may not.
            Assert.True(above > -3 || distance > 20f, $"covered by the music at {distance} m");
            last = loudness;
        }

        Assert.InRange(last, -24, -19);
    }

    [Fact]
    public void Who_is_far_sounds_dull_and_who_cannot_be_seen_is_heard_best()
    {
        Signal near = Groan(2f),
            far = Groan(20f),
            unseen = Groan(-20f);
        Assert.InRange(LoudnessOf(unseen) - LoudnessOf(far), 2, 6);
        // Hiss is relative to the whole sound's own loudness, so a voice does not count as dull
        // just for being quiet.
        Assert.InRange(Hiss(near) - Hiss(far), 6, 20);
        Assert.InRange(Hiss(unseen) - Hiss(far), 2, 10);

        // What its highest tones have of it, in dB.
        static double Hiss(Signal heard) => LoudnessOf(heard.Copy().HighPass(4000).HighPass(4000)) - LoudnessOf(heard);
    }

    /// <summary>
    /// The signal is mono and serves as both channels.
    /// </summary>
    private static double LoudnessOf(Signal heard) => Loudness.Measure(heard, heard).Loudest;

    private Signal Groan(float ahead) =>
        Listen(() => sounds.PlayAt(new Vector3(0f, 0f, ahead), Voice, size: Hearing.Person), seconds: 2f);

    /// <summary>The first take: nobody who listens has heard another.</summary>
    private Signal Listen(Action play, float seconds)
    {
        // Swapped before the sound starts, so that the loop below renders the mixer in which it
        // plays.
        SoundOutput.Mixer = new SoundMixer(isOffline: true);
        play();
        var heard = new Signal(seconds);
        float[] block = new float[Block * 2];
        // Only whole blocks are rendered; a shorter rest at the end of the signal is not filled.
        for (int start = 0; start + Block <= heard.Length; start += Block)
        {
            SoundOutput.Mixer.Render(block);
            for (int i = 0; i < Block; i++)
            {
                // Left and right alternate in the block, hence its double length, and their mean
                // becomes one sample.
                heard.Samples[start + i] = (block[i * 2] + block[(i * 2) + 1]) / 2f;
            }
        }

        return heard;
    }

    /// <summary>In dB: of each octave its loudest quarter of a second.</summary>
    private static double[] Octaves(Signal heard) =>
        [
            .. octaves.Select(hertz =>
                10
                * Math.Log10(
                    heard
                        .Copy()
                        .BandPass(hertz, 1.4)
                        .Samples.Chunk(Signal.Rate / 4)
                        .Max(part => part.Average(sample => (double)sample * sample)) + 1e-12
                )
            ),
        ];
}
