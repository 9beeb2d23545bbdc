using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;

namespace SableFen.Game.Battle.Hud;

/// <summary>A row of the mods that may fire in a World Ops battle.</summary>
public sealed partial class MainUIEvent
{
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

    // Written with the mods: an icon for each that is carried, below the grid.
    partial void ShowMods();
}
