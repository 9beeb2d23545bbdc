/*
 * Holds how the hands and the gun are placed, animated and heard, one row for each animName. Once
 * the table has loaded, OnDataLoaded indexes the rows by animName and then has every row turn its
 * raw numbers into vectors and rotations. Code that reads the hlocal and glocal fields depends on
 * that second pass, while GetConfigByAnimName depends on the index.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>How hands and gun are held and move, and what they sound like.</summary>
[TableFile(Comments = true)]
public sealed class GunConfigRecord
{
    public string animName = "";
    public string handIdle = "",
        handShootStart = "",
        handShootIdle = "",
        handShootEnd = "",
        handReload = "";
    public string handChangeGunUp = "",
        handChangeGunDown = "",
        handSniperLoad = "",
        handSniperZoomIn = "",
        handSniperZoomOut = "";

    /// <summary>Position, rotation in degrees and scale of the hands.</summary>
    public float hpX,
        hpY,
        hpZ,
        hrX,
        hrY,
        hrZ,
        hsX,
        hsY,
        hsZ;
    public string gunIdle = "",
        gunShootStart = "",
        gunShootIdle = "",
        gunShootEnd = "",
        gunReload = "";
    public string gunChangeGunUp = "",
        gunChangeGunDown = "",
        gunSniperLoad = "",
        gunSniperZoomIn = "",
        gunSniperZoomOut = "";

    /// <summary>The same of the gun.</summary>
    public float gpX,
        gpY,
        gpZ,
        grX,
        grY,
        grZ,
        gsX,
        gsY,
        gsZ;

    /// <summary>Ids in the table of effects.</summary>
    public int soundShootStart,
        soundShoot,
        soundShootEnd,
        soundReload,
        soundLoad;
    public string FlashEffect = "";
    public float bulletSpeed;
    public byte FlashEffectColor;
    public string AnimCamShotStart = "",
        AnimCamShot = "",
        AnimCamShotEnd = "";

    /// <summary>
    /// Not read from the table: ParseData builds these from the hp, hs, gp and gs columns, so a
    /// later change to a column shows here only after it runs again.
    /// </summary>
    [NotInFile]
    public Vector3 hlocalPosition,
        hlocalScale,
        glocalPosition,
        glocalScale;

    /// <summary>
    /// Until ParseData has run these are all zeros, which is not the identity rotation.
    /// </summary>
    [NotInFile]
    public Quaternion hlocalRotation,
        glocalRotation;

    internal void ParseData()
    {
        hlocalPosition = new Vector3(hpX, hpY, hpZ);
        // The columns hold degrees, while a Quaternion's parts are not angles, so the three
        // numbers must go through the conversion.
        hlocalRotation = Angles.ToRotation(new Vector3(hrX, hrY, hrZ));
        hlocalScale = new Vector3(hsX, hsY, hsZ);
        glocalPosition = new Vector3(gpX, gpY, gpZ);
        glocalRotation = Angles.ToRotation(new Vector3(grX, grY, grZ));
        glocalScale = new Vector3(gsX, gsY, gsZ);
    }
}

public sealed class ConfigWeaponAnim() : GConfigDataTable<GunConfigRecord>("GunConfig")
{
    public int Count => count;

    public GunConfigRecord? GetConfigByAnimName(string animName) => FindRecordByIndex(nameof(GunConfigRecord.animName), animName);

    /// <summary>
    /// A new list each time, so adding or removing entries leaves the table alone, but the rows are
    /// shared with it.
    /// </summary>
    public List<GunConfigRecord> GetListRecord() => [.. records];

    protected override void OnDataLoaded()
    {
        RebuildIndexField<string>(nameof(GunConfigRecord.animName));
        records.ForEach(row => row.ParseData());
    }
}
