/*
 * Spoils one cell of a shipped table at a time and expects the matching content check to report
 * exactly that. Each case gives a check, a file, a column, the bad value and a piece of the
 * message. Is_named changes the cell in a copy of the file, puts the copy in front of the game's
 * own through Write and then runs the check. As the rest of the content stays as shipped, it must
 * pass the check by itself, or more than one line would come back.
 */
using SableFen.Engine;

namespace SableFen.Game.Tests.Config;

/// <summary>One wrong cell in the first row of a table of the game: the check of the content names its file, its line and the fault.</summary>
public sealed class WrongCellTests : GameTables
{
    /// <summary>
    /// The number at the end is part of the file's name. It has to be the file that the game reads,
    /// or the spoiled copy would go unnoticed and the check would find nothing.
    /// </summary>
    private const string Waves = "Config/Regions/ConfigMissionRegion_5.13",
        Missions = "Config/Regions/configregionmission_5_11",
        Battles = "Config/Regions/ConfigBattleRegion_5.13",
        Guns = "Config/AllItem/ConfigWeapon_5.3",
        GunNumbers = "Config/AllItem/ConfigUpgradeWeapon_5.15",
        Parts = "Config/AllItem/ConfigWeaponPart_5.15";

    /// <summary>
    /// In the last case the cell is spoiled in Parts but the fault is told of the gun in Guns,
    /// hence the extra argument. The line number still comes from the spoiled file, so the first
    /// data rows of both must stand on the same line.
    /// </summary>
    [Theory]
    [InlineData(
        nameof(AnimationsNameWhatExists),
        "Config/Animation/Walk_Animations",
        "fileName",
        "Spoon",
        "there is no clip Spoon"
    )]
    [InlineData(nameof(AnimationsNameWhatExists), "Config/Animation/Walk_States", "animID", "999", "there is no clip in row 999")]
    [InlineData(
        nameof(AnimationsNameWhatExists),
        "Config/Animation/Crawl_Transitions",
        "destStateID",
        "999",
        "there is no state 999"
    )]
    [InlineData(
        nameof(AnimationsNameWhatExists),
        "Config/Animation/Crawl_Transitions",
        "condition",
        "int<Spoon>==<1>",
        "there is no variable Spoon"
    )]
    [InlineData(nameof(WavesBringKnownZombies), Waves, "IDZombie", "9999", "there is no zombie 9999")]
    [InlineData(nameof(WavesBringKnownZombies), Waves, "maxZombies", "0", "the wave allows no zombies at all")]
    [InlineData(nameof(WavesComeFromSomewhere), Waves, "Position", "99", "no place has an area 99")]
    [InlineData(nameof(WavesFollowEachOther), "Config/Map/ConfigMission", "Wave", "2", "wave 2 of mission 2021 follows wave 0")]
    [InlineData(nameof(RegionMissionsHaveTheirBattle), Missions, "BattleId", "9999", "there is no battle 9999")]
    [InlineData(nameof(RegionMissionsHaveTheirBattle), Missions, "DesId", "7777", "there is no text 7777")]
    [InlineData(nameof(BattlesStandOnAStandPoint), Battles, "idPosition", "250", "there is no position 250")]
    [InlineData(nameof(BattlesStandOnAStandPoint), Battles, "PlayerPos", "9", "has no stand point 9")]
    [InlineData(nameof(BattlesHaveWavesAndAGoal), Battles, "missionID", "9999", "mission 9999 has no waves")]
    [InlineData(nameof(GunsCanShoot), GunNumbers, "maxClip", "0", "no bullet goes into gun 2")]
    [InlineData(nameof(GunsCanBeHeld), Guns, "prefabName", "Spoon", "has no model Spoon")]
    [InlineData(nameof(GunsAreComplete), Guns, "animName", "Spoon", "there is no animation Spoon")]
    [InlineData(nameof(GunsAreComplete), Parts, "level", "7", "part 0 has the levels 2 3 4 5 7", Guns)]
    public void Is_named(string check, string file, string column, string value, string fault, string? told = null)
    {
        // The final line break goes first, or the split would add an empty row at the end; Write
        // puts it back.
        string[] lines = Resources.Text(file)!.TrimEnd('\n').Split('\n');
        int row = Array.FindIndex(lines, 1, text => !text.StartsWith("//", StringComparison.Ordinal));
        string[] cells = lines[row].Split('\t');
        // A column that the header does not have gives index -1 and throws, so a misspelt case
        // fails instead of passing.
        cells[Array.IndexOf(lines[0].Split('\t'), column)] = value;
        lines[row] = string.Join('\t', cells);
        // Write wants the name without folders. GetFileName leaves an ending like _5.13 alone.
        Write(Path.GetFileName(file), lines);
        // Exactly one fault may come back: none means that the check is blind to the cell, and
        // more that the change upset something else.
        string line = Assert.Single(ContentCheck.All[check]().Faults());
        Assert.Contains($"{told ?? file}.txt, line {row + 1}", line, StringComparison.OrdinalIgnoreCase);
        Assert.Contains(fault, line, StringComparison.Ordinal);
    }
}
