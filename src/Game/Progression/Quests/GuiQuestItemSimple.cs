/*
 * Shows one main quest as a line of text with its count and a thin progress bar. Add builds the
 * widgets once; SetInfo then fills them by quest id, with the text from the configuration and the
 * counters from the quest manager. Nothing here listens for changes, so SetInfo has to be called
 * again to bring the row up to date.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression.Quests;

/// <summary>A main quest in one line, for the pause screen.</summary>
public sealed class GuiQuestItemSimple : Component
{
    private Label lbDes = null!,
        lbprogress = null!;
    private Meter Progress = null!;
    private Sprite goFinished = null!;

    public static GuiQuestItemSimple Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "well", place).Object.Add<GuiQuestItemSimple>(made => made.Build());

    public void SetInfo(int questID)
    {
        QuestRecord? record = ConfigManager.instance.configQuest.GetQuest(questID);
        QuestData? quest = VSystem.instance.questManager.GetQuestData(questID);
        // The whole row hides unless both the record and the progress exist, and a later call with
        // a known id brings it back.
        Object.Active = record != null && quest != null;
        if (record != null && quest != null)
        {
            lbDes.Text = QuestText.Describe(record.descId, record.counter, record.idObjectName);
            lbprogress.Text = $"({quest.currCounter}/{quest.counterObjective})";
            goFinished.Object.Active = quest.currCounter >= quest.counterObjective;
            // The bar shows only for a quest under way: 2 of 5 fills it to 0.4, while 0 of 5 and 5
            // of 5 hide it.
            Progress.Object.Active = quest.currCounter > 0 && quest.currCounter < quest.counterObjective;
            Progress.Value = (float)quest.currCounter / quest.counterObjective;
        }
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Gap, Metrics.Small);
        lbDes = Object.AddLabel("lbDes", "", TypeScale.Strong, room.WithoutRight(120f));
        lbprogress = Object.AddLabel(
            "lbprogress",
            "",
            TypeScale.Strong,
            room.WithoutRight(30f).RightPart(84f),
            Palette.Ash,
            TextAlign.Right
        );
        Progress = Object.AddMeter(
            "Progress",
            Object.Room().Inset(Metrics.Gap, 5f).WithoutRight(120f).BottomPart(5f),
            0f,
            Palette.Sea
        );
        goFinished = Object.AddSymbol("goFinished", "check", room.RightPart(22f).Centre(22f, 22f), Palette.Sea);
    }
}
