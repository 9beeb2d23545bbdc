using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Fx;

/// <summary>Gives its effect back by itself: a while after it began, or at a time that its owner sets and puts off.</summary>
public sealed class DestroyThisTimed : Component
{
    /// <summary>Seconds of game time that the effect lasts.</summary>
    public float destroyTime = 1f;

    /// <summary>The owner decides by <see cref="timeDestroy"/>.</summary>
    public bool outControl;

    /// <summary>In milliseconds of <see cref="VUtil.GetNumberOfMiliSecondsFromMilestone"/>: real time, so slow motion does not stretch it.</summary>
    public long timeDestroy;

    protected override void Enabled()
    {
        if (outControl)
        {
            timeDestroy = long.MaxValue;
        }
        else
        {
            EffectPoolManager.instance.DeSpawnEffByTime(Object, destroyTime);
        }
    }

    protected override void Step()
    {
        if (outControl && VUtil.GetNumberOfMiliSecondsFromMilestone() > timeDestroy)
        {
            EffectPoolManager.instance.DeSpawnEff(Object);
        }
    }
}
