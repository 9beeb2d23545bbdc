using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Crossbow;

/// <summary>Opening a box of the third form.</summary>
public sealed partial class EventGunTrial
{
    /// <summary>Price, contents and count are one write, before any of it is shown.</summary>
    /// <param name="pay">Takes what this way of opening costs.</param>
    public void OpenGacha(int boxid, MiniEventGachaOpenType opentype, Action pay)
    {
        if (curuserData is not { } data || ConfigManager.instance.configForm3GachaBox.GetBoxByType(boxid) is not { } box)
        {
            return;
        }

        int way = (int)opentype,
            time = data.GetTimeOpen(boxid, way) + 1,
            today = data.GetTimeOpenInDay(boxid, way) + 1;
        List<EventReward> rewards = LazyEventController.GetGachaRewardFrom3(
            ConfigManager.instance.configForm3GachaReward.GetRewardList(boxid, way, time)
        );
        Live.GiveEventReward(TradeFeature.Event, rewards, invi: true, marking: () =>
        {
            pay();
            data.SetTimeOpen(boxid, way, time, today);
        });
        GuiManager.instance.openBoxScreen.StartOpenBox(
            rewards,
            GuiManager.instance.uiAtlasMonkeyEvent,
            box.boxsprite,
            box.boxopensprite,
            OpenBoxScreenDone
        );
    }

    public void OpenBoxScreenDone() => UpdateData();
}
