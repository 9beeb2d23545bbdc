using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// Nobody walks on the ground near him where he cannot turn. A throng that fills the places before him would else go round to the free
/// ones, and strike from where it cannot be shot.
/// </summary>
public sealed partial class PlayerController
{
    /// <summary>Metres: further than any hound springs.</summary>
    private const float BlindReach = 4f;

    /// <summary>Metres beyond the limits of his look that stay open. Whoever walks keeps twice as far from the edge.</summary>
    private const float BlindEdge = 0.2f;

    /// <summary>One along each limit.</summary>
    private readonly NavObstacle?[] blindSides = new NavObstacle?[2];

    /// <summary>Open while he walks: his own way may lead there.</summary>
    private void UpdateBlindSides()
    {
        bool isClosed = zombierandominradius && !isMoving && !CanTurnRound;
        for (int i = 0; i < blindSides.Length; i++)
        {
            if (isClosed)
            {
                CloseBlindSide(blindSides[i] = blindSides[i].OrNone() ?? new SceneObject("BlindSide").Add<NavObstacle>(), i);
            }
            else
            {
                blindSides[i].OrNone()?.On = false;
            }
        }
    }

    private void CloseBlindSide(NavObstacle ground, int side)
    {
        // Where the view is narrower than half a circle, the two together close all that lies behind him.
        float behind = maximumX - minimumX < 180 ? BlindReach : 0,
            outwards = side == 0 ? -1 : 1;
        Vector3 feet = getStandingPosition();
        Quaternion limit = Angles.ToRotation(0, side == 0 ? minimumX : maximumX);
        if (ground.Object.Position != feet || ground.Object.Rotation != limit)
        {
            ground.Object.SetPose(feet, limit);
        }

        ground.Centre = new Vector3(outwards * (BlindReach / 2 + BlindEdge), 0, (BlindReach - behind) / 2);
        ground.Size = new Vector3(BlindReach, 2, BlindReach + behind);
        ground.On = true;
    }
}
