/*
 * Keeps the fog of battles as rows found by BattleId, through an index that OnDataLoaded builds,
 * so GetConfigById depends on the data having been loaded.
 */
using System.Numerics;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>A battle's fog; colours as hexadecimal text.</summary>
public sealed class RegionMissionConfigFog
{
    public int BattleId;
    public string FogColor = "";
    public float FogDensity;
    public string BGColor = "";

    /// <summary>
    /// Converted from the text on each read, so a caller that needs it often should keep the
    /// result.
    /// </summary>
    public Vector4 fogColor => VUtil.HexToColor(FogColor);
    public Vector4 bgColor => VUtil.HexToColor(BGColor);
}

public sealed class ConfigRegionMissionFog() : GConfigDataTable<RegionMissionConfigFog>("ConfigRegionMissionFog")
{
    public RegionMissionConfigFog? GetConfigById(int id) => FindRecordByIndex(nameof(RegionMissionConfigFog.BattleId), id);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(RegionMissionConfigFog.BattleId));
}
