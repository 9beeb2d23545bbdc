/*
 * Packs extreme and random 16-bit samples into tracks and demands the same bytes back after
 * encoding and decoding.
 */
namespace SableFen.Engine.Tests.Sound;

public sealed class LinearPredictionTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_loudest_and_wildest_samples_come_back_as_they_were(int channels)
    {
        var random = new Random(3);
        short[] take =
        [
            short.MinValue,
            short.MaxValue,
            short.MinValue,
            0,
            .. Enumerable.Range(0, 996).Select(_ => (short)random.Next(-32768, 32768)),
        ];
        byte[] tracks = SoundTracks.PackTakes(channels, take);
        // Encode gets a copy, so the expected bytes stay as packed whatever it does to its input.
        Assert.Equal(tracks, LinearPrediction.Decode(LinearPrediction.Encode([.. tracks])));
    }
}
