using SableFen.Game.Config;
using SableFen.Game.Seasons.Pvp;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>Opponents for matches that a test starts.</summary>
public static class Sparring
{
    private const int GearsOfSet = 7;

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
        bot.SetGearInfos(
            Enumerable
                .Range((int)GearType.Head, (int)GearType.Total - 1)
                .ToDictionary(type => (GearType)type, type => new PvPGearInfo((GearsOfSet * set) + type, gear))
        );
        return bot;
    }
}
