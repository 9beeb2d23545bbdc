/*
 * Draws a mod with up to three sprites, effect, ground and picture, which Build creates empty and
 * Show fills from the record and fits to the icon's present size.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Arsenal;

/// <summary>A mod's picture on the ground of its category.</summary>
public sealed class ModIcon : Component
{
    private Sprite effect = null!,
        ground = null!,
        icon = null!;

    public static ModIcon Add(SceneObject parent, Area place) =>
        parent.AddGroup("Icon", place).Object.Add<ModIcon>(made => made.Build());

    public void Show(ModRecord mod)
    {
        // A drone has no ground, so the sprite name set next does not show for it.
        ground.Object.Active = !mod.IsDrone;
        ground.SpriteName = mod.IsUpgradeable ? "Upgradeable" : "LimitedTime";
        effect.SpriteName =
            mod.IsDrone ? "DroneBG"
            : mod.IsUpgradeable ? "Upgradeable_Effect"
            : "LimitedTimeEffect";
        icon.SpriteName = mod.iconName;
        Area room = Object.Room();
        effect.Rect = room.Inset(-Metrics.Hair);
        ground.Rect = room;
        // A drone's picture fills the whole room; others keep a tenth of the width free at each
        // side, 12 of 120.
        icon.Rect = room.Inset(mod.IsDrone ? 0f : room.Width * 0.1f);
        VUtil.CheckAtlatHaveSprite(icon);
    }

    private void Build()
    {
        effect = Object.AddSprite("Effect", "", Object.Room());
        ground = Object.AddSprite("Ground", "", Object.Room());
        icon = Object.AddSprite("Picture", "", Object.Room());
    }
}
