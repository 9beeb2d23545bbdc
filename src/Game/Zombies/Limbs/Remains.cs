using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// Of what lies in the scene, what goes when there is too much: what would be missed least. Whoever looks back remembers what lay at his
/// feet, and nothing far away.
/// </summary>
/// <param name="placeOf">Where most of it is.</param>
/// <param name="isInPicture">Whether the player sees any of it.</param>
public sealed class Remains<T>(Func<T, Vector3> placeOf, Func<T, bool> isInPicture)
    where T : class
{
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

    public int CountInPicture()
    {
        int number = 0;
        foreach ((T thing, _) in lying)
        {
            number += isInPicture(thing) ? 1 : 0;
        }

        return number;
    }

    /// <summary>What would be missed least, of what the player sees or of all the rest.</summary>
    /// <param name="lain">Seconds for which it must have been kept.</param>
    /// <param name="apart">Seconds since the last one that went.</param>
    public T? FirstToGo(bool inPicture, float lain, float apart = 0f)
    {
        if (Clock.Time - lastReleased < apart)
        {
            return null;
        }

        T? remotest = null;
        float remoteness = 0f;
        foreach ((T thing, float since) in lying)
        {
            if (Clock.Time - since < lain)
            {
                break;
            }

            if (isInPicture(thing) != inPicture)
            {
                continue;
            }

            float remote = inPicture ? InPicture.Remoteness(placeOf(thing)) : InPicture.Away(placeOf(thing));
            if (remotest == null || remote > remoteness)
            {
                (remotest, remoteness) = (thing, remote);
            }
        }

        return remotest;
    }
}
