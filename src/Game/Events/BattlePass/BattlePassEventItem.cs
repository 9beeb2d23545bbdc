/*
 * Shows one column of the tier board: a head with the track and the tier number, then the free
 * slot above the paid one. Add builds the widgets once, SetData binds them to a config record, and
 * UpdateRewardStatus later repaints them from the player's data without binding again. A press on
 * a slot's claim button comes back here, because the slots only hold the callbacks they were
 * given. SetData has to run before a repaint or a claim, since both read the record.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.BattlePass;

/// <summary>One tier of the board: its number on the track, its free reward and its paid one.</summary>
public sealed class BattlePassEventItem : Component
{
    public const float ITEM_WIDTH = 115f;

    private const float HeadHeight = 40f;

    private Fill LTierBG = null!,
        RTierBG = null!;
    private Sprite TierBG = null!,
        lbLoopMission = null!;
    private Label lbTier = null!;

    public BattlePassRewardSlot slotFree { get; private set; } = null!;

    public BattlePassRewardSlot slotPass1 { get; private set; } = null!;

    public ConfigLazyEvent4BattlePassRecord record { get; private set; } = null!;

    private static VSystem Game => VSystem.instance;

    private static BattlePassEvent Board => GuiManager.instance.battlePassEvent;

    /// <summary>Where the rows of free and of paid rewards lie, for their captions beside the board.</summary>
    public static (Area Free, Area Paid) Lanes(Area row)
    {
        // Build places its slots with this same split, so captions line up with them as long as
        // the row passed in has the item's top and height.
        Area[] lanes = row.WithoutTop(HeadHeight + Metrics.Hair).Rows(2, Metrics.Small);
        return (lanes[0], lanes[1]);
    }

    public static BattlePassEventItem Add(SceneObject parent, Area place) =>
        parent.AddGroup("Tier", place).Object.Add<BattlePassEventItem>(made => made.Build());

    public void SetData(ConfigLazyEvent4BattlePassRecord shown)
    {
        record = shown;
        lbTier.Text = $"{record.RandId}";
        // A loop tier shows the symbol in place of its number. Both widgets share the same plate,
        // so exactly one of them may be active.
        bool isLoop = Game.lazyEventController.IsLoopReward(record.RandId);
        lbLoopMission.Object.Active = isLoop;
        lbTier.Object.Active = !isLoop;
        slotFree.SetData(record.RandId, record.RewardFreeId, record.RewardFreeNum);
        slotPass1.SetData(record.RandId, record.RewardPass1Id, record.RewardPass1Num);
        ShowReached();
    }

    public void UpdateRewardStatus()
    {
        slotFree.UpdateStatus();
        slotPass1.UpdateStatus();
        ShowReached();
    }

    public void SetActiveEffect(bool istrue)
    {
        slotFree.SetActiveEffect(istrue);
        slotPass1.SetActiveEffect(istrue);
    }

    public void OnClaimFreePass() => Claim(BattlePassRewardSlotEnum.Free, "free");

    /// <summary>Without the pass it offers that.</summary>
    public void OnClaimBattlePass()
    {
        // The paid slot keeps its button once the tier is reached, even without the pass, so this
        // check decides between claiming and offering the pass.
        if (Game.userData.isLazyEventPaidUser)
        {
            Claim(BattlePassRewardSlotEnum.Pass1, "premium");
        }
        else
        {
            Board.ShowPopupUpgradeBattlePass();
        }
    }

    private void Claim(BattlePassRewardSlotEnum slot, string pass)
    {
        // The controller decides whether the claim counts. Only when it returns true is the claim
        // logged and the token change raised, which makes the listening board refresh; a refused
        // claim changes nothing here.
        if (Game.lazyEventController.ClaimTier(record.RandId, slot))
        {
            Game.trackingManager.LogFirebase_BattlePass_ClaimTier(record.RandId, pass);
            Game.CallLazyEventTokensChange();
        }
    }

    /// <summary>The track is lit as far as the player has come.</summary>
    private void ShowReached()
    {
        int reached = Game.userData.battlePassTier;
        // The left half lights up to and including the player's tier, the right half only below
        // it, so the light ends in the middle of the current column. With tier 5 reached, column 4
        // is lit on both halves, column 5 on the left only and with the selected plate, and column
        // 6 not at all.
        LTierBG.Color = record.RandId <= reached ? Palette.Signal : Palette.Edge;
        RTierBG.Color = record.RandId < reached ? Palette.Signal : Palette.Edge;
        TierBG.SpriteName = record.RandId == reached ? "card.selected" : "well";
        lbTier.Color = record.RandId <= reached ? Palette.Signal : Palette.Faint;
    }

    private void Build()
    {
        Area room = Object.Room(),
            head = room.TopPart(HeadHeight),
            track = head.Centre(BattlePassEvent.ITEM_WIDTH, 4f);
        LTierBG = Object.AddFill("LTierBG", track.LeftPart(track.Width / 2f), Palette.Edge);
        RTierBG = Object.AddFill("RTierBG", track.RightPart(track.Width / 2f), Palette.Edge);
        TierBG = Object.AddPlate("TierBG", "well", head.Centre(58f, 34f));
        lbTier = Object.AddLabel("lbTier", "", TypeScale.Figure, TierBG.Rect, align: TextAlign.Centre);
        lbLoopMission = Object.AddSymbol("lbLoopMission", "unlimited", TierBG.Rect.Centre(26f, 26f), Palette.Signal);
        (Area free, Area paid) = Lanes(room);
        slotFree = BattlePassRewardSlot.Add(Object, "slotFree", free, BattlePassRewardSlotEnum.Free, OnClaimFreePass);
        slotPass1 = BattlePassRewardSlot.Add(Object, "slotPass1", paid, BattlePassRewardSlotEnum.Pass1, OnClaimBattlePass);
    }
}
