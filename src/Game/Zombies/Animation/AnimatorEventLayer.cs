namespace SableFen.Game.Zombies.Animation;

/// <summary>
/// Names for the hashes that stand for an animation controller's states and transitions. They are authored as pairs of
/// arrays, which <see cref="MakeDictionaries"/> turns into lookups.
/// </summary>
public sealed class AnimatorEventLayer
{
    public bool isListening = true;

    public int[] _stateKeys = [],
        _transitionKeys = [];

    public string[] _stateNames = [],
        _transitionNames = [];

    private Dictionary<int, string> stateNames = [],
        transitionNames = [];

    public void MakeDictionaries()
    {
        stateNames = Pair(_stateKeys, _stateNames);
        transitionNames = Pair(_transitionKeys, _transitionNames);
        _stateKeys = _transitionKeys = [];
        _stateNames = _transitionNames = [];
    }

    public string GetStateName(int nameHash) => stateNames[nameHash];

    public string GetTransitionName(int nameHash) => transitionNames[nameHash];

    /// <summary>The first name of a key counts.</summary>
    private static Dictionary<int, string> Pair(int[] keys, string[] names)
    {
        var pairs = new Dictionary<int, string>();
        foreach ((int key, string name) in keys.Zip(names))
        {
            pairs.TryAdd(key, name);
        }

        return pairs;
    }
}
