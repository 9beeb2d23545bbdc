using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;

namespace SableFen.Game.Battle.Hud;

/// <summary>A row of the mods that may fire in a World Ops battle.</summary>
public sealed partial class MainUIEvent
{
    private const float ModIconSize = 40f;

    internal Grid HudModGrid = null!;

    /// <summary>The icons by their mods; a second mod of a kind takes the first one's place here.</summary>
    public Dictionary<ModType, ModItemInBattle> moditemdic { get; } = [];

    /// <summary>A mod fired: its icon jumps.</summary>
    public void PlayModActiveEffect(ModType _type)
    {
        if (moditemdic.TryGetValue(_type, out ModItemInBattle? icon) && icon.Exists())
        {
            icon.PlayEffect();
        }
    }

    private void ShowMods()
    {
        foreach (ModSlot slot in ModManager.Instance.modSlots)
        {
            if (slot is { IsSpent: false, Record: { } mod })
            {
                SceneObject icon = HudModGrid.Object.AddGroup(mod.iconName, Area.Whole(ModIconSize, ModIconSize)).Object;
                (moditemdic[(ModType)mod.Type] = icon.Add<ModItemInBattle>()).SetData(mod);
            }
        }

        HudModGrid.Reposition();
    }
}
