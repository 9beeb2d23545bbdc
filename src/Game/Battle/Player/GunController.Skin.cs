/*
 * Applies the skin chosen for the gun in hand to the battle. WearSkin reads the skin's index from
 * the user data and passes it through each effect in turn: material, sound ring, muzzle burst,
 * flash colours, trails and the HUD's chances of head hits. Index 0 stands for the plain gun, and
 * whatever a skin lacks falls back to the gun's own value or a default. The results stay in fields
 * such as myTrail and burst until the next gun is dressed, so WearSkin has to run again whenever
 * gunID or the chosen skin changes.
 */
using System.Numerics;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Fx;
using SableFen.Game.Net;

namespace SableFen.Game.Battle.Player;

/// <summary>What the gun's skin changes in a battle: its material, the colours of its shots, and its luck with heads.</summary>
public sealed partial class GunController
{
    /// <summary>Percent of homing bullets that go to the head when the skin names no rate.</summary>
    public const float AUTO_AIMHITHEAD_RATE = 15;

    /// <summary>Templates of homing bullets; each shot draws one.</summary>
    private readonly List<string> myTrail = [MyTrail.Path];

    /// <summary>The muzzle's particles as they were made; a skin's colour tints them.</summary>
    private readonly Dictionary<ParticleSystem, (Color First, Color? Other)> untinted = [];

    private string[] flashColours = [];

    /// <summary>The template that this skin fires from the muzzle, if any.</summary>
    private string burst = "";

    /// <summary>An event has its own fire effect for every skin of this gun.</summary>
    private bool isFlashReplaced;

    public void BulletBurstEffect(Vector3 des)
    {
        if (burst.Length > 0)
        {
            Launch<Eff_BulletBurst_Skin>(burst)?.Init(des);
        }
    }

    /// <summary>
    /// Without an item row for gunID it returns at once, and the fields keep what the gun before
    /// left in them.
    /// </summary>
    private void WearSkin()
    {
        if (ConfigManager.instance.configItem.GetConfigByID(gunID) is not { } weapon)
        {
            return;
        }

        int index = VSystem.instance.userData.gunSkinData.GetValueOrDefault(weapon.picName)?.CurrentIndex ?? 0;
        Material? skinned = index > 0 ? BundleUtil.LoadGunMaterial(weapon.picName, $"{weapon.materialName}_{index}") : null;
        // A skin whose material does not load shows the plain material, but index stays as it was,
        // so burst, colours and trails still follow the skin.
        if ((skinned ?? BundleUtil.LoadGunMaterial(weapon.picName, weapon.materialName)) is { } material)
        {
            Model?.gunMesh?.Material = material;
            // The golden skin's control and the mesh share one copy, so what the control changes
            // shows on this gun and leaves the loaded material alone.
            if (skinned != null && index == Guns.Named(weapon.animName).GoldenSkin && Model?.gunMesh is { } mesh)
            {
                (mesh.Object.Get<StandardShaderControl>() ?? mesh.Object.Add<StandardShaderControl>()).props = mesh.Material =
                    skinned.Copy();
            }
        }

        gunLoader?.gunModel?.GetBelow<EF_GunSoundRing_01>()?.Wear(index, index > 0 ? RingMaterial(weapon, index) : null);
        string[] bursts = EventStatics.instance.BulletEffectInfo.GetValueOrDefault(weapon.picName) ?? [];
        // Entry 0 only tells whether the event replaces the flash, whichever skin is worn; the
        // later entries are bursts by skin index. With three entries, index 2 takes the last,
        // while index 0 or 3 gives no burst.
        isFlashReplaced = bursts is [{ Length: > 0 }, ..];
        burst = index > 0 && index < bursts.Length ? bursts[index] : "";
        if (burst.Length > 0)
        {
            EffectPoolManager.instance.InitOneTime(burst, 4);
        }

        WeaponSkinRecord? skin = ConfigManager.instance.configItemSkin.GetSkinRecords(weapon.picName).GetValueOrDefault(index);
        flashColours = skin?.flashEffectColor.Split('|') ?? [];
        ColourFlash(flashColours.FirstOrDefault(""));
        ColourTrails(weapon, index, skin?.bulletTrailColor.Split('|') ?? []);
        if (MainUIEvent.Instance is { } display)
        {
            float rate = skin?.headShotRate ?? 0;
            // The HUD takes the first rate in percent and the second as a fraction: a skin's rate
            // of 20 becomes 20 and 0.2.
            display.percentAutoAimHitHead = rate > 0 ? rate : AUTO_AIMHITHEAD_RATE;
            display.percentFlameHitHead = rate > 0 ? rate / 100 : Flame.HITSHOT_PERCENT;
        }
    }

    /// <summary>Anything but a colour leaves the preset of the gun's row.</summary>
    private void ColourFlash(string colorData)
    {
        byte preset = gunLoader?.configAnim?.FlashEffectColor ?? 0;
        FlashColor.SetColor(colorData, preset);
        enviromentFlashEF.OrNone()?.Get<EnviromenSplashSetColor>()?.SetColor(colorData, preset);
    }

    private void ColourTrails(ItemConfig weapon, int index, string[] colours)
    {
        bool isOfEvent = EventStatics.instance.TrailBulletInfo.GetValueOrDefault(weapon.picName)?.Contains(index) == true;
        string path = $"{(isOfEvent ? "DataEvents" : "Effects")}/MyTrail_{weapon.animName}_{index}";
        myTrail.Clear();
        // Only the number of colours counts here, not their text. Three colours with index 2 try
        // the endings _2, _2b and _2c; those that do not load are dropped.
        myTrail.AddRange(
            colours.Select((_, i) => BundleUtil.LoadGameObject(i == 0 ? path : path + (char)('a' + i))).OfType<string>()
        );
        if (myTrail.Count == 0)
        {
            myTrail.Add(MyTrail.Path);
        }

        string first = colours.FirstOrDefault("");
        if (MainUIEvent.Instance != null)
        {
            ParticleEffects.instance.effBulletTrail.Get<Eff_BulletTrail>()?.SetColor(first);
        }

        SetEFShootColor(first);
    }

    private void SetEFShootColor(string colorData)
    {
        Color? tint = SkinColor.Read(colorData);
        foreach (ParticleSystem flash in effectFire)
        {
            // TryAdd keeps the colours of the first visit, so a later tint never replaces them and
            // a skin without a colour can bring them back. A tint keeps the particle's own alpha.
            untinted.TryAdd(flash, (flash.StartColor, flash.OtherStartColor));
            (flash.StartColor, flash.OtherStartColor) = tint is { } own
                ? (own.WithAlpha(flash.StartColor.A), null)
                : untinted[flash];
        }
    }

    private static Material? RingMaterial(ItemConfig weapon, int index)
    {
        bool isOfEvent = EventStatics.instance.RingMaterialInfo.GetValueOrDefault(weapon.picName)?.Contains(index) == true;
        string folder = isOfEvent ? "DataEvents" : $"Guns/{weapon.animName}/Skins/Materials";
        return BundleUtil.LoadMaterial($"{folder}/IceFog 2_{index}", false, false);
    }
}
