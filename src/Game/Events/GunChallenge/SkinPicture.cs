/*
 * Shows a skin's picture, or a waiting sign while the atlas lacks it. Add builds both, Show names
 * the sprite, and Present switches between them. For a missing picture Show sends a request, and
 * Present checks again on success; no failure callback is passed, so the sign then stays.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Events.GunChallenge;

/// <summary>The picture of a gun's skin. One that is missing is fetched, if it can be.</summary>
public sealed class SkinPicture : Component
{
    private Sprite image = null!;
    private SceneObject waiting = null!;

    public static SkinPicture Add(SceneObject parent, string name, Area place) =>
        parent
            .AddGroup(name, place)
            .Object.Add<SkinPicture>(made =>
            {
                made.image = made.Object.AddSprite("Image", "", made.Object.Room());
                made.waiting = made
                    .Object.AddSymbol("Waiting", "download", made.Object.Room().Centre(26f, 26f), Palette.Ash)
                    .Object;
            });

    public void Show(string skin)
    {
        image.SpriteName = skin;
        if (!Present())
        {
            // The answer may come after the component is destroyed, so that is tested before
            // Present touches its objects. Present checks the name shown now, not the one
            // requested.
            VSystem.instance.RequestDownloadSkinFromCDN(skin, () => _ = !IsDestroyed && Present(), null, false);
        }
    }

    private bool Present()
    {
        bool isHere = VUtil.CheckAtlatHaveSprite(image);
        image.Object.Active = isHere;
        waiting.Active = !isHere;
        return isHere;
    }
}
