/*
 * Runs one dialog for two offers: skipping a main quest for gold, or sharing an achievement. Show
 * loads the record for the id and opens the screen, Refresh fills in texts and buttons by
 * isAchievement, and OnBtnYes carries out the offer. Every way out goes through Leave, which
 * closes the screen and passes an id to the controller, whose OnClosed event reports it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>Offers to finish a main quest for gold, or to share an achievement.</summary>
[Template("Prefab/UI/SkipQuest")]
public sealed class GuiSkipQuestEvent : GameScreen
{
    /// <summary>
    /// Ids of the question's text, which Refresh looks up with VUtil.GetString.
    /// </summary>
    private const int TextSkip = 320001,
        TextShare = 320002;

    private DialogFrame frame = null!;
    private Label description = null!,
        question = null!;
    private Button btnNo = null!,
        btnShare = null!;
    private PriceButton btnSkip = null!;
    /// <summary>
    /// Show sets only one of the two records and the other keeps its earlier value, so
    /// isAchievement decides which one counts.
    /// </summary>
    private QuestRecord? questRecord;
    private AchievementRecord? achieRecord;
    private bool isAchievement;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    public void Show(int Id, bool isAchievement)
    {
        // The flag and the record are set before Open because Refresh draws from them.
        this.isAchievement = isAchievement;
        if (isAchievement)
        {
            achieRecord = ConfigManager.instance.configAchievement.GetAchievement(Id);
        }
        else
        {
            questRecord = ConfigManager.instance.configQuest.GetQuest(Id);
        }

        Open();
    }

    /// <summary>
    /// Serves both the skip and the share button; without the matching record it does nothing.
    /// </summary>
    public void OnBtnYes()
    {
        if (isAchievement && achieRecord is { } won)
        {
            Game.facebookEventManager.FeedAchievement(
                won.achievementId,
                VUtil.GetNameAchievement(won),
                description.Text,
                won.feedFBPayMoney,
                autoLogin: true
            );
            OnBtnNo();
        }
        else if (!isAchievement && questRecord is { } quest)
        {
            // Compared before paying, since the payment lowers the balance: with 100 gold and a
            // price of 60, the 40 left would look like too little.
            bool canPay = Game.payMoney >= quest.costSkip;
            Game.AddPayMoney(-quest.costSkip, TradeFeature.Quest); // A refusal tells what is missing.
            // Without enough gold the quest stays open and so does the dialog.
            if (canPay)
            {
                Game.questManager.SetCompletedQuest(quest.questId);
                Game.IncreaseTrackingTotalSkipQuest(1);
                OnBtnNo();
            }
        }
    }

    /// <summary>
    /// Passes the id of the quest last loaded, or 0 if there has been none.
    /// </summary>
    public void OnBtnNo() => Leave(questRecord?.questId ?? 0);

    public override void Refresh()
    {
        frame.Title = isAchievement ? Say("CONGRATULATIONS!") : Say("Quests");
        question.Text = VUtil.GetString(isAchievement ? TextShare : TextSkip);
        // A record that was not found leaves the description empty.
        description.Text = (isAchievement, achieRecord, questRecord) switch
        {
            (true, { } won, _) => QuestText.Describe(won.descId, won.counter, won.IdObjectName),
            (false, _, { } quest) => QuestText.Describe(quest.descId, quest.counter, quest.idObjectName),
            _ => "",
        };
        btnSkip.Show(Say("Skip"), questRecord?.costSkip ?? 0, PriceType.PriceTypePay, isMain: true);
        // The gold is named only when it is above zero: 50 adds "+50 gold" after the yes.
        btnShare.SetText(
            achieRecord is { feedFBPayMoney: > 0 and var gold }
                ? $"{Say("YES")}  {string.Format(Say("+{0} gold"), gold)}"
                : Say("YES")
        );
        // Skip and share exclude each other, so two buttons stand in the foot at a time.
        frame.Arrange((btnNo, true), (btnSkip.Button, !isAchievement), (btnShare, isAchievement));
    }

    protected override void Build()
    {
        frame = AddFrame("", 480f, 260f);
        SceneObject well = frame.Object.AddPlate("Goal", "well", frame.Body.TopPart(60f)).Object;
        well.AddIcon("Icon", "skull", well.Room().LeftPart(64f).Centre(Metrics.IconMedium, Metrics.IconMedium));
        description = well.AddLabel("Description", "", TypeScale.Strong, well.Room().WithoutLeft(64f).WithoutRight(Metrics.Gap));
        question = frame.Object.AddText("Question", "", frame.Body.WithoutTop(72f));
        btnNo = frame.Object.AddButton("BtnNo", Say("NO"), frame.Foot, OnBtnNo);
        btnSkip = PriceButton.Add(frame.Object, "BtnSkipQuest", frame.Foot, OnBtnYes);
        btnShare = frame.Object.AddButton("BtnShare", " ", frame.Foot, OnBtnYes, ButtonKind.Primary);
    }

    /// <summary>
    /// A new rank closes the dialog with -1, which listeners can tell from a quest's id.
    /// </summary>
    protected override void Subscribe() => Listen(Game, nameof(Game.LevelChange), () => Leave(-1));

    protected override void OnBack() => OnBtnNo();

    private void Leave(int questId)
    {
        Close();
        GuiManager.instance.Hide(GuiManager.instance.guiSkipQuest, questId);
    }
}
