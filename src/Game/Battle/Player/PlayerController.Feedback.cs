namespace SableFen.Game.Battle.Player;

/// <summary>What the player's view does when things go badly, or very well.</summary>
public sealed partial class PlayerController
{
    /// <summary>The view turns to whom dealt the last blow, and falls.</summary>
    public void CameraLose()
    {
    }

    public void CameraBossDead() => cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.BossDead);

    public void PlayLightingShow()
    {
    }

    public void SetFogEffect(float fogDensity)
    {
    }

    public void UnsetFogEffect()
    {
    }
}
