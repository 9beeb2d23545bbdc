using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.Crossbow;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Targets;

/// <summary>
/// The last arrow has flown: another one for a ticket of the week, or a bundle for gold, or the battle is over. Time stands still
/// meanwhile.
/// </summary>
[Template("Prefab/UI/BuyArrow")]
public sealed class BuyArrowUI : GameScreen
{
    /// <summary>Gold for a bundle, and the arrows in it.</summary>
    public const int PRICE = 300,
        AMOUNT = 3;

    private const int TextTicket = 5613,
        TextBundle = 5614,
        TitleShort = 5262,
        TextShort = 3012;

    private DialogFrame frame = null!;
    private Label lbl_content = null!,
        lbl_ticketInfo = null!,
        lbl_amount = null!;
    private Sprite go_convertTicket = null!,
        go_buyTicket = null!;
    private Button use = null!;
    private PriceButton buy = null!;

    /// <summary>Tickets when the offer opened.</summary>
    public int ticket { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Outcome;

    private static VSystem Game => VSystem.instance;

    /// <summary>The week in which the battle began: it may have ended meanwhile, and its arrows still count.</summary>
    private static MiniEventStoreData? Week => Game.lazyEventController.CurMiniEvent;

    public void Show()
    {
        ticket = Week?.ticket ?? 0;
        SoundManager.instance.PauseSoundBack();
        Game.PauseGame();
        Open();
    }

    public void BtnClick_OK()
    {
        if (!IsOpen || Gameplay.instance.IsDecided || Game.player?.gun is not { } gun || Week is not { } week)
        {
            return;
        }

        if (ticket < 1 && Game.payMoney < PRICE)
        {
            VSystem.Tell(VUtil.GetString(TextShort), title: VUtil.GetString(TitleShort));
            return;
        }

        bool isPaid = true;
        if (ticket < 1)
        {
            Game.AddPayMoney(-PRICE, TradeFeature.Unknown);
            isPaid = Game.isSpentGoldSuccess;
            Game.dailyQuestManager.BuyBullet |= isPaid;
        }

        if (isPaid)
        {
            week.ticket += ticket < 1 ? AMOUNT - 1 : -1;
        }

        Game.SaveChange();
        if (isPaid)
        {
            gun.GiveArrow();
            Close();
        }
    }

    /// <summary>The battle is won with what it has brought.</summary>
    public void BtnClick_Cancel()
    {
        if (IsOpen)
        {
            Gameplay.instance.DisableAllObject();
            Close();
        }
    }

    public override void Refresh()
    {
        bool hasTicket = ticket > 0;
        go_convertTicket.Object.Active = hasTicket;
        go_buyTicket.Object.Active = !hasTicket;
        go_convertTicket.Part<Sprite>("Picture").ShowMiniEvent("BullseyeTicket");
        go_buyTicket.Part<Sprite>("Picture").ShowMiniEvent("Arrows");
        frame.Title = Say(hasTicket ? "NOTICE" : "BUY AND USE NOW");
        lbl_content.Text = VUtil.GetString(hasTicket ? TextTicket : TextBundle);
        lbl_ticketInfo.Text = $"{ticket}/1";
        lbl_amount.Text = $"× {AMOUNT}";
        use.Object.Active = hasTicket;
        buy.Show(Say("BUY"), PRICE, PriceType.PriceTypePay, isMain: true);
        buy.Object.Active = !hasTicket && Week != null; // A new event has taken the old one's place.
    }

    protected override void Build()
    {
        frame = AddFrame("", 560f, DialogFrame.Chrome + 172f);
        SceneObject box = frame.Object;
        lbl_content = box.AddText("lbl_content", "", frame.Body.TopPart(48f), Palette.Bone);
        Area offer = frame.Body.WithoutTop(60f).TopPart(104f);
        go_convertTicket = box.AddPlate("go_convertTicket", "well", offer);
        go_buyTicket = box.AddPlate("go_buyTicket", "well", offer);
        lbl_ticketInfo = AddOffer(go_convertTicket);
        lbl_amount = AddOffer(go_buyTicket);
        Area[] buttons = frame.ButtonPlaces(2);
        box.AddButton("BtnClick_Cancel", Say("End the battle"), buttons[0], BtnClick_Cancel);
        use = box.AddButton("BtnClick_OK", Say("Use a ticket"), buttons[1], BtnClick_OK, ButtonKind.Primary);
        buy = PriceButton.Add(box, "BtnBuy", buttons[1], BtnClick_OK);
    }

    /// <summary>Ending the battle is too grave for a key that also opens its menu.</summary>
    protected override void OnBack() { }

    protected override void Closed()
    {
        Game.player?.gun.IsShowingBuyArrow = false;
        SoundManager.instance.SetEnableSoundBG();
        Game.ResumeGame();
    }

    protected override void Step()
    {
        if (Gameplay.instance.IsDecided)
        {
            Close();
        }
        else if (!Clock.IsPaused && Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
        {
            Game.PauseGame(); // The battle's menu was open over this, and has let time go on.
        }
    }

    private static Label AddOffer(Sprite place)
    {
        Area row = place.LocalRect.Centre(240f, place.LocalRect.Height);
        place.Object.AddSprite("Picture", "", row.LeftPart(100f).Centre(84f, 84f));
        return place.Object.AddLabel("Amount", "", TypeScale.Headline, row.WithoutLeft(124f));
    }
}
