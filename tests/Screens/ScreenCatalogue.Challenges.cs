/*
 * Builds the screen cases for the boss hunt and the gun challenges. Each case pairs a screen type
 * with an action that first writes the needed state into the shared Sys and its userData, and then
 * opens the screen. The gun challenge helpers build on each other: SwitchChallengesOn prepares
 * skins and missions, and OpenChallenges and WonPieces both call it before they show anything.
 */
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Events.BossChallenge;
using SableFen.Game.Events.GunChallenge;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Challenges =>
        [
            Case<FrankensteinEvent>(screen => OnHunt(score: 640, claimed: 2, screen)),
            Case<FrankensteinEvent>("done", screen => OnHunt(score: 5000, claimed: 7, screen)),
            Case<GuiChallengeEvent>(screen => screen.Show()),
            Case<GuiChallengeEvent>("skins", screen => OpenChallenges(screen)) with
            {
                ProperNames = ["Омеднённый Mc Milan CS5", "Омеднённый MGL"],
            },
            Case<GuiChallengeEvent>("difficulty", screen =>
            {
                // Armour is worn before the challenge is accepted, so the difficulty choice opens
                // on a player who already has that state.
                WearOutArmour();
                OpenChallenges(screen).OnBtnAcceptClick();
                screen.OnBtnNormalClick();
            }),
            Case<GuiChallengePopupEvent>(popup => WonPieces(popup, pieces: 7)),
            Case<GuiChallengePopupEvent>("complete", popup => WonPieces(popup, pieces: 20)),
            Case<GuiChallengeCheatPiecePopup>(popup => popup.Show("M1911", 9, 20)),
        ];

    /// <summary>The boss challenge of a live event, which no event switches on.</summary>
    private static void OnHunt(int score, int claimed, FrankensteinEvent screen)
    {
        LiveEvents.PutOn();
        Sys.EventStatics.EVENT_BOSS_CHALLENGE = true;
        Sys.userData.lazyEventFrankensteinScore = score;
        // Fills the claimed list with 1 up to the count, so claimed: 2 gives [1, 2].
        Sys.userData.claimRewardFrankensteinEvent = [.. Enumerable.Range(1, claimed)];
        Sys.userData.frankensteinBattelId = 3;
        screen.ShowEvent();
    }

    /// <summary>
    /// Returns the screen it was given, so that a case can go on clicking, as "difficulty" does.
    /// </summary>
    private static GuiChallengeEvent OpenChallenges(GuiChallengeEvent screen)
    {
        SwitchChallengesOn();
        screen.Show();
        screen.SetIndex(1);
        return screen;
    }

    private static void SwitchChallengesOn()
    {
        ListedSkins.SwitchOn();
        Sys.IsChallengeModeOn = true;
        Sys.userData.gunSkinData["M1911"].SetPart(9, 20);
        Sys.userData.gunSkinData["MP5"].SetPart(9, 7);
        Sys.CreateMissingChallengeMission();
    }

    private static void WonPieces(GuiChallengePopupEvent popup, int pieces)
    {
        SwitchChallengesOn();
        WeaponSkinRecord skin = ConfigManager.instance.configItemSkin.GetSkinRecord("MP5", 9)!;
        // Must follow SwitchChallengesOn, which sets part 9 of the MP5 to 7 and would overwrite a
        // count written earlier, such as the 20 of "complete".
        Sys.userData.gunSkinData[skin.picName].SetPart(skin.index, pieces);
        Sys.currentSkinRecord = skin;
        ControlResult.gunpiece = 4;
        popup.Show();
    }
}
