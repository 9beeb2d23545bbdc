using SableFen.Game.Arsenal;

namespace SableFen.Game.Core;

/// <summary>What screens and analytics ask about the player's items.</summary>
public static partial class VUtil
{
    private const int GrenadeItem = 20,
        AidKitItem = 21;

    public static int GetLevelItem(int idItem) =>
        VSystem.instance.userData.inventory.GetValueOrDefault(idItem, DataPlayerDefault.Default_LevelGun);

    /// <summary>A gun's name, or that of its skin.</summary>
    /// <param name="skin">-1 for the equipped one.</param>
    public static string GetGunName(int gun, int skin = -1) => GetString(GunSkinManager.GetNameID(gun, skin));

    public static string GetFBTrackingItemGroup(int itemID) =>
        itemID switch
        {
            GrenadeItem => "Grenades",
            AidKitItem => "AIDKits",
            _ => "Boost",
        };

    public static string GetFBTrackingItemName(int itemID, string itemName, int itemAmout) =>
        itemID is GrenadeItem or AidKitItem ? $"{GetFBTrackingItemGroup(itemID)}Pack{itemAmout}" : itemName;
}
