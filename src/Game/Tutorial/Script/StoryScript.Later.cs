/*
 * Holds the steps of four later stories: the farm mission with its shotgun, the special operation,
 * the daily trial and the supply depot. The three about missions use AwaitRegion and then point at
 * icons and buttons of the region screen; the depot's depends on its button alone, which may stand
 * on the map or the region screen. Several finders look inside a dialog or the shop, and give null
 * until an earlier click has opened it.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>The stories that each show a new kind of mission, and the supply depot's.</summary>
public static partial class StoryScript
{
    /// <summary>
    /// Too little money makes the purchase hopeless here, whereas the first story treats its rifle
    /// as needless and goes on without it. CheckHaveRiffleGun appears twice: the main mission's
    /// icon step carries it, but that step is needless when the mission is already chosen, so the
    /// last talk tests it again itself.
    /// </summary>
    private static Dictionary<string, StoryStep> FarmStory() =>
        new()
        {
            ["BEGIN_FARM"] = Call(Anywhere, nameof(INode.CheckNewAction)),
            ["WAIT_FARM_REGION"] = AwaitRegion(),
            ["NPCTALK_FARM"] = Talk(OnRegion),
            ["ONCLICK_FARM_MISSION"] = Click(Icon(RegionMissionType.Farm), endsStoryIf: nameof(INode.CheckHaveShotGun)),
            ["NPCTALK_SHOTGUN"] = Talk(OnRegion),
            ["ONCLICK_TRY_FARM"] = StartMission(RegionMissionType.Farm),
            ["ONCLICK_WARNING_SHOP"] = Click(Control<BattleRequireWarning>("BtnShop"), nameof(INode.TurnOffScrollBarGunList)),
            ["ONCLICK_CHOICE_WEAPON_SHOTGUN"] = Click(FirstCard(NewGunType.ShotGun), nameof(INode.TurnOnScrollBarGunList)) with
            {
                IsNeedless = () => IsOnBench(NewGunType.ShotGun),
            },
            ["ONCLICK_BUY_SHOTGUN"] = Click(Control<ControlShop>("A_ButtonBuyWithCash")) with
            {
                IsHopeless = () => IsTooDear(NewGunType.ShotGun),
            },
            ["ONCLICK_CONFIRM_SHOTGUN"] = Click(Control<VMessageBox>("BtnYes")),
            ["ONCLICK_EQUIP_SHOTGUN"] = Click(Control<ControlShop>("C_ButtonEquip")) with
            {
                IsNeedless = () => Carries(NewGunType.ShotGun),
            },
            ["ONCLICK_LEAVE_SHOP_FARM"] = Click(Control<ControlShop>("BtnBack"), nameof(INode.UnLockItemShopOnTutorial)),
            ["ONCLICK_FARM_AGAIN"] = Click(Icon(RegionMissionType.Farm)) with
            {
                IsNeedless = () => IsChosen(RegionMissionType.Farm),
            },
            ["ONCLICK_START_FARM"] = StartMission(RegionMissionType.Farm),
            // Whoever leaves the run knows the way to it: nothing is explained again.
            ["WAIT_FARM_WIN"] = AwaitWin() with { IsCheckpoint = true },
            ["WAIT_FARM_RETURN"] = AwaitRegion(),
            ["ONCLICK_MAIN_MISSION_FARM"] = Click(
                Icon(RegionMissionType.Main),
                endsStoryIf: nameof(INode.CheckHaveRiffleGun)
            ) with
            {
                IsNeedless = () => IsChosen(RegionMissionType.Main),
            },
            ["NPCTALK_CHANGE_GUN"] = Talk(OnRegion) with { IsNeedless = INode.CheckHaveRiffleGun },
        };

    /// <summary>It ends before the start button: nobody is pressed into the hardest mission so far unprepared.</summary>
    private static Dictionary<string, StoryStep> SpecOpsStory() =>
        new()
        {
            ["WAIT_SPEC_OPS_REGION"] = AwaitRegion(),
            ["NPCTALK_SPEC_OPS"] = Talk(OnRegion),
            ["ONCLICK_SPEC_OPS"] = Click(Icon(RegionMissionType.Special)),
            ["NPCTALK_SPEC_OPS_WARNING"] = Talk(OnRegion),
        };

    /// <summary>
    /// The start button is found only while the trial is the chosen mission, so the icon click has
    /// to take effect first. The last button belongs to DailyMissionIntro and is null until that
    /// screen is up.
    /// </summary>
    private static Dictionary<string, StoryStep> DailyStory() =>
        new()
        {
            ["WAIT_DAILY_REGION"] = AwaitRegion(),
            ["CHECK_GUN_TRIAL"] = Call(OnRegion, nameof(INode.CheckGunTrial)),
            ["NPCTALK_DAILY"] = Talk(OnRegion),
            ["ONCLICK_DM"] = Click(Icon(RegionMissionType.Trial)),
            ["ONCLICK_START_DAILY"] = StartMission(RegionMissionType.Trial),
            ["ONCLICK_PLAY_TRIAL"] = Click(Control<DailyMissionIntro>("BtnPlayTrial")),
        };

    /// <summary>
    /// The talk borrows the button's finder as a condition but stands on Anywhere, so nobody is
    /// told of a depot whose button cannot be pointed at.
    /// </summary>
    private static Dictionary<string, StoryStep> DepotStory() =>
        new()
        {
            ["NPCTALK_F1"] = Talk(() => DepotButton() == null ? null : Anywhere()) with { IsCheckpoint = true },
            ["ONCLICK_SUPPLY_DEPOT"] = Click(DepotButton),
        };

    /// <summary>
    /// The button must be active and lie within the front screen. The map goes before the region
    /// screen: if both are there, only the map is tested, and a button within the region screen
    /// alone gives null.
    /// </summary>
    private static SceneObject? DepotButton() =>
        TutorialManager.instance.SupplyDepotButton.OrNone() is { ActiveInScene: true } button
        && (OnMap() ?? OnRegion()) is { } front
        && button.IsWithin(front)
            ? button
            : null;
}
