using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The troll's footfalls when he runs, called by events on the clip: heard and felt from afar.</summary>
public sealed class TrollRunStepEffect : Component
{
    private const float Shake = 0.3f,
        FeltFrom = 24f;

    public void EmitLeftFoot() => Pound();

    public void EmitRightFoot() => Pound();

    private void Pound()
    {
        SoundManager.instance.PlayAt(Object.Position, VUtil.GetPathEffByID(EffectID.TrollStep), size: Hearing.Giant);
        CameraShake.Shake(Object.Position, Shake, FeltFrom);
    }
}
