using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Arsenal;

/// <summary>Finds a drone's template, and fetches its bundle when the build does not have it.</summary>
public static class DroneLoader
{
    /// <param name="found">Gets the template's path, at once or after the download; never when it cannot be had.</param>
    public static void Load(int droneId, Func<DroneDataRecord, string> pathOf, Action<string> found)
    {
        if (ConfigManager.instance.configDroneData.GetDroneDataConfigById(droneId) is { } row && !TryLoad())
        {
            VSystem.instance.RequestDownloadDroneDataFromCDN(droneId, () => TryLoad(), null, silentDownload: true);
        }

        bool TryLoad()
        {
            string? template = BundleUtil.LoadDroneObject(droneId, pathOf(row));
            if (template != null)
            {
                found(template);
            }

            return template != null;
        }
    }
}
