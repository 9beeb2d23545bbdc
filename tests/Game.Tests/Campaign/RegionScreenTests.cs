/*
 * Plays the campaign's region screen through the running game, from the map with its quick-play
 * button to battle, locker, special-ops intro and back. The constructor brings the game to the
 * map. A test then writes progress, guns or mission requirements straight into the shared save and
 * config objects, and opens the screen so that it reads them. Click presses what a player could
 * reach, run lets game time pass, and Until waits for a state. The checks read the same
 * singletons, so the order of writing, opening and stepping matters throughout.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Campaign;

/// <summary>From the map to the battle, by clicks on what a player sees.</summary>
public sealed class RegionScreenTests : IDisposable
{
    /// <summary>
    /// Created by a field initializer, so it exists before the constructor body loads a scene.
    /// Dispose ends it after the test.
    /// </summary>
    private readonly Run run = new();
    private readonly ScriptedPointer pointer;

    /// <summary>
    /// xUnit builds a new instance for every test case, so each row of a theory also starts on a
    /// newly loaded map.
    /// </summary>
    public RegionScreenTests()
    {
        Scenes.Load((int)SceneID.Map);
        // The game object may not exist yet while the scene comes up, hence the null-conditional.
        // GoToMap calls into it right afterwards.
        Until(() => VSystem.instance?.goSuperMenu != null);
        GoToMap();
        pointer = ScriptedPointer.Take();
    }

    /// <summary>
    /// Looked up again on every use. After RestartGame it yields the new instance, which a
    /// reference kept from before would not.
    /// </summary>
    private static VSystem Game => VSystem.instance;

    private static RegionMap Screen => GuiManager.instance.guiRegionMapController.regionMap!;

    /// <summary>
    /// Looks at the state being headed for, not the current one, so it can be asked right after a
    /// click without waiting for the loading to begin.
    /// </summary>
    private static bool HasStarted => Game.gameNextState == GameState.GAME_STATE_LOADING_SENCE;

    /// <summary>
    /// Item ids of guns. They have to be constants because InlineData takes nothing else.
    /// </summary>
    private const int Magnum = 3,
        Minigun = 8;

    /// <summary>
    /// The config object itself and not a copy, so what a test sets here is what the screen and the
    /// battle start read. It follows curRegion: once another region is current, it is that region's
    /// mission.
    /// </summary>
    private static RegionMissionConfig FirstMission => Game.regionManager.curRegion.listMainMission[0];

    public void Dispose() => run.Dispose();

    [Fact]
    public void Quick_play_leads_to_the_next_mission_and_into_its_battle_for_its_energy_once()
    {
        Click("BtnQuickPlay");
        // Quick play opens the screen on top of the map state. Only the sub-state changes, and the
        // kind and number of the mission are already chosen.
        Assert.Equal(SubMapState.MAP_STATE_REGION, Game.subMapState);
        Assert.Equal((RegionMissionType.Main, 1), (Screen.GetCurMissionType(), Screen.GetCurMissionId()));
        IReadOnlyList<string> faults = LayoutCheck.Faults();
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        int energy = Game.GetCurAP();
        // Both clicks land before the pointer finishes, like an impatient double click. The energy
        // may still fall by just 1, so the second click must start nothing.
        Click("BtnStart", times: 2);
        Assert.Equal(energy - 1, Game.GetCurAP());
        Until(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE);
        Assert.Equal((1101, MissionType.RegionMission), (Game.curRegionBattleId, Game.missiontype));
        // The screen must be switched off itself once the battle runs, so Active is asked here and
        // not ActiveInScene, which a hidden parent would satisfy too.
        run.StepFor(3f);
        Assert.False(Screen.Object.Active);
    }

    [Fact]
    public void Worn_armour_is_repaired_before_a_mission()
    {
        Click("BtnQuickPlay");
        // Without armour there is nothing to repair, so the button must not exist. The screen is
        // closed and opened again below because it has to take in the new vest.
        Assert.Null(Find.Named("Armour"));
        Screen.Close();
        Game.userData.level = DataPlayerDefault.Default_LevelGetArmor;
        Game.AddArmor();
        InfoArmor vest = Game.userData.armor.Values.Single();
        // The full durability is noted before the vest is worn down to 0, and the cash before
        // anything is paid. Both are the yardstick of the final comparison.
        int whole = vest.durability,
            cash = Game.gameMoney = 1_000_000;
        vest.durability = 0;
        Click("BtnQuickPlay");
        // Asked while durability is still 0, because the price depends on the wear that the repair
        // is about to remove.
        int price = Game.GetCurArmorPriceRepair();
        Click("Armour");
        Click("BtnYes");
        Assert.Equal(
            (whole, cash - price, 1f),
            (vest.durability, Game.gameMoney, Screen.Object.Below("Left")!.Get<Meter>()!.Value)
        );
    }

    [Fact]
    public void Without_energy_nobody_goes()
    {
        // Spending exactly what is there leaves 0, whatever the player started with.
        Game.DecreaseAP(Game.GetCurAP());
        int gold = Game.payMoney;
        Click("BtnQuickPlay");
        Click("BtnStart");
        // The click on start must not have set a battle in motion: the next state is still the
        // map, and the offer to buy energy opens instead.
        Assert.Equal(GameState.GAME_STATE_MAP, Game.gameNextState);
        IReadOnlyList<string> faults = LayoutCheck.Faults();
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        // Who does not want to wait pays for every point, once.
        int price = GuiManager.instance.sellingAPBox.reqGolds;
        // A full refill costs 0.6 gold per point, rounded up. A maximum of 12 would give 7.2 and
        // so a price of 8.
        Assert.Equal((int)MathF.Ceiling(Game.GetMaxAP() * 0.6f), price);
        // The second click of the pair must not pay again, so gold falls by one price while energy
        // reaches its maximum.
        Click("BtnRefill", times: 2);
        Assert.Equal((Game.GetMaxAP(), gold - price), (Game.GetCurAP(), Game.payMoney));

        Game.DecreaseAP(Game.GetCurAP());
        // One gold short of the price is the closest failing case. Energy has to stay at 0, the
        // gold has to stay untouched, and the dialog about too little gold opens.
        Game.payMoney = price - 1;
        // With the energy at 0 again, the offer is opened from the energy display this time, not
        // by a refused start.
        pointer.Click(Screen.Object.Below("energy")!);
        pointer.Finish();
        Click("BtnRefill");
        Assert.Equal((0, price - 1, true), (Game.GetCurAP(), Game.payMoney, GuiManager.instance.DialogNotEnough.isOpen));
    }

    /// <summary>
    /// Three ways in which a mission cannot be built: its battle id leads to no battle, the
    /// battle's position to no place, or the battle's mission id to no waves.
    /// </summary>
    [Theory]
    [InlineData("battle")]
    [InlineData("place")]
    [InlineData("waves")]
    public void A_mission_that_lacks_something_gives_the_energy_back_and_leads_here_again(string missing)
    {
        // The error must be logged exactly once. It is announced beforehand because the start
        // below provokes it.
        TestLog.ExpectError("cannot be fought", times: 1);
        Click("BtnQuickPlay");
        // Has to be fetched before the next lines, since in the "battle" case the id that leads to
        // it is overwritten.
        BattleConfig battle = ConfigManager
            .instance.configBattleRegion(RegionMissionType.Main)
            .GetConfigByID(FirstMission.BattleId)!;
        // Each of these three lines changes its value only in its own case and otherwise assigns
        // the old one back, so just one thing is broken at a time.
        FirstMission.BattleId = missing == "battle" ? 60000 : FirstMission.BattleId;
        battle.idPosition = missing == "place" ? (byte)250 : battle.idPosition;
        battle.missionID = missing == "waves" ? 60000 : battle.missionID;
        int energy = Game.GetCurAP();
        Click("BtnStart");
        Game.regionManager.curRegion.curMissionType = RegionMissionType.Farm; // What was left must not lend its kind to what comes next.
        // Right after the click the game may still count as being on the map, so waiting for
        // IsOnMap alone could end at once. Passing through the loading of the map first proves
        // that the way back was taken.
        Until(() => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP);
        Until(IsOnMap);
        run.StepFor(3f);
        // Energy was noted before the start, so equality means that the cost was returned in full,
        // neither kept nor paid back twice.
        Assert.Equal(energy, Game.GetCurAP());
        Assert.True(Screen.Object.ActiveInScene);
        // The kind was set to Farm above, so Main here shows that the return restores the mission
        // that failed.
        Assert.Equal(RegionMissionType.Main, Game.regionManager.curRegion.curMissionType);
        Assert.Equal((SubMapState.MAP_STATE_REGION, true), (Game.subMapState, VMessageBox.instance.isMessageBoxShowing));
    }

    /// <summary>A rifle of damage 17 is in hand; ammunition adds 2, a barrel 1 for less money.</summary>
    [Theory]
    [InlineData("none", "17|18", Advice.WarningPower_CanUpgrade, GunPartType.Barrel, "BtnStart")]
    [InlineData("none", "17|19", Advice.WarningPower_CanUpgrade, GunPartType.Ammo, "BtnStart")]
    [InlineData("none", "18|19", Advice.RestrictPower, GunPartType.Barrel, "")]
    [InlineData("none", "10|900", Advice.WarningPower, GunPartType.Barrel, "BtnStart")]
    [InlineData("none", "800|900", Advice.RestrictGun, GunPartType.Barrel, "")]
    [InlineData("Shotgun", "none", Advice.RestrictGun_HaveBetterGun, GunPartType.Ammo, "BtnEquip")]
    public void A_weak_gun_is_held_back_with_the_right_advice(
        string kind,
        string damage,
        Advice advice,
        GunPartType part,
        string button
    )
    {
        // The starting guns go, so that the advice can choose only between the two guns unlocked
        // here. The rifle is worn and the other lies ready as the possible better gun.
        Game.userData.inventory.Clear();
        Game.userData.guns.Clear();
        Game.UnlockGunByEvent(GUNID.MP5);
        Game.UnlockGunByEvent("M3S90");
        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, GUNID.MP5);
        // The damage text reads needed|advised. With 17 in hand, "17|18" meets the needed figure
        // and lacks 1, which the cheaper barrel supplies. "17|19" lacks 2, so ammunition is the
        // part. "18|19" misses the needed figure itself, and the barrel reaches it.
        FirstMission.GunRequired = kind;
        FirstMission.DamageRequired = damage;

        Click("BtnQuickPlay");
        Click("BtnStart");
        BattleRequireWarning warning = Screen.battleRequireWarning;
        Assert.Equal(GameState.GAME_STATE_MAP, Game.gameNextState);
        Assert.Equal((advice, part), (warning.Advice, warning.GetBestPartToUpgrade(GUNID.MP5)));
        // The warning lets the player go anyway only where the needed figure is met, as in
        // "10|900". Below it, as in "800|900", the start button is hidden.
        Assert.Equal(button == "BtnStart", warning.Object.Child("Frame/BtnStart")!.Active);
        if (button != "")
        {
            // Taken by its path inside the warning, because the screen behind has a button named
            // BtnStart as well and a search by name could return that one.
            pointer.Click(warning.Object.Child($"Frame/{button}")!);
            pointer.Finish();
            Assert.False(warning.Object.Active);
            Assert.Equal(button == "BtnStart", Game.gameNextState == GameState.GAME_STATE_LOADING_SENCE);
            // Equipping the better gun clears the requirement. Starting anyway does not: the gun
            // is still too weak for the advised figure.
            Assert.Equal(button == "BtnEquip", Screen.CheckRequirementForStartBattle());
        }
    }

    /// <summary>Of a gun that no mission asks for by its kind nobody knows whether it wins.</summary>
    [Theory]
    [InlineData("none", GUNID.MP5, false)]
    [InlineData("Shotgun", 9, true)]
    public void The_locker_recommends_a_gun_only_where_the_mission_asks_for_a_kind(string kind, int shown, bool isRecommended)
    {
        // With the MP5 as the sole gun, no other owned gun can be picked. For "none" the locker
        // must therefore show the MP5 without a recommendation, and for "Shotgun" item 9 with one.
        Game.userData.inventory.Clear();
        Game.userData.guns.Clear();
        Game.UnlockGunByEvent(GUNID.MP5);
        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, GUNID.MP5);
        (FirstMission.GunRequired, FirstMission.DamageRequired) = (kind, "800|900");
        Click("BtnQuickPlay");
        Click("BtnStart");
        // Calls the handler of the shop button directly, so the locker opens out of the warning
        // with the mission's requirements still in force.
        Screen.battleRequireWarning.OnShopClick();
        ControlShop locker = GuiManager.instance.controlShop;
        Assert.Equal((shown, isRecommended), (locker.ctrItmShopLastClick!.itemConfig.idItem, locker.showRecommendGunText));
    }

    /// <summary>The gun is weak, and the player goes all the same: as from the start button, it costs energy, and new special ops are introduced.</summary>
    [Theory]
    [InlineData(RegionMissionType.Main, true)]
    [InlineData(RegionMissionType.Main, false)]
    [InlineData(RegionMissionType.Special, true)]
    public void Going_anyway_is_the_road_of_every_start(RegionMissionType kind, bool hasEnergy)
    {
        // The figures "10|900" are met at the lower end and missed at the upper, so the warning
        // appears and offers its own start button.
        Region region = Game.regionManager.curRegion;
        RegionMissionConfig mission = region.Find(1, kind)!;
        (mission.GunRequired, mission.DamageRequired) = ("none", "10|900");
        Click("BtnQuickPlay");
        Screen.ChangeMissionType(kind, true, true);
        Click("BtnStart");
        // Energy is taken away only after the warning is open. That shows whether its start button
        // checks the energy itself or relies on a check made earlier.
        Game.DecreaseAP(hasEnergy ? 0 : Game.GetCurAP());
        pointer.Click(Screen.battleRequireWarning.Object.Child("Frame/BtnStart")!);
        pointer.Finish();
        GuiManager gui = GuiManager.instance;
        bool isIntroduced = kind == RegionMissionType.Special;
        // Without energy the offer to buy some must open, and for a new special mission the intro,
        // just as from the normal start button.
        Assert.Equal((!hasEnergy, isIntroduced), (gui.sellingAPBox.IsOpen, gui.specOpsIntro.IsOpen));
        if (isIntroduced)
        {
            // The intro has to play for a while before Enter leads on. Until then the special
            // mission has not started, so HasStarted is checked after this block.
            run.StepFor(5f);
            pointer.Tap(Key.Enter);
            pointer.Finish();
        }

        // The flag for a start despite the warning may be set only when the battle really begins.
        // Without energy both values stay false.
        Assert.Equal((hasEnergy, hasEnergy), (HasStarted, Game.isStartBattleWithWarning));
    }

    /// <summary>A kind without anything new is left alone; supply runs always pay.</summary>
    [Theory]
    [InlineData(3, 1, RegionMissionType.Main)]
    [InlineData(3, 2, RegionMissionType.Special)] // Who has begun them goes on with them.
    [InlineData(7, 1, RegionMissionType.Main)] // Nobody is led away from the story to something that he does not know.
    [InlineData(31, 1, RegionMissionType.Special)]
    [InlineData(31, 5, RegionMissionType.Special)]
    [InlineData(9, 6, RegionMissionType.Main)]
    [InlineData(31, 6, RegionMissionType.Farm)]
    public void What_is_suggested_can_still_be_won(int main, int special, RegionMissionType kind)
    {
        // The two numbers name the next mission to win. With 30 main and 5 special missions in the
        // region, 31 and 6 mean that all are won, so (31, 6) leaves only supply runs.
        Region region = Game.regionManager.curRegion;
        (region.storeData.curmainmisson, region.storeData.curspecialmission) = (main, special);
        // Requirements are removed so that the gun in hand plays no part and the suggestion
        // follows from progress alone.
        foreach (RegionMissionConfig mission in region.listMainMission.Concat(region.listSpecialMission))
        {
            mission.GunRequired = mission.DamageRequired = "none";
        }

        // The map was drawn before the progress was changed, so its quick-play button has to be
        // brought up to date before its text is read.
        GuiManager.instance.bigMap.Refresh();
        string next = kind switch
        {
            RegionMissionType.Main => $"Old Quay · Mission {main}",
            RegionMissionType.Special => "Special ops",
            _ => "Supply run",
        };
        Assert.Equal(next, Find.Named("BtnQuickPlay")!.Below("Where")!.Get<Label>()!.Text);
        Click("BtnQuickPlay");
        Assert.Equal(kind, Screen.GetCurMissionType());
        // The badge marks special ops that have not been begun, that is, while the next one is
        // still number 1.
        Assert.Equal(special == 1, Screen.GetIcon(RegionMissionType.Special)!.Child("Badge")!.Active);
    }

    /// <summary>
    /// Quick play opens on a main mission, and the player switches to supply runs. Coming back from
    /// the locker must show that choice and not suggest afresh.
    /// </summary>
    [Fact]
    public void A_chosen_kind_of_mission_outlasts_a_visit_to_the_locker()
    {
        Click("BtnQuickPlay");
        Assert.Equal(RegionMissionType.Main, Screen.GetCurMissionType());
        Click("IconFarm");
        Click("Gun");
        run.StepFor(1f);
        Click("BtnBack");
        run.StepFor(1f);
        Assert.Equal((true, RegionMissionType.Farm), (Screen.Object.ActiveInScene, Screen.GetCurMissionType()));
    }

    /// <summary>Refused, to the locker, the part that is marked there, and back to a mission that lets him go.</summary>
    [Fact]
    public void The_advice_is_followed_and_opens_the_mission()
    {
        // Writes the same id into the slot and into the local, so the gun examined below is the
        // one in hand.
        int gun = Game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1] = GUNID.M1911;
        // Both figures lie one above the gun's damage: a gun of 38 would face "39|39". The start
        // is refused, yet a single upgrade is enough to open it.
        int wanted = Game.GetOwnedGunConfigById(gun)!.damage + 1;
        FirstMission.DamageRequired = $"{wanted}|{wanted}";
        Game.gameMoney = 5000;
        Click("BtnQuickPlay");
        Click("BtnStart");
        Assert.Equal(Advice.RestrictPower, Screen.battleRequireWarning.Advice);
        Click("BtnUpgrade");
        run.StepFor(1f);
        Click("upgradeCashBtn");
        Click("BtnYes");
        run.StepFor(3f);
        // The sum over all parts is 1, so exactly one level was bought, whichever part was marked.
        Assert.Equal(1, Game.userData.guns[gun].part_levels.Sum());
        Click("BtnBack");
        run.StepFor(1f);
        Assert.True(Screen.Object.ActiveInScene);
        // The same button that was refused above now leads to loading, without any further warning
        // in between.
        Click("BtnStart");
        Assert.Equal(GameState.GAME_STATE_LOADING_SENCE, Game.gameNextState);
    }

    [Fact]
    public void After_thirty_battles_a_gun_is_fully_upgraded_and_the_special_ops_are_pointed_at()
    {
        Game.UnlockGunByEvent(GUNID.MP5);
        Region region = Game.regionManager.curRegion;
        // Puts the player in the last of the thirty main missions, with progress and current
        // mission agreeing, so that finishing it completes the row.
        region.storeData.curmainmisson = region.curMissionId = 30;
        region.FinishCurMission();

        // The game may be closed on the result: the gift is saved with the win.
        Game.SaveGame();
        // Six fives stand for the six parts of the gun. The bar put in front lets the pattern
        // match even when this gun is the first entry of the saved text.
        Assert.Contains($"|{GUNID.MP5}|5|5|5|5|5|5|", "|" + Preferences.GetText("gunstore"));
        // Another gun is put in hand so that the later check can tell whether the dialog changed
        // it.
        Game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1] = GUNID.M1911;

        Click("BtnQuickPlay");
        // Moves away from the suggested kind, so that choosing the special ops further down is a
        // real change.
        Screen.ChangeMissionType(RegionMissionType.Farm, false, false);
        run.StepFor(1f);
        // The dialog takes two clicks to pass. Reading it must not swap the player's gun for the
        // gift.
        Click("BtnDialog", times: 2);
        Assert.Equal(GUNID.M1911, Game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1]);
        pointer.Click(Screen.GetIcon(RegionMissionType.Special)!); // What points at it hands the click on.
        pointer.Finish();
        Assert.Equal(RegionMissionType.Special, Screen.GetCurMissionType());
        Assert.False(GuiManager.instance.highlightNode.Object.Active);
    }

    /// <summary>
    /// With 13 as the next main mission the icon for the mission of the day can be clicked.
    /// </summary>
    [Fact]
    public void The_mission_of_the_day_is_played_with_its_lent_gun()
    {
        Game.regionManager.curRegion.storeData.curmainmisson = 13;
        Click("BtnQuickPlay");
        Click("IconTrial");
        int gun = Game.guntrainManager.GetCurTrialGunId();
        // The player must not own the gun, otherwise finding it in hand during the battle would
        // prove nothing about the loan.
        Assert.False(Game.CheckHaveGun(gun));
        Click("BtnStart");
        Click("BtnPlayTrial");
        Until(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE);
        Assert.Equal(gun, (int)Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1)!.idItem);
    }

    /// <summary>
    /// The rows cover a win inside a region (3 leads to the next mission on page 1), the last win
    /// of a region (5 leads to page 2), and the last win of region 6, after which nothing follows.
    /// Each is repeated with a restart between the win and the map.
    /// </summary>
    [Theory]
    [InlineData(1, 3, "Three Doors", 1)]
    [InlineData(1, 5, "Dead Weight", 2)]
    [InlineData(6, 5, null, 6)]
    [InlineData(1, 3, "Three Doors", 1, true)]
    [InlineData(1, 5, "Dead Weight", 2, true)]
    [InlineData(6, 5, null, 6, true)]
    public void A_new_special_mission_is_introduced_and_its_win_leads_on_also_when_the_game_was_closed_in_between(
        int region,
        int mission,
        string? next,
        int page,
        bool isClosed = false
    )
    {
        RegionManager campaign = Game.regionManager;
        // Regions open one after another, so those before the wanted one are cleaned until it is
        // the active one.
        while (campaign.curActiveRegion < region)
        {
            campaign.CheatCleanCurRegion();
        }

        campaign.curRegion.storeData.curspecialmission = mission;
        Click("BtnQuickPlay");
        SpecOpsIntro intro = GuiManager.instance.specOpsIntro;
        intro.ShowIntroSpecOps(region, mission);
        Assert.Equal(SubMapState.MAP_STATE_SPECOPS_INTRO, Game.subMapState);
        // List places are 310 apart, and the list opens one place short of the mission: mission 3
        // starts at -310. After the slide it rests at -620 + 75 = -545.
        Assert.Equal((2 - mission) * 310f, intro.Object.Below("List")!.LocalPosition.X);
        run.StepFor(2.5f);
        Assert.Equal((1 - mission) * 310f + 75f, intro.Object.Below("List")!.LocalPosition.X);
        // Intro and screen are closed before the win is recorded, so that entering the region
        // afterwards has to open the outcome by itself.
        intro.Hide();
        Screen.Hide();

        (campaign.curRegion.curMissionType, campaign.curRegion.curMissionId) = (RegionMissionType.Special, mission);
        campaign.curRegion.FinishCurMission();
        if (isClosed)
        {
            // The old instance is kept for comparison only. Waiting for a different one that has
            // left its logo behind ensures that what follows runs in the reloaded game.
            VSystem before = Game;
            Game.SaveGameLocal(forceSave: true);
            Game.RestartGame();
            Until(() => Game != before && Game is { isGameLogoShowing: false });
            GoToMap();
        }

        GuiManager.instance.bigMap.EnterRegion();
        // Fetched again, because after a restart the intro obtained earlier belongs to the game
        // that was closed.
        intro = GuiManager.instance.specOpsIntro;
        Assert.True(intro.Object.Below("Done")!.ActiveInScene);
        // The outcome text has its own id per mission: region 1, mission 3 gives 201083, and
        // region 6, mission 5 gives 206085.
        Assert.Equal(VUtil.GetString(200080 + region * 1000 + mission), intro.Part<Label>("Outcome/Text").Text);
        run.StepFor(5f);
        // After missions 1 to 4 the outcome stays in view. After the fifth it makes way for the
        // closing dialog of the region.
        Assert.Equal(mission < 5, intro.Object.Below("Outcome")!.ActiveInScene);
        if (mission == 5)
        {
            Assert.Equal(VUtil.GetString(next == null ? 10314 : 10313), intro.Part<Label>("Dialog/Text").Text);
            Assert.Contains(next == null ? "The ship is in." : "The quay has light", intro.Part<Label>("Dialog/Ending").Text);
            if (next != null)
            {
                // The end of a region needs one more click to get from its dialog to the first
                // mission of the next region.
                Click("BtnNextSpecOps");
                run.StepFor(5.5f);
            }
        }

        if (next != null)
        {
            Assert.Equal(next, intro.Part<Label>("Info/Name").Text);
            // The ticks count the wins of the region that is shown: 3 after mission 3, but 5 % 5 =
            // 0 after the fifth, because the next region is in view by then.
            Assert.Equal(
                mission % 5,
                Enumerable.Range(1, 5).Count(slot => intro.Object.Below($"Slot{slot}")!.Child("Check")!.Active)
            );
        }

        // The visible sentences are noted before the intro closes. None of them may be readable
        // afterwards, which would mean that a piece of it was left on the screen.
        string[] told = Sentences();
        Click("BtnNextSpecOps");
        Assert.Empty(told.Intersect(Sentences()));

        Assert.Equal((false, page, SubMapState.MAP_STATE_REGION), (intro.IsOpen, RegionMap.curRegionId, Game.subMapState));
        // Opening the region once more must not tell of the same win a second time.
        GuiManager.instance.bigMap.QuickPlay();
        Assert.False(intro.IsOpen);

        // Collects visible labels that end in a full stop, which passes over titles, names and
        // button captions that may rightly appear on both sides.
        static string[] Sentences() =>
            [
                .. Find.All<Label>()
                    .Where(label => label.Object.ActiveInScene && label.Text.EndsWith('.'))
                    .Select(label => label.Text),
            ];
    }

    /// <summary>
    /// In both rows mission 1 is started. With 1 as the next mission it is still new and gets its
    /// intro. With 2 it has been won and starts at once.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Only_a_special_mission_not_yet_won_starts_through_its_intro(int next, bool introduced)
    {
        Region region = Game.regionManager.curRegion;
        region.storeData.curspecialmission = next;
        region.listSpecialMission[0].DamageRequired = region.listSpecialMission[0].GunRequired = "none";
        Click("BtnQuickPlay");
        Click("IconSpecial");
        // With 2 as the next mission this steps back to the first. With 1 there is nothing before
        // it, and the screen must stay where it is.
        Screen.PrevMission();
        int energy = Game.GetCurAP();
        Click("BtnStart");
        // While the intro runs nothing has been paid. The energy goes only when the battle starts,
        // which the last check confirms for both rows.
        Assert.Equal((introduced, introduced), (GuiManager.instance.specOpsIntro.IsOpen, Game.GetCurAP() == energy));
        if (introduced)
        {
            run.StepFor(5f);
            Click("BtnNextSpecOps");
        }

        Assert.Equal(region.listSpecialMission[0].BattleId, Game.curRegionBattleId);
        Assert.Equal(energy - region.listSpecialMission[0].Energy, Game.GetCurAP());
    }

    [Fact]
    public void An_icon_waits_until_the_tutorial_unlocks_it()
    {
        // Progress of 9 would be far enough, but the unlock data decides: with this value neither
        // supply runs nor special ops have an icon.
        Game.userData.curDataUnlockObj = (long)UnlockManager.UNLOCKINDEX._UNLOCK_TUTORIAL_FRIST_STORY;
        Game.regionManager.curRegion.storeData.curmainmisson = 9;
        Click("BtnQuickPlay");
        Assert.Equal(
            (null, null, RegionMissionType.Main),
            (Screen.GetIcon(RegionMissionType.Farm), Screen.GetIcon(RegionMissionType.Special), Screen.GetCurMissionType())
        );
        // The screen stays open during the unlocking, so the icon has to appear there without it
        // being opened again.
        UnlockManager.instance.ActiveUnlockObj((int)UnlockManager.UNLOCKINDEX.RG_FARM_MISSION);
        Assert.NotNull(Screen.GetIcon(RegionMissionType.Farm));
    }

    [Fact]
    public void Each_page_says_what_opens_the_next_region_and_what_is_left()
    {
        Click("BtnQuickPlay");
        // From here on curRegion is the second region. The next line therefore sets progress
        // there, while the first region is reached through the stored data.
        Game.regionManager.CheatCleanCurRegion();
        Game.regionManager.curRegion.storeData.curspecialmission = 3;
        RegionStoreData first = Game.userData.regionStoreDatas[0];
        // The number is the next mission, so missions 3 to 30 remain: 30 - 3 + 1 = 28. With 31
        // none remains and the hint changes.
        first.curmainmisson = 3;
        Assert.Equal("Main missions left here: 28. They pay cash and raise your rank.", TextOn(1, "RegionHint"));
        GuiManager.instance.bigMap.Refresh();
        Assert.Equal("Mission 3 of 30", Find.Named("Region1")!.Below("Note")!.Get<Label>()!.Text);
        first.curmainmisson = 31;
        Assert.Equal("The next region is open. Take care out there.", TextOn(1, "RegionHint"));
        Assert.Equal("Special ops open the next region. Main missions earn you the gun for them.", TextOn(2, "RegionHint"));
        // A locked page counts the special ops of the region before it. The next one there is
        // number 3, so 2 of 5 are won.
        Assert.Equal("Saltmarket · Special ops 2 / 5", TextOn(3, "LockCount"));
        Assert.Equal("The Fen · Special ops 0 / 5", TextOn(4, "LockCount"));
        Game.regionManager.UnlockAllRegion();
        // Even with all regions open the last page has nothing to point to once its main missions
        // are won, so its hint is empty.
        Game.userData.regionStoreDatas[5].curmainmisson = 31;
        Assert.Equal("", TextOn(6, "RegionHint"));

        static string TextOn(int page, string label)
        {
            // The label is read with no time in between, so the page has to be complete as soon as
            // this call returns.
            Screen.ChangeRegion(page, true);
            return Screen.Object.Below(label)!.Get<Label>()!.Text;
        }
    }

    [Fact]
    public void No_download_is_told_of_that_nobody_has_asked_for()
    {
        Click("BtnQuickPlay");
        // Time is allowed to pass on both pages, so a notice that came up late would be found as
        // well.
        run.StepFor(1f);
        Assert.Null(Find.Named("PvpDownload"));
        Game.regionManager.CheatCleanCurRegion();
        Screen.ChangeRegion(2, true);
        run.StepFor(1f);
        Assert.Null(Find.Named("PvpDownload"));
    }

    [Theory]
    [InlineData(TutorialManager.STORIES.FARM_MISSION, 201, 3, "After mission 3, supply runs open.")]
    [InlineData(TutorialManager.STORIES.FARM_MISSION, 222, 4, "Special ops open after your next win, if your gun has 19 damage.")]
    [InlineData(TutorialManager.STORIES.FARM_MISSION, 223, 4, "Special ops open when your gun reaches 19 damage.")]
    [InlineData(TutorialManager.STORIES.SPPECIAL_MISSION, 101, 1, "Special ops open when your gun reaches 19 damage.")]
    public void Before_the_special_missions_open_the_page_says_what_opens_them(
        TutorialManager.STORIES next,
        int step,
        int mission,
        string hint
    )
    {
        Game.regionManager.curRegion.storeData.curmainmisson = mission;
        Game.userData.curDataUnlockObj = 0;
        // Sets a starting step for the special story. The next line then places the story named by
        // the row, which in the last row is this same one at the same step.
        Game.userData.curStepStories[(int)TutorialManager.STORIES.SPPECIAL_MISSION] = 101;
        Game.userData.curStepStories[(int)next] = step;
        Click("BtnQuickPlay");
        // The label is kept and read again after the unlocking, so the hint must be rewritten in
        // place while the page is open.
        Label label = Screen.Object.Below("RegionHint")!.Get<Label>()!;
        Assert.StartsWith(hint, label.Text);
        Game.userData.curStepStories[(int)TutorialManager.STORIES.FARM_MISSION] = -1;
        UnlockManager.instance.ActiveUnlockObj((int)UnlockManager.UNLOCKINDEX.RG_SPEC_OPS);
        Assert.StartsWith("Special ops open the next region.", label.Text);
    }

    [Theory]
    [InlineData(4, "25%")]
    [InlineData(0, "0%")]
    public void A_mission_won_before_says_how_much_of_its_cash_the_server_leaves(int divisor, string share)
    {
        // With 2 as the next mission the first is already won, and stepping back to it brings up
        // the note about the reduced cash.
        Game.regionManager.curRegion.storeData.curmainmisson = 2;
        Click("BtnQuickPlay");
        // Set before stepping back, because that is when the text is made. A divisor of 4 leaves
        // 100 / 4 = 25 percent, and 0 must read as 0 percent instead of failing as a division.
        ServerConfigManager.instance.divCash = divisor;
        Screen.PrevMission();
        // The spaces around the share keep "0%" from being found inside a larger number such as
        // 50%.
        Assert.Contains($" {share} ", Screen.Object.Below("MissionComplete")!.Child("Text")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Only_a_developer_can_clean_a_region()
    {
        Click("BtnQuickPlay");
        Assert.Null(Find.Named("BtnCleanRegion"));
        // Switched on while the screen is open, which must pick it up within the time stepped
        // here.
        Game.isUseCheat = true;
        run.StepFor(1.5f);
        Click("BtnCleanRegion");
        Click("BtnYes");
        // The cleaned region opens the second one, and the page shown has to follow to it.
        Assert.Equal((2, 2), (Game.regionManager.curActiveRegion, RegionMap.curRegionId));
    }

    [Fact]
    public void A_gun_whose_model_cannot_be_had_costs_no_energy()
    {
        ItemConfig gun = ConfigManager.instance.configItem.GetConfigByID(GUNID.M1911)!;
        // Names that lead to no model are written into the config of the pistol before the start,
        // so loading it has to fail.
        gun.animName = gun.prefabName = "Elsewhere";
        int energy = Game.GetCurAP();
        Click("BtnQuickPlay");
        Click("BtnStart");
        // The failure is reported some time after the click, so the energy is compared only once
        // the message shows.
        Until(() => VMessageBox.instance.isMessageBoxShowing);
        Assert.Equal((energy, GameState.GAME_STATE_MAP), (Game.GetCurAP(), Game.gameNextState));
    }

    /// <summary>
    /// Compares the day on which the mission was made with today. Made yesterday (-1) it ends. Made
    /// today, or on a day still to come as after a clock was set back, it stays.
    /// </summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(400, true)]
    public void Only_a_later_day_ends_the_mission_of_the_day(int madeInDays, bool stays)
    {
        Game.guntrainManager.CreateForToday();
        Game.userData.DateTriggerMission = Clock.Now.AddDays(madeInDays).Ticks;
        Game.guntrainManager.CheckRefreshMissionByNewDay();
        Assert.Equal(stays, Game.userData.HaveTrialMissionInDay == 1);
    }

    [Fact]
    public void The_next_mission_of_the_day_belongs_to_the_next_day()
    {
        Game.regionManager.curRegion.storeData.curmainmisson = 13;
        Game.guntrainManager.CreateForToday();
        Game.userData.MissionTrialId = 0; // Won.
        Click("BtnQuickPlay");
        Click("IconTrial");
        Assert.Equal("", Find.Named("MissionTitle")!.Get<Label>()!.Text); // It is fought nowhere.
        DateTime tomorrow = Clock.Now.Date.AddDays(1);
        // The first call covers the wait until two seconds before midnight, and the second runs
        // three seconds across it, so the change of day happens while the screen is being updated.
        run.Step((float)(tomorrow - Clock.Now).TotalSeconds - 2f);
        run.StepFor(3f);
        Assert.NotEqual(0, Game.userData.MissionTrialId);
        Assert.Equal(tomorrow, new DateTime(Game.userData.DateTriggerMission).Date);
    }

    /// <summary>What the player has before him can be played. When he leaves it, the next day's comes.</summary>
    [Theory]
    [InlineData("IconTrial", "BtnStart BtnPlayTrial")]
    [InlineData("IconTrial BtnStart", "BtnPlayTrial")]
    [InlineData("IconTrial BtnStart BtnPlayTrial", "")]
    [InlineData("PointTrial", "BtnStartMission")]
    [InlineData("PointTrial BtnStartMission", "")]
    [InlineData("IconTrial", "IconMain", false)]
    [InlineData("Escape BtnQuickPlay IconTrial", "IconMain", false)]
    [InlineData("IconTrial BtnStart", "Escape Escape", false)]
    [InlineData("PointTrial", "Escape", false)]
    [InlineData("", "IconTrial", false)]
    public void The_mission_of_the_day_outlasts_midnight_while_it_is_on_the_screen(
        string before,
        string after,
        bool isPlayed = true
    )
    {
        // The steps in before are taken on the first day and those in after past midnight. The
        // last argument says whether the battle reached is still the first day's mission.
        Game.regionManager.curRegion.storeData.curmainmisson = 13;
        Click("BtnQuickPlay");
        // PointTrial is a point on the map, so the screen opened by quick play has to be left
        // before it can be clicked.
        if (before.StartsWith("Point", StringComparison.Ordinal))
        {
            Go("Escape");
        }

        run.StepFor(1.5f);
        Go(before);
        // Read after the first steps, since this is the mission that the player has before him
        // when the day ends.
        int todays = Game.userData.MissionTrialId;
        DateTime midnight = Clock.Now.Date.AddDays(1);
        run.Step((float)(midnight - Clock.Now).TotalSeconds - 2f);
        run.StepFor(4f);
        Go(after);
        Until(() => Game.gameCurState == (isPlayed ? GameState.GAME_STATE_ACTION_PHRASE : GameState.GAME_STATE_MAP));
        run.StepFor(0.5f);
        Assert.NotEqual(0, todays);
        // Played means that the id is unchanged. Left means that the next day's mission has taken
        // its place, with a different id. In both cases a mission of the day exists.
        Assert.Equal((isPlayed, 1), (Game.userData.MissionTrialId == todays, Game.userData.HaveTrialMissionInDay));
        // The icon need not be there. Where it is, its caption must name the gun of the mission
        // that now counts and not of the one before.
        if (Screen.GetIcon(RegionMissionType.Trial) is { } icon)
        {
            ItemConfig gun = ConfigManager.instance.configItem.GetConfigByID(Game.userData.MissionTrialId)!;
            Assert.Equal(VUtil.GetString(gun.idName), icon.Child("IconTime")!.Get<Label>()!.Text);
        }

        // Walks a list separated by spaces: Escape is a key, any other word the name of something
        // to click. "Escape BtnQuickPlay IconTrial" is one key and two clicks. An empty list does
        // nothing.
        void Go(string way)
        {
            foreach (string step in way.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (step == "Escape")
                {
                    pointer.Tap(Key.Escape);
                    pointer.Finish();
                    run.StepFor(0.5f);
                }
                else
                {
                    Click(step);
                }
            }
        }
    }

    [Fact]
    public void A_region_without_a_trial_row_offers_no_mission_of_the_day()
    {
        // Takes the rows out of the config before the screen is opened, while the progress alone
        // would be enough for the icon.
        ConfigManager.instance.configRegionMission.records.RemoveAll(row => row.Kind == RegionMissionType.Trial);
        Game.regionManager.curRegion.storeData.curmainmisson = 13;
        Click("BtnQuickPlay");
        // Comparing with true lets both outcomes pass: no icon at all, or one that is switched
        // off.
        Assert.NotEqual(true, Screen.GetIcon(RegionMissionType.Trial)?.Active);
        Screen.ChangeMissionType(RegionMissionType.Trial, true, true);
        Assert.NotEqual(RegionMissionType.Trial, Screen.GetCurMissionType());
    }

    /// <summary>All supply runs are won, so chance draws the next. One of them asks for a rifle, the others for a shotgun.</summary>
    [Fact]
    public void A_supply_run_suits_the_gun_in_hand()
    {
        Region region = Game.regionManager.curRegion;
        // Only the last supply run will ask for a rifle. One past it as progress means that all
        // are won, which is when chance takes over.
        int last = region.listFarmMission.Count,
            shotgun = ConfigManager.instance.configItem.records.First(gun => gun.gunType == 2).idItem;
        region.storeData.curfarmmission = last + 1;
        // No gun reaches this damage, so quick play passes over the main mission and suggests a
        // supply run.
        FirstMission.DamageRequired = "9999|9999";
        region.listFarmMission.ForEach(mission =>
            (mission.GunRequired, mission.DamageRequired) = (mission.MissionId == last ? "Rifle" : "Shotgun", "none")
        );
        // Repeated because a draw that ignored the gun could hit the right mission once by luck.
        // No time passes between the rounds.
        for (int day = 0; day < 5; day++)
        {
            Assert.Equal(last, MissionFor(GUNID.MP5));
            // With a shotgun the result must stay below the last mission. Both ends of the range
            // count as allowed.
            Assert.InRange(MissionFor(shotgun), region.GetLoopFarmMission(), last - 1);
        }

        // The shotgun is still in hand and now no supply run suits it. One must be drawn all the
        // same, from the whole range.
        region.listFarmMission.ForEach(mission => mission.GunRequired = "Rifle");
        Assert.InRange(region.GetCurActiveMission(RegionMissionType.Farm), region.GetLoopFarmMission(), last);

        static int MissionFor(int gun)
        {
            Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, gun);
            GuiManager.instance.bigMap.QuickPlay();
            Assert.Equal(RegionMissionType.Farm, Screen.GetCurMissionType());
            Screen.Hide();
            return Screen.GetCurMissionId();
        }
    }

    [Fact]
    public void A_farm_mission_is_logged_by_its_count_and_its_energy_stays_spent()
    {
        RegionStoreData progress = Game.regionManager.curRegion.storeData;
        progress.curmainmisson = 13;
        progress.curfarmmission = 40;
        Click("BtnQuickPlay");
        Click("IconFarm");
        int mission = Screen.GetCurMissionId();
        Screen.StartMissionOk();
        // The entries after the first are the kind, the running count of supply runs and the
        // mission itself. The count of 40 goes on past the number of missions, so the two must be
        // kept apart.
        Assert.Equal(["Farm", "40", $"{mission}"], TrackingManager.LoadMissionInfoFromCache()[1..]);

        // A later battle that has no place gives back nothing of what this one cost.
        Until(() => LoadingManager.instance.IsHolding);
        // The loading screen holds until it is touched, and the battle begins only after that.
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
        // Noted after the supply run has been paid for. The failing battle below cost nothing, so
        // returning from it must leave this figure as it is.
        int energy = Game.GetCurAP();
        TestLog.ExpectError("cannot be fought");
        Game.EnterRegionBattle(-5);
        Until(IsOnMap);
        Assert.Equal(energy, Game.GetCurAP());
    }

    /// <summary>Late in the first region every kind of mission has its icon, and a mission asks for as much as a mission can.</summary>
    [Fact]
    public void Every_language_fits()
    {
        Region region = Game.regionManager.curRegion;
        region.storeData.curmainmisson = 30;
        // Makes the fifth special mission the current one, and it is the one whose requirements
        // are filled in below, so the screen has all of them to fit.
        region.storeData.curspecialmission = 5;
        RegionMissionConfig last = region.listSpecialMission[4];
        last.GunRequired = "Shotgun";
        last.DamageRequired = "900|950";
        last.ClipsizeRequired = "90|95";
        last.AccuracyRequired = "1|1";
        var faults = new List<string>();
        foreach ((Country_Use_Lang language, _, _) in Languages.Written)
        {
            Game.ChangeLang(language);
            // Enters the region again after the change of language, so that its texts are laid out
            // anew in that language.
            GuiManager.instance.bigMap.EnterRegion();
            Screen.ChangeMissionType(RegionMissionType.Special, true, true);
            run.StepFor(0.3f);
            faults.AddRange(LayoutCheck.Faults().Select(fault => $"{language} {fault}"));
            // The warning lies over the screen and has its own layout, so the faults are gathered
            // a second time with it open.
            Screen.battleRequireWarning.Show();
            run.StepFor(0.3f);
            faults.AddRange(LayoutCheck.Faults().Select(fault => $"{language} {fault}"));
        }

        // Checked after the loop, so that one run lists the faults of all languages, each with its
        // language in front.
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Pages_turn_by_arrow_and_by_swipe_as_far_as_there_are_any()
    {
        Click("BtnQuickPlay");
        int last = Screen.GetMaxRegionId();
        for (int page = 2; page <= last; page++)
        {
            Click("BtnNextRegion");
            run.StepFor(0.4f);
            Assert.Equal(page, RegionMap.curRegionId);
            Assert.True(Screen.IsRegionLock());
            // On a locked page no start button may show while the back button is within reach,
            // since the mission there cannot be played.
            Assert.False(Touches.CanReach(Find.Named("BtnBack")!) && Find.Named("BtnStart") is { ActiveInScene: true });
        }

        // Dragging from left to right pulls the previous page in, so the last page gives way to
        // the one before it.
        pointer.Drag(new(-100f, 0f), new(100f, 0f));
        pointer.Finish();
        run.StepFor(0.4f);
        Assert.Equal(last - 1, RegionMap.curRegionId);
    }

    [Fact]
    public void Escape_during_a_slide_leaves_paging_and_picture_whole()
    {
        Click("BtnQuickPlay");
        // Starts the slide, and Escape follows before it has finished. The picture must not stay
        // half shifted, and paging must not remain blocked when the screen opens again.
        Screen.NextRegion();
        pointer.Tap(Key.Escape);
        run.StepFor(1f);
        Click("BtnQuickPlay");
        Assert.Equal(0f, Screen.Object.Child("RegionBG")!.LocalPosition.X);
        Screen.NextRegion();
        run.StepFor(1f);
        Assert.Equal(2, Screen.GetCurRegionId());
    }

    [Fact]
    public void Start_during_a_slide_stays_in_the_region_that_shows()
    {
        Click("BtnQuickPlay");
        Screen.NextRegion();
        // A warning opened in the middle of a slide has to call the slide off. Otherwise it would
        // speak of region 1 while page 2 arrives behind it.
        Screen.ShowRequireWarning();
        run.StepFor(1f);
        Assert.Equal(1, Screen.GetCurRegionId());
        Screen.battleRequireWarning.Hide();
        Screen.NextRegion();
        Screen.StartMission();
        // Paging once more after the start must not move the battle to another region: it remains
        // 1101 in region 1.
        Screen.NextRegion();
        run.StepFor(1f);
        Assert.Equal((1101, 1), (Game.curRegionBattleId, Game.regionManager.curRegion.RegionId));
    }

    [Fact]
    public void A_requirement_names_both_figures_and_its_part_is_recommended_until_it_is_met()
    {
        Game.gameMoney = 100_000;
        // The gun's damage is 38, so it misses the needed figure by 1 and the advised one by far.
        // Both rows therefore have to appear.
        FirstMission.DamageRequired = "39|90";
        Click("BtnQuickPlay");
        Assert.Equal(
            ["Needed, Damage: 39, Yours: 38", "Advised, Damage: 90, Yours: 38"],
            Find.All<BattleRequireItem>()
                .Where(row => row.Object.ActiveInScene)
                .Select(row =>
                    string.Join(
                        ", ",
                        row.Object.Children.Select(part => part.Get<Label>()).OfType<Label>().Select(text => text.Text)
                    )
                )
        );
        Click("BtnStart");
        Screen.battleRequireWarning.OnUpgradeClick();
        bool IsRecommended() => Find.All<Label>().Any(label => label.Object.ActiveInScene && label.Text == "Recommended");
        Assert.True(IsRecommended());
        // Buys a single level and confirms it. That is enough for the mark to go, although 90 was
        // advised.
        GuiManager.instance.controlShop.ctrItemUpgrade.UpgradePart(SableFen.Game.Config.PriceType.PriceTypeGame);
        VMessageBox.instance.OnBtnYes();
        run.StepFor(2f);
        Assert.False(IsRecommended());
    }

    [Fact]
    public void Needed_and_advised_are_written_in_one_size_in_every_language()
    {
        Game.gameMoney = 100_000;
        FirstMission.DamageRequired = "39|90";
        foreach ((var language, string name, _) in Languages.Written)
        {
            Game.ChangeLang(language);
            GuiManager.instance.bigMap.EnterRegion();
            run.StepFor(0.3f);
            // Takes the words in front of the two figures. There must be exactly two rows, or the
            // comparison of sizes would say nothing.
            Label[] words =
            [
                .. Find.All<BattleRequireItem>()
                    .Where(row => row.Object.ActiveInScene)
                    .Select(row => row.Object.Child("Name")!.Get<Label>()!),
            ];
            Assert.Equal(2, words.Length);
            // Compares the drawn width with the width the text has in its own style. A word that
            // would take 100 must be wider than 95, so one squeezed to fit its column fails.
            Assert.All(words, word =>
                Assert.True(word.TextWidth > 0.95f * Label.WidthOf(word.Text, word.Style), $"{name}: {word.Text}")
            );
        }
    }

    /// <summary>The word fits the figure that stands in the gun's row.</summary>
    [Theory]
    [InlineData("0.95|0", "Just enough. A stronger gun makes it easier.")]
    [InlineData("0.95|0.98", "Just enough. A stronger gun makes it easier.")]
    [InlineData("0.6|0.95", "")]
    [InlineData("0|0.95", "Just enough. A stronger gun makes it easier.")]
    public void Just_enough_is_said_of_a_gun_that_has_little_more_than_is_asked(string shares, string note)
    {
        Game.UnlockGunByEvent(Minigun);
        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, Minigun);
        // A requirement that any gun meets, set so that there is exactly one row from which the
        // gun's own damage can be read.
        FirstMission.DamageRequired = "1|1";
        Click("BtnQuickPlay");
        float damage = Assert.Single(Screen.GetListRequirementForStartBattle()).has;
        // Turns shares into figures for this gun, cut to whole numbers: with a damage of 200,
        // "0.6|0.95" becomes "120|190". The note goes by the needed figure, so 120 gives none.
        // Only when that is 0 does the advised one count.
        FirstMission.DamageRequired = string.Join('|', shares.Split('|').Select(share => (int)(float.Parse(share) * damage)));
        // The screen is already open with the old requirement, so it has to be told to read the
        // new one.
        Screen.UpdateRequirement();
        Assert.Equal(note, Find.Named("GunNote")!.Get<Label>()!.Text);
    }

    /// <summary>In region 5, the first of them loses with the damage that the second wins with.</summary>
    [Theory]
    [InlineData(Magnum, "Strong, but slow. A faster gun makes it easier.")]
    [InlineData(Minigun, "")]
    public void A_pistol_that_has_the_damage_is_told_when_it_is_too_slow(int gun, string note)
    {
        Game.UnlockGunByEvent(gun);
        // All six parts get the same level, which gives both guns enough damage for the figures
        // below.
        Game.userData.GetInfoGunById(gun)!.part_levels = [3, 3, 3, 3, 3, 3];
        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, gun);
        FirstMission.DamageRequired = "121|240";
        Click("BtnQuickPlay");
        Assert.Equal(note, Find.Named("GunNote")!.Get<Label>()!.Text);
        // The requirement counts as passed for both guns. The remark about speed is extra advice
        // and must not hold the player back.
        Assert.Equal(BattleRequirementStatus.Pass, Assert.Single(Screen.GetListRequirementForStartBattle()).status);
    }

    /// <summary>
    /// The state alone is not enough, since the transition may still be running when the map is
    /// reached. The transition manager is asked only once the map state holds.
    /// </summary>
    private static bool IsOnMap() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;

    /// <summary>
    /// Used by the constructor and again after a restart. It needs no pointer, because the
    /// constructor calls it before one is taken.
    /// </summary>
    private void GoToMap()
    {
        Game.SuperMenuPlay();
        Until(IsOnMap);
        run.StepFor(0.5f);
    }

    /// <summary>
    /// Fails with the name when the object does not exist or cannot be reached, so a covered button
    /// does not pass for a click without effect. Reach is checked once, before the first click.
    /// Repeated clicks follow at once, and the pointer finishes after the last.
    /// </summary>
    private void Click(string name, int times = 1)
    {
        SceneObject button = Find.Named(name) ?? throw new InvalidOperationException($"There is no {name}.");
        Assert.True(Touches.CanReach(button), $"{name} cannot be reached.");
        for (int i = 0; i < times; i++)
        {
            pointer.Click(button);
        }

        pointer.Finish();
    }
}
