/*
 * Flashes a mark on the crosshair whenever the running totals of the shots have grown. StepMarks
 * compares them with the totals of its last step, lets Mark set colour, size and time for the
 * weightiest change, and then fades the mark out.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>The crosshair answers: white for a hit, amber for a kill, and large for one by the head: red would drown in blood.</summary>
public sealed partial class MainUIEvent
{
    private const float MarkTime = 0.28f;

    internal Sprite hitMark = null!;

    private float markLeft;
    private int hitsSeen,
        killsSeen,
        headsSeen;

    private void StepMarks()
    {
        int hits = shots.Hits;
        int kills = shots.Kills;
        int heads = shots.HeadKills;
        // The order is the rank: a kill by the head may raise the other totals too, yet only one
        // mark is shown per step.
        if (heads > headsSeen)
        {
            Mark(Palette.Signal, 1.7f);
        }
        else if (kills > killsSeen)
        {
            Mark(Palette.Signal, 1.25f);
        }
        else if (hits > hitsSeen)
        {
            Mark(Palette.Bone, 1f);
        }

        hitsSeen = hits;
        killsSeen = kills;
        headsSeen = heads;
        if (markLeft > 0f)
        {
            markLeft -= Clock.RealDelta;
            // The factor keeps the mark opaque until 0.175 of its 0.28 seconds are left; from
            // there it fades evenly to nothing.
            hitMark.Alpha = Math.Clamp(markLeft / MarkTime * 1.6f, 0f, 1f);
        }
    }

    private void Mark(Color color, float size)
    {
        markLeft = MarkTime;
        hitMark.Color = color;
        hitMark.Object.LocalScale = new Vector3(size, size, 1f);
    }
}
