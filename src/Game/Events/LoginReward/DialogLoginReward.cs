/*
 * Shows a welcome reward and pays it when the dialog is left. Build lays out the cards, and
 * Refresh fills in the title and the cash amount. The button and the back action both end in
 * BtnOKClick, which claims, closes and then may open a skin offer. The profile's hadGetLoginReward
 * flag keeps a later click from paying again.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.LoginReward;

/// <summary>Once an event, a welcome: cash by the player's rank, some gold and boosts. A crate event then offers its skins.</summary>
[Template("Prefab/UI/Event/DialogLoginReward")]
public sealed class DialogLoginReward : GameScreen
{
    private const int Gold = 10,
        BoostsOfEach = 2;

    /// <summary>
    /// Build draws a card for each entry and ClaimRewards pays each entry, so a change here alters
    /// both the picture and the payout.
    /// </summary>
    private static readonly (BoostItems Boost, string Icon)[] boosts =
    [
        (BoostItems.IncreaseDamage50, "damageBoost"),
        (BoostItems.IncreaseFireSpeed30, "fireRateBoost"),
        (BoostItems.DoubleFatalRate, "doubleCritical"),
    ];

    /// <summary>
    /// Null until Build has run; Refresh and AddReward depend on it.
    /// </summary>
    private DialogFrame frame = null!;
    private Label moneyAmount = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    private static EventStatics Settings => EventStatics.instance;

    /// <summary>
    /// Worked out at each read: with loginRewardMoney at 100, a level 5 player gets 500.
    /// </summary>
    private static int Cash => Settings.loginRewardMoney * Game.level;

    /// <summary>Pays once, in one write.</summary>
    public void ClaimRewards()
    {
        if (Game.userData.hadGetLoginReward)
        {
            return;
        }

        // Set ahead of the payments, so a call that came back here while they run would pay
        // nothing; SaveChange below then follows flag and payments together.
        Game.userData.hadGetLoginReward = true;
        Game.AddGameMoney(Cash, TradeFeature.Event);
        Game.AddPayMoney(Gold, TradeFeature.Event);
        foreach ((BoostItems boost, _) in boosts)
        {
            Game.AddBoostItems(boost, BoostsOfEach);
        }

        Game.SaveChange();
    }

    /// <summary>
    /// Claims before closing, and offers a skin even if the reward had been claimed earlier, since
    /// ClaimRewards then merely returns.
    /// </summary>
    public void BtnOKClick()
    {
        ClaimRewards();
        Close();
        if (Settings.Form != EventForm.FORM1)
        {
            return;
        }

        // The paid skin goes first and the farm skin is tried only if that one is not for sale, so
        // at most one offer opens. If neither is for sale, the player just leaves the dialog.
        if (IsForSale(Settings.eventPayGun, Settings.eventPaySkinId))
        {
            GuiManager.instance.Get<DialogSkinPack>().ShowMe(DialogSkinPack.PaySkin);
        }
        else if (IsForSale(Settings.eventFarmGun, Settings.eventFarmSkinId))
        {
            GuiManager.instance.Get<DialogSkinPack>().ShowMe(DialogSkinPack.FarmSkin);
        }

        // Not every event has both skins.
        static bool IsForSale(string gun, int skin) => gun != "" && !LazyEventController.HasSkin(gun, skin);
    }

    public override void Refresh()
    {
        string pass = Settings.Form == EventForm.FORM4 ? $"{Say("BATTLE PASS")}  ·  " : "";
        frame.Title = pass + VUtil.GetBattlePassEventName();
        moneyAmount.Text = VUtil.GetStringFormatNum(Cash);
    }

    protected override void Build()
    {
        frame = AddFrame("", 600f, 380f);
        SceneObject box = frame.Object;
        Area body = frame.Body;
        box.AddLabel(
            "Welcome",
            Say("Good to see you. This is for the days ahead."),
            TypeScale.Strong,
            body.TopPart(24f),
            Palette.Ash
        );
        box.AddLabel("Where", BoostLook.Where, TypeScale.Body, body.WithoutTop(24f).TopPart(22f), Palette.Faint);
        // Cash and gold take the first two columns, hence the + 2: three boosts make five columns,
        // and boost 0 lands in column 2.
        Area[] cards = body.WithoutTop(54f).Columns(boosts.Length + 2, Metrics.Small);
        // Left empty here because the sum depends on the player; Refresh writes it through the
        // label kept in moneyAmount.
        moneyAmount = AddReward(cards[0], "cash", "", Say("Cash"));
        AddReward(cards[1], "gold", $"{Gold}", Say("Gold"));
        for (int i = 0; i < boosts.Length; i++)
        {
            AddReward(cards[i + 2], boosts[i].Icon, $"×{BoostsOfEach}", BoostLook.InShort(boosts[i].Boost));
        }

        box.AddButton("BtnOk", Say("CLAIM"), frame.Foot.Centre(260f, frame.Foot.Height), BtnOKClick, ButtonKind.Primary);
    }

    /// <summary>Closing takes the reward too: nobody means to leave it.</summary>
    protected override void OnBack() => BtnOKClick();

    /// <summary>
    /// Returns the amount's label so that the caller can change its text later. The icon's name
    /// also becomes part of the card's object name, and "cash" picks the highlighted plate.
    /// </summary>
    private Label AddReward(Area place, string icon, string amount, string name)
    {
        SceneObject card = frame.Object.AddPlate($"Reward.{icon}", icon == "cash" ? "card.selected" : "card", place).Object;
        Area room = card.Room().Inset(Metrics.Hair);
        card.AddLight("Glow", "light", room.Centre(room.Width * 1.2f, room.Width * 1.2f).Move(0f, 16f), Palette.Signal, 0.16f);
        card.AddIcon("Icon", icon, room.WithoutBottom(44f).Centre(68f, 68f));
        card.AddLabel("Name", name, TypeScale.Caption, room.BottomPart(18f).Inset(3f, 0f), Palette.Ash, TextAlign.Centre);
        Area figure = room.WithoutBottom(18f).BottomPart(32f);
        return card.AddLabel("Amount", amount, TypeScale.Heading, figure, align: TextAlign.Centre);
    }
}
