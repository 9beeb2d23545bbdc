/*
 * Plays an AR battle up to a chosen moment and pictures it there. Show loads the battle, waits
 * until it has started, runs the test's own action and checks the contrast. The actions may use
 * Hud and the player because they run only after that wait.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>An AR battle at its moments, and the rewards of endless battles over the same floor.</summary>
public sealed class SideBattleTests
{
    private static VSystem Game => VSystem.instance;

    private static MainUIEvent Hud => MainUIEvent.Instance!;

    [PictureFact]
    public void First_wave() => Show("ar-first-wave", () => Run.Current.StepFor(3.4f));

    [PictureFact]
    public void Bonus_wave() => Show("ar-bonus", () =>
        {
            // The game plays itself until the bonus zombies are queued. Autoplay then goes off
            // before the view is turned by hand.
            Game.autoPlay.isAutoPlayBattle = true;
            Until(() => Gameplay.instance.ARZombieQueue.Count > 0);
            Game.autoPlay.isAutoPlayBattle = false;
            Game.player!.SetPlayerRotation(Angles.ToRotation(4f, 0f));
            Run.Current.StepFor(9.4f);
        });

    [PictureFact]
    public void Fixed_reward() => Show("endless-fixed", () => ShowReward(0, 0.6f));

    [PictureFact]
    public void Reel() => Show("endless-reel", () => ShowReward(5, 1.29f));

    [PictureFact]
    public void Result() => Show("ar-result", () =>
        {
            Game.autoPlay.isAutoPlayBattle = true;
            Until(() => Gameplay.instance.currWaveBattle == 2);
            // Read before the battle is lost, to compare with the score on the result screen.
            int score = ARScoreUI.Instance!.GetCurrentScore();
            Gameplay.instance.Lose(Gameplay.PlayerKilled);
            Run.Current.StepFor(12f);
            Assert.Equal($"Room sweep  ·  Score {score}", Find.Named("lbMission")!.Get<Label>()!.Text);
        });

    private static void ShowReward(int paidUpTo, float seconds)
    {
        // Changed only now, with the AR battle already loaded, so the endless rewards appear over
        // its floor. Wave 5 is shown both times: with 0 paid so far it gives the fixed reward,
        // with 5 paid the reel.
        Game.missiontype = MissionType.Endless;
        Game.userData.CurrentBonusEndlessWave = paidUpTo;
        Hud.Show();
        Run.Current.Step(0.02f);
        Hud.endlessProcess.UpdateWave(4);
        Hud.ShowWaveBonus(5);
        Run.Current.StepFor(seconds);
    }

    private static void Show(string name, Action then)
    {
        Screenshot shot = Studio.Shot(name, () =>
        {
            ScreenCase.Arrive(false);
            Game.missiontype = MissionType.AR;
            Game.isUseCheatPlayerImmortal = true;
            GuiManager.instance.battleEquip.EnterBattle();
            Until(() => LoadingManager.instance.IsHolding);
            // Touching counts only once the loading screen holds, hence the wait before it.
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            Until(() => Game.isGameStarted);
            Run.Current.StepFor(1f);
            then();
        });
        Assert.True(shot.Contrast > 0.05, $"{name}: contrast {shot.Contrast}");
    }
}
