using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Art.Equipment;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies;

/// <summary>A kind that can be spawned.</summary>
/// <param name="Path">Its template.</param>
/// <param name="Bundle">The download that brings it; empty for those that come with the game.</param>
/// <param name="InAllModes">Endless and AR battles may ask for it at any time.</param>
public sealed record ZombieKind(ZombieModel Model, string Path, string Bundle = "", bool InAllModes = false)
{
    public string Name =>
        Model switch
        {
            ZombieModel.Homeless => "Drifter",
            ZombieModel.Machinist => "Stoker",
            ZombieModel.Policeman => "Constable",
            ZombieModel.Dog => "Hound",
            ZombieModel.Boomer => "Drowned",
            ZombieModel.Venom => "Bilge",
            ZombieModel.Chief => "Foreman",
            _ => Model.ToString(),
        };
}

/// <summary>Every kind that the game can show. A model that is not here cannot be spawned.</summary>
public static class ZombieKinds
{
    private const string Folder = "Prefab/Zombie/";

    public static IReadOnlyList<ZombieKind> All { get; } =
    [
        new(ZombieModel.Homeless, Folder + "MaleZombieHigh_NoMecanim", InAllModes: true),
        new(ZombieModel.Machinist, Folder + "MaleZombieMachinist_NoMecanim", InAllModes: true),
        new(ZombieModel.Venom, Folder + "MaleZombieVenom_NoMecanim", InAllModes: true),
        new(ZombieModel.Policeman, Folder + "ZombiePoliceman_NoMecanim", InAllModes: true),
        new(ZombieModel.Dog, Folder + "MaleZombieDog_NoMecanim", InAllModes: true),
        new(ZombieModel.Boomer, Folder + "Z_Bombmer", InAllModes: true),
        new(ZombieModel.Desmodus, Folder + "Z_Desmodus", InAllModes: true),
        new(ZombieModel.CrawlCeiling, Folder + "MaleZombieCrawl_NoMecanim"),
        new(ZombieModel.Toad, Folder + "Z_Toad", InAllModes: true),
        new(ZombieModel.Scientist, Folder + "Z_Scientist_NoMecanim", InAllModes: true),
        new(ZombieModel.Rocky, "MaleZombieBoss1_NoMecanim", "Slum_V1_zombies"),
        new(ZombieModel.Troll, "Z_Troll", "Zombie_boss_troll"),
        new(ZombieModel.Chief, Folder + "Zombie_Chief"),
        new(ZombieModel.Queen, Folder + "Zombie_Queen"),
        new(ZombieModel.Singer, "Z_Singer", "Harbour_zombies"),
        new(ZombieModel.Sailor, "Z_Sailor", "Harbour_zombies"),
        new(ZombieModel.GiantSnake, "Giant_Snake", "Railroad_zombies"),
        new(ZombieModel.Butcher, "Z_Boss_Butcher_NoMecanim", "EVR_TrainStation_001_zombies"),
    ];

    public static ZombieKind? Of(ZombieModel model)
    {
        foreach (ZombieKind kind in All)
        {
            if (kind.Model == model)
            {
                return kind;
            }
        }

        return null;
    }

    /// <summary>The bodies that a kind may live in; none for kinds with one face.</summary>
    public static WalkerKind? VariantsOf(ZombieModel model) =>
        model switch
        {
            ZombieModel.Homeless => WalkerKind.Homeless,
            ZombieModel.Machinist => WalkerKind.Machinist,
            ZombieModel.Policeman => WalkerKind.Policeman,
            _ => null,
        };

    private static void PrepareBody(ZombieModel model)
    {
        switch (model)
        {
            case ZombieModel.Dog:
                Hounds.Prepare();
                break;
            case ZombieModel.Boomer:
                Drowned.Prepare();
                break;
            case ZombieModel.Chief:
                Foremen.Prepare();
                break;
            case ZombieModel.Venom:
                Bilges.Prepare();
                break;
            default:
                if (VariantsOf(model) is { } people)
                {
                    Walkers.Prepare(people);
                }

                break;
        }
    }

    /// <summary>
    /// Makes the models, hats and shields of the coming battle. The first time on a device they are sculpted, which takes a
    /// while; the loading screen goes on meanwhile. Without a window nobody needs them.
    /// </summary>
    [LoadingStep(typeof(BattleLoading), 80, "Zombie models", Weight = 20)]
    private static IEnumerator<Wait>? PrepareModels()
    {
        if (Run.Current.Settings.Headless)
        {
            return null;
        }

        ZombieModel[] coming =
        [
            .. All.Select(kind => kind.Model).Where(model => Gameplay.instance.MaxZombieSpawnInBattle(model) > 0),
        ];
        return Loading.Beside(() =>
        {
            Array.ForEach(coming, PrepareBody);
            Hats.Prepare();
            ShieldDesign.Prepare();
        });
    }
}
