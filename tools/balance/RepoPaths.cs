/*
 * Walks up from the program's own folder to the one that holds the solution file, and builds the
 * paths of game tables and of the sheet's own files from there.
 */
using SableFen.Balance.Tables;

namespace SableFen.Balance;

/// <summary>The game's source tree, in which the tables and the sheet's own files lie.</summary>
public static class RepoPaths
{
    public static string Root { get; } = FindRoot();

    public static string FileOf(Schema schema) =>
        !schema.IsOwn ? Path.Combine(Root, "content", schema.Path + ".txt") : OwnFile(schema.Path + ".tsv");

    public static string OwnFile(string name) => Path.Combine(Root, "tools", "balance", name);

    private static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        // Ends at the first folder with the solution file, or at null above the drive's root,
        // which the throw below reports.
        while (folder is not null && !File.Exists(Path.Combine(folder, "SableFen.slnx")))
        {
            folder = Path.GetDirectoryName(folder);
        }

        return folder
            ?? throw new DirectoryNotFoundException(
                "This program belongs into the game's source tree, beside its content folder."
            );
    }
}
