/*
 * Compares the names and descriptions of the zombie kinds in each language. Rows are first cut to
 * one per type, helmet and shield combination; then each text is given to the first type that uses
 * it, and a later use by another type is a fault.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Config;

/// <summary>No two kinds share a name, nor a description, except that of all who wear a helmet.</summary>
public sealed class NoKindsShareAName : ContentCheck
{
    public override IEnumerable<string> Faults()
    {
        ZombieRecord[] coming =
        [
            .. Tables.configZombie.records.DistinctBy(row => (row.zombieType, row.hatId != 0, row.shieldId != 0)),
        ];
        foreach (Country_Use_Lang language in Enum.GetValues<Country_Use_Lang>())
        {
            var owners = new Dictionary<string, int>();
            foreach (ZombieRecord row in coming)
            {
                string name = In(VSystem.ZombieNameId(row.zombieType)),
                    key = $"{row.zombieType}{Math.Sign(row.hatId)}{Math.Sign(row.shieldId)}";
                // The key joins type and two signs: type 7 with a shield only gives 701. Its row
                // in configInfoZB must exist.
                string[] own = row is { hatId: not 0, shieldId: 0 }
                    ? [name]
                    : [name, In(Tables.configInfoZB.GetConfigByKeyFind(key)!.IdString)];
                // TryAdd keeps the first owner, so variants of one type may share a text.
                foreach (string text in own.Where(text => !owners.TryAdd(text, row.zombieType) && owners[text] != row.zombieType))
                {
                    yield return $"{language}: kinds {owners[text]} and {row.zombieType} share \"{text}\"";
                }
            }

            string In(int text) => Tables.configResourceString.GetConfigByID(text)?.In(language) ?? $"{text}";
        }
    }
}
