namespace SableFen.Game.Config;

/// <summary>
/// Draws spots without replacement: each of a scene once before any comes again. The last of the file is always the last of its
/// round, and a lone spot answers its second call with nothing.
/// </summary>
internal sealed class SpotDeck<T>(Func<int, List<T>?> spotsOf)
    where T : class
{
    private readonly Dictionary<int, List<T>> left = [];

    public T? Draw(int scene)
    {
        if (!left.TryGetValue(scene, out List<T>? spots))
        {
            if (spotsOf(scene) is not { } first)
            {
                return null;
            }

            left[scene] = first;
            return Take(first);
        }

        T? spot = spots.Count > 0 ? Take(spots) : null;
        if (spots.Count == 0)
        {
            left[scene] = spotsOf(scene)!;
        }

        return spot;
    }

    private static T Take(List<T> spots)
    {
        int place = ConfigManager.instance.game.random.Range(0, spots.Count - 1);
        T spot = spots[place];
        spots.RemoveAt(place);
        return spot;
    }
}
