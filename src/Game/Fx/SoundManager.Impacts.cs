using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Fx;

/// <summary>
/// What bullets end in. A shot must stay louder than what it strikes, so what its pellets do at one moment is heard once, and
/// distance softens it.
/// </summary>
public sealed partial class SoundManager
{
    /// <summary>Within so many seconds, the same sound adds nothing but loudness.</summary>
    private const float OneMoment = 0.03f;

    /// <summary>Seconds between two of them at full volume. Those of fast guns add up to no more than that.</summary>
    private const float OneByOne = 0.15f;

    /// <summary>Seconds.</summary>
    private const float BehindCrack = 0.04f;

    private readonly Dictionary<string, double> lastHeard = [];

    /// <summary>For what may happen several times at one moment: that is heard once.</summary>
    public void PlayInBurst(string path)
    {
        if (VolumeInBurst(path) is > 0 and var volume)
        {
            PlayAudio2D(path, volume: volume);
        }
    }

    /// <summary>A bullet that met no body.</summary>
    public void BulletFreeHit(EffectType effectType, Vector3 point)
    {
        switch (effectType)
        {
            case EffectType.Wall:
                PlayImpact(EffectID.s_BulletFreeHitWall, point, 0.05f);
                break;
            case EffectType.Ground:
                PlayImpact(EffectID.s_BulletFreeHitGround, point, 0.05f);
                break;
            case EffectType.Iron:
                PlayImpact(EffectID.s_BulletFreeHitIron, point, 0.05f);
                break;
        }
    }

    /// <summary>The same by what the player sees there.</summary>
    public void BulletFreeHit(Matter matter, Vector3 point) =>
        BulletFreeHit(
            matter switch
            {
                Matter.Iron => EffectType.Iron,
                Matter.Earth or Matter.Snow or Matter.Sacking => EffectType.Ground,
                _ => EffectType.Wall,
            },
            point
        );

    /// <summary>A bullet in a head, a hat or a shield: what it strikes is heard, and not the throat behind it.</summary>
    public void BulletStopped(ZombiePart part, int shieldId, Vector3 point)
    {
        switch (part)
        {
            case ZombiePart.Head:
                BulletInFlesh(point);
                break;
            case ZombiePart.Hat:
                PlayImpact("Sound/Impacts/Wood", point, volume: 0.7f);
                break;
            case ZombiePart.Shield:
                PlayImpact(ZombieEffect.IsWooden(shieldId) ? "Sound/Impacts/Wood" : "Sound/Impacts/Iron", point);
                break;
        }
    }

    /// <summary>
    /// It tells the player that he has hit, so it waits until the crack of his shot is over, and is hardly softer from far away or in
    /// a burst of fire.
    /// </summary>
    private void BulletInFlesh(Vector3 point)
    {
        const string flesh = "Sound/Impacts/Flesh";
        if (VolumeInBurst(flesh) > 0)
        {
            PlayAt(point, flesh, BehindCrack, size: Hearing.Told);
        }
    }

    /// <summary>A bullet on somebody who cannot be hurt now.</summary>
    public void BulletDeflected(Vector3 point) => PlayImpact(EffectID.TrollProtected, point);

    /// <summary>A boss loses a plate of his armour, or several.</summary>
    public void IronTornOff(Vector3 place) => PlayImpact("Sound/Bosses/ForemanPlateOff", place);

    /// <summary>A breath of fire has reached somebody.</summary>
    public void BodyBurns(Vector3 point) => PlayImpact("Sound/Impacts/Burn", point);

    /// <summary>A wall of sound has.</summary>
    public void BodyBlownOver(Vector3 point) => PlayImpact("Sound/Impacts/Wave", point);

    private void PlayImpact(EffectID sound, Vector3 point, float delay = 0) =>
        PlayImpact(VUtil.GetPathEffByID(sound), point, delay);

    private void PlayImpact(string path, Vector3 point, float delay = 0, float volume = 1)
    {
        volume *= VolumeInBurst(path);
        if (volume > 0)
        {
            PlayAt(point, path, delay, volume);
        }
    }

    /// <summary>For a sound that is about to play again; 0 when it has only just begun.</summary>
    /// <param name="moment">
    /// Seconds. With a delay it must be long enough: one more play of a clip ends the oldest, also before it was heard.
    /// </param>
    private float VolumeInBurst(string path, float moment = OneMoment)
    {
        double pause = Clock.RealTime - lastHeard.GetValueOrDefault(path, double.NegativeInfinity);
        if (pause < moment)
        {
            return 0;
        }

        lastHeard[path] = Clock.RealTime;
        return MathF.Sqrt((float)Math.Min(1, pause / OneByOne));
    }
}
