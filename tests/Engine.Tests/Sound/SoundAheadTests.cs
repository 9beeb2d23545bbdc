/*
 * Checks that sound made ahead of time and the mix that goes on after it add up to what would have
 * played anyway. A rising ramp makes time readable: each frame has its own level, so a shift in
 * either part shows as a wrong sum. The order matters: a filled block answers IsWanted, Split
 * hands out the part that plays alone, Skip lets time pass, and further blocks carry the rest.
 */
namespace SableFen.Engine.Tests.Sound;

public sealed class SoundAheadTests : IDisposable
{
    private const int Block = 1000;

    private readonly Run run = new();
    private readonly SoundMixer mixer = new(isOffline: true);
    private readonly SoundAhead ahead = new();

    public SoundAheadTests() => SoundOutput.Mixer = mixer;

    public void Dispose() => run.Dispose();

    [Fact]
    public void What_plays_alone_and_what_goes_on_after_it_make_one_sound()
    {
        SoundSource source = new SceneObject("source").Add<SoundSource>();
        source.Clip = new SoundClip(
            "ramp",
            new SoundTracks(SoundTracks.PackTakes(1, [.. Enumerable.Range(0, 32000).Select(i => (short)i)]))
        );
        source.Play();
        Fill();
        ahead.IsWanted = true;
        float[] before = Fill();
        Assert.False(ahead.IsWanted);
        float[] alone = ahead.Split();
        // Samples are interleaved, so two places back is the previous frame of the same channel.
        float step = before[^1] - before[^3];

        // A tenth of a second passes without the audio thread. Both together are as loud as the ramp at each moment.
        const int passed = SoundClip.Rate / 10;
        ahead.Skip(0.1);
        // The loop runs past the end of the lone part, where the mixer has to carry the ramp by
        // itself.
        for (int at = passed; at < (alone.Length / 2) + Block; at += Block)
        {
            float[] after = Fill();
            float together = after[0] + (at * 2 < alone.Length ? alone[at * 2] : 0);
            Assert.Equal(before[^1] + (step * (at + 1)), together, 0.001f);
        }
    }

    private float[] Fill()
    {
        float[] block = new float[Block * 2];
        ahead.Fill(mixer, block);
        return block;
    }
}
