/*
 * Shows a gun's picture, name and level as one widget. Add builds the parts once, and SetWeapon
 * can then be called again for any other gun, as it sets every part anew. A picture that is not at
 * hand is requested and appears when its download is done.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Arsenal;

/// <summary>A gun's picture over its name and its level: up to three stars, or one star and a count.</summary>
public sealed class ControlWeaponStarLevel : Component
{
    private const float StarSize = 18f;

    private Sprite image = null!;
    private Label gunName = null!,
        numOfStar = null!;
    private Sprite[] stars = null!;

    /// <param name="place">At least 150 x 96.</param>
    public static ControlWeaponStarLevel Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<ControlWeaponStarLevel>(made => made.Build());

    /// <summary>A gun that the table lacks hides the widget; a skin that it lacks shows the plain gun.</summary>
    public void SetWeapon(int gunid, int level, int skinindex)
    {
        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByID(gunid);
        Object.Active = gun != null;
        if (gun == null)
        {
            return;
        }

        // Skins are looked up by the gun's picName, and the sprite name joins both: picName,
        // underscore, index.
        bool hasSkin = ConfigManager.instance.configItemSkin.GetSkinRecords(gun.picName).ContainsKey(skinindex);
        image.SpriteName = hasSkin ? $"{gun.picName}_{skinindex}" : gun.picName;
        if (!ShowImage())
        {
            // The widget may be gone when the download ends, so that is checked first. ShowImage
            // tests the sprite set at that moment, which may already be another gun's.
            VSystem.instance.RequestDownloadSkinFromCDN(image.SpriteName, () => _ = !IsDestroyed && ShowImage(), null, false);
        }

        gunName.Text = VUtil.GetString(gun.idName);
        // Levels 0 to 3 are drawn as stars: 2 gives two lit and one unlit, 0 gives three unlit.
        // Level 5 gives one lit star and X5.
        bool isCounted = level < 0 || level > stars.Length;
        for (int i = 0; i < stars.Length; i++)
        {
            stars[i].Object.Active = i == 0 || !isCounted;
            stars[i].SpriteName = isCounted || i < level ? LockerSprites.StarOn : LockerSprites.StarOff;
        }

        numOfStar.Object.Active = isCounted;
        numOfStar.Text = $"X{level}";
    }

    /// <summary>Until the next gun is set.</summary>
    public void HideStars() => Array.ForEach(stars, star => star.Object.Active = false);

    /// <summary>
    /// Hides the image while its sprite is missing and returns whether it is shown.
    /// </summary>
    private bool ShowImage() => image.Object.Active = VUtil.CheckAtlatHaveSprite(image);

    private void Build()
    {
        Area room = Object.Room(),
            row = room.BottomPart(StarSize).Centre(3f * StarSize + 2f * Metrics.Hair, StarSize);
        image = Object.AddSprite("Image", "", room.WithoutBottom(42f).Centre(146f, 52f));
        gunName = Object.AddLabel("Name", "", TypeScale.Strong, room.BottomPart(42f).TopPart(20f), align: TextAlign.Centre);
        stars =
        [
            .. row.Columns(3, Metrics.Hair).Select((place, i) => Object.AddSprite($"Star{i + 1}", LockerSprites.StarOff, place)),
        ];
        // Takes the place of the second and third star, which are hidden whenever the count is
        // shown.
        numOfStar = Object.AddLabel("NumOfStar", "", TypeScale.Strong, row.WithoutLeft(StarSize + Metrics.Hair), Palette.Signal);
    }
}
