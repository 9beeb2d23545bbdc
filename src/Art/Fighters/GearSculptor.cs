/*
 * Turns a list of gear pieces into one mesh with bones and a part for each slot. Build sculpts the
 * slots in parallel, joins them in enum order, adds the bones and mirrors the result. Within a
 * slot, BuildSlot meshes each piece, cuts away what later pieces hide and shades the rest, so the
 * order of the pieces matters.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>Sculpts a set of gear, worn by nobody but its own hands and face.</summary>
internal static class GearSculptor
{
    private const float CoveredDepth = 0.004f;

    public static MeshData Build(Look look, Func<GearFitting, IEnumerable<GearPiece>> pieces, float coarseness)
    {
        var fitting = new GearFitting(look);
        var painter = new FleshPainter(look, []);
        GearPiece[] all = [.. pieces(fitting)];
        SkinSlot[] slots = Enum.GetValues<SkinSlot>();
        var meshes = new MeshData[slots.Length];
        // Each task writes only its own element and joining starts after all are done, so the
        // order of parts does not depend on which slot finishes first. The painter is shared by
        // the threads.
        Parallel.For(0, slots.Length, i => meshes[i] = BuildSlot([.. all.Where(piece => piece.Slot == slots[i])], painter, coarseness));
        var figure = new MeshData();
        for (int i = 0; i < slots.Length; i++)
        {
            figure.Append(meshes[i], slots[i].ToString());
        }

        FigureBuilder.AddBones(figure, fitting.Tailor.Bones);
        return figure.Mirrored();
    }

    private static MeshData BuildSlot(GearPiece[] pieces, FleshPainter painter, float coarseness)
    {
        bool isHead = pieces is [{ Slot: SkinSlot.Head }, ..];
        var whole = new MeshData();
        for (int i = 0; i < pieces.Length; i++)
        {
            Layer layer = pieces[i].Layer;
            MeshData mesh = SurfaceNets.Build(layer.Sculpture, layer.Within ?? GearFitting.Whole, layer.Cell * coarseness, painter.PaintAt);
            foreach ((Shell shell, _) in layer.Shells)
            {
                mesh.Append(shell.Build(painter.PaintAt));
            }

            Func<Vector3, bool> keeps = pieces[i].Keeps ?? (_ => true);
            // A later piece with Keeps does not count as a cover, since it may itself be cut away
            // at that spot and leave a hole.
            IDistanceField[] covers = [.. pieces.Skip(i + 1).Where(later => later.Keeps == null).Select(later => later.Layer.Sculpture)];
            // A point 5 mm inside a cover goes, one 3 mm inside stays, so the sheets still overlap
            // at the edges.
            mesh = mesh.Without(p => !keeps(p) || Array.Exists(covers, cover => cover.Distance(p, out _) < -CoveredDepth));
            FigureBuilder.Occlude(mesh, covers);
            whole.Append(mesh);
        }

        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(whole.Vertices))
        {
            // Full occlusion beside a living nose looks like a bruise.
            byte open = vertex.Position.Y > 1.56f ? (byte)(120 + vertex.Tint.W * 135 / 255) : vertex.Tint.W;
            // Above that height 0 becomes 120, 100 becomes 172 and 255 stays. The height is read
            // before Fit moves the vertex.
            vertex.Tint = new Byte4(vertex.Tint.X, vertex.Tint.Y, vertex.Tint.Z, open);
            vertex.Position = isHead ? WardenFace.Fit(vertex.Position) : vertex.Position;
        }

        return whole;
    }
}
