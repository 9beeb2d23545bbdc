/*
 * Raises the profile of the running game in place and then saves it. Monkey.Arrive calls this for
 * a profile without battles and restarts, so that the next run loads the result. Late gets all
 * districts, any other value only the first.
 */
using SableFen.Balance.Design;
using SableFen.Game.Core;
using SableFen.Game.Tests.Campaign.Careers;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tests.Monkeys;

/// <summary>Turns a fresh profile into that of somebody who has played for long.</summary>
internal static class Profiles
{
    public static void Advance(Progress progress)
    {
        VSystem game = VSystem.instance;
        bool isLate = progress == Progress.Late;
        District[] done = isLate ? [.. Districts.All] : [Districts.All[0]];
        // Regions count from 1, the district list from 0.
        for (int region = 1; region <= done.Length; region++)
        {
            game.regionManager.SetRegion(region);
            game.regionManager.CheatCleanCurRegion();
        }

        for (var story = STORIES.FIRSTSTORY; story < STORIES.TOTALSTORIES; story++)
        {
            SetCurStepStories(story, -1);
        }

        game.userData.level = isLate ? 60 : 12;
        // Must not be 0, or Arrive would advance the profile and restart again.
        game.userData.playBatleTime = isLate ? 400 : 40;
        game.AddGameMoney(isLate ? 50_000_000 : 20_000);
        game.AddPayMoney(isLate ? 100_000 : 60);
        foreach (District district in done)
        {
            Career.Arm(district.Rifle, isLate ? [5, 5, 5, 5, 5, 5] : [2, 1, 2, 0, 1, 1]);
        }

        game.SaveGameLocal(forceSave: true);
    }
}
