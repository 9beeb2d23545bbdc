using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Routes;

/// <summary>Where the butcher comes in, where he leaps to, and which way his throws scatter.</summary>
public sealed class ButcherPositionManager : Component
{
    private static readonly RunSlot<Place> place = new(() => new Place());

    public SceneObject? AppearPos;

    /// <summary>The first is where he begins.</summary>
    public SceneObject[] MovingCheckPoint = [];

    public int PlayerPositionIndex;
    public SceneObject[] GunAttackPos = [];
    public SceneObject? DrewBackDir;

    /// <summary>Its forward and right axes spread what he throws.</summary>
    public SceneObject? Target;

    /// <summary>None in places without him.</summary>
    public static ButcherPositionManager? instance =>
        place.Value.Holder = place.Value.Holder.OrNone() ?? Find.One<ButcherPositionManager>();

    public bool IsAtPos(Vector3 pos, int index) => Vector3.Distance(pos, GunAttackPos[index].Position) < 1f;

    protected override void Created()
    {
        if (place.Value.Holder.Exists() && place.Value.Holder != this)
        {
            Object.Destroy();
            return;
        }

        place.Value.Holder = this;
    }

    protected override void Destroyed()
    {
        if (place.Value.Holder == this)
        {
            place.Value.Holder = null;
        }
    }

    private sealed class Place
    {
        public ButcherPositionManager? Holder;
    }
}
