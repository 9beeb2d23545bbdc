/*
 * Follows the mini events' content from the host into a running game. The tables arrive first and
 * replace the packed ones, and the week is announced from their text. The screen is then opened
 * before its pictures are loaded, to show that it fills in without being reopened. Last, an older
 * kind of event button has to lead to the same screen.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Events.Crossbow;
using SableFen.Game.Events.Notices;
using SableFen.Game.Net;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Events;

public sealed class CrossbowDownloadTests : DownloadingGame
{
    /// <summary>Settings and tables come in one bundle and the pictures in another, while the screen is open already.</summary>
    [Fact]
    public void The_mini_events_come_from_the_content_host()
    {
        Start();
        GoToMap();
        // Kept to compare by reference: the download must put a new table in place, with as many
        // rows as the packed one.
        ConfigForm3GachaBox packed = ConfigManager.instance.configForm3GachaBox;
        Game.StartRoutine(Game.DownloadEventMasterConfigs());
        Until(() => BundleUtil.masterConfigs != null);
        Assert.NotSame(packed, ConfigManager.instance.configForm3GachaBox);
        Assert.Equal(packed.count, ConfigManager.instance.configForm3GachaBox.count);

        LiveEvents.AnnounceMiniEvents(MiniEventWeek.Week1, BundleUtil.masterConfigs!.Text("monkeyEventConfigs")!);
        EventGunTrial hub = GuiManager.instance.eventGunTrial;
        hub.ShowEventWeek(MiniEventWeek.Week1);
        // The same sprite is watched before and after loading, so the picture has to reach the
        // screen that is already open.
        Sprite picture = hub.Object.Below("eventIcon")!.Get<Sprite>()!;
        Assert.Equal("", picture.SpriteName);
        Game.LoadMonkeyEventBundle();
        Until(() => picture.SpriteName == "MiniEvent1");

        // The older button leads back here.
        hub.Close();
        Pass(0.5f);
        HalloweenEventButton older = HalloweenEventButton.Add(
            GuiManager.instance.bigMap.Object,
            "BtnOlder",
            new Area(0f, 0f, HalloweenEventButton.Width, HalloweenEventButton.Height),
            EventButtonCtrl.CDNEvent.MONKEYEVENT
        );
        Pass(0.5f);
        older.OnClick();
        Assert.Equal((EventButtonCtrl.EventState.Ready, true), (older.state, hub.IsOpen));
    }
}
