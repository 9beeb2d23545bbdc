/*
 * Holds a story at one step until the event that belongs to _actionType is raised on the tutorial
 * manager. Active picks the event's name, subscribes to it and then marks the node active;
 * OnActionCompleted ends the step but not the story.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Tutorial;

/// <summary>Waits for something to happen in the game.</summary>
public sealed class INodeOnAction : INode
{
    public ACTION_TYPE _actionType;

    public enum ACTION_TYPE
    {
        NONE,
        RELOADGUN,
        SHOW_BIGMAP,
        SHOW_REGION,
        SHOW_WARNING_GROUP_RESTRICT_GUN,
        WIN_GAME,
        CLAIM_DAILY_REWARD,
    }

    public override void Active(ConfigStoryLine table)
    {
        string? awaited = _actionType switch
        {
            ACTION_TYPE.RELOADGUN => nameof(TutorialManager.OnReloadGun),
            ACTION_TYPE.SHOW_BIGMAP => nameof(TutorialManager.OnShowBigMap),
            ACTION_TYPE.SHOW_REGION => nameof(TutorialManager.OnShowRegion),
            ACTION_TYPE.SHOW_WARNING_GROUP_RESTRICT_GUN => nameof(TutorialManager.OnShowWarningGroupRestrictGun),
            ACTION_TYPE.WIN_GAME => nameof(TutorialManager.OnWinGame),
            _ => null,
        };
        if (awaited != null)
        {
            ListenForLife(Stories, awaited, OnActionCompleted);
        }

        base.Active(table);
    }

    private void OnActionCompleted()
    {
        // An event that comes while the node is not active is ignored.
        if (isActive)
        {
            if (_actionType == ACTION_TYPE.RELOADGUN)
            {
                // Pauses the zombies before the step ends and sets isStopShooting, without which a
                // later StartShoting would not resume them.
                StopShooting();
            }

            End(false);
        }
    }
}
