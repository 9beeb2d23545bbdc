using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Screens;

/// <summary>One state of one screen, and how to bring it up on the world map. It is opened once for each language in one run.</summary>
public sealed record ScreenCase(Type Screen, string State, Action Open)
{
    /// <summary>Opened over the start menu instead of the map. Escape is not tried there.</summary>
    public bool IsBeforeMap { get; init; }

    /// <summary>The screen waits for something else than the player, or belongs to a battle that the case only pretends.</summary>
    public bool IgnoresEscape { get; init; }

    /// <summary>Seconds until its animations have come to rest.</summary>
    public float Settles { get; init; } = 0.3f;

    /// <summary>Proper names on it, which no language translates.</summary>
    public string[] ProperNames { get; init; } = [];

    public string Name => State == "" ? Screen.Name : $"{Screen.Name}-{State.Replace(' ', '-')}";

    /// <summary>Starts the game and goes to where the case begins.</summary>
    public void Arrive()
    {
        NetworkInfos.Use(new NetworkSettings { StoreKey = "screens", Account = "screens" }); // Without a key the store has no prices of its own.
        Arrive(IsBeforeMap);
    }

    public static void Arrive(bool isBeforeMap)
    {
        Scenes.Load((int)SceneID.Map);
        Await(() => VSystem.instance is { isGameLogoShowing: false, gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME });
        if (!isBeforeMap)
        {
            VSystem.instance.SuperMenuPlay();
            Await(() => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
            Await(() => Game.Campaign.ControlMap2D.MayClick);
        }
    }

    /// <summary>Opens it and lets it settle.</summary>
    public GameScreen Show()
    {
        Open();
        Pass(Settles);
        return GuiManager.instance.Screens.Open.FirstOrDefault(screen => screen.GetType() == Screen)
            ?? throw new InvalidOperationException($"{Name} did not open its screen.");
    }

    /// <summary>Long frames: a hundred screens in fifteen languages cannot afford sixty a second.</summary>
    public static void Pass(float seconds)
    {
        for (float passed = 0f; passed < seconds; passed += 0.1f)
        {
            Run.Current.Step(0.1f);
        }
    }

    internal static void Await(Func<bool> condition)
    {
        for (int frame = 0; !condition(); frame++)
        {
            Assert.True(frame < 60_000, "The game did not start.");
            Run.Current.Step(0.1f);
            Thread.Sleep(frame < 500 ? 0 : 1); // Scenes and art are loaded on other threads.
        }
    }
}
