/*
 * Checks how skins and their pictures are fetched when some of them cannot be had. Both tests
 * start the game and go to the map first. One swaps the first bundle and waits for a file to reach
 * the cache; the other fills the challenge screen with two skins and watches the marks on their
 * rows.
 */
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Events.GunChallenge;
using SableFen.Game.Net;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Events;

public sealed class SkinPictureTests : DownloadingGame
{
    [Fact]
    public void The_first_bundle_names_skins_to_fetch()
    {
        Start();
        GoToMap();
        Assert.False(DownloadManager.Instance.IsBundleCached("DroneAtlas.vkobj"));
        // The unknown name stands first to show that it does not stop the list. "Drone Atlas" is
        // fetched as DroneAtlas.vkobj, without the space.
        BundleUtil.firstBundle = TestBundles.Of("cdnGuns", """{ "CDN_GUNS": ["Nothing Such", "Drone Atlas"] }""");
        EventStatics.LoadCDNGuns();
        Until(() => DownloadManager.Instance.IsBundleCached("DroneAtlas.vkobj"));
        // A number where a list belongs must be reported in the log and not throw.
        BundleUtil.firstBundle = TestBundles.Of("cdnGuns", """{ "CDN_GUNS": 5 }""");
        EventStatics.LoadCDNGuns();
        TestLog.ExpectError("CDN_GUNS is not a list");
    }

    /// <summary>Pictures are fetched one after another: the second is asked for although the first never comes.</summary>
    [Fact]
    public void A_skins_picture_that_fails_does_not_keep_the_next_waiting()
    {
        Start();
        GoToMap();
        ListedSkins.SwitchOn();
        List<WeaponSkinRecord> skins = ConfigManager.instance.configItemSkin.records;
        // Removes the game's own challenge skins, so that exactly the two added below make up the
        // rows.
        skins.RemoveAll(skin => skin.inChallengeMode == 1);
        skins.AddRange(
            new[] { "M1911", "MP5" }.Select(gun => new WeaponSkinRecord
            {
                picName = gun,
                index = 30,
                nameID = 200101,
                numOfPart = 20,
                inChallengeMode = 1,
            })
        );
        Game.IsChallengeModeOn = true;
        GuiManager.instance.Show(GuiManager.instance.guiChallengeEventController);
        GuiChallengeEvent screen = GuiManager.instance.Get<GuiChallengeEvent>();
        Assert.Equal(2, Marks("Waiting"));
        Until(() => Marks("Waiting") == 0);
        // Both rows end in the error mark, which shows that the second was tried after the first
        // had failed.
        Assert.Equal(2, Marks("ErrorObj"));
        screen.OnBtnAcceptClick();
        // Missing pictures do not block the player: accepting still leads to the choice of skins.
        Assert.True(screen.Object.Below("Screen_SelectSkin")!.ActiveInScene);

        int Marks(string name) =>
            screen.Object.GetAllBelow<GuiChallengeSkinItem>().Count(row => row.Object.Below(name)!.ActiveInScene);
    }
}
