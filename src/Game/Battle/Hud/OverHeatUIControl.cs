using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Hud;

/// <summary>How hot each gun came into the battle, and what that takes from its damage.</summary>
public sealed partial class OverHeatUIControl : Component
{
    private static readonly Color[] levels = [Palette.Sea, Palette.Signal, Palette.SignalDeep, Palette.Danger];

    private readonly Dictionary<int, float> dicPercentProgress = [],
        dicPercentDamage = [];

    public Meter myProgress = null!;
    public Label lbPercentDecr = null!;

    /// <summary>Notes the heat of the guns that the player carries, at the beginning of a battle.</summary>
    public void GetDataIngame()
    {
        foreach (int gun in VSystem.instance.userData.equipedItems.Values)
        {
            if (gun >= 0)
            {
                UpgradeWeaponRecord? row = ConfigManager.instance.configUpgradeItem.GetConfigById(gun);
                dicPercentProgress[gun] = row == null ? 0f : VSystem.SecondsHot(gun) / (float)Math.Max(1, row.ThoiGianNguoiOH100);
            }
        }
    }

    /// <summary>1 for full damage.</summary>
    public float GetPercentDamageIngame(int id)
    {
        if (!dicPercentDamage.TryGetValue(id, out float share))
        {
            VSystem.instance.GetOverHeatLevel(id, out int percent, dicPercentProgress.GetValueOrDefault(id) * 100f);
            dicPercentDamage[id] = share = percent / 100f;
        }

        return share;
    }

    /// <summary>Shows the gun in hand. A cool one shows nothing.</summary>
    public void RefreshInGame(int idGunOH)
    {
        myProgress.Value = Math.Min(1f, dicPercentProgress.GetValueOrDefault(idGunOH));
        myProgress.Object.Active = myProgress.Value > 0f;
        int level = VSystem.instance.GetOverHeatLevel(idGunOH, out int percent, myProgress.Value * 100f);
        myProgress.Color = levels[level];
        lbPercentDecr.Text = LossOf(percent);
    }
}
