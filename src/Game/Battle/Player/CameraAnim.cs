using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>Shakes and sways the player's view.</summary>
public sealed class CameraAnim : Component
{
    public enum PosCamAnim
    {
        Center, Left, Right, BossCenter, BossLeft, BossRight, BossDead, GrenadesExplosion, PlayerLose, zarnTest, Venom, TrollHowl,
        TrollAttack, TrollPowAttack, ButcherRun, PlayerMove,
    }

    public void PlayCamAnim(PosCamAnim posBehit)
    {
    }

    public void PlayCamPlayerMove()
    {
    }

    public void StopCamPlayerMove()
    {
    }

    /// <summary>Of every clip: rage slows them.</summary>
    public void SetAnimationSpeed(float speed)
    {
    }

    public bool isPlayingAnim() => false;
}
