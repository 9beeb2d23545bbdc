/*
 * Checks what the player is told, and how far the game gets, when files are absent or unusable.
 * The first tests ask only for the texts, given an empty folder, the program's own folder or one
 * with broken libraries. The last one copies the real content without a single file, walks a run
 * from the start menu through the map into a battle, and checks where it ends. The temporary
 * folder is shared by the parts of a test and is removed after it.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Core;

/// <summary>A game whose files are not whole says so and goes on as far as it can. Nobody is caught in a loading.</summary>
public sealed class MissingFileTests : IDisposable
{
    private readonly string content = Directory.CreateTempSubdirectory("content").FullName;

    /// <summary>
    /// A run that uses the folder is declared with using inside its test, so it is gone before the
    /// folder is deleted.
    /// </summary>
    public void Dispose() => Directory.Delete(content, recursive: true);

    [Fact]
    public void A_program_alone_tells_in_every_language_what_it_misses()
    {
        // The temporary folder's own name ends in random characters, so the ending looked for
        // below is not just the path that was passed in.
        string[] told = [.. Languages.All.Select(language => MissingFiles.Explain(content, language.Id)!)];
        Assert.All(told, text => Assert.EndsWith("content", text));
        Assert.Distinct(told);
    }

    /// <summary>As on a system that is older than the library.</summary>
    [Fact]
    public void A_library_that_is_there_and_cannot_be_loaded_is_not_called_missing()
    {
        string program = AppContext.BaseDirectory;
        // Null means that nothing is missing, as in the folder the tests themselves run from.
        Assert.Null(MissingFiles.Explain(program, Country_Use_Lang.US));
        // With this folder in place, only the libraries are left to complain about.
        Directory.CreateDirectory(Path.Combine(content, "content"));
        foreach (
            string library in Directory.GetFiles(program).Where(file => Path.GetExtension(file) is ".so" or ".dylib" or ".dll")
        )
        {
            // The file has the right name but is plain text, so it is found and yet fails to load.
            File.WriteAllText(Path.Combine(content, Path.GetFileName(library)), "not for this system");
        }

        string told = MissingFiles.Explain(content, Country_Use_Lang.US)!;
        Assert.Contains(content, told);
        Assert.DoesNotContain("Unpack", told);
    }

    [Fact]
    public void Why_no_window_opens_is_told_in_every_language()
    {
        WindowRefusals[] told = [.. Languages.All.Select(language => WindowTexts.In(language.Id))];
        // Both reasons go into one list: no two texts may be equal, neither between languages nor
        // between the reasons.
        Assert.Distinct([.. told.Select(text => text.NoDesktop), .. told.Select(text => text.NoOpenGl)]);
        Assert.All(told, text => Assert.Contains("OpenGL 3.3", text.NoOpenGl));
    }

    /// <summary>
    /// The state tells where the player ends up: on the map when the battle cannot do without the
    /// file, in the action phase when it can. The last value is the column whose lookup is logged
    /// as an error too, where there is one.
    /// </summary>
    [Theory]
    [InlineData("Config/Map/ConfigPosition.txt", GameState.GAME_STATE_MAP, "idPosition")]
    [InlineData("Config/Regions/ConfigBattleRegion_5.13.txt", GameState.GAME_STATE_MAP, "battleInfoID")]
    [InlineData("Config/Regions/ConfigZombieRegion.txt", GameState.GAME_STATE_MAP)]
    [InlineData("Config/Effect/ConfigEff.txt", GameState.GAME_STATE_ACTION_PHRASE, "id")]
    [InlineData("Config/ConfigResourceString.txt", GameState.GAME_STATE_ACTION_PHRASE)]
    public void The_map_is_reached_and_the_battle_begins_or_sends_back(string missing, GameState state, string? index = null)
    {
        if (state == GameState.GAME_STATE_MAP)
        {
            TestLog.ExpectError("Battle 1101 cannot be fought");
        }

        if (index != null)
        {
            TestLog.ExpectError($"Index not found 1: {index}");
        }

        string whole = new RunSettings().ContentFolder;
        foreach (
            string file in Directory
                .GetFiles(whole, "*", SearchOption.AllDirectories)
                .Where(file => file != Path.Combine(whole, missing))
        )
        {
            string copy = Path.Combine(content, Path.GetRelativePath(whole, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        using var run = new Run(new RunSettings { ContentFolder = content });
        Scenes.Load((int)SceneID.Map);
        Assert.True(run.StepUntil(() => VSystem.instance is { gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME }, 8f));
        VSystem.instance.SuperMenuPlay();
        Assert.True(
            run.StepUntil(
                () => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle,
                30f
            )
        );
        VSystem.instance.EnterRegionBattle(1101);
        // The game is still on the map when the battle is asked for. Without these frames the wait
        // below could end at once, before the loading has begun.
        run.StepFor(0.5f);
        Assert.True(
            run.StepUntil(
                () => LoadingManager.instance.IsHolding || VSystem.instance.gameCurState == GameState.GAME_STATE_MAP,
                30f
            )
        );
        // These are called even when the player was sent back to the map, where they must change
        // nothing.
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        run.StepFor(2f);
        // An idle transition shows that no loading screen is left in front of the player.
        Assert.Equal((state, true), (VSystem.instance.gameCurState, TransitionManager.instance!.IsIdle));
        // Whatever the outcome, the log must name the file that is missing.
        TestLog.ExpectError(Path.GetFileNameWithoutExtension(missing));
    }
}
