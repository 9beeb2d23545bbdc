/*
 * Shows either a gift with a single OK button or a yes-or-no question about the social network.
 * Show stores the texts, amounts and flags and then opens the screen, and Refresh picks the tiles
 * and buttons from them. OnBtnYesOnly pays the gift, if Show was told to give one; OnBtnYes leads
 * on to adding friends or to the fan page. The tiles only display the amounts, so gold and cash
 * are added nowhere but in OnBtnYesOnly.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>A gift of gold and cash, paid with OK; or a question that leads to the social network.</summary>
[Template("Prefab/UI/GuiFreeGoldFB")]
public sealed class GuiFreeGoldFB : GameScreen
{
    private const float GiftHeight = 96f,
        TextHeight = 66f;

    private DialogFrame frame = null!;
    private Label LabelDesc = null!;
    private GiftTile GoldReward = null!,
        CashReward = null!,
        onlyReward = null!;
    private Button yes = null!,
        no = null!,
        yesOnly = null!;
    private string title = "",
        description = "";
    private int Gold,
        Cash;
    private bool isQuestion,
        m_isLikeFB,
        GiveGiftWhenPressOK;

    /// <summary>The player went to like the page; that is checked when he comes back.</summary>
    public bool isChecking { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    public void Show(bool isMesgYesNo, bool isLikeFB, string s_Title, string s_Desc, int NumOfGold, int NumOfCash, bool GiveGift)
    {
        (isQuestion, m_isLikeFB, GiveGiftWhenPressOK) = (isMesgYesNo, isLikeFB, GiveGift);
        (title, description, Gold, Cash) = (s_Title, s_Desc, NumOfGold, NumOfCash);
        Open();
    }

    public void Hide() => Close();

    public void OnBtnYes()
    {
        Close();
        CDebug.Log(m_isLikeFB ? "FBLikeClick OnBtnYes" : "FBAddFriendClick OnBtnYes");
        if (!m_isLikeFB)
        {
            Game.facebookEventManager.AddFriend(true);
        }
        else if (!Game.isReceiveGoldLiked)
        {
            isChecking = true;
            Game.facebookEventManager.OpenFanpage(true);
        }
    }

    public void OnBtnNo() => Close();

    public void OnBtnYesOnly()
    {
        if (GiveGiftWhenPressOK)
        {
            // Cleared before paying, so that a second press cannot pay the same gift twice.
            GiveGiftWhenPressOK = false;
            if (Cash > 0)
            {
                Game.AddGameMoney(Cash, TradeFeature.Ads);
            }

            if (Gold > 0)
            {
                Game.AddPayMoney(Gold, TradeFeature.Ads);
            }

            // The |= keeps a change that was flagged elsewhere and not yet dealt with.
            Game.isGameResourceChanged |= Cash > 0 || Gold > 0;
            Game.SaveGame();
        }

        Close();
    }

    public override void Refresh()
    {
        // True when exactly one amount is 0: 50 gold and no cash use the one wide tile, 50 and 200
        // use the two halves. Two zeros are not single and also show both halves.
        bool isSingle = (Gold == 0) != (Cash == 0);
        frame.Title = title;
        // The like question has no tiles, so the frame is 96 lower for it.
        frame.Height = DialogFrame.Chrome + TextHeight + (m_isLikeFB ? 0f : GiftHeight);
        LabelDesc.Text = description;
        GoldReward.Object.Active = CashReward.Object.Active = !m_isLikeFB && !isSingle;
        onlyReward.Object.Active = !m_isLikeFB && isSingle;
        GoldReward.Show("gold", Gold);
        CashReward.Show("cash", Cash);
        // One of the two is 0 whenever this tile is visible, so the sum is simply the other
        // amount.
        onlyReward.Show(Gold != 0 ? "gold" : "cash", Gold + Cash);
        frame.Arrange((no, isQuestion), (yes, isQuestion), (yesOnly, !isQuestion));
    }

    /// <summary>Escape does not throw a gift away.</summary>
    protected override void OnBack()
    {
        // Back answers No to a question, but counts as OK on a gift, which therefore is still
        // paid.
        if (isQuestion)
        {
            OnBtnNo();
        }
        else
        {
            OnBtnYesOnly();
        }
    }

    protected override void Build()
    {
        frame = AddFrame("", 480f, DialogFrame.Chrome + TextHeight + GiftHeight);
        SceneObject box = frame.Object;
        LabelDesc = box.AddText(nameof(LabelDesc), "", frame.Body.TopPart(TextHeight));
        // The wide tile covers the same area as the two halves, so Refresh must never show them
        // together.
        Area gifts = frame.Body.WithoutTop(TextHeight).TopPart(GiftHeight);
        Area[] halves = gifts.Columns(2, Metrics.Gap);
        CashReward = GiftTile.Add(box, nameof(CashReward), halves[0]);
        GoldReward = GiftTile.Add(box, nameof(GoldReward), halves[1]);
        onlyReward = GiftTile.Add(box, "OnlyReward", gifts);
        // All three buttons start in the frame's foot; Arrange in Refresh shows either No and Yes
        // or the single OK.
        no = box.AddButton("BtnNo", Say("No"), frame.Foot, OnBtnNo);
        yes = box.AddButton("BtnYes", Say("Yes"), frame.Foot, OnBtnYes, ButtonKind.Primary);
        yesOnly = box.AddButton("BtnYesOnly", Say("Ok"), frame.Foot, OnBtnYesOnly, ButtonKind.Primary);
    }
}
