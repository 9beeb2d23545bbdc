/*
 * Fights the crossbow battles of the mini events and checks what they score, cost and pay. Enter
 * loads a week's battle and begins it, with the automatic player if asked; the tests then step the
 * run by hand until something happens. Return closes the result of a decided battle and waits for
 * the mini events' screen, while a battle that is left early goes straight to that wait. The
 * player's own arrows are set to a known number at the start, because no trial may use them up.
 * Week 4 differs from the rest: it is shot with tickets and can offer more arrows for gold.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Targets;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.Crossbow;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Config;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Events;

/// <summary>The battles of the crossbow mini events, from their screen to what they pay.</summary>
public sealed class CrossbowTrialTests : GameTables
{
    /// <summary>
    /// The number of arrows the player owns is set before a battle and expected unchanged after it,
    /// so a trial that drew on his stock would show.
    /// </summary>
    private const int Crossbow = EventGunTrial.GUNID_CROSSBOW_HARDCODE,
        OwnArrows = 37;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    private static Gameplay Fight => Gameplay.instance;

    private static MiniEventStoreData Week => Game.lazyEventController.CurMiniEvent!;

    /// <summary>
    /// Parts of the crossbow's skin, which week 4 can pay out besides gold; the winning test adds
    /// the two together for that reason.
    /// </summary>
    private static int Pieces => Game.userData.gunSkinData["Crossbow 001"].GetPart(0);

    [Theory]
    [InlineData(MiniEventWeek.Week1, 1)]
    [InlineData(MiniEventWeek.Week1, 2)]
    [InlineData(MiniEventWeek.Week1, 3)]
    [InlineData(MiniEventWeek.Week2, 1)]
    [InlineData(MiniEventWeek.Week2, 2)]
    [InlineData(MiniEventWeek.Week2, 3)]
    [InlineData(MiniEventWeek.Week4, 1)]
    [InlineData(MiniEventWeek.Week4, 2)]
    public void The_automatic_player_wins_and_his_week_gains(MiniEventWeek week, int battle)
    {
        Enter(week, battle, plays: true);
        int tickets = Week.ticket,
            worth = Pieces + Game.payMoney;
        Assert.True(Run.Current.StepUntil(() => Fight.IsDecided, 400f), "The battle does not end.");
        Assert.Equal(Gameplay.Outcome.Won, Fight.Result);
        // Read before the return, from the battle's own display, to be compared with the tokens of
        // the week.
        int earned = MainUIEvent.Instance!.specialWeaponChallengeScore;
        Return();
        Assert.Equal(OwnArrows, Game.userData.ammoInventory[Crossbow]);
        Assert.Equal((EventGunTrial.stateEvent.EventInfo, week), (Gui.eventGunTrial._stateEvent, Gui.eventGunTrial.curEventWeek));
        // Week 4 pays in skin parts and gold and uses up tickets. The other weeks turn the score
        // into tokens one for one.
        if (week == MiniEventWeek.Week4)
        {
            Assert.True(Pieces + Game.payMoney > worth + 5, "Ten arrows have not found the middle.");
            Assert.True(tickets > Week.ticket);
        }
        else
        {
            Assert.InRange(earned, 30, 1000);
            Assert.Equal(earned, Week.token);
        }
    }

    /// <summary>Distances are those in the board's plane, wherever it stands and however far in front of it the arrow is found.</summary>
    [Theory]
    [InlineData(0f, 0f, 0)]
    [InlineData(0.06f, -0.06f, 0)]
    [InlineData(0f, 0.15f, 1)]
    [InlineData(0.21f, 0f, 2)]
    [InlineData(-0.3f, 0.3f, 3)]
    [InlineData(0f, -0.56f, 4)]
    public void An_arrow_scores_by_its_distance_from_the_centre(float x, float y, int ring)
    {
        Scenes.Load((int)SceneID.Splash);
        TargetObject target = Templates.Create("Prefab/Item/Target_Bullseye")!.Get<TargetObject>()!;
        // The board is moved and turned so that a ring measured along the world's axes would come
        // out wrong. In the board's plane, (-0.3, 0.3) lies 0.42 from the centre, between the 0.21
        // of ring 2 and the 0.56 of ring 4.
        target.Object.SetPose(new Vector3(4f, 2f, -7f), Angles.ToRotation(10f, 130f));
        Assert.Equal(ring, target.RingOf(target.Object.ToWorldPoint(new Vector3(x, y, 0f))));
        Assert.Equal(ring, target.RingOf(target.Object.ToWorldPoint(new Vector3(x, y, 0.4f))));
    }

    [Fact]
    public void A_target_counts_once_and_the_next_one_moves_up()
    {
        Enter(MiniEventWeek.Week1);
        Run.Current.StepFor(1f);
        TargetObject first = Fight.targetObjects[0],
            next = Fight.targetObjects.Find(one => one.status == TargetObject.ObjectState.InActive)!;
        // A late start is set by hand so that any move forward can be seen. Hiding the other
        // targets must leave it at 7, and the hit must bring it down to 2.
        next.startfrom = 7f;
        Fight.targetObjects.FindAll(one => one != next && one != first).ForEach(one => one.ForceHide());
        Assert.Equal(7f, next.startfrom);
        Vector3 place = first.MiddleAfter(0f);
        // The second hit on the same target must add nothing: the score stays at 10 and the count
        // of destroyed targets at 1.
        first.Behit(place);
        first.Behit(place);
        Assert.Equal((10, 1), (MainUIEvent.Instance!.specialWeaponChallengeScore, TargetObject.GetNumofObjectDestroyed(1)));
        Assert.Equal(2f, next.startfrom, 0.001f);
        Run.Current.StepFor(0.6f);
        Assert.True(Vector3.Distance(place, first.MiddleAfter(0f)) > 0.5f, "It stands as if nothing had hit it.");
        // With the last target gone the battle is decided, and it counts as won.
        next.ForceHide();
        Assert.Equal(Gameplay.Outcome.Won, Fight.Result);
    }

    /// <summary>The last arrow, a ticket, a bundle for gold, and no more gold: the battle ends with what it has brought.</summary>
    [Fact]
    public void Arrows_are_offered_one_after_another()
    {
        Enter(MiniEventWeek.Week4);
        (Week.ticket, Game.payMoney) = (1, BuyArrowUI.PRICE + 20);
        BuyArrowUI offer = ShootAway();
        // The game stands still while the offer is open, and the clock runs again once it is
        // accepted.
        Assert.Equal((0f, 1), (Clock.Scale, offer.ticket));
        offer.BtnClick_OK();
        Assert.Equal((1f, 0, false), (Clock.Scale, Week.ticket, Game.dailyQuestManager.BuyBullet));

        // The week ends in the middle of the battle; its arrows are paid for and count all the same.
        ServerConfigManager.instance.timeToEndMinigame4 = ServerConfigManager.instance.ServerNow.AddMinutes(-1);
        LazyEventController.ActiveNextMiniEvent();
        ShootAway().BtnClick_OK();
        // The bundle brings AMOUNT tickets and the next arrow uses one at once, hence AMOUNT - 1.
        // The purchase also marks the daily quest, which the ticket before it did not.
        Assert.Equal((20, BuyArrowUI.AMOUNT - 1, true), (Game.payMoney, Week.ticket, Game.dailyQuestManager.BuyBullet));
        Week.ticket = 0;
        // Neither a ticket nor enough gold is left: a message appears, nothing is taken and the
        // offer stays open.
        ShootAway().BtnClick_OK();
        Assert.Equal((20, 0, true, true), (Game.payMoney, Week.ticket, offer.IsOpen, VMessageBox.instance.IsOpen));
        VMessageBox.instance.Hide();
        // Declining ends the battle, and what was shot until then still counts as a win.
        offer.BtnClick_Cancel();
        Assert.Equal((Gameplay.Outcome.Won, false), (Fight.Result, offer.IsOpen));
        Return();
        Assert.Equal(OwnArrows, Game.userData.ammoInventory[Crossbow]);
    }

    [Theory]
    [InlineData(MiniEventWeek.Week1)]
    [InlineData(MiniEventWeek.Week2)]
    [InlineData(MiniEventWeek.Week4)]
    public void Leaving_returns_to_the_week_and_costs_no_arrow(MiniEventWeek week)
    {
        Enter(week);
        int gold = Game.payMoney,
            tickets = Week.ticket;
        // In week 4 the battle is left with the offer open, which is when the clock stands still.
        BuyArrowUI? offer = week == MiniEventWeek.Week4 ? ShootAway() : null;
        // Saving in mid-battle must not put the trial's arrows in place of the player's own.
        Game.SaveGame();
        Assert.Equal(OwnArrows, Game.userData.ammoInventory[Crossbow]);
        Game.LeaveBattle();
        // An offer accepted after leaving must take neither gold nor tickets, and the clock has to
        // be running again.
        offer?.BtnClick_OK();
        Assert.Equal((gold, tickets, 1f), (Game.payMoney, Week.ticket, Clock.Scale));
        AwaitHub();
        Assert.Equal((OwnArrows, week), (Game.userData.ammoInventory[Crossbow], Gui.eventGunTrial.curEventWeek));
    }

    /// <summary>Past everything, and waits for the offer.</summary>
    private static BuyArrowUI ShootAway()
    {
        Assert.True(Run.Current.StepUntil(() => Game.player!.gun.GunCanFire(), 5f), "There is nothing to shoot.");
        // Tilts the aim by 40 degrees and keeps the direction the player faces; the half second
        // lets the turn take effect before the shot.
        Game.player!.SetPlayerRotation(Angles.ToRotation(-40f, Angles.From(Game.player.Object.Rotation).Y));
        Run.Current.StepFor(0.5f);
        Game.player.gun.Fire(isFirstTime: true);
        // The offer may not have been created yet, so a missing one counts as not open.
        Assert.True(Run.Current.StepUntil(() => Gui.Existing<BuyArrowUI>() is { IsOpen: true }, 5f), "No arrow is offered.");
        return Gui.Existing<BuyArrowUI>()!;
    }

    private static void Enter(MiniEventWeek week, int battle = 1, bool plays = false)
    {
        CrossbowStage.Load(week, battle);
        // Set between loading and beginning, so that the battle starts with a known stock.
        Game.userData.ammoInventory[Crossbow] = OwnArrows;
        CrossbowStage.Begin(plays);
    }

    /// <summary>
    /// For decided battles: it needs a result to close and fails if there is none.
    /// </summary>
    private static void Return()
    {
        Run.Current.StepUntil(() => Game.isGameEnded, 10f);
        Gui.uiResultControl.GetControlResult()!.Close();
        AwaitHub();
    }

    /// <summary>
    /// Shared by the ways out of a battle; a screen that does not open within the limit fails the
    /// test with its own message.
    /// </summary>
    private static void AwaitHub() =>
        Assert.True(
            Run.Current.StepUntil(() => Gui.Existing<EventGunTrial>() is { IsOpen: true }, 60f),
            "The mini events' screen does not come back."
        );
}
