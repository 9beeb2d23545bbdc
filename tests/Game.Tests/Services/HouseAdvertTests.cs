/*
 * Shows one house advert film per listed gun while the laser is equipped, and checks that the
 * films name the five other guns, whether the player owns only the laser or all six.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Tests.Ui;

namespace SableFen.Game.Tests.Services;

public sealed class HouseAdvertTests : MapFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_film_is_about_another_gun_than_the_players(bool ownsAll)
    {
        string[] guns = [GunInfos.AK47, GunInfos.XM1014, GunInfos.M249, GunInfos.FLAMETHROWER, GunInfos.MINIGUN, GunInfos.LASER];
        Array.ForEach(ownsAll ? guns : [GunInfos.LASER], gun => Game.UnlockGunByEvent(gun));
        int laser = Game.GetGunID(GunInfos.LASER);
        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, laser);
        // Six turns share five names, so one name repeats. Counting five distinct names proves
        // that none of the other guns is skipped, even when owned.
        string[] shown =
        [
            .. Enumerable
                .Range(0, guns.Length)
                .Select(turn =>
                {
                    HouseAdvert film = HouseAdvert.Show(turn, isVideo: true, HouseAds.VideoSeconds);
                    string name = film.Object.Below("Name")!.Get<Label>()!.Text;
                    film.Object.DestroyNow();
                    return name;
                }),
        ];
        Assert.Equal(5, shown.Distinct().Count());
        Assert.DoesNotContain("Laser", shown);
    }
}
