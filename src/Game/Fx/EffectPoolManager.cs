using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Fx;

/// <summary>
/// Every effect that comes and goes is a copy from here, named by its resource path: blasts and splashes in the scene, health
/// bars and bullet holes on the screen. Copies are used again. Lives through all scenes.
/// </summary>
public sealed partial class EffectPoolManager : SingletonMono<EffectPoolManager>
{
    private const int Spares = 3;

    /// <summary>
    /// Missiles need shaders of their own, which would take seconds of a new player's first loading. Their guns make them ready.
    /// </summary>
    private static readonly string[] missiles = [Arrow.Path, ArrowInEnv.Path, SniperBullet.Path];

    /// <summary>The template behind each effect that is known; an event's bundle may put its own in the place of the game's.</summary>
    private readonly Dictionary<string, string> poolPathResource = [];

    private readonly HashSet<string> asked = [];

    private bool isReady;

    /// <summary>Found on first use: a manager that is made while a template is being built is asked before its Created has run.</summary>
    private ObjectPool pool => field ??= ObjectPool.Named(nameof(EffectPoolManager));

    /// <summary>A copy of the effect, which begins this frame wherever its caller puts it. Null, and a warning, when there is no such effect.</summary>
    public SceneObject? SpawnEff(string effPath)
    {
        if (!poolPathResource.TryGetValue(effPath, out string? template))
        {
            if ((template = BundleUtil.LoadGameObject(effPath)) == null)
            {
                Log.Warning($"There is no effect \"{effPath}\".");
                return null;
            }

            Log.Warning($"The effect {effPath} is made during play.");
            poolPathResource[effPath] = template;
        }

        SceneObject? effect = pool.Spawn(template);
        if (effect?.Get<Widget>() != null)
        {
            effect.SetParent(LayerOf(effPath), keepPose: false);
        }

        return effect;
    }

    /// <summary>The effect of an id, at a place. Null when the table names none.</summary>
    public SceneObject? SpawnEff(EffectID id, System.Numerics.Vector3 place)
    {
        SceneObject? effect = SpawnEff(VUtil.GetPathEffByID(id));
        if (effect != null)
        {
            effect.Position = place;
        }

        return effect;
    }

    /// <summary>Takes an effect back. What is not from here is destroyed.</summary>
    public void DeSpawnEff(SceneObject? effect)
    {
        if (!effect.Exists())
        {
            return;
        }

        Forget(effect);
        if (!pool.Despawn(effect))
        {
            Log.Warning($"{effect.Name} is no effect of the pool and is destroyed.");
            effect.DestroyNow();
        }
    }

    /// <summary>Takes back every arrow that flies or sticks in the scene.</summary>
    public void DeSpawnAllArrow()
    {
        foreach (
            SceneObject effect in pool
                .Busy.Where(effect => effect.Exists() && (effect.Get<Arrow>() != null || effect.Get<ArrowInEnv>() != null))
                .ToArray()
        )
        {
            DeSpawnEff(effect);
        }
    }

    /// <summary>Makes copies ahead of the time they are needed.</summary>
    public void InitEff(string path, int num = 1)
    {
        if (BundleUtil.LoadGameObject(path) is { } template)
        {
            poolPathResource[path] = template;
            pool.Prepare(template, num);
        }
    }

    /// <summary>Makes copies when it is called for an effect for the first time.</summary>
    public void InitOneTime(string path, int num)
    {
        if (asked.Add(path))
        {
            InitEff(path, num);
        }
    }

    /// <summary>Makes everything that battles show, so that nothing has to be made during play. A second call does nothing.</summary>
    public void InitAllResource()
    {
        if (isReady)
        {
            return;
        }

        isReady = true;
        InitEff("Prefab/UI/BigShop/EffTextChange", 5);
        InitMarks();
        foreach (EffConfig row in ConfigManager.instance.configEff.GetAllConfig())
        {
            if (row.type == "eff")
            {
                InitEff(row.path, row.num);
            }
        }

        foreach (SkillSpAbEffConfig row in ConfigManager.instance.configSkillSpAbEff.GetAllConfig())
        {
            foreach (string step in (ReadOnlySpan<string>)[row.Step1, row.Step2, row.Step3, row.Step4, row.Step5, row.Step6])
            {
                InitEff(row.Folder + step, 5);
            }
        }

        // Whatever else there is: who adds an effect need not list it anywhere.
        foreach (
            string path in Templates.Paths.Where(path => path.StartsWith("Effects/", StringComparison.Ordinal)).Except(missiles)
        )
        {
            InitEff(path, Spares);
        }
    }

    protected override void Created()
    {
        Object.SurvivesScenes = true;
        LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
    }

    protected override void Destroyed()
    {
        if (LoadingManager.IsInstanceValid())
        {
            LoadingManager.instance.LoadingSceneEnd -= LoadingSceneEnd;
        }
    }

    protected override void Step() => StepTimes();

    /// <summary>The textures take a while the first time; they are generated in the background during loading.</summary>
    [LoadingStep(typeof(FirstLoading), 1, Order = 2)]
    private static void PrepareTexturesAtLoading()
    {
        if (!Run.Current.Settings.Headless)
        {
            Task.Run(ParticleAtlas.Texture.Prepare);
        }
    }

    [LoadingStep(typeof(BattleLoading), 1, Order = 2)]
    private static void InitAtLoading() => instance.InitAllResource();

    [LoadingStep(typeof(MapLoading), 1)]
    private static void CleanUpAtLoading() => instance.DeSpawnAllArrow();

    private void LoadingSceneEnd()
    {
        if (VSystem.instance?.curSceneID == SceneID.Map)
        {
            diczbGO.Clear();
        }
    }
}
