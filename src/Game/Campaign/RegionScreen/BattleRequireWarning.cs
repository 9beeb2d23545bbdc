using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Opens in place of a battle that the equipped gun is not fit for: what is missing, and the best way out.</summary>
[Template("Prefab/UI/BattleRequireWarning")]
public sealed partial class BattleRequireWarning : GameScreen
{
    /// <summary>What the equipped gun lacks.</summary>
    private List<BattleRequirement> requirements = [];

    /// <summary>The owned gun to take instead; -1 for none.</summary>
    private int betterGunId = -1;

    /// <summary>The kind of gun that the mission asks for; unknown when any will do.</summary>
    public NewGunType gunType { get; private set; }

    public Advice Advice { get; private set; }

    private static RegionMap regionMap => GuiManager.instance.Get<RegionMap>();

    private static Region Current => VSystem.instance.regionManager.curRegion;

    private static int EquippedGun =>
        VSystem.instance.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1);

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>The worst first, then by kind.</summary>
    public static List<BattleRequirement> Sorted(IEnumerable<BattleRequirement> list) =>
        [.. list.OrderByDescending(one => one.status).ThenBy(one => one.type)];

    public void Show()
    {
        Open();
        if (Advice == Advice.RestrictGun)
        {
            TutorialManager.instance.ReportGunRefused();
        }
    }

    public void Hide() => Close();

    /// <summary>What the chosen mission asks for and the equipped gun lacks.</summary>
    public List<BattleRequirement> GetRequirements()
    {
        List<BattleRequirement> all = Sorted(regionMap.GetListRequirementForStartBattle());
        gunType = all.Find(one => one.type <= BattleRequirementType.Gun_ShotGun)?.type switch
        {
            BattleRequirementType.Gun_Riffle => NewGunType.Riffle,
            BattleRequirementType.Gun_ShotGun => NewGunType.ShotGun,
            _ => NewGunType.Unknown,
        };
        requirements = all.FindAll(one => one.status != BattleRequirementStatus.Pass);
        return [.. requirements];
    }

    public void OnEquipClick()
    {
        VSystem.instance.EquipedItems(DataPlayerDefault.Default_SlotEqui1, betterGunId);
        regionMap.ChangeMissionId(regionMap.GetCurMissionId(), true);
        Hide();
    }

    /// <summary>
    /// To the shop: where the mission asks for a kind of gun, one of them is marked. Of all other guns it knows only the damage of one
    /// bullet, and recommends none.
    /// </summary>
    public void OnShopClick()
    {
        Hide();
        ControlShop locker = GuiManager.instance.controlShop;
        if (gunType == NewGunType.Unknown)
        {
            locker.ShowShop(EquippedGun);
        }
        else if (GetRecommendGunId() is > 0 and var gun)
        {
            locker.ShowShop(gun, true, GetBetterGunId() == -1);
        }
        else
        {
            locker.ShowShop();
            locker.SetGunTab((int)gunType);
        }
    }

    /// <summary>To the upgrade screen, and from there back to the mission.</summary>
    public void OnUpgradeClick()
    {
        Hide();
        ControlShop locker = GuiManager.instance.controlShop;
        locker.ShowShop(EquippedGun);
        locker.ShowUpgradePart(true, requirements);
        VSystem.instance.adsController.ShowInterstitialAds(INTERSTITIAL_SEGMENT.UPGRADE_GUN);
    }

    public void OnStartClick()
    {
        Hide();
        regionMap.StartMission(withAnyGun: true);
    }

    private void ChooseAdvice()
    {
        if (requirements.Count == 0)
        {
            Advice = CanUpgradeToMax(EquippedGun) ? Advice.Passed_CanUpgrade : Advice.Passed;
            return;
        }

        betterGunId = GetBetterGunId();
        bool hasBetter = betterGunId != -1 && betterGunId != EquippedGun;
        bool wrongKind = requirements.Exists(one => one.type <= BattleRequirementType.Gun_ShotGun);
        bool barred = wrongKind || requirements.Exists(one => one.status == BattleRequirementStatus.Retricted);
        Advice = GunAdvice.Choose(!wrongKind && CanUpgradeToPass(EquippedGun), hasBetter, barred);
    }
}
