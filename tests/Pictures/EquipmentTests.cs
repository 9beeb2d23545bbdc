using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Equipment;
using SableFen.Art.Motion;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Pictures;

/// <summary>Hats on heads and shields in hands, from near.</summary>
public sealed class EquipmentTests
{
    [PictureFact]
    public void Hats() => Studio.Shot("hats", () =>
    {
        StudioLight.Build(1.9f, 1.68f).FieldOfView = 32f;
        HatDesign[] hats = [.. Art.Equipment.Hats.Souwesters, .. Art.Equipment.Hats.Stokers, .. Art.Equipment.Hats.Constables];
        for (int i = 0; i < hats.Length; i++)
        {
            WalkerKind kind = i < 3 ? WalkerKind.Homeless : i < 5 ? WalkerKind.Machinist : WalkerKind.Policeman;
            Armature body = Stand(kind, i % 3, new Vector3((i - (hats.Length - 1) * 0.5f) * 0.33f, 0, (i % 2) * 0.12f), 180 + (i % 2 == 0 ? 38 : -14), "Idle");
            Put(body, Bip.Head, hats[i].Mesh, Quaternion.Conjugate(HumanSkeleton.Shared[Bip.Head].Turn));
        }
    });

    [PictureFact]
    public void Shields() => Studio.Shot("shields", () =>
    {
        StudioLight.Build(2.6f, 0.6f);
        ShieldDesign[] shields = [ShieldDesign.Riot, ShieldDesign.HatchCover];
        for (int i = 0; i < 4; i++)
        {
            var shield = new SceneObject("Shield") { LocalPosition = new Vector3((i - 1.5f) * 0.75f, 0.7f, 0), LocalAngles = new Vector3(0, i < 2 ? 165 : 25, 0) };
            shield.Add<MeshDrawer>(drawer => (drawer.Mesh, drawer.Material) = (shields[i % 2].Mesh, Patterns.Painted(3.2f).With("cloth", Color.White)));
        }
    });

    private static Armature Stand(WalkerKind kind, int look, Vector3 place, float yaw, string clip)
    {
        var zombie = new SceneObject("Zombie") { LocalPosition = place, LocalAngles = new Vector3(0, yaw, 0) };
        Armature armature = zombie.Add<Armature>(added => added.Skeleton = HumanSkeleton.Shared);
        Walkers.Of(kind)[look].Wear(zombie.Add<SkinnedDrawer>(), armature);
        return armature;
    }

    private static void Put(Armature body, string bone, Mesh mesh, Quaternion turn)
    {
        var piece = new SceneObject("Piece", body.ObjectOn(bone)) { LocalRotation = turn };
        piece.Add<MeshDrawer>(drawer => (drawer.Mesh, drawer.Material) = (mesh, Patterns.Painted(3.2f).With("cloth", Color.White)));
    }
}
