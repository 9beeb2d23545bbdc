/*
 * Loads a campaign battle up to the point where loading holds, then drives the cards that
 * introduce its zombies. Load swaps the mission's zombie list for the test's own while loading is
 * under way, so the cards follow from a string of ids. Tests leaf with BackZB and NextZB, or send
 * clicks and drags to the window's "Hand", and step the run between inputs. A battle has begun
 * once System.isGameStarted is true, and several tests check that it stays false or turns true at
 * the right moment. Which creatures were already introduced is kept in
 * System.userData.dataPreviewZombie.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>The look at the zombies, at the end of a real battle's loading.</summary>
public sealed class PreviewTests : CampaignBattle
{
    /// <summary>
    /// Load waits for the City_Corner scene, so a mission set in another place would let that wait
    /// run out.
    /// </summary>
    private const int Mission = 1102;

    /// <summary>
    /// Asked of the GuiManager at each use, so no test keeps a window from an earlier battle.
    /// </summary>
    private static UiZombie3D Preview => GuiManager.instance.Get<UiZombie3D>();

    /// <summary>
    /// The list holds a word, an id that yields no card and the same id twice. Three of its five
    /// entries remain: the repeated 1010 keeps both its cards, while "abc" and 999 are dropped
    /// without an error.
    /// </summary>
    [Fact]
    public void The_player_leafs_turns_and_begins_while_the_battle_stands_still()
    {
        Load("1010|abc|1010|999|1172");
        Assert.True(Preview.IsOpen);
        Assert.False(LoadingManager.instance.TouchPromptShown);
        Assert.Equal(
            [new(1010, 0, 0), new(1010, 0, 0), new PreviewZBInfo(1172, 0, 401)],
            GuiManager.instance.uiZombie3DController.listIFZB
        );

        // Going back from the first card stays on it. Only the button to go on is active there.
        Preview.BackZB();
        Assert.Equal((0, false, true), Leafing());
        // Held for later: this player must have left its attack for idling once the first card is
        // shown again, and must be gone when the battle starts.
        ClipPlayer first = Preview.Shown.zbBase!.Object.Get<ClipPlayer>()!;
        Assert.True(first.IsPlayingClip("Attack"));
        Run.Current.StepFor(4f);
        // From card 0 with three cards, two steps reach index 2 and the third must stay there.
        for (int i = 0; i < 3; i++)
        {
            Preview.NextZB();
        }

        Assert.Equal((2, true, false), Leafing());
        Assert.Equal(("1701", "Constable with a shield"), (Preview.Shown.keyFind, Preview.Shown.nameZB));
        Assert.True(Preview.Shown.zbBase!.zombieEquipment!.hasShield);
        Preview.BackZB();
        Preview.BackZB();
        Assert.Equal((false, true), (first.IsPlayingClip("Attack"), first.IsPlayingClip("Idle")));

        // The first click ends the typing, the second comes too early, and letting go after a drag is none.
        SceneObject hand = Preview.Object.Child("Hand")!;
        // The run is still being stepped while Clock.Scale is 0, so the typing and the wait
        // between clicks cannot depend on the scaled clock.
        hand.Send("OnClick");
        Assert.StartsWith("Slow, patient", Preview.Object.Below("Info")!.Get<Label>()!.Text, StringComparison.Ordinal);
        hand.Send("OnClick");
        Run.Current.StepFor(0.6f);
        // The click that follows the drag would close the window if it counted, as the last card
        // is still to be confirmed. It stays open, and the drag shows in curRot alone.
        hand.Send("OnDrag", new Vector2(40f, 15f));
        hand.Send("OnClick");
        Assert.Equal((160f, true, 0f, false), (Preview.Shown.curRot, Preview.IsOpen, Clock.Scale, System.isGameStarted));

        // Whoever has seen every card begins with one click.
        Assert.Equal((0, true), (Preview.indexShow, Preview.IsOpen));
        // A click before IsReady is ignored, so the test waits for it instead of a fixed time.
        Assert.True(Run.Current.StepUntil(() => Preview.IsReady, 5f));
        // A new press comes first, because the previous click was taken for the end of a drag.
        hand.Send("OnPress", true);
        hand.Send("OnClick");
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 2f));
        // The bodies on the cards are the preview's own and go with it. Afterwards one MainLight
        // is left, switched on, under the battle's night sky.
        Assert.False(first.Exists());
        Assert.True(Assert.Single(Find.All<MainLight>()).On);
        Assert.True(Atmosphere.Current.HasNightSky);
    }

    /// <summary>The battle's start counts for quests, and the banner that tells of it would hide the boss's head.</summary>
    [Fact]
    public void A_banner_waits_until_everybody_has_been_shown()
    {
        Load("1010");
        SceneObject board = VNofitication.instance.Object.Child("Board")!;
        VNofitication.instance.ShowDailyQuest("Done", "Missions played: 6");
        // Five seconds with the cards still open: the banner has been asked for, yet its board
        // must stay inactive all that time.
        Run.Current.StepFor(5f);
        Assert.Equal((true, false), (Preview.IsOpen, board.ActiveInScene));
        Preview.Object.Child("Hand")!.Send("OnPress", true);
        Preview.Object.Child("Hand")!.Send("OnClick");
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 2f));
        // Once the battle runs, the waiting banner has half a second to come up by itself; nothing
        // asks for it again.
        Run.Current.StepFor(0.5f);
        Assert.True(board.ActiveInScene);
    }

    [Fact]
    public void Clicks_alone_lead_past_every_card()
    {
        // One press of the hand per card, with no leafing by button. Cards 0 and 1 are labelled
        // "Next" and card 2 "OK", and the click on that last one starts the battle.
        Load("1010|1172|1190");
        for (int card = 0; card < 3; card++)
        {
            Assert.Equal((card, true), (Preview.indexShow, Preview.IsOpen));
            Assert.Equal(card < 2 ? "Next" : "OK", Preview.Object.Child("BtnOk")!.Below("Label")!.Get<Label>()!.Text);
            // Each card has to become ready anew, or its click would be swallowed and the index
            // would lag behind the loop.
            Assert.True(Run.Current.StepUntil(() => Preview.IsReady, 5f));
            Preview.Object.Child("Hand")!.Send("OnClick");
        }

        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 2f));
    }

    [Fact]
    public void Every_kind_moves_hurts_nobody_and_comes_to_rest()
    {
        // An id is 1000 plus ten times the model's number, so model 19 gives 1190. The cards keep
        // the order of ZombieKinds.All, which lets the loop below leaf in step with it.
        Load(string.Join('|', ZombieKinds.All.Select(kind => 1000 + 10 * (int)kind.Model)));
        foreach (ZombieKind kind in ZombieKinds.All)
        {
            SceneObject body = Preview.Shown.zbBase!.Object;
            Armature armature = body.GetBelow<Armature>()!;
            Run.Current.StepFor(0.2f);
            // Copied into a new array, because the comparison needs the pose of this moment after
            // the armature has moved on.
            Quaternion[] before = [.. armature.Pose.Rotations];
            // A body without an Animator passes here; its movement is still checked through the
            // bones.
            Assert.True(body.Get<Animator>()?.IsIn("Preview") ?? true, kind.Name);
            Run.Current.StepFor(0.5f);
            Assert.False(before.SequenceEqual(armature.Pose.Rotations), $"The {kind.Name} does not move.");
            Assert.NotEmpty(body.GetAllBelow<SkinnedRenderer>());
            Run.Current.StepFor(6f);
            // Asks the Animator first, then the ClipPlayer, and lets a body with neither pass. The
            // 6.7 seconds since the card came up must be enough for the display to end in idling.
            Assert.True(body.Get<Animator>()?.IsIn("Idle") ?? body.Get<ClipPlayer>()?.IsPlayingClip("Idle") ?? true, kind.Name);
            Preview.NextZB();
        }

        // Showing all the attacks must cost the player no health, and a boss on a card must not be
        // registered as the battle's boss.
        Assert.Equal((System.player!.maxHP, null), (System.player.curHP, System.boss));
    }

    [Fact]
    public void One_troll_is_green()
    {
        // Both ids lead to a ZombieTroll, which the cast in SkinOfTroll insists on. They differ in
        // the material, compared by reference with the shared skins.
        Load("1190|10000");
        Assert.Same(Trolls.Grey, SkinOfTroll());
        Preview.NextZB();
        Assert.Same(Trolls.Green, SkinOfTroll());

        static Material? SkinOfTroll() => ((ZombieTroll)Preview.Shown.zbBase!).skin.Material;
    }

    /// <summary>
    /// Two separate reasons for having no cards: an empty list, and a list whose review is switched
    /// off. In both, loading shows its touch prompt, which stays hidden while cards are open.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("1010", false)]
    public void Without_a_preview_the_touch_alone_begins_the_battle(string zombies, bool isReviewZombies)
    {
        Load(zombies, isReviewZombies);
        Assert.True(LoadingManager.instance.TouchPromptShown);
        LoadingManager.instance.OnTouchToPlay();
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 1f));
        Assert.False(Preview.IsOpen);
    }

    [Theory]
    [InlineData(MissionType.Sniper)]
    [InlineData(MissionType.CrossbowEventTrialTarget)]
    [InlineData(MissionType.CrossbowEventTrialZombie)]
    [InlineData(MissionType.CrossbowEventTrialBullseye)]
    public void Snipers_and_archers_get_no_preview(MissionType mission)
    {
        Load("1010");
        UiZombie3DController controller = GuiManager.instance.uiZombie3DController;
        System.userData.dataPreviewZombie = "";
        // The check is true first, so the false below can come from the mission type alone.
        Assert.True(controller.CheckPreview());
        System.missiontype = mission;
        Assert.False(controller.CheckPreview());
    }

    /// <summary>Only a drifter in a helmet is news to who knows drifters. A card that was not leafed to comes next time.</summary>
    [Fact]
    public void Each_creature_is_introduced_once()
    {
        // Two variants of one model and a third creature. The test leafs to the second card and
        // stops, so 1140 is never on view in this round.
        Load("1010|1011|1140");
        Assert.Equal("Drifter", Preview.Shown.nameZB);
        Preview.NextZB();
        Assert.Equal("Drifter with a hat", Preview.Shown.nameZB);
        UiZombie3DController controller = GuiManager.instance.uiZombie3DController;
        // Shown again, the cards are made up anew from those not yet introduced. The first two are
        // left out, so the window opens on the one that was missed.
        GuiManager.instance.Show(controller);
        Assert.Equal("1400", Preview.Shown.keyFind);
        // Being shown was enough to count as introduced; after closing, nobody is left to present.
        Preview.Close();
        Assert.False(controller.CheckPreview());

        System.SaveGameLocal();
        // Wiped in memory between saving and loading, so the false that follows proves the record
        // came back from the save.
        System.userData.dataPreviewZombie = "";
        System.LoadGame();
        Assert.False(controller.CheckPreview());
    }

    [Fact]
    public void A_pvp_battle_asks_for_a_preview_of_nobody_which_lets_it_begin()
    {
        // A PvP battle answers yes to CheckPreview although there is nobody to show. Show must
        // therefore cope with an empty list: the window stays closed and the touch can still begin
        // the battle.
        Load("");
        UiZombie3DController controller = GuiManager.instance.uiZombie3DController;
        System.regionManager.curRegion!.curMissionType = RegionMissionType.PvP;
        Assert.True(controller.CheckPreview());
        System.regionManager.curRegion.curMissionType = RegionMissionType.Main;
        GuiManager.instance.Show(controller);
        Assert.False(Preview.IsOpen);
        LoadingManager.instance.OnTouchToPlay();
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 1f));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_the_tutorial_asks_the_owed_cloud_question_after_it(bool isTutorial)
    {
        Load("1010");
        VTutorialManager.isTutorialPlay = isTutorial;
        // The question is owed in both cases, so isTutorialPlay alone decides whether the message
        // box opens. Escape closes the preview either way.
        System.askLoadDataWhenDoneTutorial = true;
        ScriptedPointer hand = ScriptedPointer.Take();
        hand.Tap(Key.Escape);
        hand.Finish();
        Run.Current.StepFor(1.5f);
        Assert.Equal((false, isTutorial), (Preview.IsOpen, VMessageBox.instance.IsOpen));
    }

    /// <summary>
    /// The card's index, then whether the buttons for going back and on are active. The middle of
    /// three cards gives (1, true, true).
    /// </summary>
    private static (int Index, bool Back, bool Next) Leafing() =>
        (Preview.indexShow, Preview.Object.Child("BtnBack")!.Active, Preview.Object.Child("BtnNext")!.Active);

    /// <summary>
    /// Returns with loading on hold: the cards are open, or the touch prompt is up if there are
    /// none. The waits are asserted, so a stuck load fails here and not in the test's own checks.
    /// </summary>
    private static void Load(string zombies, bool isReviewZombies = true)
    {
        // The packs must be in place before the battle starts to load from them.
        TestBundles.UseZombiePacks();
        StraightToBattle.Begin(Mission);
        Assert.True(
            Run.Current.StepUntil(
                () =>
                    LoadingManager.IsInstanceValid()
                    && System.curSceneID == SceneID.City_Corner
                    && LoadingManager.instance.GetProgress() > 0.5f,
                60f
            )
        );
        // Set in the middle of loading: by now there is a current battle to change, and the cards
        // have not been made up yet. After the hold it would be too late for either value.
        System.GetCurBattle()!.strSetZombie = zombies;
        LoadingManager.instance.isReviewZombies = isReviewZombies;
        Assert.True(Run.Current.StepUntil(() => LoadingManager.instance.IsHolding, 60f));
        Run.Current.StepFor(0.1f);
    }
}
