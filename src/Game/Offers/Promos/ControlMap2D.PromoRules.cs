using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Campaign;

/// <summary>Which step of the starter promo is next, by the rule table of the players who have paid or of those who have not.</summary>
public sealed partial class ControlMap2D
{
    private static List<ConfigPromoRuleRecord> PromoRules => ConfigManager.instance.configPromoRule.records;

    /// <summary>-1 for none.</summary>
    public static int CheckNextPromo() => Game.recommendSystemType == RecommendSytem.TYPE1 ? NextInChain() : NextByGunAndRank();

    /// <summary>The rules link each step to the next. Steps that the player has no use for count as bought.</summary>
    private static int NextInChain()
    {
        HashSet<int> passed = [];
        int promo = Player.curPromo;
        while (passed.Add(promo) && PromoRules.Find(rule => rule.promoID == promo) is { } rule)
        {
            int next = Game.IsBoughtAnyPackInPromoType(promo, TYPE.STARTER) ? rule.nextID_Bought : rule.nextID_Ignored;
            if (next == -1 || HasPacks(next))
            {
                return next;
            }

            Game.SetBoughtAllPackInPromoType(next, TYPE.STARTER);
            promo = next;
        }

        return -1;
    }

    /// <summary>The last rule that fits the player's gun or rank, and has something left to sell. The first rule only names the system.</summary>
    private static int NextByGunAndRank()
    {
        int strongest = PositionOf(Game.GetStrongestGunIdInStock(GUNID.Sniper_AWM, GUNID.Crossbow_001));
        return PromoRules
            .Skip(1)
            .Reverse()
            .Where(rule => FitsGun(rule, strongest) || (rule.rankMin <= Game.level && Game.level <= rule.rankMax))
            .SelectMany(rule => new[] { (int)rule.promoID }.Concat(Successors(rule)))
            .Where(HasPacks)
            .DefaultIfEmpty(-1)
            .First();

        static IEnumerable<int> Successors(ConfigPromoRuleRecord rule) =>
            new[] { rule.nextID_Bought, rule.nextID_Ignored }.Where(promo => promo >= 1);
    }

    private static bool FitsGun(ConfigPromoRuleRecord rule, int strongest)
    {
        int[] least = PositionsOf(rule.gunPicMin),
            most = PositionsOf(rule.gunPicMax);
        return least.Length + most.Length > 0
            && (least.Length == 0 || least.Min() <= strongest)
            && (most.Length == 0 || most.Max() >= strongest);
    }

    private static int[] PositionsOf(string guns) =>
        [.. guns.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(gun => PositionOf(Game.GetGunID(gun)))];

    /// <summary>A later row of the weapon table is a stronger gun.</summary>
    private static int PositionOf(int gun) => GunInfos.mapGunIds.ToList().IndexOf(gun);
}
