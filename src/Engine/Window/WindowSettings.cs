/*
 * Keeps the window's size and mode from one run to the next as three words in a text file, such as
 * "1280 720 window". Read gives back either a record whose size has passed the range checks or the
 * shared defaults, and Save writes the same three words in the order that Read expects. Without a
 * data folder nothing is read or written. Failures of the disk or of access rights do not reach
 * the caller.
 */
using System.Globalization;

namespace SableFen.Engine;

/// <summary>How the window was when it last closed, in a small file beside the player's own.</summary>
internal sealed record WindowSettings(int Width, int Height, WindowMode Mode)
{
    public const int MinWidth = 640;
    public const int MinHeight = 360;

    /// <summary>
    /// IsDefault compares references, so Read must hand out this very instance. A file that says
    /// "1280 720 window" gives an equal record that still counts as chosen.
    /// </summary>
    private static readonly WindowSettings defaults = new(1280, 720, WindowMode.Window);

    /// <summary>Nobody has chosen a size yet.</summary>
    public bool IsDefault => ReferenceEquals(this, defaults);

    private static string? FilePath => Run.Current.Settings.DataFolder is { } folder ? Path.Combine(folder, "window.txt") : null;

    public static WindowSettings Read()
    {
        try
        {
            string[] numbers = FilePath is { } file && File.Exists(file) ? File.ReadAllText(file).Split(' ') : [];
            // A wrong count of words or a size out of range, such as a width of 639, drops the
            // whole file for the defaults. An unknown word for the mode costs only the mode, which
            // becomes Window.
            return
                numbers.Length == 3
                && int.TryParse(numbers[0], CultureInfo.InvariantCulture, out int width)
                && width is >= MinWidth and <= 16384
                && int.TryParse(numbers[1], CultureInfo.InvariantCulture, out int height)
                && height is >= MinHeight and <= 16384
                ? new WindowSettings(
                    width,
                    height,
                    Enum.TryParse(numbers[2], ignoreCase: true, out WindowMode mode) ? mode : default
                )
                : defaults;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return defaults;
        }
    }

    public static void Save(WindowState window)
    {
        try
        {
            if (FilePath is { } file)
            {
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
                // The mode is written in lower case too, which is why Read has to ignore case.
                File.WriteAllText(file, $"{window.Width} {window.Height} {window.Mode}".ToLowerInvariant());
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The size of the window cannot be remembered: {error.Message}");
        }
    }
}
