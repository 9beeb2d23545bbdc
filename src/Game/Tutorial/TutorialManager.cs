using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;

namespace SableFen.Game.Tutorial;

/// <summary>
/// The stories that teach the game. A story is a table of steps; each step is carried out by an <see cref="INode"/>, which
/// <see cref="StoryScript"/> puts on its control. This file loads, starts and ends stories.
/// </summary>
public sealed partial class TutorialManager : SingletonMono<TutorialManager>
{
    /// <summary>By story id.</summary>
    public static readonly string[] storyFiles = ["ConfigStoryLine", "ConfigSpecOps", "ConfigFarm", "ConfigDailyMission"];

    /// <summary>Firing is disabled; all battle controls are.</summary>
    public bool isStopShooting,
        isLockAllControlGamePlay;

    /// <summary>A step is running that holds back popups and the back key.</summary>
    public bool isTutorialActive;

    /// <summary>A story is in progress.</summary>
    public bool isTutorialStepActive;

    /// <summary>The running step can be taken up again after a restart.</summary>
    public bool isTutorialCanSave = true;

    /// <summary>The next question for the equipped gun is answered with the first story's.</summary>
    public bool isSkipTutorial;

    private static readonly int[] firstSteps = [1, 101, 201, 301, 1];

    /// <summary>The campaign's stories in the order in which they are told.</summary>
    private static readonly STORIES[] chain =
    [
        STORIES.FIRSTSTORY,
        STORIES.FARM_MISSION,
        STORIES.SPPECIAL_MISSION,
        STORIES.DAILY_MISSION,
    ];

    private readonly Dictionary<STORIES, StoryLine> stories = [];

    /// <summary>Stories are loaded.</summary>
    public bool isInit { get; private set; }

    /// <summary>The story that runs beside the campaign's, if any.</summary>
    public STORIES otherStory { get; private set; } = STORIES.TOTALSTORIES;

    private static VSystem Game => VSystem.instance;

    /// <summary>The player enters the game.</summary>
    public void Init()
    {
        if (Game.isShowFirstPlay)
        {
            InitStories(storyFiles, index => (STORIES)index);
        }
        else
        {
            SkipTutorial();
        }
    }

    /// <summary>Starts a story beside the campaign's. One that is loaded already goes on.</summary>
    public void Create(STORIES otherStory, string[] storyFiles)
    {
        if (!stories.ContainsKey(otherStory))
        {
            this.otherStory = otherStory;
            InitStories(storyFiles, _ => otherStory);
        }
    }

    public void CheckActiveStory()
    {
        if (otherStory == STORIES.TOTALSTORIES)
        {
            ContinueChain();
        }
        else if (StepOf(otherStory) != Finished)
        {
            ActiveStory(otherStory);
        }
    }

    /// <summary>Takes a story up at its saved step. A step that its table does not have counts as the beginning.</summary>
    public void ActiveStory(STORIES story)
    {
        if (!stories.TryGetValue(story, out StoryLine? line) || line.curStep > 0)
        {
            return;
        }

        // Who has left the game in the first battle goes straight into it again.
        bool isBattleLeft = IsTutorialPlay(STORIES.FIRSTSTORY, SPECSTEP.PLAYGAME_FIRST_MISSION) && !IsUnlockMissionByRegion(2, 1);
        if (StepOf(story) >= 2 && !isBattleLeft && line.story.GetConfigByStep(StepOf(story)) != null)
        {
            line.setStep(StepOf(story));

            // A step's control must show, whatever became of the saved bits.
            UnlockManager.instance.ActiveUnlockObj(
                (int)line.story.records.Where(row => row.step <= line.curStep).Aggregate(0L, (bits, row) => bits | row.unlockID)
            );
            return;
        }

        line.setStep(firstSteps[(int)story]);
        if (line.curConfig == null)
        {
            Log.Error($"The story {story} has no first step, and is left out.");
            SetEndTutorial(story);
            return;
        }

        SetCurStepStories(story, line.curStep);
        isTutorialCanSave = true;
        Save();
    }

    /// <summary>Marks every story as finished, and releases whatever they blocked.</summary>
    public void SkipTutorial()
    {
        foreach (StoryLine line in stories.Values)
        {
            Interrupt(line);
            line.endStep();
        }

        ReleaseControls();
        for (var story = STORIES.FIRSTSTORY; story < STORIES.TOTALSTORIES; story++)
        {
            SetCurStepStories(story, Finished);
        }

        CheckUnlockUI();
        Save();
    }

    /// <summary>Finishes one story, wherever it stands, and starts the next.</summary>
    public void SetEndTutorial(STORIES storyId)
    {
        if (stories.TryGetValue(storyId, out StoryLine? line))
        {
            Interrupt(line);
            line.endStep();
        }

        ReleaseControls();
        SetCurStepStories(storyId, Finished);
        CheckUnlockUI();
        StartNextAfter(storyId);
        Save();
    }

    /// <summary>Paying players skip the tutorials.</summary>
    public void PurchaseForEndTutorial()
    {
        if (!IsTutorialEnd())
        {
            SkipTutorial();
        }
    }

    public static void SetCurStepStories(STORIES storyId, int step)
    {
        List<int> steps = Game.userData.curStepStories;
        while (steps.Count <= (int)storyId)
        {
            steps.Add(0);
        }

        steps[(int)storyId] = step;
    }

    protected override void Created() => Object.Root.SurvivesScenes = true;

    private static void Save() => Game.SaveChange();

    private void InitStories(string[] files, Func<int, STORIES> idOf)
    {
        isInit = true;
        for (int i = 0; i < files.Length; i++)
        {
            stories[idOf(i)] = new StoryLine(
                idOf(i),
                ConfigLoader.LoadDataConfig<ConfigStoryLine>("Config/Tutorial/" + files[i])
            );
        }

        CheckActiveStory();
        CheckUnlockUI();
    }

    private void ContinueChain()
    {
        if (Array.FindIndex(chain, story => StepOf(story) != Finished) is >= 0 and var next)
        {
            ActiveStory(chain[next]);
        }
    }

    private void StartNextAfter(STORIES ended)
    {
        if (ended == otherStory)
        {
            otherStory = STORIES.TOTALSTORIES;
        }
        else
        {
            ContinueChain();
        }

        if (ended == STORIES.FIRSTSTORY)
        {
            Game.AskSyncDataAtTutorial();
        }
    }

    private void EndEachTutorialMonitor()
    {
        switch (chain.TakeWhile(story => StepOf(story) == Finished).Count())
        {
            case 1:
                AppsflyerEventTracking.TrackEvent_FirstTutorial_Complete();
                break;
            case 2:
                AppsflyerEventTracking.TrackEvent_FarmTutorial_Complete();
                break;
            case 3:
                AppsflyerEventTracking.TrackEvent_SpecOpsTutorial_Complete();
                break;
            case 4:
                AppsflyerEventTracking.TrackEvent_SpecOpsTutorial_Complete();
                AppsflyerEventTracking.TrackEvent_DailyMissionTutorial_Complete();
                break;
        }
    }

    /// <summary>Shows what the finished stories have unlocked.</summary>
    private void CheckUnlockUI()
    {
        if (!IsEndTutorialFirstStory())
        {
            return;
        }

        if (!IsEndTutorialFarm())
        {
            UnlockManager.instance.UnlockFirstTutorial();
        }
        else if (!IsEndTutorialSpecOps())
        {
            UnlockManager.instance.UnlockFirstAndFarmTutorial();
        }
        else
        {
            UnlockManager.instance.UnlockAll();
        }
    }
}
