using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>Rewards that are given when the player takes them. Closing it in another way gives nothing.</summary>
[Template("Prefab/UI/Event/BattlePass/PopupReceiveRewards")]
public sealed class PopupReceiveRewards : GameScreen
{
    private const int Columns = 5;

    private RewardShelf grid_rewards = null!;
    private IReadOnlyList<EventReward> curRewards = [];
    private Action? _callback;
    private bool invisible;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <param name="callback">Runs once it has closed.</param>
    /// <param name="isInvisible">Without floating amounts and boxes.</param>
    public void Show(IReadOnlyList<EventReward> rewards, Action? callback = null, bool isInvisible = false)
    {
        (curRewards, _callback, invisible) = (rewards, callback, isInvisible);
        Open();
    }

    public void OnClaimRewards()
    {
        IReadOnlyList<EventReward> taken = curRewards;
        curRewards = []; // A second press finds nothing.
        if (taken.Count > 0)
        {
            VSystem.instance.lazyEventController.GiveEventReward(TradeFeature.EventBP, [.. taken], invisible);
        }

        Close();
    }

    public override void Refresh() => grid_rewards.Show(curRewards);

    /// <summary>Escape takes them too: closed without that, they would be lost.</summary>
    protected override void OnBack() => OnClaimRewards();

    protected override void Closed()
    {
        Action? then = _callback;
        _callback = null;
        then?.Invoke();
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(
            Say("REWARDS"),
            RewardShelf.WidthOf(Columns) + 2f * Metrics.Margin,
            DialogFrame.Chrome + 2f * RewardShelf.CellHeight + Metrics.Small
        );
        grid_rewards = new RewardShelf(frame.Object, "Rewards", frame.Body, Columns);
        frame.Object.AddButton("BtnClaim", Say("CLAIM"), frame.ButtonPlaces(1)[0], OnClaimRewards, ButtonKind.Primary);
    }
}
