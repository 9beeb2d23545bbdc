using SableFen.Art.Interface;
using SableFen.Art.Loot;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Crates;

/// <summary>
/// The crate event: two crates to open for tokens. The rewards are given and saved with the payment; then the crate's bar grows, and
/// the crate opens on a screen of its own. Tokens can still be spent after the event has ended, for as long as the screen stays open.
/// </summary>
[Template("Prefab/UI/GuiManager/_UICamera/Halloween")]
public sealed class HalloweenEvent : GameScreen
{
    private const int TextQuests = 100007;

    /// <summary>The explanation, a line each.</summary>
    private static readonly int[] explanation = [5439, 5440, 5441];

    private EventHead head = null!;
    private EventInfo infoPanel = null!;
    private CratePanel[] crates = [];
    private List<LazyEventReward> curRewards = [];

    /// <summary>The event on display.</summary>
    private LiveEventFact? shownEvent;

    public enum State
    {
        /// <summary>The crates are shown.</summary>
        ExChange,

        /// <summary>A crate hands out its rewards.</summary>
        Reiceve,
    }

    public State state => GuiManager.instance.Existing<OpenBoxScreen>() is { IsOpen: true } ? State.Reiceve : State.ExChange;

    public IReadOnlyList<CratePanel> Crates => crates;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_EVENT;

    private static VSystem Game => VSystem.instance;

    private static LazyEventController Live => Game.lazyEventController;

    public void ShowEvent()
    {
        shownEvent = Live.InProfile;
        Open();
    }

    public void Hide()
    {
        if (IsPlayEffect() || state != State.ExChange)
        {
            return;
        }

        Close();
        if (Game.isShowRate)
        {
            Game.isShowRate = false;
            Game.ShowRatingGame();
        }

        GuiManager.instance.bigMap.CheckRemindSyncData();
    }

    public void BuySilverBox() => Buy(LazyEventCrate.CHEAP);

    public void BuyGoldenBox() => Buy(LazyEventCrate.EPIC);

    public void ShowInfo()
    {
        if (!IsPlayEffect())
        {
            infoPanel.Show();
        }
    }

    public void GotoHalloweenQuest()
    {
        if (!IsPlayEffect())
        {
            Hide();
            GuiManager.instance.Get<GuiQuestEvent>().Show(QuestSubTab.Event);
        }
    }

    /// <summary>An opening is under way, or a bar runs empty after one.</summary>
    public bool IsPlayEffect() => Array.Exists(crates, crate => crate.IsOpening || crate.WillReset);

    public override void Refresh() => UpdatePumpkin();

    /// <summary>The tokens held, and what they reach.</summary>
    public void UpdatePumpkin()
    {
        head.Refresh();
        Array.ForEach(crates, crate => crate.Refresh());
    }

    protected override void Build()
    {
        head = new EventHead(Object, timeWidth: 240f, ShowInfo, Hide);
        Object.AddButton("BtnQuests", VUtil.GetString(TextQuests), head.Line.RightPart(250f), GotoHalloweenQuest);
        Area[] places = head.Body.Columns(2, Metrics.Gap);
        crates =
        [
            CratePanel.Add(Object, places[0], LazyEventCrate.CHEAP, BuySilverBox),
            CratePanel.Add(Object, places[1], LazyEventCrate.EPIC, BuyGoldenBox),
        ];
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
        if (state == State.Reiceve)
        {
            return;
        }

        if (shownEvent != Live.InProfile)
        {
            Close(); // The next event has begun, with tokens and crates of its own.
        }
        else if (Array.Find(crates, crate => crate.Grow()) is { } grown)
        {
            ShowHalloweenBoxReward(grown.Crate);
        }
        else
        {
            Array.Find(crates, crate => crate.WillReset)?.Drain();
        }
    }

    protected override void Closed() => Array.ForEach(crates, crate => crate.Rest());

    private void ShowHalloweenBoxReward(LazyEventCrate crate)
    {
        string sprite = CratePanel.SpriteOf(crate);
        GuiManager.instance.openBoxScreen.StartOpenBox(
            [.. curRewards.Select(one => LazyEventController.Named(new EventReward(one.rewardId, one.amount)))],
            LootSprites.CrateAtlas,
            sprite,
            $"{sprite}_opened",
            UpdatePumpkin
        );
    }

    private void Buy(LazyEventCrate crate)
    {
        if (IsPlayEffect() || state != State.ExChange)
        {
            return;
        }

        if (Game.lazyEventTokens == 0)
        {
            GotoHalloweenQuest(); // That is where tokens come from.
            return;
        }

        if (Live.OpenCrate((int)crate) is not { } rewards)
        {
            GuiManager.instance.Show(GuiManager.instance.dialogNotEnoughController, eTypeMoney.Pumpkin, 0);
            return;
        }

        curRewards = Shuffled(rewards);
        CratePanel opened = crates[(int)crate];
        opened.BeginOpening();
        UpdatePumpkin();
    }

    /// <summary>Skins keep the places that the draw gave them.</summary>
    private static List<LazyEventReward> Shuffled(List<LazyEventReward> rewards)
    {
        for (int i = 0; i < rewards.Count; i++)
        {
            int other = Rng.Range(0, rewards.Count);
            if (!IsSkin(rewards[i]) && !IsSkin(rewards[other]))
            {
                (rewards[i], rewards[other]) = (rewards[other], rewards[i]);
            }
        }

        return rewards;

        static bool IsSkin(LazyEventReward reward) =>
            reward.rewardId is LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN;
    }
}
