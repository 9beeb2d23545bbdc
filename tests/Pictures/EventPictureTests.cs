/*
 * Shows the atlas sprite contentImg in a centred area of 900 by 500 under a fresh UI root; the
 * picture is for the eye, as nothing is asserted.
 */
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Pictures;

public sealed class EventPictureTests
{
    /// <summary>With it the server announces a battle pass.</summary>
    [PictureFact]
    public void Announcement() => Studio.Shot("event-announcement", () =>
        {
            SceneObject root = UiRoot.Create("Announcement").Object;
            root.AddSprite("Picture", "", root.Room().Centre(900f, 500f)).Show(EventPictures.Atlas, "contentImg");
        });
}
