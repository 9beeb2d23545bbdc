using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>
/// Keeps a story in step with the screens. A step's node exists only while its screen is in front, so it never covers a dialog
/// that came in between. When the screen is gone for good, the story goes back to its last checkpoint.
/// </summary>
public sealed partial class TutorialManager
{
    private const float SecondsUntilLost = 1f;

    /// <summary>A story that goes wrong more often than this in one run is given up.</summary>
    private const int MostSetbacks = 3;

    /// <summary>The map's button that the supply depot's story points at.</summary>
    internal SceneObject? SupplyDepotButton { get; private set; }

    /// <summary>The depot's button has appeared. Lucy explains it, once.</summary>
    public void StartSupplyDepotStory(SceneObject button)
    {
        SupplyDepotButton = button;
        if (!isTutorialActive && !IsTutorialEndByStory(STORIES.SUPPLY_DEPOT))
        {
            Create(STORIES.SUPPLY_DEPOT, ["ConfigSupplyDepot"]);
        }
    }

    /// <summary>False when the step cannot run in this frame.</summary>
    private bool FollowScript(StoryLine line)
    {
        string id = line.curConfig!.idControl;
        if (StoryScript.Of(id) is not { } script)
        {
            return true; // Somebody else brings the node.
        }

        bool isOpen = IsGateOpen(line.id);
        if (!isOpen && line.curNode is not { isActive: true })
        {
            isTutorialStepActive = false; // A gate can close again, with a weaker gun. Popups must not wait for that story.
        }

        if (isOpen && script.IsNeedless?.Invoke() == true)
        {
            Interrupt(line);
            INode.StartShoting(); // Who wins with a grenade never reloads, and needs the gun in the next battle.
            Advance(line, isEndStory: false);
            return false;
        }

        if (script.Host().OrNone() is not { ActiveInScene: true } host)
        {
            Interrupt(line);
            line.LostFor = StoryStage.IsAtRest ? line.LostFor + Clock.RealDelta : 0f;
            if (line.LostFor > SecondsUntilLost)
            {
                FallBack(line);
            }

            return false;
        }

        line.LostFor = 0f;
        if (!isOpen || dictNodes.ContainsKey(id))
        {
            return true;
        }

        if (script.IsHopeless?.Invoke() == true)
        {
            SetEndTutorial(line.id);
        }
        else if (!script.IsShown || !stories.Values.Any(other => other != line && IsShowing(other)))
        {
            INode node = script.AddNode(host, line.id, id);
            AddNode(node);
        }

        return line.curStep > 0;
    }

    private static bool IsShowing(StoryLine line) => line.curNode.OrNone() is INodeNPCTalk or INodeUIInteractive;

    private void FallBack(StoryLine line)
    {
        if (line.id != STORIES.FIRSTSTORY && StoryScript.Of(line.curConfig!.idControl)!.IsCheckpoint)
        {
            // It waits there until the player comes by, and popups don't wait for it.
            isTutorialStepActive = false;
            line.LostFor = float.NegativeInfinity;
            return;
        }

        if (++line.Setbacks > MostSetbacks)
        {
            Log.Warning($"The story {line.id} is given up at step {line.curStep}.");
            SetEndTutorial(line.id);
            return;
        }

        ReleaseControls();
        List<StoryLineConfig> rows = line.story.GetAllConfig();
        int checkpoint = rows.FindLastIndex(rows.IndexOf(line.curConfig!), row =>
            StoryScript.Of(row.idControl)?.IsCheckpoint == true
        );
        line.setStep(rows[Math.Max(0, checkpoint)].step);
        SetCurStepStories(line.id, line.curStep);
        if (line.id == STORIES.FIRSTSTORY)
        {
            GuiManager.instance.Screens.ClosePages(); // Its checkpoints are on the map. The later stories wait for the player.
        }
    }

    /// <summary>Takes the step's node away without ending the step.</summary>
    private void Interrupt(StoryLine line)
    {
        isTutorialActive &= line.curNode is not { isActive: true };
        line.curNode = null;
        if (line.curConfig != null && dictNodes.Remove(line.curConfig.idControl, out INode? node))
        {
            node.Remove();
        }

        // The line before may have left the panel up for this one.
        if (
            line.curConfig?.idControl.Contains(INodeNPCTalk.Mark, StringComparison.Ordinal) == true
            && !stories.Values.Any(IsShowing)
        )
        {
            GuiManager.instance.Existing<NPCGirl>()?.Close();
        }
    }

    /// <summary>Undoes all that steps may have locked, paused or hidden.</summary>
    private void ReleaseControls()
    {
        if (isLockAllControlGamePlay || OpensBattle)
        {
            INodeHelpLucy.RestoreView();
        }

        if (isInit)
        {
            INode.ResumeAllZombie();
            GuiManager.instance.Existing<NPCGirl>()?.Close();
            if (GuiManager.instance.Existing<ControlShop>() != null)
            {
                INode.UnLockItemShopOnTutorial();
                INode.TurnOnScrollBarGunList();
            }
        }

        isTutorialActive = isTutorialStepActive = isStopShooting = isLockAllControlGamePlay = false;
        isTutorialCanSave = true;
    }
}
