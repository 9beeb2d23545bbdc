/*
 * Builds and runs the main tab, where handed-in quests fill the skull bar and a full bar raises
 * the pay. A hand-in ends in QuestHandedIn, which calls RefreshMain; that redraws the side panel
 * and the rows and, when the bar is full, starts StartLevelUp. The routine lets the skulls fly,
 * has QuestManager take them and raise the rank, and calls RefreshMain again, so several ranks can
 * follow in a row. The flag runningEffect is shared with the rest of the screen and holds back
 * tabs, exit and rows meanwhile.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>
/// The main tab: three quests, and the bar that their skulls fill. A full one raises what quests pay, and not the player's rank:
/// that comes with experience.
/// </summary>
public sealed partial class GuiQuestEvent
{
    /// <summary>
    /// Both the layout and the number of quests shown follow this, so a row index cannot run past
    /// the areas cut for it.
    /// </summary>
    private const int Rows = 3;

    /// <summary>The step tutorial waits here for a quest to be handed in.</summary>
    private const int HandInStep = 27;
    private const float SideWidth = 230f;
    /// <summary>
    /// A skull starts every 0.125 seconds and flies for 0.25, so the flights overlap.
    /// </summary>
    private const float SkullFlight = 0.25f,
        SkullSpacing = 0.125f;

    private WidgetList<GuiQuestItem> uiItems = null!;
    private WidgetList<Sprite> fliers = null!;
    private RankIconControl rankIcon = null!;
    private UnlockItemControl nextRank = null!;
    private Sprite skullSign = null!,
        paySign = null!,
        goLockNextRank = null!;
    private Label lbNumCollected = null!;
    private Meter progressBarSkull = null!;
    private Button goCheatRank = null!;
    /// <summary>
    /// Set while StartLevelUp runs. Closing the screen clears it too.
    /// </summary>
    private bool runningEffect;

    /// <summary>Where a handed-in quest's skull flies.</summary>
    internal Vector3 SkullTarget => skullSign.Object.Position;

    /// <summary>
    /// Null when the table has no row for the current quest rank, which its users have to test.
    /// </summary>
    private static QuestMissionRecord? SkullRank =>
        ConfigManager.instance.configQuestMission.GetMissionRecord(Game.levelQuestMission);

    public void ShowTip(QuestRecord questRecord)
    {
        if (QuestTip.Of(questRecord) is { } tip)
        {
            // A tip without text is shown as an item instead, with its icon and title.
            VMessageBox.instance.Show(
                VMessageType.Information,
                Say("Hint"),
                tip.Text,
                itemInfoShow: tip.Text == "" ? new(tip.Icon, tip.Title) : null
            );
        }
    }

    /// <summary>The bar grows from its old fill.</summary>
    public void UpdateNumSkull()
    {
        // A missing rank or one that needs 0 skulls leaves label and bar as they were, which also
        // avoids a division by zero.
        if (SkullRank is { numberOfSkull: > 0 } rank)
        {
            lbNumCollected.Text = $"{Game.currSkull} / {rank.numberOfSkull}";
            // With 7 skulls where 5 are needed the label reads "7 / 5", but the bar stops at 1.
            float fill = Math.Min(1f, (float)Game.currSkull / rank.numberOfSkull);
            ValueTween.Run(progressBarSkull.Value, fill, 0.3f, value => progressBarSkull.Value = value).Owner = this;
        }
    }

    public void OnBtnCheatRankClick()
    {
        // Sets the count to just what the rank needs, whatever was there, and then takes the same
        // path as a real hand-in.
        Game.currSkull = SkullRank?.numberOfSkull ?? 0;
        QuestHandedIn();
    }

    internal void QuestHandedIn()
    {
        if (Game.userData.tutorialStep == HandInStep)
        {
            VTutorialManager.AddTutoAssistShow(HandInStep);
        }

        Game.autoPlay.CheckNewAction();
        // While a row still plays its effect or a level-up is on show, the rows are left alone.
        if (!RunningEffect)
        {
            RefreshMain();
        }
    }

    private void RefreshMain()
    {
        rankIcon.InitIcon(Game.level);
        nextRank.ShowAfter(Game.level);
        goLockNextRank.Object.Active =
            ConfigManager.instance.configQuestMission.GetMissionRecord(Game.levelQuestMission + 1) == null;
        // Once set it is not cleared here. It also stops QuestManager from counting main quests,
        // and the test for a full bar below relies on it.
        Game.isMaxRank |= goLockNextRank.Object.Active;
        goCheatRank.Object.Active = Game.isUseCheat;
        UpdateNumSkull();
        // Up to here the side panel is brought up to date even during an effect; rows and fliers
        // wait until it is over.
        if (RunningEffect || SkullRank is not { } rank)
        {
            return;
        }

        fliers.Show<int>([], (_, _) => { });
        uiItems.Show((Game.userData.questMissionData ?? []).Keys.Take(Rows), (row, id) => row.RefreshInfo(id));
        // A surplus is allowed and kept for the next rank. At the top rank the skulls stay in the
        // bar and nothing is played.
        if (Game.currSkull >= rank.numberOfSkull && rank.numberOfSkull > 0 && !Game.isMaxRank)
        {
            StartRoutine(StartLevelUp(rank.numberOfSkull));
        }
    }

    /// <summary>The bar's skulls turn into better pay, one after another.</summary>
    private IEnumerator<Wait> StartLevelUp(int skulls)
    {
        runningEffect = true;
        fliers.Show(Enumerable.Range(0, skulls), (flier, i) =>
        {
            SceneObject thing = flier.Object;
            thing.Position = SkullTarget;
            thing.LocalScale = Vector3.One;
            ValueTween move = ValueTween.Move(thing, paySign.Object.LocalPosition, SkullFlight).Then(() => thing.Active = false),
                shrink = ValueTween.Scale(thing, new Vector3(0.5f), SkullFlight);
            // The highest index leaves first. Of 4 skulls, number 3 waits 0.125 seconds and number
            // 0 waits 0.5.
            move.Delay = shrink.Delay = (skulls - i) * SkullSpacing;
            move.Owner = shrink.Owner = this;
        });
        // Lasts until the final skull has landed: for 4 skulls 4 * 0.125 + 0.25 = 0.75 seconds.
        yield return Wait.Seconds(skulls * SkullSpacing + SkullFlight);
        // Skulls and pay change here and not earlier. If the routine is cut off before this, the
        // bar is still full and the next refresh starts it anew.
        Game.questManager.FinishQuest();
        Game.isGameResourceChanged = true;
        // Must come before RefreshMain, which would otherwise turn back early and show neither the
        // new pay nor a further rank.
        runningEffect = false;
        RefreshMain();
    }

    /// <summary>
    /// The row is found by quest id, and nothing happens when no row shows that quest any more.
    /// </summary>
    private void guiSkipQuest_OnClosed(int idQuest) =>
        uiItems.FirstOrDefault(row => row.Exists() && row.questRecord?.questId == idQuest)?.CheckMyQuest(wasSkipped: true);

    private void BuildMain(SceneObject page)
    {
        SceneObject side = page.AddPlate("goInfoPanel", "panel", page.Room().LeftPart(SideWidth)).Object;
        // The strips are measured by hand from the top and the bottom of one panel: the count
        // takes 180 to 212, the bar 218 to 228, and the pay begins at 236. Moving one means
        // checking its neighbours.
        Area room = side.Room().Inset(Metrics.Inset),
            count = room.WithoutTop(180f).TopPart(32f),
            pay = room.WithoutTop(236f).WithoutBottom(144f);
        rankIcon = RankIconControl.Add(side, "rankIcon", room.TopPart(170f));
        skullSign = side.AddIcon("Skull", "skull", count.LeftPart(32f));
        lbNumCollected = side.AddLabel("lbNumCollected", "", TypeScale.Heading, count.WithoutLeft(40f), align: TextAlign.Right);
        progressBarSkull = side.AddMeter("progressBarSkull", room.WithoutTop(218f).TopPart(10f), 0f, Palette.Signal);
        paySign = side.AddIcon("Pay", "cash", pay.LeftPart(32f));
        side.AddLabel(
            "PayNote",
            Say(LoadingTips.SkullAdvice),
            TypeScale.Body with
            {
                Size = 12f,
                LineHeight = 1.2f,
            },
            pay.WithoutLeft(40f),
            Palette.Ash
        ).MaxLines = 3;
        side.AddSection("NextRankTitle", Say("Next rank"), room.BottomPart(140f).TopPart(20f));
        nextRank = UnlockItemControl.Add(side, room.BottomPart(112f));
        goLockNextRank = side.AddSymbol(
            "goLockNextRank",
            "lock",
            room.BottomPart(106f).TopPart(22f).RightPart(28f),
            Palette.Faint
        );
        goCheatRank = side.AddButton(
            "BtnCheatRank",
            "",
            room.TopPart(Metrics.TouchSize).RightPart(Metrics.TouchSize),
            OnBtnCheatRankClick,
            symbol: "plus"
        );
        // The fliers are made in the same spot as the skull sign, from which they take off.
        fliers = new(index => side.AddIcon($"Flier{index}", "skull", count.LeftPart(32f)));
        uiItems = new(index =>
            GuiQuestItem.Add(
                this,
                page,
                $"QuestItem{index}",
                page.Room().WithoutLeft(SideWidth + Metrics.Gap).Rows(Rows, Metrics.Gap)[index]
            )
        );
    }
}
