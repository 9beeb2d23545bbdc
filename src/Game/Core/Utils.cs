using SableFen.Engine;

namespace SableFen.Game.Core;

public static partial class Utils
{
    /// <summary>Plays an entrance after the delay and returns the delay for the next one. A hidden object takes no time.</summary>
    public static float UpdateTweenerDelay(Tween tweent, float currentdelay, float delayoffset, bool updatedelay = true)
    {
        if (!tweent.Object.ActiveInScene)
        {
            return currentdelay;
        }

        tweent.Delay = currentdelay;
        tweent.ResetToBeginning();
        tweent.PlayForward();
        return updatedelay ? currentdelay + tweent.Duration + delayoffset : currentdelay;
    }
}
