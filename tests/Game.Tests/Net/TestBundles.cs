using System.Text;
using SableFen.Game.Net;
using SableFen.Game.Zombies;
using SableFen.Protocol;

namespace SableFen.Game.Tests.Net;

/// <summary>Bundles that have arrived, for tests that are not about their way there.</summary>
public static class TestBundles
{
    /// <summary>A bundle of texts, by their asset names.</summary>
    public static AssetBundle Of(IEnumerable<KeyValuePair<string, string>> texts)
    {
        var writer = new BundleWriter();
        foreach ((string name, string text) in texts)
        {
            writer.AddFile(name, name + ".txt", Encoding.UTF8.GetBytes(text));
        }

        return new AssetBundle(Bundle.Open(writer.ToBytes()));
    }

    public static AssetBundle Of(string name, string text) => Of([new(name, text)]);

    /// <summary>The packs of all kinds of zombie are here.</summary>
    public static void UseZombiePacks()
    {
        foreach (
            IGrouping<string, ZombieKind> pack in ZombieKinds.All.Where(kind => kind.Bundle != "").GroupBy(kind => kind.Bundle)
        )
        {
            var writer = new BundleWriter();
            foreach (ZombieKind kind in pack)
            {
                writer.AddReference(Path.GetFileName(kind.Path), BundleAssetKind.Template, kind.Path);
            }

            BundleUtil.abRegionZombie[pack.Key] = new AssetBundle(Bundle.Open(writer.ToBytes()));
        }
    }

    /// <summary>The live event's bundle is here.</summary>
    public static void UseForEvent(AssetBundle bundle) =>
        (BundleUtil.abBundles, BundleUtil.requestLoadFromBundles) = (bundle, true);
}
