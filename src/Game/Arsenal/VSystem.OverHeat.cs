/*
 * Tells how hot a gun still is and what that takes from its damage. SecondsHot turns the saved end
 * of the cool-down into seconds left. The shorter GetOverHeatLevel makes them a percentage of a
 * full cool-down, and the longer one looks that up in the gun's DamageDesOH steps.
 */
using System.Globalization;
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>Guns that ran hot: until when, and what it takes from their damage.</summary>
public sealed partial class VSystem
{
    private const int MaxHeatLevel = 3;

    /// <summary>Seconds until the gun is cool.</summary>
    public static long SecondsHot(int gunID)
    {
        Dictionary<int, string> heat = instance.userData.inventoryOverHeat;
        // No entry, or text that is no whole number, counts as a cool gun.
        if (!long.TryParse(heat.GetValueOrDefault(gunID), NumberStyles.Integer, CultureInfo.InvariantCulture, out long saved))
        {
            return 0;
        }

        long end = saved;
        int longest = ConfigManager.instance.configUpgradeItem.GetConfigById(gunID)?.ThoiGianNguoiOH100 ?? 0;
        long left = (long)Countdown.Until(ref end, TimeSpan.FromSeconds(longest), TimeForm.MilestoneSeconds).Left.TotalSeconds;
        // Countdown.Until gets the end by reference; only a changed one is saved.
        if (end != saved)
        {
            heat[gunID] = $"{end}";
        }

        return left;
    }

    /// <summary>0 to 3, and the percent of its damage that the gun still does.</summary>
    public int GetOverHeatLevel(int gunID, out int percentDam)
    {
        percentDam = 100;
        // 50 seconds left of a 200 second cool-down give 25. Math.Max prevents a division by zero.
        return ConfigManager.instance.configUpgradeItem.GetConfigById(gunID) is { } gun
            ? GetOverHeatLevel(
                gunID,
                out percentDam,
                (int)(SecondsHot(gunID) / (float)Math.Max(1, gun.ThoiGianNguoiOH100) * 100f)
            )
            : MaxHeatLevel;
    }

    /// <param name="percentProgress">Heat left, in percent of a full cool-down.</param>
    public int GetOverHeatLevel(int gunID, out int percentDam, float percentProgress)
    {
        percentDam = 10;
        if (ConfigManager.instance.configUpgradeItem.GetConfigById(gunID) is not { } gun)
        {
            return MaxHeatLevel;
        }

        string[] steps = gun.DamageDesOH.Split(';', StringSplitOptions.RemoveEmptyEntries);
        // The first bound not below the heat wins, so bounds must ascend. With
        // "0:100;50:80;100:60", a heat of 25 gives level 1 and 80 percent.
        for (int i = 0; i < steps.Length; i++)
        {
            string[] step = steps[i].Split(':');
            if (step.Length == 2 && VUtil.FloatParse(step[0]) >= percentProgress)
            {
                percentDam = (int)VUtil.FloatParse(step[1]);
                return Math.Min(i, MaxHeatLevel);
            }
        }

        return MaxHeatLevel;
    }
}
