/*
 * Shows a level as a row of skull icons, created once by Add and lit or dimmed by each Show.
 */
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Progression.Achievements;

/// <summary>A row of skulls, the first few lit.</summary>
public sealed class SkullLevel : Component
{
    private Sprite[] listItem = [];

    public int currLevel { get; private set; }

    public int maxLevel => listItem.Length;

    public static SkullLevel Add(SceneObject parent, string name, Area place, int maxLevel)
    {
        SceneObject row = parent.AddGroup(name, place).Object;
        return row.Add<SkullLevel>(made =>
            made.listItem = [.. row.Room().Columns(maxLevel, 0f).Select((cell, i) => row.AddIcon($"Skull{i}", "skull", cell))]
        );
    }

    public void Show(int level)
    {
        // A level above the number of icons is logged and leaves the row and currLevel as they
        // were.
        if (level > maxLevel)
        {
            Log.Error("current level > maxlevel");
            return;
        }

        currLevel = level;
        for (int i = 0; i < maxLevel; i++)
        {
            // Level 2 of 3 gives two full icons and a faint one; 0 leaves all faint.
            listItem[i].Alpha = i < level ? 1f : 0.16f;
        }
    }
}
