using SableFen.Game.Config;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    /// <summary>A new day's free chests.</summary>
    public void ResetFreeBoxTime() =>
        userData.LootBoxSlots_NextFreeTime = ConfigManager
            .instance.configGLootBox.records.Where(box => box.freePerDay > 0)
            .ToDictionary(box => box.id, _ => (0, 0L));
}
