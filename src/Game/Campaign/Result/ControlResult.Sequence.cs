using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Campaign.Result;

/// <summary>One thing after the other, so that each number gets its moment. Runs on real time.</summary>
public sealed partial class ControlResult
{
    private const float CountSeconds = 0.5f;
    private const int SyncReminderMission = 10;

    private ValueTween? tweenNum;

    /// <summary>A number runs up from nothing. Only one runs at a time: the one before jumps to its end.</summary>
    public IEnumerator<Wait> RunLikeGameZBK_HS(float p, int numDes, Label lbUI)
    {
        yield return Later(p);
        SoundManager.instance.PlayInBurst(VUtil.GetPathEffByID(EffectID.TitTitTit));
        tweenNum?.Complete();
        tweenNum = ValueTween.Run(0f, numDes, CountSeconds, value => UpdateNumZBK_HS(lbUI, value));
        tweenNum.IsRealTime = true;
        tweenNum.Owner = this;
    }

    /// <summary>Something lands on the screen.</summary>
    public IEnumerator<Wait> RunTweenScaleDelay(SceneObject obj, float delay)
    {
        if (obj.Get<TweenScale>() is not { } pop)
        {
            yield break;
        }

        pop.ResetToBeginning();
        yield return Later(delay);
        pop.PlayForward();
    }

    /// <summary>From then on a touch leaves.</summary>
    public IEnumerator<Wait> ShowBtnQuit(float time)
    {
        goBtnQuit.Active = true;
        prompt.Active = false;
        yield return Later(time);
        prompt.Active = true;
        game.autoPlay.CheckNewAction();
        if (game.regionManager is { last_battle_type: RegionMissionType.Main, last_battle_id: SyncReminderMission })
        {
            StartRoutine(ShowQuickRemindSyncDataWhenCompleteBattle(0.1f));
        }
    }

    /// <summary>Waits until no other question is open.</summary>
    private static IEnumerator<Wait> ShowQuickRemindSyncDataWhenCompleteBattle(float time)
    {
        yield return Wait.Seconds(time);
        while (IsCovered || gui.IsExtraRewardUIActiveSelf)
        {
            yield return Wait.Seconds(0.5f);
        }

        game.QuickRemindSyncDataWhenCompleteBattle();
    }

    private static void UpdateNumZBK_HS(Label lbUI, float value)
    {
        if (lbUI.Exists())
        {
            lbUI.Text = VUtil.GetStringFormatNum((int)value);
        }
    }

    /// <summary>So many seconds, or until the player is tired of waiting.</summary>
    private Wait Later(float seconds)
    {
        double due = Clock.RealTime + seconds;
        return Wait.Until(() => forceshowreward || Clock.RealTime >= due);
    }
}
