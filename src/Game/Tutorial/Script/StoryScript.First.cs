/*
 * Builds the opening story's steps: the rescue battle, buying and equipping a rifle, the second
 * mission and the upgrade of a gun part. Each entry joins a factory such as Talk, Click or Await
 * with a function that finds the step's scene object, and adds flags and conditions through
 * "with". Building the table touches no scene, because finders and conditions are delegates that
 * run only when a step is asked for. The helpers below the table read the live battle, progress,
 * guns and money, so the same condition can change its answer from one step to the next.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>The first story: Lucy's rescue, a rifle, a second mission, a better part.</summary>
public static partial class StoryScript
{
    /// <summary>
    /// A repeated id in this initializer silently replaces the earlier entry instead of failing.
    /// Leaving the shop is needless only once the map is there, not when NeedsNoRifle holds:
    /// equipping the rifle makes NeedsNoRifle true, and the player would then be left standing in
    /// the shop. HasWon compares with "greater than", so HasWon(1) needs a progress of at least 2,
    /// and HasWon(2) at least 3. The name of the upgrade part is put together when the finder runs,
    /// and so follows INode.BestPart at that moment.
    /// </summary>
    private static Dictionary<string, StoryStep> FirstStory() =>
        new()
        {
            ["LOAD_FIRST_MISSION"] = Call(() => StoryStage.LoadedMap, nameof(INode.LoadTutorialScene)) with
            {
                IsCheckpoint = true,
            },
            ["ENTER_FIRST_MISSION"] = Node<INodeEnterScene>(() => StoryStage.Away, node => node.sceneID = SceneID.City_Corner),
            ["WAIT_OPENING"] = Node<INodeWaitTime>(InBattle, node => node.timeWait = 2),
            ["PAUSE_ZOMBIES"] = Call(InBattle, nameof(INode.PauseAllZombie)),
            ["ZOOM_TO_LUCY"] = Node<INodeHelpLucy>(InBattle, node => node._state = INodeHelpLucy.STATE.HIDE_ALL_CONTROL),
            ["NPCTALK_HELP"] = Talk(InBattle),
            ["NPCTALK_NAME"] = Talk(InBattle),
            ["NPCTALK_AIM"] = Talk(InBattle),
            ["ZOOM_OUT_LUCY"] = Node<INodeHelpLucy>(InBattle, node => node._state = INodeHelpLucy.STATE.ZOOM_OUT_LUCY),
            ["RESUME_ZOMBIES"] = Call(InBattle, nameof(INode.ResumeAllZombie)),
            ["ONPRESS_FIRE"] = PressFire() with { IsNeedless = IsBattleWon },
            ["WAIT_LOW_CLIP"] = Await(InBattle, INodeOnAction.ACTION_TYPE.RELOADGUN) with { IsNeedless = NeedsNoReload },
            ["ONCLICK_RELOAD"] = Click(() => InBattle()?.Get<MainUIEvent>()!.btnReload, nameof(INode.StartShoting)) with
            {
                IsNeedless = NeedsNoReload,
            },
            ["WAIT_FIRST_WIN"] = AwaitWin() with { IsNeedless = () => HasWon(1) },
            ["WAIT_FIRST_MAP"] = Await(Anywhere, INodeOnAction.ACTION_TYPE.SHOW_BIGMAP),

            ["NPCTALK_THANKS"] = Talk(OnMap) with
            {
                IsCheckpoint = true,
                IsNeedless = NeedsNoRifle,
            },
            ["NPCTALK_RIFLE"] = Talk(OnMap) with { IsNeedless = NeedsNoRifle },
            ["LOCK_SHOP_RIFFLE"] = Call(OnMap, nameof(INode.TurnOffScrollBarGunList)) with { IsNeedless = NeedsNoRifle },
            ["ONCLICK_SHOP"] = Click(ShopDoor) with { IsNeedless = NeedsNoRifle },
            ["ONCLICK_RIFFLE_TAB"] = Click(() => InShop()?.Get<ControlShop>()!.TabOf(NewGunType.Riffle)) with
            {
                IsNeedless = () => NeedsNoRifle() || IsOnBench(NewGunType.Riffle),
            },
            ["ONCLICK_CHOICE_WEAPON_RIFFLE"] = Click(FirstCard(NewGunType.Riffle), nameof(INode.TurnOnScrollBarGunList)) with
            {
                IsNeedless = () => NeedsNoRifle() || IsOnBench(NewGunType.Riffle),
            },
            ["ONCLICK_BUY_RIFFLE"] = Click(Control<ControlShop>("A_ButtonBuyWithCash")) with { IsNeedless = BuysNoRifle },
            ["ONCLICK_CONFIRM_RIFFLE"] = Click(Control<VMessageBox>("BtnYes")) with { IsNeedless = BuysNoRifle },
            ["ONCLICK_EQUIP_RIFFLE"] = Click(Control<ControlShop>("C_ButtonEquip")) with { IsNeedless = NeedsNoRifle },
            ["ONCLICK_LEAVE_SHOP"] = Click(Control<ControlShop>("BtnBack"), nameof(INode.UnLockItemShopOnTutorial)) with
            {
                IsNeedless = () => OnMap() != null,
            },

            ["ONCLICK_QUICKPLAY"] = Click(() => OnMap()?.Below("BtnQuickPlay")) with
            {
                IsCheckpoint = true,
            },
            ["ONCLICK_MAIN_MISSION"] = Click(Icon(RegionMissionType.Main)) with
            {
                IsNeedless = () => IsChosen(RegionMissionType.Main),
            },
            ["NPCTALK_SUPPLIES"] = Talk(OnRegion),
            ["ONCLICK_START_MISSION"] = StartMission(RegionMissionType.Main),
            ["WAIT_SECOND_WIN"] = AwaitWin() with { IsNeedless = () => HasWon(2) },
            ["WAIT_SECOND_MAP"] = Await(Anywhere, INodeOnAction.ACTION_TYPE.SHOW_BIGMAP),

            ["CHECK_UPGRADE_MONEY"] = Call(() => StoryStage.Menus, nameof(INode.CheckMonneyUpgradeGun)) with
            {
                IsCheckpoint = true,
            },
            ["NPCTALK_UPGRADE"] = Talk(() => StoryStage.Menus),
            ["ONCLICK_LEAVE_REGION"] = Click(Control<RegionMap>("BtnBack")) with { IsNeedless = () => OnMap() != null },
            ["ONCLICK_SHOP_UPGRADE"] = Click(ShopDoor),
            ["ONCLICK_UPGRADE"] = Click(Control<ControlShop>("D_ButtonUpgrade")),
            ["ONCLICK_PART"] = Click(() =>
                InShop()?.Get<ControlShop>()!.ctrItemUpgrade.Object.Below($"Part{INode.BestPart}")
            ) with
            {
                IsNeedless = () => InShop()?.Get<ControlShop>()!.ctrItemUpgrade.ChosenPart == INode.BestPart,
            },
            ["ONCLICK_PAY_PART"] = Click(Control<ControlShop>("upgradeCashBtn")) with { IsHopeless = INode.IsUpgradeTooDear },
            ["ONCLICK_CONFIRM_PART"] = Click(Control<VMessageBox>("BtnYes")),
            ["WAIT_FITTING"] = Node<INodeWaitTime>(Anywhere, node => node.timeWait = 2) with { IsCheckpoint = true },
            ["NPCTALK_FAREWELL"] = Talk(() => StoryStage.Menus),
        };

    /// <summary>
    /// The finder gives null without a battle. With one, it counts on a MainUIEvent being on the
    /// battle's object. It does not go through Click, because the node needs its own set-up for a
    /// press.
    /// </summary>
    private static StoryStep PressFire() =>
        Node<INodeUIInteractive>(
            () => InBattle()?.Get<MainUIEvent>()!.btnFireBG,
            node =>
            {
                // The touch area comes from the object that carries the node, so this must run
                // after the node is attached; Node sees to that by calling it inside Add.
                node.interactive = INodeUIInteractive.INTERACTIVE.ONPRESS;
                (node.isActiveDarkNode, node.box) = (true, node.Object.Get<TouchArea>());
            }
        ) with
        {
            IsShown = true,
        };

    /// <summary>
    /// Null away from the map or when there is no door named "Guns". Both visits to the shop, for
    /// the rifle and for the upgrade, pass it as a finder, so the button is looked up anew each
    /// time.
    /// </summary>
    private static SceneObject? ShopDoor() => OnMap()?.Get<ControlMap2D>()!.DoorButton("Guns")?.Object;

    /// <summary>Who reloads before he is told to knows how.</summary>
    private static bool NeedsNoReload() => IsBattleWon() || Game.player is { gun.handStatus: TwoHandStatus.Reloading };

    /// <summary>Who closed the game during the victory is not sent into the battle again.</summary>
    private static bool HasWon(int mission) => RegionManager.GetCurProgress(1, RegionMissionType.Main) > mission;

    /// <summary>
    /// The validity check comes first and cuts the rest short, so the instance is not read when no
    /// battle exists. The answer is then false, and the fire step still counts as needed.
    /// </summary>
    private static bool IsBattleWon() => Gameplay.IsInstanceValid() && Gameplay.instance.Result == Gameplay.Outcome.Won;

    /// <summary>Without the money for the rifle, the pistol does for the second mission.</summary>
    private static bool NeedsNoRifle() => Carries(NewGunType.Riffle) || IsTooDear(NewGunType.Riffle);

    /// <summary>
    /// Asks for ownership where NeedsNoRifle asks what is in hand. With the rifle owned but the
    /// pistol carried, this is true and NeedsNoRifle false: both buying clicks drop out, while the
    /// way to the shop and the equip click stay. With neither rifle nor money both are true, and
    /// the whole purchase drops out.
    /// </summary>
    private static bool BuysNoRifle() => Owns(NewGunType.Riffle) || IsTooDear(NewGunType.Riffle);
}
