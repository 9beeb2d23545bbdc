using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>Paces, snapping to pixels, and springing into place.</summary>
public static partial class VUtil
{
    /// <summary>A walking pace, drawn by the rates of a difficulty from 1 to 3.</summary>
    public static float GetMovingTimeZombie(int difficulty)
    {
        VelocityParam paces = VelocityParam.instance;
        (float fast, float normal) = difficulty switch
        {
            1 => (paces.RATE_EASY_FAST, paces.RATE_EASY_NORMAL),
            2 or 3 => (paces.RATE_NORMAL_FAST, paces.RATE_NORMAL_NORMAL),
            _ => (0f, 0f),
        };
        float drawn = VSystem.instance.random.Range(0f, 1f);
        return drawn <= fast ? paces.FAST
            : drawn <= fast + normal ? paces.NORMAL
            : paces.SLOW;
    }

    /// <summary>A point of the interface, moved onto a whole pixel: towards the pixel (10, 10).</summary>
    public static Vector3 GetPosPixelPerfect(Vector3 curpos)
    {
        Vector3 reference = Display.ToScene(new Vector2(10f));
        float pixel = 1f / (Display.Scale * Display.UnitsPerMetre);
        float Snap(float at, float from) => from + pixel * MathF.Truncate((at - from) / pixel);
        return new Vector3(Snap(curpos.X, reference.X), Snap(curpos.Y, reference.Y), curpos.Z);
    }

    /// <summary>Springs a value from <paramref name="fromVal"/> to where it rests, overshooting a little.</summary>
    public static Routine Shake(Component target, float duration, Action<float> set, float fromVal, float rest, float delayTime)
    {
        return target.StartRoutine(Spring());

        IEnumerator<Wait> Spring()
        {
            set(fromVal);
            yield return Wait.Seconds(delayTime);
            for (float time = 0f; time < duration; time += Clock.Delta)
            {
                set(float.Lerp(fromVal, rest, Ease.OutBack.At(time / duration)));
                yield return Wait.Frame;
            }

            set(rest);
        }
    }
}
