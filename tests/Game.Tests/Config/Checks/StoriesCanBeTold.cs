using SableFen.Game.Config;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Tests.Config;

/// <summary>Every step of a story has its node, its text and a step after it.</summary>
public sealed class StoriesCanBeTold : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        TutorialManager
            .storyFiles.Append("ConfigSupplyDepot")
            .Select(file => ConfigLoader.LoadDataConfig<ConfigStoryLine>("Config/Tutorial/" + file))
            .SelectMany(story => Rows(story, row => StoryScript.Of(row.idControl) == null ? $"no node is called {row.idControl}"
                    : row.nextStep != -1 && story.GetConfigByStep(row.nextStep) == null ? $"there is no step {row.nextStep}"
                    : row.stringTipId == -1 ? null
                    : Text(row.stringTipId)));
}
