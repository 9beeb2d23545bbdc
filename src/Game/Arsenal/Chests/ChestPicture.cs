/*
 * Draws a chest's icon over a tinted sprite that turns behind it. Add builds both sprites to fit
 * the given place, Show fills them for a chest and may be called again for another, and Step does
 * the turning.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Arsenal;

/// <summary>A chest's icon before slowly turning rays in its colour.</summary>
public sealed class ChestPicture : Component
{
    private Sprite effect = null!,
        icon = null!;

    public static ChestPicture Add(SceneObject parent, Area place) =>
        parent.AddGroup("Chest", place).Object.Add<ChestPicture>(made => made.Build());

    public void Show(GLootBox box)
    {
        icon.SpriteName = box.iconSpriteName;
        VUtil.CheckAtlatHaveSprite(icon);
        effect.Object.Active = box.effectSpriteName != "";
        effect.SpriteName = box.effectSpriteName;
        VUtil.CheckAtlatHaveSprite(effect);
        effect.Color = box.GetNameColor().WithAlpha(0.3f);
    }

    private void Build()
    {
        Area room = Object.Room();
        // Keeps the icon, 1.25 times as wide as high, inside the room: 190 by 300 gives a height
        // of 152 and a width of 190.
        float height = MathF.Min(room.Height, room.Width * 0.8f);
        effect = Object.AddSprite("Effect", "", room.Centre(height * 1.4f, height * 1.4f));
        icon = Object.AddSprite("Icon", "", room.Centre(height * 1.25f, height));
    }

    /// <summary>
    /// Nine degrees a second, so one turn takes 40 seconds. The remainder is taken before the cast
    /// to float, which keeps the motion smooth at large clock values.
    /// </summary>
    protected override void Step() =>
        effect.Object.LocalRotation = Angles.ToRotation(0f, 0f, (float)(Clock.RealTime * 9.0 % 360.0));
}
