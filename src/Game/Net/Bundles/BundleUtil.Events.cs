/*
 * Puts the meshes and materials that a live event gives to zombies into dictionaries of VSystem,
 * keyed by equipment or zombie id. Three loading steps of a battle drive it, each behind its own
 * event flag or mission type, and each calls a public loader that skips ids already held.
 * Equipment meshes and event skins are then prepared at every such battle, while the boss
 * challenge's meshes are prepared only when they are first fetched.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;

namespace SableFen.Game.Net;

/// <summary>What a live event brings into battles.</summary>
public static partial class BundleUtil
{
    /// <summary>Fetches the looks of the event's items for zombies, each once.</summary>
    public static void LoadZombieEventEquipData()
    {
        VSystem game = VSystem.instance;
        LazyEventController live = game.lazyEventController;
        for (int i = 0; i < live.GetNumberOfZombieEquip(); i++)
        {
            // The order matters: the mesh is loaded only for a row that exists and an id that is
            // not held. A mesh that is not found leaves no entry, so the next call tries again.
            if (
                live.GetZombieEventEquipByIndex(i) is not { } item
                || game.zombieEventEquipMesh.ContainsKey(item.EquipId)
                || LoadMesh($"{EventFolder}/{item.MeshName}") is not { } mesh
            )
            {
                continue;
            }

            game.zombieEventEquipMesh[item.EquipId] = mesh;
            // A null material is stored both for an empty name and for one that is not found. As
            // the check above looks only at meshes, it is not looked up again while the mesh is
            // held.
            game.zombieEventEquipMaterial[item.EquipId] =
                item.MaterialName == "" ? null : LoadMaterial($"{EventFolder}/{item.MaterialName}", true, false);
        }
    }

    /// <summary>Fetches the looks of the boss challenge's zombies, each once.</summary>
    public static void LoadFrankensteinSkinData()
    {
        VSystem game = VSystem.instance;
        // Without a table the loop has nothing to do.
        foreach (ConfigLazyEventFrankensteinSkinRecord row in game.lazyEventController.configFrankensteinSkin?.records ?? [])
        {
            if (!game.frankensteinskindata.ContainsKey(row.ZombieId))
            {
                FrankensteinSkinData skin = new(
                    row.ZombieId,
                    Find(row.HeadMesh, LoadMesh),
                    Find(row.HeadMaterial, LoadSurface),
                    Find(row.SkinMaterial, LoadSurface),
                    Find(row.SkinMesh, LoadMesh)
                );
                skin.headmesh?.Prepare();
                skin.skinmesh?.Prepare();
                // Stored even when some parts came back null, so a missing part is not asked for
                // again while the entry stays.
                game.frankensteinskindata[row.ZombieId] = skin;
            }
        }

        // The first flag picks the live event's bundle, or the game's own resources when that
        // bundle is absent. With both flags false the name would be looked up among downloaded
        // skins instead.
        static Material? LoadSurface(string path) => LoadMaterial(path, true, false);

        // The table writes the word "null" for a part that a zombie does without.
        static T? Find<T>(string name, Func<string, T?> load)
            where T : class => name == "null" ? null : load($"{EventFolder}/{name}");
    }

    [LoadingStep(typeof(BattleLoading), 89, "Boss challenge")]
    private static void DressBoss()
    {
        if (VSystem.instance.missiontype == MissionType.Frankenstein)
        {
            LoadFrankensteinSkinData();
        }
    }

    /// <summary>Fetches the looks that the event gives to kinds of zombie, each once.</summary>
    public static void LoadZombieSkinData()
    {
        VSystem game = VSystem.instance;
        LazyEventController live = game.lazyEventController;
        for (int i = 0; i < live.GetNumberOfZombieSkin(); i++)
        {
            if (live.GetZombieEventSkinByIndex(i) is { } skin && !game.zombieEventSkinTexture.ContainsKey(skin.ZombieId))
            {
                // A skin that is not found is held as null, which also counts as present on the
                // next call.
                game.zombieEventSkinTexture[skin.ZombieId] = LoadMaterial($"{EventFolder}/{skin.SkinName}", true, false);
            }
        }
    }

    [LoadingStep(typeof(BattleLoading), 87, "Event equipment")]
    private static void DressZombies()
    {
        if (EventStatics.instance.EVENT_EQUIP_FOR_ZOMBIE)
        {
            LoadZombieEventEquipData();
            PrepareAll(VSystem.instance.zombieEventEquipMesh.Values);
        }
    }

    [LoadingStep(typeof(BattleLoading), 88, "Event skins")]
    private static void PaintZombies()
    {
        if (EventStatics.instance.EVENT_SKIN_FOR_ZOMBIE)
        {
            LoadZombieSkinData();
            PrepareAll(VSystem.instance.zombieEventSkinTexture.Values);
        }
    }

    /// <summary>Each time, since a battle without an event lets go of them.</summary>
    private static void PrepareAll(IEnumerable<object?> looks)
    {
        foreach (object? look in looks)
        {
            Assets.Prepare(look);
        }
    }
}
