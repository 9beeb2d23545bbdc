using SableFen.Engine;
using SableFen.Protocol;

namespace SableFen.Game.PlayerData;

/// <summary>
/// The cloud record that this run has loaded. On a slow network the server names its event and offers only after the load; what the
/// record holds of them is taken then, or a battle pass that the player has paid for would begin anew.
/// </summary>
internal sealed class LoadedCopy(FBDecode record)
{
    private static readonly RunSlot<LoadedCopy> ofRun = new(() => new(new FBDecode()));

    private readonly HashSet<int> taken = [];

    /// <summary>It outlasts a restart in place, which follows a load from within the game.</summary>
    public static LoadedCopy? Last
    {
        get => ofRun.Existing;
        set => ofRun.Value = value!;
    }

    public FBDecode Record => record;

    /// <summary>Values that have become known since, each once.</summary>
    public CloudKey[] Rest() => [.. CloudKeys.Now().Where(key => record.containsKey(key.Key) && !taken.Contains(key.Key))];

    public void Read(UserData profile, IEnumerable<CloudKey> keys)
    {
        foreach (CloudKey key in keys)
        {
            key.Read(profile, record);
            taken.Add(key.Key);
        }
    }
}
