using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>What the player receives; without the pass also what that would add, and a button to get it.</summary>
[Template("Prefab/UI/Event/BattlePass/PopupReceiveBPReward")]
public sealed class PopupReceiveBPReward : GameScreen
{
    /// <summary>In place of a tier: all that can be claimed.</summary>
    public const int Everything = -1;

    private const int Columns = 5;
    private const float CaptionHeight = 24f;

    private DialogFrame frame = null!;
    private RewardShelf free = null!,
        paid = null!;
    private Label UpgradeLbl = null!;
    private Button BtnOk = null!,
        BtnUpgrade = null!;
    private (IReadOnlyList<EventReward> Own, IReadOnlyList<EventReward> OfPass) rewards = ([], []);

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static LazyEventController Live => VSystem.instance.lazyEventController;

    private static bool IsPaidUser => VSystem.instance.userData.isLazyEventPaidUser;

    /// <summary>The two groups of a claim, asked before it is made.</summary>
    /// <param name="level">A tier, or <see cref="Everything"/>.</param>
    /// <param name="isClaimFree">The tier's free reward is the one that is claimed.</param>
    public static (IReadOnlyList<EventReward> Own, IReadOnlyList<EventReward> OfPass) RewardsOf(int level, bool isClaimFree)
    {
        List<EventReward> own,
            ofPass;
        if (level == Everything)
        {
            var slots = Live.GetForm4RewardsAvailable(filter: false, isPaid: IsPaidUser);
            own = slots.GetValueOrDefault((int)BattlePassRewardSlotEnum.Free) ?? [];
            ofPass = [.. slots.Where(slot => slot.Key != (int)BattlePassRewardSlotEnum.Free).SelectMany(slot => slot.Value)];
        }
        else
        {
            ConfigLazyEvent4BattlePassRecord? row = Live.GetForm4Tier(level);
            own =
                isClaimFree && row is { RewardFreeId: not -1, RewardFreeNum: not 0 }
                    ? [new(row.RewardFreeId, row.RewardFreeNum)]
                    : [];
            ofPass =
                row != null && !(isClaimFree && IsPaidUser) ? Live.GetForm4Rewards(level, level, isPaid: true)[own.Count..] : [];
        }

        return IsPaidUser ? ([.. ofPass, .. own], []) : (own, ofPass);
    }

    public void ShowRewardClaim(int level, bool isClaimFree) => Show(RewardsOf(level, isClaimFree));

    public void ShowCustomRewardClaim(IReadOnlyList<EventReward> customRewards) => Show((customRewards, []));

    public void Show((IReadOnlyList<EventReward> Own, IReadOnlyList<EventReward> OfPass) groups)
    {
        rewards = groups;
        Open();
    }

    public void ShowBattlePassPacks()
    {
        Close();
        GuiManager.instance.battlePassUpgrade.Show();
    }

    public override void Refresh()
    {
        bool offersPass = rewards.OfPass.Count > 0;
        free.Show(rewards.Own);
        paid.Show(rewards.OfPass.SelectMany(reward => reward.OrSubstitute()));
        UpgradeLbl.Object.Active = offersPass;
        frame.Height =
            DialogFrame.Chrome
            + RewardShelf.CellHeight
            + (offersPass ? RewardShelf.CellHeight + CaptionHeight + 2f * Metrics.Small : 0f);
        frame.Arrange((BtnOk, true), (BtnUpgrade, offersPass));
    }

    protected override void Build()
    {
        float width = RewardShelf.WidthOf(Columns) + 2f * Metrics.Margin;
        frame = AddFrame(
            Say("REWARDS"),
            width,
            DialogFrame.Chrome + 2f * (RewardShelf.CellHeight + Metrics.Small) + CaptionHeight
        );
        Area second = frame.Body.WithoutTop(RewardShelf.CellHeight + Metrics.Small);
        free = new RewardShelf(frame.Object, "Free", frame.Body.TopPart(RewardShelf.CellHeight));
        UpgradeLbl = frame.Object.AddSection("UpgradeLbl", Say("With the pass also"), second.TopPart(CaptionHeight));
        paid = new RewardShelf(
            frame.Object,
            "Paid",
            second.WithoutTop(CaptionHeight + Metrics.Small).TopPart(RewardShelf.CellHeight)
        );
        BtnOk = frame.Object.AddButton("BtnOk", Say("OK"), frame.Foot, Close);
        BtnOk.Object.Add<ContinueKey>();
        BtnUpgrade = frame.Object.AddButton(
            "BtnUpgrade",
            Say("GET THE PASS"),
            frame.Foot,
            ShowBattlePassPacks,
            ButtonKind.Primary
        );
    }
}
