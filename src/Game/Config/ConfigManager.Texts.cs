using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    [Table("Config/ConfigResourceString")]
    public ConfigResourceString configResourceString => Table<ConfigResourceString>();

    /// <summary>The copy that live events bring along, asked for what the packed table lacks.</summary>
    [AllowNull, Table("DataEvents/ConfigResourceString_CDN")]
    public ConfigResourceString configResourceString_CDN
    {
        get => Table<ConfigResourceString>();
        set => Store(value);
    }

    [Table("Config/LocalizeStaticText/ConfigLocalizeStatic")]
    public ConfigLocalizeStatic configLocalizeStatic => Table<ConfigLocalizeStatic>();
}
