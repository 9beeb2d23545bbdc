/*
 * Suggests a gun, a supply or a booster after repeated lost battles and leads to where it is sold.
 * ShowItemByLoseCount asks Choose for a suggestion by the loss count, stores it in the panel and
 * opens it; Refresh shows it and CheckIt runs its OpenSeller. Choose keeps its memory in
 * listShowed and in the game's countLoseToAd, and resets both at the last step. When it returns
 * null, no panel opens.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>
/// After the fourth, sixth and tenth lost battle the map suggests something that would have helped in the last of them. It shows no
/// video.
/// </summary>
[Template("Prefab/UI/ShowAdAtLose")]
public sealed class ShowAdAtLose : GameScreen
{
    private const int AnyHelpAt = 4,
        SuppliesAt = 6,
        NoReloadFrom = 10;

    private const string AnyHelpText = "{0} can help you get advantage when facing with zombies.",
        NoReloadText = "\"No Reload\" booster will save your reload time. More time to shoot, more time to kill zombies.";

    /// <summary>
    /// AnyBoost draws from these; NeverReload is not among them, as the last step suggests it.
    /// </summary>
    private static readonly BoostItems[] singleBattleBoosts =
    [
        BoostItems.IncreaseDamage50,
        BoostItems.IncreaseFireSpeed30,
        BoostItems.DoubleFatalRate,
    ];

    /// <summary>The loss counts that have had their suggestion since the count last began.</summary>
    private static readonly RunSlot<HashSet<int>> listShowed = new(() => []);

    private Suggestion? suggestion;
    private Sprite spIcon = null!,
        spIconGun = null!;
    private Label lbName = null!,
        lbTextIntro = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    /// <summary>Whenever the map has loaded.</summary>
    public static void ShowItemByLoseCount()
    {
        if (Choose(Game.countLoseToAd) is { } chosen)
        {
            ShowAdAtLose panel = Gui.Get<ShowAdAtLose>();
            panel.suggestion = chosen;
            panel.Open();
            PopupController.Instance.CountInterruption();
        }
    }

    public void CheckIt()
    {
        // Closes first, so that the seller opens with this dialog already gone.
        Close();
        suggestion?.OpenSeller();
    }

    public void CloseAd() => Close();

    public override void Refresh()
    {
        if (suggestion is not { } shown)
        {
            return;
        }

        // Guns use the wide sprite and other goods the square one, so just one of the two is
        // switched on.
        spIcon.Object.Active = !shown.IsGun;
        spIconGun.Object.Active = shown.IsGun;
        (shown.IsGun ? spIconGun : spIcon).SpriteName = shown.Sprite;
        lbName.Text = shown.Name;
        // The text is translated before the name goes in, so a translation must keep the
        // placeholder. NoReloadText has none and passes through unchanged.
        lbTextIntro.Text = string.Format(Say(shown.Intro), shown.Name);
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("What would help"), 600f, 320f);
        SceneObject box = frame.Object,
            well = box.AddPlate("Item", "well", frame.Body.LeftPart(240f)).Object;
        well.AddLight("Glow", "light", well.Room(), Palette.Signal, 0.35f);
        spIcon = well.AddIcon(nameof(spIcon), "grenade", well.Room().Centre(116f, 116f));
        spIconGun = well.AddSprite(nameof(spIconGun), GunSprites.SpriteName(GunInfos.MP5), well.Room().Centre(216f, 76f));
        Area words = frame.Body.WithoutLeft(240f + Metrics.Inset);
        lbName = box.AddLabel(nameof(lbName), "", TypeScale.Heading, words.TopPart(30f), Palette.Signal);
        lbTextIntro = box.AddText(nameof(lbTextIntro), "", words.WithoutTop(38f), Palette.Bone);
        Area[] places = frame.ButtonPlaces(2);
        box.AddButton("BtnCloseAd", Say("Close"), places[0], CloseAd);
        box.AddButton("BtnCheckIt", Say("Check it"), places[1], CheckIt, ButtonKind.Primary);
    }

    /// <summary>
    /// The steps at 4 and 6 are used up when reached, even if they yield null. Add is true only the
    /// first time, so a second map load at 4 losses falls through to the last test and returns
    /// null.
    /// </summary>
    private static Suggestion? Choose(int losses)
    {
        // The count is compared first, or Add would also record counts that are not steps.
        if (losses == AnyHelpAt && listShowed.Value.Add(losses))
        {
            // An id of 0 means that no gun is recommended; a gun the player has already ends the
            // step too.
            return Game.idGunRecommand == 0 || Game.CheckHaveGun(Game.idGunRecommand) ? null : AnyHelp();
        }

        if (losses == SuppliesAt && listShowed.Value.Add(losses))
        {
            return Game.WouldBoostsHaveHelped ? AnyBoost() : Supply(GuiPayment.AidKitItem);
        }

        // While the player still holds NeverReload the count keeps running, so this step can come
        // at 10, 11 or later, once the stock is gone.
        if (losses < NoReloadFrom || Game.GetRemainBoostItemValue(BoostItems.NeverReload) > 0)
        {
            return null;
        }

        // The round starts again from zero even if the line below finds nothing to suggest, so the
        // next step is 4 further losses away.
        Game.countLoseToAd = 0;
        listShowed.Value.Clear();
        return Game.WouldBoostsHaveHelped ? Boost(BoostItems.NeverReload, NoReloadText) : null;
    }

    /// <summary>
    /// If boosts would have helped, the roll is 0 to 4: one in five for the gun, one for grenades,
    /// three for a boost. If not, it is 0 or 1, which never reaches the last arm.
    /// </summary>
    private static Suggestion? AnyHelp() =>
        Rng.Range(0, Game.WouldBoostsHaveHelped ? 5 : 2) switch
        {
            0 => Gun(Game.idGunRecommand),
            1 => Supply(GuiPayment.GrenadeItem),
            _ => AnyBoost(),
        };

    private static Suggestion AnyBoost() => Boost(singleBattleBoosts[Rng.Range(0, singleBattleBoosts.Length)], AnyHelpText);

    /// <summary>None for who could pay no pack of them.</summary>
    private static Suggestion? Supply(int item)
    {
        bool isAidKit = item == GuiPayment.AidKitItem;
        // Packs refer to a supply by its negated id, and one affordable pack is enough.
        return ConfigManager.instance.configSupportItemPack.records.Exists(pack => pack.purchaseId == -item && Purse.Covers(pack))
            ? new(Say(isAidKit ? "Aid kit" : "Grenade"), Icons.SpriteName(isAidKit ? "aidKit" : "grenade"), AnyHelpText, () =>
                Gui.guiPayment.ShowPayment(BankShopTab.Item, isAidKit ? 1 : 0)
            )
            : null;
    }

    /// <summary>
    /// Null when the configuration has no item with this id.
    /// </summary>
    private static Suggestion? Gun(int id) =>
        ConfigManager.instance.configItem.GetConfigByID(id) is { } gun
            ? new(
                VUtil.GetString(gun.idName),
                GunSprites.SpriteName(gun.animName),
                AnyHelpText,
                () => Gui.controlShop.ShowShop(id),
                IsGun: true
            )
            : null;

    private static Suggestion Boost(BoostItems boost, string intro) =>
        new(BoostLook.NameOf(boost), Icons.SpriteName(BoostLook.IconOf(boost)), intro, () =>
            Gui.guiPayment.ShowPayment(BankShopTab.Extra, BattleEquip.GetIdItemByBoostID(boost))
        );

    /// <param name="Intro">In English.</param>
    private sealed record Suggestion(string Name, string Sprite, string Intro, Action OpenSeller, bool IsGun = false);
}
