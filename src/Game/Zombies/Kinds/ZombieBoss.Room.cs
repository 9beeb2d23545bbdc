using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// Room for a boss whom no agent leads, because he leaps, flies or has a route of his own. One is lent to him all the same and
/// stands where he does, or the others would walk through his body. It is off the navmesh while he is in the air.
/// </summary>
public abstract partial class ZombieBoss
{
    private Vector3 lastPlace;

    /// <summary>Metres round him that others keep clear of. None for those whom an agent leads.</summary>
    protected virtual float Girth => 0f;

    private void TakeRoom()
    {
        if (Girth <= 0f)
        {
            return;
        }

        if (!explorer.Exists())
        {
            InitNavigation();
            lastPlace = Object.Position;
        }

        explorer!.SetPose(Object.Position, Object.Rotation);
        navAgent!.Radius = Girth;
        navAgent.Velocity = Clock.Delta > 0f ? (Object.Position - lastPlace) / Clock.Delta : Vector3.Zero; // They see him come.
        lastPlace = Object.Position;
    }
}
