/*
 * Walks a bundle's asset list and has each scene, template or piece of art made ahead of use.
 * Download calls it from its background work, before the file goes into the cache, and turns the
 * reported share into its own progress.
 */
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>Makes what a bundle names. This is the slow part of a download, and the part that its bar mostly shows.</summary>
internal static class BundleArt
{
    /// <summary>Not on the game's thread.</summary>
    public static void Prepare(Bundle bundle, Action<float> progress)
    {
        // Plain files need no making, so they take no part of the progress.
        BundleAsset[] named = [.. bundle.Assets.Where(asset => asset.Kind != BundleAssetKind.File)];
        for (int i = 0; i < named.Length; i++)
        {
            int done = i;
            // Halfway through the third of four assets this reports (2 + 0.5) / 4 = 0.625.
            Prepare(named[i], share => progress((done + share) / named.Length));
            progress((done + 1f) / named.Length);
        }
    }

    private static void Prepare(BundleAsset asset, Action<float> progress)
    {
        switch (asset.Kind)
        {
            case BundleAssetKind.Scene when Scenes.NumberOf(asset.Path) is >= 0 and var scene:
                Scenes.Prepare(scene, progress);
                break;
            // Must stand before the general template case, which would otherwise take zombie kinds
            // too.
            case BundleAssetKind.Template when ZombieKinds.All.FirstOrDefault(kind => kind.Path == asset.Path) is { } kind:
                kind.PrepareArt?.Invoke();
                break;
            case BundleAssetKind.Template:
                Templates.Prepare(asset.Path);
                break;
            case BundleAssetKind.Art:
                Assets.Prepare(Assets.Load<object>(asset.Path));
                break;
        }
    }
}
