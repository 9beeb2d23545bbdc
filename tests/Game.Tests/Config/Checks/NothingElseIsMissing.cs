/*
 * Compares what is absent from the tables, models, scenes and sounds with the lines of a text
 * file, in both directions. Missing gathers the absent things as lines of a kind and a name, and
 * Faults reports those not listed, those listed but present, and lines out of order. The two sides
 * meet as plain text, so the wording in Missing must match the file's.
 */
using SableFen.Art.Sound;
using SableFen.Art.Weapons;
using SableFen.Balance;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Config;

/// <summary>
/// Whatever the game can ask for exists, or stands in not-built-yet.txt; and whatever stands there is still missing.
/// The other checks may therefore pass over what is absent.
/// </summary>
public sealed class NothingElseIsMissing : ContentCheck
{
    private const string ListPath = "tests/Game.Tests/not-built-yet.txt";

    /// <summary>Tables that the game loads by path, without an accessor.</summary>
    private static readonly string[] unregistered =
    [
        "Config/ConfigCurrency",
        "Config/Recommend/EventPack/Form2ConfigSpecialOffer",
        "Config/Recommend/EventPack/Form2ConfigSpecialOfferPacks",
        "Config/Recommend/EventPack/Form2ConfigSpecialOfferPacksItems",
    ];

    public override IEnumerable<string> Faults()
    {
        // Empty lines and those that begin with # are left out; the others are taken as they
        // stand, so a trailing space makes a different entry.
        string[] listed =
        [
            .. File.ReadLines(Path.Combine(RepoPaths.Root, ListPath)).Where(line => line is not ("" or ['#', ..])),
        ];
        // Held in an array because it is compared twice, and building it looks up every table,
        // model and scene.
        string[] missing = [.. Missing()];
        // Except works on sets, so a name missing twice is reported once. The order test is
        // ordinal and strict: a line repeated directly after itself compares as 0 and counts as
        // out of order.
        return
        [
            .. missing.Except(listed).Select(thing => $"missing: {thing}"),
            .. listed.Except(missing).Select(thing => $"{ListPath}: no longer missing, delete the line: {thing}"),
            .. listed
                .Zip(listed.Skip(1))
                .Where(pair => string.CompareOrdinal(pair.First, pair.Second) >= 0)
                .Select(pair => $"{ListPath}: out of order: {pair.Second}"),
        ];
    }

    private static IEnumerable<string> Missing() =>
        [
            .. TablePaths().Where(path => !HasRows(path)).Select(path => $"table {path}"),
            .. Tables
                .configItem.Select(gun => gun.prefabName)
                .Except(Guns.All.Select(gun => gun.Name))
                .Select(name => $"gun {name}"),
            .. ZombieKinds.All.Where(kind => !Templates.Has(kind.Path)).Select(kind => $"zombie {kind.Name}"),
            .. Tables
                .configPosition.Where(place => !Scenes.Has(place.idScene))
                .Select(place => $"place {(SceneID)place.idScene}"),
            .. Tables.configVictim.Where(victim => !Templates.Has(victim.Path)).Select(victim => $"victim {victim.Path}"),
            .. Tables.configEff.Where(row => !Exists(row)).Select(row => $"effect {row.path}"),
        ];

    /// <summary>
    /// Joins three origins of paths: registered sources, the three files of each animation set, and
    /// those loaded by path alone.
    /// </summary>
    private static IEnumerable<string> TablePaths() =>
        [
            .. TableSource.All.Values.SelectMany(source => source.Files).Select(file => file.Path),
            .. AnimConst.animCof.SelectMany(set => new[] { set.animMapFilename, set.animStateFilename, set.animTransFilename }),
            .. unregistered,
        ];

    /// <summary>A bare header is a missing table too.</summary>
    private static bool HasRows(string path) => Resources.Text(path)?.Trim().Contains('\n') == true;

    /// <summary>
    /// Sounds are looked for in the sound library, every other type of effect among the templates.
    /// </summary>
    private static bool Exists(EffConfig row) =>
        row.type == "sound" ? SoundLibrary.Find(row.path) != null : Templates.Has(row.path);
}
