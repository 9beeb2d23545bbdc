using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tutorial;

/// <summary>What a step can do, or ask, by name.</summary>
public abstract partial class INode
{
    private const int RifleRow = 1,
        ShotgunRow = 2;

    private static readonly Dictionary<string, Action> actions = new Action[]
    {
        CheckMonneyUpgradeGun,
        StartShoting,
        PauseAllZombie,
        ResumeAllZombie,
        LoadTutorialScene,
        LockItemShopOnTutorial,
        UnLockItemShopOnTutorial,
        TurnOffScrollBarGunList,
        TurnOnScrollBarGunList,
        CheckNewAction,
    }.ToDictionary(action => action.Method.Name);

    /// <summary>Not above 0 while the first slot is empty.</summary>
    public static int GunInHand => Game.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1);

    public static GunPartType BestPart => GuiManager.instance.Get<BattleRequireWarning>().GetBestPartToUpgrade(GunInHand);

    private static VSystem Game => VSystem.instance;

    private static ControlShop Shop => GuiManager.instance.controlShop;

    /// <summary>Also when there is nothing that cash buys.</summary>
    public static bool IsUpgradeTooDear() =>
        Game.userData.GetInfoGunById(GunInHand) is not { } gun
        || VSystem.NextPart(gun, BestPart) is not { cash: > 0 } next
        || next.cash > Game.gameMoney;

    public static void CheckMonneyUpgradeGun()
    {
        if (IsUpgradeTooDear())
        {
            Stories.SetEndTutorial(STORIES.FIRSTSTORY);
        }
    }

    public static bool CheckUpdateGun() => IsUpgradeTooDear() || IsUnlockRegionByGun();

    public static bool IsUnlockRegionByGun() =>
        GuiManager.instance.Existing<RegionMap>()?.CheckRequirementForStartBattle() ?? true;

    public static bool CheckPassRequireWarningRestrictGun() => IsUnlockRegionByGun();

    /// <summary>There is no trial to show today, or the player has left the first region.</summary>
    public static bool CheckGunTrial() =>
        Game.userData is { HaveTrialMissionInDay: 0 } or { HaveTrialMissionInDay: 1, MissionTrialId: 0 }
        || Game.regionManager.curActiveRegion > 1;

    public static bool CheckHaveShotGun() => Game.userData.inventory.Keys.Any(gun => TypeOf(gun) == ShotgunRow);

    public static bool CheckHaveRiffleGun() => GunInHand > 0 && TypeOf(GunInHand) == RifleRow;

    /// <summary>With a low clip, so that the player reloads before the gun would by itself. The zombies wait for him.</summary>
    public static void StopShooting()
    {
        Stories.isStopShooting = true;
        PauseAllZombie();
    }

    public static void StartShoting()
    {
        if (Stories.isStopShooting)
        {
            Stories.isStopShooting = false;
            ResumeAllZombie();
        }
    }

    /// <summary>Those who have not come yet wait as well.</summary>
    public static void PauseAllZombie() => VTutorialManager.PauseAllZombie();

    public static void ResumeAllZombie() => VTutorialManager.ResumeAllZombie();

    public static void LoadTutorialScene()
    {
        Game.regionManager.Init();
        Game.regionManager.SetRegion(1);
        Game.regionManager.StartMission(1, RegionMissionType.Main);
    }

    public static void LockItemShopOnTutorial() => Shop.LockItemShopOnTutorial(false);

    public static void UnLockItemShopOnTutorial() => Shop.LockItemShopOnTutorial(true);

    public static void TurnOffScrollBarGunList()
    {
        Shop.SetShelvesScrollable(false);
        Shop.RewindShelves();
        LockItemShopOnTutorial();
    }

    public static void TurnOnScrollBarGunList() => Shop.SetShelvesScrollable(true);

    /// <summary>For a step that only waits for its story's gate.</summary>
    public static void CheckNewAction() { }

    private static int TypeOf(int gun) =>
        ConfigManager.instance.configUpgradeItem.GetConfigById(gun) is { } row ? (int)row.gunType : 0;
}
