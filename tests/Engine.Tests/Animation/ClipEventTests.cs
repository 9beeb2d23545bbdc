/*
 * Checks which of two cross-faded plays of one clip still sends its event, by the number of frames
 * the first was shown. The listener compares the player's Sender with the state it was given as
 * Old and notes "old" or "new" in the order heard.
 */
namespace SableFen.Engine.Tests.Animation;

public sealed class ClipEventTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    /// <summary>What is replaced before it was ever seen is over; what has been seen speaks until it has faded out.</summary>
    [Theory]
    [InlineData(0, "new")]
    [InlineData(1, "old new")]
    public void A_clip_that_gives_way_sends_its_events_while_it_shows(int frames, string heard)
    {
        var figure = new SceneObject("figure");
        ClipPlayer player = figure.Add<ClipPlayer>();
        Listener listener = figure.Add<Listener>();
        player.Add(new Clip("clip", 1f).AddEvent(0.1f, nameof(Listener.Reached)));
        listener.Old = player.CrossFadeQueued("clip", 0.2f, QueueMode.Now)!;
        for (int i = 0; i < frames; i++)
        {
            run.Step(0.05f);
        }

        // The event lies at 0.1 s. After one frame the old play stands at 0.05 s and reaches it
        // 0.05 s into its 0.2 s fade, before the new one does. With no frame it was never shown,
        // so only "new" is heard.
        player.CrossFadeQueued("clip", 0.2f, QueueMode.Now);
        run.StepFor(0.5f);
        Assert.Equal(heard, string.Join(' ', listener.Heard));
    }

    private sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        public ClipState Old { get; set; } = null!;

        public void Reached() => Heard.Add(Object.Get<ClipPlayer>()!.Sender == Old ? "old" : "new");
    }
}
