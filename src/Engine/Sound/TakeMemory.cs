namespace SableFen.Engine;

/// <summary>What a listener has heard lately, so that sounds with several takes don't repeat themselves. On the audio thread.</summary>
internal sealed class TakeMemory
{
    private readonly Dictionary<SoundClip, TakeOrder[]> speakers = [];
    private long frames;

    public void Pass(int heardFrames) => frames += heardFrames;

    /// <summary>The next take of a clip's speaker, or none when nothing new is left and only that is wanted.</summary>
    public TakeForm? Next(SoundClip clip, SoundTracks tracks, int speaker, double speed, double varies, bool onlyNew)
    {
        int whose = speaker % tracks.Steps;
        if (!speakers.TryGetValue(clip, out TakeOrder[]? orders))
        {
            orders = new TakeOrder[tracks.Steps];
            for (int i = 0; i < orders.Length; i++)
            {
                orders[i] = new TakeOrder(tracks.Count / tracks.Steps, (uint)i);
            }

            speakers[clip] = orders;
        }

        return orders[whose].Next(speed, varies, (double)frames / SoundClip.Rate, onlyNew) is { } form
            ? form with
            {
                Take = (form.Take * tracks.Steps) + whose,
            }
            : null;
    }
}
