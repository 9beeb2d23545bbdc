namespace SableFen.Engine;

/// <summary>What a listener has heard lately, so that sounds with several takes don't repeat themselves. On the audio thread.</summary>
internal sealed class TakeMemory
{
    private readonly Dictionary<(SoundClip, int), TakeOrder> speakers = [];
    private long frames;

    public void Pass(int heardFrames) => frames += heardFrames;

    /// <summary>The next take of a clip's speaker, or none when nothing new is left and only that is wanted.</summary>
    public TakeForm? Next(SoundClip clip, SoundTracks tracks, int speaker, double speed, double varies, bool onlyNew)
    {
        int whose = speaker % tracks.Steps;
        if (!speakers.TryGetValue((clip, whose), out TakeOrder? order))
        {
            speakers[(clip, whose)] = order = new TakeOrder(tracks.Count / tracks.Steps, (uint)whose);
        }

        return order.Next(speed, varies, (double)frames / SoundClip.Rate, onlyNew) is { } form
            ? form with
            {
                Take = (form.Take * tracks.Steps) + whose,
            }
            : null;
    }
}
