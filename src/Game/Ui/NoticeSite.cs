using SableFen.Engine;
using SableFen.Game.Battle.Marks;

namespace SableFen.Game.Ui;

/// <summary>
/// Where a notice stands, and when it has to look for another place: a screen may open over what it stood beside, and fill
/// little by little.
/// </summary>
internal sealed class NoticeSite(SceneObject notice)
{
    /// <summary>Seconds between two looks at whether something new has come to lie under it.</summary>
    private const double LookAround = 0.25;

    private (Area Wanted, int Screens)? foundFor;
    private double lookedAt;

    public Area Place { get; private set; }

    /// <summary>A screen opens or closes in this moment. The notice waits unseen, and goes on when it knows where there is room.</summary>
    public static bool IsUnsure => GuiManager.instance.Screens.IsMoving;

    /// <summary>It says something else now.</summary>
    public void Leave() => foundFor = null;

    /// <summary>Looks for a place if it has to. True when that is another one than before.</summary>
    public bool Moves(Area wanted)
    {
        (Area, int) now = (wanted, GuiManager.instance.Screens.Changes);
        if (IsUnsure || (foundFor == now && !IsCovering()))
        {
            return false;
        }

        (Area before, bool isNew) = (Place, foundFor == null);
        (foundFor, lookedAt) = (now, Clock.RealTime);
        Place = NoticePlaces.AreInUse ? wanted : FreePlace.ForNotice(wanted, notice);
        return isNew || Place != before;
    }

    private bool IsCovering()
    {
        if (Clock.RealTime < lookedAt + LookAround || NoticePlaces.AreInUse)
        {
            return false;
        }

        lookedAt = Clock.RealTime;
        return !FreePlace.IsFree(Place, notice);
    }
}
