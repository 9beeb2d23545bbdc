using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// A room's reverberation: diffusers in a row, taps for its first echoes, and a feedback delay network of 16 lines, mixed by a
/// Hadamard matrix, for its tail. Made while a place loads; from then on it belongs to the audio thread, and allocates nothing there.
/// </summary>
public sealed class RoomReverb
{
    /// <summary>Shorter than the shortest line, so that a whole block can be taken from each before any is fed back.</summary>
    public const int MaxFrames = 512;

    private const int Lines = 16,
        LongestLine = 8192,
        LongestEcho = 32768;

    /// <summary>Seconds of the impulse response that count for the level.</summary>
    private const int Measured = 2;

    /// <summary>The lines' lengths against the room's size. No two share a factor that would make a tone of them.</summary>
    private static readonly float[] ways =
    [
        0.47f,
        0.53f,
        0.59f,
        0.67f,
        0.74f,
        0.81f,
        0.89f,
        0.97f,
        1.05f,
        1.13f,
        1.21f,
        1.30f,
        1.39f,
        1.48f,
        1.57f,
        1.68f,
    ];

    /// <summary>Samples.</summary>
    private static readonly int[] diffusers = [53, 113, 199, 347];

    private readonly SoundRoom room;
    private readonly Line[] lines;
    private readonly Diffuser[] spread = [.. diffusers.Select(length => new Diffuser(length))];
    private readonly float[] past = new float[LongestEcho];
    private readonly (int Delay, float Left, float Right)[] echoes;
    private readonly float lowCut;
    private readonly float gain = 1f;
    private float low;
    private int at;

    public RoomReverb(SoundRoom room)
    {
        this.room = room;
        lowCut = 1f - MathF.Exp(-MathF.Tau * room.LowCut / SoundClip.Rate);
        lines = [.. ways.Select(way => new Line(room, way))];
        echoes = [.. room.Echoes.Select(Tap)];
        gain = MathF.Sqrt(room.Level / Energy());
        foreach (Line line in lines)
        {
            line.Clear();
        }

        Array.Clear(past);
        Array.ForEach(spread, diffuser => diffuser.Clear());
        low = 0f;
    }

    /// <summary>Adds the room's answer to left and right samples.</summary>
    /// <param name="sent">What sounds in the room, at most <see cref="MaxFrames"/>. It is used up.</param>
    public void Process(Span<float> sent, Span<float> block)
    {
        for (int i = 0; i < sent.Length; i++)
        {
            low += (sent[i] - low) * lowCut;
            sent[i] -= low;
        }

        foreach (Diffuser diffuser in spread)
        {
            diffuser.Process(sent);
        }

        AddEchoes(sent, block);
        foreach (Line line in lines)
        {
            line.Take(sent.Length);
        }

        AddTail(block, sent.Length);
        for (int half = 1; half < Lines; half *= 2)
        {
            for (int i = 0; i < Lines; i++)
            {
                if ((i & half) == 0)
                {
                    Mix(lines[i].Taken.AsSpan(0, sent.Length), lines[i + half].Taken.AsSpan(0, sent.Length));
                }
            }
        }

        for (int i = 0; i < Lines; i++)
        {
            lines[i].Give(sent, i % 4 is 0 or 3 ? 1f : -1f);
        }

        at = (at + sent.Length) % LongestEcho;
    }

    private static void Mix(Span<float> first, Span<float> second)
    {
        Span<Vector<float>> firsts = MemoryMarshal.Cast<float, Vector<float>>(first),
            seconds = MemoryMarshal.Cast<float, Vector<float>>(second);
        for (int i = 0; i < firsts.Length; i++)
        {
            (firsts[i], seconds[i]) = (firsts[i] + seconds[i], firsts[i] - seconds[i]);
        }

        for (int i = firsts.Length * Vector<float>.Count; i < first.Length; i++)
        {
            (first[i], second[i]) = (first[i] + second[i], first[i] - second[i]);
        }
    }

