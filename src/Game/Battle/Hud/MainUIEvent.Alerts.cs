namespace SableFen.Game.Battle.Hud;

/// <summary>Words and splashes over the view, and rewards for killing several at once.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>The frames in which the kills of the last shot and of the last ability are counted.</summary>
    public int countFrameCheckShot, countFrameCheckSkill;

    /// <summary>Rewards so many zombies killed at once.</summary>
    public void CheckMultiKill(int kills)
    {
    }

    /// <summary>A word in the middle of the view that swells so many times, a second each.</summary>
    /// <param name="color">Hex digits.</param>
    /// <param name="y">Height above the middle in interface units.</param>
    public void ActiveAlert(int time, string str, int size, string color, float y)
    {
    }

    public void BehitVenom(float time)
    {
    }

    public void BehitVenomOrange(float time)
    {
    }

    public void BehitToad()
    {
    }

    /// <summary>Warns when the share of health left is low.</summary>
    public void ShowHpLowEffect(float percent)
    {
    }

    public void DisableGrenadeAndAidEffect()
    {
    }

    public void SetActiveBtnReloadEffect(bool active)
    {
    }

    public void PlayEffectGrenade()
    {
    }

    public void PlayModActiveEffect(int _type)
    {
    }

    public void ShowWaveBonus(int wave)
    {
    }

    public void HideWaveBonus()
    {
    }
}
