using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;

namespace SableFen.Game.Battle.Hud;

/// <summary>A row of the mods that may fire in a World Ops battle.</summary>
public sealed partial class MainUIEvent
{
    private const float ModIcon = 40f;

    private static readonly Dictionary<ModType, string> modIcons = new()
    {
        [ModType.InstantReload] = "noReload",
        [ModType.MoreBullet] = "magazine",
        [ModType.ExploseZombie] = "grenade",
        [ModType.IncreaseReloadSpeed] = "repeat",
        [ModType.IncreaseFirerate] = "fireRate",
        [ModType.PiercingThroughZombie] = "target",
        [ModType.Companion] = "drone",
    };

    internal Grid HudModGrid = null!;

    /// <summary>The icons by their mods; a second mod of a kind takes the first one's place here.</summary>
    public Dictionary<ModType, SceneObject> moditemdic { get; } = [];

    /// <summary>A mod fired: its icon jumps.</summary>
    public void PlayModActiveEffect(ModType _type)
    {
        if (moditemdic.TryGetValue(_type, out SceneObject? icon) && icon.Exists())
        {
            icon.LocalScale = new(1.5f);
            ValueTween.Scale(icon, Vector3.One, 0.35f, Ease.OutBack);
        }
    }

    private void ShowMods()
    {
        foreach (ModSlot slot in ModManager.Instance.modSlots)
        {
            if (slot.slotstatus == SlotStatus.Equip && ConfigManager.instance.configMod.GetModConfigById(slot.modid) is { } mod)
            {
                var type = (ModType)mod.Type;
                moditemdic[type] = HudModGrid
                    .Object.AddIcon(mod.iconName, modIcons.GetValueOrDefault(type, "modChip"), Area.Whole(ModIcon, ModIcon))
                    .Object;
            }
        }

        HudModGrid.Reposition();
    }
}
