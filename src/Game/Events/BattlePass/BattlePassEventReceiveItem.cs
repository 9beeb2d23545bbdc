/*
 * Shows one tier's rewards as pictures, without any claiming: the first pass reward fills the
 * middle, while the free and second pass rewards share a strip at the foot. Add builds the three
 * pictures once, and each SetData call refills them and lays out the foot again.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>A tier held out to the player, with all that it pays: the pass's reward large, the others below.</summary>
public sealed class BattlePassEventReceiveItem : Component
{
    private const float FootHeight = 78f;

    private Label lbTier = null!;
    private RewardPicture slotFree = null!,
        slotPass1 = null!,
        slotPass2 = null!;
    private Area foot;

    public ConfigLazyEvent4BattlePassRecord? record { get; private set; }

    public static BattlePassEventReceiveItem Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "well", place).Object.Add<BattlePassEventReceiveItem>(made => made.Build());

    public void SetData(ConfigLazyEvent4BattlePassRecord shown)
    {
        record = shown;
        lbTier.Text = string.Format(Say("Tier {0}"), record.RandId);
        Show(slotPass1, record.RewardPass1Id, record.RewardPass1Num);
        Show(slotFree, record.RewardFreeId, record.RewardFreeNum);
        Show(slotPass2, record.RewardPass2Id, record.RewardPass2Num);
        // This has to follow the Show calls, because it reads whether the second pass reward is
        // active. With it, the foot splits into two columns, free on the left; without it there is
        // one column, so both indexes name the same place and the free reward takes the full
        // width.
        Area[] places = foot.Columns(slotPass2.Object.Active ? 2 : 1, 0f);
        slotFree.MoveTo(places[0]);
        slotPass2.MoveTo(places[^1]);
    }

    private static void Show(RewardPicture slot, int rewardid, int num)
    {
        // A reward id of -1 means the tier has none here, so the picture is hidden and keeps its
        // former content unseen.
        slot.Object.Active = rewardid != -1;
        if (rewardid != -1)
        {
            slot.Show(new EventReward(rewardid, num), isOpen: true);
        }
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Small);
        foot = room.BottomPart(FootHeight);
        Object.AddLight("Light", "light", room, Palette.Signal, 0.22f);
        lbTier = Object.AddLabel("lbTier", "", TypeScale.Heading, room.TopPart(26f), Palette.Signal, TextAlign.Centre);
        slotPass1 = AddSlot("slotPass1", room.WithoutTop(30f).WithoutBottom(FootHeight + 6f));
        slotFree = AddSlot("slotFree", foot);
        slotPass2 = AddSlot("slotPass2", foot);
    }

    private RewardPicture AddSlot(string name, Area place)
    {
        RewardPicture slot = RewardPicture.Add(Object, name, place, TypeScale.Strong);
        slot.Object.Add<Button>().Clicked += slot.OnItemClick;
        return slot;
    }
}
