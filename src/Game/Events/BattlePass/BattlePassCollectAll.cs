/*
 * Lists rewards in a dialog with an OK button. ShowReward keeps the list and sets the title before
 * it opens the screen, and Refresh fills the shelf from that list.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>What the player has just received, all at once. It was given before this opens.</summary>
[Template("Prefab/UI/Event/BattlePass/BattlePassCollectAll")]
public sealed class BattlePassCollectAll : GameScreen
{
    private const int Columns = 5;

    /// <summary>
    /// Starts empty so that a Refresh ahead of the first ShowReward has a list to show.
    /// </summary>
    private IReadOnlyList<EventReward> listreward = [];
    private DialogFrame frame = null!;
    private RewardShelf rewards = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void ShowReward(IReadOnlyList<EventReward> received, string? title = null)
    {
        listreward = received;
        // The frame is made in Build, so the screen must have been built before ShowReward is
        // called.
        frame.Title = title ?? Say("REWARDS");
        Open();
    }

    public override void Refresh() => rewards.Show(listreward);

    protected override void Build()
    {
        frame = AddFrame(
            "",
            RewardShelf.WidthOf(Columns) + 2f * Metrics.Margin,
            DialogFrame.Chrome + 2f * RewardShelf.CellHeight + Metrics.Small
        );
        rewards = new RewardShelf(frame.Object, "Rewards", frame.Body, Columns);
        frame.Object.AddButton("BtnOk", Say("OK"), frame.ButtonPlaces(1)[0], Close, ButtonKind.Primary);
    }
}
