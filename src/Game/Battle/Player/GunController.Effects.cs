using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Sequences;

namespace SableFen.Game.Battle.Player;

/// <summary>Muzzle, flash and light: the answer to the trigger, in the same frame.</summary>
public sealed partial class GunController
{
    private const string Bolt = "Effects/EF_Lighting";

    /// <summary>"ef4" is light, not burning powder.</summary>
    private const int ColdFlash = 3;
    private const float FlashTime = 0.04f,
        WeakestLight = 1.5f,
        StrongestLight = 3f;

    /// <summary>The muzzle, and that of a second barrel.</summary>
    public SceneObject obFire = null!;
    public SceneObject? obFire2;

    /// <summary>Muzzle flashes "ef1" to "ef4".</summary>
    public ParticleSystem[] effectFire = [];
    public PointLight lightEffect = null!;
    public FlashLightColor FlashColor = null!;
    public TestFishEye EffSoundGun = null!;
    public WeaponSway? Weight;

    /// <summary>The flame out of the barrel, empty cases, and what is left of the powder.</summary>
    public ParticleSystem? Tongue,
        cases,
        smoke;

    /// <summary>How many flames fly.</summary>
    public int flameCounter;

    private readonly Pcg32 flicker = new(3);
    private float lightDuration;
    private SC_EF_ShellEF_01? casePort;
    private SceneObject? enviromentFlashEF;

    /// <summary>Developer's switch: shots light up their surroundings, or do not.</summary>
    public void SetMuzzleLight(bool isOn)
    {
        lightEffect.Object.Active = isOn;
        enviromentFlashEF.OrNone()?.Active = isOn;
    }

    private GunAnimEvent? Model => gunLoader?.gunModel?.Get<GunAnimEvent>();

    public bool GetGunMulBarrel() => Model is { isGunMultBarrel: true };

    /// <summary>One of the barrels.</summary>
    public SceneObject GetPosGunBarrel()
    {
        List<SceneObject>? barrels = gunLoader?.gunModel?.Get<GunAnimEvent>()?.lsGunBarrel;
        return barrels is { Count: > 0 } ? barrels[Rng.OfLooks.Range(0, barrels.Count)] : obFire;
    }

    /// <summary>
    /// Where the muzzle seems to be in the scene. The hands have a narrower view of their own, so what leaves the gun for the
    /// scene must begin a little further out.
    /// </summary>
    public Vector3 MuzzleInScene(SceneObject muzzle)
    {
        if (VSystem.instance.player?.mainCamera is not { } eye)
        {
            return muzzle.Position;
        }

        float share = MathF.Tan(eye.FieldOfView * MathF.PI / 360) / MathF.Tan(PlayerTemplate.HandsView * MathF.PI / 360);
        Vector3 seen = eye.Object.ToLocal(muzzle.Position);
        return eye.Object.ToWorldPoint(seen * new Vector3(share, share, 1));
    }

    /// <summary>The point lights of the place follow the player to his stand point.</summary>
    public void UpdateEnvLightToPlayer()
    {
        if (enviromentFlashEF.OrNone() is { } lights && VSystem.instance.player is { } player)
        {
            Vector3 ground = player.getStandingPosition();
            (lights.Parent ?? lights).Position = ground with { Y = MathF.Min(ground.Y, 0) };
            foreach (SceneObject light in lights.Children)
            {
                light.Active = false;
            }
        }
    }

    /// <summary>Lightning between two points.</summary>
    public void ShowBolt(Vector3 from, Vector3 to)
    {
        if (EffectPoolManager.instance.SpawnEff(Bolt)?.Get<LighttingEffect>() is { } bolt)
        {
            bolt.StartAction(from, to);
        }
    }

    private void PlayFireEffect()
    {
        if (VSystem.instance.isInPvpBattle())
        {
            return;
        }

        PerformanceLevel device = DeviceInfo.instance.performanceLevel;
        if (device == PerformanceLevel.High && gunType == GunType.ShockWave)
        {
            EffSoundGun.testNao = true;
        }

        if (flashColours.Length > 1)
        {
            ColourFlash(flashColours[flicker.Range(0, flashColours.Length)]);
        }

        if (device != PerformanceLevel.Low && gunType != GunType.Crossbow)
        {
            enviromentFlashEF.OrNone()?.Get<ParticleSystem>()?.Play();
            lightEffect.On = device == PerformanceLevel.High;
            lightEffect.Strength = flicker.Range(WeakestLight, StrongestLight);
            lightDuration = FlashTime;
        }

        Array.ForEach(Model?.Discharge ?? [], particles => particles.Play());
        if (casePort?.ShellEfect is { } cases)
        {
            cases.Play();
            SoundManager.instance.ShellFalls();
        }

        string flash = gunLoader?.configAnim?.FlashEffect ?? "ef1";
        if (flash == "none" || isFlashReplaced || effectFire.Length == 0)
        {
            return;
        }

        // Two barrels take turns.
        effectFire[0].Object.Parent!.Position = (curBullet % 2 == 0 ? obFire2 ?? obFire : obFire).Position;
        int look = flash.Length == 3 && flash[2] is >= '1' and <= '4' ? flash[2] - '1' : 0;
        effectFire[Math.Min(look, effectFire.Length - 1)].Play();
        if (look != ColdFlash)
        {
            Tongue?.Play();
            smoke?.Play();
        }
    }

    private void UpdateLight()
    {
        if (lightDuration > 0)
        {
            lightDuration -= Clock.Delta;
            if (lightDuration <= 0)
            {
                lightEffect.On = flameCounter > 0;
                lightDuration = flameCounter > 0 ? Clock.Delta : 0;
            }
        }
    }

    private void PlaceMuzzle()
    {
        SceneObject? model = gunLoader?.gunModel;
        if (model?.GetBelow<PosEffOnGun>() is { } muzzle)
        {
            obFire.SetParent(muzzle.Object, keepPose: false);
            obFire.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        }

        obFire2 = Model?.SecondMuzzle;
        casePort = model?.GetBelow<SC_EF_ShellEF_01>();
        if (cases != null && casePort is { } port)
        {
            port.ShellEfect = cases;
            cases.Object.SetParent(port.Object, keepPose: false);
            cases.Object.SetLocalPose(
                Vector3.Zero,
                Angles.LookRotation(new Vector3(gunID == GUNID.LeftHanded ? -0.9f : 0.9f, 0.35f, -0.15f))
            );
        }
    }
}
