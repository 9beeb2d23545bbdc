/*
 * Fills a battle with opponents, slot by slot. For each slot a roll decides between a leaderboard
 * record, read by GRankingData, and a bot equipped by BotStrength. The player's pain point shifts
 * how many of the made bots may be stronger, and ApplyPainPoint passes on a new value after the
 * battle. The list of unused names lasts as long as this object and shrinks with every bot made.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Services;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>
/// Makes the opponents of a battle: a few from the leaderboard's records, the others from the rules. The worse the player
/// fared lately, the fewer of them are stronger than he is.
/// </summary>
public sealed class PvPBotManager
{
    private const int Draws = 10,
        LastTopRank = 10;
    /// <summary>
    /// In the same "country,name" form as the rules' entries, because MakeBot splits it too.
    /// </summary>
    private const string LastAlias = "US,DeruvoDadArez";

    private readonly PvPBotRules rules;

    /// <summary>No name comes twice before all have been used.</summary>
    private readonly List<string> aliases;

    /// <param name="bundle">Holds the rules. Without them no bots are made.</param>
    public PvPBotManager(AssetBundle? bundle)
    {
        rules = PvPBotRules.Of(bundle);
        aliases =
        [
            .. rules.botAlias.SelectMany(text =>
                text.Replace("\"", "", StringComparison.Ordinal).Split(';', StringSplitOptions.RemoveEmptyEntries)
            ),
        ];
    }

    private static VSystem Game => VSystem.instance;

    private static Leaderboard Board => Game.PvpServer.Leaderboard;

    /// <summary>Records of players near the own rank; none while the player is unranked.</summary>
    private static List<GRankingData> Rivals =>
        Board.RankingData_User?.Rank switch
        {
            null or < 1 => [],
            <= LastTopRank => Board.RankingData_Top,
            _ => Board.RankingData_Group,
        };

    /// <summary>Nothing when the rules have not arrived.</summary>
    public List<PvPBot>? GenerateBotsForBattle(int playerLevelPvP)
    {
        if (rules is not { botStronger: { } stronger, botWeaker: { } weaker })
        {
            return null;
        }

        int strongerLeft = GetNumberStrongerBot(),
            real = 0;
        // Starts with the player's own name, so he does not meet his own record.
        HashSet<string> used = [Game.userData.aliasName];
        List<PvPBot> bots = [];
        while (bots.Count < rules.numBotPerBattle)
        {
            if (IsFakeBot(real))
            {
                // Only bots made here use up the stronger count, so those come first among them; a
                // real rival leaves it untouched.
                bots.Add(MakeBot(strongerLeft-- > 0 ? stronger : weaker, playerLevelPvP));
            }
            else if (FindRival(used) is { } rival)
            {
                bots.Add(rival);
                real++;
            }
            else
            {
                // A failed search for a rival always gives a weaker bot and does not count as
                // real.
                bots.Add(MakeBot(weaker, playerLevelPvP));
            }
        }

        TrackingManager.Mission.pvpEnemyGearPointAvg = (float)bots.Average(bot => bot.GetGearPoint());
        TrackingManager.Mission.pvpEnemyWeaponStrengthAvg = bots.Average(bot => bot.GetGunStrength());
        return bots;
    }

    /// <summary>After a battle, with the player's place in it.</summary>
    public void ApplyPainPoint(int battleRank)
    {
        // Place 0 is ignored, so a table of 5 entries serves places 1 to 4.
        if (battleRank >= 1 && battleRank < rules.painPointDefine.Count)
        {
            Game.UpdatePvPPainPoint(rules.painPointDefine[battleRank]);
        }
    }

    private int GetNumberStrongerBot()
    {
        // A roll of 40 with a pain point of 15 measures 55, and the first rule whose range holds
        // 55 gives the count. If none does, half the bots are stronger, rounded down: 2 of 5.
        int measure = Rng.Range(1, 101) + Game.userData.pvpPainPoint;
        return rules.botStrongerGenRules.FirstOrDefault(rule => rule.min <= measure && measure < rule.max)?.value
            ?? rules.numBotPerBattle / 2;
    }

    /// <summary>
    /// The check for an empty list also protects FindRival, which draws an index from it.
    /// </summary>
    private bool IsFakeBot(int realBotCounter) =>
        Rng.Range(0, 100) < rules.fakeBot_Percent || realBotCounter >= rules.maxRealBot || Rivals.Count == 0;

    private PvPBot MakeBot(BotStrength strength, int playerLevelPvP)
    {
        // Splits at the first comma only, so a name may hold commas itself. Without a comma the
        // whole text serves as both name and country.
        string[] alias = RandomBotAlias().Split(',', 2);
        var bot = new PvPBot(alias[^1], alias[0]);
        (GunLiteInfo rifle, GunLiteInfo shotgun) = strength.GetGuns();
        bot.SetGunInfos(rifle.picName, rifle.level, shotgun.picName, shotgun.level);
        bot.SetBoostAndSkillInfos(strength.GetNumOfAidKits(), strength.GetNumOfGrenades(), DrawSkill());
        bot.SetGearInfos(strength.GetGears(playerLevelPvP, GetGearIdx(playerLevelPvP), GetLevelReset()));
        return bot;
    }

    /// <summary>Another player's record that is not in this battle yet.</summary>
    private PvPBot? FindRival(HashSet<string> used)
    {
        List<GRankingData> rivals = Rivals;
        for (int draw = 0; draw < Draws; draw++)
        {
            GRankingData rival = rivals[Rng.Range(0, rivals.Count)];
            // Add refuses a name already met, and another draw follows. A new name stays used even
            // if its record proves damaged; the search then ends with null.
            if (used.Add(rival.PlayerName))
            {
                return rival.GetPvPBot(DrawSkill());
            }
        }

        return null;
    }

    private BotSkill DrawSkill() =>
        new(rules.accuracy.Draw(), rules.targetTime.Draw(), rules.delayTime.Draw(), rules.percent_avoid_continuous_run_state);

    private string RandomBotAlias()
    {
        if (aliases.Count == 0)
        {
            return LastAlias;
        }

        int drawn = Rng.Range(0, aliases.Count);
        string alias = aliases[drawn];
        aliases.RemoveAt(drawn);
        return alias;
    }

    /// <summary>
    /// The map is a flat list of pairs, starting level then set, in rising order. With 1, 0, 11, 1,
    /// 21, 2 a player of level 15 gets set 1; below the first start it is set 0.
    /// </summary>
    private int GetGearIdx(int playerLevelPvP) =>
        rules.gearMaps.Chunk(2).LastOrDefault(pair => pair[0] <= playerLevelPvP)?[1] ?? 0;

    /// <summary>
    /// Taken from the first two starting levels: 1 and 11 give 9. With fewer than two pairs it is
    /// 1, and since any level modulo 1 is 0, GetGears then works from level 0.
    /// </summary>
    private int GetLevelReset() => rules.gearMaps is [var first, _, var second, _, ..] ? second - first - 1 : 1;
}