    private static (int Delay, float Left, float Right) Tap((float Seconds, float Level, float Side) echo)
    {
        float angle = (echo.Side + 1f) * MathF.PI / 4f;
        return ((int)(echo.Seconds * SoundClip.Rate), echo.Level * MathF.Cos(angle), echo.Level * MathF.Sin(angle));
    }

    private void AddEchoes(ReadOnlySpan<float> sent, Span<float> block)
    {
        for (int i = 0; i < sent.Length; i++)
        {
            past[(at + i) & (LongestEcho - 1)] = sent[i];
        }

        foreach ((int delay, float left, float right) in echoes)
        {
            int from = at - delay + LongestEcho;
            for (int i = 0; i < sent.Length; i++)
            {
                float echo = past[(from + i) & (LongestEcho - 1)] * gain;
                block[i * 2] += echo * left;
                block[(i * 2) + 1] += echo * right;
            }
        }
    }

    /// <summary>Every other line is heard on the left. Both sides share the room and nothing else.</summary>
    private void AddTail(Span<float> block, int count)
    {
        float level = room.Tail * gain;
        for (int line = 0; line < Lines; line++)
        {
            float[] taken = lines[line].Taken;
            float sign = line % 4 < 2 ? level : -level;
            for (int i = 0; i < count; i++)
            {
                block[(i * 2) + (line & 1)] += taken[i] * sign;
            }
        }
    }

    /// <summary>Of the answer to an impulse of energy 1, so that a level means the same in every room.</summary>
    private float Energy()
    {
        float[] sent = new float[MaxFrames],
            block = new float[MaxFrames * 2];
        float energy = 0f;
        for (int frames = 0; frames < Measured * SoundClip.Rate; frames += MaxFrames)
        {
            Array.Clear(sent);
            Array.Clear(block);
            sent[0] = frames == 0 ? 1f : 0f;
            Process(sent, block);
            foreach (float sample in block)
            {
                energy += sample * sample / 2f;
            }
        }

        return energy;
    }

    private sealed class Line
    {
        private readonly float[] samples = new float[LongestLine];
        private readonly int length;
        private readonly float feedback,
            damping;
        private float damped;
        private int at;

        public Line(SoundRoom room, float way)
        {
            length = Math.Clamp((int)(way * room.Size * SoundClip.Rate) | 1, MaxFrames + 1, LongestLine - MaxFrames);
            float lows = Loss(room.LowDecay),
                highs = Loss(room.HighDecay) / lows;
            damping = (1f - highs) / (1f + highs);
            feedback = lows * (1f - damping) / MathF.Sqrt(Lines);
        }

        public float[] Taken { get; } = new float[MaxFrames];

        public void Take(int count)
        {
            int from = at - length + LongestLine;
            for (int i = 0; i < count; i++)
            {
                damped = (samples[(from + i) & (LongestLine - 1)] * feedback) + (damped * damping);
                Taken[i] = damped;
            }
        }

        public void Give(ReadOnlySpan<float> sent, float sign)
        {
            for (int i = 0; i < sent.Length; i++)
            {
                samples[(at + i) & (LongestLine - 1)] = Taken[i] + (sent[i] * sign);
            }

            at = (at + sent.Length) % LongestLine;
        }

        public void Clear()
        {
            Array.Clear(samples);
            damped = 0f;
        }

        private float Loss(float decay) => MathF.Pow(10f, -3f * length / SoundClip.Rate / decay);
    }

    /// <summary>An all-pass: it colours nothing, and makes a cloud of a click.</summary>
    private sealed class Diffuser(int length)
    {
        private const float Spread = 0.6f;

        private readonly float[] samples = new float[length];
        private int at;

        public void Process(Span<float> sound)
        {
            for (int i = 0; i < sound.Length; i++)
            {
                float before = samples[at];
                float now = sound[i] + (before * Spread);
                sound[i] = before - (now * Spread);
                samples[at] = now;
                at = at + 1 == length ? 0 : at + 1;
            }
        }

        public void Clear() => Array.Clear(samples);
    }
}
