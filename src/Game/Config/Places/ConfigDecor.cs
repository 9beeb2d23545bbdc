/*
 * Holds the decorations table and looks rows up by decorID through an index, or by map through a
 * scan. OnDataLoaded builds that index, so GetIDDecor depends on loading having run, and it then
 * logs each row.
 */
using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>A decoration that a live event puts on a map.</summary>
public sealed class DecorRecord
{
    public int decorID;

    /// <summary>Template below "DataEvents/".</summary>
    public string decorName = "";
    public int mapID;
    public string mapName = "";
    public float posX,
        posY,
        posZ;
}

public sealed class ConfigDecor() : GConfigDataTable<DecorRecord>("ConfigDecor")
{
    public DecorRecord? GetIDDecor(int decorID) => FindRecordByIndex(nameof(DecorRecord.decorID), decorID);

    /// <summary>
    /// Scans the rows and builds a new list, empty when the map has no decoration.
    /// </summary>
    public List<DecorRecord> GetDecorByMapID(int mapID) => records.FindAll(row => row.mapID == mapID);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(DecorRecord.decorID));
        foreach (DecorRecord row in records)
        {
            // Invariant formatting keeps the decimal point in the positions whatever the machine's
            // culture.
            CDebug.Log(
                FormattableString.Invariant(
                    $"ConfigDecor:\n--- decorID:{row.decorID}\n--- decorName:{row.decorName}\n--- mapID:{row.mapID}\n--- mapName:{row.mapName}\n--- posX:{row.posX}\n--- posY:{row.posY}\n--- posZ:{row.posZ}"
                )
            );
        }
    }
}
