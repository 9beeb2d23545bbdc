/*
 * Carries the bundles, their build states and the download settings to and from the bytes of one
 * bundle. Read parses the three texts and ToBytes packs them, and both run Check, so a faulty list
 * is refused on either way. The constructor checks nothing: a list made in code is first checked
 * when it is written.
 */
namespace SableFen.Protocol;

/// <summary>What the content host offers. It travels as a bundle of three JSON texts.</summary>
public sealed record BundleList(
    IReadOnlyList<BundleData> Bundles,
    IReadOnlyList<BundleBuildState> BuildStates,
    BMConfiger Configer
)
{
    public const string FileName = "BM.data";

    /// <exception cref="InvalidDataException">A text is malformed, a name is unsafe or stands twice, a build state is missing, or parents form a loop.</exception>
    public static BundleList Read(Bundle bundle)
    {
        var list = new BundleList(
            BundleJson.ReadList<BundleData>(bundle.Bytes("BundleData"), "BundleData"),
            BundleJson.ReadList<BundleBuildState>(bundle.Bytes("BuildStates"), "BuildStates"),
            BundleJson.Read<BMConfiger>(bundle.Bytes("BMConfiger"), "BMConfiger")
        );
        list.Check();
        return list;
    }

    public byte[] ToBytes()
    {
        Check();
        var writer = new BundleWriter();
        writer.AddFile("BundleData", "BundleData.txt", BundleJson.Write(Bundles));
        writer.AddFile("BuildStates", "BuildStates.txt", BundleJson.Write(BuildStates));
        writer.AddFile("BMConfiger", "BMConfiger.txt", BundleJson.Write(Configer));
        return writer.ToBytes();
    }

    private void Check()
    {
        // The set swallows repeated names, so a count below that of BuildStates gives a duplicate
        // away further down.
        var built = BuildStates.Select(state => state.bundleName).ToHashSet();
        var parents = new Dictionary<string, string>();
        foreach (BundleData bundle in Bundles)
        {
            Require(Bundle.StaysInside(bundle.name), $"The bundle name {bundle.name} leaves its folder");
            Require(parents.TryAdd(bundle.name, bundle.parent), $"The bundle {bundle.name} is listed twice");
            Require(built.Contains(bundle.name), $"The bundle {bundle.name} has no build state");
        }

        Require(built.Count == BuildStates.Count, "A bundle has two build states");
        foreach (BundleData bundle in Bundles)
        {
            string name = bundle.name;
            // Climbs from each bundle to its root. The walk ends at a parent that is not listed,
            // as an empty one never is, because StaysInside refuses empty names. With two bundles
            // that name each other, steps 0 and 1 pass and step 2 fails.
            for (int steps = 0; parents.TryGetValue(name, out string? parent); steps++, name = parent)
            {
                Require(steps < parents.Count, $"The parents of {bundle.name} form a loop");
            }
        }
    }

    private static void Require(bool holds, string fault)
    {
        if (!holds)
        {
            throw new InvalidDataException(fault);
        }
    }
}
