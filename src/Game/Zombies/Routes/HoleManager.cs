/*
 * A loading step of the battle sorts the holes below this object into two lists, from which the
 * getters draw at random.
 */
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Routes;

public enum HoleType
{
    None = 0,
    Down = 1,
    Up = 2,
}

/// <summary>The holes of the place, by where they lead.</summary>
public sealed class HoleManager : SingletonMono<HoleManager>
{
    public List<VHole> holesDown = [],
        holesUp = [];

    public void Init()
    {
        List<VHole> holes = Object.GetAllBelow<VHole>();
        // Holes of type None land in neither list.
        holesDown = holes.FindAll(hole => hole.holeType == HoleType.Down);
        holesUp = holes.FindAll(hole => hole.holeType == HoleType.Up);
    }

    /// <summary>
    /// Needs at least one such hole, as an empty list has no valid index.
    /// </summary>
    public VHole getHoleDown() => holesDown[VSystem.instance.random.Range(0, holesDown.Count)];

    public VHole getHoleUp() => holesUp[VSystem.instance.random.Range(0, holesUp.Count)];

    [LoadingStep(typeof(BattleLoading), 96, "Hole Init")]
    private static void FindHoles() => instance.Init();
}
