/*
 * Renders one sound in each room and writes the results as WAV files named after the public static
 * fields of Rooms, which must all hold a SoundRoom. Write starts an engine run for the scene
 * objects, then sets mixer and room before each source plays, and returns the number of rooms.
 */
using System.Reflection;
using SableFen.Art.Sound;
using SableFen.Art.Sound.Places;
using SableFen.Engine;

namespace SableFen.Benchmarks.Mix;

/// <summary>One sound in every room, as a WAV file each: for the ear, and for spectrograms.</summary>
internal static class RoomShots
{
    private const int Seconds = 3;

    public static int Write(string folder, string sound)
    {
        using var run = new Run();
        SoundClip clip = SoundLibrary.Find(sound) ?? throw new ArgumentException($"There is no {sound}.");
        (string Name, SoundRoom Room)[] rooms =
        [
            .. typeof(Rooms)
                .GetFields(BindingFlags.Public | BindingFlags.Static)
                .Select(field => (field.Name, (SoundRoom)field.GetValue(null)!)),
        ];
        foreach ((string name, SoundRoom room) in rooms)
        {
            // A new mixer for each room keeps the last one's echo out of the next file.
            SoundOutput.Mixer = new SoundMixer(isOffline: true);
            SoundOutput.Room = room;
            SoundSource source = new SceneObject(name).Add<SoundSource>();
            (source.Clip, source.Room) = (clip, 0.35f);
            source.Play();
            float[] heard = new float[Seconds * SoundClip.Rate * 2];
            SoundOutput.Mixer.Render(heard);
            source.Stop();
            // Scales to 16 bits: 1.0 becomes 32767 and 0.5 becomes 16383.
            WavFile.Write(
                Path.Combine(folder, name + ".wav"),
                [.. heard.Select(sample => (short)(sample * short.MaxValue))],
                channels: 2
            );
        }

        return rooms.Length;
    }
}
