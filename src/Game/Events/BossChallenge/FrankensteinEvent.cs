/*
 * Runs the page of the boss challenge. ShowEvent makes sure that the profile names an existing
 * battle before the page opens; the random, next and previous buttons write another id to the same
 * profile field and redraw. Refresh reads everything back from the profile and the live event
 * controller, so a changed score or battle is seen only after it. OnStartClick leaves through
 * Hide, which saves, and then prepares the shared game state for the loadout.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.BossChallenge;

/// <summary>The boss challenge of a live event: the score, its rewards along a bar, and the way into the next battle.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/FrankensteinEvent")]
public sealed partial class FrankensteinEvent : GameScreen
{
    private const int CheatScore = 1000;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_EVENT;

    private static VSystem Game => VSystem.instance;

    private static LazyEventController Live => Game.lazyEventController;

    private static UserData Player => Game.userData;

    /// <summary>
    /// Looked up anew at each read, so it follows the id in the profile. Null means that the battle
    /// table is absent or has no record for that id.
    /// </summary>
    private static BattleConfig? Battle => Live.configBattleFrankenstein?.GetConfigByID(Player.frankensteinBattelId);

    public void ShowEvent()
    {
        if (Battle == null)
        {
            Player.frankensteinBattelId = Live.GetRandomBattleFrankenstein(); // None was chosen, or an earlier event's.
        }

        Open();
    }

    public void Hide()
    {
        Game.SaveGame();
        Close();
    }

    /// <summary>To the loadout, which launches the battle.</summary>
    public void OnStartClick()
    {
        if (Battle == null)
        {
            return;
        }

        // The page is saved and closed first. The tally, mission type, weapons and boosts are then
        // set before the loadout appears, so that it opens on the state of a new battle.
        Hide();
        BattleTally.Reset();
        Game.missiontype = MissionType.Frankenstein;
        Game.FixedWrongEquipWeapon();
        Game.boostUsedInBattle = [];
        GuiManager.instance.battleEquip.ShowMe();
    }

    /// <summary>A reward was paid elsewhere.</summary>
    public void UpdateFrankRewards()
    {
        foreach (FrankensteinRewardItem item in rewards)
        {
            item.UpdateStatus();
        }
    }

    public void OnBtnCheat()
    {
        Player.lazyEventFrankensteinScore += CheatScore;
        Game.isGameResourceChanged = true;
        Refresh();
    }

    public void OnRandomBattleClick() => Choose(Live.GetRandomBattleFrankenstein());

    public void OnNextBattleClick() => Choose(Live.GetNextBattleFrankenstein(Player.frankensteinBattelId));

    public void OnPreBattleClick() => Choose(Live.GetPreBattleFrankenstein(Player.frankensteinBattelId));

    public override void Refresh()
    {
        ShowBattle();
        lbScore.Text = VUtil.GetStringFormatNum(Player.lazyEventFrankensteinScore);
        // SetData ends in UpdateStatus, so this also renews which cards are dark, claimable or
        // ticked.
        rewards.Show(Live.GetFrankensteinRewardList(), (item, record) => item.SetData(record));
        ArrangeRewards();
        scoreProgress.Value = Progress(Player.lazyEventFrankensteinScore);
    }

    protected override void OnBack() => Hide();

    /// <summary>Every reward has an equal part of the bar, whatever the score between them.</summary>
    private static float Progress(int score)
    {
        int rank = Live.GetCurRankReachedFrankensteinEvent(score),
            ranks = Live.GetMaxRankRewardFrankensteinReward();
        // With no ranks the division at the end would be by zero.
        if (score < 1 || ranks == 0)
        {
            return 0f;
        }

        if (rank >= ranks)
        {
            return 1f;
        }

        // With rewards at 100 and 300 as the first two of four, a score of 200 has reached rank 1
        // and gives (1 + 100/200) / 4 = 0.375. A missing record counts as 0 for reached and as
        // reached + 1 for next, which keeps the divisor at 1.
        int reached = Live.GetFrankensteinRewardById(rank)?.Score ?? 0,
            next = Live.GetFrankensteinRewardById(rank + 1)?.Score ?? reached + 1;
        return (rank + (float)(score - reached) / (next - reached)) / ranks;
    }

    private void Choose(int battle)
    {
        Player.frankensteinBattelId = battle;
        Game.isGameResourceChanged = true;
        Refresh();
    }
}
