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
            if (
                live.GetZombieEventEquipByIndex(i) is not { } item
                || game.zombieEventEquipMesh.ContainsKey(item.EquipId)
                || LoadMesh($"{EventFolder}/{item.MeshName}") is not { } mesh
            )
            {
                continue;
            }

            mesh.Prepare();
            game.zombieEventEquipMesh[item.EquipId] = mesh;
            game.zombieEventEquipMaterial[item.EquipId] =
                item.MaterialName == "" ? null : LoadMaterial($"{EventFolder}/{item.MaterialName}", true, false);
        }
    }

    [LoadingStep(typeof(BattleLoading), 87, "Event equipment")]
    private static void DressZombies()
    {
        if (EventStatics.instance.EVENT_EQUIP_FOR_ZOMBIE)
        {
            LoadZombieEventEquipData();
        }
    }
}
