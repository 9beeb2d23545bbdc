using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Bars that slide aside.</summary>
public sealed class ObstaclePrisonDoor : ShakenObstacle<TweenPosition>
{
    /// <summary>How far a hit moves it, and where it is when open, within its parent.</summary>
    public Vector3 moveDir,
        moveTarget;
    public float TimeOpen;

    protected override bool MayRest => State == ObstacleState.Normal;

    protected override void GetAttackEffect()
    {
        Vector3 place = Object.LocalPosition;
        shakeeffect.From = place;
        shakeeffect.To = place + moveDir;
        Shake();
    }

    protected internal override void Down()
    {
        shakeeffect.From = Object.LocalPosition;
        shakeeffect.To = moveTarget;
        PlayOnce(shakeeffect, TimeOpen);
        base.Down();
        SoundManager.instance.PlayAt(Object.Position, VUtil.GetPathEffByID(EffectID.DoorCotket));
    }
}
