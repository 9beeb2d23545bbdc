namespace SableFen.Game.Battle.Player;

/// <summary>What hands and gun do, led by the ends of their clips.</summary>
public sealed partial class GunController
{
    public TwoHandStatus handStatus = TwoHandStatus.Idle;
    private TwoHandStatus curHandStatus = TwoHandStatus.Idle;

    /// <summary>True once after each change of status.</summary>
    public bool IsChangeHandStatus()
    {
        bool changed = handStatus != curHandStatus;
        curHandStatus = handStatus;
        return changed;
    }

    public bool isShooting() => handStatus is TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle or TwoHandStatus.ShootEnd;

    public void SetStatusAndPlayAni(SetStatusEvent evt) => handStatus = evt.stt;

    /// <summary>The battle's last hit is being shown.</summary>
    public void SetLastHit()
    {
    }
}
