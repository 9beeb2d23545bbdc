using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// Of what lies in the scene, what goes when there is too much: whatever nobody sees, and only when there is far too much, what is farthest
/// from the eye.
/// </summary>
/// <param name="placeOf">Where most of it is.</param>
public sealed class Remains<T>(Func<T, Vector3> placeOf)
    where T : class
{
    /// <summary>Share of the picture by which a trunk may lie outside while its limbs are still in it.</summary>
    private const float Margin = 0.15f;

    /// <summary>The oldest first, each with the time from which it was kept.</summary>
    private readonly List<(T Thing, float Since)> lying = [];

    private float lastReleased = float.NegativeInfinity;

    public int Count => lying.Count;

    public void Keep(T thing) => lying.Add((thing, Clock.Time));

    /// <summary>False when it was not kept.</summary>
    public bool Release(T thing)
    {
        if (lying.RemoveAll(kept => kept.Thing == thing) == 0)
        {
            return false;
        }

        lastReleased = Clock.Time;
        return true;
    }

    public bool Keeps(T thing)
    {
        foreach ((T kept, _) in lying)
        {
            if (kept == thing)
            {
                return true;
            }
        }

        return false;
    }

    public void Clear() => lying.Clear();

    /// <param name="lain">Seconds for which it must have been kept.</param>
    /// <param name="apart">Seconds since the last one that went.</param>
    /// <param name="isFarTooMuch">One that is in the picture may go, too.</param>
    public T? FirstToGo(float lain, float apart = 0f, bool isFarTooMuch = true)
    {
        if (Clock.Time - lastReleased < apart)
        {
            return null;
        }

        T? farthest = null;
        float distance = 0f;
        foreach ((T thing, float since) in lying)
        {
            if (Clock.Time - since < lain)
            {
                break;
            }

            Vector3 place = placeOf(thing);
            if (!IsInPicture(place))
            {
                return thing;
            }

            float away = Vector3.Distance(place, Camera.Main!.Object.Position);
            if (farthest == null || away > distance)
            {
                (farthest, distance) = (thing, away);
            }
        }

        return isFarTooMuch ? farthest : null;
    }

    private static bool IsInPicture(Vector3 place) =>
        Camera.Main?.ToViewport(place) is { X: > -Margin and < 1f + Margin, Y: > -Margin and < 1f + Margin, Z: > 0f };
}
