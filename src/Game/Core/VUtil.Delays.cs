using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>Calls put off for a while. They belong to the system object and end with it.</summary>
public static partial class VUtil
{
    /// <summary>After so many seconds of game time.</summary>
    public static void DelayFunc(Action? func, float time) => VSystem.instance.StartRoutine(Delay(time, func));

    /// <summary>At the end of so many frames; at once for none.</summary>
    public static void DelayFuncEndFrame(Action? func, int times) => VSystem.instance.StartRoutine(DelayEndFrame(func, times));

    public static IEnumerator<Wait> Delay(float time, Action? func)
    {
        yield return Wait.Seconds(time);
        func?.Invoke();
    }

    public static IEnumerator<Wait> DelayEndFrame(Action? func, int times)
    {
        for (int i = 0; i < times; i++)
        {
            yield return Wait.EndOfFrame;
        }

        func?.Invoke();
    }
}
