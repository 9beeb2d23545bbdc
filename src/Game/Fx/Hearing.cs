using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>
/// How a sound reaches the player from where it is made: the one curve of all voices, steps and impacts. Far away it is soft, dull
/// and more of the place than of itself, but never gone. What cannot be seen is heard best: the ear warns first.
/// </summary>
/// <param name="Cutoff">In hertz.</param>
/// <param name="Room">What the place gets of it, against somebody beside the player.</param>
public readonly record struct Hearing(float Volume, float Cutoff, float Room)
{
    /// <summary>
    /// Metres from the ear up to which somebody is heard as he is. Whatever is larger is heard so from further away, as is what tells
    /// the player that he has hit.
    /// </summary>
    public const float Person = 2f,
        Impact = 8f,
        Giant = 12f,
        Told = 30f;

    /// <summary>
    /// The exponent: four times as far is half as loud. In the open it would be twice as far, and nobody would be heard but those who
    /// already bite.
    /// </summary>
    private const float Fading = 0.5f;

    /// <summary>Past so many metres it fades as in the open.</summary>
    private const float FarAway = 30f;

    private const float BrightestHertz = 18000f,
        DullestHertz = 1400f;

    /// <summary>Metres in which the highest tone that arrives sinks by an octave.</summary>
    private const float OctaveLost = 7f;

    /// <summary>Metres after which the place answers to twice as much of it.</summary>
    private const float RoomGrows = 12f,
        MostRoom = 3.5f;

    private const float UnseenVolume = 1.4f,
        UnseenBrightness = 1.8f;

    /// <summary>Cosine of the angle up to which something is in view.</summary>
    private const float InView = 0.64f;

    public static readonly Hearing Here = new(1f, float.PositiveInfinity, 1f);

    /// <param name="size">Metres up to which it is heard as it is.</param>
    public static Hearing From(Vector3 place, float size)
    {
        if (Camera.Main is not { } ear)
        {
            return Here;
        }

        Vector3 way = place - ear.Object.Position;
        float distance = way.Length();
        return At(distance, size, isSeen: Vector3.Dot(way, ear.Object.Forward) >= distance * InView);
    }

    public static Hearing At(float metres, float size, bool isSeen)
    {
        float volume = MathF.Pow(Math.Max(1f, metres / size), -Fading) * Math.Min(1f, FarAway / Math.Max(metres, 1f)),
            cutoff = Math.Max(DullestHertz, BrightestHertz * MathF.Pow(2f, -metres / OctaveLost));
        return new(
            isSeen ? volume : Math.Min(1f, volume * UnseenVolume),
            isSeen ? cutoff : cutoff * UnseenBrightness,
            Math.Min(MostRoom, 1f + (metres / RoomGrows))
        );
    }
}
