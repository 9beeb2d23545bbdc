/*
 * Builds and drives the two offers beside the continue button: a video that multiplies the reward,
 * and a finished quest from a partner game. AddFootButtons creates both hidden and must run before
 * anything else here touches their labels or pictures. ShowVideoButton fills in and reveals the
 * first, CheckingCrossPromoQuestComplete the second. The quest on offer is held in
 * crtDataCrossPromotion until the player opens it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Result;

/// <summary>The buttons beside the way on: the video, and a partner game's finished quest.</summary>
public sealed partial class ControlResult
{
    private const float PartnerDelay = 0.2f,
        GoldSumWidth = 84f;

    private SceneObject goBtnVideo = null!,
        goBtnCrossPromotionCompleted = null!;
    private MultipliedSum cashSum = null!,
        goldSum = null!;
    /// <summary>
    /// The whole strip for the sums, kept so that ShowVideoButton can divide it again on each call.
    /// </summary>
    private Area sums;
    private Label lbAdsReward = null!,
        crosspromotionLabel = null!;
    private Picture crosspromotionIconGame = null!;
    /// <summary>
    /// The quest being offered, null when there is none. It also stops a second check from
    /// replacing an offer that is already up.
    /// </summary>
    private CRQuestDataLite? crtDataCrossPromotion;

    public static void Leaderboard() => game.OpenLeaderBoard();

    /// <summary>
    /// The wave counter starts at 0, so one is added: the first wave is shared as 1.
    /// </summary>
    public static void Sharefacebook() =>
        game.facebookEventManager.FeedBattleEndlessResults(true, battle.currWaveBattle + 1, zombieKilled);

    public void CheckingCrossPromoQuestComplete()
    {
        // The list pattern takes the first finished quest and fails on an empty list. Further
        // quests wait for a later check.
        if (crtDataCrossPromotion != null || game.crosspromotionController.GetAllQuestComplete() is not [var quest, ..])
        {
            return;
        }

        crtDataCrossPromotion = quest;
        crosspromotionLabel.Text = $"Quest {quest.gameName} completed";
        // The icon loads independently of the button, which appears after its short delay even if
        // the picture is late or missing.
        StartRoutine(quest.DownloadOrLoadGameIcon((_, icon) => SetTextIconGame(icon)));
        StartRoutine(Core.VUtil.Delay(PartnerDelay, () => goBtnCrossPromotionCompleted.Active = true));
    }

    public void OnOpenCrossPromotionResult()
    {
        if (crtDataCrossPromotion is not { } quest)
        {
            return;
        }

        quest.OpenCallbackUrl();
        // Saves only if the quest was really removed, so that it is not offered again from the
        // stored state.
        if (game.crosspromotionController.RemoveCompletedQuest(quest.callbackUrl))
        {
            game.SaveGameLocal();
        }

        goBtnCrossPromotionCompleted.Active = false;
        // Clearing the quest allows the next check to offer another one.
        crtDataCrossPromotion = null;
    }

    private void SetTextIconGame(Texture? tex)
    {
        // Without a texture the picture is hidden, so no empty frame stands beside the text.
        crosspromotionIconGame.Texture = tex;
        crosspromotionIconGame.Object.Active = tex != null;
    }

    private void ShowVideoButton(int cash, int gold)
    {
        lbAdsReward.Text = ExtraRewardUI.MultiplierText(Multiplier);
        // Two sums share the strip, with gold in a fixed width at the right. A single sum gets all
        // of it.
        bool hasBoth = cash > 0 && gold > 0;
        cashSum.MoveTo(hasBoth ? sums.WithoutRight(GoldSumWidth) : sums);
        goldSum.MoveTo(hasBoth ? sums.RightPart(GoldSumWidth) : sums);
        cashSum.Show(cash, Multiplier);
        goldSum.Show(gold, Multiplier);
        goBtnVideo.Active = true;
    }

    /// <param name="foot">What the way on leaves free.</param>
    private void AddFootButtons(Area foot)
    {
        Button video = goBtnQuit.AddButton("BtnVideo", "", foot.LeftPart(StatsWidth), DoubleRewardClick);
        Area face = video.Face!.Room().Inset(Metrics.Inset, 0f);
        video.Face!.AddSymbol("Symbol", "video", face.LeftPart(30f), Palette.Signal);
        lbAdsReward = video.Face!.AddLabel(
            nameof(lbAdsReward),
            "",
            TypeScale.Heading,
            face.WithoutLeft(36f).WithoutTop(5f).TopPart(26f),
            align: TextAlign.Centre
        );
        sums = face.WithoutLeft(36f).WithoutBottom(6f).BottomPart(20f);
        cashSum = MultipliedSum.Add(video.Face!.AddGroup(nameof(cashSum), sums).Object, "cash", TypeScale.Strong);
        goldSum = MultipliedSum.Add(video.Face!.AddGroup(nameof(goldSum), sums).Object, "gold", TypeScale.Strong);
        goBtnVideo = video.Object;
        VideoWatch.Add(goBtnVideo, SEGMENT_ID.WIN_GAME, RefreshVideoOffer);

        Button partner = goBtnQuit.AddButton(
            "BtnCrossPromotion",
            "",
            foot.WithoutLeft(StatsWidth + Metrics.Gap),
            OnOpenCrossPromotionResult
        );
        face = partner.Face!.Room().Inset(Metrics.Gap, Metrics.Small);
        crosspromotionIconGame = partner.Face!.AddPicture("Icon", face.LeftPart(face.Height));
        crosspromotionLabel = partner.Face!.AddLabel(
            "Quest",
            "",
            TypeScale.Strong,
            face.WithoutLeft(face.Height + Metrics.Small)
        );
        goBtnCrossPromotionCompleted = partner.Object;
        // Hidden until there is something to offer. The touch handler in BuildPrompt also reads
        // goBtnVideo.Active, so showing the video button changes what a touch beside it does.
        goBtnVideo.Active = goBtnCrossPromotionCompleted.Active = crosspromotionIconGame.Object.Active = false;
    }
}
