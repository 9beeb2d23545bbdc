using System.Numerics;
using SableFen.Art.Places;
using SableFen.Game.Battle.Places;

namespace SableFen.Game.Zombies.Needs;

/// <summary>
/// What a kind cannot come without. The content check and the battle ask the same question, so a mission that passes the
/// one is not refused by the other.
/// </summary>
/// <param name="What">For the log, as in "the place has no ...".</param>
public abstract record PlaceNeed(string What)
{
    /// <param name="position">Of the wave's row: a spawn area, or a route for those who come overhead.</param>
    public abstract bool IsMet(BattlePlace.Ground place, int position);

    /// <summary>Makes the scene objects that the kind looks for. Called once in a battle that has the kind, if the need is met.</summary>
    public virtual void Furnish(PlacePlan plan, int position) { }

    protected static float Distance(Solid box, Vector3 point)
    {
        Vector3 local = Vector3.Transform(point - box.Centre, Quaternion.Inverse(box.Rotation));
        return Vector3.Max(Vector3.Abs(local) - box.Size / 2f, Vector3.Zero).Length();
    }
}
