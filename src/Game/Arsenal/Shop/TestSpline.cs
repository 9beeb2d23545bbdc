/*
 * While Play is set, each step moves TempRun from 0 towards 1 and throws three sparks at that
 * point of the spline. PlayEF starts over even in the middle of a run. StopEF also removes the
 * sparks in flight, while a run that ends by itself lets them burn out.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>Runs a source of sparks along a spline, once.</summary>
internal sealed class TestSpline : Component
{
    public Spline TestThuNe = null!;
    public Sparks ParTest = null!;

    /// <summary>Seconds of real time for the whole spline.</summary>
    public float Duration = 1f;
    public bool Play;

    private float TempRun;

    public void PlayEF()
    {
        TempRun = 0f;
        Play = true;
    }

    public void StopEF()
    {
        Play = false;
        ParTest.Clear();
    }

    protected override void Step()
    {
        if (!Play)
        {
            return;
        }

        // With a Duration of 2, a frame of 0.02 seconds adds 0.01.
        TempRun += Clock.RealDelta / Duration;
        if (TempRun > 1f)
        {
            TempRun = 0f;
            Play = false;
            return;
        }

        // Throw counts from the middle of the sparks' own object, so the spline's point is brought
        // into that space.
        Vector3 at = ParTest.Object.ToLocal(TestThuNe.PositionAt(TempRun));
        ParTest.Throw(new Vector2(at.X, at.Y), 3);
    }
}
