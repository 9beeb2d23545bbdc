using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// Nobody walks or crawls near him where he cannot turn. A throng that fills the places before him would else go round to the free
/// ones, and strike from where it cannot be shot.
/// </summary>
public sealed partial class PlayerController
{
    /// <summary>Metres: further than any hound springs.</summary>
    private const float BlindReach = 4f;

    /// <summary>Metres beyond the limits of his look that stay open. Whoever walks keeps twice as far from the edge.</summary>
    private const float BlindEdge = 0.2f;

    /// <summary>Metres over his feet: past every ceiling. A gallery up there stays open to those who walk.</summary>
    private const float BlindHeight = 7f;

    /// <summary>One along each limit, on the ground and then on the ceiling.</summary>
    private readonly NavObstacle?[] blindSides = new NavObstacle?[4];

    /// <summary>Open while he walks: his own way may lead there.</summary>
    private void UpdateBlindSides()
    {
        bool isClosed = zombierandominradius && !isMoving && !CanTurnRound;
        for (int i = 0; i < blindSides.Length; i++)
        {
            if (isClosed)
            {
                NavObstacle side = blindSides[i] = blindSides[i].OrNone() ?? new SceneObject("BlindSide").Add<NavObstacle>();
                CloseBlindSide(side, isLeft: i % 2 == 0, i < 2 ? NavAreas.Floor : NavAreas.Ceiling);
            }
            else
            {
                blindSides[i].OrNone()?.On = false;
            }
        }
    }

    private void CloseBlindSide(NavObstacle place, bool isLeft, NavAreas area)
    {
        // Where the view is narrower than half a circle, the two together close all that lies behind him.
        float behind = maximumX - minimumX < 180 ? BlindReach : 0,
            outwards = isLeft ? -1 : 1,
            height = area == NavAreas.Ceiling ? BlindHeight : 1;
        Vector3 feet = getStandingPosition();
        Quaternion limit = Angles.ToRotation(0, isLeft ? minimumX : maximumX);
        if (place.Object.Position != feet || place.Object.Rotation != limit)
        {
            place.Object.SetPose(feet, limit);
        }

        place.Areas = area;
        place.Centre = new Vector3(outwards * (BlindReach / 2 + BlindEdge), 0, (BlindReach - behind) / 2);
        place.Size = new Vector3(BlindReach, 2 * height, BlindReach + behind);
        place.On = true;
    }
}
