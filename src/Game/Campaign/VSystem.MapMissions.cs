using SableFen.Game.Config;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>The missions that lie on the world map, one a position.</summary>
public sealed partial class VSystem
{
    /// <summary>No icon has this id, so the map's next refresh drops the mission.</summary>
    private const byte PlayedIcon = 255;

    /// <summary>Positions that hold a mission.</summary>
    public List<int> listCurPosMission { get; } = [];

    public void AddMissionToData(int battleInfoID, byte iconID, byte idPosition)
    {
        if (battleInfoID == 0)
        {
            return;
        }

        var mission = new MisssionInfo(battleInfoID, iconID, idPosition);
        userData.dicMission[mission.idPosition] = mission;
        if (!listCurPosMission.Contains(idPosition))
        {
            listCurPosMission.Add(idPosition);
        }
    }

    /// <summary>A mission has been won, or makes room for another.</summary>
    public void RemoveMission(int keyRemove)
    {
        if (!userData.dicMission.Remove(keyRemove, out MisssionInfo mission))
        {
            return;
        }

        isShowRate = mission.battleInfoID is 7 or 12 or 18 ? !userData.isRate5OK : isShowRate;
        if (IsBossMission(mission))
        {
            userData.curLevelBossMission++;
        }

        listCurPosMission.Remove(mission.idPosition);
        isGameResourceChanged = true;
    }

    /// <summary>A bonus battle has begun: it is used up, however it ends.</summary>
    public void RemoveAfterEndMission(int keyRemove)
    {
        if (userData.dicMission.TryGetValue(keyRemove, out MisssionInfo mission))
        {
            userData.dicMission[keyRemove] = mission with { iconID = PlayedIcon };
        }
    }

    public bool IsBossMission(MisssionInfo misssionInfo) =>
        GetMainMissionBattleConfigById(misssionInfo.battleInfoID) is { type: "B" } or { bossID: not 0 };

    public int GetCrtHighestMainMissionID() =>
        userData.dicMission.Values.Select(mission => mission.battleInfoID).DefaultIfEmpty().Max();

    /// <summary>The key of the easiest mission without a boss; 0 when the map has none at all.</summary>
    public int GetIDBattleTutorial()
    {
        ConfigIconOnMapUI icons = ConfigManager.instance.configIconOnMapUI;
        foreach (string difficulty in (ReadOnlySpan<string>)["E", "M", "H"])
        {
            foreach ((int key, MisssionInfo mission) in userData.dicMission)
            {
                if (
                    icons.GetConfigByID(mission.iconID)?.type == difficulty
                    && GetMainMissionBattleConfigById(mission.battleInfoID) is { bossID: 0 }
                )
                {
                    return key;
                }
            }
        }

        return userData.dicMission.Keys.FirstOrDefault();
    }

    /// <summary>Another variant of the battle table may have moved battles. Of two that meet at a position the later stays.</summary>
    public void ReloadConfigMissions()
    {
        dicBattleConfig.Clear();
        MisssionInfo[] missions = [.. userData.dicMission.Values];
        userData.dicMission = [];
        listCurPosMission.Clear();
        foreach (MisssionInfo mission in missions.Select(old => new MisssionInfo(old.battleInfoID, old.iconID, old.idPosition)))
        {
            AddMissionToData(mission.battleInfoID, mission.iconID, mission.idPosition);
        }
    }
}
