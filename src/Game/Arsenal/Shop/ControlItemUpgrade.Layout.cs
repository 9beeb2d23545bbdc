using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The gun large, its parts below, and to the right what the chosen part does and costs.</summary>
public sealed partial class ControlItemUpgrade
{
    private const float SideWidth = 380f,
        PartsHeight = 136f,
        StatsHeight = 190f;

    private GunTurntable turntable = null!;
    private ControlWeaponStats[] stats = null!;
    private ControlItemShopUpgradeEffect effect = null!;
    private Label gunName = null!,
        region = null!,
        partTitle = null!;
    private SceneObject parts = null!,
        prices = null!;
    private Label? countdown,
        skipPrice;
    private Meter? waited;

    /// <summary>Refreshes everything from the profile.</summary>
    public void Refresh()
    {
        if (itemConfig is not { } gun || Gun is not { } owned)
        {
            return;
        }

        region.Text = VUtil.GetString(ControlInfoItemShop.KindText + gun.gunType);
        gunName.Text = VUtil.GetString(GunSkinManager.GetNameID(gun.idItem));
        turntable.Show(gun);
        GunPart? next = VSystem.NextPart(owned, curPartType);
        foreach (ControlWeaponStats stat in stats)
        {
            stat.SetData(gun.idItem, curRequirements, next == null ? GunPartType.Total : curPartType);
        }

        parts.Empty();
        Area[] places = parts.Room().Columns((int)GunPartType.Total, Metrics.Small);
        foreach ((int place, GunPartType part) in PartCard.Order.Index())
        {
            PartCard.Add(
                parts,
                gun.idItem,
                part,
                places[place],
                () => Part_OnClick(part),
                isChosen: part == curPartType,
                note: part == recPartType ? Say("Recommended") : ""
            );
        }

        partTitle.Text = PartCard.NameOf(curPartType);
        ShowPrices(owned, next);
    }

    /// <summary>Looks at another part.</summary>
    public void Part_OnClick(GunPartType type)
    {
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
        SceneObject well = Object.AddPlate("Pic", "well", left.WithoutBottom(PartsHeight + Metrics.Gap)).Object;
        turntable = GunTurntable.Add(well, "Gun", well.Room().Inset(Metrics.Hair));
        effect = ControlItemShopUpgradeEffect.Add(well, turntable);
        parts = Object.AddGroup("Parts", left.BottomPart(PartsHeight)).Object;

        SceneObject side = Object.AddPlate("Side", "panel", room.RightPart(SideWidth)).Object;
        Area column = side.Room().Inset(Metrics.Inset);
        region = side.AddLabel("region", "", TypeScale.Caption, column.TopPart(14f), Palette.Signal);
        gunName = side.AddLabel("gunName", "", TypeScale.Headline, column.WithoutTop(16f).TopPart(40f));
        stats = ControlWeaponStats.AddAll(side, column.WithoutTop(64f).TopPart(StatsHeight));
        Area lower = column.WithoutTop(64f + StatsHeight + Metrics.Gap);
        partTitle = side.AddLabel("PartTitle", "", TypeScale.Heading, lower.TopPart(26f));
        prices = side.AddGroup("Prices", lower.WithoutTop(26f)).Object;
        Object.Active = false;
    }

    private void ShowPrices(InfoGun gun, GunPart? next)
    {
        prices.Empty();
        countdown = null;
        skipPrice = null;
        waited = null;
        Area room = prices.Room(),
            line = room.TopPart(22f);
        int level = gun.part_levels[(int)curPartType];
        if (next == null)
        {
            prices.AddLabel("Level", Say("Level max"), TypeScale.Strong, line, Palette.Sea);
            return;
        }

        prices.AddLabel("Gain", GainOf(next), TypeScale.Strong, room.WithoutTop(24f).TopPart(22f), Palette.Sea);
        long? delivery = VSystem.instance.DeliveryOf(gun.gun_id, curPartType);
        Label title = prices.AddLabel(
            "Level",
            string.Format(Say(delivery > 0 ? "Upgrading to level {0}" : "Upgrade to level {0}"), level + 1),
            TypeScale.Strong,
            line,
            Palette.Ash
        );
        Area[] rows =
        [
            room.BottomPart(PriceButton.Height),
            room.WithoutBottom(PriceButton.Height + Metrics.Small).BottomPart(PriceButton.Height),
        ];
        if (delivery == 0)
        {
            title.Text = Say("It has arrived and waits to be fitted.");
            prices.AddButton("upgradeDoneBtn", Say("FIT IT"), rows[0], UpgradeDone_OnClick, ButtonKind.Primary);
        }
        else if (delivery is { } arrival)
        {
            waited = prices.AddMeter("Waited", rows[1].BottomPart(6f).Move(0f, Metrics.Small), 0f, Palette.Signal);
            countdown = prices.AddLabel("upgradeTimerBtn", "", TypeScale.Heading, rows[1].WithoutBottom(18f));
            Button skip = prices.AddPriceButton(
                "upgradeGoldBtn",
                Say("UPGRADE NOW"),
                VSystem.GoldFor(next, delivery),
                PriceType.PriceTypePay,
                rows[0],
                () => UpgradePart(PriceType.PriceTypePay),
                isMain: true
            );
            skipPrice = skip.Face!.Child("Price")!.Get<Label>();
            ShowWaiting(countdown, arrival, next);
        }
        else
        {
            BuildOffers(next, rows);
        }
    }

    /// <summary>What the level adds, in one line.</summary>
    private static string GainOf(GunPart next)
    {
        List<string> gains = [];
        void AddGain(string figure, float gain)
        {
            if (gain > 0f)
            {
                gains.Add($"{Say(figure)} +{gain.ToString("0.#", CultureInfo.InvariantCulture)}");
            }
        }

        AddGain("Damage", next.damage);
        AddGain("Accuracy", -next.max_radius * 1.5f);
        AddGain("Stability", next.stability);
        AddGain("Magazine", next.mag_size);
        return next.fire_rate < 0f ? string.Join("   ", [Say("Fires faster"), .. gains]) : string.Join("   ", gains);
    }

    private void BuildOffers(GunPart next, Area[] rows)
    {
        int row = 0;
        void Offer(string name, string text, int price, PriceType coin)
        {
            if (price > 0 && row < rows.Length)
            {
                prices.AddPriceButton(name, text, price, coin, rows[row], () => UpgradePart(coin), isMain: row == 0);
                row++;
            }
        }

        Offer(
            "upgradeCashBtn",
            next.delivery_time > 0
                ? string.Format(Say("Delivery in {0}"), VUtil.SecondToShortString(next.delivery_time))
                : Say("UPGRADE"),
            next.cash,
            PriceType.PriceTypeGame
        );
        Offer("upgradeMedalBtn", Say("UPGRADE"), next.medal, PriceType.PriceTypeMedal);
        Offer("upgradeGoldBtn", next.delivery_time > 0 ? Say("UPGRADE NOW") : Say("UPGRADE"), next.gold, PriceType.PriceTypePay);
    }

    private void ShowWaiting(Label clock, long arrival, GunPart? next)
    {
        long left = Math.Max(0, arrival - Clock.UtcNow.Ticks);
        clock.Text = VUtil.TimeToString(left);
        if (next is { delivery_time: > 0 })
        {
            waited!.Value = 1f - (float)left / TimeSpan.TicksPerSecond / next.delivery_time;
            skipPrice!.Text = VUtil.GetStringFormatNum(VSystem.GoldFor(next, arrival));
        }
    }
}
