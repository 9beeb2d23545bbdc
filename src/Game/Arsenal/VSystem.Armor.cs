/*
 * Keeps the player's worn vest: grants the first one, sells upgrades and repairs, and reports its
 * state for display. Each method reads the vest and its table row through one lookup, and does
 * nothing or returns a neutral value when that lookup finds none. Buying takes two steps: one
 * method puts a question with the price, and its counterpart ending in OK runs on a yes, works the
 * price out again, charges it and changes the vest. Grants, upgrades and repairs all end in the
 * same notification.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The vest: it comes with some experience, grows by levels, and wears out until it is repaired.</summary>
public sealed partial class VSystem
{
    private const int ConfirmTitle = 3005,
        UpgradeText = 3007,
        InformationTitle = 3009,
        WholeText = 3011,
        RepairText = 3013;

    /// <summary>
    /// Null unless the profile holds the current armour id and the table has a row for it. Worn is
    /// the profile's own object, not a copy, so writing to its level or durability changes the
    /// profile directly.
    /// </summary>
    private (InfoArmor Worn, ConfigPlayerArmorRecord Row)? Armor =>
        userData.armor.TryGetValue(userData.curArmor, out InfoArmor? worn)
        && ConfigManager.instance.configPlayerArmor.GetConfigPlayerRecordByID(userData.curArmor) is { } row
            ? (worn, row)
            : null;

    /// <summary>From 0, worn out, to 1; 0 without armour.</summary>
    public float ArmorLeft =>
        Armor is { } armor ? (float)armor.Worn.durability / Math.Max(1, armor.Row.GetTotalArmor(armor.Worn.level)) : 0f;

    /// <summary>The first armour, for whoever has come so far and has none.</summary>
    public void AddArmor()
    {
        // Owning any armour, being below the level or an empty table ends this, so repeated calls
        // grant nothing twice.
        if (
            userData.armor.Count > 0
            || level < DataPlayerDefault.Default_LevelGetArmor
            || ConfigManager.instance.configPlayerArmor.records.FirstOrDefault() is not { } first
        )
        {
            return;
        }

        userData.armor[first.ID] = new InfoArmor { level = 1, durability = first.GetTotalArmor(1) };
        // Without this id the lookup would not find the new vest.
        userData.curArmor = first.ID;
        ArmorChanged();
    }

    /// <summary>Price of the next level; -1 as its kind when there is nothing to upgrade.</summary>
    public int GetCurArmorPriceUpgrade(out int typePrice)
    {
        // Set before the lookup so that an early return leaves Unknown, which tells "no upgrade"
        // apart from a price of 0.
        typePrice = (int)PriceType.Unknown;
        if (Armor is not { } armor || armor.Row.GetInfoUpgradeArmor(armor.Worn.level) is not { } next)
        {
            return 0;
        }

        typePrice = (int)(next.priceType == 0 ? PriceType.PriceTypeGame : PriceType.PriceTypePay);
        return next.price;
    }

    /// <summary>Asks before it pays.</summary>
    public void UpgradeCurrentArmor()
    {
        if (Armor is { } armor && armor.Row.CanUpgrade(armor.Worn.level))
        {
            // Arguments are evaluated left to right, so the price call has filled kind before the
            // cast reads it.
            Ask(UpgradeText, UpgradeCurrentArmorOK, GetCurArmorPriceUpgrade(out int kind), (PriceType)kind);
        }
    }

    public void UpgradeCurrentArmorOK()
    {
        // Prices may have changed while the question stood.
        int price = GetCurArmorPriceUpgrade(out int kind);
        if (Armor is not { } armor || kind == (int)PriceType.Unknown || !armor.Row.CanUpgrade(armor.Worn.level))
        {
            return;
        }

        if (kind == (int)PriceType.PriceTypeGame)
        {
            AddGameMoney(-price, TradeFeature.UpgradeArmor);
        }
        else
        {
            AddPayMoney(-price, TradeFeature.UpgradeArmor);
        }

        // The level must rise first, because the next line takes the full durability of the new
        // level. An upgrade therefore also makes the vest whole.
        armor.Worn.level++;
        armor.Worn.durability = armor.Row.GetTotalArmor(armor.Worn.level);
        ArmorChanged();
        questManager.Counter(QuestType.UpgradeArmor);
    }

    /// <summary>Cash that makes the armour whole.</summary>
    public int GetCurArmorPriceRepair() => Armor is { } armor ? armor.Row.GoldRepair(armor.Worn.durability, armor.Worn.level) : 0;

    public void RepairCurrentArmor()
    {
        if (Armor is not { } armor)
        {
            return;
        }

        int price = GetCurArmorPriceRepair();
        if (gameMoney < price)
        {
            AddGameMoney(-price, TradeFeature.RepairArmor);
        }
        else if (armor.Worn.durability < armor.Row.GetTotalArmor(armor.Worn.level))
        {
            Ask(RepairText, RepairCurrentArmorOK, price, PriceType.PriceTypeGame);
        }
        else
        {
            VMessageBox.instance.Show(VMessageType.Information, VUtil.GetString(InformationTitle), VUtil.GetString(WholeText));
        }
    }

    public void RepairCurrentArmorOK()
    {
        // Worked out again from the present durability, and before the repair below raises it.
        int price = GetCurArmorPriceRepair();
        // A price of 0 means that there is nothing to charge for, so neither the quest counters
        // nor the vest are touched.
        if (Armor is not { } armor || price <= 0 || gameMoney < price)
        {
            return;
        }

        AddGameMoney(-price, TradeFeature.RepairArmor);
        armor.Worn.durability = armor.Row.GetTotalArmor(armor.Worn.level);
        ArmorChanged();
        questManager.Counter(QuestType.RepairArmor);
        dailyQuestManager.Counter(DailyQuestType.RepairArmor);
    }

    /// <summary>The armour's icon is white when it is whole and red when it is gone.</summary>
    /// <param name="hpShow">"8/10", or nothing without armour.</param>
    public Color GetColorArmor(out string hpShow)
    {
        hpShow = "";
        if (Armor is not { } armor)
        {
            return Color.White;
        }

        int total = armor.Row.GetTotalArmor(armor.Worn.level);
        hpShow = $"{armor.Worn.durability}/{total}";
        // Multiplied before the integer division, which would otherwise give 0 for any worn vest:
        // 8 of 10 gives 8 * 255 / 10 = 204, a pale red. A total of 0 divides by 1 instead.
        byte left = (byte)Math.Clamp(armor.Worn.durability * 255 / Math.Max(total, 1), 0, 255);
        return new Color(255, left, left);
    }

    private void ArmorChanged()
    {
        isGameResourceChanged = true;
        CallArmorItemChange();
    }

    /// <summary>
    /// Call it only while a vest is worn, since the vest's name is read without a null check.
    /// </summary>
    private void Ask(int text, Action yes, int price, PriceType coin) =>
        VMessageBox.instance.Show(
            VMessageType.QuestionBuyWithPrice_Simple,
            VUtil.GetString(ConfirmTitle),
            VUtil.GetString(text),
            () =>
            {
                yes();
                VMessageBox.instance.Hide();
            },
            VMessageBox.instance.Hide,
            itemInfoShow: new ItemInfoShow("armour", UiScreen.Say(Armor!.Value.Row.name)),
            priceQuestion: price,
            priceTypeQuestion: (int)coin
        );
}
