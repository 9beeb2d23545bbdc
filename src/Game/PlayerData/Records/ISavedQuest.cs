namespace SableFen.Game.PlayerData;

/// <summary>
/// A quest that is saved as numbers: one after another in the profile's text, and each under its place in the cloud copy.
/// </summary>
internal interface ISavedQuest<T>
    where T : ISavedQuest<T>
{
    int[] ToNumbers();

    /// <param name="at">The number at a place.</param>
    static abstract T FromNumbers(Func<int, int> at);
}
