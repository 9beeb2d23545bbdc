/*
 * Gathers log entries into one string. Logged events, manual entries and the button all go through
 * Keep, which adds, trims and perhaps saves under one lock, because events can come from several
 * threads. Events are heard from Created until Destroyed or the run's end.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Developer;

/// <summary>Keeps the log, newest first, and writes it to a file at each error, so that a tester has something to send.</summary>
public sealed class BoxLogs : Component
{
    /// <summary>Characters; the oldest go first.</summary>
    private const int MaxLength = 200_000;

    private readonly Lock gate = new();
    private string? folder;
    private Button button = null!;

    public bool isShowLogBoard { get; private set; }

    public string strConsoleLogs { get; private set; } = "";

    public void ManualPushLog(string log) => Keep($"{log}\n", isWritten: true);

    protected override void Created()
    {
        folder = Run.Current.Settings.DataFolder;
        Log.Logged += HandleLog;
        // Destroyed may thus run twice; removing a handler that is already gone does nothing.
        Run.Current.Ended += Destroyed;
        Area place = Object.Room().WithoutTop(TopBar.Height + Metrics.Small).TopPart(40f).Centre(150f, 40f).Move(158f, 0f);
        button = Object.AddButton("BtnLogs", "Enable logs", place, () =>
        {
            isShowLogBoard = !isShowLogBoard;
            button.SetText(isShowLogBoard ? "Disable logs" : "Enable logs");
            // The empty entry leaves the log unchanged and only forces a save.
            Keep("", isWritten: true);
        });
    }

    protected override void Step() =>
        button.Object.Active =
            VSystem.instance is { gameCurState: GameState.GAME_STATE_MAP, subMapState: SubMapState.MAP_STATE_NONE };

    protected override void Destroyed()
    {
        Log.Logged -= HandleLog;
        Run.Current.Ended -= Destroyed;
    }

    /// <summary>Called on any thread.</summary>
    private void HandleLog(LogLevel level, string text)
    {
        // Warnings are dropped. Other levels below an error stay in memory until the next write.
        if (level != LogLevel.Warning)
        {
            Keep($"--> {text}\n", isWritten: level == LogLevel.Error);
        }
    }

    private void Keep(string entry, bool isWritten)
    {
        lock (gate)
        {
            string all = entry + strConsoleLogs;
            // The cut is at the end, where the oldest text lies: 30 new characters before 199,990
            // old ones push out the last 20.
            strConsoleLogs = all[..Math.Min(all.Length, MaxLength)];
            if (isWritten)
            {
                VUtil.SaveLogs(folder, "boxlogs", strConsoleLogs);
            }
        }
    }
}
