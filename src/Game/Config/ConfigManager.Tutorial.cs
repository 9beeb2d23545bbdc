using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Config;

/// <summary>Each tutorial story loads its own file of steps; these are the tables that all of them share.</summary>
public sealed partial class ConfigManager
{
    [AllowNull, Table("Config/Tutorial/ConfigTutorialEffect")]
    public ConfigTutorialEffect configTutorialEffect
    {
        get => Table<ConfigTutorialEffect>();
        set => Store(value);
    }

    /// <summary>The first story's steps.</summary>
    [AllowNull, Table("Config/Tutorial/ConfigStoryLine")]
    public ConfigStoryLine configStoryLine
    {
        get => Table<ConfigStoryLine>();
        set => Store(value);
    }
}
