using SableFen.Game.Battle.Places;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Battle;

/// <summary>Every place that has a plan, as the cases of a theory.</summary>
public sealed class BuiltPlaces : TheoryData<SceneID>
{
    public BuiltPlaces() => AddRange([.. All]);

    public static IEnumerable<SceneID> All => Enum.GetValues<SceneID>().Where(scene => BattlePlace.PlanOf((int)scene) != null);
}
