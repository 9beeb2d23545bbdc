using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Milestones;

/// <summary>
/// The milestone event: ranks that tokens reach and keep. The list rolls by itself to the next rank that can be claimed. What was
/// reached can be claimed after the event has ended too, for as long as the screen stays open.
/// </summary>
[Template("Prefab/UI/GuiManager/_UICamera/StPatrick")]
public sealed class StPatrickEvent : GameScreen
{
    private const int SecretRanks = 3;

    /// <summary>From one row to the next.</summary>
    private const float RowStep = EventRankItem.Height + Metrics.Small;

    /// <summary>So much of a row may be hidden, and it still counts as in view.</summary>
    private const float HiddenPart = 0.33f;

    private static readonly int[] explanation = [5392, 5393, 5394];

    private EventHead head = null!;
    private EventInfo infoPanel = null!;
    private ScrollView rankPanel = null!;
    private WidgetList<EventRankItem> rankGrid = null!;
    private LiveEventFact? shownEvent;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_EVENT;

    public IReadOnlyList<EventRankItem> Rows => rankGrid;

    /// <summary>How far the list is scrolled.</summary>
    public float Offset => rankPanel.Offset;

    private static VSystem Game => VSystem.instance;

    private static LazyEventController Live => Game.lazyEventController;

    public void ShowEvent()
    {
        shownEvent = Live.InProfile;
        Open();
        rankPanel.Reset();
        CheckRollToReward();
    }

    public void Hide()
    {
        Game.SaveGame();
        Close();
    }

    public void ShowInfo() => infoPanel.Show();

    /// <summary>The bank, where packs hold tokens.</summary>
    public static void GotoStoreForToken() => GuiManager.instance.guiPayment.ShowPayment(BankShopTab.Pack);

    public override void Refresh() => UpdatePumpkin();

    /// <summary>The tokens held, and the ranks. The secret ones are left out until they open.</summary>
    public void UpdatePumpkin()
    {
        bool hasSecrets = Live.IsUnlockTop3Rank();
        rankGrid.Show(Live.GetListRank().Where(rank => rank.RandId > SecretRanks || hasSecrets), (row, rank) =>
            row.SetData(rank)
        );
        rankPanel.Measure();
        head.Refresh();
    }

    /// <summary>A rank was claimed: the fourth may have opened the secret ones, and the list moves on.</summary>
    internal void Claimed()
    {
        Refresh();
        CheckRollToReward();
    }

    protected override void Build()
    {
        head = new EventHead(Object, timeWidth: 340f, ShowInfo, Hide);
        rankPanel = Object.AddScroll("Ranks", head.Body);
        SceneObject grid = rankPanel.Content;
        rankGrid = new(index =>
            EventRankItem.Add(grid, $"Rank{index}", grid.Room().TopPart(EventRankItem.Height).Move(0f, -index * RowStep))
        );
        infoPanel = EventInfo.Add(Object, explanation);
    }

    protected override void Subscribe() => Listen(Game, nameof(Game.LazyEventTokensChange), UpdatePumpkin);

    protected override void OnBack()
    {
        if (!infoPanel.Hide())
        {
            Hide();
        }
    }

    protected override void Step()
    {
        if (shownEvent != Live.InProfile)
        {
            Close(); // The next event has begun.
        }
    }

    private static bool IsClaimable(EventRankItem row) => Live.isReachButNotClaim(row.RankRecord.RandId);

    /// <summary>With nothing to claim in view, the lowest rank that can be claimed becomes the fourth row from the top.</summary>
    private void CheckRollToReward()
    {
        const int RowsAbove = 3;
        int next = rankGrid.Count - 1;
        while (next >= 0 && !IsClaimable(rankGrid[next]))
        {
            next--;
        }

        if (next >= 0 && !rankGrid.Where((row, index) => IsInView(index) && IsClaimable(row)).Any())
        {
            rankPanel.ScrollTo(Math.Max(0, next - RowsAbove) * RowStep);
        }
    }

    private bool IsInView(int row)
    {
        float top = row * RowStep - rankPanel.Offset,
            hidden = HiddenPart * EventRankItem.Height;
        return top > -hidden && top + EventRankItem.Height < rankPanel.Height + hidden;
    }
}
