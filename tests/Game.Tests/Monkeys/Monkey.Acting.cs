/*
 * Picks and performs the random actions of a player who clicks, types, waits, restarts and meets
 * server faults. Act ends a shown video, draws one action by weight, lets up to a second pass and
 * starts the game again if it has quit. ClickSomething and GoToBattle both end in Click, whose
 * counts by path steer later clicks toward what was clicked least. Watch keeps the books on
 * screens, battles and results by comparing the present battle with the one it saw last, and Note
 * keeps the latest actions for a report.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.Crossbow;
using SableFen.Game.Ui;
using SableFen.Screens;
using SableFen.Server;

namespace SableFen.Game.Tests.Monkeys;

/// <summary>What it can do, and how often it does it.</summary>
internal sealed partial class Monkey
{
    /// <summary>
    /// Each of the twelve gets 5 draws in 1000. Escape is missing because Act gives it 80 of its
    /// own.
    /// </summary>
    private static readonly Key[] keys =
    [
        Key.Space,
        Key.Enter,
        Key.Tab,
        Key.R,
        Key.G,
        Key.H,
        Key.Q,
        Key.F,
        Key.Left,
        Key.Right,
        Key.Backspace,
        Key.F11,
    ];

    /// <summary>
    /// In order of preference: where several can be reached, GoToBattle clicks the one that stands
    /// first here.
    /// </summary>
    private static readonly string[] wayToBattle = ["BtnStart", "BtnPlayTrial", "BtnDownload", "BtnQuickPlay"];

    /// <summary>A quick hand, so that results are seen as well as battles.</summary>
    private static readonly AimProfile hand = new(1f, 0f, 0f, 0f, 6f);

    private readonly HashSet<string> screens = [];
    /// <summary>
    /// Counted by path and not by object, so that a button which is built anew keeps its count.
    /// </summary>
    private readonly Dictionary<string, int> clicks = [];
    private HeldVideos? videos;
    /// <summary>
    /// How many of the shown videos have been dealt with; a larger count in videos means that one
    /// is waiting.
    /// </summary>
    private int endedVideos;
    private Gameplay? battle;
    private bool isDecided;

    private void Act()
    {
        EndVideo();
        switch (chance.Next(1000))
        {
            case < 620:
                ClickSomething();
                break;
            case < 680:
                Note("click anywhere");
                ScriptedPointer.Take().Click(Anywhere());
                break;
            case < 720:
                Note("drag");
                ScriptedPointer.Take().Drag(Anywhere(), Anywhere());
                break;
            case < 740:
                Note("scroll");
                ScriptedPointer.Take().Scroll(chance.Next(-3, 4));
                break;
            case < 800:
                Press(keys[chance.Next(keys.Length)]);
                break;
            case < 880:
                Press(Key.Escape);
                break;
            case < 890:
                Note("type");
                ScriptedPointer.Take().TypeText(chance.Next(3) == 0 ? "0" : "Ünal <b>%s</b>|:;,");
                break;
            case < 905:
                GoToBattle();
                break;
            case < 970:
                Note("wait");
                Pass(chance.Next(1, 30));
                break;
            case < 978:
                // Spread evenly over powers of ten, so short waits are as likely as long ones: a
                // draw of 0 gives 1 minute, 0.5 gives 177, and the top is 31622, about 22 days.
                int minutes = (int)Math.Pow(10, chance.NextDouble() * 4.5);
                Note($"{minutes} minutes pass");
                // One single step for the whole time, unlike the waits that go through Pass.
                run.Step(minutes * 60f);
                break;
            case < 981:
                OpenCrossbowEvent();
                break;
            case < 990:
                BreakServer();
                break;
            case < 996:
                Note("the server is well");
                server.Faults.Clear();
                break;
            default:
                bool closes = chance.Next(2) == 0;
                Note(closes ? "close and start" : "kill and start");
                Restart(closes);
                break;
        }

        Pass((float)chance.NextDouble());
        // Asked after the pause, so that a quit which this action caused is seen before the next
        // one.
        if (run.QuitRequested)
        {
            Note("it has quit; start");
            Restart();
        }
    }

    /// <summary>Mostly what it has clicked least often: else the doors of the map, which show most of the time, would take all clicks.</summary>
    private void ClickSomething()
    {
        TouchArea[] areas = [.. Find.All<TouchArea>().Where(area => area.IsActiveAndEnabled)];
        // OrderBy is stable, so this shuffle also decides among areas with equal counts. One time
        // in three the counts are ignored.
        chance.Shuffle(areas);
        IEnumerable<TouchArea> order =
            chance.Next(3) == 0 ? areas : areas.OrderBy(area => clicks.GetValueOrDefault(PathOf(area.Object)));
        // Reach is tested lazily, in order, and only until one area passes. If none does, nothing
        // is clicked.
        if (order.FirstOrDefault(area => Touches.CanReach(area.Object)) is { } target)
        {
            Click(target);
        }
    }

    private void Click(TouchArea target)
    {
        string path = PathOf(target.Object);
        clicks[path] = clicks.GetValueOrDefault(path) + 1;
        Note($"click {path}");
        ScriptedPointer.Take().Click(target);
    }

    /// <summary>Chance alone seldom finds the way into a battle.</summary>
    private void GoToBattle()
    {
        // At most ten tries of two seconds each, ending early once the game has started or is
        // gone.
        for (int i = 0; i < 10 && Game is { isGameStarted: false }; i++)
        {
            TouchArea[] areas =
            [
                .. Find.All<TouchArea>().Where(area => area.IsActiveAndEnabled && Touches.CanReach(area.Object)),
            ];
            if (
                areas
                    .Where(area => wayToBattle.Contains(area.Object.Name))
                    .MinBy(area => Array.IndexOf(wayToBattle, area.Object.Name)) is
                { } target
            )
            {
                Click(target);
            }
            else
            {
                // No known button can be reached: Enter if loading is on hold, otherwise Escape,
                // to get out of what may be in the way.
                Press(LoadingManager.instance.IsHolding ? Key.Enter : Key.Escape);
            }

            Pass(2f);
        }
    }

    /// <summary>Those that players watch for a reward. The desktop's own network shows none without a window.</summary>
    private void EndVideo()
    {
        // Without an installed videos the comparison with null is false, and nothing happens.
        if (videos?.Shown.Count > endedVideos)
        {
            endedVideos = videos.Shown.Count;
            // Three in four are watched to the end.
            bool isWatched = chance.Next(4) > 0;
            Note(isWatched ? "watch the ad" : "close the ad");
            videos.End(isWatched);
            Pass(1f);
        }
    }

    /// <summary>No door leads there.</summary>
    private void OpenCrossbowEvent()
    {
        if (IsHome())
        {
            MiniEventWeek week = chance.GetItems(
                [MiniEventWeek.Week1, MiniEventWeek.Week2, MiniEventWeek.Week3, MiniEventWeek.Week4],
                1
            )[0];
            Note($"open the crossbow's {week}");
            LiveEvents.PutOnMiniEvents(week);
            GuiManager.instance.Get<EventGunTrial>().ShowEvent();
        }
    }

    private void Press(Key key)
    {
        Note($"{key}");
        ScriptedPointer.Take().Tap(key);
    }

    private void BreakServer()
    {
        Fault fault = chance.GetItems(Enum.GetValues<Fault>(), 1)[0];
        int times = chance.Next(1, 12);
        Note($"the server answers {times} times with {fault}");
        server.Faults.Set(Faults.Everything, fault, times);
    }

    /// <summary>
    /// Measured from the middle: each coordinate runs from minus half to half of the display's
    /// size.
    /// </summary>
    private Vector2 Anywhere() => new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f) * Display.Size;

    /// <summary>Notes what it comes to see. In most battles the automatic player fights along.</summary>
    private void Watch()
    {
        if (videos == null && Game?.goSuperMenu != null)
        {
            (videos, endedVideos) = (HeldVideos.Install(), 0);
        }

        if (GuiManager.IsInstanceValid())
        {
            foreach (GameScreen screen in GuiManager.instance.Screens.Open)
            {
                screens.Add(screen.GetType().Name);
            }
        }

        Gameplay? now = Gameplay.IsInstanceValid() ? Gameplay.instance : null;
        // A change of instance marks a new battle, which is counted once. Clearing isDecided lets
        // its own result count later.
        if (now != battle)
        {
            battle = now;
            isDecided = false;
            if (now != null)
            {
                battles++;
                Game!.autoPlay.hand = hand;
                // Four battles in five are played automatically; in the rest only the random input
                // acts.
                Game.autoPlay.isAutoPlayBattle = chance.Next(5) > 0;
            }
        }

        // The battle stays decided while it is watched, so the flag keeps its result from being
        // counted again.
        if (now is { IsDecided: true } && !isDecided)
        {
            isDecided = true;
            results++;
        }
    }

    private void Note(string action)
    {
        told.Enqueue($"{steps} ({Clock.RealTime:0.0} s, {Game?.gameCurState}): {action}");
        if (told.Count > ToldSteps)
        {
            told.Dequeue();
        }
    }

    private static string PathOf(SceneObject node)
    {
        string path = node.Name;
        // Stops before the topmost node, which is left out: BtnStart in Menu under Root gives
        // Menu/BtnStart. A node without a parent gives just its name, and siblings of the same
        // name share a path.
        for (SceneObject? above = node.Parent; above?.Parent != null; above = above.Parent)
        {
            path = $"{above.Name}/{path}";
        }

        return path;
    }
}
