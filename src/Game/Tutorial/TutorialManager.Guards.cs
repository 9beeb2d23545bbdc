using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tutorial;

/// <summary>What the rest of the game asks of the stories. All of it follows from the step that each has reached.</summary>
public sealed partial class TutorialManager
{
    private const int Finished = -1;
    private const int TutorialClip = 15;

    public enum STORIES
    {
        FIRSTSTORY,
        SPPECIAL_MISSION,
        FARM_MISSION,
        DAILY_MISSION,
        SUPPLY_DEPOT,
        TOTALSTORIES,
    }

    public enum SPECSTEP
    {
        NONE = 0,
        NPCTALK_SKIP_TUTORIAL = 6,
        ZOOM_OUT_LUCY = 9,
        PLAYGAME_FIRST_MISSION = 14,
        ACTION_WAIT_FOR_SHOW_BIGMAP = 15,
        GO_GUN_SHOP = 19,
        PLAY_REGION1_MISSION2 = 29,
        END_MISSION_2 = 32,
        NPC_TALK_UPGRADE = 33,
        UPGRADE_FIRST_GUN = 40,
        FARM_WAIT_ACTION_REGION = 202,
        NPC_TALK_FARM = 206,
        BUY_SHOTGUN = 212,
        ACTION_WAIT_FOR_WIN_GAME_FARM = 222,
        END_FIRST_STORY = -1,
        END_SPECOPS = -2,
        END_FARM = -3,
        END_DAILY_MISSION = -4,
    }

    /// <summary>The story stands in the stretch that the named step closes.</summary>
    public bool IsTutorialPlay(STORIES story, SPECSTEP specStep)
    {
        int step = StepOf(story);
        return (story, specStep) switch
        {
            (STORIES.SUPPLY_DEPOT, _) => step >= 0,
            (STORIES.FIRSTSTORY or STORIES.SPPECIAL_MISSION or STORIES.FARM_MISSION or STORIES.DAILY_MISSION, SPECSTEP.NONE) =>
                step > 0,
            (STORIES.FIRSTSTORY, SPECSTEP.NPCTALK_SKIP_TUTORIAL) => step is >= 6 and <= 8,
            (STORIES.FIRSTSTORY, SPECSTEP.ZOOM_OUT_LUCY) => step is >= 1 and <= 9,
            (STORIES.FIRSTSTORY, SPECSTEP.PLAYGAME_FIRST_MISSION) => step is >= 1 and <= 14,
            (STORIES.FIRSTSTORY, SPECSTEP.GO_GUN_SHOP) => step is >= 1 and <= 19,
            (STORIES.FIRSTSTORY, SPECSTEP.PLAY_REGION1_MISSION2) => step is >= 1 and <= 29,
            (STORIES.FIRSTSTORY, SPECSTEP.END_MISSION_2) => step is >= 0 and <= 32,
            (STORIES.FIRSTSTORY, SPECSTEP.UPGRADE_FIRST_GUN) => step is >= 33 and <= 40,
            (STORIES.FARM_MISSION, SPECSTEP.FARM_WAIT_ACTION_REGION) => step == 203,
            (STORIES.FARM_MISSION, SPECSTEP.BUY_SHOTGUN) => step is >= 206 and <= 212,
            (STORIES.FARM_MISSION, SPECSTEP.ACTION_WAIT_FOR_WIN_GAME_FARM) => step is >= 212 and <= 222,


            (STORIES.FIRSTSTORY, SPECSTEP.END_FIRST_STORY)
            or
            (STORIES.SPPECIAL_MISSION, SPECSTEP.END_SPECOPS)
            or
            (STORIES.FARM_MISSION, SPECSTEP.END_FARM)
            or (STORIES.DAILY_MISSION, SPECSTEP.END_DAILY_MISSION) => step == Finished,
            _ => false,
        };
    }

    public bool IsTutorialPassed(STORIES story, SPECSTEP specStep) => StepOf(story) >= (int)specStep || StepOf(story) < 0;

