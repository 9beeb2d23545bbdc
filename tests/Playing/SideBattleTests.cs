/*
 * Plays the two endless kinds of battle from the map: an endless run with boosts against a server
 * in the same process, and an AR battle without one. Both go through ComeToMap, which gives the
 * player the level and the gun they need, then Play, which gets past the cards and hands the fight
 * to the automatic player, and at last Lose, which takes it back so that the player dies. Between
 * Play and Lose, each test waits for its own landmark, the reel or the end of a wave.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

/// <summary>From the map through the loadout into an endless run and an AR battle, with a real mouse.</summary>
[Takes(130)]
public sealed class SideBattleTests : IDisposable
{
    /// <summary>
    /// The key under which the gun is owned and the value in the equipment slot, which must agree.
    /// </summary>
    private const int Rifle = 4;

    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public SideBattleTests() => VirtualScreen.Start();

    private static VSystem Sys => VSystem.instance;

    /// <summary>
    /// The state alone is not enough: the map counts as reached only once the transition to it is
    /// idle too.
    /// </summary>
    private static bool IsOnMap => Sys.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void An_endless_run_with_two_boosts_through_the_reel_to_a_loss_and_its_pay()
    {
        using var server = new GameServer(new ServerSettings(), waits: true);
        using var game = new GameDriver(home);
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        server.BeginServing();
        ComeToMap(game);
        game.Click("BtnClaim"); // With a server, the day begins with its gift.
        Sys.userData.CurrentBonusEndlessWave = 5;
        Sys.AddBoostItems(BoostItems.IncreaseDamage50, 2, invi: true);
        Sys.AddBoostItems(BoostItems.IncreaseFireSpeed30, 1, invi: true);
        // Option 6 gets all the weight and the others none, so the reel's random draw has a known
        // result.
        ConfigManager.instance.configEndlessRewardRandom.records.ForEach(row => row.Rate = (byte)(row.Option == 6 ? 100 : 0));

        game.Click("PointEndless");
        game.Click("BtnDownload");
        game.Click("BtnStartMission", 240f);
        // Read before the boosts are chosen, as the base for the comparison after the battle has
        // begun.
        int damage = Sys.GetCurEquipedGun(0)!.damage_;
        game.Click("BoostIncreaseDamage50");
        game.Click("BoostIncreaseFireSpeed30");
        Play(game);
        // Half as much again, give or take a twentieth of the base: a damage of 100 must come to
        // between 145 and 155.
        Assert.InRange(Sys.GetCurEquipedGun(0)!.damage_, damage * 1.45, damage * 1.55);

        WaveBonusDialog reel = MainUIEvent.Instance!.waveBonusDialog;
        game.FastForward(() => reel.CurState == WaveBonusDialog.SlotState.End, "the reel after the fifth wave", 400f);
        Lose(game);
        // Of the two damage boosts one is spent, and the only fire speed boost is gone. The one
        // for fatal rate was never added by the test itself.
        Assert.Equal(
            [1, 0, 1],
            new[] { BoostItems.IncreaseDamage50, BoostItems.IncreaseFireSpeed30, BoostItems.DoubleFatalRate }.Select(
                Sys.GetRemainBoostItemValue
            )
        );
        // After the battle no boost may still be marked as used, or it would carry over into the
        // next.
        Assert.DoesNotContain(true, Sys.curBoostItemUsed);
        game.CloseWindow();
    }

    [ScreenFact]
    public void An_AR_battle_to_its_score()
    {
        using var game = new GameDriver(home);
        ComeToMap(game);
        game.Click("PointAR");
        game.Click("BtnSweep");
        Play(game);
        game.FastForward(() => Gameplay.instance.currWaveBattle == 5, "the end of the bonus wave", 300f);
        Assert.True(ARScoreUI.Instance!.GetCurrentScore() > 400);
        Lose(game);
        game.CloseWindow();
    }

    private static void ComeToMap(GameDriver game)
    {
        game.Click("BtnPlay");
        game.Await(() => IsOnMap, "the map");
        // The higher of the two unlock levels opens both points, so one setup serves both tests.
        Sys.userData.level = Math.Max(VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION, VDefine.MIN_LEVEL_UNLOCK_AR_MISSION);
        Sys.userData.guns[Rifle] = new InfoGun { gun_id = Rifle };
        Sys.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1] = Rifle;
        // The level was changed behind the map's back, after it was shown, so it has to be
        // refreshed.
        GuiManager.instance.bigMap.Refresh();
    }

    /// <summary>The fight itself is left to the automatic player.</summary>
    private static void Play(GameDriver game)
    {
        game.Click("BtnStart");
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 240f);
        game.RunFor(1f);
        game.ClickAt(Screen.Size / 2f);
        // The number of cards before the battle is not fixed. Each pass waits for a card that is
        // open and ready or for the battle itself, and only a card gets a touch.
        while (true)
        {
            game.Await(
                () => Sys.isGameStarted || GuiManager.instance.Existing<UiZombie3D>() is { IsOpen: true, IsReady: true },
                "the next card"
            );
            if (Sys.isGameStarted)
            {
                break;
            }

            game.ClickAt(Screen.Size / 2f);
        }

        Sys.autoPlay.isAutoPlayBattle = true;
    }

    private static void Lose(GameDriver game)
    {
        // Without the automatic player nobody fights back, so the player's death is only a matter
        // of time. The offered revival is then declined.
        Sys.autoPlay.isAutoPlayBattle = false;
        game.FastForward(() => Sys.isGameAskRevive, "the player's death", 200f);
        game.Click("BtnCancel");
        game.Click("BtnContinue", 120f);
        game.Await(() => IsOnMap, "the map", 120f);
    }
}
