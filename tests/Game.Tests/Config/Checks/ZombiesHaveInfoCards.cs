using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Config;

/// <summary>The previewer has a name and a description for every zombie, in whatever it wears.</summary>
public sealed class ZombiesHaveInfoCards : ContentCheck
{
    public override IEnumerable<string> Faults() => Rows(Tables.configZombieRegion, row =>
        {
            string key = $"{row.zombieType}{Math.Sign(row.hatId)}{Math.Sign(row.shieldId)}";
            return Tables.configInfoZB.GetConfigByKeyFind(key) is { } card
                ? Text(card.IdString) ?? Text(VSystem.ZombieNameId(row.zombieType))
                : $"there is no info card {key}";
        });
}
