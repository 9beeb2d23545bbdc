using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// The player lies dead, time stands still, and only the offer's own clock runs: come back for gold, for an ad, or give up. Once
/// refused it is not offered again in this battle.
/// </summary>
[Template("Prefab/UI/Revive")]
public sealed partial class ReviveUI : GameScreen
{
    private const int TitleShort = 5262,
        TextShort = 3012;

    private static readonly RunSlot<Counts> counts = new(() => new Counts());

    /// <summary>Gold for each death.</summary>
    public int price = 10;

    /// <summary>Seconds to decide, and those left.</summary>
    public float timeAlive = 15f,
        currTime = 15f;

    /// <summary>The clock runs.</summary>
    public bool isCheckAutoDie;
    public bool isUsingAdsRevive;

    private bool isRefused;

    /// <summary>Deaths in this battle that opened the offer.</summary>
    public static int deadCountInBattle
    {
        get => counts.Value.Deaths;
        set => counts.Value.Deaths = value;
    }

    private static VSystem game => VSystem.instance;

    private static Gameplay battle => Gameplay.instance;

    public int PriceNow => price * deadCountInBattle;

    public override ScreenLayer Layer => ScreenLayer.Outcome;

    public void Show()
    {
        if (isRefused || battle.IsDecided)
        {
            return;
        }

        deadCountInBattle++;
        if (battle.isPvP())
        {
            battle.PauseAllZombie(ZombieHold.End);
            battle.StopAllSpawnZombieCoroutine();
            CancleClick();
            return;
        }

        currTime = timeAlive;
        SetAutoDie(true);
        isUsingAdsRevive = false;
        battle.PauseAllZombie(ZombieHold.ReviveOffer);
        battle.CountPlayerBehit = 0;
        game.isGameAskRevive = true;
        game.PauseGame();
        MainUIEvent.Instance?.VisibleAll(false); // It stands as still as the battle, where the offer is read.
        Open();
        Object.PopIn();
    }

    public void Hide() => Close();

    public void SetAutoDie(bool istrue) => isCheckAutoDie = istrue;

    public void OkClick() => ReSpawn(false, false);

    /// <summary>Refused, or the time is over.</summary>
    public void CancleClick()
    {
        SetAutoDie(false);
        isRefused = true;
        if (IsOpen)
        {
            FadingShade.Leave(Darkness);
        }

        GuiManager.instance.Hide(GuiManager.instance.reviveUIController);
        battle.Lose(Gameplay.PlayerKilled);
    }

    public void VideoClick() => isUsingAdsRevive = game.adsController.ShowVideoIfOnline(SEGMENT_ID.REVIVE);

    /// <summary>Back to life; a free one was paid by an ad.</summary>
    public void ReSpawn(bool isUseGrenades, bool isFree)
    {
        if (!IsOpen || battle.IsDecided)
        {
            return;
        }

        if (!isFree && !Pay())
        {
            return;
        }

        SetAutoDie(false);
        battle.remainReviveTimeEndless--;
        GuiManager.instance.Hide(GuiManager.instance.reviveUIController);
        battle.Revive();
        battle.victims.OrNone()?.Restore();
        game.endlessRebornPerMatchCounter++;
    }

    public static bool HaveVideoForFreeRevive() => game.adsController.CanShowVideoAds(SEGMENT_ID.REVIVE);

    protected override void Closed()
    {
        game.isGameAskRevive = false;
        game.ResumeGame();
        MainUIEvent.Instance?.VisibleAll(!game.isGameEnded);
    }

    /// <summary>Giving up is too grave for a key that also opens the battle's menu.</summary>
    protected override void OnBack() { }

    protected override void Step()
    {
        if (IsOpen && battle.IsDecided)
        {
            GuiManager.instance.Hide(GuiManager.instance.reviveUIController); // The last of zombies fell after the player.
            return;
        }

        // Nobody dies while he watches an ad, reads a box that covers the offer, or does not see it.
        if (!isCheckAutoDie || !game.IsSeen || game.adsController.IsAdShowing || VMessageBox.instance.isMessageBoxShowing)
        {
            return;
        }

        currTime -= Clock.RealDelta;
        ShowTime();
        if (currTime <= 0f)
        {
            CancleClick();
        }
    }

    private bool Pay()
    {
        if (game.payMoney < PriceNow)
        {
            VSystem.Tell(VUtil.GetString(TextShort), title: VUtil.GetString(TitleShort));
            return false;
        }

        game.AddPayMoney(-PriceNow, TradeFeature.Revive);
        if (game.isSpentGoldSuccess)
        {
            game.IncreaseTrackingTotalReviveCounter(1);
            TrackingManager.ReviveIncrease();
        }

        return true;
    }

    private sealed class Counts
    {
        public int Deaths;
    }
}
