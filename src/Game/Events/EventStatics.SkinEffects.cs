using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;

namespace SableFen.Game.Events;

/// <summary>Which skins bring effects of their own, and in which downloaded bundle each effect lies.</summary>
public sealed partial class EventStatics
{
    private const string EffectsFile = "eventAffectResource";

    /// <summary>By the name of a skin's effect: the bundle that it comes with.</summary>
    public Dictionary<string, string> skinEffectDataInfo { get; } = [];

    /// <summary>By a gun's picture name: the skins with a material of their own.</summary>
    public Dictionary<string, List<int>> MaterialPathInfo { get; private set; } = [];

    /// <summary>The same for flames and shock waves.</summary>
    public Dictionary<string, List<int>> FlameBulletInfo { get; private set; } = [];

    /// <summary>The same for homing trails that come with the event's download.</summary>
    public Dictionary<string, List<int>> TrailBulletInfo { get; private set; } = [];

    public Dictionary<string, List<int>> CubeBulletInfo { get; private set; } = [];

    public Dictionary<string, List<int>> CifiEffectInfo { get; private set; } = [];

    /// <summary>The same for the material of the shock-wave gun's rings.</summary>
    public Dictionary<string, List<int>> RingMaterialInfo { get; private set; } = [];

    /// <summary>By a gun's picture name: the light of each skin. The first entry is the gun's without a skin, here and below.</summary>
    public Dictionary<string, string[]> SoundBreakerLightInfo { get; private set; } = [];

    /// <summary>What surrounds the gun.</summary>
    public Dictionary<string, string[]> BodyEffectInfo { get; private set; } =
        new()
        {
            ["MGL"] = ["", "Guns/MGL/Skins/BodyEffects/EF_Noel_MGL"],
            ["AC12"] = ["", "Guns/AC12/Skins/BodyEffects/EF_AS50_Halloween"],
            ["Sound Breaker"] = ["", "Guns/SoundBreaker/Skins/BodyEffects/EF_Noel_SoundBreaker"],
        };

    /// <summary>What each skin fires from the muzzle. A first entry replaces the gun's own flash.</summary>
    public Dictionary<string, string[]> BulletEffectInfo { get; private set; } =
        new()
        {
            ["MGL"] = ["", "", "Effects/EF_Bullet_MGL_Skin_2"],
            ["Sound Breaker"] = ["", "", "Effects/EF_Bullet_SoundBreaker_Skin_2"],
        };

    /// <summary>The first bundle has arrived, with its skins and texts.</summary>
    public void LoadSomethingPrerequisites()
    {
        if ((BundleUtil.firstBundle?.Text(EffectsFile) ?? Resources.Text($"DataEvents/{EffectsFile}")) is { Length: > 0 } text)
        {
            DoLoadAffectResourceConfig(text);
        }

        BundleUtil.LoadSkinConfig(true);
        BundleUtil.LoadResourceString();
    }

    /// <summary>The live event's bundle may list other effects.</summary>
    public void LoadConfigResourceAffects(AssetBundle? bundle)
    {
        if (bundle?.Text(EffectsFile) is { } text)
        {
            DoLoadAffectResourceConfig(text);
        }
    }

    /// <summary>A damaged text is reported, and the effects stay those of before.</summary>
    private void DoLoadAffectResourceConfig(string rawJson)
    {
        try
        {
            var lists = new EventSettings(rawJson);
            Dictionary<string, List<int>>[] skins = Array.ConvertAll(
                (string[])
                    [
                        "MATERIAL_PATHINFOS",
                        "FLAME_BULLET_INFOS",
                        "TRAIL_BULLET_INFOS",
                        "CUBE_BULLET_INFOS",
                        "CIFI_EFFECT_INFOS",
                        "RING_MATERIAL_INFOS",
                    ],
                key => Map(lists, key, item => item.Ints("value").ToList())
            );
            Dictionary<string, string[]>[] paths = Array.ConvertAll((string[])["BODY_EFFECT_INFOS", "BULLET_EFFECT_INFOS"], key =>
                Map(lists, key, Paths)
            );
            SoundBreakerLightInfo = lists.Has("SOUNDBREAKER_LIGHT") ? Map(lists, "SOUNDBREAKER_LIGHT", Paths) : [];
            (MaterialPathInfo, FlameBulletInfo, TrailBulletInfo) = (skins[0], skins[1], skins[2]);
            (CubeBulletInfo, CifiEffectInfo, RingMaterialInfo) = (skins[3], skins[4], skins[5]);
            (BodyEffectInfo, BulletEffectInfo) = (paths[0], paths[1]);
            IndexSkinEffects();
        }
        catch (Exception fault) when (fault is JsonException or InvalidDataException or ArgumentException)
        {
            Log.Error($"The list of skin effects ({EffectsFile}) is damaged: {fault.Message}");
        }
    }

    private static Dictionary<string, T> Map<T>(EventSettings lists, string key, Func<EventSettings, T> valueOf) =>
        lists.Has(key)
            ? lists.Items(key).ToDictionary(item => item.Text("key"), valueOf)
            : throw new InvalidDataException($"{key} is missing.");

    private static string[] Paths(EventSettings item) => [.. item.Texts("value").Select(FilterStringByMyRule)];

    /// <summary>"empty" is nothing. "path&amp;gun" puts the gun's folder where the path has {0}.</summary>
    private static string FilterStringByMyRule(string text) =>
        text == "empty" ? ""
        : text.Split('&') is [var path, var gun] ? path.Replace("{0}", FolderOf(gun), StringComparison.Ordinal)
        : text;

    private static string FolderOf(string gun) => ConfigManager.instance.configItem.GetConfigByName(gun)?.animName ?? gun;

    private void IndexSkinEffects()
    {
        Index(FlameBulletInfo, (gun, skin) => gun switch
            {
                "FlameThrower" => [$"EF_Flame_{skin}"],
                "Sound Breaker" => [$"EF_ShockWave_{skin}"],
                _ => [],
            });
        IndexPaths(SoundBreakerLightInfo);
        Index(TrailBulletInfo, (_, skin) =>
            skin == 6 ? [$"MyTrail_AS50_{skin}", $"MyTrail_AS50_{skin}b", $"MyTrail_AS50_{skin}c"] : [$"MyTrail_AS50_{skin}"]
        );
        Index(CubeBulletInfo, (_, skin) => [$"Mat_EF_AC13_{skin}"]);
        Index(CifiEffectInfo, (_, skin) => [$"{skin}"]);
        Index(RingMaterialInfo, (_, skin) => [$"IceFog 2_{skin}"]);
        IndexPaths(BodyEffectInfo);
        IndexPaths(BulletEffectInfo);
    }

    private void Index(Dictionary<string, List<int>> skinsOf, Func<string, int, string[]> effects)
    {
        foreach ((string gun, List<int> skins) in skinsOf)
        {
            foreach (int skin in skins)
            {
                Array.ForEach(effects(gun, skin), effect => skinEffectDataInfo[effect] = $"{gun}_{skin}");
            }
        }
    }

    private void IndexPaths(Dictionary<string, string[]> pathsOf)
    {
        foreach ((string gun, string[] paths) in pathsOf)
        {
            for (int skin = 1; skin < paths.Length; skin++)
            {
                if (paths[skin][(paths[skin].LastIndexOf('/') + 1)..].Split(';')[0] is { Length: > 0 } effect)
                {
                    skinEffectDataInfo[effect] = $"{gun}_{skin}";
                }
            }
        }
    }
}
