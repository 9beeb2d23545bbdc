/*
 * Handles the difficulty page of the gun challenges: the three tabs, the start of a battle and the
 * cheat buttons that step through challenges. The chosen difficulty is kept per skin in
 * ChallengeChoice, and changing it redraws the page. A battle starts after the checks of gun,
 * level and launch have passed. The skin is then left in Game.currentSkinRecord, where TellOutcome
 * and the result popup find it afterwards.
 */
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.GunChallenge;

/// <summary>Choosing a difficulty, and into the battle.</summary>
public sealed partial class GuiChallengeEvent
{
    private const int TextNoGun = 5332,
        TextWeakGun = 5333;

    /// <summary>
    /// FillList pads the list of difficulties with Easy up to the number of skins. It must have run
    /// before this is read, or the index would be out of range.
    /// </summary>
    private static ChallengeDif Difficulty
    {
        get => ChallengeChoice.Now.Difficulty[CurrentIndex];
        set => ChallengeChoice.Now.Difficulty[CurrentIndex] = value;
    }

    public void OnBtnEasyClick() => Choose(ChallengeDif.Easy);

    public void OnBtnNormalClick() => Choose(ChallengeDif.Normal);

    public void OnBtnHardClick() => Choose(ChallengeDif.Hard);

    /// <summary>The gun fights in its own look.</summary>
    public void OnBtnFightClick()
    {
        if (Game.GetCurChallenge() is not { } challenge || Chosen is not { } skin)
        {
            return;
        }

        if (!Game.CheckHaveGun(challenge.gunid))
        {
            AskForShop(TextNoGun, "Weapon locker");
            return;
        }

        // A level equal to the number of stars is enough. LevelOf cuts the average of the parts
        // down to a whole number: parts at 3, 3, 4 and 4 count as 3, unless the item's own level
        // is higher.
        if (LevelOf(challenge.gunid) < Game.GetDiffStar(Difficulty))
        {
            AskForShop(TextWeakGun, "UPGRADE");
            return;
        }

        // Nothing has been changed up to here, so a refused start leaves no trace of a challenge.
        if (!Campaign.StartBattleNotification.CanLaunch)
        {
            return;
        }

        // The mark stays on the gun until RestoreIndexInShop clears it.
        if (Game.userData.gunSkinData.TryGetValue(skin.picName, out PlayerData.SkinData? looks))
        {
            looks.IsPlain = true;
        }

        BattleTally.Reset();
        // A record that is not null means that a challenge was played, so it is set after the last
        // check.
        Game.currentSkinRecord = skin;
        Game.missiontype = MissionType.Challenge;
        Hide();
        GuiManager.instance.bigMap.startBattleNotification.ShowMe();
        GetSocialManager.Instance.ReInit();
        Game.playedChallengeModeCounterPerday++;
        Game.IncreaseTrackingTotalChallengePlayedCounter(1);
    }

    public void OnBtnCheatNextClick()
    {
        Game.CheatNextChallengeMission(Gun!.idItem);
        Refresh();
    }

    public void OnBtnCheatPreClick()
    {
        Game.CheatPreChallengeMission(Gun!.idItem);
        Refresh();
    }

    /// <summary>Guns are upgraded by their parts, so the parts' common level counts.</summary>
    private static int LevelOf(int gun) =>
        Math.Max(VUtil.GetLevelItem(gun), (int)(Game.userData.GetInfoGunById(gun)?.part_levels.Average() ?? 0.0));

    private void Choose(ChallengeDif difficulty)
    {
        Difficulty = difficulty;
        Refresh();
    }
}
