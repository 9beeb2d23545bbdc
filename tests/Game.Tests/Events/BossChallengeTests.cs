/*
 * Checks the boss challenge from its screen through a real battle to its rewards, and the
 * controller arithmetic behind it. The constructor puts the live event on and switches the boss
 * challenge flag, so each test begins with the event running. Tests then act through the screen,
 * by clicks or direct calls, and read the outcome from the player's data, which holds the score,
 * the current battle and the claimed rewards. The battle test is the long one: it opens, starts,
 * lets the automatic player fight, waits for the map and then claims. The others set a score or
 * guns by hand and ask the controller or the screen for the answer.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.BossChallenge;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Zombies;
using SableFen.Screens;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Events;

/// <summary>The boss challenge of a live event that has one.</summary>
public sealed class BossChallengeTests : MapFixture
{
    /// <summary>
    /// This id serves twice: it picks the boss out of the spawned zombies and it is the key of the
    /// skin whose meshes the boss must wear.
    /// </summary>
    private const int Salvager = 32609;

    public BossChallengeTests()
    {
        // The event goes on first and the flag is set afterwards, on the statics the running event
        // uses.
        LiveEvents.PutOn();
        Game.EventStatics.EVENT_BOSS_CHALLENGE = true;
    }

    private static UserData Player => Game.userData;

    private static LazyEventController Live => Game.lazyEventController;

    private static FrankensteinEvent Screen => Gui.frankensteinEvent;

    [Fact]
    public void A_hunt_is_fought_in_the_events_own_battle_and_its_score_pays_rewards()
    {
        Gui.bigMap.OpenFrankensteinEvent();
        int battle = Player.frankensteinBattelId;
        Assert.NotNull(Live.configBattleFrankenstein!.GetConfigByID(battle));
        Click("BtnHunt");
        Click("BtnStart");
        // The loading screen stops and waits for a touch, so the battle goes no further until the
        // two calls below answer it.
        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        // Both flags stay on until the map is loading, because nothing in this test aims, shoots
        // or closes the result.
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = true;
        Assert.True(Run.StepUntil(() => Boss() != null, 300f));
        ZombieBase boss = Boss()!;
        Assert.Equal(2400 * 9 / 10, boss.totalHP);
        FrankensteinSkinData look = Game.frankensteinskindata[Salvager];
        // The skin must show on the body the boss really has, so its parts are searched for the
        // head and the skinned mesh by reference.
        Assert.Contains(boss.Object.GetAllBelow<MeshRenderer>(), part => part.Mesh == look.headmesh);
        Assert.Contains(boss.Object.GetAllBelow<SkinnedRenderer>(), part => part.Mesh == look.skinmesh);
        Assert.True(Run.StepUntil(() => Gameplay.instance.IsDecided, 400f));
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
        // Read before the wait for the map, while the battle that counted the kills is still
        // there.
        int kills = Gameplay.instance.totalZombie;
        Until(() => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP);
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = false;
        Until(IsOnMap);
        // The boss is worth 10 and the others 1 each, so 20 kills with the boss among them give 19
        // + 10 = 29. The battle id is back to 0 once the hunt is won.
        Assert.Equal((kills - 1 + 10, 0), (Player.lazyEventFrankensteinScore, Player.frankensteinBattelId));

        // 60 points are just enough for the first reward and too few for the second. The repeated
        // click must not pay again, so cash rises by 2000 once and the list of claims holds 1 a
        // single time.
        Player.lazyEventFrankensteinScore = 60;
        int cash = Game.gameMoney;
        Gui.bigMap.OpenFrankensteinEvent();
        Click("Reward1");
        Click("Reward1");
        Click("Reward2");
        Assert.Equal(cash + 2000, Game.gameMoney);
        Assert.Equal([1], Player.claimRewardFrankensteinEvent);
    }

    /// <summary>The bar grows evenly between two rewards, however far apart their scores are.</summary>
    [Theory]
    [InlineData(0, 0, 0f)]
    [InlineData(30, 0, 0.5f)]
    [InlineData(60, 1, 1f)]
    [InlineData(149, 1, 1.989f)]
    [InlineData(2400, 8, 8f)]
    [InlineData(99999, 8, 8f)]
    public void A_score_reaches_its_rank_and_its_place_on_the_bar(int score, int rank, float parts)
    {
        Player.lazyEventFrankensteinScore = score;
        Screen.ShowEvent();
        Assert.Equal(rank, Live.GetCurRankReachedFrankensteinEvent(score));
        // The bar has eight equal parts, one for each reward. The second reward stands at 150, so
        // a score of 149 fills one part and (149 - 60) / (150 - 60) = 0.989 of the next; a score
        // above the last reward stays at 8.
        Assert.Equal(parts / 8f, Find.Named("scoreProgress")!.Get<Meter>()!.Value, 0.001f);
    }

    /// <summary>Below its score a glove can be looked at. A gift code pays it at once, and again.</summary>
    [Fact]
    public void The_glove_is_shown_before_it_is_won()
    {
        Screen.ShowEvent();
        Click("Reward8");
        Assert.True(Gui.Get<GuiHandSkinInfo>().IsOpen);
        Assert.Empty(Player.claimRewardFrankensteinEvent);
        Assert.False(Game.IsOwnGlove(Game.EventStatics.eventGlove));
        // The forced reward must work with the challenge switched off. The number 999 names no
        // reward and has to leave the list untouched, which the single 8 at the end proves.
        Game.EventStatics.EVENT_BOSS_CHALLENGE = false;
        Live.ForceGetRewardFromFrankEvent(999);
        Live.ForceGetRewardFromFrankEvent((int)LazyEventRewardEnum.GLOVE);
        Assert.True(Game.IsOwnGlove(Game.EventStatics.eventGlove));
        Assert.Equal([8], Player.claimRewardFrankensteinEvent);
    }

    [Fact]
    public void An_event_without_battles_starts_none()
    {
        Game.EventStatics.currentFileNameDataEvent_BossChallengeConfigBattle = "";
        Screen.ShowEvent();
        // Called directly, with no battle to start: the screen stays open, and the battle id and
        // both neighbours come back as 0.
        Screen.OnStartClick();
        Assert.True(Screen.IsOpen);
        Assert.Equal(
            (0, 0, 0),
            (Player.frankensteinBattelId, Live.GetNextBattleFrankenstein(1), Live.GetPreBattleFrankenstein(1))
        );
    }

    /// <summary>The later of two guns decides how strong the dead are, and none counts as the first.</summary>
    [Theory]
    [InlineData(0, 0, 9)]
    [InlineData(1, 14, 158)]
    [InlineData(14, 1, 158)]
    [InlineData(0, 10, 37)]
    public void The_dead_are_as_strong_as_the_players_guns(int first, int second, int health)
    {
        // A 0 stands for an empty slot, and its key is left out altogether. The case (0, 10)
        // therefore yields a dictionary with slot 1 alone.
        Player.equipedItems = new Dictionary<int, int> { [0] = first, [1] = second }
            .Where(slot => slot.Value > 0)
            .ToDictionary(slot => slot.Key, slot => slot.Value);
        Assert.Equal(health, Live.GetZombieBiasHealthBattleFrankenstein());
    }

    /// <summary>
    /// There are five battles: 5 is followed by 1, and 1 is preceded by 5.
    /// </summary>
    [Fact]
    public void Battles_follow_one_another_in_a_circle() =>
        Assert.Equal(
            (1, 5, 3),
            (Live.GetNextBattleFrankenstein(5), Live.GetPreBattleFrankenstein(1), Live.GetNextBattleFrankenstein(2))
        );

    /// <summary>
    /// Null until the boss has spawned and is running, which lets the battle test use it as its
    /// waiting condition.
    /// </summary>
    private static ZombieBase? Boss() =>
        Game.zombilePool.zombiesSpawned.Find(zombie => zombie.IsRunning && zombie.zombieConfig.zombieId == Salvager);

    /// <summary>
    /// The state alone is not enough, since the transition may still be playing after the map state
    /// is set.
    /// </summary>
    private static bool IsOnMap() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;
}
