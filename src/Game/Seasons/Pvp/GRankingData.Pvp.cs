/*
 * Turns the text in a leaderboard record into an opponent. The text is split at semicolons into
 * aid kits, grenades, two guns and one field for each gear type, where guns and gear are written
 * as name:level. Everything is checked before the bot is built, so a bad field gives null and
 * never a half-equipped bot; PvPBotManager then makes one from the rules instead.
 */
using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons.Pvp;

namespace SableFen.Game.Seasons;

/// <summary>A player's record as an opponent.</summary>
public sealed partial record GRankingData
{
    /// <summary>A bot carries no more, however many the player owns.</summary>
    private const int MostCarried = 5;

    /// <summary>Nothing when a field is empty or damaged, or names a gun or gear that this build does not know.</summary>
    public PvPBot? GetPvPBot(BotSkill skill)
    {
        ConfigManager tables = ConfigManager.instance;
        string[] fields = pvpData.Split(';');
        // A gear type's field stands at 3 plus its number, so the one for Legs is the last.
        if (
            fields.Length != 4 + (int)GearType.Legs
            || !int.TryParse(fields[0], out int aidkit)
            || !int.TryParse(fields[1], out int grenade)
            || Level(fields[2]) is not var (gun1, gun1Lv)
            || Level(fields[3]) is not var (gun2, gun2Lv)
            || tables.configItem.GetConfigByName(gun1) == null
            || tables.configItem.GetConfigByName(gun2) == null
        )
        {
            return null;
        }

        Dictionary<GearType, PvPGearInfo> gears = [];
        for (GearType type = GearType.Head; type < GearType.Total; type++)
        {
            // Level returns null unless the field is two parts with a whole number second, and
            // null fails the pattern. A known id in another type's field is refused as well.
            if (
                Level(fields[3 + (int)type]) is not var (name, level)
                || !int.TryParse(name, CultureInfo.InvariantCulture, out int id)
                || tables.configGear.GetConfigById(id)?.gearType != type
            )
            {
                return null;
            }

            gears[type] = new PvPGearInfo(id, Math.Max(1, level));
        }

        var bot = new PvPBot(PlayerName, CountryCode);
        // Numbers out of range are pulled in, not refused: 9 aid kits become 5.
        bot.SetBoostAndSkillInfos(Math.Clamp(aidkit, 0, MostCarried), Math.Clamp(grenade, 0, MostCarried), skill);
        bot.SetGunInfos(gun1, Math.Clamp(gun1Lv, 0, InfoGun.FullLevel), gun2, Math.Clamp(gun2Lv, 0, InfoGun.FullLevel));
        bot.SetGearInfos(gears);
        return bot;

        static (string Name, int Level)? Level(string field) =>
            field.Split(':') is [var name, var text] && int.TryParse(text, out int level) ? (name, level) : null;
    }
}
