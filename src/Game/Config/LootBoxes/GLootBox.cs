using System.Globalization;
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Config;

/// <summary>A kind of chest: won in World Ops, or bought.</summary>
public sealed class GLootBox
{
    public int id;
    public string name = "";

    /// <summary>The upper bound is never drawn, unless both are equal.</summary>
    public int numDropMin,
        numDropMax;

    /// <summary>Minutes.</summary>
    public float waitTime;
    public int gold,
        paymentId;
    public string defaultPrice = "";
    public int instantOpenPrice;

    /// <summary>Seconds between two cuts of the price of opening at once.</summary>
    public float timePerReduceGoldStep;
    public float reduceTimePercent;

    /// <summary>Of the free chest, videos a day; of the others, videos that pay for one.</summary>
    public int freePerDay;
    public float freeWaitTime;
    public int loseDropRate,
        smallWinDropRate,
        bigWinDropRate;
    public string bgSpriteName = "",
        effectSpriteName = "",
        iconSpriteName = "",
        nameColor = "",
        modRateText = "",
        modRateColor = "";

    /// <summary>Below 0 for none.</summary>
    public int forcedDroneId,
        forcedGunId;
    public int stepToForceGetGun;
    public string itemRateConfigName = "",
        modLevelRateConfigName = "";

    /// <summary>Seconds from the chest's appearance to its first reward.</summary>
    public float showItemTime;

    /// <summary>"x;y;z|x;y;z": where mods, and where guns, rise to.</summary>
    public string followItemPos = "";

    /// <summary>How the battle that drops a chest has ended.</summary>
    public enum Mode
    {
        Lose,
        WinSmall,
        WinBig,
    }

    public string Title => VUtil.GetString($"{name} CHEST", forceLang: true);

    public string DropCount => numDropMin == numDropMax ? $"{numDropMin}" : $"{numDropMin}-{numDropMax}";

    public int WaitSeconds => (int)(waitTime * 60f);

    public bool canForceGetDrone => forcedDroneId >= 0 && !Player.getDroneFromLootBox.Contains(id);

    public bool canForceGetGun =>
        forcedGunId >= 0
        && stepToForceGetGun >= 1
        && Player.getGunFromLootBox.GetValueOrDefault(id) < stepToForceGetGun
        && !ConfigManager.instance.game.HasGun(forcedGunId);

    private static UserData Player => ConfigManager.instance.game.player;

    public Color GetNameColor() => ColorOf(nameColor);

    public Color GetRateColor() => ColorOf(modRateColor);

    public (Vector3 modRoot, Vector3 gunRoot) GetFollowItemPos() =>
        followItemPos.Split('|', StringSplitOptions.RemoveEmptyEntries) is [var mod, var gun]
        && Triple(mod, ';') is { } modRoot
        && Triple(gun, ';') is { } gunRoot
            ? (modRoot, gunRoot)
            : default;

    public override string ToString() => FormattableString.Invariant($"LootBox: id={id} name={name} wait={waitTime} mins");

    private static Color ColorOf(string text) => Triple(text, '|') / 255f is { } c ? new(c.X, c.Y, c.Z) : new(0.5f, 0.5f, 0.5f);

    private static Vector3? Triple(string text, char separator) =>
        text.Replace(',', '.').Split(separator, StringSplitOptions.RemoveEmptyEntries) is [var a, var b, var c]
        && float.TryParse(a, CultureInfo.InvariantCulture, out float x)
        && float.TryParse(b, CultureInfo.InvariantCulture, out float y)
        && float.TryParse(c, CultureInfo.InvariantCulture, out float z)
            ? new Vector3(x, y, z)
            : null;
}
