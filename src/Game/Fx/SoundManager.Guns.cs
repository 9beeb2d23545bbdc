using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Fx;

/// <summary>Guns, their bullets, and the player's powers.</summary>
public sealed partial class SoundManager
{
    private const int NoSound = -1;

    /// <summary>Seconds.</summary>
    private const float ShellFall = 0.6f;

    /// <summary>What the place gets of the player's own shots, against those of others beside him: it gives them a tail.</summary>
    private const float Tail = 3.4f;

    /// <summary>
    /// Seconds in which the bell of a head shot strikes, and the volume of automatic fire meanwhile: so the bell is heard without being
    /// louder than the shots, and fills their gap. A single shot would only seem weak.
    /// </summary>
    private const float BellStrikes = 0.1f,
        UnderBell = 0.5f;

    /// <summary>Guns that come up to speed before they fire.</summary>
    public void GunShootStart(GunConfigRecord? gun) => PlayOfGun(gun?.soundShootStart ?? NoSound);

    public void GunShoot(GunConfigRecord? gun)
    {
        if (gun != null && gun.soundShoot != NoSound)
        {
            GunShoot(gun.soundShoot, 1f);
        }

        Alarm(0.006f);
    }

    /// <summary>The faster a gun fires, the less each shot adds: to the player's own tail, or to a whole match's noise.</summary>
    /// <param name="from">Where somebody else fires. The volume is as heard; the way there makes it duller.</param>
    public void GunShoot(int shootsoundid, float volume, Vector3? from = null)
    {
        string path = VUtil.GetPathEffByID(shootsoundid);
        float share = VolumeInBurst(from == null ? "Own shots" : path, moment: 0f); // A rival with the same gun doesn't take his tail.
        bool isUnderBell = share < 1f && hsAuSourceSound is { IsPlaying: true, PlayedSeconds: > 0f and < BellStrikes };
        Hearing heard = from is { } place
            ? Hearing.From(place, Hearing.Giant) with
            {
                Volume = share,
            }
            : new(isUnderBell ? UnderBell : 1f, Hearing.Here.Cutoff, Tail * share);
        Start(path, 0f, volume, 0f, heard, shots);
    }

    public void GunShootEnd(GunConfigRecord? gun)
    {
        flameUntil = 0;
        PlayOfGun(gun?.soundShootEnd ?? NoSound);
    }

    public void GunBulletEmpty(GunConfigRecord? gun)
    {
        if (gun != null)
        {
            Play(EffectID.GunBulletEmpty);
        }
    }

    public void GunEmptyReload(GunConfigRecord? gun)
    {
        if (gun != null)
        {
            Play(EffectID.GunEmptyReload);
        }
    }

    /// <summary>Returns the source, so that a reload broken off falls silent.</summary>
    public SoundSource? GunReload(GunConfigRecord? gun) =>
        gun == null || !WantsEffects ? null : StartControlled(VUtil.GetPathEffByID(gun.soundReload), false, shots);

    /// <summary>The bolt of a sniper's rifle. Returns the source.</summary>
    public SoundSource? GunLoad(GunConfigRecord? gun) =>
        gun == null ? null : PlayAudio2DHaveControl(VUtil.GetPathEffByID(gun.soundLoad), false);

    /// <summary>An empty case has left the gun, and reaches the ground a moment later.</summary>
    public void ShellFalls()
    {
        const string shell = "Sound/Impacts/Shell";
        if (VolumeInBurst(shell, ShellFall / 2) is > 0 and var volume)
        {
            Start(shell, ShellFall, volume, 0f, Hearing.Here, things);
        }
    }

    public void SkillShot(Skill_Type type)
    {
        switch (type)
        {
            case Skill_Type.Ice:
                Play(EffectID.blizzard_shot);
                break;
            case Skill_Type.Fire:
                Play(EffectID.fire_shot);
                break;
        }
    }

    public void SkillHit(Skill_Type type)
    {
        switch (type)
        {
            case Skill_Type.Ice:
                Play(EffectID.blizzard_explosion);
                break;
            case Skill_Type.Fire:
                Play(EffectID.fire_explosion);
                break;
        }
    }

    private void PlayOfGun(int sound)
    {
        if (sound != NoSound)
        {
            Start(VUtil.GetPathEffByID(sound), 0f, 1f, 0f, Hearing.Here, things);
        }
    }

    private float Play(EffectID sound, float delay = 0) => PlayAudio2D(VUtil.GetPathEffByID(sound), delay);
}
