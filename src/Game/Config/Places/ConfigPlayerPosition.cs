using System.Numerics;

namespace SableFen.Game.Config;

/// <summary>A stand point of the player, with the limits of the look from there.</summary>
public sealed class ConfigPlayerPositionRecord
{
    public ushort PlayerPosId;

    /// <summary>The scene, and the number of the stand point in it that battles name.</summary>
    public ushort SceneId,
        PosIndex;
    public float PosX,
        PosY,
        PosZ;
    public float RotateMinX,
        RotateMaxX,
        RotateMinY,
        RotateMaxY;

    /// <summary>Facing in degrees.</summary>
    public float PlayerY;

    /// <summary>Facings that the turn button leads to. Left and right alike: no button.</summary>
    public float SwitchL,
        SwitchM,
        SwitchR;

    /// <summary>1 lets zombies aim anywhere within their target's radius.</summary>
    public byte Random;

    public Vector3 position => new(PosX, PosY, PosZ);
}

public sealed class ConfigPlayerPosition() : GConfigDataTable<ConfigPlayerPositionRecord>("ConfigPlayerPosition")
{
    public ConfigPlayerPositionRecord? GetConfigBySceneId(ushort sceneid, ushort pos) =>
        records.Find(row => row.SceneId == sceneid && row.PosIndex == pos);

    public ConfigPlayerPositionRecord? GetConfigPlayerPosRecordById(ushort id) =>
        FindRecordByIndex(nameof(ConfigPlayerPositionRecord.PlayerPosId), id);

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigPlayerPositionRecord.PlayerPosId));
}
