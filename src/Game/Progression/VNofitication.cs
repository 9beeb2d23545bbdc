using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Progression;

public enum NotifycationType
{
    Quest,
    DailyQuest,
    Achievement,
    EventQuest,
}

/// <summary>
/// The banner for what was achieved. It slides in for three seconds, one notice at a time, in battle too; only zombies that present
/// themselves have the whole page.
/// </summary>
[Template("Prefab/UI/Notification")]
public sealed class VNofitication : GameScreen
{
    private const float TimeShown = 3f;
    private const float SlideTime = 0.25f;

    private readonly List<(string Title, string Text, NotifycationType Type)> waiting = [];
    private Panel board = null!;
    private TouchArea boardCollider = null!;
    private Label lblTitle = null!,
        lblCaption = null!;
    private float timeToHide,
        shown;
    private Area place;

    public static VNofitication instance => GuiManager.instance.Get<VNofitication>();

    /// <summary>What the banner shows, or last showed.</summary>
    public NotifycationType CurType { get; private set; }

    public bool isShow { get; private set; }

    /// <summary>Also while it still fades.</summary>
    public bool IsSeen => board.Object.Active;

    public override ScreenLayer Layer => ScreenLayer.Notice;

    private static bool IsInBattle =>
        VSystem.instance is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameEnded: false };

    /// <summary>Cutscenes, a ridden bullet and the last shot have the picture to themselves.</summary>
    private static bool IsHeldBack =>
        VSystem.instance is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameEnded: false, isGameAskRevive: false }
        && (MainUIEvent.Instance is { IsVisible: false } || Gameplay.instance.IsFinale);

    /// <summary>Outside a battle it has the same place as the line that answers what the player does now, and waits for that.</summary>
    private static bool IsPlaceTaken => !NoticePlaces.AreInUse && GuiManager.instance.Existing<NotifyLine>() is { IsOpen: true };

    public void ShowQuest(string title, string message) => Queue(title, message, NotifycationType.Quest);

    public void ShowDailyQuest(string title, string message) => Queue(title, message, NotifycationType.DailyQuest);

    public void ShowEventQuest(string title, string message) => Queue(title, message, NotifycationType.EventQuest);

    public void ShowAchi(string title, string message) => Queue(title, message, NotifycationType.Achievement);

    /// <summary>Sends the banner away.</summary>
    public void NotificationClick()
    {
        timeToHide = 0f;
        if (
            CurType == NotifycationType.DailyQuest
            && VSystem.instance is { gameCurState: GameState.GAME_STATE_MAP, showingLevelUpUI: false }
        )
        {
            GuiManager.instance.guiQuest.Hide();
        }
    }

    protected override void Build()
    {
        place = TopBar.Free(Object.Room());
        board = Object.AddPanel("Board", place);
        board.Object.AddFill("Ground", board.LocalRect, Palette.Ink, 0.88f);
        board.Object.AddFill("Mark", board.LocalRect.LeftPart(4f), Palette.Signal);
        Area room = board.LocalRect.WithoutLeft(Metrics.Margin).WithoutRight(Metrics.Inset).Inset(0f, 7f);
        lblTitle = board.Object.AddLabel("Title", "", TypeScale.Caption, room.TopPart(18f), Palette.Signal);
        lblCaption = board.Object.AddLabel("Caption", "", TypeScale.Strong, room.BottomPart(24f));
        boardCollider = board.Object.Add<TouchArea>();
        boardCollider.Clicked += NotificationClick;
        board.Object.Active = false;
    }

    protected override void Step()
    {
        bool waits = IsHeldBack || IsPlaceTaken;
        timeToHide = MathF.Max(0f, timeToHide - (waits ? 0f : Clock.RealDelta));
        if (VSystem.instance?.gameCurState == GameState.GAME_STATE_LOADING_SENCE)
        {
            timeToHide = 0f;
        }
        else if (!isShow && !waits && waiting.Count > 0 && GuiManager.instance.Existing<UiZombie3D>() is not { IsOpen: true })
        {
            Present();
        }

        isShow &= timeToHide > 0f;
        if (isShow)
        {
            TakePlace();
        }

        shown = Math.Clamp(shown + (isShow && !waits ? 1f : -1f) * Clock.RealDelta / SlideTime, 0f, 1f);
        board.Object.Active = shown > 0f;
        board.Alpha = shown;
        boardCollider.On = isShow && !IsInBattle;
        board.Rect = place.Move(0f, (1f - shown) * (1f - shown) * 40f);
    }

    private void Present()
    {
        (lblTitle.Text, lblCaption.Text, CurType) = waiting[0];
        waiting.RemoveAt(0);
        isShow = true;
        shown = 0f;
        timeToHide = TimeShown;
    }

    /// <summary>The player may fall, or the battle end, while the banner shows; then it slides in anew.</summary>
    private void TakePlace()
    {
        Area now = NoticePlaces.AreInUse ? NoticePlaces.Achievement(Object.Room()) : TopBar.Free(Object.Room());
        (place, shown) = (now, now == place ? shown : 0f);
    }

    /// <summary>One waiting notice a title: the newer says more.</summary>
    private void Queue(string title, string message, NotifycationType type)
    {
        Open();
        int same = waiting.FindIndex(other => other.Title == title);
        if (same >= 0)
        {
            waiting[same] = (title, message, type);
        }
        else
        {
            waiting.Add((title, message, type));
        }
    }
}
