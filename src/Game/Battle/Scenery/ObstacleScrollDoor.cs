/*
 * Shakes a shutter about its X axis on each hit it survives, then raises it with a second tween
 * once its HP is gone.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A shutter that rolls up.</summary>
public sealed class ObstacleScrollDoor : ShakenObstacle<TweenRotation>
{
    private const float Rattle = 6f;

    /// <summary>Rolls it up; its way is the place's.</summary>
    public TweenPosition scrollup = null!;

    protected override void Created()
    {
        base.Created();
        scrollup.On = false;
    }

    protected override void GetAttackEffect()
    {
        Vector3 angles = Object.LocalAngles;
        // Fixed ends, 6 to -6 degrees, keep repeated hits from adding up; Y and Z stay as they
        // are.
        shakeeffect.From = angles with { X = Rattle };
        shakeeffect.To = angles with { X = -Rattle };
        Shake();
    }

    protected internal override void Down()
    {
        base.Down();
        SoundManager.instance.PlayAt(Object.Position, VUtil.GetPathEffByID(EffectID.DoorCotket));
        scrollup.On = true;
    }
}
