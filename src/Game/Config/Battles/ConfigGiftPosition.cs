/*
 * Holds the spots where gifts may appear, each tied to a scene. Loading indexes the rows by ID and
 * builds each position; random picks go through temp, which gets a scene's spots from
 * GetConfigByIDScene.
 */
using System.Numerics;

namespace SableFen.Game.Config;

/// <summary>A spot where a gift may appear.</summary>
public sealed class ConfigGiftPositionRecord
{
    public int ID,
        IDScene;
    public float pX,
        pY,
        pZ;

    /// <summary>
    /// Not a column: OnDataLoaded builds it from pX, pY and pZ, so it stays zero until then.
    /// </summary>
    [NotInFile]
    public Vector3 position;
}

public sealed class ConfigGiftPosition : GConfigDataTable<ConfigGiftPositionRecord>
{
    private readonly SpotDeck<ConfigGiftPositionRecord> temp;

    public ConfigGiftPosition()
        : base("ConfigGiftPosition") => temp = new(GetConfigByIDScene);

    /// <summary>The scene's spots, or nothing when it has none.</summary>
    public List<ConfigGiftPositionRecord>? GetConfigByIDScene(int iDScene) =>
        records.FindAll(row => row.IDScene == iDScene) is { Count: > 0 } spots ? spots : null;

    public ConfigGiftPositionRecord? GetRadomPosition(int iDScene) => temp.Draw(iDScene);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ConfigGiftPositionRecord.ID));
        records.ForEach(row => row.position = new Vector3(row.pX, row.pY, row.pZ));
    }
}
