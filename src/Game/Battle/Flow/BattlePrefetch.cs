using SableFen.Art.Effects;
using SableFen.Art.Equipment;
using SableFen.Art.Motion;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// Makes the art of the battle that will most likely come next while logos, menu and map are shown. On a first start that
/// is most of what its loading would otherwise wait for.
/// </summary>
public static class BattlePrefetch
{
    private static ConfigManager Tables => ConfigManager.instance;

    /// <summary>The next main mission of the furthest region.</summary>
    public static void ForNextMission()
    {
        int region = VSystem.instance.userData.furthestRegion;
        int next = Math.Max(1, RegionManager.GetCurProgress(region, RegionMissionType.Main));
        ForBattle(
            Tables
                .configRegionMission.GetConfigByRegion(region, RegionMissionType.Main)
                .Find(row => row.MissionId == next)
                ?.BattleId
                ?? 0
        );
    }

    public static void ForBattle(int battleId)
    {
        if (!Run.Current.Settings.Headless)
        {
            Prefetcher.Request(Jobs(Tables.configBattleRegion(RegionMissionType.Main).GetConfigByID(battleId)));
        }
    }

    /// <summary>In the order in which the loadings ask for them; the locker's guns come last.</summary>
    public static IEnumerable<(string Name, Action Work)> Jobs(BattleConfig? battle)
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

        foreach (ZombieKind kind in KindsIn(battle))
        {
            yield return (kind.Name, kind.PrepareArt ?? (() => { }));
        }

        yield return ("hats", Hats.Prepare);
        yield return ("shields", ShieldDesign.Prepare);
        yield return ("particles", ParticleAtlas.Texture.Prepare);
        foreach (string path in TemplatesOfEveryBattle())
        {
            yield return (path, () => Templates.Prepare(path));
        }

        int[] equipped = [.. VSystem.instance.userData.equipedItems.Values];
        foreach (ItemConfig row in Tables.configItem.records.OrderBy(row => !equipped.Contains(row.idItem)))
        {
            GunDesign gun = Guns.Named(row.animName);
            yield return (gun.Name, Guns.MeshOf(gun).Prepare);
            yield return ($"{gun.Name} gloves", Guns.GlovesFor(gun).Prepare);
        }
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

    private static IEnumerable<string> TemplatesOfEveryBattle() =>
        ["Prefab/Player/Player", .. Tables.configVictim.records.Select(victim => victim.Path)];
}
