using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Net;

/// <summary>
/// Assets by path. A template is given as the path that <see cref="Templates"/> makes it under, an atlas as its name.
/// What a listed bundle names is not among the game's own resources until that bundle has arrived.
/// </summary>
public static partial class BundleUtil
{
    private const string EventFolder = "DataEvents";
    private const string RegionFolder = "RegionBGs/";

    public static Mesh? LoadMesh(string path) => OfEvents<Mesh>(path) ?? Packed<Mesh>(path);

    public static Texture? LoadTexture2D(string path) => OfEvents<Texture>(path) ?? Packed<Texture>(path);

    /// <summary>An event's texture never falls back to the game's own.</summary>
    public static Texture? LoadTexture(string path) =>
        IsEventData(path) ? OfEvents<Texture>(path) ?? SkinEffects(path)?.Load<Texture>(Segment(path)) : Packed<Texture>(path);

    public static string? LoadGameObject(string path) =>
        MiniEvent?.Template(Segment(path))
        ?? LiveEvent?.Template(Segment(path))
        ?? SkinEffects(path)?.Template(Segment(path))
        ?? PackedTemplate(path);

    /// <summary>With neither flag, an event path names the material of a downloaded skin.</summary>
    public static Material? LoadMaterial(string path, bool reqLoadFromABBundle, bool reqLoadFromMultiEventBundles)
    {
        CDebug.Log("****************************** Request load mat : " + path);
        if (!IsEventData(path))
        {
            return Packed<Material>(path);
        }

        if (reqLoadFromABBundle || reqLoadFromMultiEventBundles)
        {
            return (reqLoadFromABBundle ? LiveEvent : MiniEvent) is { } bundle
                ? bundle.Load<Material>(Segment(path))
                : Packed<Material>(path);
        }

        string name = Segment(path).Split('_') is [("P90" or "AK47") and var gun, var skin]
            ? $"{gun}_Diff_{skin}"
            : Segment(path);
        return allMaterialSkins.GetValueOrDefault(name);
    }

    /// <summary>The game's own sound, else the sound bundle's.</summary>
    public static SoundClip? LoadSound(string path) => Packed<SoundClip>(path) ?? soundBundle?.Load<SoundClip>(path);

    /// <summary>
    /// The number of the scene that a battle at this place loads; none while it is missing. A place that the download table
    /// names, and one that is asked for by a bundle's name, comes only from a bundle.
    /// </summary>
    public static int? LoadScene(SceneID place, string sceneName)
    {
        string? fetched = ConfigManager.instance.configCDNRegion.GetSceneNameFromSceneID((int)place);
        string name = fetched ?? sceneName;
        if (
            DownloadManager
                .Existing?.ArrivedBundles()
                .Select(bundle => bundle.Scene(name))
                .FirstOrDefault(scene => scene != null) is
            { } arrived
        )
        {
            return arrived;
        }

        int packed = name == "" ? (int)place : Scenes.NumberOf(name);
        return fetched == null && Scenes.Has(packed) && !IsWithheld(Scenes.NameOf(packed)) ? packed : null;
    }

    public static IPainting? LoadRegionBG(int regionID, string filePath) =>
        RegionBackground(regionID) is not { } bundle ? Packed<IPainting>(RegionFolder + filePath)
        : bundle.Load<Texture>(filePath) is { } picture ? new StillPainting(picture)
        : bundle.Load<IPainting>(filePath);

    public static string? LoadRegionSpecOpsAtlas(int regionID, string filePath) =>
        RegionBackground(regionID) is { } bundle ? bundle.Atlas(filePath) : PackedAtlas(RegionFolder + filePath);

    /// <summary>These kinds never come with the game.</summary>
    public static string? LoadRegionZombie(string bundleName, string filePath)
    {
        if ((Loaded(abRegionZombie.GetValueOrDefault(bundleName)) ?? Arrived(bundleName)) is not { } pack)
        {
            return null;
        }

        abRegionZombie[bundleName] = pack;
        return pack.Template(filePath);
    }

    public static string? LoadDroneObject(int droneId, string filePath) =>
        Loaded(droneDataCache.GetValueOrDefault(droneId)) is { } bundle ? bundle.Template(filePath) : PackedTemplate(filePath);

    public static void LoadUIEventAtlas() => GuiManager.instance.uiAtlasEventCDN = EventAtlas(LiveEvent, "UI_Event_CDN");

    public static void LoadUIMonkeyEventAtlas()
    {
        GuiManager.instance.uiAtlasMonkeyEvent = EventAtlas(MiniEvent, "SpecialWeaponTrial1");
        GuiManager.instance.uiAtlasMonkeyEventStatics = EventAtlas(MiniEvent, "SpecialWeaponTrial_NonAlpha");
    }

    public static void LoadGloveDefault() => GuiManager.instance.uiAtlasGloveDefault = PackedAtlas("Hands/HandDefault");

    private static string Segment(string path) => path[(path.LastIndexOf('/') + 1)..];

    private static bool IsEventData(string path) => path.StartsWith(EventFolder, StringComparison.Ordinal);

    private static bool IsWithheld(string path) => DownloadManager.Existing?.IsWithheld(path) == true;

    private static T? Packed<T>(string path)
        where T : class => IsWithheld(path) ? null : Assets.Load<T>(path);

    private static string? PackedTemplate(string path) => Templates.Has(path) && !IsWithheld(path) ? path : null;

    private static string? PackedAtlas(string name) => Atlases.Names(name).Any() && !IsWithheld(name) ? name : null;

    private static string? EventAtlas(AssetBundle? bundle, string name) =>
        bundle != null ? bundle.Atlas(name) : PackedAtlas($"{EventFolder}/{name}");

    private static T? OfEvents<T>(string path)
        where T : class => IsEventData(path) ? LiveEvent?.Load<T>(Segment(path)) ?? MiniEvent?.Load<T>(Segment(path)) : null;

    /// <summary>The bundle of the skin that an effect belongs to.</summary>
    private static AssetBundle? SkinEffects(string path) =>
        VSystem.IsInstanceValid() && VSystem.instance.EventStatics.skinEffectDataInfo.TryGetValue(Segment(path), out string? skin)
            ? Arrived(skin)
            : null;

    private static AssetBundle? RegionBackground(int regionID) =>
        regionBGLoaded.Contains($"RegionBG_{regionID}") ? Arrived($"RegionBG_{regionID}") : null;

    private sealed class StillPainting(Texture picture) : IPainting
    {
        public Texture At(int width, int height) => picture;
    }
}
