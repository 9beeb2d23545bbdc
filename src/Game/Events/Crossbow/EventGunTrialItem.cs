/*
 * Shows one rank as a row with its score, prizes and claim button, and pays the prizes out. Add
 * builds the row, and SetData then gives it a rank, which the checks and claims rely on. Paid
 * decides what the rank gives, for the icons as well as for ClaimReward. A claim by hand and the
 * automatic one before a new run both go through OnAutoClaim, which checks the score and the list
 * of claimed ranks in the player's event data.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Crossbow;

/// <summary>A rank of a mini event: the score that it asks for, and what it pays.</summary>
public sealed class EventGunTrialItem : Component
{
    public const float Height = 76f;

    private const int MostRewards = 3;

    private Label lbTokenRequest = null!;
    private Button btnClaim = null!,
        btnClaim_Dis = null!;
    private Widget claimed = null!;
    private readonly List<(Widget Place, Sprite Icon, Label Number)> rewards = [];

    /// <summary>Its place in the list, from 1.</summary>
    public int curRewardIndex { get; private set; } = -1;

    public ConfigEventGunTrialItemRequiredRecord RankRecord { get; private set; } = null!;

    public List<ConfigEventGunTrialRewardsRecord> RankReward { get; private set; } = [];

    /// <summary>The one that the second form has drawn for this run.</summary>
    public int elemRankRand { get; private set; }

    /// <summary>
    /// Looked up by RandId, not by the place in the list. Without event data this is false, and so
    /// is IsRewardAvailable.
    /// </summary>
    public bool isClaimed => Data?.rankclaimed.Contains(RankRecord.RandId) == true;

    private MiniEventForm form;

    private static VSystem Game => VSystem.instance;

    private static MiniEventStoreData? Data => Game.lazyEventController.CurMiniEvent;

    /// <summary>What a claim pays.</summary>
    public IEnumerable<ConfigEventGunTrialRewardsRecord> Paid =>
        form == MiniEventForm.Form2 ? RankReward.Skip(elemRankRand).Take(1) : RankReward;

    /// <summary>
    /// Rows are set Height apart, so index 2 begins 152 down; each plate is a hair shorter, which
    /// leaves the gap.
    /// </summary>
    public static EventGunTrialItem Add(SceneObject list, int index) =>
        list.AddPlate($"Rank{index}", "card", list.Room().TopPart(Height - Metrics.Hair).Move(0f, -index * Height))
            .Object.Add<EventGunTrialItem>(made => made.Build());

    /// <param name="draw">From 0 to 99.</param>
    public static int Choose(List<ConfigEventGunTrialRewardsRecord> rewards, int draw)
    {
        for (int i = 0; i < rewards.Count; i++)
        {
            // A share smaller than the draw is taken off it: with shares of 50, 30 and 20, a draw
            // of 60 leaves 10 after the first and falls in the second, index 1.
            if (rewards[i].percent >= draw)
            {
                return i;
            }

            draw -= rewards[i].percent;
        }

        // Reached when the list is empty or its shares end before the draw. For an empty list
        // index 0 does no harm, as Paid then yields nothing.
        return 0;
    }

    public void SetData(int num, ConfigEventGunTrialItemRequiredRecord rank, MiniEventForm formEvent)
    {
        (RankRecord, curRewardIndex, form) = (rank, num, formEvent);
        RankReward = ConfigManager.instance.configEventGunTrialReward.GetRecordByRank(rank.RandId);
        lbTokenRequest.Text = VUtil.GetStringFormatNum(rank.ItemRequired);
        // The choice is kept, so the icons and a later claim use the same prize. The form and
        // RankReward must be set by now: the choice needs both, and so does Paid, which
        // UpdateReward reads next.
        elemRankRand =
            form == MiniEventForm.Form2 ? Choose(RankReward, GuiManager.instance.eventGunTrial.DrawFor(rank.RandId)) : 0;
        UpdateReward();
        UpdateBtnClaim();
    }

    /// <summary>
    /// Exactly one of the three is on, as they share one place: claimed, ready to claim, or out of
    /// reach. It has to run again whenever the score or the claimed ranks change.
    /// </summary>
    public void UpdateBtnClaim()
    {
        claimed.Object.Active = isClaimed;
        btnClaim.Object.Active = !isClaimed && IsRewardAvailable();
        btnClaim_Dis.Object.Active = !isClaimed && !IsRewardAvailable();
    }

    public bool IsRewardAvailable() => Data?.token >= RankRecord.ItemRequired;

    /// <summary>A rank out of reach leads to the bank, which sells points.</summary>
    public void OnClaimClick()
    {
        if (IsRewardAvailable())
        {
            OnAutoClaim();
        }
        else
        {
            GuiManager.instance.guiPayment.ShowPayment(BankShopTab.Pack);
        }
    }

    public void OnAutoClaim()
    {
        if (IsRewardAvailable() && !isClaimed)
        {
            ClaimReward();
        }
    }

    private void ClaimReward()
    {
        // The rank is marked before its prizes are given, and the save comes after both, so that
        // it covers the mark and the prizes together.
        Data!.rankclaimed.Add(RankRecord.RandId);
        foreach (ConfigEventGunTrialRewardsRecord reward in Paid)
        {
            LazyEventController.GiveRewardGunTrial(reward);
        }

        Game.SaveChange();
        UpdateBtnClaim();
        GuiManager.instance.eventGunTrial.UpdateProcessPiece();
    }

    /// <summary>Chances that do not add up say nothing about what comes.</summary>
    private void UpdateReward()
    {
        ConfigEventGunTrialRewardsRecord[] shown =
            RankReward.Sum(reward => reward.percent) == EventGunTrial.Whole ? [.. Paid] : [];
        // The loop runs over the places and not the prizes, so places left over from a longer list
        // are switched off.
        foreach ((int i, (Widget place, Sprite icon, Label number)) in rewards.Index())
        {
            place.Object.Active = i < shown.Length;
            if (i < shown.Length)
            {
                EventGunTrialRewards.ShowIcon(icon, shown[i].RewardId);
                number.Text = $"×{VUtil.GetStringFormatNum(shown[i].Number)}";
            }
        }
    }

    private void Build()
    {
        const float Button = 116f,
            Score = 104f;
        Area room = Object.Room().Inset(Metrics.Gap, Metrics.Small),
            middle = room.WithoutLeft(Score).WithoutRight(Button + Metrics.Small);
        Object.AddSprite("Token", "", room.LeftPart(34f).Centre(34f, 34f)).ShowMiniEvent("MonkeyToken");
        lbTokenRequest = Object.AddLabel("lbTokenRequest", "", TypeScale.Figure, room.LeftPart(Score).WithoutLeft(42f));
        foreach (Area place in middle.Columns(MostRewards, Metrics.Hair))
        {
            // The list grows by one each turn, so its count numbers the places from 0.
            Widget slot = Object.AddGroup($"Reward{rewards.Count}", place);
            Area inside = slot.LocalRect;
            rewards.Add(
                (
                    slot,
                    slot.Object.AddSprite("Icon", "", inside.TopPart(34f).Centre(34f, 34f)),
                    slot.Object.AddLabel("Number", "", TypeScale.Strong, inside.BottomPart(20f), align: TextAlign.Centre)
                )
            );
        }

        Area end = room.RightPart(Button).Centre(Button, Metrics.TouchSize);
        btnClaim = Object.AddButton("btnClaim", Say("CLAIM"), end, OnClaimClick, ButtonKind.Primary);
        btnClaim.Object.Add<ContinueKey>();
        // Dimmed but still clickable: OnClaimClick finds the rank out of reach and opens the bank.
        btnClaim_Dis = Object.AddButton("btnClaim_Dis", Say("CLAIM"), end, OnClaimClick);
        btnClaim_Dis.Object.Get<Widget>()!.Alpha = 0.5f;
        claimed = Object.AddGroup("claimed", end);
        claimed.Object.AddLabel("Text", Say("CLAIMED"), TypeScale.Caption, claimed.LocalRect, Palette.Sea, TextAlign.Centre);
    }
}
