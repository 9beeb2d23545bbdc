/*
 * Settles a finished season step by step, or presents the new one. Queue hands it to the popup
 * controller, and Show opens it as claim or introduction. In a claim, ShowClaimRewards works out
 * what is due next and Collect_OnClick pays it, one tier at a time and the rank's prize last, then
 * queues the popup again. The two share rewards and isWaiting, and season is set only by Show, so
 * the popup must be opened through it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>Pays what is owed of the season that ended, tier after tier and then the rank, or shows the first prize of the one that began.</summary>
[Template("Prefab/UI/WorldOps/GlobalRewardPopup")]
public sealed class GlobalRewardPopup : GameScreen
{
    private const int TextLastRank = 10261;

    private DialogFrame frame = null!;
    private Label YourRank = null!;
    private PrizeCards prizes = null!;
    private Button btnClaimRewards = null!,
        btnClose = null!,
        btnGoToWOps = null!;
    /// <summary>
    /// What the cards show and, for the rank's prize, exactly what Collect_OnClick grants.
    /// </summary>
    private List<EventReward> rewards = [];
    private SeasonManager season = null!;
    /// <summary>
    /// The season's waiting flag as of the last drawing; Step compares it with the live one to
    /// notice the answer.
    /// </summary>
    private bool isWaiting;

    public enum POPUP_TYPE
    {
        CLAIM_REWARDS,
        INTRODUCE_REWARDS,
    }

    public POPUP_TYPE pType { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>Once: when its turn comes it is the claim if one is due, else the introduction.</summary>
    public static void Queue(SeasonManager season, float delay)
    {
        if (!PopupController.Instance.HavePopup(DISPLAY_TYPE.REGIONMAP, season.Notices.Reward))
        {
            PopupController.Instance.Push(
                _ =>
                    GuiManager
                        .instance.Get<GlobalRewardPopup>()
                        .Show(season, season.IsClaimDue ? POPUP_TYPE.CLAIM_REWARDS : POPUP_TYPE.INTRODUCE_REWARDS),
                season.Notices.Reward,
                Ui.POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.REGIONMAP,
                delay: delay
            );
        }
    }

    public void Show(SeasonManager mode, POPUP_TYPE type)
    {
        season = mode;
        pType = type;
        // Opened before filling, because either branch may find nothing to show and close again,
        // and Collect_OnClick does nothing while the popup is closed.
        Open();
        if (type == POPUP_TYPE.CLAIM_REWARDS)
        {
            ShowClaimRewards();
        }
        else
        {
            ShowIntroduceRewards();
        }
    }

    public void Collect_OnClick()
    {
        if (isWaiting || !IsOpen)
        {
            return;
        }

        // Each press claims one tier: with three tiers reached, three presses pay them and a
        // fourth pays the rank's prize.
        if (season.tierRanking.Claim())
        {
            ShowClaimRewards();
            return;
        }

        // Marked as claimed first, because a grant may save the game.
        season.CloseLastSeason();
        // By now rewards holds the rank's prize: ShowClaimRewards puts a tier's rewards there only
        // while one can be claimed, and Claim has just refused.
        SeasonRewards.Give(rewards, TradeFeature.WorldOpt);
        VSystem.instance.SaveGame();
        Close();
        Queue(season, 0f);
    }

    public void OnClick_GoToWOps()
    {
        Close();
        GuiManager.instance.Get<RegionMap>().CallOnClick(season);
    }

    protected override void Build()
    {
        frame = AddFrame("", 600f, 364f);
        YourRank = frame.Object.AddLabel("YourRank", "", TypeScale.Strong, frame.Body.TopPart(40f), Palette.Ash);
        YourRank.MaxLines = 2;
        prizes = new PrizeCards(frame.Object, frame.Body.WithoutTop(50f).WithoutBottom(Metrics.Hair));
        btnClaimRewards = frame.Object.AddButton("BtnCollect", Say("Collect"), frame.Foot, Collect_OnClick, ButtonKind.Primary);
        btnClose = frame.Object.AddButton("BtnClose", Say("Close"), frame.Foot, Close);
        btnGoToWOps = frame.Object.AddButton("BtnGoToWOps", Say("Go"), frame.Foot, OnClick_GoToWOps, ButtonKind.Primary);
    }

    /// <summary>A prize is not left lying.</summary>
    protected override void OnBack()
    {
        if (pType == POPUP_TYPE.CLAIM_REWARDS)
        {
            // While waiting, Collect_OnClick returns at once, so going back has no effect until
            // the answer is in.
            Collect_OnClick();
        }
        else
        {
            Close();
        }
    }

    protected override void Step()
    {
        if (isWaiting && !season.isWatingToGetReward)
        {
            ShowClaimRewards();
        }
    }

    /// <summary>
    /// An unknown season or a rank without a prize leads to null here, and the callers take an
    /// empty list as nothing to pay.
    /// </summary>
    private List<EventReward> PrizeOf(string code, long rank, long total) =>
        [.. SeasonRewards.Of(season.PrizesOf(SeasonManager.ParseEventCode(code))?.GetConfigByRank(rank, total))];

    private void ShowClaimRewards()
    {
        isWaiting = season.isWatingToGetReward;
        bool isRanked = !isWaiting && season.IsClaimDue;
        PersonalTier? tier = isRanked && season.tierRanking is { CanClaim: true } ladder ? ladder.Target : null;
        // A claimable tier comes before the rank's prize. While waiting, or with no claim due, the
        // list is empty.
        rewards = !isRanked ? [] : tier?.rewards ?? PrizeOf(season.SavedCode, season.lastEventRank, season.lastTotalRank);
        string line = isWaiting ? Say("Please wait") : tier?.Title ?? VUtil.ParseString(TextLastRank, [season.lastEventRank]);
        Fill(season.ClaimTitle, line);
        // Nothing to show means no press is needed. A tier whose rewards were all malformed is
        // passed in the same way, and Collect_OnClick then calls this method again for the next
        // step.
        if (isRanked && rewards.Count == 0)
        {
            Collect_OnClick(); // No bracket holds the rank.
        }
        else if (!isWaiting && !isRanked)
        {
            Close();
            Queue(season, 0f);
        }
    }

    private void ShowIntroduceRewards()
    {
        isWaiting = false;
        // Rank 1 of 1 stands in for a real result, to look up the first prize.
        rewards = season.IsIntroDue ? PrizeOf(season.curEventCode, 1, 1) : [];
        if (rewards.Count == 0)
        {
            Close();
            return;
        }

        Fill(VUtil.GetString(season.Notices.TextIntroTitle), VUtil.GetString(season.Notices.TextIntro));
        // Marked only once it is shown, so an introduction that found no prize is not marked.
        season.MarkIntroduced();
    }

    private void Fill(string title, string line)
    {
        bool isClaim = pType == POPUP_TYPE.CLAIM_REWARDS;
        frame.Title = title;
        YourRank.Text = line;
        prizes.Show(rewards, Palette.Bone);
        // A claim that is still waiting has no button at all; an introduction has Close and Go.
        frame.Arrange((btnClaimRewards, isClaim && !isWaiting), (btnClose, !isClaim), (btnGoToWOps, !isClaim));
    }
}
