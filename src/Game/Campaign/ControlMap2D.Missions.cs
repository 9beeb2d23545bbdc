using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Campaign;

/// <summary>
/// The points that come from tables: default points, and the profile's missions, topped up from the main battle table with one
/// mission an area. They hang under anchors that are not shown.
/// </summary>
public sealed partial class ControlMap2D
{
    private const byte EndlessIcon = 31,
        ChallengeIcon = 51,
        TrialPosition = 24;
    private const int AnchorsPerArea = 10;

    /// <summary>The battle table never ends, so the top-up stops drawing from it when this many battles wait.</summary>
    private const int MostWaiting = 20;

    private readonly List<SceneObject> listGoIconMission = [];
    private MisssionInfo[]? missionsWithPoints;
    private SceneObject obListPos = null!;
    private SceneObject? goUnderconstruction,
        goSniperIcon;
    private bool haveEndlessIconOnMap;

    private static ConfigManager Tables => ConfigManager.instance;

    /// <summary>Battles that had to wait come first.</summary>
    public void InitNewMissionV2(int count)
    {
        UserData player = Game.userData;
        for (; count > 0 && player.listBattleWaitInit.FindIndex(AddMissionV2) is >= 0 and var placed; count--)
        {
            player.listBattleWaitInit.RemoveAt(placed);
        }

        while (
            count > 0
            && player.listBattleWaitInit.Count < MostWaiting
            && Game.GetMainMissionBattleConfigById(player.curIndexMission + 1) is { } next
        )
        {
            player.curIndexMission++;
            if (AddMissionV2(next.battleInfoID))
            {
                count--;
            }
            else
            {
                player.listBattleWaitInit.Add(next.battleInfoID);
            }
        }
    }

    /// <summary>False when the battle's area is taken, or no icon suits its difficulty.</summary>
    public bool AddMissionV2(int idNewMission)
    {
        if (
            Game.GetMainMissionBattleConfigById(idNewMission) is not { } battle
            || AreaOf(battle.idPosition) is not { } area
            || Game.userData.dicMission.Values.Any(mission => AreaOf(mission.idPosition) == area)
        )
        {
            return false;
        }

        int icon = battle.difficultInfo switch
        {
            1 => Tables.configIconOnMapUI.GetRandomIDEasy(),
            2 => Tables.configIconOnMapUI.GetRandomIDMedium(),
            3 => Tables.configIconOnMapUI.GetRandomIDHard(),
            _ => 0,
        };
        if (icon != 0)
        {
            Game.AddMissionToData(idNewMission, (byte)icon, battle.idPosition);
        }

        return icon != 0;
    }

    /// <summary>Makes the missions' points anew. A mission that gets none leaves the profile.</summary>
    public void InitIconMission()
    {
        listGoIconMission.ForEach(point => point.DestroyNow());
        listGoIconMission.Clear();
        Dictionary<int, MisssionInfo> missions = Game.userData.dicMission;
        goUnderconstruction?.Active = missions.Count == 0;
        foreach ((int key, MisssionInfo mission) in missions.ToArray())
        {
            if (!AddMissionIconOnMap(mission.battleInfoID, mission.iconID, mission.idPosition, MissionType.Normal))
            {
                missions.Remove(key);
            }
        }
    }

    public bool AddMissionIconOnMap(int battleInfoID, byte iconID, byte positionID, MissionType type)
    {
        bool isTrial = type == MissionType.Trial;
        BattleConfig? battle = isTrial
            ? Tables.configGunTrainBattle.GetConfigByID(battleInfoID)
            : Game.GetMainMissionBattleConfigById(battleInfoID);
        if (
            battle == null
            || Tables.configIconOnMapUI.GetConfigByID(iconID) is not { } icon
            || AnchorOf(isTrial ? TrialPosition : positionID) is not { } anchor
            || (battle.biasReward == 1 && Game.GetWaves(battle, type).Count == 0)
        )
        {
            return false;
        }

        ControlPointMap2D point = CreatePoint(anchor);
        point.SetUp(icon.iconName, icon.funcAction, positionID, this, type);
        listGoIconMission.Add(point.Object);
        return true;
    }

    /// <summary>Opens the endless mode on reaching exactly its rank.</summary>
    public void Endlesshandler(int level, bool isForceActive)
    {
        if (level == VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION || isForceActive)
        {
            Game.UnlockEndlessMission();
            haveEndlessIconOnMap |= AddDefaultIconOnMap(EndlessIcon);
        }
    }

    /// <summary>A profile from the cloud may be past that rank. What it has already been paid stays paid.</summary>
    public void EventEndlessChanger(bool isForce)
    {
        if (isForce && !haveEndlessIconOnMap)
        {
            haveEndlessIconOnMap = AddDefaultIconOnMap(EndlessIcon);
        }
    }

    /// <summary>The sniper's point is always there, locked or not: entering the game has nothing to unlock.</summary>
    public void Sniperhandler(bool isForceActive) { }

    public void RemoveSniperIcon() => goSniperIcon.OrNone()?.Destroy();

    private static int? AreaOf(byte position) => Tables.configPosition.GetConfigByID(position)?.Pos / AnchorsPerArea;

    private static ControlPointMap2D CreatePoint(SceneObject parent) =>
        Templates.Create(ControlPointMap2D.Path, parent)!.Get<ControlPointMap2D>()!;

    private void RefreshMissions()
    {
        UserData player = Game.userData;
        InitNewMissionV2(player.countBattleInit - player.dicMission.Count);
        if (missionsWithPoints?.SequenceEqual(player.dicMission.Values) != true)
        {
            InitIconMission();
            missionsWithPoints = [.. player.dicMission.Values];
        }
    }

    private void AddAnchors()
    {
        obListPos = Object.AddGroup("Anchors", Object.Room()).Object;
        obListPos.Active = false;
    }

    private SceneObject? AnchorOf(byte position)
    {
        string? name = Tables.configPosition.GetConfigByID(position)?.Pos.ToString(CultureInfo.InvariantCulture);
        return name == null ? null : obListPos.Child(name) ?? new SceneObject(name, obListPos);
    }

    private void InitIconDefault() => Tables.configDefaultIcon.GetAllConfig().ForEach(row => AddDefaultIconOnMap(row.id));

    /// <summary>The point takes the place of whatever hangs at its anchor. False when the table has no such row.</summary>
    private bool AddDefaultIconOnMap(byte id)
    {
        if (Tables.configDefaultIcon.GetConfigByID(id) is not { } row)
        {
            return false;
        }

        if (
            Tables.configIconOnMapUI.GetConfigByID(row.iconID)
                is { funcAction: not "NoReloadTrial", type: not ("SN" or "AR") } icon
            && (icon.type != "S" || Game.level >= 1)
            && AnchorOf(row.idPosition) is { } anchor
        )
        {
            foreach (SceneObject covered in anchor.Children)
            {
                covered.Active = false;
            }

            ControlPointMap2D made = CreatePoint(anchor);
            made.SetUp(icon.iconName, icon.funcAction, row.idPosition, this, MissionType.None);
            SceneObject point = made.Object;
            goUnderconstruction = icon.funcAction == nameof(Underconstruction) ? point : goUnderconstruction;
            goSniperIcon = icon.funcAction == nameof(Sniper) ? point : goSniperIcon;
        }

        return true;
    }
}
