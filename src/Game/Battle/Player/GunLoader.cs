/*
 * Loads what one gun needs to be shown and animated. The constructor finds the gun's rows, makes a
 * hidden copy of the model and fills three tables of clips, for hands, gun and camera, with the
 * names from GunClipNames as keys. Each loaded clip of the hands gets an event near its end that
 * carries its GunAnimIdx, and the gun's chain of statuses goes on from that. ShowGun and HideGun
 * then move the same model in and out of the hands as often as needed, until UnLoad destroys it
 * and empties the tables.
 */
using System.Numerics;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.Net;

namespace SableFen.Game.Battle.Player;

/// <summary>One clip of a gun as the hands, the gun or the camera play it.</summary>
public sealed record GunAnimData(string name, Clip? clip, WrapMode wrapMode, int layer = 0);

/// <summary>
/// All that it takes to show a gun in the hands: a copy of its model, and the clips that its row names. What is missing is
/// named in the log, and the gun does without it.
/// </summary>
public sealed class GunLoader
{
    public const string ModelFolder = "Prefab/Guns/";

    /// <summary>
    /// A row's word for a clip that the gun does not have. Such a clip gets no entry in its table,
    /// while one that is named but fails to load gets an entry with a null clip.
    /// </summary>
    private const string NoClip = "None";
    private const string HandGrenades = "Guns/_General/_Grenades/Anim_Hand/H_ThrowGrenade_";
    private static readonly string[] throwSteps = ["Begin_0001", "Idle_0001", "End_0001"];
    private static readonly Vector3 farAway = new(1000);

    private readonly string animName = "";

    /// <summary>
    /// Without a row of animations the loader stays empty: no model, no design and no clips. A
    /// missing model is only logged, and the clips are loaded all the same.
    /// </summary>
    public GunLoader(int id, bool isUsedIncreaseFireSpeed30Boost, int layer)
    {
        gunID = id;
        ItemConfig? weapon = ConfigManager.instance.configItem.GetConfigByID(id);
        configAnim = weapon == null ? null : ConfigManager.instance.configWeaponAnim.GetConfigByAnimName(weapon.animName);
        if (configAnim == null)
        {
            Log.Error($"Gun {id} has no row of animations.");
            return;
        }

        SoundManager.instance.InitSoundGunAtLoad(configAnim);
        // The weapon cannot be null here, because configAnim is found only through it.
        animName = weapon!.animName;
        Design = Guns.Find(animName);
        gunModel = BundleUtil.LoadGunObject(animName, weapon.prefabName) is { } template ? Templates.Create(template) : null;
        if (gunModel == null)
        {
            Log.Error("Missing gun");
        }

        gunModel?.SetLayerWithChildren(layer);
        HideGun();
        LoadClips(configAnim, isUsedIncreaseFireSpeed30Boost);
    }

    public int gunID { get; }

    public SceneObject? gunModel { get; private set; }

    public GunConfigRecord? configAnim { get; }

    public Dictionary<string, GunAnimData> handAnim { get; } = [];

    public Dictionary<string, GunAnimData> gunAnim { get; } = [];

    public Dictionary<string, GunAnimData> camAnim { get; } = [];

    /// <summary>A gun that goes on firing by itself has a clip for it.</summary>
    public bool isShoot3Steps { get; private set; }

    public GunDesign? Design { get; }

    /// <summary>
    /// The mount comes first, since pose and scale are set relative to it; they undo the far place
    /// that HideGun left. After UnLoad this does nothing.
    /// </summary>
    public void ShowGun(SceneObject mount)
    {
        if (gunModel.Exists())
        {
            gunModel.SetParent(mount, keepPose: false);
            gunModel.SetLocalPose(Vector3.Zero, Quaternion.Identity);
            gunModel.LocalScale = Vector3.One;
            gunModel.SetActiveWithChildren(true);
        }
    }

    public void HideGun()
    {
        if (gunModel.Exists())
        {
            // Once it has no parent, its local position is its place in the world, 1000 along each
            // axis, and it no longer moves with the hands.
            gunModel.SetParent(null, keepPose: false);
            gunModel.LocalPosition = farAway;
            gunModel.SetActiveWithChildren(false);
        }
    }

    public void UnLoad()
    {
        gunModel?.Destroy();
        gunModel = null;
        handAnim.Clear();
        gunAnim.Clear();
        camAnim.Clear();
    }

