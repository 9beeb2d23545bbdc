using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>A scrolling list of tasks below a line about the reward for finishing enough of them. It fills its object.</summary>
public abstract class TaskList(string rowName) : Component
{
    private const float HeadHeight = 60f;

    private WidgetList<TaskRow> rows = null!;
    private ScrollView boardScrollView = null!;
    private Label empty = null!;
    private Button btnRefresh = null!,
        btnClaimAll = null!;

    protected static VSystem Game => VSystem.instance;

    protected SceneObject Head { get; private set; } = null!;

    protected Label HeadText { get; private set; } = null!;

    /// <summary>To claim, then open, then claimed; within each the furthest, then the easiest.</summary>
    public static (int, int, int, int) SortKey(int status, int reached, int target, int difficulty, int type) =>
        (status == (int)DailyQuestStatus.DONE ? -1 : status, target > 0 ? -(int)(reached * 100L / target) : 0, difficulty, type);

    /// <summary>From the top, each time the list is displayed.</summary>
    public void Show()
    {
        Prepare();
        Game.CallQuestComplete();
        RefreshTaskItem();
        boardScrollView.Reset();
    }

    public void RefreshTaskItem()
    {
        rows.Show(Lines().OrderByDescending(line => line.CanBeClaimed), (row, line) => row.Show(line));
        empty.Object.Active = rows.Count == 0;
        btnRefresh.Object.Active = Game.isUseCheat;
        RefreshHead();
    }

    /// <summary>What a quest of the battle pass pays.</summary>
    protected static string IconOf(int rewardId) =>
        (LazyEventRewardEnum)rewardId switch
        {
            LazyEventRewardEnum.GOLD => "gold",
            LazyEventRewardEnum.CASH => "cash",
            _ => "EventToken",
        };

    protected abstract void Prepare();

    /// <summary>In their order, but for those that can be claimed: they always stand first.</summary>
    protected abstract IEnumerable<TaskLine> Lines();

    protected abstract void RefreshHead();

    /// <summary>Developer's button.</summary>
    protected abstract void DrawAnew();

    protected override void Created()
    {
        Head = Object.AddPlate("Head", "well", Object.Room().TopPart(HeadHeight)).Object;
        Area inside = Head.Room().Inset(Metrics.Small),
            body = Object.Room().WithoutTop(HeadHeight + Metrics.Small);
        Head.AddIcon("Chest", "chest", inside.LeftPart(44f));
        HeadText = Head.AddLabel("lbAllReward", "", TypeScale.Strong, inside.WithoutLeft(56f).WithoutRight(240f));
        btnRefresh = Head.AddButton("btnRefresh", "", inside.WithoutRight(188f).RightPart(44f), RefreshClick, symbol: "repeat");
        empty = Object.AddLabel("Empty", Say("Nothing yet"), TypeScale.Strong, body, Palette.Faint, TextAlign.Centre);
        boardScrollView = Object.AddScroll("Board", body);
        SceneObject content = boardScrollView.Content;
        rows = new(index =>
        {
            Area first = content.Room().WithoutRight(Metrics.Gap).TopPart(TaskRow.Height);
            return TaskRow.Add(content, $"{rowName}{index + 1}", first.Move(0f, -index * (TaskRow.Height + Metrics.Small)));
        });
    }

    /// <summary>For lists that pay gold when enough of them is finished.</summary>
    protected void AddClaimAll(Action claim) =>
        btnClaimAll = Head.AddButton(
            "btnClaimAll",
            " ",
            Head.Room().Inset(Metrics.Small).RightPart(180f),
            claim,
            ButtonKind.Primary
        );

    protected void ShowClaimAll(int finished, int needed, int gold, bool isClaimed)
    {
        HeadText.Text = string.Format(Say("Quests for the gold: {0} / {1}"), Math.Min(finished, needed), needed);
        btnClaimAll.SetText(isClaimed ? Say("CLAIMED") : string.Format(Say("+{0} gold"), gold));
        btnClaimAll.IsInteractable = finished >= needed && !isClaimed;
    }

    private void RefreshClick()
    {
        DrawAnew();
        Show();
    }
}
