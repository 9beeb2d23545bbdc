using SableFen.Art.Characters;
using SableFen.Art.Effects;
using SableFen.Art.Interface;
using SableFen.Art.Motion;
using SableFen.Art.Sound;
using SableFen.Art.Surfaces;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// Makes the art of the battle that will most likely come next while logos, menu and map are shown. On a first start that
/// is most of what its loading would otherwise wait for.
/// </summary>
public static class BattlePrefetch
{
    private static ConfigManager Tables => ConfigManager.instance;

    /// <summary>The town's map as a new player finds it.</summary>
    private static IPainting FirstChart =>
        Backdrops.Chart((RegionState[])[RegionState.Current, .. Enumerable.Repeat(RegionState.Locked, 5)]);

    private static bool HasFought => VSystem.instance.userData.playBatleTime > 0;

    /// <summary>In the first story the player fights with a gun that is lent to him.</summary>
    private static IEnumerable<GunDesign> GunsInHand =>
        (TutorialManager.instance.LentGun is { } lent ? [lent] : VSystem.instance.userData.equipedItems.Values.ToArray())
            .Select(id => Tables.configItem.GetConfigByID(id))
            .OfType<ItemConfig>()
            .Select(DesignOf);

    /// <summary>
    /// The art of the menus and of the battle that loads, the routes of all places, and all sounds. Published programs bring that of a
    /// new player's first battle along.
    /// </summary>
    public static IEnumerable<(string Name, Action Work)> AllSoFar() =>
        [
            ("start menu", Backdrops.Harbour.At(Screen.Width, Screen.Height).Prepare),
            ("loading screen", Backdrops.Street.At(Screen.Width, Screen.Height).Prepare),
            ("map", Backdrops.Region(1, isLocked: false).At(Screen.Width, Screen.Height).Prepare),
            (
                "chart",
                FirstChart.At((int)(Screen.Width * ChartView.TextureScale), (int)(Screen.Height * ChartView.TextureScale)).Prepare
            ),
            ("depot", Backdrops.Depot.At(Screen.Width, Screen.Height).Prepare),
            ("marks", MarkSprites.Prepare),
            ("event banner", EventPictures.Banner.Prepare),
            ("detail", Patterns.Detail.Prepare),
            ("grain", HardGrain.Texture.Prepare),
            .. Jobs(VSystem.instance.GetCurBattle()),
            ("people of the second battle", () => Walkers.Prepare(WalkerKind.Homeless, battle: 1)),
            ("people of the third battle", () => Walkers.Prepare(WalkerKind.Homeless, battle: 2)),
            ("routes", BattlePlace.PrepareRoutes),
            ("gloves", Guns.Gloves.Prepare),
            ("thrower's glove", Guns.ThrowingGlove(GloveStyle.Work, isOpen: false).Prepare),
            ("thrower's open glove", Guns.ThrowingGlove(GloveStyle.Work, isOpen: true).Prepare),
            .. SoundLibrary.Paths.Select(path => (path, (Action)(() => SoundLibrary.Store(path)))),
        ];

    /// <summary>The next main mission of the furthest region.</summary>
    public static void ForNextMission()
    {
        int region = VSystem.instance.userData.FurthestRegion;
        int next = Math.Max(1, RegionManager.GetCurProgress(region, RegionMissionType.Main));
        ForBattle(
            Tables
                .configRegionMission.GetConfigByRegion(region, RegionMissionType.Main)
                .Find(row => row.MissionId == next)
                ?.BattleId
                ?? 0
        );
    }

    /// <summary>The locker's guns come last, and not before the first battle: it opens later.</summary>
    public static void ForBattle(int battleId)
    {
        if (!Run.Current.Settings.Headless)
        {
            BattleConfig? battle = Tables.configBattleRegion(RegionMissionType.Main).GetConfigByID(battleId);
            Prefetcher.Request([
                .. Jobs(battle),
                .. (HasFought ? Tables.configItem.records : []).Select(DesignOf).Select(LockerJob),
            ]);
        }
    }

    /// <summary>In the order in which the loadings ask for them.</summary>
    private static IEnumerable<(string Name, Action Work)> Jobs(BattleConfig? battle)
    {
        yield return ("walker clips", WalkerClips.Prepare);
        if (
            battle != null
            && Tables.configPosition.GetConfigByID(battle.idPosition) is { } position
            && BundleUtil.LoadScene((SceneID)position.idScene, "") is { } scene
        )
        {
            yield return ($"scene {scene}", () => Scenes.Prepare(scene));
        }

        int fought = VSystem.instance.userData.playBatleTime;
        foreach (ZombieKind kind in KindsIn(battle))
        {
            yield return ($"{kind.Name} of battle {fought}", () => kind.Prepare(fought));
        }

        yield return ("particles", ParticleAtlas.Texture.Prepare);
        yield return ("grenade", Guns.Grenade.Prepare);
        foreach (string path in PeopleToSave())
        {
            yield return (path, () => Templates.Prepare(path));
        }

        foreach ((string, Action) job in GunsInHand.SelectMany(GunJobs))
        {
            yield return job;
        }
    }

    private static GunDesign DesignOf(ItemConfig item) => Guns.Named(item.animName);

    /// <summary>All guns together take hundreds of megabytes, and the locker shows one at a time.</summary>
    private static (string Name, Action Work) LockerJob(GunDesign gun) => ($"{gun.Name} on disk", () =>
        {
            Guns.MeshOf(gun).Store();
            Guns.GlovesFor(gun).Store();
        });

    private static IEnumerable<(string Name, Action Work)> GunJobs(GunDesign gun) =>
        [(gun.Name, Guns.MeshOf(gun).Prepare), ($"{gun.Name} gloves", Guns.GlovesFor(gun).Prepare)];

    /// <summary>Whoever waits for a battle does not wait for the locker's guns.</summary>
    [LoadingStep(typeof(BattleLoading), 1)]
    private static void ForThisBattleOnly()
    {
        Prefetcher.Cancel();
        Prefetcher.Request(Jobs(VSystem.instance.GetCurBattle()));
    }

    /// <summary>A battle needs the processor for itself.</summary>
    [LoadingStep(typeof(BattleLoading), 99, Order = 99)]
    private static void Stop() => Prefetcher.Cancel();

    private static IEnumerable<ZombieKind> KindsIn(BattleConfig? battle) =>
        (Tables.configMissionRegion.GetConfigByMission(battle?.missionID ?? 0) ?? [])
            .Select(row => Tables.configZombieRegion.GetZombieRecord(row.IDZombie))
            .Select(zombie => zombie == null ? null : ZombieKinds.Of((ZombieModel)zombie.zombieType))
            .OfType<ZombieKind>()
            .Distinct();

    /// <summary>Only Lucy is to be saved in the first battle.</summary>
    private static IEnumerable<string> PeopleToSave() =>
        HasFought ? Tables.configVictim.records.Select(victim => victim.Path) : ["Prefab/Victim/Lucy"];
}
