using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Zombies.Animation;

/// <summary>One clip of a set, the same for all its zombies.</summary>
public sealed class AnimationMapData
{
    public int id { get; init; }

    public string name { get; init; } = "";

    /// <summary>None when there is no such clip: the row keeps its place all the same.</summary>
    public Clip? clip { get; init; }

    public WrapMode wrapMode { get; init; }

    public int layer { get; init; }

    /// <summary>Events that zombies have added to the clip.</summary>
    public int eventCount { get; set; }

    public float Length => clip?.Seconds ?? 0f;
}

public sealed class AnimationMapLoader(AnimGlobalState gState)
{
    public AnimGlobalState globalSateIdx { get; } = gState;

    /// <summary>In the order of the table: states name clips by their place.</summary>
    public List<AnimationMapData> animData { get; } = [];

    public int count => animData.Count;

    public void LoadAllAnimationInFile(string animFN)
    {
        if (!TableFiles.Has(animFN))
        {
            return;
        }

        AnimationData table = ConfigLoader.LoadDataConfig<AnimationData>(animFN);
        animData.Clear();
        for (int place = 0; place < table.count; place++)
        {
            AnimationDataRecord row = table.records[place];
            WrapMode wrap = row.wrapMode switch
            {
                "Loop" => WrapMode.Loop,
                "Once" => WrapMode.Once,
                _ => WrapMode.Default,
            };
            Clip? clip = LoadAnim(AnimConst.ClipFolder + row.fileName);
            if (clip == null)
            {
                Log.Error($"{table.LocationOf(place)}: there is no clip {row.fileName} for {row.name}.");
            }
            else
            {
                clip.Wrap = wrap;
                clip.Name = row.name;
            }

            animData.Add(
                new AnimationMapData
                {
                    id = row.id,
                    name = row.name,
                    clip = clip,
                    wrapMode = wrap,
                    layer = row.layer,
                }
            );
        }
    }

    /// <summary>A copy of the set's own: events added to it concern nobody else.</summary>
    public static Clip? LoadAnim(string animName) => Clips.Load(animName)?.Copy();

    public void UnLoad() => animData.Clear();
}

internal static class TableFiles
{
    /// <summary>Sets whose kinds are not in the game have no files.</summary>
    public static bool Has(string path) => path != AnimConfig.Empty && TextSources.Find(path) != null;
}
