using System.Numerics;

namespace SableFen.Game.Config;

public enum eEnvironment
{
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

public sealed class ConfigEnvironmentPosition() : GConfigDataTable<ConfigEnvironmentPositionRecord>("ConfigEnvironmentPosition")
{
    /// <summary>Spots of each scene that are still to come in the round under way.</summary>
    private readonly Dictionary<int, List<ConfigEnvironmentPositionRecord>> temp = [];

    public ConfigEnvironmentPositionRecord? GetConfigById(ushort id) =>
        FindRecordByIndex(nameof(ConfigEnvironmentPositionRecord.ID), id);

    /// <summary>The scene's spots, or nothing when it has none.</summary>
    public List<ConfigEnvironmentPositionRecord>? GetConfigByIDScene(ushort iDScene)
    {
        var spots = records.FindAll(row => row.IDScene == iDScene);
        return spots.Count == 0 ? null : spots;
    }

    public int GetMaxNumberEnvironmentInScence(ushort IDScene) => records.Count(row => row.IDScene == IDScene);

    /// <summary>
    /// Each spot of the scene once before any comes again. The last of the file is always the last of its round,
    /// and a lone spot answers its second call with nothing.
    /// </summary>
    public ConfigEnvironmentPositionRecord? GetRadomPosition(ushort iDScene)
    {
        if (!temp.TryGetValue(iDScene, out var left))
        {
            left = GetConfigByIDScene(iDScene);
            if (left is null)
            {
                return null;
            }

            temp[iDScene] = left;
            return Draw(left);
        }

        var spot = left.Count > 0 ? Draw(left) : null;
        if (left.Count == 0)
        {
            temp[iDScene] = GetConfigByIDScene(iDScene)!;
        }

        return spot;
    }

    protected override void OnDataLoaded()
    {
        RebuildIndexField<ushort>(nameof(ConfigEnvironmentPositionRecord.ID));
        foreach (var row in records)
        {
            row.position = new Vector3(row.pX, row.pY, row.pZ);
            row.typeEnviroment = row.iTypeEnviroment is >= 0 and <= 2 ? (eEnvironment)row.iTypeEnviroment : eEnvironment.FuelTank;
        }
    }

    private static ConfigEnvironmentPositionRecord Draw(List<ConfigEnvironmentPositionRecord> spots)
    {
        var place = ConfigManager.instance.game.random.Range(0, spots.Count - 1);
        var spot = spots[place];
        spots.RemoveAt(place);
        return spot;
    }
}
