using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Regions;

/// <summary>Tells the player about the gun that was built out for free.</summary>
public static class FullyUpgradeGun
{
    public static void Show() => VMessageBox.instance.Show(
        VMessageType.OKBtnOnly, VUtil.GetString("REWARD"), VUtil.GetString("Your MP5 now has every upgrade, for free."), Close);

    private static void Close()
    {
        VMessageBox.instance.Hide();
        PopupController.Instance.Pop();
    }
}
