using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>
/// The world map, which is the main menu: the map of the town, the balances, and buttons to everything else.
/// Shown whenever a loading ends here, hidden when one leads elsewhere.
/// </summary>
[Template("Prefab/UI/GuiManager/_UICamera/BigMap")]
public sealed partial class ControlMap2D : GameScreen
{
    private const int InputBlockFrames = 10;

    private static readonly RunSlot<ClickGuard> guard = new(() => new ClickGuard());

    private bool init_;
    private OncePerSecond everySecond;

    /// <summary>Presses before this frame are ignored: they were meant for the loading screen.</summary>
    public static int countFrameClick
    {
        get => guard.Value.Frame;
        set => guard.Value.Frame = value;
    }

    /// <summary>Buttons respond: the input guard after a loading has passed, and no battle has been launched.</summary>
    public static bool MayClick => countFrameClick < Clock.Frame && StartBattleNotification.CanLaunch;

    public override ScreenLayer Layer => ScreenLayer.Base;

    /// <summary>A popup's data is on its way, or the rating dialog is about to open: queued popups wait.</summary>
    public bool waitForPopupLoadData { get; set; }

    /// <inheritdoc cref="waitForPopupLoadData"/>
    public bool isOpenningRateAppDialog { get; set; }

    /// <summary>Once, while the first loading runs.</summary>
    public void Init()
    {
        if (init_)
        {
            return;
        }

        init_ = true;
        VSystem system = VSystem.instance;
        ListenForLife(system, nameof(system.XPChange), XPChange);
        ListenForLife(system, nameof(system.LevelChange), LevelChange);
        ListenForLife(system, nameof(system.ServerTimeApplied), ServerTimeApplied);
        ListenForLife(system, nameof(system.GameEntered), () => Sniperhandler(false));
        ListenForLife(system, nameof(system.DicMissionChange), Refresh);
        ListenForLife(system, nameof(system.InventoryChange), ActiveTriggerPromo);
        ListenForLife(system, nameof(system.PurchaseGranted), (Store.Product product) => PurchaseGranted(product));
        ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneStart), LoadingSceneStart);
        ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneEnd), LoadingSceneEnd);
        system.listCurPosMission.Clear();
        system.listCurPosMission.AddRange(system.userData.dicMission.Keys);
        InitIconDefault();
        Refresh();
        ActiveAPBar(PlayerData.SellingAPType.OFFLINE);
        Hide();
    }

    public void Show()
    {
        VSystem.instance.subMapState = SubMapState.MAP_STATE_NONE;
        Open();
        bool first = VSystem.instance.isFirstTimeWorldMap;
        VSystem.instance.isFirstTimeWorldMap = false;
        Shown(first);
    }

    public void Hide()
    {
        VSystem.instance.subMapState = SubMapState.MAP_STATE_NONE;
        GuiManager.instance.Existing<Progression.Quests.VRecommend>()?.HideRecommend();
        Close();
    }

    /// <summary>Brings everything on the map in line with the profile.</summary>
    public override void Refresh()
    {
        RefreshMissions();
        Game.guntrainManager.CheckCreateMissionByCampaign();
        RefreshChart();
        RefreshPoints();
        RefreshStanding();
        RefreshNextMission();
        doorRows.Refresh();
    }

    /// <summary>Another gun, or a better one, may enter other missions.</summary>
    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.EquipedItemsChange), RefreshNextMission);
        Listen(Game, nameof(Game.GunUpgradesArrived), RefreshNextMission);
    }

    protected override void Step()
    {
        VSystem game = VSystem.instance;
        game.UpdateAP();
        game.UpdateWorldOpsAP();
        game.UpdatePvPAP();
        UpdateEnvironment();
        CheckNewPromoDelay();
        FreeCashSection();
        UpdateNotiInviteFriend();
        if (everySecond.IsDue())
        {
            EverySecond();
        }
    }

    /// <summary>Countdowns move on, and doors come and go with them.</summary>
    private void EverySecond()
    {
        UpdateFreeSpin();
        CheckPromoExpiry();
        if (isEventSaleOffAlreadyOnMap && IsSaleoffOver)
        {
            HideButtonSaleoffEvent();
        }

        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
        {
            Game.AskServerAfterEnd(); // An event's open page stays valid until the player leaves it.
        }

        QueueServerOffers();
        Events.BattlePass.BattlePassEvent.CheckOwnPass();
        CheckNewDay();
        QueueEventNotices();
        QueueWelcome();
        RefreshPoints();
        RefreshStanding();
        doorRows.Refresh();
    }

    private void LoadingSceneStart()
    {
        if (VSystem.instance.curSceneID != SceneID.Map)
        {
            Hide();
        }
    }

    private void LoadingSceneEnd()
    {
        countFrameClick = Clock.Frame + InputBlockFrames;
        if (VSystem.instance.curSceneID == SceneID.Map)
        {
            Show();
        }
        else
        {
            botexture.mapsMaterial = [chart.Texture];
            botexture.boTexture1();
        }
    }

    private sealed class ClickGuard
    {
        public int Frame;
    }
}
