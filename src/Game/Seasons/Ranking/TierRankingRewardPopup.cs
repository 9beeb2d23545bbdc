/*
 * Takes the player from a reached tier to its claimed prize. CheckHaveNewTierReach queues a
 * callback that tests the conditions again when its turn comes, and then either fills the popup
 * through ShowTierReward or gives up the turn. The claim button and the back action both end in
 * OnClaimReward, which claims, refreshes the ladder and looks for a further reached tier.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>Announces a tier that is reached, and pays it.</summary>
[Template("Prefab/UI/WorldOps/TierRankingRewardPopup")]
public sealed class TierRankingRewardPopup : GameScreen
{
    /// <summary>
    /// Tiers count down to 1 as the best in this test: 3 still gets the signal colour, 4 gets the
    /// plain one.
    /// </summary>
    private const int LastGoldenTier = 3;
    private const float ScoreHeight = 24f;

    private DialogFrame frame = null!;
    private Label score = null!;
    private PrizeCards prizes = null!;
    private SeasonManager season = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>Queues the popup of the mode's next tier if the score has reached it.</summary>
    public static void CheckHaveNewTierReach(SeasonManager season)
    {
        PopupController queue = PopupController.Instance;
        // One popup of this name at a time: a second check while one is queued adds nothing.
        if (season.tierRanking.CanClaim && !queue.HavePopup(DISPLAY_TYPE.ANYWHERE, POPUP_NAME.PERSONALREWARD))
        {
            queue.Push(Show, POPUP_NAME.PERSONALREWARD, POPUP_TYPE.CONTROLLER, DISPLAY_TYPE.ANYWHERE);
        }

        void Show(object[] _)
        {
            // The tier may have been claimed, or the mode's screen left, while the popup waited for its turn.
            if (season.Server.Screen is { IsOpen: true } && StartBattleNotification.CanLaunch && season.tierRanking.CanClaim)
            {
                // CanClaim was tested just above, so a target is expected here.
                GuiManager.instance.Get<TierRankingRewardPopup>().ShowTierReward(season.tierRanking.Target!, season);
            }
            else
            {
                // Nothing will be shown, so the turn is handed back for the popups behind it.
                PopupController.Instance.Pop();
            }
        }
    }

    public void ShowTierReward(PersonalTier tier, SeasonManager mode)
    {
        // Kept for OnClaimReward, which the button calls without arguments.
        season = mode;
        Open();
        frame.Title = tier.Title;
        score.Text = $"{Say("Score this season")}  ·  {VUtil.GetStringFormatNum(season.Score)}";
        prizes.Show(tier.rewards, tier.tier <= LastGoldenTier ? Palette.Signal : Palette.Bone);
    }

    public void OnClaimReward()
    {
        // When the claim fails, the ladder is not refreshed and no further tier is looked for, but
        // the popup closes all the same.
        if (season.tierRanking.Claim())
        {
            season.Server.Screen?.personlTierRanking.UpdateCurTierInfo();
            CheckHaveNewTierReach(season);
        }

        Close();
    }

    /// <summary>A prize is not left lying.</summary>
    protected override void OnBack() => OnClaimReward();

    protected override void Build()
    {
        frame = AddFrame("", 580f, 310f);
        score = frame.Object.AddLabel("Score", "", TypeScale.Caption, frame.Body.TopPart(ScoreHeight), Palette.Ash);
        // The cards get what the score line leaves of the body, below its 24.
        prizes = new PrizeCards(frame.Object, frame.Body.WithoutTop(ScoreHeight).Inset(0f, Metrics.Hair));
        frame.Object.AddButton("BtnClaimReward", Say("CLAIM"), frame.ButtonPlaces(1)[0], OnClaimReward, ButtonKind.Primary);
    }
}
