using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Services;

namespace SableFen.Game.Battle.Player;

/// <summary>Grenades in the hand, and blasts without one.</summary>
public sealed partial class PlayerController
{
    private const string BlastEffect = "Effects/FX Explosion MiniGrenades";
    private const float ThrowSpeed = 20;

    /// <summary>Where a grenade leaves the hand, and in which direction.</summary>
    public SceneObject grenadesPos = null!;

    /// <param name="grenadeCountEffect">Shown at the counter when the throw begins.</param>
    public void ThrowGrenades(SceneObject? grenadeCountEffect)
    {
        lastAct = LastAction.Grenade;
        if (grenadesCount > 0)
        {
            gun.ThrowGrenades(grenadeCountEffect);
        }
    }

    /// <summary>The hand lets go.</summary>
    public void OnThrowingGrenades()
    {
        if (grenadesCount < 1 || Templates.Create(GrenadesController.Path) is not { } grenade)
        {
            return;
        }

        grenadesCount--;
        TrackingManager.GrenadeUsed();
        SoundManager.instance.PlayAudio2D("Sound/GunSounds/GrenadeThrow");
        grenade.SetPose(grenadesPos.Position, grenadesPos.Rotation);
        grenade.Get<GrenadesController>()!.ThrowGrenades(grenadesPos.Forward * ThrowSpeed);
    }

    /// <summary>The blast that comes with a revival.</summary>
    public void UseGrenades(Vector3 pos)
    {
        ShowBlast(pos);
        UseFireSpAbForGrenades(pos);
    }

    /// <summary>The blast of a grenade launcher.</summary>
    public void UseMiniGrenades(Vector3 pos, bool freezeBySkin)
    {
        ShowBlast(pos);
        UseFireSpAbForMiniGrenades(pos);
        if (freezeBySkin)
        {
            UseSpAb(spAbIce, pos);
        }
    }

    /// <summary>Fire around a point, as of a grenade.</summary>
    public void UseFireSpAbForGrenades(Vector3 pos) => UseSpAb(Counted(spAbFire, OnfinishedGrenade), pos);

    public void CameraGrenadesExplose() => cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.GrenadesExplosion);

    private void ShowBlast(Vector3 pos)
    {
        SoundManager.instance.Explosion(pos);
        if (EffectPoolManager.instance.SpawnEff(BlastEffect) is { } blast)
        {
            blast.Position = GroundLevel.Below(pos);
        }

        CameraGrenadesExplose();
    }
}
