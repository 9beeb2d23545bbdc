/*
 * Projects the vertices of the hands and the held gun through the camera that draws them, so that
 * tests can measure what they cover. Drawn needs a player whose gun model is loaded.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Battle;

/// <summary>What the player's hands and gun cover of the view, as they are drawn.</summary>
internal static class HeldGun
{
    /// <summary>Every vertex, in the window's units.</summary>
    public static Vector2[] Drawn()
    {
        GunController gun = VSystem.instance.player!.gun;
        Camera eye = gun.HandsCamera;
        // What is not beyond the near plane is dropped, as it is not drawn. The middle of the view
        // becomes zero: in a window 1280 wide, a viewport X of 1 gives 640.
        return
        [
            .. Points(gun.handModel)
                .Concat(Points(gun.gunLoader!.gunModel!))
                .Select(eye.ToViewport)
                .Where(seen => seen.Z > eye.Near)
                .Select(seen => (new Vector2(seen.X, seen.Y) - new Vector2(0.5f)) * Display.Size),
        ];
    }

    private static IEnumerable<Vector3> Points(SceneObject thing) =>
        thing
            .GetAllBelow<SkinnedRenderer>()
            .Where(part => part.Mesh != null)
            .SelectMany(part =>
            {
                Matrix4x4[] bones = part.Bones;
                // Bones place a vertex relative to the armature's object, if the part has one.
                SceneObject root = part.Armature?.Object ?? part.Object;
                return part.Mesh!.Data.Vertices.Select(vertex => root.ToWorldPoint(Skinned(vertex, bones)));
            })
            .Concat(
                thing
                    .GetAllBelow<MeshRenderer>()
                    .Where(part => part.Mesh != null)
                    .SelectMany(part => part.Mesh!.Data.Vertices.Select(vertex => part.Object.ToWorldPoint(vertex.Position)))
            );

    /// <summary>By its heaviest bone, which is near enough.</summary>
    private static Vector3 Skinned(Vertex vertex, Matrix4x4[] bones) =>
        bones.Length == 0 ? vertex.Position : Vector3.Transform(vertex.Position, bones[vertex.Bones.X]);
}
