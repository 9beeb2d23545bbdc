using SableFen.Engine;

namespace SableFen.Game.Zombies.Routes;

/// <summary>
/// Lifts a walker onto raised ground that the navmesh does not know, and lets him down behind it. Only the height is tweened:
/// a tween of his position would hold him on the spot meanwhile.
/// </summary>
public sealed class ZombieHieghtController : Component
{
    private const float Seconds = 0.3f;

    private ValueTween? tween;
    private float goal;

    /// <summary>Metres above the navmesh.</summary>
    public float Lift { get; private set; }

    public void ObjEnter(float heightPlus) => MoveTo(heightPlus);

    /// <summary>Also takes him up again after he has left one of two volumes that overlap.</summary>
    public void ObjStay(float heightPlus)
    {
        if (goal != heightPlus)
        {
            MoveTo(heightPlus);
        }
    }

    public void ObjExit() => MoveTo(0f);

    /// <summary>At once, for a body that comes from the pool.</summary>
    public void Drop()
    {
        tween?.Kill();
        Lift = goal = 0f;
    }

    private void MoveTo(float height)
    {
        tween?.Kill();
        goal = height;
        tween = ValueTween.Run(Lift, height, Seconds, value => Lift = value, Ease.Linear);
    }
}
