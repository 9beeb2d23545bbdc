using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>What each button does, by its name.</summary>
public sealed partial class MainUIEvent
{
    public void OnClick()
    {
    }

    public void ReloadBtnOnClick()
    {
    }

    public void BtnChangeGunOnClick()
    {
    }

    public void BtnGrenadesOnClick()
    {
    }

    public void BtnAidKitOnClick()
    {
    }

    /// <summary>Pause.</summary>
    public void IGMBtnOnClick()
    {
    }

    public void BtnBulletOnClick()
    {
    }

    public void StopGunAnimation()
    {
    }

    public void PvPMoveLeft()
    {
    }

    public void PvPMoveRight()
    {
    }

    public void BtnZoom()
    {
    }

    public void BtnAutoOnClick(SceneObject obj)
    {
    }

    public void UpdateCheatBoostRewardEndlessLabel()
    {
    }
}
