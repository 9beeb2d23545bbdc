using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Fx;

/// <summary>Destroys its object after some real time, in slow motion and in a pause too.</summary>
public sealed class DestroyIgnoreTimeScale : Component
{
    private long curTime = VUtil.GetNumberOfMiliSecondsFromMilestone() + 10_000;

    public void SetupTime(float time) => curTime = VUtil.GetNumberOfMiliSecondsFromMilestone() + (long)(time * 1000f);

    protected override void Step()
    {
        if (curTime < VUtil.GetNumberOfMiliSecondsFromMilestone())
        {
            Object.Destroy();
        }
    }
}
