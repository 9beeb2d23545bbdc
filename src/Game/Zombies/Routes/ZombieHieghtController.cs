using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Routes;

/// <summary>
/// For those who do not walk on the navmesh, which knows every step: lifts them onto raised ground and lets them down behind it.
/// </summary>
public sealed class ZombieHieghtController : Component
{
    private const float Seconds = 0.3f;

    // Coming, staying, leaving.
    public ValueTween? tweener1,
        tweener2,
        tweener3;

    /// <summary>Where it was last sent to.</summary>
    public Vector3 newpos;

    public void ObjEnter(float heightPlus)
    {
        tweener2?.Kill();
        tweener3?.Kill();
        tweener1 = MoveTo(heightPlus);
    }

    public void ObjStay(float heightPlus)
    {
        tweener1?.Kill();
        float height = Object.Position.Y;
        float tolerance = MathF.Max(1e-6f * MathF.Max(MathF.Abs(height), MathF.Abs(heightPlus)), float.Epsilon * 8f);
        if (MathF.Abs(height - heightPlus) >= tolerance && tweener2 is not { IsAlive: true })
        {
            tweener2 = MoveTo(heightPlus);
        }
    }

    public void ObjExit()
    {
        tweener1?.Kill();
        tweener2?.Kill();
        tweener3 = MoveTo(0f);
    }

    private ValueTween MoveTo(float height)
    {
        newpos = Object.Position with { Y = height };
        return ValueTween.Move(Object, newpos, Seconds, Ease.Linear);
    }
}
