using SableFen.Engine;
using SableFen.Game.Config;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tutorial;

/// <summary>Carries out one step of a story. The engine activates it when its row is reached, and removes it when it has ended.</summary>
public abstract partial class INode : Component
{
    public STORIES storyId;

    /// <summary>The idControl of its row.</summary>
    public string controlId = "";
    public bool isActive;

    protected static TutorialManager Stories => TutorialManager.instance;

    public virtual void Active(ConfigStoryLine table) => isActive = true;

    public void End(bool isEndStory) => Stories.EndStep(this, isEndStory);

    /// <summary>The action comes after the step's end, so that one which finishes the story has the last word.</summary>
    protected void End(bool isEndStory, string action)
    {
        End(isEndStory);
        actions.GetValueOrDefault(action)?.Invoke();
    }

    protected override void Started() => Stories.AddNode(this);

    protected override void Destroyed()
    {
        if (TutorialManager.IsInstanceValid())
        {
            Stories.RemoveNode(this);
        }
    }
}
