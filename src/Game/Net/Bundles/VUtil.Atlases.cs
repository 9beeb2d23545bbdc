using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Finds the atlas that holds a sprite, where that may be one that was downloaded.</summary>
public static partial class VUtil
{
    /// <summary>Gives the sprite the first atlas that holds its name. A running event's pictures replace the game's own.</summary>
    public static bool CheckAtlatHaveSprite(Sprite sprite)
    {
        VSystem game = VSystem.instance;
        return TakeAtlas(
            sprite,
            game.lazyEventController.isValidEventTime() ? BundleUtil.eventAtlas : null,
            sprite.Atlas,
            Sprite.InterfaceAtlas,
            GunSprites.LooksAtlas,
            BundleUtil.droneAtlas,
            game.GetAtlasFromCDN(sprite.SpriteName)
        );
    }

    public static bool CheckAtlasGloveHaveSprite(Sprite sprite)
    {
        if (GuiManager.instance.uiAtlasGloveDefault == null)
        {
            BundleUtil.LoadGloveDefault();
        }

        return TakeAtlas(
            sprite,
            sprite.Atlas,
            GuiManager.instance.uiAtlasGloveDefault,
            VSystem.instance.GetAtlasFromCDN(sprite.SpriteName)
        );
    }

    /// <summary>Shows a glove at its native size times the scale, once it is here. An id that the table lacks shows nothing.</summary>
    /// <param name="goWaiting">Shown for as long as the picture is missing.</param>
    public static void LoadHandSkinSprite(Sprite rewardIcon, int itemid, float scale, SceneObject? goWaiting)
    {
        string name = rewardIcon.SpriteName = ConfigManager.instance.configHandSkin.GetIDSkinRecords(itemid)?.picName ?? "";
        if (!Present() && name != "" && VSystem.instance.CanFetch(name))
        {
            VSystem.instance.RequestDownloadSkinFromCDN(name, () => _ = rewardIcon.Exists() && Present(), null, false);
        }

        bool Present()
        {
            bool isHere = CheckAtlasGloveHaveSprite(rewardIcon);
            rewardIcon.TakeNaturalSize();
            rewardIcon.Object.LocalScale = new Vector3(scale);
            rewardIcon.Object.Active = isHere;
            goWaiting.OrNone()?.Active = !isHere;
            return isHere;
        }
    }

    /// <summary>Shows the live event's token.</summary>
    public static void SetIconForBattlePass(Sprite sprite) =>
        sprite.Show(GuiManager.instance.uiAtlasEventCDN ?? Sprite.InterfaceAtlas, VSystem.instance.EventTokenName);

    private static bool TakeAtlas(Sprite sprite, params string?[] atlases)
    {
        string? holder = Array.Find(atlases, atlas => atlas != null && Atlases.Has(atlas, sprite.SpriteName));
        sprite.Object.LocalRotation = Quaternion.Identity;
        sprite.Atlas = holder ?? sprite.Atlas;
        return holder != null;
    }
}
