/*
 * Holds the spots of each scene, found by ID, by scene or by random draw. Loading indexes the rows
 * and fills the two fields that the table itself doesn't carry. Random draws go through a
 * SpotDeck, which calls back into GetConfigByIDScene for a new round of spots.
 */
using System.Numerics;

namespace SableFen.Game.Config;

public enum eEnvironment
{
    /// <summary>
    /// The table's numbers are cast to these members, so their order matters, and a new one also
    /// needs the range check in OnDataLoaded widened.
    /// </summary>
    FuelTank,
    LiquidNitrogen,
    EventObject,
}

/// <summary>A spot where something that can blow up may stand.</summary>
public sealed class ConfigEnvironmentPositionRecord
{
    public ushort ID,
        IDScene;
    public float pX,
        pY,
        pZ;

    [NotInFile]
    public Vector3 position;
    public int iTypeEnviroment;

    [NotInFile]
    public eEnvironment typeEnviroment;
}

public sealed class ConfigEnvironmentPosition : GConfigDataTable<ConfigEnvironmentPositionRecord>
{
    private readonly SpotDeck<ConfigEnvironmentPositionRecord> temp;

    public ConfigEnvironmentPosition()
        : base("ConfigEnvironmentPosition") => temp = new(scene => GetConfigByIDScene((ushort)scene));

    public ConfigEnvironmentPositionRecord? GetConfigById(ushort id) =>
        FindRecordByIndex(nameof(ConfigEnvironmentPositionRecord.ID), id);

    /// <summary>The scene's spots, or nothing when it has none.</summary>
    public List<ConfigEnvironmentPositionRecord>? GetConfigByIDScene(ushort iDScene)
    {
        // FindAll makes a new list, which the deck needs because it removes each spot it draws.
        var spots = records.FindAll(row => row.IDScene == iDScene);
        return spots.Count == 0 ? null : spots;
    }

    public int GetMaxNumberEnvironmentInScence(ushort IDScene) => records.Count(row => row.IDScene == IDScene);

    public ConfigEnvironmentPositionRecord? GetRadomPosition(ushort iDScene) => temp.Draw(iDScene);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<ushort>(nameof(ConfigEnvironmentPositionRecord.ID));
        foreach (var row in records)
        {
            row.position = new Vector3(row.pX, row.pY, row.pZ);
            // A number outside 0 to 2 falls back to FuelTank: 2 gives EventObject, 7 gives
            // FuelTank.
            row.typeEnviroment = row.iTypeEnviroment is >= 0 and <= 2 ? (eEnvironment)row.iTypeEnviroment : eEnvironment.FuelTank;
        }
    }
}
