/*
 * Looks up the tables, guns, zombies, limbs, places, victims and effects that the game's own
 * tables and lists name, and reports each one that is absent. Faults chains one query per sort of
 * thing, each built as the names asked for minus those that can be found. Table paths are gathered
 * first, since they come from several origins.
 */
using SableFen.Art.Sound;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Config;

/// <summary>Whatever the game can ask for exists. The other checks may therefore pass over what is absent.</summary>
public sealed class NothingIsMissing : ContentCheck
{
    /// <summary>Tables that the game loads by path, without an accessor.</summary>
    private static readonly string[] unregistered =
    [
        "Config/ConfigCurrency",
        "Config/Recommend/EventPack/Form2ConfigSpecialOffer",
        "Config/Recommend/EventPack/Form2ConfigSpecialOfferPacks",
        "Config/Recommend/EventPack/Form2ConfigSpecialOfferPacksItems",
    ];

    /// <summary>
    /// Guns are compared by name through Except, which also drops repeats, so a model used by two
    /// items is reported once. Limbs are asked for only from kinds with a LooseLimbs prefix: each
    /// part but End gives the path prefix, part, _Mesh_01.
    /// </summary>
    public override IEnumerable<string> Faults() =>
        [
            .. TablePaths().Where(path => !HasRows(path)).Select(path => $"no table {path}"),
            .. Tables
                .configItem.Select(gun => gun.prefabName)
                .Except(Guns.All.Select(gun => gun.Name))
                .Select(name => $"no gun {name}"),
            .. ZombieKinds.All.Where(kind => !Templates.Has(kind.Path)).Select(kind => $"no zombie {kind.Name}"),
            .. LooseLimbs().Where(path => !Templates.Has(path)).Select(path => $"no limb {path}"),
            .. Tables
                .configPosition.Where(place => !Scenes.Has(place.idScene))
                .Select(place => $"no place {(SceneID)place.idScene}"),
            .. Tables.configVictim.Where(victim => !Templates.Has(victim.Path)).Select(victim => $"no victim {victim.Path}"),
            .. Tables.configEff.Where(row => !Exists(row)).Select(row => $"no effect {row.path}"),
        ];

    /// <summary>Without one the game throws nothing, and says nothing.</summary>
    private static IEnumerable<string> LooseLimbs() =>
        from kind in ZombieKinds.All
        where kind.LooseLimbs != null
        from limb in Enum.GetValues<Zombie5Part>()
        where limb != Zombie5Part.End
        select $"{kind.LooseLimbs}{limb}_Mesh_01";

    /// <summary>
    /// An animation set may name AnimConfig.Empty in place of a file; such entries are dropped, or
    /// they would be reported as missing tables.
    /// </summary>
    private static IEnumerable<string> TablePaths() =>
        [
            .. TableSource.All.Values.SelectMany(source => source.Files).Select(file => file.Path),
            .. AnimConst
                .animCof.SelectMany(set => new[] { set.animMapFilename, set.animStateFilename, set.animTransFilename })
                .Where(path => path != AnimConfig.Empty),
            .. unregistered,
        ];

    /// <summary>A bare header is a missing table too.</summary>
    private static bool HasRows(string path) => Resources.Text(path)?.Trim().Contains('\n') == true;

    /// <summary>
    /// The row's type decides where to look: sound goes to the sound library, and everything else
    /// must be a template.
    /// </summary>
    private static bool Exists(EffConfig row) =>
        row.type == "sound" ? SoundLibrary.Find(row.path) != null : Templates.Has(row.path);
}
