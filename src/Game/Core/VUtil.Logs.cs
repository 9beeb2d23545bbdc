namespace SableFen.Game.Core;

public static partial class VUtil
{
    /// <summary>Replaces a text file in the data folder and answers its path; none when it could not be written.</summary>
    public static string? SaveLogs(string? dataFolder, string filename, string logs)
    {
        if (dataFolder == null)
        {
            return null;
        }

        try
        {
            string path = Path.Combine(dataFolder, $"{Path.GetFileName(filename)}.txt");
            File.WriteAllText(path, logs);
            return path;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null; // Logging it would lead here again.
        }
    }
}
