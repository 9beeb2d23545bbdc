/*
 * Draws one reward of a tier and derives its state from the player's data each time it is painted,
 * storing only the tier, the track and the reward. SetData binds these and paints, and
 * UpdateStatus repaints after a claim, a new tier or a purchase. The slot never claims by itself:
 * its button runs the callback given to Add, while a press on the rest of the card goes to the
 * reward picture.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>One reward of a tier, and whether it is still locked, can be claimed or was claimed.</summary>
public sealed class BattlePassRewardSlot : Component
{
    private Sprite itemBG = null!,
        goLock = null!,
        goClaimed = null!;
    private RewardPicture picture = null!;
    private BattlePassRewardSlotEnum track;
    private int tier;

    public Button btnClaim { get; private set; } = null!;

    public EventReward? reward { get; private set; }

    private static UserData Player => VSystem.instance.userData;

    private bool IsReached => tier <= Player.battlePassTier;

    /// <summary>
    /// Free claims have a list of their own; every other track is looked up in the pass's list, by
    /// tier number.
    /// </summary>
    private bool IsClaimed =>
        (track == BattlePassRewardSlotEnum.Free ? Player.claimFreePass : Player.claimBattlePass).Contains(tier);

    private bool IsPassMissing => track != BattlePassRewardSlotEnum.Free && !Player.isLazyEventPaidUser;

    /// <param name="claim">None for a slot that only shows.</param>
    public static BattlePassRewardSlot Add(
        SceneObject parent,
        string name,
        Area place,
        BattlePassRewardSlotEnum slot,
        Action? claim = null
    ) =>
        parent
            .AddPlate(name, "card", place)
            .Object.Add<BattlePassRewardSlot>(made =>
            {
                made.track = slot;
                made.Build(claim);
            });

    public void SetData(int ofTier, int rewardid, int num)
    {
        tier = ofTier;
        // An id of -1 means no reward: the whole slot is hidden and its status left unpainted.
        reward = rewardid == -1 ? null : new EventReward(rewardid, num);
        Object.Active = reward != null;
        if (reward != null)
        {
            picture.Show(reward, isOpen: !IsClaimed);
            UpdateStatus();
        }
    }

    /// <summary>A paid reward without the pass can be pressed too: that offers the pass.</summary>
    public void UpdateStatus()
    {
        bool canClaim = IsReached && !IsClaimed;
        btnClaim.Object.Active = canClaim;
        btnClaim.SetKind(IsPassMissing ? ButtonKind.Second : ButtonKind.Primary);
        // With the player at tier 5, a slot of tier 7 is locked and has no button. A paid slot of
        // tier 4 without the pass shows both lock and button, and with the pass only the button.
        // Once claimed it shows the check alone.
        goLock.Object.Active = !IsReached || (IsPassMissing && canClaim);
        // The claim button fills the foot, so while it shows, the lock moves to the top right
        // corner.
        goLock.Rect = canClaim ? Object.Room().Inset(Metrics.Small).TopPart(16f).RightPart(16f) : Foot.Centre(18f, 18f);
        goClaimed.Object.Active = IsClaimed;
        picture.Object.Get<Widget>()!.Alpha = IsClaimed ? 0.45f : 1f;
        itemBG.SpriteName =
            canClaim && !IsPassMissing ? "card.selected"
            : IsReached ? "card"
            : "card.locked";
    }

    public void SetActiveEffect(bool istrue) => picture.SetActiveEffect(istrue && !IsClaimed);

    private Area Foot => Object.Room().Inset(Metrics.Hair).BottomPart(Metrics.TouchSize);

    private void Build(Action? claim)
    {
        itemBG = Object.Get<Sprite>()!;
        Area room = Object.Room().Inset(Metrics.Hair);
        // The lambda reads the picture field at the press; the field is still null here, so
        // binding its method directly would fail.
        Object.Add<Button>().Clicked += () => picture.OnItemClick();
        picture = RewardPicture.Add(Object, "Reward", room.WithoutBottom(Metrics.TouchSize + 2f), TypeScale.Strong);
        btnClaim = Object.AddButton("BtnClaim", Say("CLAIM"), Foot, claim, ButtonKind.Primary);
        goLock = Object.AddSymbol("Lock", "lock", Foot.Centre(18f, 18f), Palette.Faint);
        goClaimed = Object.AddSymbol("Claimed", "check", Foot.Centre(22f, 22f), Palette.Sea);
    }
}
