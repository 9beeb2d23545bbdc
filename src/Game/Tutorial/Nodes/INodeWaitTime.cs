using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tutorial;

/// <summary>Waits on a clock of whole seconds: up to one more than it is told.</summary>
public sealed class INodeWaitTime : INode
{
    public int timeWait;

    private long timeTouchCont;

    public override void Active(ConfigStoryLine table)
    {
        timeTouchCont = VUtil.GetNumberOfSecondsFromMilestone() + timeWait;
        base.Active(table);
    }

    protected override void Step()
    {
        if (isActive && timeTouchCont < VUtil.GetNumberOfSecondsFromMilestone())
        {
            End(false);
        }
    }
}