    public bool IsTutorialEndByStory(STORIES storyID) =>
        storyID == STORIES.SUPPLY_DEPOT ? StepOf(storyID) < 0 : storyID < STORIES.SUPPLY_DEPOT && StepOf(storyID) == Finished;

    /// <summary>The campaign's four tutorial stories are finished.</summary>
    public bool IsTutorialEnd() => IsShowInterstitialAds() && IsEndTutorialDailyMission();

    public bool IsEndTutorialFirstStory() => StepOf(STORIES.FIRSTSTORY) == Finished;

    public bool IsEndTutorialSpecOps() => StepOf(STORIES.SPPECIAL_MISSION) == Finished;

    public bool IsEndTutorialFarm() => StepOf(STORIES.FARM_MISSION) == Finished;

    /// <summary>The farm story's supply run is won, though Lucy may still have something to say.</summary>
    public bool IsFarmStoryWon() => StepOf(STORIES.FARM_MISSION) is Finished or > (int)SPECSTEP.ACTION_WAIT_FOR_WIN_GAME_FARM;

    public bool IsEndTutorialDailyMission() => StepOf(STORIES.DAILY_MISSION) == Finished;

    public bool IsShowInterstitialAds() => IsEndTutorialFirstStory() && IsEndTutorialFarm() && IsEndTutorialSpecOps();

    /// <summary>Popups wait.</summary>
    public bool IsShowPopup() =>
        isTutorialActive
        || (
            isTutorialStepActive
            && (
                StepOf(STORIES.FIRSTSTORY) > 0
                || StepOf(STORIES.SPPECIAL_MISSION) > 0
                || StepOf(STORIES.DAILY_MISSION) > 0
                || IsTutorialPlay(STORIES.FARM_MISSION, SPECSTEP.FARM_WAIT_ACTION_REGION)
            )
        );

    /// <summary>The back key does nothing.</summary>
    public bool IsBreakBackKey() => isTutorialActive || StepOf(STORIES.FIRSTSTORY) > 0;

    /// <summary>The first story goes on to its battle as soon as the map is there.</summary>
    public static bool LeavesMapAtOnce => VSystem.instance.isShowFirstPlay && StepOf(STORIES.FIRSTSTORY) is 0 or 1;

    /// <summary>The battle opens with a look at Lucy. The HUD, and what the mission is about, follow after it.</summary>
    public bool OpensBattle => isInit && IsTutorialPlay(STORIES.FIRSTSTORY, SPECSTEP.ZOOM_OUT_LUCY);

    public bool CheckTutoOnMap() => VSystem.instance.gameCurState != GameState.GAME_STATE_ACTION_PHRASE;

    /// <summary>The story needs the player, or the person to protect, alive. Outside a story, everybody can die.</summary>
    public bool IsImmortal(bool isPlayer) =>
        VSystem.instance.isShowFirstPlay
        && (
            isPlayer
                ? !IsEndTutorialFirstStory() || !IsEndTutorialFarm()
                : IsTutorialPlay(STORIES.FIRSTSTORY, SPECSTEP.PLAYGAME_FIRST_MISSION)
        );

    /// <summary>The gun that the first story lends the player, until he has been to the shop.</summary>
    public int? LentGun => IsTutorialPlay(STORIES.FIRSTSTORY, SPECSTEP.GO_GUN_SHOP) ? GUNID.WatchMP5 : null;

    /// <summary>The gun of the first story: every part at its best, and a clip that is soon empty.</summary>
    public UpgradeWeaponRecord? GetTutorialGun()
    {
        var calculator = new GunPowerCalculator(GUNID.WatchMP5, null);
        calculator.Calculate();
        if (calculator.GetUpgradeRec(-1) is not { } gun)
        {
            return null;
        }

        gun.maxClip = TutorialClip;
        return gun;
    }

    private static int StepOf(STORIES story) => VSystem.instance.userData.curStepStories.ElementAtOrDefault((int)story);
}
