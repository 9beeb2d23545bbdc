/*
 * Picks a random quest from the daily or main quests it is handed and shows its description and
 * progress in a clickable box. ShowDailyRecommend and ShowMainReCommend pass their texts to
 * Present, which fills the labels and opens the box, while ShowEventRecommend opens it without new
 * texts. All three set currentrecommend, which RecomentBoxClick later reads to choose the tab of
 * the quest screen.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>A box on the map that suggests one open quest.</summary>
[Template("Prefab/UI/Recommend")]
public sealed class VRecommend : GameScreen
{
    private Label lbTitle = null!,
        lbDes = null!;
    private QuestSubTab currentrecommend;

    public static VRecommend instance => GuiManager.instance.Get<VRecommend>();

    public override ScreenLayer Layer => ScreenLayer.Base;

    private static VSystem Game => VSystem.instance;

    public void ShowDailyRecommend(List<DailyQuestData> dailyQuest)
    {
        // With no daily quests the box stays as it was, open or closed, with its earlier texts and
        // target.
        if (dailyQuest.Count > 0)
        {
            DailyQuestData quest = dailyQuest[Game.random.Range(0, dailyQuest.Count)];
            string text = QuestText.Describe(quest.descriptionId, quest.counterObjective, quest.objectId);
            Present(QuestSubTab.Daily, Say("Daily quest"), $"{text} ({quest.curCounter}/{quest.counterObjective})");
        }
    }

    public void ShowMainReCommend(Dictionary<int, QuestData> mainQuest)
    {
        // The upper bound is kept at 1 or more, so an empty dictionary still gives a valid range;
        // ElementAtOrDefault then finds nothing and the box isn't opened.
        QuestData? quest = mainQuest.Values.ElementAtOrDefault(Game.random.Range(0, Math.Max(1, mainQuest.Count)));
        if (quest != null && ConfigManager.instance.configQuest.GetQuest(quest.questId) is { } record)
        {
            string text = QuestText.Describe(record.descId, record.counter, record.idObjectName);
            Present(QuestSubTab.Main, Say("Main"), $"{text} ({quest.currCounter}/{quest.counterObjective})");
        }
    }

    /// <summary>The box keeps its texts; only where it leads changes.</summary>
    public void ShowEventRecommend()
    {
        currentrecommend = QuestSubTab.Event;
        Open();
    }

    public void HideRecommend() => Close();

    public void RecomentBoxClick() => GuiManager.instance.guiQuest.ShowQuest(currentrecommend);

    protected override void Build()
    {
        const float Island = 248f; // The plate of the last region lies there.
        // The order of the cuts matters: the menu strip comes off before the bottom 58 are kept,
        // so the box sits above the menu. It then starts 248 in from the margin and is 300 wide.
        Area place = Object
            .Room()
            .Inset(Metrics.Margin)
            .WithoutBottom(MapDoorRows.MenuHeight + Metrics.Gap)
            .BottomPart(58f)
            .WithoutLeft(Island)
            .LeftPart(300f);
        SceneObject box = Object.AddCard("RecommendBox", place, RecomentBoxClick).Object;
        Area room = box.Room().Inset(Metrics.Gap, 7f);
        lbTitle = box.AddLabel("lbTitle", "", TypeScale.Caption, room.TopPart(18f), Palette.Signal);
        lbDes = box.AddLabel("lbDes", "", TypeScale.Strong, room.BottomPart(24f));
    }

    /// <summary>
    /// The tab changes together with the texts, so that a click leads to the kind of quest on show.
    /// </summary>
    private void Present(QuestSubTab kind, string title, string text)
    {
        currentrecommend = kind;
        lbTitle.Text = title;
        lbDes.Text = text;
        Open();
    }
}
