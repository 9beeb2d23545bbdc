namespace SableFen.Game.Battle.Player;

/// <summary>Reloads, and the change to the other gun.</summary>
public sealed partial class GunController
{
    /// <summary>The reload button, and every empty clip.</summary>
    public void DoReload()
    {
    }

    /// <summary>Reloads when the clip is empty.</summary>
    public void CheckAndReload()
    {
    }

    public void ChangeGun()
    {
    }
}
