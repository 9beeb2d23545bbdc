using System.Text.RegularExpressions;
using SableFen.Balance;

namespace SableFen.Game.Tests.Core;

/// <summary>
/// Everything depends on Core, Config, Ui and Fx, so each thing that they depend on in turn ties the whole game together.
/// Zombies are in every battle: they tell what happens to them, and know nobody who counts it.
/// Folders are read, not types: features add their own parts to the partial classes of these namespaces.
/// </summary>
public sealed partial class ImportTests
{
    private const string ListPath = "tests/Game.Tests/allowed-imports.txt";

    private static readonly HashSet<string> namespaces =
    [
        .. typeof(Game.Core.VSystem)
            .Assembly.GetTypes()
            .Select(type => type.Namespace ?? "")
            .Where(name => name.StartsWith("SableFen.Game.", StringComparison.Ordinal))
            .Select(name => name["SableFen.Game.".Length..]),
    ];

    [Theory]
    [InlineData("Core")]
    [InlineData("Config")]
    [InlineData("Ui")]
    [InlineData("Fx")]
    [InlineData("Zombies")]
    public void A_shared_folder_imports_what_is_listed_and_nothing_else(string folder)
    {
        HashSet<string> listed =
        [
            .. File.ReadLines(Path.Combine(RepoPaths.Root, ListPath))
                .Where(line => line.StartsWith($"{folder} -> ", StringComparison.Ordinal)),
        ];
        ILookup<string, string> found = Directory
            .EnumerateFiles(Path.Combine(RepoPaths.Root, "src", "Game", folder), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Imports(file).Where(import => import.Split('.')[0] != folder).Select(import => (import, file)))
            .ToLookup(use => $"{folder} -> {use.import}", use => Path.GetFileName(use.file));
        string[] faults =
        [
            .. found
                .Where(use => !listed.Contains(use.Key))
                .Select(use => $"new: {use.Key} ({string.Join(", ", use.Distinct())})"),
            .. listed.Where(line => !found.Contains(line)).Select(line => $"gone: {line}"),
        ];
        Assert.True(faults.Length == 0, $"{ListPath} does not match the code:\n{string.Join('\n', faults)}");
    }

    private static IEnumerable<string> Imports(string file)
    {
        string code = Comment().Replace(File.ReadAllText(file), "");
        return Using()
            .Matches(code)
            .Select(match => match.Groups[1].Value)
            .Concat(Qualified().Matches(code).Select(match => NamespaceOf(match.Value)).Where(name => name != ""));
    }

    /// <summary>The longest beginning of a qualified name that is a namespace of the game; empty when it is something else.</summary>
    private static string NamespaceOf(string name)
    {
        while (!namespaces.Contains(name) && name != "")
        {
            name = name[..Math.Max(0, name.LastIndexOf('.'))];
        }

        return name;
    }

    /// <summary>The namespace of a using directive; a static one ends in a type.</summary>
    [GeneratedRegex(@"^using SableFen\.Game\.([\w.]+);|^using static SableFen\.Game\.(?<1>[\w.]+)\.\w+;", RegexOptions.Multiline)]
    private static partial Regex Using();

    /// <summary>Names like Battle.Places.Routes in the midst of the code need no using directive.</summary>
    [GeneratedRegex(@"(?<![\w.""]|using |namespace |using static )(?:[A-Z]\w*\.)+(?=[A-Z])")]
    private static partial Regex Qualified();

    [GeneratedRegex("//.*")]
    private static partial Regex Comment();
}
