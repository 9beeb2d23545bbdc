namespace SableFen.Game.Battle.Hud;

/// <summary>What single kinds of battle add.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>The search for a floor took too long.</summary>
    public bool detectPlane_Overtime;

    /// <summary>The time until the next gift runs.</summary>
    public bool CountingTimeGift { get; set; } = true;

    /// <summary>The goal's numbers have changed.</summary>
    public void UpdateChallengeStatus()
    {
    }

    public void AddWorldOpsScore(int score)
    {
    }

    public void AddSpecialWeaponTrialScore(int score)
    {
    }

    public void HighlightScanningProgressBar()
    {
    }

    public void ResetScanningProgressBar()
    {
    }

    public void StartDetectPlane()
    {
    }

    public void StopDetectPlane()
    {
    }

    public void PlusTimeGift(float value)
    {
    }

    public void ShowZoomSniperUI(bool isShow)
    {
    }

    public void SetZoomValue(float _value)
    {
    }
}
