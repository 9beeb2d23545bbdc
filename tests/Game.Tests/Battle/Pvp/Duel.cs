/*
 * Brings a test from nothing to a running match and gives short names to what it then works with.
 * Enter connects the test server, starts the battle, waits for the loading to hold, answers its
 * prompts and steps until the game has started; the shortcuts are of use only after that.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Tests.Config;
using SableFen.Game.Tests.Net;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>Real matches between players in their real places.</summary>
public class Duel : GameTables, IDisposable
{
    public const int LanternQuarter = 2001,
        LandingStage = 2002;

    private readonly TestServer server = new();

    protected static VSystem System => VSystem.instance;

    protected static Gameplay Match => Gameplay.instance;

    protected static BattlePlayer You => System.player!.battlePlayer!;

    /// <summary>
    /// A fighter without a controller is a bot. The list is built anew at each call.
    /// </summary>
    protected static List<BattlePlayer> Bots => [.. Match.playersInPvp.Where(fighter => fighter.controller == null)];

    /// <summary>
    /// The class names IDisposable again, so a call through the interface lands here too and the
    /// server is closed with the tables.
    /// </summary>
    public new void Dispose()
    {
        base.Dispose();
        server.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>To the first frame in which fighters act.</summary>
    protected void Enter(Func<List<PvPBot>> bots, int battle = LandingStage)
    {
        server.Connect(Run.Current);
        StraightToBattle.Begin(battle, opponents: bots);
        Assert.True(
            Run.Current.StepUntil(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, 60f),
            "The loading does not end."
        );
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f), "The match does not begin.");
    }
}
