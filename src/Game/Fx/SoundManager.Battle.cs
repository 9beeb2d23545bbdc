using System.Numerics;
using SableFen.Art.Sound;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Fx;

/// <summary>Zombies, the player, and what stands between them.</summary>
public sealed partial class SoundManager
{
    private const ZombiePart Trunk = ZombiePart.BodyUpper | ZombiePart.BodyBelow;
    private const ZombiePart Arms =
        ZombiePart.LeftArmUpper | ZombiePart.LeftArmBelow | ZombiePart.RightArmUpper | ZombiePart.RightArmBelow;
    private const ZombiePart Legs =
        ZombiePart.LeftLegUpper | ZombiePart.LeftLegBelow | ZombiePart.RightLegUpper | ZombiePart.RightLegBelow;

    /// <summary>Seconds in which the heart falls silent once health is no longer low.</summary>
    private const float HeartCalms = 0.2f;

    private static readonly EffectID[] TrunkSounds =
    [
        EffectID.s_zb_inj_01,
        EffectID.s_zb_inj_02,
        EffectID.s_zb_inj_04,
        EffectID.s_zb_inj_05,
        EffectID.s_zb_inj_06,
    ];

    /// <summary>Paths of the kinds that have a voice of their own; empty for those that share the common ones.</summary>
    private readonly Dictionary<(ZombieModel, string), string> ownVoices = [];

    private SoundSource? hsAuSourceSound;
    private SoundSource? heart;
    private int heartAsked;

    /// <summary>The frame in which a zombie last cried out.</summary>
    private int lastHurt = -1;

    /// <summary>A shot has hit a part. The head and equipment are heard by other means, and of the pellets of a shot only one.</summary>
    public void ZombieBeHit(ZombiePart part, ZombieModel model)
    {
        ZombieVoice? voice = ZombieKinds.Of(model)?.Voice;
        if (lastHurt == Clock.Frame || (voice == null && (part & (Trunk | Arms | Legs)) == 0))
        {
            return;
        }

        lastHurt = Clock.Frame;
        if (voice != null)
        {
            Play(voice.Hurt);
        }
        else if ((part & Trunk) != 0)
        {
            PlayVoice(model, "Hurt", TrunkSounds[ran.Range(0, TrunkSounds.Length)]);
        }
        else if ((part & Arms) != 0)
        {
            PlayVoice(model, "Hurt", EffectID.s_zb_inj_01);
        }
        else
        {
            Play(EffectID.s_zb_inj_07);
        }
    }

    /// <summary>Of the player, on his way.</summary>
    public void FootStep() => Play(EffectID.FootStep);

    /// <summary>A large wave is coming: the whole quarter howls, and the music knows.</summary>
    public void WaveAlarm()
    {
        Alarm(0.4f);
        PlayAudio2D("Sound/Zombies/FarHowl");
        PlayAudio2D("Sound/Zombies/FarHowl", delay: 0.7f, addPitch: -0.15f);
    }

    /// <summary>Before anybody is seen, somebody is heard.</summary>
    public void BattleBegins()
    {
        Alarm(0.35f);
        PlayAudio2D("Sound/Zombies/FarHowl", delay: 0.6f);
    }

    public void ZombieDead(bool isStand, ZombiePart zombiePart, ZombieModel model)
    {
        if (ZombieKinds.Of(model)?.Voice is { } voice)
        {
            Play(voice.Death);
        }
        else if (isStand)
        {
            PlayVoice(model, "Death", EffectID.s_zb_death_01 + ran.Range(0, 3));
        }
        else
        {
            Play(EffectID.s_player_death_01);
        }
    }

    /// <summary>A dying body has lost its hold, and reaches the ground a moment later.</summary>
    public void BodyFalls(Vector3 place) => PlayImpact("Sound/World/BodyFall", place, 0.65f);

    public void BossBursts() => Play(EffectID.Grenades_Explose);

    /// <summary>A boss's servant bursts when its time is over.</summary>
    public void ServantDead(Vector3 place) => PlayImpact(EffectID.ZombieServantDead, place);

    /// <summary>A zombie that bursts loses several at once.</summary>
    public void ZombieExplosivePart(ZombiePart part, Vector3 place) => PlayImpact(EffectID.s_partEx_splash01, place);

    public void ZombieAppear(ZombieModel model)
    {
        float addPitch = (Rng.Range(0, 6) - 3) / 10f;
        Alarm(0.10f);
        PlayVoice(model, "Appear", ZombieKinds.Of(model)?.Voice?.Appear ?? EffectID.s_zb_init_01, addPitch);
    }

    /// <summary>Only heard when there is something to strike at.</summary>
    public void ZombieAttack(Component? obstacleObject, ZombieModel model)
    {
        if (!obstacleObject.Exists())
        {
            return;
        }

        Alarm(0.12f);
        PlayVoice(model, "Attack", ZombieKinds.Of(model)?.Voice?.Attack ?? EffectID.s_zb_attack01 + ran.Range(0, 7));
    }

    public void WindowBroken()
    {
        string path = VUtil.GetPathEffByID(EffectID.WindowBroken);
        CDebug.Log("play sound: " + path);
        PlayAudio2D(path);
    }

    public void PlayerBehit()
    {
        Alarm(0.25f);
        PlayOneOf(EffectID.s_player_hit01, 6);
    }

    /// <summary>
    /// Asked every frame while the player is badly hurt; repeats without ever overlapping itself, and ends when nobody asks.
    /// </summary>
    public void UpdateSoundHPPlayer(float _percent)
    {
        heartAsked = Clock.Frame;
        if (heart is not { IsPlaying: true })
        {
            heart = PlayAudio2DHaveControl(VUtil.GetPathEffByID(EffectID.s_player_low_health01), false);
        }
    }

    /// <summary>One at a time: a second headshot within the sound of the first adds nothing.</summary>
    public void PlayHeadShotSound()
    {
        if (!WantsEffects)
        {
            return;
        }

        if (hsAuSourceSound == null)
        {
            string path = VUtil.GetPathEffByID(EffectID.Headshot);
            if (GetFreeAudioClip(path) is not { } clip)
            {
                return;
            }

            hsAuSourceSound = GetFreeAudioSource(path);
            dicNameAuPoolAu[path].Sources.Remove(hsAuSourceSound);
            hsAuSourceSound.Clip = clip;
            hsAuSourceSound.Volume = 0.75f;
        }

        if (!hsAuSourceSound.IsPlaying)
        {
            hsAuSourceSound.Play(0.25f);
        }
    }

    private void StepHeart()
    {
        if (heart != null && Clock.Frame > heartAsked + 1)
        {
            heart.Stop(HeartCalms);
            heart = null;
        }
    }

    private void PlayVoice(ZombieModel model, string what, EffectID common, float addPitch = 0)
    {
        if (!ownVoices.TryGetValue((model, what), out string? path))
        {
            path = $"Sound/Zombies/{ZombieKinds.Of(model)?.Name}/{what}";
            path = SoundLibrary.Find(path) == null ? "" : path;
            ownVoices[(model, what)] = path;
        }

        PlayAudio2D(path.Length > 0 ? path : VUtil.GetPathEffByID(common), addPitch: addPitch);
    }
}
