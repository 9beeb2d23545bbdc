/*
 * Writes 16-bit PCM WAV files and exports the game's sounds through them. WriteSounds loads each
 * matching sound and calls Write once for each layer, or for each take when it has no layers.
 */
using System.Runtime.InteropServices;
using SableFen.Art.Sound.Mastering;
using SableFen.Engine;

namespace SableFen.Benchmarks.Mix;

/// <summary>16-bit WAV files, for sound editors and spectrograms.</summary>
internal static class WavFile
{
    /// <summary>
    /// What follows the first size field, apart from the samples: 4 bytes for WAVE, 24 for the
    /// format chunk and 8 for the head of the data chunk.
    /// </summary>
    private const int HeaderBytes = 36,
        SampleBytes = sizeof(short);

    /// <param name="samples">Two channels lie interleaved.</param>
    public static void Write(string path, ReadOnlySpan<short> samples, int channels)
    {
        // The full path gives a bare file name a folder too; CreateDirectory refuses an empty one.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = new BinaryWriter(File.Create(path));
        int bytes = samples.Length * SampleBytes;
        // Byte literals go out as they are, whereas a string would get a length in front.
        file.Write("RIFF"u8);
        file.Write(HeaderBytes + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels);
        file.Write(SoundClip.Rate);
        file.Write(SoundClip.Rate * channels * SampleBytes);
        file.Write((short)(channels * SampleBytes));
        file.Write((short)(8 * SampleBytes));
        file.Write("data"u8);
        file.Write(bytes);
        file.Write(MemoryMarshal.AsBytes(samples));
    }

    /// <summary>Every take and every layer of the game's sounds whose path holds this text.</summary>
    /// <returns>How many sounds there were.</returns>
    public static int WriteSounds(string folder, string part)
    {
        string[] paths = [.. Art.Sound.SoundLibrary.Paths.Where(path => path.Contains(part, StringComparison.OrdinalIgnoreCase))];
        foreach (string path in paths)
        {
            SoundTracks tracks = Art.Sound.SoundLibrary.Find(path)!.Load();
            int count = tracks.Layers > 0 ? tracks.Layers : tracks.Count;
            for (int i = 0; i < count; i++)
            {
                string number = count > 1 ? $"-{i + 1}" : "";
                // A layer is written from its first and last channel, so a mono layer gives two
                // equal sides and the file has two channels either way.
                ReadOnlySpan<short> samples =
                    tracks.Layers > 0 ? tracks.Layer(i, 0).ToSamples(tracks.Layer(i, tracks.Channels - 1)) : tracks[i];
                Write(
                    Path.Combine(folder, path["Sound/".Length..] + number + ".wav"),
                    samples,
                    tracks.Layers > 0 ? 2 : tracks.Channels
                );
            }
        }

        return paths.Length;
    }
}
