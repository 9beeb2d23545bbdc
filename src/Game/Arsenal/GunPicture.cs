/*
 * Show puts a gun's picture up from the image cache, or requests it and shows the download sign
 * meanwhile. When the request succeeds, its callback runs Show again for the same gun; when it
 * fails, only the sign goes. The name in shown ties each answer to the picture it was meant for.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Arsenal;

/// <summary>A gun's picture. One that has not been downloaded yet is fetched, and a sign says so.</summary>
public sealed class GunPicture : Component
{
    /// <summary>Width by height of all guns' pictures.</summary>
    public const float Proportion = 146f / 52f;

    private Picture iconGun = null!;
    private Sprite downloadIcon = null!;
    private string shown = "";

    public static GunPicture Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<GunPicture>(made => made.Build());

    /// <param name="gun">Nothing empties it.</param>
    /// <param name="fetches">Asks for a picture that is missing.</param>
    public void Show(ItemConfig? gun, bool fetches = true)
    {
        string picName = gun?.picName ?? "";
        // The texture is tested too, so that a picture still missing gets another try, which the
        // success callback relies on.
        if (picName == shown && iconGun.Texture != null)
        {
            return;
        }

        shown = picName;
        bool isHeld = gun != null && BundleUtil.HoldGunImage(gun);
        iconGun.Texture = isHeld ? BundleUtil.gunImageCache[picName] : null;
        downloadIcon.Object.Active = fetches && !isHeld && gun != null && VSystem.instance.CanFetch(picName);
        if (downloadIcon.Object.Active)
        {
            VSystem.instance.RequestDownloadGunImageFromCDN(
                picName,
                () => IfStillShown(() => Show(gun, fetches: false)),
                _ => IfStillShown(() => downloadIcon.Object.Active = false),
                false
            );
        }

        void IfStillShown(Action act)
        {
            // The answer may come after this component is gone or shows another gun; it is then
            // ignored.
            if (this.Exists() && shown == picName)
            {
                act();
            }
        }
    }

    private void Build()
    {
        Area room = Object.Room();
        // The largest picture of the fixed shape that fits: a room of 300 by 52 gives 146 by 52,
        // one of 73 by 52 gives 73 by 26.
        float width = MathF.Min(room.Width, room.Height * Proportion);
        Area place = room.Centre(width, width / Proportion);
        iconGun = Object.AddPicture("IconGun", place);
        downloadIcon = Object.AddSymbol("DownloadIcon", "download", place.Centre(20f, MathF.Min(20f, room.Height)), Palette.Ash);
        downloadIcon.Object.Active = false;
    }
}
