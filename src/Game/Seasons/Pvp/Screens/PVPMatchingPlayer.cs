/*
 * Runs the search for opponents as a state machine that Step moves along. Init enters
 * MATCHINGPLAYER, where the bots are made and shown one at a time; DOWNLOADGUN then fetches their
 * guns, WAITSTARTBATTLE counts down and STARTBATTLE hands over to RegionMap. A lost connection, an
 * empty list of bots or a failed download ends in ERROR, which the next Step turns into NONE.
 * PvPUI follows stateMatching from outside to lock its buttons and to report a failure.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>Finds the opponents one after the other, fetches their guns, counts down and starts the match.</summary>
public sealed class PVPMatchingPlayer : Component
{
    /// <summary>
    /// The first two bound the random pause before each opponent appears; the third is the length
    /// of the countdown.
    /// </summary>
    public const float TIMEMATCHINGMAX = 1f,
        TIMEMATCHINGMIN = 0.7f,
        TIMESTARTBATLLE = 3f;

    private const int TextLooking = 10629,
        TextStarts = 10630;
    private const float MATCHING_BOT_START_Y = -30f,
        MATCHING_BOT_H = 35f;

    private WidgetList<PVPMatchingPlayerInfo> playerInfo = null!;
    private Label lbTimeCountDown = null!;
    private Sprite iconWaiting = null!;
    private float timeMatching,
        timeWaitStartBattle;
    private int playerCount;
    /// <summary>
    /// Set by Init and cleared by the first FindPlayer, so the bots are made once for each search.
    /// </summary>
    private bool requestGenPlayer;
    private DownloadGunListModule downloadGunListModule = null!;

    public enum State
    {
        NONE,
        MATCHINGPLAYER,
        WAITSTARTBATTLE,
        DOWNLOADGUN,
        STARTBATTLE,
        ERROR,
    }

    public State stateMatching { get; private set; }

    /// <summary>
    /// ERROR counts as not busy, so PVPInfo may bring the guns back after a failure without waiting
    /// for NONE.
    /// </summary>
    public bool IsBusy => stateMatching is not (State.NONE or State.ERROR);

    private static PvPManager Season => VSystem.instance.pvpManager;

    private static bool IsOnline => VSystem.instance.isNetworkAvailable;

    public static PVPMatchingPlayer Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<PVPMatchingPlayer>(face => face.Build());

    /// <summary>
    /// Has to run before each search: it resets the count, both timers and the state that the last
    /// one left behind.
    /// </summary>
    public void Init()
    {
        playerCount = 0;
        timeMatching = Rng.Range(TIMEMATCHINGMIN, TIMEMATCHINGMAX);
        timeWaitStartBattle = TIMESTARTBATLLE;
        stateMatching = State.MATCHINGPLAYER;
        requestGenPlayer = true;
        ShowPlayers(0);
        // FetchGuns turned this off at the end of its download, so a further search must turn it
        // on again.
        iconWaiting.Object.Active = true;
        lbTimeCountDown.Text = VUtil.GetString(TextLooking);
    }

    /// <summary>
    /// Called after each opponent that is shown. It overrides whatever state the search is in, so a
    /// lost connection ends it there.
    /// </summary>
    public void CheckNetWorkStatus()
    {
        if (!IsOnline)
        {
            stateMatching = State.ERROR;
        }
    }

    protected override void Step()
    {
        switch (stateMatching)
        {
            case State.MATCHINGPLAYER:
                FindPlayer();
                break;
            case State.DOWNLOADGUN:
                FetchGuns();
                break;
            case State.WAITSTARTBATTLE:
                CountDown();
                break;
            case State.STARTBATTLE:
                // The state changes before the battle is started, so the next Step does not start
                // it a second time.
                stateMatching = IsOnline ? State.NONE : State.ERROR;
                if (IsOnline)
                {
                    GuiManager.instance.Get<RegionMap>().StartBattlePVP();
                }

                break;
            case State.ERROR:
                // ERROR is left only in the Step after the one that set it, which gives PvPUI a
                // chance to notice it.
                stateMatching = State.NONE;
                break;
        }
    }

    /// <summary>One after a pause. Without any the rules of their making have not arrived.</summary>
    private void FindPlayer()
    {
        if (requestGenPlayer)
        {
            requestGenPlayer = false; // First: faulty rules throw, and are not to do so in every frame.
            Season.GenerateBots4Battle();
        }

        if (Season.GetBotSize() == 0)
        {
            stateMatching = State.ERROR;
            return;
        }

        // Tested before the pause is counted, so three bots take three pauses and the download
        // begins in the Step after the third appears.
        if (playerCount == Season.GetBotSize())
        {
            stateMatching = State.DOWNLOADGUN;
            downloadGunListModule = new DownloadGunListModule(Season.GetBotGunIDList());
            downloadGunListModule.StartDownload();
            return;
        }

        timeMatching -= Clock.Delta;
        if (timeMatching <= 0f)
        {
            timeMatching = Rng.Range(TIMEMATCHINGMIN, TIMEMATCHINGMAX);
            ShowPlayers(++playerCount);
            CheckNetWorkStatus();
        }
    }

    /// <summary>
    /// The module is moved on from here, and the search waits until it reports success or failure.
    /// The waiting icon stops in both cases.
    /// </summary>
    private void FetchGuns()
    {
        downloadGunListModule.Update();
        if (downloadGunListModule.state is DOWNLOAD_STATE.SUCCESS or DOWNLOAD_STATE.FAIL)
        {
            iconWaiting.Object.Active = false;
            stateMatching = downloadGunListModule.state == DOWNLOAD_STATE.SUCCESS ? State.WAITSTARTBATTLE : State.ERROR;
        }
    }

    private void CountDown()
    {
        // Held at 0 so that the comparison below is sure to be met exactly.
        timeWaitStartBattle = MathF.Max(0f, timeWaitStartBattle - Clock.Delta);
        // Counts in whole steps from above: 2.4 left reads 3, 0.5 reads 1, and the last text is 1,
        // not 0.
        lbTimeCountDown.Text = UiScreen.Pair(VUtil.GetString(TextStarts), (int)timeWaitStartBattle + 1);
        if (timeWaitStartBattle == 0f)
        {
            stateMatching = State.STARTBATTLE;
        }
    }

    /// <summary>
    /// Passes the whole list from the first bot on, so those already found keep their rows while
    /// one more is added.
    /// </summary>
    private void ShowPlayers(int count) =>
        playerInfo.Show(Enumerable.Range(0, count).Select(Season.GetBot), (row, bot) =>
            row.SetPlayerInfo(bot.aliasName, bot.country, bot.level)
        );

    private void Build()
    {
        Area room = Object.Room(),
            list = room.WithoutTop(64f);
        lbTimeCountDown = Object.AddLabel("TimeCountDown", "", TypeScale.Heading, room.TopPart(40f).WithoutRight(44f));
        Object.AddLabel(
            "Bots",
            UiScreen.Say("Bots, some with real players' gear"),
            TypeScale.Caption,
            room.WithoutTop(40f).TopPart(20f),
            Palette.Ash
        );
        iconWaiting = Object.AddSymbol(
            "IconWaiting",
            "repeat",
            room.TopPart(40f).RightPart(32f).Centre(24f, 24f),
            Palette.Signal
        );
        // A full turn ends where it began, so the loop runs without a visible jump.
        TweenRotation turn = Tween.Of<TweenRotation>(iconWaiting.Object);
        turn.To = new System.Numerics.Vector3(0f, 0f, -360f);
        turn.Duration = 1.4f;
        turn.Style = TweenStyle.Loop;
        turn.PlayForward();
        // The start of -30 and the added 30 cancel out, so row i moves by -35 × i: 0, -35, -70.
        // Rows are 32 high, which leaves 3 between them.
        playerInfo = new(i =>
            PVPMatchingPlayerInfo.Add(
                Object,
                $"Player{i}",
                list.TopPart(MATCHING_BOT_H - 3f).Move(0f, MATCHING_BOT_START_Y + 30f - MATCHING_BOT_H * i)
            )
        );
        // Stays hidden until PVPInfo.MatchingPlayer turns it on.
        Object.Active = false;
    }
}
