/*
 * Checks the game from start to exit, in two ways. One test drives it inside this process through
 * GameDriver and restarts it on the same data folder; the others start a separate program and
 * judge it by its screen, log, output and exit code. AssertRefuses holds the common steps for
 * starts that must fail. A fresh home folder for each test keeps profiles apart.
 */
using System.Diagnostics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>The game as its player meets it: a window, a mouse, and a data folder that keeps progress.</summary>
public sealed class PlayingTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public PlayingTests() => VirtualScreen.Start();

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void Everything_is_as_it_was_left()
    {
        using (var game = new GameDriver(home))
        {
            game.Click("BtnPlay");
            game.Await(IsOnMap, "the world map");
            game.Click("BtnSettings");
            game.Click("Music");
            // Waits for the setting itself to change, so that the window isn't closed before the
            // click has taken effect.
            game.Await(() => !VSystem.instance.userData.isEnableSoundBG, "silence");
            game.CloseWindow();
        }

        using (var game = new GameDriver(home))
        {
            game.Await(
                () => VSystem.instance.Exists() && VSystem.instance.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME,
                "the start menu"
            );
            Assert.False(VSystem.instance.userData.isEnableSoundBG);
            game.CloseWindow();
        }
    }

    /// <summary>In a process of its own: the published program that SABLEFEN_PROGRAM names, or else the one built here.</summary>
    [ScreenFact]
    public void The_program_reaches_the_start_menu_and_ends_cleanly()
    {
        // An empty variable counts as none, and then the built SableFen.dll beside the tests is
        // run with dotnet.
        ProcessStartInfo start = Environment.GetEnvironmentVariable("SABLEFEN_PROGRAM") is { Length: > 0 } published
            ? new ProcessStartInfo(published)
            : new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "SableFen.dll")]);
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        start.Environment["DISPLAY"] = VirtualScreen.Name;
        start.Environment["XDG_DATA_HOME"] = home;
        bool isPublished = start.FileName != "dotnet";
        if (isPublished)
        {
            // Only a published program gets an empty cache. It must manage with the art it
            // brought, which the last check of this test relies on.
            start.Environment["XDG_CACHE_HOME"] = home;
        }

        using Process game = Process.Start(start)!;
        // Both streams are read from the start. Otherwise a full pipe could block the program
        // while this test waits for it.
        Task<string> stdout = game.StandardOutput.ReadToEndAsync();
        Task<string> stderr = game.StandardError.ReadToEndAsync();
        try
        {
            string dataFolder = Path.Combine(home, "SableFen");
            using var input = new X11Input();
            // Three seconds are enough where its art is cached already; nobody should ever wait longer than this.
            Assert.True(
                SpinWait.SpinUntil(() => game.HasExited || input.IsAnythingDrawn(), TimeSpan.FromSeconds(60)),
                "There is no picture yet."
            );
            // An exit ends this wait and the one before it early, so that a crash is reported
            // below with its error text and not as a timeout.
            Assert.True(
                SpinWait.SpinUntil(
                    () => game.HasExited || ReadLog().Contains("GAME_STATE_CHECK_SAVEGAME"),
                    TimeSpan.FromSeconds(60)
                ),
                "The start menu does not come."
            );
            // The message is worked out even when the check passes. Asking for the result of an
            // unfinished read would wait until the program ends, hence IsCompleted.
            Assert.False(game.HasExited, stderr.IsCompleted ? stderr.Result : "");
            Assert.True(input.CloseWindow());
            Assert.True(game.WaitForExit(TimeSpan.FromSeconds(30)), "The program does not end.");
            Assert.Equal(0, game.ExitCode);
            Assert.NotEmpty(Directory.GetFiles(dataFolder, "*.dat"));
            // The program has ended by now, so both reads can finish and their results hold the
            // whole output.
            Assert.DoesNotContain("Unhandled", stdout.Result + stderr.Result);
            Assert.DoesNotContain($"{LogLevel.Error}:", ReadLog());
            if (isPublished)
            {
                // The art that it brought along fits its code, so a new player's menu was not painted anew.
                Assert.Empty(Directory.GetFiles(home, "night harbour*", SearchOption.AllDirectories));
            }
        }
        finally
        {
            if (!game.HasExited)
            {
                // Takes child processes along, so that a failed check leaves none running on the
                // shared display.
                game.Kill(true);
            }
        }

        // Until the log exists this gives empty text, so the wait for the start menu simply asks
        // again.
        string ReadLog()
        {
            string file = Path.Combine(home, "SableFen", LogFile.Name);
            return File.Exists(file) ? File.ReadAllText(file) : "";
        }
    }

    [ScreenFact]
    public void Without_a_desktop_the_program_says_so() => AssertRefuses("DISPLAY", "", WindowTexts.OfUser.NoDesktop);

    /// <summary>
    /// Mesa then reports OpenGL 2.1, whatever the machine can do.
    /// </summary>
    [ScreenFact]
    public void Without_OpenGL_the_program_says_so() =>
        AssertRefuses("MESA_GL_VERSION_OVERRIDE", "2.1", WindowTexts.OfUser.NoOpenGl);

    /// <summary>
    /// Wrong options must end with code 2 and the usage text, and leave the home folder empty. The
    /// display is a working one here, so a missing desktop can't be the reason for the refusal.
    /// </summary>
    [ScreenFact]
    public void Options_that_are_wrong_open_no_game_and_touch_no_profile()
    {
        foreach (string options in (string[])["--battle", "--battle abc", "--battle 9999", "--auto"])
        {
            AssertRefuses("DISPLAY", VirtualScreen.Name, "--battle <number>", options, code: 2);
            Assert.Empty(Directory.GetFileSystemEntries(home));
        }

        // What macOS adds is none of them: the program goes on to its window.
        AssertRefuses("DISPLAY", "", WindowTexts.OfUser.NoDesktop, "-psn_0_12345");
    }

    /// <summary>
    /// Starts the built program, expects the words on its error stream and then the exit code.
    /// Options are split at spaces: "--battle abc" becomes two arguments.
    /// </summary>
    private void AssertRefuses(string variable, string value, string words, string options = "", int code = 1)
    {
        string[] given = options.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "SableFen.dll"), .. given])
        {
            RedirectStandardError = true,
        };
        start.Environment["DISPLAY"] = VirtualScreen.Name;
        start.Environment["XDG_DATA_HOME"] = home;
        start.Environment["PATH"] = ""; // Nobody is here to close a box.
        // Set last, so that it wins over the values above: an empty DISPLAY replaces the virtual
        // screen's.
        start.Environment[variable] = value;
        using Process game = Process.Start(start)!;
        // Reads to the end before waiting for the exit, which also keeps a full pipe from blocking
        // the program.
        Assert.Contains(words, game.StandardError.ReadToEnd());
        game.WaitForExit();
        Assert.Equal(code, game.ExitCode);
    }

    /// <summary>
    /// The state alone doesn't do: the transition must have finished too.
    /// </summary>
    private static bool IsOnMap() =>
        VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;
}