    private void LoadClips(GunConfigRecord row, bool isFaster)
    {
        void Add(Dictionary<string, GunAnimData> table, GunAnimIdx clip, string path)
        {
            if (path != NoClip)
            {
                GunAnimData data = LoadAnimData(path, clip, isFaster);
                table[data.name] = data;
            }
        }

        isShoot3Steps = row.handShootIdle != NoClip;
        // The order must be that of GunAnimIdx from HandIdle on, because the loop below files
        // entry i under HandIdle + i. A clip put in the wrong place would play for another action
        // and report the wrong end.
        string[] hands =
        [
            row.handIdle,
            row.handShootStart,
            row.handShootIdle,
            row.handShootEnd,
            row.handReload,
            HandGrenades + throwSteps[0],
            HandGrenades + throwSteps[1],
            HandGrenades + throwSteps[2],
            row.handChangeGunUp,
            row.handChangeGunDown,
            row.handSniperLoad,
            row.handSniperZoomIn,
            row.handSniperZoomOut,
        ];
        // Bound in the same way to the order from GunIdle on. Throws have no entry, as only the
        // hands play them.
        string[] gun =
        [
            row.gunIdle,
            row.gunShootStart,
            row.gunShootIdle,
            row.gunShootEnd,
            row.gunReload,
            row.gunChangeGunUp,
            row.gunChangeGunDown,
            row.gunSniperLoad,
            row.gunSniperZoomIn,
            row.gunSniperZoomOut,
        ];
        for (int i = 0; i < hands.Length; i++)
        {
            Add(handAnim, GunAnimIdx.HandIdle + i, hands[i]);
        }

        for (int i = 0; i < gun.Length; i++)
        {
            Add(gunAnim, GunAnimIdx.GunIdle + i, gun[i]);
        }

        Add(camAnim, GunAnimIdx.AnimCamShotStart, row.AnimCamShotStart);
        // The view shakes in the loop and at the end only if the gun itself has a clip for that
        // step.
        Add(camAnim, GunAnimIdx.AnimCamShot, row.gunShootIdle == NoClip ? NoClip : row.AnimCamShot);
        Add(camAnim, GunAnimIdx.AnimCamShotEnd, row.gunShootEnd == NoClip ? NoClip : row.AnimCamShotEnd);
    }

    private GunAnimData LoadAnimData(string path, GunAnimIdx index, bool isFaster)
    {
        string name = GunClipNames.Of(index);
        WrapMode wrap = index switch
        {
            GunAnimIdx.HandIdle or GunAnimIdx.HandShootIdle or GunAnimIdx.GunIdle or GunAnimIdx.GunShootIdle => WrapMode.Loop,
            (>= GunAnimIdx.HandThrowGrenadeStart and <= GunAnimIdx.HandThrowGrenadeEnd) or >= GunAnimIdx.AnimCamShotStart =>
                WrapMode.Default,
            _ => WrapMode.Once,
        };
        // Wrap mode and end event are set on a copy under the clip's own name, so the loaded clip
        // stays unchanged for others that use it.
        Clip? clip = BundleUtil.LoadObjectFromGunData(animName, path)?.Copy(name);
        if (clip == null)
        {
            Log.Warning($"{name} is null. {path}");
            return new GunAnimData(name, null, wrap);
        }

        clip.Wrap = wrap;
        // This needs the hands' clips to come first in GunAnimIdx. Clips of gun and camera get no
        // event, so they never lead on to another status.
        if (index <= GunAnimIdx.HandSniperZoomOut)
        {
            // By EndOf a reload of 1 second ends at 0.8, a faster shot of 1 second at 0.7 - 0.2 =
            // 0.5, and a gun going down at 0.49. A clip of 0.08 seconds would give -0.02, which is
            // raised to 0.
            clip.AddEvent(
                MathF.Max(0, EndOf(index, clip.Seconds, isFaster)),
                nameof(HandAnimEvent.EndHandAnimationEvt),
                intValue: (int)index
            );
        }

        return new GunAnimData(name, clip, wrap);
    }

    /// <summary>The hands are free a little before a clip ends, so that the next can flow out of it.</summary>
    private static float EndOf(GunAnimIdx index, float length, bool isFaster) =>
        index switch
        {
            GunAnimIdx.HandShootStart or GunAnimIdx.HandShootIdle when isFaster => (0.7f * length)
                - (length > 0.2f ? 0.2f : 0.1f),
            GunAnimIdx.HandThrowGrenadeEnd or GunAnimIdx.HandChangeGunDown => 0.49f * length,
            GunAnimIdx.HandChangeGunUp => length - 0.05f,
            _ => length - (length > 0.2f ? 0.2f : 0.1f),
        };
}

/// <summary>The names of clips, without making texts anew at every shot.</summary>
public static class GunClipNames
{
    /// <summary>
    /// The value of a GunAnimIdx is its place in this array, which ends with AnimCamShotEnd; a clip
    /// added after that one would make Of throw until the range is extended.
    /// </summary>
    private static readonly string[] names =
    [
        .. Enumerable.Range(0, (int)GunAnimIdx.AnimCamShotEnd + 1).Select(i => ((GunAnimIdx)i).ToString()),
    ];

    public static string Of(GunAnimIdx clip) => names[(int)clip];
}
