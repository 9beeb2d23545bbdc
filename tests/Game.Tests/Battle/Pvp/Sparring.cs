/*
 * Builds bots with a fixed outfit of two guns and a full row of gear. Bot takes its strength from
 * the caller and suits tests that need known opponents; Rival starts from such a bot and replaces
 * its skill and grenades with values drawn from the season's rules, so its result depends on the
 * state of Rng.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Seasons.Pvp;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>Opponents for matches that a test starts.</summary>
public static class Sparring
{
    /// <summary>
    /// Gear ids run on from set to set in steps of this size.
    /// </summary>
    private const int GearsOfSet = 7;

    /// <summary>
    /// Read at the first Rival, so tests that only use Bot do not touch the rules.
    /// </summary>
    private static readonly Lazy<JsonNode> rules = new(() =>
        JsonNode.Parse(File.ReadAllText(Resources.FileOf("Server/Bundles/FirstBundle/pvpbots", ".json")))!
    );

    /// <summary>With the skills and grenades that the season's rules give.</summary>
    public static PvPBot Rival(string name)
    {
        PvPBot bot = Bot(name);
        JsonNode strength = rules.Value[Rng.Range(0, 2) == 0 ? "bot_weaker" : "bot_stronger"]!;
        // The percents of all grenade rules are added and one roll is held against the sum: with
        // 30 in total, rolls of 0 to 29 give a grenade.
        bool throws = Rng.Range(0, 100) < strength["grenade"]!.AsArray().Sum(rule => (int)rule!["percent"]!);
        bot.SetBoostAndSkillInfos(1, throws ? 1 : 0, new BotSkill(Draw("accuracy"), Draw("target_time"), Draw("delay_time"), 50));
        return bot;
    }

    /// <param name="accuracy">Spread in metres at the start of a burst: the smaller, the better.</param>
    public static PvPBot Bot(
        string name,
        float accuracy = 1f,
        float pause = 1f,
        int kits = 1,
        int grenades = 1,
        int gear = 1,
        int set = 0
    )
    {
        var bot = new PvPBot(name, "GB");
        bot.SetGunInfos("MP5", 1, "M3S90", 1);
        bot.SetBoostAndSkillInfos(kits, grenades, new BotSkill(accuracy, pause, pause, 50));
        // Total - 1 types, counted from Head, all at the same gear level. In set 0 the id equals
        // the type; type 3 of set 1 gets 7 + 3 = 10.
        bot.SetGearInfos(
            Enumerable
                .Range((int)GearType.Head, (int)GearType.Total - 1)
                .ToDictionary(type => (GearType)type, type => new PvPGearInfo((GearsOfSet * set) + type, gear))
        );
        return bot;
    }

    /// <summary>
    /// A range is text such as "0.5-1.5", giving a draw between 0.5 and 1.5. The hyphen divides the
    /// ends, so neither may be negative, and the invariant culture keeps the point a decimal point
    /// on every machine.
    /// </summary>
    private static float Draw(string range)
    {
        float[] ends =
        [
            .. ((string)rules.Value[range]!).Split('-').Select(end => float.Parse(end, CultureInfo.InvariantCulture)),
        ];
        return Rng.Range(ends[0], ends[1]);
    }
}
