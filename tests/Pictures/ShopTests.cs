using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Pictures;

public sealed class ShopTests
{
    [PictureFact]
    public void Every_gun_has_a_picture_of_its_own()
    {
        Shot shot = Studio.Shot("gun-pictures", () =>
        {
            SceneObject root = InterfaceRoot.Create("Sheet").Object;
            root.AddFill("Ground", root.Room(), Palette.Night);
            string[] guns = [.. GunPictures.All().Select(picture => picture.Name)];
            Area[] rows = root.Room().Inset(Metrics.Margin).Rows(4, Metrics.Small);
            for (int i = 0; i < guns.Length; i++)
            {
                Area place = rows[i / 5].Columns(5, Metrics.Small)[i % 5];
                SceneObject card = root.AddPlate(guns[i], "card", place).Object;
                card.AddSprite("Picture", guns[i], card.Room().Centre(170f, 62f).Move(0f, 10f));
                card.AddLabel("Name", guns[i], TypeScale.Caption, card.Room().BottomPart(26f), align: TextAlign.Centre);
            }
        });
        Assert.True(shot.Contrast > 0.05);
    }
}
