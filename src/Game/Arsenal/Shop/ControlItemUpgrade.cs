using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// The upgrade screen for a gun's six parts: what the next level of the selected part adds, its price and its delivery time. It
/// holds no delivery state; every refresh reads the profile.
/// </summary>
public sealed partial class ControlItemUpgrade : Component
{
    private const int ConfirmTitle = 3005,
        UpgradeText = 3007;

    private IReadOnlyList<BattleRequirement>? curRequirements;
    private GunPartType curPartType = GunPartType.Ammo,
        recPartType = GunPartType.Total;
    private (InfoGun Gun, GunPartType Part)? videoFor;

    public ControlShop controlShop { get; set; } = null!;

    /// <summary>The gun on the bench.</summary>
    public ItemConfig? itemConfig { get; set; }

    /// <summary>None while the screen is closed.</summary>
    public GunPartType? ChosenPart => Object.Active ? curPartType : null;

    /// <summary>A part is being fitted: the screen cannot be left meanwhile.</summary>
    public bool IsFitting => effect.IsPlaying;

    private InfoGun? Gun => VSystem.instance.userData.GetInfoGunById(itemConfig?.idItem ?? -1);

    /// <param name="requirements">What a mission asks of the gun.</param>
    /// <param name="partType">Total for the part looked at last.</param>
    public void Show(IReadOnlyList<BattleRequirement>? requirements, GunPartType partType)
    {
        Object.Active = true;
        curRequirements = requirements ?? curRequirements;
        recPartType = BestPart();
        curPartType =
            partType != GunPartType.Total ? partType
            : recPartType != GunPartType.Total ? recPartType
            : curPartType;
        Refresh();
    }

    public void Hide()
    {
        Object.Active = false;
        curRequirements = null;
        recPartType = GunPartType.Total;
    }

    /// <summary>Takes the next level of the chosen part, after a question; one that has arrived is fitted at once.</summary>
    public void UpgradePart(PriceType priceType)
    {
        if (IsFitting || Gun is not { } gun || VSystem.NextPart(gun, curPartType) is not { } next)
        {
            return;
        }

        GunPartType part = curPartType;
        long? delivery = VSystem.instance.DeliveryOf(gun.gun_id, part);
        if (priceType == PriceType.Unknown || delivery == 0)
        {
            Fit(gun, part, PriceType.Unknown);
            return;
        }

        int price = VSystem.PriceOf(next, delivery, priceType);
        if (Purse.IsShortOf(price, priceType, TradeFeature.UpgradeGun))
        {
            return;
        }

        VMessageBox box = VMessageBox.instance;
        bool isAnswered = false;
        box.Show(
            VMessageType.QuestionBuyWithPrice_Simple,
            VUtil.GetString(ConfirmTitle),
            VUtil.GetString(UpgradeText),
            () =>
            {
                box.Hide();
                if (isAnswered)
                {
                    return;
                }

                isAnswered = true;

                // A part delivered while the confirmation was open costs nothing more.
                bool arrived = delivery > 0 && VSystem.instance.DeliveryOf(gun.gun_id, part) == 0;
                Fit(gun, part, arrived ? PriceType.Unknown : priceType, price);
            },
            box.Hide,
            itemInfoShow: PartCard.Describe(part, gun.part_levels[(int)part] + 1),
            priceQuestion: price,
            priceTypeQuestion: (int)(priceType == PriceType.PriceTypeMedal ? PriceType.PricePVPMedal : priceType)
        );
    }

    /// <summary>Fits the chosen part, which has arrived.</summary>
    public void UpgradeDone_OnClick() => UpgradePart(PriceType.Unknown);

    /// <summary>A video brings the chosen part at once. It pays for that delivery, whatever is selected when it ends.</summary>
    public void UpgradeByAds_OnClick()
    {
        AdsController ads = VSystem.instance.adsController;
        if (!ads.IsAdShowing && !IsFitting && Gun is { } gun)
        {
            videoFor = (gun, curPartType);
            ads.ShowVideoIfOnline(SEGMENT_ID.SKIP_UPGRADE_GUN_TIME);
        }
    }

    public void UpgradeDoneByVideo()
    {
        if (videoFor is var (gun, part))
        {
            videoFor = null;
            Fit(gun, part, PriceType.Unknown);
        }
    }

    protected override void Step()
    {
        if (
            countdown.Object.Active
            && Gun is { } gun
            && VSystem.instance.DeliveryOf(gun.gun_id, curPartType) is > 0 and var arrival
            && VSystem.NextPart(gun, curPartType) is { } next
        )
        {
            ShowWaiting(arrival, next);
        }
    }

    private void Fit(InfoGun gun, GunPartType part, PriceType priceType, int price = 0)
    {
        int before = gun.part_levels[(int)part];
        GunPart? next = VSystem.NextPart(gun, part);
        PriceButton pressed = priceType switch
        {
            PriceType.PriceTypeGame => upgradeCashBtn,
            PriceType.PriceTypeMedal => upgradeMedalBtn,
            _ => upgradeGoldBtn,
        };
        TextChangeEff.posShow = pressed.Object.Position + new Vector3(40f / Display.UnitsPerMetre, 0f, 0f);
        TextChangeEff.isShowAtPos = true;
        bool isBought = VSystem.instance.UpgradeGun(gun, part, priceType, price: price);
        TextChangeEff.isShowAtPos = false;
        if (!isBought)
        {
            if (next != null && priceType != PriceType.Unknown)
            {
                Purse.IsShortOf(price, priceType, TradeFeature.UpgradeGun);
            }

            Refresh();
            return;
        }

        if (gun.part_levels[(int)part] > before && Object.ActiveInScene)
        {
            effect.StartEffectUpgradeGun(Refresh, Array.Find(parts, card => card.IsOf(part))!.Level!);
        }

        if (!IsFitting)
        {
            Refresh();
        }
    }

    /// <summary>The part that helps most with what the mission asks for and the gun, as it is now, still lacks.</summary>
    private GunPartType BestPart()
    {
        if (curRequirements == null || Gun is not { } gun)
        {
            return GunPartType.Total;
        }

        GunStats now = GunStats.Of(gun.gun_id, gun.part_levels);
        return curRequirements.Any(asked => asked.status != BattleRequirementStatus.Pass && now.Of(asked.type) < asked.Goal)
            ? GuiManager.instance.guiRegionMapController.regionMap?.battleRequireWarning.GetBestPartToUpgrade(gun.gun_id)
                ?? GunPartType.Total
            : GunPartType.Total;
    }
}
