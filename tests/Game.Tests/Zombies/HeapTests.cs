using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Zombies;

/// <summary>The living go round the dead: if bodies fell another way each time, no battle could be repeated by its seed.</summary>
public sealed class HeapTests
{
    /// <summary>What else the scene holds changes the order in which the solver lists contacts, as each start of the program does.</summary>
    [Fact]
    public void Those_who_fall_on_one_another_do_so_the_same_way_every_time()
    {
        Vector3[] first = Heap(others: 0);
        Assert.All([1, 2, 3], others => Assert.Equal(first, Heap(others)));
    }

    private static Vector3[] Heap(int others)
    {
        using var run = new Run();
        GlobalLayers.SetLayerCollisions();
        for (int i = 0; i < others; i++)
        {
            new SceneObject("Box")
            {
                LocalPosition = new Vector3(20 + i * 3, 0, 0),
                Layer = GlobalLayers.Ground,
            }.Add<BoxCollider>();
        }

        DummyZombie.AddGround();
        var heap = new List<Armature>();
        for (int i = 0; i < 8; i++)
        {
            DummyZombie corpse = DummyZombie.Create(new Vector3(i % 3 * 0.3f, 0, i / 3 * 0.4f), clip: "MoveWalk");
            new ZombieRagdoll(corpse, RagdollBoneType.HumanBone).CreateRagdoll();
            heap.Add(corpse.Armature);
            run.StepFor(0.7f);
        }

        return [.. heap.Select(body => body[Bip.Head].Position)];
    }
}
