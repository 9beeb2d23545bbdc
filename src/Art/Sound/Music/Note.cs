namespace SableFen.Art.Sound.Music;

/// <summary>Times in beats from the start of the piece. Force is 1 for an accent, less otherwise.</summary>
public readonly record struct Note(double Start, double Beats, int Pitch, double Velocity)
{
    private static readonly string[] Names = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];

    public double Hertz => 440 * Math.Pow(2, (Pitch - 69) / 12.0);

    /// <summary>Reads "Eb3" as a number of half steps, where A4 is 69.</summary>
    public static int PitchOf(string name)
    {
        var step = Array.IndexOf(Names, name[..^1]);
        return step < 0 ? throw new FormatException($"'{name}' is not a note.") : (name[^1] - '0' + 1) * 12 + step;
    }
}
