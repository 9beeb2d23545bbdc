/*
 * Times a one-second clip against simulated frames and watches when IsPlaying turns false. Each
 * test has its own Run, created before the source because fields initialise in order; StepFor
 * moves on the time by which the source measures its delay, length and pauses.
 */
namespace SableFen.Engine.Tests.Sound;

/// <summary>Sources keep time without an audio device: whoever waits for the end of a sound must not wait for ever.</summary>
public sealed class SoundSourceTests : IDisposable
{
    private readonly Run run = new();
    private readonly SoundSource source = new SceneObject("horn").Add<SoundSource>();

    public SoundSourceTests() => source.Clip = Clip(seconds: 1);

    public void Dispose() => run.Dispose();

    private static SoundClip Clip(double seconds) =>
        new("test", new SoundTracks(SoundTracks.PackTakes(1, new short[(int)(seconds * SoundClip.Rate)])));

    [Theory]
    [InlineData(0, 1, 1.0)]
    [InlineData(0.5, 1, 1.5)]
    [InlineData(0, 2, 0.5)]
    [InlineData(0.25, 0.5, 2.25)]
    public void A_sound_ends_after_its_delay_and_its_length_at_its_pitch(float delay, float pitch, double end)
    {
        source.Pitch = pitch;
        source.Play(delay);
        // The end is the delay plus the length divided by the pitch: 0.25 + 1 / 0.5 = 2.25 s.
        // Checking 0.05 s before and after it leaves room for whole frames.
        run.StepFor((float)end - 0.05f);
        Assert.True(source.IsPlaying);
        run.StepFor(0.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_paused_sound_resumes_from_the_same_position()
    {
        source.Play();
        run.StepFor(0.6f);
        source.Pause();
        run.StepFor(5);
        Assert.False(source.IsPlaying);
        source.Play();
        run.StepFor(0.3f);
        Assert.True(source.IsPlaying);
        // 0.6 s before the pause and 0.3 s after it; the 5 s between count for nothing.
        Assert.Equal(0.9f, source.PlayedSeconds, 0.03f);
        run.StepFor(0.2f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Menus_that_stop_the_game_do_not_stop_a_sound()
    {
        source.Play();
        Clock.IsPaused = true;
        run.StepFor(1.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loop_goes_on_until_its_object_is_hidden()
    {
        source.Loop = true;
        source.Play();
        run.StepFor(10);
        Assert.True(source.IsPlaying);
        // Hiding stops the loop for good: showing the object again does not restart it.
        source.Object.Active = false;
        source.Object.Active = true;
        Assert.False(source.IsPlaying);
    }
}
