/*
 * Takes a sniper mission or gun trial from its briefing through a battle that the autoplayer
 * fights, then checks the victory, the pay and the progress. The pay promised by the briefing is
 * read from the screen before the start and compared with the money gained once the result is
 * closed.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Tests.Campaign.Careers;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Campaign;

/// <summary>Sniper missions and gun trials, from their briefing to their pay, with the guns that they lend.</summary>
public sealed class LentGunTests : DownloadingGame
{
    [Theory]
    [InlineData(MissionType.Sniper, 1)]
    [InlineData(MissionType.Sniper, 4)]
    [InlineData(MissionType.Sniper, 7)]
    [InlineData(MissionType.Sniper, 8)]
    [InlineData(MissionType.Sniper, 10)]
    [InlineData(MissionType.Trial, 5)]
    [InlineData(MissionType.Trial, 8)]
    [InlineData(MissionType.Trial, 14)]
    [InlineData(MissionType.Trial, 17)]
    public void An_average_hand_wins_and_is_paid(MissionType type, int number)
    {
        Start();
        // The conditional ref picks which of the two fields receives the number, so a trial leaves
        // the sniper progress alone.
        GoToMap();
        Game.userData.level = 7;
        (type == MissionType.Sniper ? ref Game.userData.CurMissionSniper : ref Game.userData.MissionTrialId) = number;
        Game.missiontype = type;
        GuiManager gui = GuiManager.instance;
        gui.bigMap.Battle(0);
        // The download is pressed only if the briefing has such a control; either way the next
        // line waits for the start button.
        gui.controlMission.Object.GetBelow<SableFen.Game.Campaign.MissionDownload>()?.OnDownloadClick();
        Until(() => Find.Named("BtnStartMission") is { ActiveInScene: true });
        int promised = int.Parse(
            Find.Named("cashIcon")!.Below("Amount")!.Get<Label>()!.Text,
            NumberStyles.AllowThousands,
            CultureInfo.InvariantCulture
        );
        gui.controlMission.OnStartClick();
        Until(() => LoadingManager.instance.IsHolding, 30000);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Game.autoPlay.hand = Hands.Average;
        Game.autoPlay.isAutoPlayBattle = true;
        int cash = Game.gameMoney;
        Until(() => Gameplay.instance.IsDecided, 300 * 60);
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
        Until(() => gui.uiResultControl.GetControlResult() != null);
        gui.uiResultControl.GetControlResult()!.Close();
        // At least 1 must come in even if the briefing promises 0, and up to 1000 more than
        // promised is accepted: for 500, anything from 500 to 1500.
        Assert.InRange(Game.gameMoney - cash, Math.Max(1, promised), promised + 1000);
        // Winning sniper mission 4 leads to 5, while 10 stays at 10. After a trial the sniper
        // progress must still be 1.
        Assert.Equal(type == MissionType.Sniper ? Math.Min(number + 1, 10) : 1, Game.userData.CurMissionSniper);
    }
}
