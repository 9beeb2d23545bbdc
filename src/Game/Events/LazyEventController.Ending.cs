using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Events.Crates;
using SableFen.Game.Events.Milestones;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events;

/// <summary>The end of an event: what the player had earned in it is paid, and told as soon as the map can.</summary>
public sealed partial class LazyEventController
{
    /// <summary>The event whose values the profile holds is over.</summary>
    private bool HasEnded => current is { IsAnnounced: true, IsOn: false } && Now == InProfile;

    /// <summary>Its screens still pay after the end.</summary>
    private static bool IsOnScreen =>
        GuiManager.instance.Existing<BattlePassEvent>() is { IsOpen: true }
        || GuiManager.instance.Existing<HalloweenEvent>() is { IsOpen: true }
        || GuiManager.instance.Existing<StPatrickEvent>() is { IsOpen: true };

    /// <summary>Before another event takes its place. Does nothing while the event is on, or its screen open.</summary>
    public void PayWhatWasEarned()
    {
        if (IsOnScreen)
        {
            return;
        }

        if (HasEnded)
        {
            Pay();
        }
        else if (!current.IsOwnPass && FormerEvent.Ended() is { } former)
        {
            // It ended while the game was closed. It takes the place of the next one for as long as this takes.
            EventStatics next = Settings;
            Game.EventStatics = EventStatics.Of(former);
            ReInitAllStaticVariables();
            try
            {
                Pay();
            }
            finally
            {
                Game.EventStatics = next;
                ReInitAllStaticVariables();
            }
        }
    }

    /// <summary>With each write of the profile.</summary>
    internal void KeepEvent()
    {
        if (GameClock.IsSure && current is { IsOn: true, IsOwnPass: false } live && Now == InProfile)
        {
            Settings.KeepFor(live);
        }
    }

    private void Pay()
    {
        FormerEvent.Forget();
        List<EventReward> earned = Settings.Form switch
        {
            EventForm.FORM1 => OpenAllCrates(),
            EventForm.FORM2 => ClaimAllRanks(),
            EventForm.FORM4 => ClaimWholePass(),
            _ => [],
        };
        if (earned.Count > 0)
        {
            LootBoxManager.QueueUnseenOpening();
            PopupController.Instance.Push(
                _ => GuiManager.instance.Get<BattlePassCollectAll>().ShowReward(earned, Say("Event over: your rewards")),
                POPUP_NAME.EVENTENDED,
                POPUP_TYPE.CONTROLLER,
                Game.curSceneID == SceneID.Map ? DISPLAY_TYPE.ANYWHERE : DISPLAY_TYPE.WORLDMAP
            );
        }
    }

    /// <summary>Finished quests first: their tokens may reach further tiers.</summary>
    private List<EventReward> ClaimWholePass()
    {
        List<EventReward> earned = [];
        foreach (NewQuestData quest in Player.dailyBattlePassQuest.Where(quest => quest.status == DailyQuestStatus.DONE))
        {
            earned.Add(new EventReward(quest.rewardId, quest.rewardAmount));
            Game.dailyQuestManager.Claim(quest);
        }

        for (int week = 1; week <= Game.BattlePassQuestManager.GetTotalWeek(); week++)
        {
            earned.AddRange(Game.BattlePassQuestManager.ClaimAll(week));
        }

        earned.AddRange(CollectAll());
        return earned.FindAll(reward => reward.type != LazyEventRewardEnum.TOKEN);
    }

    /// <summary>The fourth opens those above it.</summary>
    private List<EventReward> ClaimAllRanks()
    {
        List<EventReward> earned = [];
        while (GetListRank().Find(rank => ClaimRank(rank.RandId)) is { } claimed)
        {
            earned.AddRange(GetRewardRank(claimed.RandId).Select(row => Named(new EventReward(row.RewardId, row.Number))));
        }

        return earned;
    }

    /// <summary>The better ones first.</summary>
    private List<EventReward> OpenAllCrates()
    {
        Player.eventQuestData.ForEach(Game.eventQuestManager.Claim);
        Game.eventQuestManager.ClaimBigReward();
        List<EventReward> earned = [];
        foreach (LazyEventCrate crate in (LazyEventCrate[])[LazyEventCrate.EPIC, LazyEventCrate.CHEAP])
        {
            while (GetTokensCost((int)crate) > 0 && OpenCrate((int)crate) is { } held)
            {
                earned.AddRange(held.Select(reward => Named(new EventReward(reward.rewardId, reward.amount))));
            }
        }

        return earned;
    }
}
