using static SableFen.Game.Ui.PopupObject;

namespace SableFen.Game.Ui;

/// <summary>Popups by pool, which limits how many banners follow one another. The queue itself does not use the pools.</summary>
public sealed partial class PopupController
{
    public List<PopupObject> PopupList { get; } = [];

    public Dictionary<POOL, List<PopupObject>> sortDict { get; } =
        Enum.GetValues<POOL>().ToDictionary(pool => pool, _ => new List<PopupObject>());

    /// <summary>One banner for each banner pool from this one on, a later pool making up for an empty one; then all others.</summary>
    public List<PopupObject> GetPopups(POOL from)
    {
        List<PopupObject> chosen = [];
        int wanted = 0;
        for (POOL pool = from == POOL.OTHER ? POOL.BANNER_EVENT_1 : from; pool <= POOL.BANNER_OTHER; pool++)
        {
            wanted++;
            chosen.AddRange(sortDict[pool].Take(wanted - chosen.Count));
        }

        return [.. chosen, .. sortDict[POOL.OTHER]];
    }

    /// <summary>Puts a stand-in from the pools behind the first popup, and ends the turn.</summary>
    public void TryReplace()
    {
        if (PopupList is [{ } first, ..] && GetPopups(first.GetPoolType()) is [{ } replacement, ..])
        {
            PopupList.Insert(1, replacement);
        }

        Pop();
    }
}
