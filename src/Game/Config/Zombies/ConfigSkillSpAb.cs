/*
 * Looks up the numbers of a special ability by its place in the tree and its level. Lookups go
 * through dicData, which maps a text key to the levels of one ability and is filled from the rows
 * at the first request for a key it lacks. The lists of default abilities are read straight from
 * the rows instead.
 */
namespace SableFen.Game.Config;

/// <summary>One level of one special ability.</summary>
public sealed class SkillSpAbConfig
{
    public byte skillId,
        tree,
        branch,
        leaf,
        level;
    public int totalDam;
    public byte instancekill;
    public ushort percentdamageonboss,
        areaOfEffect;
    public byte numChain,
        timeAlive,
        damPerSecond,
        specialEff;
    public ushort HP;

    /// <summary>1 marks an ability that every player has from the start.</summary>
    [EmptyCell(0)]
    public int isDefault;
    public string des = "";
}

public sealed class ConfigSkillSpAb() : GConfigDataTable<SkillSpAbConfig>("ConfigSkillSpAb")
{
    /// <summary>Levels of each ability by "tree_branch_leaf".</summary>
    public Dictionary<string, Dictionary<int, SkillSpAbConfig>> dicData { get; } = [];

    public SkillSpAbConfig? GetFireSpAb(int tree, int branch, int leaf, int level) => GetFireSpAb(Key(tree, branch, leaf), level);

    public SkillSpAbConfig? GetFireSpAb(string key, int level)
    {
        // A key that no row has stays missing, so each request for it goes through all the rows
        // again and then gives null.
        if (!dicData.ContainsKey(key))
        {
            FillData();
        }

        return dicData.GetValueOrDefault(key)?.GetValueOrDefault(level);
    }

    public void FillData()
    {
        foreach (var row in records)
        {
            var key = Key(row.tree, row.branch, row.leaf);
            if (!dicData.TryGetValue(key, out var levels))
            {
                dicData[key] = levels = [];
            }

            // When two rows share place and level, the later one wins.
            levels[row.level] = row;
        }
    }

    public List<SkillSpAbConfig> GetSpAbDefaultGraph() => records.FindAll(row => row.level == 1);

    /// <summary>The default abilities as "tree_branch_leaf:level;" one after another.</summary>
    public string GetSpAbDefaultData() =>
        string.Concat(
            records.Where(row => row.isDefault == 1).Select(row => $"{Key(row.tree, row.branch, row.leaf)}:{row.level};")
        );

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(SkillSpAbConfig.skillId));

    /// <summary>
    /// Tree 1, branch 2, leaf 3 gives "1_2_3"; the underscores keep 1, 12 apart from 11, 2.
    /// </summary>
    private static string Key(int tree, int branch, int leaf) => $"{tree}_{branch}_{leaf}";
}
