/*
 * Turns the definitions in Server/Bundles into bundle bytes and into the list that describes them.
 * Build packs the assets that Assets gathers from a definition, and adds the running event's
 * settings where the definition asks for them. List runs Build on each listed definition, because
 * checksum and size come from the finished bytes, and then derives the children from the parents.
 * A missing or malformed content file raises InvalidDataException: Build passes it on, List drops
 * that one bundle.
 */
using SableFen.Protocol;

namespace SableFen.Server.Content;

/// <summary>Builds bundles and their list from the definitions, at every request: they are a few tables each, and so never stale.</summary>
internal sealed class BundleBuilder(ContentFolder content, TimeProvider clock, Faults faults, ServerLog log)
{
    private const string Folder = "Server/Bundles";

    /// <summary>
    /// Bundle.Extension begins with a dot, which the suffix goes without.
    /// </summary>
    private static readonly BMConfiger downloads = new()
    {
        bundleSuffix = Bundle.Extension[1..],
        deterministicBundle = true,
        useCRC = true,
        downloadThreadsCount = 3,
    };

    /// <summary>
    /// Only the definition is looked for, listed or not, so Build can still throw for a name that
    /// passes.
    /// </summary>
    public bool Has(string name) => content.Has($"{Folder}/{name}.json");

    public byte[] Build(string name)
    {
        var writer = new BundleWriter();
        foreach (BundleAsset asset in Assets(name))
        {
            if (asset.Kind == BundleAssetKind.File)
            {
                writer.AddFile(asset.Name, asset.Path, content.Bytes(asset.Path));
            }
            else
            {
                // Only the name and path go in, so these kinds need no file in the content folder.
                writer.AddReference(asset.Name, asset.Kind, asset.Path);
            }
        }

        // The bytes of such a bundle depend on the clock and the faults as well as on its
        // definition. Without settings the bundle is still built, just without this file.
        if (Definition(name).Events && !faults.CalendarClosed && EventSettings() is { } settings)
        {
            writer.AddFile("eventConfigs", "DataEvents/eventConfigs.txt", settings);
        }

        return writer.ToBytes();
    }

    /// <summary>A bundle that cannot be built is logged and left out, so that one bad file does not stop all downloads.</summary>
    public BundleList List()
    {
        var bundles = new List<BundleData>();
        var states = new List<BundleBuildState>();
        foreach (string name in content.Files(Folder, "*.json").Select(file => Path.GetFileNameWithoutExtension(file)))
        {
            try
            {
                if (Definition(name) is { Listed: true } definition)
                {
                    // Build and Describe both run before either list grows, so one that throws
                    // leaves no half entry.
                    byte[] file = Build(name);
                    bundles.Add(Describe(name, definition));
                    states.Add(
                        new BundleBuildState
                        {
                            bundleName = name,
                            version = definition.Version,
                            crc = Bundle.Checksum(file),
                            size = file.Length,
                        }
                    );
                }
            }
            catch (InvalidDataException fault)
            {
                log.Write($"left the bundle {name} out of the list: {fault.Message}");
            }
        }

        // Only bundles that made the list count as children. If "guns" names "base" as its parent,
        // the lookup gives "guns" for "base", and an empty sequence for "guns" itself.
        ILookup<string, string> children = bundles.ToLookup(bundle => bundle.parent, bundle => bundle.name);
        return new BundleList(
            bundles.ConvertAll(bundle => bundle with { children = [.. children[bundle.name]] }),
            states,
            downloads
        );
    }

    /// <summary>
    /// Only the first "=" divides, so "Gun=Art/a=b.png" is named "Gun" with the path "Art/a=b.png".
    /// Without one, "Data/guns.txt" becomes "guns" as a file, but "guns.txt" as any other kind.
    /// </summary>
    private static BundleAsset Asset(string entry, BundleAssetKind kind) =>
        entry.Split('=', 2) is [var name, var path]
            ? new BundleAsset(name, kind, path)
            : new BundleAsset(
                kind == BundleAssetKind.File ? Path.GetFileNameWithoutExtension(entry) : Path.GetFileName(entry),
                kind,
                entry
            );

    /// <summary>A slip in the events' files costs the event, and not the whole configuration.</summary>
    private byte[]? EventSettings()
    {
        try
        {
            return EventCalendar.Settings(content, ServerTime.WallClock(clock.GetUtcNow()));
        }
        catch (InvalidDataException fault)
        {
            log.Write($"no event is on: {fault.Message}");
            // Build treats this like a calendar without an event.
            return null;
        }
    }

    private BundleDefinition Definition(string name) => content.Json<BundleDefinition>($"{Folder}/{name}.json");

    /// <summary>
    /// An empty parent marks a root and is not checked. The throw for an undefined one is caught in
    /// List.
    /// </summary>
    private BundleData Describe(string name, BundleDefinition definition) =>
        definition.Parent.Length > 0 && !Has(definition.Parent)
            ? throw new InvalidDataException($"its parent {definition.Parent} is not defined")
            : new BundleData
            {
                name = name,
                parent = definition.Parent,
                priority = definition.Priority,
                sceneBundle = definition.Scenes.Count > 0,
                includs = Assets(name).ConvertAll(asset => asset.Path),
            };

    /// <summary>
    /// Build and Describe share this order, so the listed paths match the packed assets. Files of
    /// the bundle's own folder come back with their whole path, which content.Bytes can read as it
    /// stands.
    /// </summary>
    private List<BundleAsset> Assets(string name)
    {
        BundleDefinition definition = Definition(name);
        return
        [
            .. definition.Files.Concat(content.Files($"{Folder}/{name}")).Select(entry => Asset(entry, BundleAssetKind.File)),
            .. definition.Templates.Select(entry => Asset(entry, BundleAssetKind.Template)),
            .. definition.Scenes.Select(entry => Asset(entry, BundleAssetKind.Scene)),
            .. definition.Art.Select(entry => Asset(entry, BundleAssetKind.Art)),
        ];
    }
}
