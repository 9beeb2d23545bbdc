/*
 * Builds the upgrade screen and fills it from the player's profile. Created lays out the widgets
 * once and leaves the screen inactive. Refresh then redraws all of it for the gun and curPartType,
 * and hands over to ShowPrices, which tells apart a part that is at its top level, on offer, on
 * its way or delivered. ShowOffers places the ways to pay, while ShowWaiting fills the countdown
 * and is called again by Step as long as a delivery runs.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The gun large, its parts below, and to the right what the chosen part does and costs.</summary>
public sealed partial class ControlItemUpgrade
{
    /// <summary>
    /// StatsHeight is used twice in Created, for the stats block and for where the prices begin
    /// below it, so raising it takes room from the prices.
    /// </summary>
    private const float SideWidth = 380f,
        PartsHeight = 136f,
        StatsHeight = 190f;

    private GunTurntable turntable = null!;
    /// <summary>
    /// Indexed by ControlWeaponStats.GunStats in GainOf, so the order must follow that enum.
    /// </summary>
    private ControlWeaponStats[] stats = null!;
    private ControlItemShopUpgradeEffect effect = null!;
    private Label gunName = null!,
        region = null!,
        partTitle = null!;
    private PartCard[] parts = null!;
    private SceneObject prices = null!;
    private Label level = null!;
    private Label gain = null!;
    /// <summary>
    /// Its Active flag also tells Step that a delivery is running and that the countdown needs
    /// updating.
    /// </summary>
    private Label countdown = null!;
    private Sprite missionIcon = null!;
    private Button btnUpgradeByAds = null!;
    private Meter waited = null!;
    private Button upgradeDoneBtn = null!;
    private PriceButton upgradeCashBtn = null!;
    private PriceButton upgradeMedalBtn = null!;
    private PriceButton upgradeGoldBtn = null!;

    /// <summary>Refreshes everything from the profile.</summary>
    public void Refresh()
    {
        // Without a gun on the bench, or when the player doesn't own it, the widgets keep what
        // they showed before.
        if (itemConfig is not { } gun || Gun is not { } owned)
        {
            return;
        }

        region.Text = ControlInfoItemShop.RegionOf(gun);
        gunName.Text = ControlInfoItemShop.NameOf(gun);
        turntable.Show(gun);
        // Null when the chosen part has no further level, which the code below shows as the top
        // level.
        GunPart? next = VSystem.NextPart(owned, curPartType);
        foreach (ControlWeaponStats stat in stats)
        {
            // Without a next level there is nothing to preview, so Total, which here stands for no
            // part, replaces the chosen one.
            stat.SetData(gun.idItem, curRequirements, next == null ? GunPartType.Total : curPartType);
        }

        // Worked out anew because a part just fitted may have met the mission's demands. The cards
        // take the result, so this comes before them.
        recPartType = BestPart();
        Array.ForEach(parts, card => card.Show(gun.idItem, curPartType, recPartType));
        partTitle.Text = PartCard.NameOf(curPartType);
        // Has to come after the stats are set, since GainOf reads the accuracy gain from them.
        ShowPrices(owned, next);
        ShowMissionIcon();
    }

    /// <summary>Looks at another part.</summary>
    public void Part_OnClick(GunPartType type)
    {
        // Choosing is ignored during the effect, which is still pulsing the label of the part
        // being fitted.
        if (!IsFitting)
        {
            curPartType = type;
            Refresh();
        }
    }

    protected override void Created()
    {
        Area room = Object.Room(),
            left = room.WithoutRight(SideWidth + Metrics.Inset);
        SceneObject stage = Stage.Add(Object, left.WithoutBottom(PartsHeight + Metrics.Gap));
        // The turntable is made before the effect, which keeps a reference to it and spins it at
        // the end.
        turntable = GunTurntable.Add(stage, "Gun", stage.Room().Inset(Metrics.Inset).WithoutBottom(Stage.FootHeight / 2f));
        effect = ControlItemShopUpgradeEffect.Add(stage, turntable);
        SceneObject row = Object.AddGroup("Parts", left.BottomPart(PartsHeight)).Object;
        parts = PartCard.AddAll(row, row.Room(), 1, Part_OnClick);

        SceneObject side = Object.AddPlate("Side", "panel", room.RightPart(SideWidth)).Object;
        Area column = side.Room().Inset(Metrics.Inset);
        region = side.AddLabel("region", "", TypeScale.Caption, column.TopPart(14f), Palette.Signal);
        gunName = side.AddLabel(
            "gunName",
            "",
            TypeScale.Headline,
            column.WithoutTop(16f).TopPart(40f).WithoutRight(Metrics.IconMedium + Metrics.Small)
        );
        missionIcon = side.AddSprite(
            "missionIcon",
            "",
            column.TopPart(Metrics.IconMedium).RightPart(Metrics.IconMedium).Move(0f, -8f)
        );
        stats = ControlWeaponStats.AddAll(side, column.WithoutTop(64f).TopPart(StatsHeight));
        Area lower = column.WithoutTop(64f + StatsHeight + Metrics.Gap);
        partTitle = side.AddLabel("PartTitle", "", TypeScale.Heading, lower.TopPart(26f));
        prices = side.AddGroup("Prices", lower.WithoutTop(26f)).Object;
        AddPrices();
        // Show switches the screen on and refreshes it at once, so every widget must have been
        // built by here.
        Object.Active = false;
    }

    private void AddPrices()
    {
        // Several buttons are given the same bottom row on purpose: ShowPrices and ShowOffers
        // decide which are active and move the priced ones.
        Area room = prices.Room();
        level = prices.AddLabel("Level", "", TypeScale.Strong, room.TopPart(22f));
        gain = prices.AddLabel("Gain", "", TypeScale.Strong, room.WithoutTop(24f).TopPart(22f), Palette.Sea);
        waited = prices.AddMeter("Waited", PriceRow(1).BottomPart(6f).Move(0f, Metrics.Small), 0f, Palette.Signal);
        countdown = prices.AddLabel("upgradeTimerBtn", "", TypeScale.Heading, PriceRow(1).WithoutBottom(18f));
        upgradeDoneBtn = prices.AddButton("upgradeDoneBtn", Say("FIT IT"), PriceRow(0), UpgradeDone_OnClick, ButtonKind.Primary);
        // Takes the left half of the row; ShowPrices moves the gold button to the right half when
        // this one is active.
        btnUpgradeByAds = prices.AddButton(
            "btnUpgradeByAds",
            Say("Watch a video"),
            PriceRow(0).Columns(2, Metrics.Small)[0],
            UpgradeByAds_OnClick,
            symbol: "video"
        );
        btnUpgradeByAds.Part<Sprite>("Face/Symbol").Size = new(24f);
        btnUpgradeByAds.Part<Label>("Face/Label").Rect = btnUpgradeByAds.Face!.Room().Inset(Metrics.Small, 0f).BottomPart(22f);
        VideoWatch.Add(prices, SEGMENT_ID.SKIP_UPGRADE_GUN_TIME, Refresh);
        upgradeCashBtn = PriceButton.Add(prices, "upgradeCashBtn", PriceRow(0), () => UpgradePart(PriceType.PriceTypeGame));
        upgradeMedalBtn = PriceButton.Add(prices, "upgradeMedalBtn", PriceRow(0), () => UpgradePart(PriceType.PriceTypeMedal));
        upgradeGoldBtn = PriceButton.Add(prices, "upgradeGoldBtn", PriceRow(0), () => UpgradePart(PriceType.PriceTypePay));
    }

    /// <summary>Counted from the bottom.</summary>
    private Area PriceRow(int row) =>
        prices.Room().WithoutBottom(row * (PriceButton.Height + Metrics.Small)).BottomPart(PriceButton.Height);

    private void ShowPrices(InfoGun gun, GunPart? next)
    {
        // Null means nothing is ordered, 0 that the part has arrived, and a positive value is the
        // arrival of one on its way. Comparing null with 0 gives false, so at the top level the
        // tests below all fail.
        long? delivery = next == null ? null : VSystem.instance.DeliveryOf(gun.gun_id, curPartType);
        int nextLevel = gun.part_levels[(int)curPartType] + 1;
        gain.Text = next == null ? "" : GainOf(next);
        level.Color = next == null ? Palette.Sea : Palette.Ash;
        // For a part at level 3 this reads "Upgrade to level 4" before the order and "Upgrading to
        // level 4" during delivery; an arrived part gets its own sentence.
        level.Text =
            next == null ? Say("Level max")
            : delivery == 0 ? Say("It has arrived and waits to be fitted.")
            : string.Format(delivery > 0 ? Say("Upgrading to level {0}") : Say("Upgrade to level {0}"), nextLevel);
        upgradeDoneBtn.Object.Active = delivery == 0;
        waited.Object.Active = countdown.Object.Active = delivery > 0;
        // A positive delivery is only possible with a next level, so next is not null where it is
        // read.
        bool maySkip = delivery > 0 && next!.delivery_time > 0;
        // Set before the gold button is placed, because that reads this flag to choose between
        // half a row and a whole one.
        btnUpgradeByAds.Object.Active =
            maySkip && VSystem.instance.adsController.CanShowVideoAds(SEGMENT_ID.SKIP_UPGRADE_GUN_TIME);
        if (next != null && delivery > 0)
        {
            upgradeCashBtn.Object.Active = upgradeMedalBtn.Object.Active = false;
            upgradeGoldBtn.MoveTo(btnUpgradeByAds.Object.Active ? PriceRow(0).Columns(2, Metrics.Small)[1] : PriceRow(0));
            ShowWaiting(delivery.Value, next);
        }
        else
        {
            // Passing null hides all three offers, which is wanted both at the top level and for a
            // part that has arrived and is already paid for.
            ShowOffers(delivery == null ? next : null);
        }
    }

    /// <summary>The icon of the mission whose requirements stand beside the stats.</summary>
    private void ShowMissionIcon()
    {
        ConfigManager tables = ConfigManager.instance;
        // Needs requirements, an open region map and a point at the index of the current mission
        // type; if one is missing the icon is null and the sprite gets an empty name.
        IconRecord? icon =
            curRequirements != null
            && GuiManager.instance.guiRegionMapController.regionMap is { } map
            && tables
                .configRegionMap.GetRegionMapRecordsByRegionId(VSystem.instance.regionManager.curRegion.RegionId)
                .ElementAtOrDefault((int)map.GetCurMissionType())
                is { } point
                ? tables.configMapIcon.GetIconRecord(point.iconId)
                : null;
        missionIcon.Show(icon?.atlasName ?? Sprite.InterfaceAtlas, icon?.spriteName_Disable ?? "");
    }

    /// <summary>What the level adds, in one line.</summary>
    private string GainOf(GunPart next)
    {
        List<string> gains = [];
        // Zero and negative gains are left out. At most two decimals are written, with a point in
        // every culture: 2.5 gives "+2.5" and 3 gives "+3".
        void AddGain(string figure, float gain)
        {
            if (gain > 0f)
            {
                gains.Add($"{Say(figure)} +{gain.ToString("0.##", CultureInfo.InvariantCulture)}");
            }
        }

        AddGain("Damage", next.damage);
        // Taken from the stats row and not from the part, unlike the other figures.
        AddGain("Accuracy", stats[(int)ControlWeaponStats.GunStats.Accuracy].Gain);
        AddGain("Stability", next.stability);
        AddGain("Magazine", next.mag_size);
        // A negative fire_rate means faster fire and is put first, in words. With -0.1 and a
        // damage of 4 the line is "Fires faster   Damage +4".
        return next.fire_rate < 0f ? string.Join("   ", [Say("Fires faster"), .. gains]) : string.Join("   ", gains);
    }

    /// <summary>Each way to pay for a level; none without one.</summary>
    private void ShowOffers(GunPart? next)
    {
        // Counts the offers placed so far, from the bottom up. With three, the first fills the
        // lowest row and the others share the row above, at columns 0 and 1; with two, each has a
        // whole row.
        int row = 0;
        bool takesTime = next is { delivery_time: > 0 },
            hasThree = next is { cash: > 0, medal: > 0, gold: > 0 };
        string ordered = takesTime
            ? string.Format(Say("Delivery in {0}"), VUtil.SecondToShortString(next!.delivery_time))
            : Say("UPGRADE");
        // The order of these calls is the ranking: the first coin with a price gets the bottom row
        // and the main look. Only this button mentions the delivery time.
        Offer(upgradeCashBtn, ordered, next?.cash ?? 0, PriceType.PriceTypeGame);
        Offer(upgradeMedalBtn, Say("UPGRADE"), next?.medal ?? 0, PriceType.PriceTypeMedal);
        Offer(upgradeGoldBtn, takesTime ? Say("UPGRADE NOW") : Say("UPGRADE"), next?.gold ?? 0, PriceType.PriceTypePay);

        void Offer(PriceButton button, string text, int price, PriceType coin)
        {
            button.Object.Active = price > 0;
            if (button.Object.Active)
            {
                button.MoveTo(row > 0 && hasThree ? PriceRow(1).Columns(2, Metrics.Small)[row - 1] : PriceRow(row));
                // The counter goes up here, after MoveTo has used it, and only for offers that are
                // shown.
                button.Show(text, price, coin, isMain: row++ == 0);
            }
        }
    }

    private void ShowWaiting(long arrival, GunPart next)
    {
        // If there is no wait to report, the countdown and the meter keep their last values.
        if (VSystem.instance.userData.WaitForPart(next.gun_id, (GunPartType)next.type, next.delivery_time) is { } wait)
        {
            countdown.Text = VUtil.TimeToString(wait.Left.Ticks);
            waited.Value = wait.Share;
        }

        // The price depends on the arrival, so it is asked for again on each call and not kept.
        upgradeGoldBtn.Show(Say("UPGRADE NOW"), VSystem.GoldFor(next, arrival), PriceType.PriceTypePay, isMain: true);
    }
}
