using System.Numerics;
using SableFen.Art.Targets;
using SableFen.Engine;
using SableFen.Game.Battle.Targets;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>The crossbow's trials without zombies: targets come one after another, and when none is left the battle is won.</summary>
public sealed partial class Gameplay
{
    /// <summary>Seconds until the next target once nothing is left to aim at.</summary>
    private const float LongestLull = 2f;

    public List<TargetObject> targetObjects = [];

    public static bool IsTargetBattle =>
        game.missiontype is MissionType.CrossbowEventTrialTarget or MissionType.CrossbowEventTrialBullseye;

    public void InitForSpecialWeaponTrial1() => CreateTargets(tables.configMissionCrossbowTrialTarget);

    public void InitForSpecialWeaponTrial4() => CreateTargets(tables.configMissionCrossbowTrialBullseye);

    /// <summary>Those who are there when the battle begins.</summary>
    public void CallActiveObjectImmediately()
    {
        foreach (
            TargetObject one in targetObjects.Where(one => one is { startfrom: 0f, status: TargetObject.ObjectState.InActive })
        )
        {
            one.Active();
        }

        if (targetObjects.Count == 0)
        {
            CheckSpawnNextObject(); // Without targets it would never end.
        }
    }

    public void UpdateSpawnTargetObject()
    {
        foreach (TargetObject one in targetObjects)
        {
            if (one.status != TargetObject.ObjectState.InActive)
            {
                continue;
            }

            one.startfrom -= Clock.Delta;
            if (one.startfrom <= 0f)
            {
                one.Active();
            }
        }
    }

    /// <summary>A target has fallen or left: the others move up, or the battle is won.</summary>
    public void CheckSpawnNextObject()
    {
        if (HaveActiveObject())
        {
            return;
        }

        List<TargetObject> waiting = Waiting();
        if (waiting.Count == 0)
        {
            Win("");
            return;
        }

        float early = waiting.Min(one => one.startfrom) - LongestLull;
        if (early > 0f)
        {
            waiting.ForEach(one => one.startfrom -= early);
        }
    }

    public bool HaveActiveObject() => targetObjects.Exists(one => one.IsUp);

    /// <summary>All leave at once, and with them the battle ends.</summary>
    public void DisableAllObject() => targetObjects.ForEach(one => one.ForceHide());

    /// <summary>Points of a crossbow trial, for a target or a kill; the result screen adds them to the mini event's.</summary>
    public void AddCrossbowScore(int score, Vector3 place)
    {
        var reward = new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.SpecialWeaponEventScore, number = score };
        hud?.AddSpecialWeaponTrialScore(score);
        AddTotalReward(reward);
        AddItemDrop(new ConfigLuckyMissionGiftRecord(reward));
        GuiManager.instance.giftController.gift?.ShowTextCrossbowScore(place, score);
    }

    /// <summary>A board that is still being made would be missing when it swings up. Without a window nobody sees it.</summary>
    [LoadingStep(typeof(BattleLoading), 62)]
    private static IEnumerator<Wait>? PrepareBoards() =>
        IsTargetBattle && !Run.Current.Settings.Headless
            ? Loading.Beside(() => Array.ForEach(TargetModel.All, board => board.Prepare()))
            : null;

    private List<TargetObject> Waiting() => targetObjects.FindAll(one => one.status == TargetObject.ObjectState.InActive);

    private void CreateTargets(ConfigCrossbowMission table)
    {
        targetObjects = [];
        var root = new SceneObject("Target");
        foreach (ConfigCrossbowMissionRecord row in table.GetRecordsByMission(missionID))
        {
            string? kind = tables.configCrossbowObject.GetRecordsById(row.ObjectId)?.ObjectName;
            if (
                BundleUtil.LoadGameObject(TargetTemplates.Folder + kind) is not { } path
                || Templates.Create(path) is not { } made
            )
            {
                Log.Error($"Mission {missionID} has an unknown target {row.ObjectId}.");
                continue;
            }

            made.SetParent(root);
            TargetObject one = made.Get<TargetObject>()!;
            one.SetUp(row);
            targetObjects.Add(one);
        }
    }
}
