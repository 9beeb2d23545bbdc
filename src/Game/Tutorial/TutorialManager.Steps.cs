using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>From step to step: a node is bound, activated when the story's gate is open, and removed when it has ended its step.</summary>
public sealed partial class TutorialManager
{
    /// <summary>Of the first region, still to be won when the story begins.</summary>
    public const int MissionOfFarmStory = 4;

    private const int MissionOfDailyStory = 13;

    /// <summary>Nodes that wait for their step, by control id.</summary>
    private readonly Dictionary<string, INode> dictNodes = [];

    public static TutorialDarkNode tutorialDarkNode => GuiManager.instance.Get<TutorialDarkNode>();

    public void AddNode(INode node)
    {
        if (node.controlId != "" && !IsTutorialEndByStory(node.storyId))
        {
            dictNodes[node.controlId] = node;
        }
    }

    public void RemoveNode(INode node)
    {
        if (dictNodes.GetValueOrDefault(node.controlId) == node)
        {
            dictNodes.Remove(node.controlId);
        }
    }

    public INode? GetCurNodeActive() => dictNodes.Values.FirstOrDefault(node => node.isActive);

    /// <summary>Makes a control the target of a step that waits for a click on it.</summary>
    /// <param name="message">A named action, or a check that ends the whole story when it holds.</param>
    public INodeUIInteractive CreateINodeComponent(
        SceneObject obj,
        STORIES storyId,
        string controlId,
        bool isSendMessage,
        string message
    )
    {
        dictNodes.Remove(controlId);
        return obj.Add<INodeUIInteractive>(node =>
        {
            (node.storyId, node.controlId) = (storyId, controlId);
            (node.isActiveDarkNode, node.isEnableBoxCol, node.box) = (true, true, obj.Get<TouchArea>());
            (node.isSendMessage, node._message) = (isSendMessage, message);
        });
    }

    /// <summary>The control id of the step after this node's contains the text.</summary>
    public bool IsSameTypeNPCGirl(INode node, string type) =>
        stories[node.storyId] is { nextStep: > 0 } line
        && line.story.GetConfigByStep(line.nextStep)?.idControl.Contains(type, StringComparison.Ordinal) == true;

    public void EndStep(INode node, bool isEndStory)
    {
        StoryLine line = stories[node.storyId];
        if (line.curConfig!.loggerStep != "")
        {
            TrackingManager.LogTutorial(line.curConfig.loggerStep, LogDashboard.ALL);
        }

        node.isActive = false;
        Advance(line, isEndStory);
        node.Remove();
    }

    public static bool IsUnlockMissionByRegion(int missionId, int regionID) =>
        RegionManager.GetCurProgress(regionID, RegionMissionType.Main) >= missionId;

    protected override void Step()
    {
        // A story that ends starts the next one, but loads none: the map does not change under the loop.
        foreach (StoryLine line in stories.Values)
        {
            if (line.curStep > 0 && StepOf(line.id) != Finished && FollowScript(line))
            {
                BindOrActivate(line);
            }
        }
    }

    private void BindOrActivate(StoryLine line)
    {
        if (line.curNode.OrNone() is not { } node)
        {
            line.curNode = dictNodes.GetValueOrDefault(line.curConfig!.idControl);
        }
        else if (!node.isActive && IsGateOpen(line.id))
        {
            Active(line, node);
        }
    }

    private bool IsGateOpen(STORIES story) =>
        story switch
        {
            // It may wait for many missions, and weighing the gun is too dear for every frame of a battle.
            STORIES.SPPECIAL_MISSION => CheckTutoOnMap()
                && Game.regionManager.IsRequirementPassWarning(1, RegionMissionType.Special),
            STORIES.FARM_MISSION => IsUnlockMissionByRegion(MissionOfFarmStory, 1)
                && GuiManager.instance.Existing<UnlockItemUI>() is not { IsOpen: true }
                && !Game.requestShowLevelUpUI,
            STORIES.DAILY_MISSION => IsEndTutorialSpecOps() && IsUnlockMissionByRegion(MissionOfDailyStory, 1),
            _ => true,
        };

    private void Active(StoryLine line, INode node)
    {
        StoryLineConfig row = line.curConfig!;
        isTutorialActive |= row.isLockBackKey != 0;
        isTutorialStepActive = true;
        node.Active(line.story);
        if (node.isActive)
        {
            isTutorialCanSave = row.isSaveGame != 0;
        }
    }

    private void Advance(StoryLine line, bool isEndStory)
    {
        isTutorialActive = false;
        int next = isEndStory || line.story.GetConfigByStep(line.nextStep) == null ? Finished : line.nextStep;
        SetCurStepStories(line.id, next);
        if (next != Finished)
        {
            line.setStep(next);
        }
        else
        {
            if (isEndStory)
            {
                CheckUnlockUI();
            }

            line.endStep();
            ReleaseControls();
            StartNextAfter(line.id);
            EndEachTutorialMonitor();
        }

        UnlockManager.instance.ActiveUnlockObj((int)line.curConfig!.unlockID);
        Save();
    }
}
