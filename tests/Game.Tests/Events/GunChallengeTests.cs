/*
 * Plays gun challenges from the map's button to the battle and back, and checks what they pay,
 * what they ask for and how the gun's own skin is kept. The helpers build on each other: Enter
 * opens the screen, Choose picks the first skin, and Fight starts the battle and waits until it
 * runs. All of them use the profile that the constructor has prepared, so a test changes guns,
 * skins or language before it calls them.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.GunChallenge;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Events;

/// <summary>Challenges of the guns as they are once the mode is switched on.</summary>
public sealed class GunChallengeTests : MapFixture
{
    /// <summary>
    /// The pistol's key in guns, inventory and challengeMode_missions, and the index of the copper
    /// skin in the gun's parts and in the skin table.
    /// </summary>
    private const int Pistol = 2,
        Copper = 9;

    /// <summary>
    /// Runs before every test case. The assignments are made last, when the skins are listed and
    /// the mode is on.
    /// </summary>
    public GunChallengeTests()
    {
        ListedSkins.SwitchOn();
        Game.IsChallengeModeOn = true;
        Game.CreateMissingChallengeMission();
    }

    private static UserData Player => Game.userData;

    /// <summary>
    /// The skins of the gun whose key is Pistol, by its name.
    /// </summary>
    private static SkinData Looks => Player.gunSkinData["M1911"];

    private static GuiChallengeEvent Screen => Gui.Get<GuiChallengeEvent>();

    /// <summary>The screen, the difficulty, the battle, its result, and what the screen tells afterwards.</summary>
    [Fact]
    public void A_won_challenge_brings_its_pieces_and_the_guns_own_skin_back()
    {
        // The player owns and wears skin 1, so that the test can tell when it is taken off and put
        // on again.
        Looks.SetPart(1, 1);
        Looks.CurrentIndex = 1;
        // An assignment is the gun's key times ten plus a number, so 21 belongs to gun 2. It is
        // fixed here to make sure which battle is fought.
        Player.challengeMode_missions[Pistol] = 21;
        // One piece short: the win adds 1, and 20 complete the skin.
        Looks.SetPart(Copper, 19);
        Fight();
        // The challenge is fought without the player's skin, while ChosenIndex remembers it for
        // the return.
        Assert.Equal((0, 1), (Looks.CurrentIndex, Looks.ChosenIndex));
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = true;
        Assert.True(Run.StepUntil(() => Gameplay.instance.IsDecided, 400f));
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
        Until(() => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP);
        // The automatic player stays on beyond the result, until the map loads, and is off before
        // the map is up.
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = false;
        Until(IsOnMap);
        Assert.Equal((20, 1), (Looks.GetPart(Copper), Looks.CurrentIndex));
        // A won assignment is replaced by another.
        Assert.NotEqual(21, Player.challengeMode_missions[Pistol]);

        Enter();
        Until(() => Gui.Get<GuiChallengePopupEvent>().IsOpen);
        Assert.Contains("+1", Texts());
        Assert.Contains("Copper M1911 is yours.", Texts());
        Click("BtnOpenSkin");
        // The record of the fought skin is used up once its result has been told. The tests of a
        // lost challenge rely on the same.
        Assert.Null(Game.currentSkinRecord);
        Assert.Equal((true, 1), (Gui.controlShop.IsOpen, Gui.Get<ControlItemSkin>().CurrentShopIndex));
        Press(Key.Escape);
        Press(Key.Escape);
        Assert.False(Gui.controlShop.IsOpen);
        // The first skin is the copper one just completed, and it cannot be fought for again.
        Screen.SetIndex(0);
        Assert.False(Find.Named("BtnAccept")!.Get<Button>()!.IsInteractable);
    }

    [Fact]
    public void Challenges_with_one_gun_are_counted_until_another_is_taken()
    {
        Fight();
        Gameplay battle = Gameplay.instance;
        // Reports one battle with the gun and reads the counter back. Every call changes the
        // count, so the order within the assertion matters.
        string Log(string gun)
        {
            battle.UpdateForChallengeLogs(gun);
            return $"{Player.challengeMode_curGunName} {Player.challengeMode_curbattleCounter}";
        }

        Assert.Equal(("M1911 1", "M1911 2", "AK47 1"), (Log("M1911"), Log("M1911"), Log("AK47")));
        // Outside a challenge the same call leaves both the gun and the count alone.
        Game.missiontype = MissionType.RegionMission;
        Assert.Equal("AK47 1", Log("AK47"));
    }

    [Fact]
    public void Leaving_the_battle_pays_nothing_and_gives_the_skin_back()
    {
        Looks.SetPart(1, 1);
        Looks.CurrentIndex = 1;
        Fight();
        Game.LeaveBattle();
        Until(IsOnMap);
        // No piece was added and skin 1 is worn again. Entering the screen afterwards tells of no
        // result, neither won nor lost.
        Assert.Equal((0, 1), (Looks.GetPart(Copper), Looks.CurrentIndex));
        Enter();
        Assert.False(Gui.Get<GuiChallengePopupEvent>().IsOpen);
        Assert.False(VMessageBox.instance.isMessageBoxShowing);
    }

    /// <summary>
    /// The rows keep to both sides of the limit: for the normal difficulty parts at level 1 are
    /// refused and parts at level 2 will do. No text means that the battle begins.
    /// </summary>
    [Theory]
    [InlineData(false, 0, "BtnEasy", "You need this gun for the challenge.")]
    [InlineData(true, 1, "BtnNormal", "Your gun needs more upgrades for this challenge.")]
    [InlineData(true, 2, "BtnNormal", null)]
    public void A_challenge_asks_for_its_gun_and_for_the_guns_parts(bool hasGun, int level, string difficulty, string? refusal)
    {
        Player.guns[Pistol].part_levels = [level, level, level, level, level, level];
        if (!hasGun)
        {
            Player.inventory.Remove(Pistol);
        }

        Choose();
        // Easy needs no click, as a battle can be started without choosing a difficulty. Fight
        // relies on that too.
        if (difficulty != "BtnEasy")
        {
            Click(difficulty);
        }

        Click("BtnFight");
        Assert.Equal(refusal == null, Game.missiontype == MissionType.Challenge);
        Assert.Equal(refusal != null, VMessageBox.instance.isMessageBoxShowing);
        Assert.True(refusal == null || Texts().Contains(refusal));
    }

    [Fact]
    public void A_lost_challenge_leads_to_the_shop()
    {
        (Game.currentSkinRecord, Game.isWin) = (ConfigManager.instance.configItemSkin.GetSkinRecord("M1911", Copper), false);
        // The record and the lost flag set above are all that the screen needs to take this for
        // the return from a defeat, so no battle is fought.
        Enter();
        Click("BtnYes");
        Assert.True(Gui.controlShop.IsOpen);
        Assert.Null(Game.currentSkinRecord);
    }

    [Fact]
    public void The_way_to_the_shop_is_asked_in_the_players_language()
    {
        // Without the gun BtnFight asks whether to go to the shop, and this question has the
        // button that is looked for.
        Player.inventory.Remove(Pistol);
        Player.langUse = (int)Country_Use_Lang.DE;
        Languages.Apply(Player.langUse);
        Choose();
        Click("BtnFight");
        // Compared in capitals, so that it does not matter how the font writes the button.
        Assert.Contains("ABBRECHEN", Texts().Select(Fonts.Capitals));
    }

    /// <summary>The switch is off in the game, and the skin table may list nothing.</summary>
    [Theory]
    [InlineData(false, "Screen_UnlockInfo")]
    [InlineData(true, "Screen_SelectSkin")]
    public void Without_skins_nothing_can_be_chosen(bool isOn, string page)
    {
        // Emptied in both cases. The constructor has switched the mode on, so the row's own value
        // is set after it.
        ConfigManager.instance.configItemSkin.records.Clear();
        Game.IsChallengeModeOn = isOn;
        Enter();
        // Called directly, since with nothing to choose the handler itself must stay on the page.
        Screen.OnBtnAcceptClick();
        Assert.True(Find.Named(page)!.ActiveInScene);
        Assert.Equal(!isOn, Texts().Contains($"Opens at rank {VDefine.LEVEL_UNLOCK_CHALLENGE_MODE}"));
        Assert.Null(Find.Named("Skin0"));
    }

    [Fact]
    public void Assignments_that_the_table_does_not_know_are_drawn_anew_and_others_stay()
    {
        (Player.challengeMode_missions[Pistol], Player.challengeMode_missions[1], Player.challengeMode_missions[9]) = (
            11,
            999,
            92
        );
        Game.CreateMissingChallengeMission();
        // Dividing by ten gives the gun. For gun 2 the 11 belongs to gun 1, and 999 is unknown, so
        // both are replaced, while 92 fits gun 9 and stays.
        Assert.Equal([2, 1, 9], new[] { Pistol, 1, 9 }.Select(gun => Player.challengeMode_missions[gun] / 10));
        Assert.Equal(92, Player.challengeMode_missions[9]);
        Assert.StartsWith("Hold out for 90", Game.GetChallengeMissionDes(9), StringComparison.Ordinal);
        Assert.Equal("", Game.GetChallengeMissionDes(999));
    }

    /// <summary>
    /// The state alone is not enough, because the transition may still be running when it changes.
    /// </summary>
    private static bool IsOnMap() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;

    /// <summary>Nobody is connected here, and the game says that first.</summary>
    private static void Enter()
    {
        Gui.bigMap.OpenChallenge();
        // Looked up by its id, so this holds in the player's language as well.
        Assert.Contains(VUtil.GetString(5230), Texts());
        VMessageBox.instance.YesAction!();
    }

    /// <summary>
    /// Ends on the page with the difficulties. The caller clicks BtnFight and decides what should
    /// come of it.
    /// </summary>
    private void Choose()
    {
        Enter();
        Click("Skin0");
        Click("BtnAccept");
    }

    private void Fight()
    {
        Choose();
        Click("BtnFight");
        // Loading stops and waits for the player's touch. Only when it holds can the two calls
        // below let it go on.
        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted);
    }
}
