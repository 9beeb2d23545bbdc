using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Developer;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Briefing;

/// <summary>The briefing before a battle of the world map: a map mission, the sniper's, a gun trial or the endless mode.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/0StartBattleUI")]
public sealed partial class ControlMission : GameScreen
{
    private const int SniperUnlockLevel = 7;

    /// <summary>The mission type that the panel was opened for. The loadout resets the game's own when it closes.</summary>
    private MissionType view;
    private BattleConfig? battle;

    /// <summary>A map mission's key, or a trial's battle id; 0 for none.</summary>
    private int curMissionSelect;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override bool ShowsGun3D => true;

    public override SubMapState MapState => SubMapState.MAP_STATE_BATLE;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    private static ConfigManager Tables => ConfigManager.instance;

    /// <summary>It speaks of the map's gun trial.</summary>
    public bool ShowsTrial => view == MissionType.Trial;

    private bool IsLocked => Game.level < UnlockLevel(view);

    public static int UnlockLevel(MissionType type) =>
        type switch
        {
            MissionType.Endless => VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION,
            MissionType.Sniper => SniperUnlockLevel,
            _ => 0,
        };

    /// <summary>Opens for the game's mission type. AR battles have no briefing.</summary>
    /// <param name="idMark">The key of a map mission.</param>
    public void ShowMissionInfo(int idMark)
    {
        if (Game.missiontype == MissionType.AR)
        {
            return;
        }

        view = Game.missiontype is MissionType.Trial or MissionType.Endless or MissionType.Sniper
            ? Game.missiontype
            : MissionType.Normal;
        if (view == MissionType.Normal && TakeTypedTrial())
        {
            view = Game.missiontype = MissionType.Trial;
        }

        (battle, curMissionSelect) = view switch
        {
            MissionType.Endless => (null, 0),
            MissionType.Sniper => (Game.GetConfigByID(0, view), 0),
            MissionType.Trial => (Player.MissionTrialId > 0 ? Game.GetConfigByID(0, view) : null, Player.MissionTrialId),
            _ => FindMapMission(idMark),
        };
        warning = battle == null ? null : ZombieWarning.Choose(battle, view);
        if (battle != null)
        {
            Game.dailyQuestManager.SuggestGunID = battle.suggestGun;
        }

        Open();
        typing.PlayEffText(isForTutorial: false);
    }

    public void OnStartClick()
    {
        if (!StartBattleNotification.CanLaunch || !btnStart.Object.Active)
        {
            return;
        }

        Game.FixedWrongEquipWeapon();
        Game.missiontype = view;
        if (curMissionSelect != 0)
        {
            Game.curMissionSelect = curMissionSelect;
        }

        if (view is MissionType.Sniper or MissionType.Trial)
        {
            Game.boostUsedInBattle.Clear(); // The loadout does so itself, before it spends trial plays.
            Game.guntrainManager.OnPlayClick();
        }
        else
        {
            GuiManager.instance.battleEquip.ShowMe();
        }
    }

    public static void OnShopClick() => GuiManager.instance.controlShop.ShowShop();

    public void OnCloseClick()
    {
        if (StartBattleNotification.CanLaunch) // A launched battle keeps its type.
        {
            Game.missiontype = MissionType.Normal;
            Close();
        }
    }

    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.EquipedItemsChange), RefreshBtnRecommend);
        Listen(download, nameof(download.Changed), ShowBlocks);
    }

    protected override void OnBack() => OnCloseClick();

    /// <summary>A developer's trial stands in for the day's until it is won.</summary>
    private static bool TakeTypedTrial()
    {
        int trial = FastPlay.isGunTrial ? FastPlay.missionID : 0;
        if (!Tables.configGunTrainBattle.records.Exists(row => row.battleInfoID == trial))
        {
            return false;
        }

        if (Player.MissionTrialId != trial)
        {
            (Game.BackupTrialMissionId, Player.MissionTrialId) = (Player.MissionTrialId, trial);
        }

        return true;
    }

    private static (BattleConfig?, int) FindMapMission(int idMark)
    {
        if (FastPlay.missionID != 0)
        {
            return (Game.GetMainMissionBattleConfigById(FastPlay.missionID), idMark);
        }

        if (Player.dicMission.TryGetValue(idMark, out MisssionInfo mission))
        {
            return (Game.GetMainMissionBattleConfigById(mission.battleInfoID), idMark);
        }

        Log.Error($"idMark {idMark} NOT FOUND");
        return (null, 0);
    }

    private void LoadingSceneStart()
    {
        if (Game.curSceneID != SceneID.Map)
        {
            Close();
        }
    }
}
