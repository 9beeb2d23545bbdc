using SableFen.Art.Sound;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Fx;

/// <summary>
/// Everything heard in the game starts here: music that follows the scenes, and sounds named by resource path or by
/// effect id. Lives through all scenes.
/// </summary>
public sealed partial class SoundManager : SingletonMono<SoundManager>
{
    /// <summary>Clips that have been asked for. A miss is not remembered, since a bundle may still bring the clip.</summary>
    private readonly Dictionary<string, SoundClip> dicAudioClip = [];

    /// <summary>The service's own RNG, so that sound never affects gameplay.</summary>
    private readonly Pcg32 ran = new(605);

    /// <summary>Looks up all sounds of the effect table. The sound library reads their samples, or makes them, in the background.</summary>
    public void InitAllResource()
    {
        foreach (EffConfig row in ConfigManager.instance.configEff.GetAllConfig())
        {
            if (row.type == "sound" && BundleUtil.LoadSound(row.path) is { } clip)
            {
                dicAudioClip.TryAdd(row.path, clip);
            }
        }
    }

    /// <summary>Makes whatever the library has ready, in the background.</summary>
    public static void PrepareAll()
    {
        if (!Run.Current.Settings.Headless)
        {
            SoundLibrary.Prepare();
        }
    }

    /// <summary>Makes one sound ready.</summary>
    public void InitEff(string path) => GetFreeAudioClip(path);

    /// <summary>Makes the sounds of a gun ready.</summary>
    public void InitSoundGunAtLoad(GunConfigRecord? configAnim)
    {
        if (configAnim == null)
        {
            return;
        }

        GetFreeAudioClip(VUtil.GetPathEffByID(configAnim.soundReload));
        GetFreeAudioClip(VUtil.GetPathEffByID(configAnim.soundShoot));
        GetFreeAudioClip(VUtil.GetPathEffByID(configAnim.soundShootEnd));
        GetFreeAudioClip(VUtil.GetPathEffByID(configAnim.soundShootStart));
        GetFreeAudioClip(VUtil.GetPathEffByID(configAnim.soundLoad));
    }

    protected override void Created()
    {
        Object.SurvivesScenes = true;
        LoadingManager.instance.LoadingSceneStart += SoundLibrary.Pause;
        LoadingManager.instance.LoadingSceneEnd += BeginScene;
        Clicks.Made += Clicked;
    }

    protected override void Destroyed()
    {
        Clicks.Made -= Clicked;
        SoundLibrary.Resume();
        if (LoadingManager.IsInstanceValid())
        {
            LoadingManager.instance.LoadingSceneStart -= SoundLibrary.Pause;
            LoadingManager.instance.LoadingSceneEnd -= BeginScene;
        }
    }

    protected override void Step()
    {
        StepMusic();
        StepLayers();
        StepLoops();
        StepFlame();
        StepHeart();
    }

    [LoadingStep(typeof(FirstLoading), 1, "Sound Init", Order = 1)]
    private static void InitAtLoading() => instance.InitAllResource();

    /// <summary>Not after a battle's loading: the fight needs the processor.</summary>
    [LoadingStep(typeof(FirstLoading), 99)]
    [LoadingStep(typeof(MapLoading), 99)]
    private static void GoOnMaking() => SoundLibrary.Resume();

    /// <summary>The next battle's place needs the memory while it is made.</summary>
    [LoadingStep(typeof(BattleLoading), 2, Order = -1)]
    private static void ReleaseMusic() => SoundLibrary.ReleaseLong();

    /// <summary>While the player looks at who is coming, not in the battle's first frames.</summary>
    [LoadingStep(typeof(BattleLoading), 99, Order = 2)]
    private static void PrepareMusic()
    {
        if (WantsMusic)
        {
            instance.GetFreeAudioClip(VUtil.GetPathEffByID(EffectID.s_InBattle_Train));
            instance.GetFreeAudioClip(instance.PathOf(BattleLayer.Place));
        }
    }

    /// <summary>The player's own choice; before a profile is there, everything sounds.</summary>
    private static bool WantsEffects => VSystem.instance is not { userData.isEnableSoundEffect: false };

    private static bool WantsMusic => VSystem.instance is not { userData.isEnableSoundBG: false };

    /// <summary>The back key does what a button would, or is refused.</summary>
    public void BackKey(bool isUsed = true) => Clicked("Click", isUsed);

    private void Clicked(string sound, bool isUsed)
    {
        if (sound.Length > 0)
        {
            PlayAudio2D("Sound/Interface/" + (isUsed ? sound : "Refuse"));
        }
    }

    private SoundClip? GetFreeAudioClip(string name)
    {
        if (!dicAudioClip.TryGetValue(name, out SoundClip? clip))
        {
            clip = BundleUtil.LoadSound(name);
            if (clip == null)
            {
                return null;
            }

            dicAudioClip[name] = clip;
        }

        if (!Run.Current.Settings.Headless)
        {
            clip.Prepare();
        }

        return clip;
    }
}
