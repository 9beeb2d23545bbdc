using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.BattlePass;

/// <summary>The board has a place for every tier, but only thirteen rows: they move along with what is in view.</summary>
public sealed partial class BattlePassEvent
{
    public const float ITEM_WIDTH = 130f;

    private const int Rows = 13;

    /// <summary>The pulse of the claim buttons, and its speed a second.</summary>
    private const float scalefrom = 0.94f,
        scaleto = 1f,
        scalespeed = 0.12f;

    private BattlePassHighRankMilestone? highRankData;
    private WidgetList<BattlePassContainer> containers = null!;
    private WidgetList<BattlePassEventItem> items = null!;
    private float curscale = scaleto;
    private int scaledir = -1;

    /// <summary>The tiers that have rows now.</summary>
    public int displayfrom { get; private set; } = 1;

    public int displayto { get; private set; }

    public IReadOnlyList<BattlePassEventItem> Items => items;

    /// <summary>The tier in the middle of the view.</summary>
    private float TierInView => (boardScrollView.Offset + boardScrollView.Width / 2f) / ITEM_WIDTH + 0.5f;

    public void BackToCurrentRank() => ShowTier(Player.battlePassTier, glide: true);

    public void JumpToTier(int tier) => ShowTier(tier, glide: false);

    /// <summary>Fills the rows anew where they are.</summary>
    public void UpdateReward()
    {
        containers.Show(Live.GetForm4Board(), (place, record) => place.record = record);
        boardScrollView.Measure();
        PlaceRows((displayfrom + displayto) / 2);
    }

    private void ShowTier(int tier, bool glide)
    {
        float place = (tier - 0.5f) * ITEM_WIDTH - boardScrollView.Width / 2f;
        if (glide)
        {
            boardScrollView.ScrollTo(place);
        }
        else
        {
            boardScrollView.Offset = place;
            PlaceRows(tier);
        }
    }

    /// <summary>Half of the rows before this tier and half behind it, as far as the board reaches.</summary>
    private void PlaceRows(int tier)
    {
        displayfrom = Math.Clamp(tier - Rows / 2, 1, Math.Max(1, containers.Count - Rows + 1));
        displayto = Math.Min(containers.Count, displayfrom + Rows - 1);
        items.Show(Enumerable.Range(displayfrom, displayto - displayfrom + 1), Put);
    }

    private void Put(BattlePassEventItem row, int tier)
    {
        BattlePassContainer place = containers[tier - 1];
        row.Object.SetParent(place.Object, keepPose: false);
        row.SetData(place.record);
    }

    /// <summary>One row a frame goes from the end that leaves the view to the other; a jump moves them all.</summary>
    private void UpdateDisplayForPerforment()
    {
        float ahead = TierInView - (displayfrom + displayto) / 2f;
        if (MathF.Abs(ahead) > Rows / 2f)
        {
            PlaceRows((int)TierInView);
        }
        else if (ahead > 1f && displayto < containers.Count)
        {
            Put(RowOf(displayfrom++), ++displayto);
        }
        else if (ahead < -1f && displayfrom > 1)
        {
            Put(RowOf(displayto--), --displayfrom);
        }

        int current = Math.Clamp(Player.battlePassTier, 1, Math.Max(1, containers.Count));
        ArrangeFoot(
            isAway: MathF.Abs(TierInView - current) * ITEM_WIDTH > boardScrollView.Width,
            isSelling: TimeLeft > TimeSpan.Zero
        );
    }

    private BattlePassEventItem RowOf(int tier) => items.First(row => row.record.RandId == containers[tier - 1].tier);

    /// <summary>Holds out the next great reward beyond the tiers in view.</summary>
    private void UpdateHighlightReward()
    {
        int last = (int)(TierInView + boardScrollView.Width / ITEM_WIDTH / 2f);
        int tier =
            Player.battlePassTier == EventStatics.instance.battlePassBigReward2
                ? Player.battlePassTier
                : GetNewHighlightTier(Math.Max(last, Player.battlePassTier));
        if (Live.GetForm4Tier(tier) is { } record && record != highlightItem.record)
        {
            highlightItem.SetData(record);
        }
    }

    /// <summary>The first milestone above this tier, else the last one.</summary>
    private int GetNewHighlightTier(int tier) =>
        highRankData?.HighRankMilestones is { Length: > 0 } milestones
            ? milestones.FirstOrDefault(one => one > tier, milestones[^1])
            : tier / 5 * 5 + 5;

    /// <summary>Rays turn only where they are seen.</summary>
    private void UpdateActiveEffect()
    {
        bool isFront = GuiManager.instance.Screens.Open[^1] == this;
        float reach = boardScrollView.Width / ITEM_WIDTH / 2f + 1f;
        foreach (BattlePassEventItem row in items)
        {
            row.SetActiveEffect(isFront && MathF.Abs(row.record.RandId - TierInView) < reach);
        }
    }

    private void UpdateScaleButtons()
    {
        curscale += scalespeed * scaledir * Clock.SeenDelta;
        if (curscale is < scalefrom or > scaleto)
        {
            scaledir = curscale > scaleto ? -1 : 1;
        }

        foreach (BattlePassEventItem row in items)
        {
            row.slotFree.btnClaim.Object.LocalScale = row.slotPass1.btnClaim.Object.LocalScale = new Vector3(
                curscale,
                curscale,
                1f
            );
        }
    }
}
