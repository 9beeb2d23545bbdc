using SableFen.Game.Config;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Gold for liking the game's page, and from offer walls.</summary>
public sealed partial class VSystem
{
    public const int receiveGoldLiked = 5;

    public GuiFreeGoldFB sr_GuiFreeGoldFB => GuiManager.instance.Get<GuiFreeGoldFB>();

    /// <summary>The map may offer the page's like. Its invite and achievement icons are never shown.</summary>
    public bool IsIconLikeFBShown { get; private set; }

    /// <summary>After every loading, and when the tutorial's end or the reward has changed the answer.</summary>
    public void ShowIconFacebookAndGoogle() =>
        IsIconLikeFBShown =
            curSceneID == SceneID.Map
            && !isReceiveGoldLiked
            && userData.tutorialStep >= ConfigManager.instance.configTutorial.GetEndTuto();

    public void FBLikeClick()
    {
        const int Title = 5077,
            Text = 5076;
        sr_GuiFreeGoldFB.Show(
            isMesgYesNo: true,
            isLikeFB: true,
            VUtil.GetString(Title),
            VUtil.GetString(Text),
            receiveGoldLiked,
            0,
            GiveGift: false
        );
    }

    /// <summary>On the map the player is told first; elsewhere he is not disturbed.</summary>
    public void ApplyResponseGoldFromOfferWall(int balance)
    {
        const int Title = 5177,
            TextReceived = 5115,
            TextGold = 5081;
        if (balance < 1)
        {
            return;
        }

        if (gameCurState != GameState.GAME_STATE_MAP)
        {
            Grant();
            return;
        }

        Tell($"{VUtil.GetString(TextReceived)} {balance} {VUtil.GetString(TextGold)}", Grant, VUtil.GetString(Title));

        void Grant()
        {
            AddPayMoney(balance, TradeFeature.Ads);
            TrackingManager.LogReceiveGold(GoldReceivedSource.FREE_GOLDS, balance, LogDashboard.FACEBOOK);
            questManager.Counter(QuestType.FreeGold);
            dailyQuestManager.Counter(DailyQuestType.FreeGold);
            SaveGame();
        }
    }

    /// <summary>The player is back, perhaps from the game's page.</summary>
    private void CheckPendingLike()
    {
        if (
            GuiManager.IsInstanceValid()
            && GuiManager.instance.Existing<GuiFreeGoldFB>() is { isChecking: true }
            && facebookEventManager.facebookManager.IsLoggedIn()
        )
        {
            facebookEventManager.CheckLikedPage(false);
        }
    }
}
