using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Result;

/// <summary>The buttons beside the way on: the video, and a partner game's finished quest.</summary>
public sealed partial class ControlResult
{
    private const float PartnerDelay = 0.2f;

    private SceneObject goBtnVideo = null!,
        goBtnCrossPromotionCompleted = null!;
    private VideoNote videoNote = null!;
    private Label lbAdsReward = null!,
        crosspromotionLabel = null!;
    private Picture crosspromotionIconGame = null!;
    private CRQuestDataLite? crtDataCrossPromotion;

    public static void Leaderboard() => game.OpenLeaderBoard();

    public static void Sharefacebook() =>
        game.facebookEventManager.FeedBattleEndlessResults(true, battle.currWaveBattle + 1, zombieKilled);

    public void CheckingCrossPromoQuestComplete()
    {
        if (crtDataCrossPromotion != null || game.crosspromotionController.GetAllQuestComplete() is not [var quest, ..])
        {
            return;
        }

        crtDataCrossPromotion = quest;
        crosspromotionLabel.Text = $"Quest {quest.gameName} completed";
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
        if (game.crosspromotionController.RemoveCompletedQuest(quest.callbackUrl))
        {
            game.SaveGameLocal();
        }

        goBtnCrossPromotionCompleted.Active = false;
        crtDataCrossPromotion = null;
    }

    private void SetTextIconGame(Texture? tex)
    {
        crosspromotionIconGame.Texture = tex;
        crosspromotionIconGame.Object.Active = tex != null;
    }

    private void ShowVideoButton(string caption)
    {
        lbAdsReward.Text = caption;
        goBtnVideo.Active = true;
        goBtnVideo.PopIn();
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
            face.WithoutLeft(36f),
            align: TextAlign.Centre
        );
        goBtnVideo = video.Object;
        videoNote = VideoNote.Add(goBtnQuit, foot.LeftPart(StatsWidth), SEGMENT_ID.WIN_GAME, OfferVideo);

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
        goBtnVideo.Active = goBtnCrossPromotionCompleted.Active = crosspromotionIconGame.Object.Active = false;
    }
}
