using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

/// <summary>The camera's way from the player's eyes to a view of a fallen boss: a quadratic Bezier curve that rises first.</summary>
internal readonly record struct VictoryFlight(Vector3 Eye, Vector3 Over, Vector3 End, Vector3 Fallen)
{
    /// <summary>Metres from the boss and over the player's eyes from which one sees him best, and which a place may not have.</summary>
    private const float BestDistance = 7f,
        BestRise = 1.8f;

    /// <summary>Metres within which anything stands before the lens.</summary>
    private const float Foreground = 5f;

    private const int Steps = 24;

    private static readonly float[] turns = [0f, 15f, -15f, 30f, -30f, 50f, -50f, 75f, -75f, 105f, -105f, 140f, -140f, 180f],
        reaches = [0.5f, 1f, 2f, 3f, 4f, 6f, 8f, 10f],
        rises = [0f, 0.4f, 0.8f, 1.3f, 1.8f, 2.6f, 3.4f];

    private static readonly Vector2[] frame = [new(0f, 0f), new(-0.5f, 0f), new(0.5f, 0f), new(0f, -0.25f), new(0f, 0.3f)];

    /// <summary>With a gentle beginning and end.</summary>
    public Vector3 At(float share)
    {
        float t = share * share * (3f - 2f * share);
        return Vector3.Lerp(Vector3.Lerp(Eye, Over, t), Vector3.Lerp(Over, End, t), t);
    }

    /// <summary>The best of some hundred ways. Where none is free, the camera stays and looks.</summary>
    public static VictoryFlight Find(Vector3 eye, Vector3 fallen)
    {
        OpenAir air = Gameplay.instance.ground!.Model.Air;
        Vector3 ahead = Vector3.Normalize((fallen - eye) with { Y = 0f });
        IEnumerable<VictoryFlight> ways =
            from turn in turns
            let way = Vector3.Transform(ahead, Angles.ToRotation(0f, turn))
            from reach in reaches
            from rise in rises
            let end = eye + way * reach + Vector3.UnitY * rise
            select new VictoryFlight(eye, Vector3.Lerp(eye, end, 0.2f) with { Y = end.Y }, end, fallen);
        return ways.Where(way => way.IsFree(air))
            .OrderBy(way => way.Faults(air))
            .ToArray() // Else the casts of IsClear are made for every way, and not only up to the first clear one.
            .FirstOrDefault(static way => way.IsClear(), new VictoryFlight(eye, eye, eye, fallen));
    }

    /// <summary>Of what is drawn. The player's own cover may be as near to his eyes as he likes.</summary>
    private bool IsFree(OpenAir air)
    {
        const float Cover = 0.35f;
        for (int i = 1; i <= Steps; i++)
        {
            Vector3 at = At((float)i / Steps);
            if (Vector3.DistanceSquared(at, Eye) > Cover * Cover && !air.IsFree(at))
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Of colliders, which gates have that no plan draws.</summary>
    private bool IsClear()
    {
        const int Chords = 8;
        const float Lens = 0.2f;
        for (int i = 0; i < Chords; i++)
        {
            Vector3 from = At((float)i / Chords),
                way = At((i + 1f) / Chords) - from;
            if (Physics.SphereCast(from, Lens, way, out _, way.Length(), GlobalLayersMask.GroundMask, triggers: false))
            {
                return false;
            }
        }

        return LineOfSight.IsOpen(End, Fallen);
    }

    private float Faults(OpenAir air)
    {
        float faults =
            MathF.Abs(Vector3.Distance(End, Fallen) - BestDistance)
            + 0.8f * MathF.Abs(End.Y - Eye.Y - BestRise)
            + 0.3f * Vector3.Distance(End, Eye);
        for (int i = 2; i <= 4; i++)
        {
            faults += i * CountBefore(air, At(i / 4f));
        }

        return faults;
    }

    /// <summary>How much of the picture from there is taken up by things in the foreground.</summary>
    private float CountBefore(OpenAir air, Vector3 from)
    {
        Quaternion look = Angles.LookRotation(Fallen - from);
        float farthest = MathF.Min(Foreground, Vector3.Distance(from, Fallen) - 1.5f),
            count = 0f;
        foreach (Vector2 aside in frame)
        {
            Vector3 way = Vector3.Transform(new Vector3(aside, 1f), look);
            for (float distance = 0.5f; distance < farthest; distance += 0.4f)
            {
                Vector3 point = from + way * distance;
                if (!air.IsFree(point) && point.Y > Eye.Y - 1f)
                {
                    count += 0.2f;
                    break;
                }
            }
        }

        return count;
    }
}
