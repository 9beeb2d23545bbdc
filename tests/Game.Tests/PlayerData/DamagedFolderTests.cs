/*
 * Plays a healthy data folder into being once, then copies it for each seed, damages one copy and
 * starts the game on it twice. Play runs a whole session with its own server, from the start to
 * the map, and hands over to a callback there; MakeFolder uses it to save and to buy, FaultOf to
 * judge what was loaded. Play leaves in wasAsked whether the player was shown a message, which
 * FaultOf reads inside the callback. Faults are collected over the seeds and reported together at
 * the end.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>
/// A player's data folder with one file damaged: the profile's, the server's, a download or any other. The game starts as the
/// program starts it, and comes to the map with the last save or the one before it, and with what was paid or the stamps for it.
/// </summary>
[Takes(8)]
public sealed class DamagedFolderTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>
    /// The gold of the two saves and what the paid order adds. A damaged folder may therefore end
    /// with 700 or 500, or with 780 or 580 once the stamps were spent.
    /// </summary>
    private const int Earlier = 500,
        Latest = 700,
        Paid = 80;
    /// <summary>
    /// Logged errors with this text are the game's own report of the damage; FaultOf treats any
    /// other new error as a fault.
    /// </summary>
    private const string Expected = "is damaged";
    private const float Frame = 0.05f;

    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-damage-").FullName;
    private readonly StringWriter serverLog = new();
    private bool wasAsked;

    private static VSystem Game => VSystem.instance;

    public void Dispose() => Directory.Delete(home, recursive: true);

    [Fact]
    public void A_damaged_file_costs_one_save_at_most()
    {
        string sound = Path.Combine(home, "sound");
        MakeFolder(sound);
        List<string> faults = [];
        // The seed names the folder and feeds the random choice of damage, so a seed from the
        // failure message brings back the same case.
        foreach (int seed in Damage.Seeds(usual: 20))
        {
            string folder = Path.Combine(home, $"{seed}");
            Copy(sound, folder);
            string damage = Damage.DoTo(folder, new Random(seed));
            string? fault = FaultOf(folder);
            output.WriteLine($"{seed}: {damage}: {fault ?? "sound"}");
            if (fault != null)
            {
                faults.Add($"{seed}: {damage}: {fault}");
            }

            Directory.Delete(folder, recursive: true);
        }

        // The damage of some seeds may go unreported by the game, so the error is declared as
        // expected only when one was really logged.
        if (TestLog.Errors.Any(error => error.Contains(Expected, StringComparison.Ordinal)))
        {
            TestLog.ExpectError(Expected);
        }

        Assert.True(faults.Count == 0, $"{faults.Count} faults\n{string.Join('\n', faults)}");
    }

    private static void Copy(string from, string to)
    {
        foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // File.Copy throws if the target exists, so the target folder has to be new for each
            // seed.
            File.Copy(file, copy);
        }
    }

    /// <summary>Closed twice, the second time while the server could not verify an order that was paid.</summary>
    private void MakeFolder(string folder)
    {
        Play(folder, _ => Save(Earlier));
        // The order of steps matters: the gold is on disk first, then the server is made to fail,
        // then the player pays. The session so closes with 700 gold and one purchase still held by
        // the platform, which a later start has to settle.
        Play(folder, server =>
        {
            Save(Latest);
            server.Faults.Set(VKCmd.VK_CMD_VERIFY_PAYMENT, Fault.ServerError);
            PaymentController.instance.purchaseItemClick((int)PurchaseItems.PayMoneySmall);
            Run.Current.StepFor(2f, Frame);
            GuiManager.instance.Get<LocalStoreDialog>().Answer(StoreAnswer.Pay);
            Run.Current.StepFor(2f, Frame);
            Assert.Equal((Latest, 1), (Game.payMoney, PaymentController.Platform.GetPurchases().Count));
        });
        // These two files are added so that the folder also holds some that are not part of the
        // profile.
        File.WriteAllText(Path.Combine(folder, LocalRemoteConfig.FileName), """{ "key": "value" }""");
        File.WriteAllText(Path.Combine(folder, "window.txt"), "1280 720 window");

        static void Save(int gold)
        {
            Game.payMoney = gold;
            Game.SaveGameLocal(true);
            // Forces the save to disk and stops the test if that fails; otherwise there might be
            // no earlier save to fall back on.
            Assert.True(Preferences.SaveNow());
        }
    }

    /// <summary>The start after the damage and the next one, which must find it healed.</summary>
    private string? FaultOf(string folder)
    {
        // The log runs on across seeds, so the errors already there are set aside before this
        // folder is judged.
        string[] known = [.. TestLog.Errors];
        string? fault = null;
        // The first start may ask about the damage, the second may not, since the first should
        // have mended it. The loop ends at the first fault.
        for (int start = 1; start <= 2 && fault == null; start++)
        {
            bool isLast = start == 2;
            Play(folder, _ =>
            {
                string? error = TestLog
                    .Errors.Except(known)
                    .FirstOrDefault(text => !text.Contains(Expected, StringComparison.Ordinal));
                // The checks go from the gravest down, because the gold means nothing if the
                // profile did not load. Orders must be settled too: no stamps may be left waiting.
                fault =
                    !Game.isDataLoadOK ? "the profile does not load"
                    : isLast && wasAsked ? "the next start speaks of damage again"
                    : error
                        ?? (
                            Game.payMoney - (Game.userData.SpentStamps > 0 ? Paid : 0) is Latest or Earlier
                            && PaymentController.StampsOfWaitingOrders == 0
                                ? null
                                : $"start {start} finds {Game.payMoney} gold"
                        );
            });
        }

        return fault;
    }

    private void Play(string folder, Action<GameServer> onMap)
    {
        // The using declarations are undone in reverse, so the run ends first, then the server and
        // the log, and the claim on the folder is given up last.
        using var claim = new FolderLock(folder);
        using var log = new LogFile(folder);
        using GameServer server = new(new ServerSettings { DataFolder = Path.Combine(folder, "server"), Log = serverLog });
        using var run = new Run(new RunSettings { DataFolder = folder });
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        // At each drawing phase the run waits up to 60 real seconds for web calls and disk writes
        // to finish. Without this the simulated frames could run far ahead of the real work, and
        // results would depend on the machine.
        run.Join(FramePhase.Drawing, () =>
            SpinWait.SpinUntil(() => Web.InFlight == 0 && DiskWrites.UnderWay == 0, TimeSpan.FromSeconds(60))
        );
        InitGame.Begin();
        Until(() => Game is { isGameLogoShowing: false, gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME });
        // This is read while the game still stands at the save check, before the question is
        // answered and gone.
        wasAsked = VMessageBox.instance.isMessageBoxShowing;
        if (wasAsked)
        {
            VMessageBox.instance.OnBtnYes();
        }

        Game.SuperMenuPlay();
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
        run.StepFor(3f, Frame);
        onMap(server);

        void Until(Func<bool> condition)
        {
            // The limit of 2000 frames at 0.05 seconds is 100 seconds of game time, so a start
            // that hangs fails instead of running for ever.
            for (int frame = 0; !condition(); frame++)
            {
                Assert.True(frame < 2000, "It does not come to the map.");
                run.Step(Frame);
            }
        }
    }
}
