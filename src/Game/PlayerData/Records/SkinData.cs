using System.Text;
using SableFen.Game.Config;

namespace SableFen.Game.PlayerData;

/// <summary>The skins of one gun: which it wears, and how many parts of each are collected.</summary>
public sealed partial class SkinData
{
    public int GunID;

    /// <summary>The skin the gun wears; 0 is its own look.</summary>
    public int CurrentIndex
    {
        get => IsPlain ? 0 : ChosenIndex;
        set => ChosenIndex = value;
    }

    /// <summary>What the player has chosen, and what is saved.</summary>
    public int ChosenIndex { get; private set; }

    /// <summary>It goes without its skin for one battle.</summary>
    public bool IsPlain { get; set; }

    public Dictionary<int, int> PartInfo;

    public SkinData(int gunid, int currentIndex = 0, Dictionary<int, int>? partInfo = null)
    {
        GunID = gunid;
        CurrentIndex = currentIndex;
        PartInfo = partInfo ?? [];
    }

    /// <summary>Enough parts are collected. The gun's own look needs none unless the table says so.</summary>
    public bool IsEnable(int skinIndex)
    {
        ConfigManager tables = ConfigManager.instance;
        return
            tables.configItem.GetPicNameFromID(GunID) is { } gun
            && tables.configItemSkin.GetSkinRecords(gun).TryGetValue(skinIndex, out WeaponSkinRecord? skin)
            && PartInfo.TryGetValue(skinIndex, out int parts)
            ? parts >= skin.numOfPart
            : skinIndex == 0;
    }

    public void AddPart(int skinIndex, int amount) => PartInfo[skinIndex] = GetPart(skinIndex) + amount;

    public void SetPart(int skinIndex, int amount) => PartInfo[skinIndex] = amount;

    public int GetPart(int skinIndex) => PartInfo.GetValueOrDefault(skinIndex);

    /// <summary>Gun, worn skin and parts, as in 12;2;1:3:2:10:</summary>
    public override string ToString()
    {
        var text = new StringBuilder().Append(GunID).Append(';').Append(ChosenIndex).Append(';');
        foreach ((int skin, int parts) in PartInfo)
        {
            text.Append(skin).Append(':').Append(parts).Append(':');
        }

        return text.ToString();
    }

    /// <summary>None for a text that is no skin record.</summary>
    public static SkinData? Parse(string text)
    {
        string[] fields = text.Split(';');
        if (fields.Length < 3 || !int.TryParse(fields[0], out int gun) || !int.TryParse(fields[1], out int worn))
        {
            return null;
        }

        var skin = new SkinData(gun, worn);
        string[] parts = fields[2].Split(':');
        for (int i = 0; i + 1 < parts.Length; i += 2)
        {
            if (int.TryParse(parts[i], out int index) && int.TryParse(parts[i + 1], out int amount))
            {
                skin.PartInfo[index] = amount;
            }
        }

        return skin;
    }
}
