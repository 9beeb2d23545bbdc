/*
 * Keeps the player's glove list free of duplicates and marks the game's resources as changed when
 * something really changes. The unlocking methods all end in AddGlove, by table name or by fixed
 * id; nothing here saves the game, so that is left to the caller.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>Owning and wearing gloves. A name that the table lacks does nothing.</summary>
public sealed partial class VSystem
{
    private const int HalloweenGlove = 1,
        NoelGlove = 2;

    public void UnlockGlove(string glovename)
    {
        if (GloveNamed(glovename) is { } glove)
        {
            AddGlove(glove.handID);
        }
    }

    public void EquipGlove(string name)
    {
        if (IsOwnGlove(name))
        {
            // The lookup can't be null here, because IsOwnGlove has just found the same name.
            userData.curHandSkin = GloveNamed(name)!.handID;
            isGameResourceChanged = true;
        }
    }

    public bool IsOwnGlove(string glovename) =>
        GloveNamed(glovename) is { } glove && userData.listHandSkin.Contains(glove.handID);

    /// <summary>The first glove that the player got, or -1.</summary>
    public int GetHandGlove() => userData.listHandSkin.FirstOrDefault(-1);

    public void ForceUnlockHalloween2017Gloves() => AddGlove(HalloweenGlove);

    public void ForceUnlockNoel2017Gloves() => AddGlove(NoelGlove);

    private static HandSkinRecord? GloveNamed(string name) => ConfigManager.instance.configHandSkin.GetConfigByName(name);

    private void AddGlove(int id)
    {
        // A second unlock of the same glove neither adds it again nor raises the changed flag.
        if (!userData.listHandSkin.Contains(id))
        {
            userData.listHandSkin.Add(id);
            isGameResourceChanged = true;
        }
    }
}
