using SableFen.Balance.Tables;

namespace SableFen.Balance.Design;

/// <summary>A gun with its part levels, summed as the game sums them.</summary>
public sealed class GunInHand
{
    public GunInHand(GameData data, int id, int[] levels)
    {
        Id = id;
        Levels = levels;
        var gains = data
            .Parts.Where(part => part.Key.Gun == id && part.Key.Level <= levels[part.Key.Part])
            .Select(part => part.Value)
            .ToArray();
        Damage = data.GunStats[id].Int("damage") + gains.Sum(gain => gain.Int("damage"));
        Clip = data.GunStats[id].Int("maxClip") + gains.Sum(gain => gain.Int("mag_size"));
    }

    public int Id { get; }

    /// <summary>Of its six parts.</summary>
    public int[] Levels { get; }

    public int Damage { get; }

    public int Clip { get; }
}
