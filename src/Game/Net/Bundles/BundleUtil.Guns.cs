using System.Collections.Frozen;
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Net;

/// <summary>Models, clips, materials and pictures of guns.</summary>
public static partial class BundleUtil
{
    /// <summary>The materials of each gun's base skin, joined by ";". A skin's have "_" and its number appended.</summary>
    public static readonly FrozenDictionary<string, string> gunMaterialDefine = new Dictionary<string, string>
    {
        ["M1911"] = "Guns_M1911_Tex00",
        ["AC12"] = "AS50_Diff;Mat_EF_AC13",
        ["AK47"] = "AK47_Diff",
        ["FlameThrower"] = "Texture",
        ["Laser"] = "M73A2_Diff",
        ["M249"] = "Guns_009_Tex00",
        ["M3S90"] = "Guns_012_Tex00",
        ["Magnum"] = "Guns_002_Tex00",
        ["McMilanCS5"] = "McMilanCS5_Diff",
        ["MGL"] = "MGL_Diff",
        ["Minigun"] = "MiniGuns_0001",
        ["MP5"] = "MP5_Diff",
        ["P90"] = "P90_Diff",
        ["SoundBreaker"] = "SoundBreaker_Diff",
        ["XM1014"] = "Guns_011_Tex00",
    }.ToFrozenDictionary();

    public static string GunDataBundle(string animName) => "GunAnimData_" + animName;

    /// <param name="filePath">The template's name in the weapon table.</param>
    public static string? LoadGunObject(string animName, string filePath) =>
        GunData(animName) is { } bundle
            ? bundle.Template(filePath)
            : PackedTemplate(Battle.Player.GunLoader.ModelFolder + filePath);

    /// <summary>A clip of a gun. Those that all guns share, such as the grenade's, are not in its bundle.</summary>
    public static Clip? LoadObjectFromGunData(string animName, string filePath) =>
        GunData(animName)?.Load<Clip>(Segment(filePath)) ?? (IsWithheld(filePath) ? null : Clips.Load(filePath));

    public static Material? LoadGunMaterial(string gunName, string materialPath) =>
        Arrived(gunName) is { } bundle ? bundle.Load<Material>(materialPath) : Packed<Material>(materialPath);

    /// <summary>An unknown id changes nothing.</summary>
    public static void LoadGunPic(Picture? pic, Label? rewardNum, int idItem, Vector2 size)
    {
        if (ConfigManager.instance.configItem.GetConfigByID(idItem) is { } gun)
        {
            LoadGunPic(pic, rewardNum, gun.picName, size);
        }
    }

    /// <summary>Shows a gun's picture and name. A picture that must be downloaded first is set when it arrives.</summary>
    public static void LoadGunPic(Picture? pic, Label? rewardNum, string picName, Vector2 size)
    {
        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByName(picName);
        if (!pic.Exists())
        {
            return;
        }

        pic.Object.Active = gun != null;
        if (gun == null)
        {
            return;
        }

        rewardNum?.Text = Fonts.Capitals(VUtil.GetGunName(gun.idItem));
        if (gunImageCache.TryGetValue(picName, out Texture? held))
        {
            pic.Texture = held;
            pic.Size = Vector2.Truncate(size);
        }
        else if ((pic.Texture = PackedGunImage(picName)) is { } packed)
        {
            gunImageCache[picName] = packed;
            pic.Size = new Vector2(packed.Width, packed.Height);
        }
        else
        {
            VSystem.instance.RequestDownloadGunImageFromCDN(
                picName,
                () => LoadGunPic(pic, rewardNum, picName, size),
                null,
                false
            );
        }
    }

    /// <summary>True when the gun's picture is in the cache; a packed one is put there.</summary>
    public static bool HoldGunImage(ItemConfig gun) =>
        gunImageCache.ContainsKey(gun.picName)
        || (PackedGunImage(gun.picName) is { } packed && gunImageCache.TryAdd(gun.picName, packed));

    /// <summary>True when the gun's model is in the cache; a packed one is put there.</summary>
    public static bool HoldGunModel(ItemConfig gun) =>
        gunAnimDataCache.ContainsKey(gun.animName)
        || (
            LoadGunObject(gun.animName, gun.prefabName) is { } packed
            && gunAnimDataCache.TryAdd(gun.animName, new() { [gun.prefabName] = packed })
        );

    internal static Texture? PackedGunImage(string picName) => Packed<Texture>($"Guns/{picName}/Images/{picName}");

    private static AssetBundle? GunData(string animName) =>
        gunAnimDataCache.ContainsKey(animName) ? Arrived(GunDataBundle(animName)) : null;
}
