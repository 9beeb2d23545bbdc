/*
 * Sends a single click through a fresh reverb for each room and measures what comes back. Answer
 * feeds mono blocks in and collects six seconds of interleaved stereo; the test then splits the
 * channels and checks their energy, balance, likeness and length.
 */
using SableFen.Art.Sound.Places;

namespace SableFen.Engine.Tests.Sound;

public sealed class RoomReverbTests
{
    private const int Block = 441;

    public static TheoryData<string, SoundRoom, float, float> Places =>
        new()
        {
            { "street", Rooms.Street, 0.4f, 1.3f },
            { "hall", Rooms.Hall, 1.6f, 3f },
            { "tunnel", Rooms.Tunnel, 1.2f, 2.4f },
            { "ward", Rooms.Ward, 0.3f, 0.8f },
            { "fen", Rooms.Fen, 0.6f, 1.4f },
        };

    /// <summary>A click is as loud as the room says, dies away in its time, and comes from all around.</summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void A_room_answers_in_its_own_way(string place, SoundRoom room, float shortest, float longest)
    {
        float[] answer = Answer(new RoomReverb(room), seconds: 6);
        double[] left = [.. answer.Where((_, i) => i % 2 == 0)],
            right = [.. answer.Where((_, i) => i % 2 == 1)];
        double energy = left.Sum(sample => sample * sample),
            other = right.Sum(sample => sample * sample);
        Assert.InRange((energy + other) / 2, room.Level * 0.95, room.Level * 1.05);
        // Neither side may carry more than twice the energy of the other.
        Assert.InRange(energy / other, 0.5, 2);
        // This is the correlation of both sides: 1 would mean the same signal left and right, so a
        // mono answer fails.
        Assert.InRange(left.Zip(right, (a, b) => a * b).Sum() / Math.Sqrt(energy * other), -0.5, 0.8);

        // Seconds until all but a millionth of it is over.
        double rest = energy;
        // The predicate itself takes energy away, which works because FindIndex visits the samples
        // in order. If the rest never gets that small, the result is -1 and fails the lower limit.
        int end = Array.FindIndex(left, sample => (rest -= sample * sample) < energy * 1e-6);
        Assert.True(
            end > shortest * SoundClip.Rate && end < longest * SoundClip.Rate,
            $"{place}: {(double)end / SoundClip.Rate:0.00} s"
        );
    }

    private static float[] Answer(RoomReverb reverb, int seconds)
    {
        float[] answer = new float[seconds * SoundClip.Rate * 2],
            sent = new float[Block];
        for (int start = 0; start < answer.Length; start += Block * 2)
        {
            Array.Clear(sent);
            // Only the first block carries the click; the later ones are silent, and whatever they
            // return is reverberation.
            sent[0] = start == 0 ? 1f : 0f;
            reverb.Process(sent, answer.AsSpan(start, Block * 2));
        }

        return answer;
    }
}
