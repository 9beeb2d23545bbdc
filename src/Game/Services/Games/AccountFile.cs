using System.Text.RegularExpressions;
using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>
/// The account's id, once more beside the profile. Who has lost the profile finds the cloud copy under it, also when the id was made
/// in another way than today's.
/// </summary>
internal static partial class AccountFile
{
    private static string? Place => Run.Current.Settings.DataFolder is { } folder ? Path.Combine(folder, "account.txt") : null;

    public static string? Read()
    {
        try
        {
            return Place is { } file && File.Exists(file) && File.ReadAllText(file).Trim() is var id && Form().IsMatch(id)
                ? id
                : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The account's file cannot be read: {fault.Message}");
            return null;
        }
    }

    public static void Keep(string id)
    {
        try
        {
            if (Place is { } file && Read() != id)
            {
                File.WriteAllText(file, id);
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The account's file cannot be written: {fault.Message}");
        }
    }

    [GeneratedRegex(@"^G[0-9A-F]{24}\z")]
    private static partial Regex Form();
}
