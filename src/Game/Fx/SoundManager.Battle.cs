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

    /// <summary>Seconds.</summary>
    private const float BetweenCries = 0.45f;

    /// <summary>Seconds in which a cry breaks off.</summary>
    private const float CryBreaks = 0.06f;

    private const string FarHowl = "Sound/Zombies/FarHowl";

    /// <summary>Up to so much faster or slower, as a share.</summary>
    private const float PitchVaries = 0.11f;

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

    /// <summary>In real time, as of the others: see <see cref="ZombieBase.CriesUntil"/>.</summary>
    private double playerCriesUntil;

    /// <summary>Whose cry each source played last, by <see cref="ZombieBase.uuid"/>: the zombies themselves end with their battle.</summary>
    private readonly Dictionary<SoundSource, int?> throats = [];

    private SoundSource? hsAuSourceSound;
    private SoundSource? heart;
    private int heartAsked;

    /// <summary>The frame in which a zombie last cried out.</summary>
    private int lastHurt = -1;

    /// <summary>
    /// A shot has hit a part. The head and equipment are heard by other means, and of the pellets of a shot only one. Nobody cries out
    /// anew before he has done so: of a fast gun's next bullets only the flesh is heard. The dying have another cry.
    /// </summary>
    /// <param name="who">Cries from where he stands, with his own voice. Somebody beside the player, when it is not said.</param>
    public void ZombieBeHit(ZombiePart part, ZombieModel model, ZombieBase? who = null)
    {
        ZombieVoice? voice = ZombieKinds.Of(model)?.Voice;
        if (lastHurt == Clock.Frame || (voice == null && (part & (Trunk | Arms | Legs)) == 0))
        {
            return;
        }

        lastHurt = Clock.Frame;
        if (who != null && (who.isDead() || Clock.RealTime < who.CriesUntil))
        {
            BulletInFlesh(who.Object.Position);
            return;
        }

        who?.CriesUntil = Clock.RealTime + BetweenCries;
        if (voice != null)
        {
            PlayVoice(model, "Hurt", voice.Hurt, who);
        }
        else if ((part & Trunk) != 0)
        {
            PlayVoice(model, "Hurt", TrunkSounds[ran.Range(0, TrunkSounds.Length)], who);
        }
        else if ((part & Arms) != 0)
        {
            PlayVoice(model, "Hurt", EffectID.s_zb_inj_01, who);
        }
        else
        {
            Cry(who, VUtil.GetPathEffByID(EffectID.s_zb_inj_07));
        }
    }

    /// <summary>
    /// Lightning, fire and air strike without a sound of their own on a body, and often: of those who feel it, one after the other
    /// cries out. The dying have another cry.
    /// </summary>
    public void ZombieSuffers(ZombieBase who)
    {
        if (who.isDead() || who.IsInvulnerable || VolumeInBurst("Sound/Zombies/Cry", BetweenCries) == 0)
        {
            return;
        }

        ZombieModel model = who.ZOMBIE_TYPE;
        string own = OwnVoice(model, "Cry");
        own = own.Length > 0 ? own : OwnVoice(model, "Hurt");
        Cry(who, own.Length > 0 ? own : "Sound/Zombies/Cry");
    }

    /// <summary>Of the player, on his way.</summary>
    public void FootStep() => Play(EffectID.FootStep);

    /// <summary>A large wave is coming: the whole quarter howls, and the music knows.</summary>
    public void WaveAlarm()
    {
        Alarm(0.4f);
        Cry(null, FarHowl);
        Cry(null, FarHowl, delay: 0.7f, addPitch: -0.15f);
    }

    /// <summary>
    /// The last kill is shown slowly. Everything else falls silent then, and the player hears what is left: his own blood, and air.
    /// </summary>
    public void SlowMotion()
    {
        if (PlayAudio2DHaveControl("Sound/World/SlowMotion", false) is { } source)
        {
            source.KeepsVolume = true;
        }
    }

    /// <summary>Before anybody is seen, somebody is heard.</summary>
    public void BattleBegins()
    {
        Alarm(0.35f);
        Cry(null, FarHowl, delay: 0.6f);
    }

    public void ZombieDead(bool isStand, ZombiePart zombiePart, ZombieModel model, ZombieBase? who = null)
    {
        if (ZombieKinds.Of(model)?.IsBoss == true)
        {
            Join(BattleLayer.Boss, isWanted: false);
        }

        BreakOff(who);
        if (ZombieKinds.Of(model)?.Voice is { } voice)
        {
            PlayVoice(model, "Death", voice.Death, who);
        }
        else if (isStand)
        {
            PlayVoice(model, "Death", EffectID.s_zb_death_01 + ran.Range(0, 3), who);
        }
        else
        {
            Cry(who, VUtil.GetPathEffByID(EffectID.s_player_death_01));
        }
    }

    /// <summary>A dying body has lost its hold, and reaches the ground a moment later.</summary>
    public void BodyFalls(Vector3 place) => PlayImpact("Sound/World/BodyFall", place, 0.65f);

    /// <summary>Something falls into open water.</summary>
    /// <param name="size">1 for a body.</param>
    public void Splash(Vector3 place, float size) => PlayImpact("Sound/World/Splash", place, volume: 0.4f + 0.6f * size);

    public void Explosion(Vector3 place) => PlayAt(place, VUtil.GetPathEffByID(EffectID.Grenades_Explose), size: Hearing.Giant);

    /// <summary>A boss's servant bursts when its time is over.</summary>
    public void ServantDead(Vector3 place) => PlayImpact(EffectID.ZombieServantDead, place);

    /// <summary>A zombie that bursts loses several at once.</summary>
    public void ZombieExplosivePart(ZombiePart part, Vector3 place) => PlayImpact(EffectID.s_partEx_splash01, place);

    public void ZombieAppear(ZombieModel model, ZombieBase? who = null)
    {
        float addPitch = (Rng.OfLooks.Range(0, 6) - 3) / 10f;
        Alarm(0.10f);
        if (ZombieKinds.Of(model)?.IsBoss == true)
        {
            Join(BattleLayer.Boss);
        }

        PlayVoice(model, "Appear", ZombieKinds.Of(model)?.Voice?.Appear ?? EffectID.s_zb_init_01, who, addPitch);
    }

    /// <summary>Only heard when there is something to strike at.</summary>
    public void ZombieAttack(Component? obstacleObject, ZombieModel model, ZombieBase? who = null)
    {
        if (!obstacleObject.Exists())
        {
            return;
        }

        Alarm(0.12f);
        PlayVoice(model, "Attack", ZombieKinds.Of(model)?.Voice?.Attack ?? EffectID.s_zb_attack01 + ran.Range(0, 7), who);
    }

    public void WindowBroken(Vector3 place)
    {
        string path = VUtil.GetPathEffByID(EffectID.WindowBroken);
        CDebug.Log("play sound: " + path);
        PlayAt(place, path);
    }

    /// <summary>Several may strike him at once, or one after the other, while he still cries: then only the blow is heard.</summary>
    public void PlayerBehit()
    {
        Alarm(0.25f);
        if (Clock.RealTime < playerCriesUntil)
        {
            PlayInBurst("Sound/Impacts/Flesh");
            return;
        }

        playerCriesUntil = Clock.RealTime + BetweenCries;
        PlayerCries(Hearing.Here, new(0, PitchVaries, IsInFront: true));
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

    /// <summary>
    /// Somebody in a match between players. The blow tells the player that he has hit; the cry is softer, so that it isn't taken for
    /// his own.
    /// </summary>
    /// <param name="who">His number. No two have quite the same voice.</param>
    public void RivalHit(Vector3 place, int who, bool cries)
    {
        BulletInFlesh(place);
        if (cries)
        {
            PlayerCries(Hearing.From(place, Hearing.Person), new(0, PitchVaries), addPitch: ((who % 5) - 2) * 0.07f);
        }
    }

    /// <summary>One at a time: a second headshot within the sound of the first adds nothing.</summary>
    public void PlayHeadShotSound()
    {
        if (hsAuSourceSound is not { IsPlaying: true })
        {
            hsAuSourceSound = Begin(VUtil.GetPathEffByID(EffectID.Headshot), 0.25f, 0.75f, 0f, Hearing.Here, shots);
        }
    }

    private void PlayerCries(Hearing heard, Variation variation, float addPitch = 0) =>
        Start(VUtil.GetPathEffByID(EffectID.s_player_hit01 + ran.Range(0, 6)), 0f, 1f, addPitch, heard, variation);

    private void StepHeart()
    {
        if (heart != null && Clock.Frame > heartAsked + 1)
        {
            heart.Stop(HeartCalms);
            heart = null;
        }
    }

    /// <summary>Whatever comes from a body: its throat, its feet, its chains.</summary>
    /// <param name="who">Somebody beside the player, when it is not said.</param>
    public void PlayFrom(ZombieBase? who, string path, float delay = 0, float volume = 1, float addPitch = 0) =>
        PlayFrom(who, path, delay, volume, addPitch, isCry: false);

    private void PlayFrom(ZombieBase? who, string path, float delay, float volume, float addPitch, bool isCry)
    {
        bool isBoss = who?.IsBoss() == true;
        Hearing heard = who is null ? Hearing.Here : Hearing.From(who.Object.Position, isBoss ? Hearing.Giant : Hearing.Person);
        bool silencesAll = isBoss && path.EndsWith("/Appear", StringComparison.Ordinal);
        SoundSource? source = Begin(
            path,
            delay,
            volume,
            addPitch + (who?.OwnPitch ?? 0f),
            heard,
            new(who?.Speaker ?? 0, PitchVaries, silencesAll)
        );
        if (source != null && isCry)
        {
            throats[source] = who?.uuid;
        }
    }

    /// <summary>What somebody was crying gives way to his last cry.</summary>
    private void BreakOff(ZombieBase? who)
    {
        foreach ((SoundSource source, int? cries) in throats)
        {
            if (who != null && cries == who.uuid && source.IsPlaying)
            {
                source.Stop(CryBreaks);
            }
        }
    }

    /// <summary>Out of a throat.</summary>
    private void Cry(ZombieBase? who, string path, float delay = 0, float addPitch = 0) =>
        PlayFrom(who, path, delay, 1f, addPitch, isCry: true);

    /// <summary>Empty for a kind that shares the common voices.</summary>
    private string OwnVoice(ZombieModel model, string what)
    {
        if (!ownVoices.TryGetValue((model, what), out string? path))
        {
            path = $"Sound/Zombies/{ZombieKinds.Of(model)?.Name}/{what}";
            path = SoundLibrary.Find(path) == null ? "" : path;
            ownVoices[(model, what)] = path;
        }

        return path;
    }

    private void PlayVoice(ZombieModel model, string what, EffectID common, ZombieBase? who, float addPitch = 0)
    {
        string path = OwnVoice(model, what);
        Cry(who, path.Length > 0 ? path : VUtil.GetPathEffByID(common), addPitch: addPitch);
    }
}
