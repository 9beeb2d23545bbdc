using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>
/// The supply depot: three reels of prizes. Each has its free spin and otherwise turns for gold; a video turns all three. The
/// prize is drawn and saved before the reel starts.
/// </summary>
[Template("Prefab/UI/SupplyDepot/TimingGift")]
public sealed partial class ControlTimingGift : GameScreen
{
    private OncePerSecond everySecond;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_TIMINGGIFT;

    /// <summary>The reels, from the left.</summary>
    public IEnumerable<SpinItem> curPinItem => reels.Select(reel => reel.Spin);

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    public bool isSpinning() => Array.Exists(reels, reel => reel.Spin.isActive);

    public void SetFreeSpin(int itemPanelID)
    {
        if (reels[itemPanelID].Spin.isActive || Player.numOfFreeSpin[itemPanelID] < 1)
        {
            return;
        }

        Game.UseFreeSpin(itemPanelID);
        LogSpin(TGSpinType.Free);
        SetSpin(itemPanelID, TGSpinType.Free);
        Game.SaveGameLocal();
    }

    public void SetGoldSpin(int itemPanelID)
    {
        DepotReel reel = reels[itemPanelID];
        if (reel.Spin.isActive)
        {
            return;
        }

        RiseFrom(reel.PriceTag, () => Game.AddPayMoney(-TGConst.cost[itemPanelID], TradeFeature.Casino));
        if (Game.isSpentGoldSuccess)
        {
            LogSpin(TGSpinType.Gold);
            SetSpin(itemPanelID, TGSpinType.Gold);
            Game.SaveGameLocal();
        }
    }

    public override void Refresh()
    {
        Array.ForEach(reels, reel => reel.RefreshAmounts());
        RefreshButtons();
        UpdateSpinProgressInfo();
    }

    protected override void Opening()
    {
        if (!isSpinning())
        {
            DepotPrizes.PayRest();
        }

        ShowSpinInfo(false);
        AskVideoStatus();
    }

    protected override void LateStep()
    {
        Array.ForEach(reels, reel => reel.Advance(TimeScaleManager.ScaleDeltaTime));
        UpdateProcessBar();
        if (everySecond.IsDue())
        {
            Game.RefillFreeSpins();
            RefreshButtons();
        }
    }

    protected override void Subscribe() => Listen(Game, nameof(Game.PaymoneyChange), RefreshButtons);

    /// <summary>Nobody leaves while a reel turns.</summary>
    protected override void OnBack()
    {
        if (!isSpinning())
        {
            Game.SaveGame();
            Close();
        }
    }

    /// <summary>A loading may close it at any time: what still turns is paid at once.</summary>
    protected override void Closed() => FinishSpins();

    private void FinishSpins() => Array.ForEach(reels, reel => reel.Spin.Finish());

    private static void LogSpin(TGSpinType by) => Game.trackingManager.LogFirebase_SupplyDepotSpin(by.ToString());

    /// <summary>Draws the prize, notes that it is owed, and starts the reel.</summary>
    private void SetSpin(int itemPanelID, TGSpinType by)
    {
        SpinItem spin = reels[itemPanelID].Spin;
        bool isForGold = by == TGSpinType.Gold;
        int[] spins = isForGold ? Player.playGoldSpinCounter : Player.playFreeSpinCounter;
        bool isFirst = spins[itemPanelID]++ == 0;
        int target = SpinItem.Choose(spin.configItems, row => row.Rate(isForGold, isFirst), Rng.Range(0f, 100f));
        DepotPrizes.Owe(spin.configItems[target]);
        Player.totalSpinCount++;
        Game.questManager.Counter(QuestType.Draw);
        Game.dailyQuestManager.Counter(DailyQuestType.PlayCasino);
        reels[itemPanelID].Start(target, by);
        UpdateSpinProgressInfo();
        RefreshButtons();
    }

    private void AddGift(DepotReel reel)
    {
        RiseFrom(reel.Cell.Object, () => DepotPrizes.Pay(reel.Prize));
        RefreshButtons();
        if (IsOpen && reel.StartedBy == TGSpinType.Free)
        {
            Game.adsController.ShowInterstitialAds_RewardClaimed();
        }
    }

    /// <summary>The change of a balance rises above the thing that caused it, and leaves that readable.</summary>
    private static void RiseFrom(SceneObject cause, Action change)
    {
        TextChangeEff.posShow = cause.Position + new System.Numerics.Vector3(40f, 46f, 0f) / Display.UnitsPerMetre;
        TextChangeEff.isShowAtPos = true;
        change();
        TextChangeEff.isShowAtPos = false;
    }
}
