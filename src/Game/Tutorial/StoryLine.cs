using SableFen.Game.Config;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tutorial;

/// <summary>A loaded story and the step that it stands at.</summary>
public sealed class StoryLine(STORIES id, ConfigStoryLine story)
{
    public STORIES id { get; } = id;

    public ConfigStoryLine story { get; } = story;

    /// <summary>None before the story has begun. After its end, the last step's.</summary>
    public StoryLineConfig? curConfig { get; private set; }

    public int curStep { get; private set; }

    public int nextStep { get; private set; }

    public INode? curNode { get; set; }

    /// <summary>Real seconds for which the step's screen has been missing.</summary>
    internal float LostFor { get; set; }

    /// <summary>Times in this run that the story went back to a checkpoint.</summary>
    internal int Setbacks { get; set; }

    public void setStep(int step)
    {
        curStep = step;
        curConfig = story.GetConfigByStep(step);
        nextStep = story.GetNextStep(step);
        curNode = null;
        LostFor = 0f;
    }

    public void endStep()
    {
        curStep = -1;
        curNode = null;
    }
}
