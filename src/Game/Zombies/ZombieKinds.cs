using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Zombies;

/// <summary>Every kind that the game can show. A model that is not here cannot be spawned.</summary>
public static class ZombieKinds
{
    public static IReadOnlyList<ZombieKind> All { get; } =
    [
        DrifterKind.Kind,
        StokerKind.Kind,
        BilgeKind.Kind,
        ConstableKind.Kind,
        HoundKind.Kind,
        DrownedKind.Kind,
        BatKind.Kind,
        RafterKind.Kind,
        ToadKind.Kind,
        ApothecaryKind.Kind,
        QuarrymanKind.Kind,
        TrollKind.Kind,
        ForemanKind.Kind,
        QueenKind.Kind,
        ChoristerKind.Kind,
        StevedoreKind.Kind,
        EelKind.Kind,
        ButcherKind.Kind,
    ];

    private static readonly Dictionary<ZombieModel, ZombieKind> byModel = All.ToDictionary(kind => kind.Model);

    public static ZombieKind? Of(ZombieModel model) => byModel.GetValueOrDefault(model);

    /// <summary>
    /// Makes the models of the coming battle, with their hats and shields. The first time on a device they are sculpted, which takes a
    /// while; the loading screen goes on meanwhile. Without a window nobody needs them.
    /// </summary>
    [LoadingStep(typeof(BattleLoading), 80, "Zombie models", Weight = 15)]
    private static IEnumerator<Wait>? PrepareModels()
    {
        if (Run.Current.Settings.Headless)
        {
            return null;
        }

        ZombieKind[] coming = [.. All.Where(Gameplay.instance.MayBring)];
        int battle = VSystem.instance.userData.playBatleTime;
        return Loading.Beside(() => Array.ForEach(coming, kind => kind.Prepare(battle)));
    }
}
