using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>Pays the rank of the season that ended, or shows the first prize of the one that began.</summary>
[Template("Prefab/UI/WorldOps/GlobalRewardPopup")]
public sealed class GlobalRewardPopup : GameScreen
{
    /// <summary>The preference that holds the code of the season last introduced.</summary>
    public const string IntroSeenKey = "wopsIntro";

    private const int TextLastRank = 10261,
        TextIntroTitle = 10328,
        TextIntro = 10329;

    private DialogFrame frame = null!;
    private Label YourRank = null!;
    private PrizeCards prizes = null!;
    private Button btnClaimRewards = null!,
        btnClose = null!,
        btnGoToWOps = null!;
    private ConfigGlobalRankingRewardRecord? rankingRecord;
    private bool isWaiting;

    public enum POPUP_TYPE
    {
        CLAIM_REWARDS,
        INTRODUCE_REWARDS,
    }

    public static bool IsIntroDue =>
        WorldOpsManager.IsSeasonCode(WorldOpsManager.curEventCode)
        && Preferences.GetText(IntroSeenKey) != WorldOpsManager.curEventCode;

    public POPUP_TYPE pType { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static WorldOpsManager Season => VSystem.instance.worldOpsManager;

    /// <summary>Once: when its turn comes it is the claim if one is due, else the introduction.</summary>
    public static void Queue(float delay)
    {
        if (!PopupController.Instance.HavePopup(DISPLAY_TYPE.REGIONMAP, POPUP_NAME.WORLDOPSREWARD))
        {
            PopupController.Instance.Push(
                _ =>
                    GuiManager
                        .instance.Get<GlobalRewardPopup>()
                        .Show(Season.IsClaimDue ? POPUP_TYPE.CLAIM_REWARDS : POPUP_TYPE.INTRODUCE_REWARDS),
                POPUP_NAME.WORLDOPSREWARD,
                Ui.POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.REGIONMAP,
                delay: delay
            );
        }
    }

    public void Show(POPUP_TYPE type)
    {
        pType = type;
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

        // Marked as claimed first, because a grant may save the game.
        Season.CloseLastSeason();
        SeasonRewards.Give(SeasonRewards.Of(rankingRecord));
        VSystem.instance.SaveGame();
        Close();
        Queue(0f);
    }

    public void OnClick_GoToWOps()
    {
        Close();
        GuiManager.instance.Get<RegionMap>().CallOnClickWO();
    }

    protected override void Build()
    {
        frame = AddFrame("", 600f, 356f);
        YourRank = frame.Object.AddLabel("YourRank", "", TypeScale.Strong, frame.Body.TopPart(30f), Palette.Ash);
        prizes = new PrizeCards(frame.Object, frame.Body.WithoutTop(42f).WithoutBottom(Metrics.Hair));
        btnClaimRewards = frame.Object.AddButton("BtnCollect", Say("Collect"), frame.Foot, Collect_OnClick, ButtonKind.Primary);
        btnClose = frame.Object.AddButton("BtnClose", Say("Close"), frame.Foot, Close);
        btnGoToWOps = frame.Object.AddButton("BtnGoToWOps", Say("Go"), frame.Foot, OnClick_GoToWOps, ButtonKind.Primary);
    }

    /// <summary>A prize is not left lying.</summary>
    protected override void OnBack()
    {
        if (pType == POPUP_TYPE.CLAIM_REWARDS)
        {
            Collect_OnClick();
        }
        else
        {
            Close();
        }
    }

    protected override void Step()
    {
        if (isWaiting && !Season.isWatingToGetReward)
        {
            ShowClaimRewards();
        }
    }

    private static ConfigGlobalRankingRewardRecord? PrizeOf(string code, long rank, long total) =>
        ConfigManager
            .instance.configGlobalRankingReward(WorldOpsManager.ParseEventCodeToWorldOpsId(code))
            ?.GetConfigByRank(rank, total);

    private void ShowClaimRewards()
    {
        isWaiting = Season.isWatingToGetReward;
        bool isRanked = !isWaiting && Season.IsClaimDue;
        rankingRecord = isRanked
            ? PrizeOf(VSystem.instance.userData.worldOpsEventCode, Season.lastEventRank, Season.lastTotalRank)
            : null;
        Fill(
            Say("WORLD QUESTS REWARDS"),
            isWaiting ? Say("Please wait") : VUtil.ParseString(TextLastRank, [Season.lastEventRank])
        );
        if (isRanked && rankingRecord == null)
        {
            Collect_OnClick(); // No bracket holds the rank.
        }
        else if (!isWaiting && !isRanked)
        {
            Close();
            Queue(0f);
        }
    }

    private void ShowIntroduceRewards()
    {
        isWaiting = false;
        rankingRecord = IsIntroDue ? PrizeOf(WorldOpsManager.curEventCode, 1, 1) : null;
        if (rankingRecord == null)
        {
            Close();
            return;
        }

        Fill(VUtil.GetString(TextIntroTitle), VUtil.GetString(TextIntro));
        Preferences.SetText(IntroSeenKey, WorldOpsManager.curEventCode);
    }

    private void Fill(string title, string line)
    {
        bool isClaim = pType == POPUP_TYPE.CLAIM_REWARDS;
        frame.Title = title;
        YourRank.Text = line;
        prizes.Show([.. SeasonRewards.Of(rankingRecord)], Palette.Bone);
        frame.Arrange((btnClaimRewards, isClaim && !isWaiting), (btnClose, !isClaim), (btnGoToWOps, !isClaim));
    }
}
