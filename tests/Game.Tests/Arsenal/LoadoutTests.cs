/*
 * Drives the screen shown before a battle through clicks and key presses, then compares the stock,
 * the chosen boosts, the gun slots and the vest with what should be left. The constructor gives
 * every test the same start: three bought Damage boosts and two trial plays of NoReload. Opening
 * the screen already takes one trial play, so tests that open it count from there. A choice ends
 * in one of two ways: closing returns it to the stock, while a start keeps it spent until the map
 * comes back and clears it.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Ui;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Arsenal;

/// <summary>Boosts are taken when chosen, given back when the player turns back, and spent by a start.</summary>
public sealed class LoadoutTests : MapFixture
{
    private const BoostItems Damage = BoostItems.IncreaseDamage50,
        NoReload = BoostItems.NeverReload,
        Cash = BoostItems.DoubleGold;

    public LoadoutTests()
    {
        Game.missiontype = MissionType.AR;
        Game.AddBoostItems(Damage, 3, invi: true);
        Game.AddBoostItemTrial(NoReload, 2);
    }

    private static BattleEquip Loadout => Gui.battleEquip;

    /// <summary>
    /// Bought boosts and trial plays are counted apart. The pair starts at (3, 2); opening the
    /// screen and clicking Damage once makes it (2, 1).
    /// </summary>
    private static (int Damage, int Plays) Stock => (Game.GetRemainBoostItemValue(Damage), Game.GetTimeOfTrialBoost(NoReload));

    /// <summary>
    /// Builds a new array at each read, in the order of VSystem.BoostKinds and not of the clicks,
    /// so expected lists must follow that order.
    /// </summary>
    private static BoostItems[] Chosen => [.. VSystem.BoostKinds.Where(Game.IsBoostChosen)];

    [Fact]
    public void A_click_takes_a_boost_and_the_next_gives_it_back()
    {
        Game.AddBoostItems(Cash, 1, invi: true);
        Loadout.ShowMe();
        // Opening chooses NoReload and Cash without a click but leaves Damage alone. The second
        // call must not take another trial play: Stock below still shows one of the two left.
        Loadout.ShowMe();
        Assert.Equal([NoReload, Cash], Chosen);
        Assert.Equal([NoReload], Game.boostUsedInBattle);
        Click("BoostIncreaseDamage50");
        Assert.Equal((2, 1), Stock);
        Assert.Contains("ADD MORE DAMAGE IN 1 BATTLE", Texts());
        // None of this boost is in stock, so the click leads to the bank's Extra tab and the
        // choice stays as it was.
        Click("BoostDoubleFatalRate");
        Assert.Equal((true, Bank.BankShopTab.Extra), (Gui.guiPayment.IsOpen, Gui.guiPayment.curTagIndex));
        Gui.guiPayment.OnCloseClick();
        Assert.Equal([NoReload, Damage, Cash], Chosen);

        // The array is read once, before the first click, so the loop is not disturbed when each
        // click takes a boost out of the choice.
        Array.ForEach(Chosen, boost => Click($"Chosen{boost}"));
        Assert.Equal((3, 2), Stock);
        Assert.Equal((1, 0), (Game.GetRemainBoostItemValue(Cash), Game.GetTimeOfTrialBoost(Cash)));
    }

    /// <summary>
    /// The card depends on the stock: it is missing at zero, appears with one copy, and is missing
    /// again once a battle has spent that copy.
    /// </summary>
    [Fact]
    public void A_retired_boost_is_shown_to_whoever_has_some()
    {
        Loadout.ShowMe();
        Assert.Null(Find.Named("BoostDoubleXP"));
        Loadout.Close();

        Game.AddBoostItems(BoostItems.DoubleXP, 1);
        Loadout.ShowMe();
        Click("BoostDoubleXP");
        Assert.Equal([NoReload, BoostItems.DoubleXP], Chosen);
        Loadout.OnPlayClick();
        Until(() => LoadingManager.instance.IsHolding);
        Game.LeaveBattle();
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP);
        Loadout.ShowMe();
        Run.Step();
        Assert.Null(Find.Named("BoostDoubleXP"));
    }

    [Fact]
    public void The_two_guns_change_places()
    {
        Loadout.ShowMe();
        // The pattern accepts both a missing button and a hidden one. There is nothing to switch
        // until the second slot holds a gun.
        Assert.False(Find.Named("BtnSwitchGun") is { ActiveInScene: true });
        Game.UnlockGunByEvent(14);
        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui2, 14);
        Click("BtnSwitchGun");
        Assert.Equal((14, 2), (Game.userData.equipedItems[0], Game.userData.equipedItems[1]));
    }

    [Fact]
    public void The_locker_equips_the_slot_that_it_was_opened_for()
    {
        Loadout.ShowMe();
        Game.UnlockGunByEvent(14);
        Click("Gun2");
        EquipInLocker(14);
        Assert.Equal((2, 14), (Game.userData.equipedItems[0], Game.userData.equipedItems[1]));

        Game.UnlockGunByEvent(3);
        // Opened without a click on a slot, the shop equips into the first one. Had the earlier
        // click on Gun2 been remembered, gun 3 would have replaced 14.
        GuiManager.instance.controlShop.ShowShop();
        EquipInLocker(3);
        Assert.Equal((3, 14), (Game.userData.equipedItems[0], Game.userData.equipedItems[1]));

        // Single throws unless exactly one item panel is found. Hiding the shop at the end makes
        // the next visit a new opening, with its own target slot.
        static void EquipInLocker(int gun)
        {
            ControlInfoItemShop panel = Find.All<ControlInfoItemShop>().Single();
            panel.SetDataView(ConfigManager.instance.configItem.GetConfigByID(gun)!, 0);
            panel.EquipThisItem();
            GuiManager.instance.controlShop.HideShop();
        }
    }

    /// <summary>The spare gun can be taken into the hand, and the hand is never emptied.</summary>
    [Theory]
    [InlineData(14, "Gun1", 14, 14, 2)]
    [InlineData(14, "Gun2", 2, 2, 14)]
    [InlineData(-1, "Gun2", 2, 2, -1)]
    [InlineData(2, "Gun1", 14, 14, 2)] // Older profiles may have one gun in both slots.
    [InlineData(2, "Gun2", 14, 2, 14)]
    public void A_gun_lies_in_one_slot(int spare, string slot, int chosen, int first, int second)
    {
        Game.UnlockGunByEvent(14);
        // Written directly and not through EquipedItems, so that a row can begin with the same gun
        // in both slots. With 2 and 14 equipped, choosing 14 for Gun1 swaps them, while choosing 2
        // for Gun2 changes nothing, as it would take the gun out of the hand.
        Game.userData.equipedItems = new() { [0] = 2, [1] = spare };
        Loadout.ShowMe();
        Click(slot);
        Find.One<ControlInfoItemShop>()!.SetDataView(ConfigManager.instance.configItem.GetConfigByID(chosen)!);
        Click("C_ButtonEquip");
        Assert.Equal((first, second), (Game.userData.equipedItems[0], Game.userData.equipedItems[1]));
    }

    [Theory]
    [InlineData("button")]
    [InlineData("Escape")]
    [InlineData("window")]
    public void Closing_gives_the_chosen_boosts_back(string way)
    {
        Loadout.ShowMe();
        Click("BoostIncreaseDamage50");
        Click("Gun1"); // A visit to the shop neither takes nor returns anything.
        // This Escape closes only the shop. The stock is still (2, 1) afterwards, which shows that
        // the loadout is open and holds its boosts; the "Escape" row needs a second press to close
        // it.
        Press(Key.Escape);
        Assert.Equal((2, 1), Stock);
        switch (way)
        {
            case "button":
                Loadout.Object.Below("BtnBack")!.Send("OnClick");
                break;
            case "Escape":
                Press(Key.Escape);
                break;
            default:
                // Quitting with the screen open must return the boosts too, or the player would
                // lose them without a battle.
                Game.DoPreApplicationQuit();
                break;
        }

        Assert.Equal((3, 2), Stock);
        Assert.Empty(Chosen);
        Assert.Empty(Game.boostUsedInBattle);
    }

    [Fact]
    public void Play_spends_them_once_and_the_map_clears_the_choice()
    {
        Loadout.ShowMe();
        Click("BoostIncreaseDamage50");
        Loadout.OnPlayClick();
        // A second click on play must not spend again, and closing after a start must not give
        // back: the stock ends at (2, 1), one of each gone.
        Loadout.OnPlayClick();
        Loadout.Close();
        Until(() => LoadingManager.instance.IsHolding);
        // The choice outlives the screen because the battle still has to read it; only the return
        // to the map empties it.
        Assert.Equal([NoReload, Damage], Chosen);

        Game.LeaveBattle();
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP);
        Assert.Empty(Chosen);
        Assert.Equal((2, 1), Stock);
    }

    [Theory]
    [InlineData(-1, 0)] // The empty slot is no recommended gun.
    [InlineData(14, 1)]
    public void A_start_with_the_recommended_gun_counts_for_its_daily_quest(int second, int counted)
    {
        var quest = new DailyQuestData
        {
            questType = DailyQuestType.Recommend,
            status = DailyQuestStatus.NEW,
            counterObjective = 9,
        };
        Game.userData.dailyQuestData.Add(quest);
        Game.userData.equipedItems = new() { [0] = 2, [1] = second };
        // The suggestion always equals the second slot. In the first row both are -1, so a bare
        // comparison of the two would count an empty slot as a match.
        Game.dailyQuestManager.SuggestGunID = second;
        Loadout.EnterBattle();
        Assert.Equal(counted, quest.curCounter);
    }

    /// <summary>
    /// A count of -1 becomes 1 on the first start. After 10 hours a count of 2 goes on to 3, and
    /// after 25 hours it begins again at 1.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, 1)]
    [InlineData(2, 10, 3)]
    [InlineData(2, 25, 1)]
    public void Endless_starts_are_counted_by_the_hours_between_them(int before, int hours, int after)
    {
        Game.missiontype = MissionType.Endless;
        (Game.battleEndlessPlayedPerDay, Game.battleEndlessLasttime) = (before, Clock.Now.AddHours(-hours));
        Loadout.EnterBattle();
        // A repeated start adds nothing: the total stays at 1, and the second row ends at 3 and
        // not at 4.
        Loadout.EnterBattle();
        Assert.Equal((after, 1), (Preferences.GetInt("PlayEndlessPerDayCounter"), Game.trk_totalEndlessPlayedCounter));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_trial_that_runs_out_after_the_choice_is_neither_used_nor_given_back(bool starts)
    {
        // The last two arguments come out as five minutes and one day in the text checked below.
        Game.AddBoostItemTrial(Cash, 1, 0, 5, 1);
        Loadout.ShowMe();
        Assert.Contains("1d 00:05:00", Texts());
        Assert.Contains(Cash, Chosen);
        // One tick in the past is enough to end the trial while it is still chosen. With starts
        // set, no frame passes before the click on play, so the start has to notice the end
        // itself; otherwise the open screen notices it as time goes on.
        Game.userData.inventoryBoostItemTrialTime[(int)Cash] = Clock.Now.Ticks - 1;
        if (starts)
        {
            Loadout.OnPlayClick();
        }
        else
        {
            Run.StepFor(0.1f);
        }

        Assert.Equal([NoReload], Chosen);
        Loadout.Close();
        // Closing gives back what is chosen, so an ended trial must have left the choice by then,
        // or it would return to the stock.
        Assert.False(Game.CheckHaveBoostItems(Cash));
    }

    [Theory]
    [InlineData(16, true)]
    [InlineData(12, false)]
    public void The_boost_that_was_bought_for_the_clicked_card_is_chosen(int bought, bool isChosen)
    {
        Loadout.ShowMe();
        Click("BoostDoubleFatalRate");
        // The stock grows in both rows, so having the boost is not enough: the number passed to
        // AutoUseBoost decides whether the clicked card is chosen.
        Game.AddBoostItems(BoostItems.DoubleFatalRate, 5, invi: true);
        Loadout.AutoUseBoost(bought);
        Assert.Equal(isChosen, Game.IsBoostChosen(BoostItems.DoubleFatalRate));
    }

    [Fact]
    public void A_torn_vest_is_mended_and_then_made_better()
    {
        Assert.Empty(Game.userData.armor);
        // Reaching this level is what hands out the vest; the profile had none before.
        Game.level = DataPlayerDefault.Default_LevelGetArmor;
        InfoArmor vest = Assert.Single(Game.userData.armor).Value;
        int whole = vest.durability;
        vest.durability = whole - 3;
        Loadout.ShowMe();
        // Repair is priced by the missing point, so three points cost exactly this sum and leave
        // nothing for the upgrade asked for next.
        Game.gameMoney = 3 * DataPlayerDefault.GOLD_REPAIR_ARMOR;
        Loadout.Object.Below("BtnRepair")!.Send("OnClick");
        VMessageBox.instance.OnBtnYes();
        Assert.Equal((whole, 0), (vest.durability, Game.gameMoney));

        // A price that is out of reach is only told of when it is asked for.
        SceneObject better = Loadout.Object.Below("BtnUpgradeArmor")!;
        Assert.Equal((true, false), (better.ActiveInScene, GuiManager.instance.DialogNotEnough.IsOpen));
        better.Send("OnClick");
        Assert.True(GuiManager.instance.DialogNotEnough.IsOpen);
        GuiManager.instance.DialogNotEnough.Close();

        // A whole vest leaves nothing to repair, so the button is switched off.
        Assert.False(Loadout.Object.Below("BtnRepair")!.Get<Button>()!.IsInteractable);
        Game.gameMoney = Game.GetCurArmorPriceUpgrade(out _);
        Run.StepFor(1f);
        better.Send("OnClick");
        // The action is kept so that it can be run twice, like a double click on yes. Only one
        // level may come of it, and the money must stop at zero.
        Action yes = VMessageBox.instance.YesAction!;
        yes();
        yes();
        Assert.Equal((2, 0, true), (vest.level, Game.gameMoney, vest.durability > whole));
        Assert.Contains("LV.2", Texts());
    }

    [Theory]
    [InlineData(-1, -1, -1, false)]
    [InlineData(2, -1, 2, false)]
    [InlineData(2, 14, 14, true)]
    public void The_stronger_gun_is_held_against_the_suggested_one(int first, int second, int best, bool isEnough)
    {
        Game.missiontype = MissionType.Normal;
        Game.userData.equipedItems = new() { [0] = first, [1] = second };
        // Tuple parts are evaluated from left to right, so the call has set gun before it is read.
        // Without any gun the answer is -1 and false; with 2 and 14 it is 14, the stronger.
        Assert.Equal((isEnough, best), (BattleEquip.HaveEnoughPowerForBattle(out int gun), gun));
    }
}
