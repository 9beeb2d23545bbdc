using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>Sculpts a look: one mesh whose parts, named after <see cref="BodyPart"/>, are closed, so that a lost limb simply is not drawn.</summary>
public static class FigureBuilder
{
    private const float CoveredDepth = 0.004f,
        ContactShadowReach = 0.022f;

    /// <summary>Of several people who share a body, this one's.</summary>
    public static PartChoice HeadOf(int number, int people)
    {
        const int First = (int)BodyPart.Head;
        return new PartChoice(First, First + number, ((1u << people) - 1) << First);
    }

    /// <param name="coarseness">1 for close figures; 2 gives a quarter of the vertices, for far ones.</param>
    /// <param name="sharers">Others with this body, whose heads come after all other parts.</param>
    public static MeshData Build(Look look, float coarseness, params Look[] sharers)
    {
        var bones = new SkinBones();
        var tailor = new Tailor(look, bones);
        bones.Stiff = [.. tailor.OpenFront];
        Func<BodyPart, MeshData> body = Sculptor(look, tailor, coarseness);
        (string Name, Func<MeshData> Make)[] parts =
        [
            .. Enum.GetValues<BodyPart>().Select(part => (part.ToString(), (Func<MeshData>)(() => body(part)))),
            .. sharers.Select(other => (other.Name, (Func<MeshData>)(() => Sculptor(other, new Tailor(other, bones), coarseness)(BodyPart.Head)))),
        ];
        var meshes = new MeshData[parts.Length];
        Parallel.For(0, parts.Length, i => meshes[i] = parts[i].Make());
        var figure = new MeshData();
        for (int i = 0; i < parts.Length; i++)
        {
            figure.Append(meshes[i], parts[i].Name);
        }

        AddBones(figure, bones);
        if (look.IsAlive)
        {
            foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(figure.Vertices))
            {
                // Full occlusion beside the nose looks like a bruise.
                byte open = vertex.Position.Y > 1.58f ? (byte)(160 + vertex.Tint.W * 95 / 255) : vertex.Tint.W;
                vertex.Tint = new Byte4(vertex.Tint.X, vertex.Tint.Y, vertex.Tint.Z, open);
                vertex.Position = LivingHead.Fit(vertex.Position);
            }
        }

        return figure.Mirrored();
    }

    private static Func<BodyPart, MeshData> Sculptor(Look look, Tailor tailor, float coarseness)
    {
        SkinBones bones = tailor.Bones;
        var painter = new FleshPainter(look, tailor.Stains, [.. tailor.Burns]);
        Layer[] layers = [.. look.IsAlive ? LivingSkin(tailor) : DeadSkin(tailor, look), .. look.Clothes.SelectMany(garment => garment(tailor))];
        return part =>
        {
            MeshData mesh = BuildPart(layers, part, bones, painter, coarseness);
            if (part == BodyPart.Head && !look.IsAlive && look.Face.Shape.IsClosed)
            {
                BareUpperLip(mesh);
            }

            if (!look.IsAlive)
            {
                LightArmpits(mesh, bones);
            }

            return mesh;
        };
    }

    /// <summary>The hollow between the nose and closed lips is so dark by itself that it would be a moustache.</summary>
    private static void BareUpperLip(MeshData head)
    {
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(head.Vertices))
        {
            float near = Math.Clamp(2 - Vector3.Distance(vertex.Position, HeadShapes.At(0, -0.054f, 0.092f)) / 0.016f, 0, 1);
            if (near > 0 && vertex.TexCoord.Y >= 0)
            {
                Vector3 color = new Vector3(vertex.Tint.X, vertex.Tint.Y, vertex.Tint.Z) / 255 * (1 + 0.25f * near);
                vertex.Tint = Byte4.Of(color.X, color.Y, color.Z, float.Lerp(vertex.Tint.W / 255f, 1, near * 0.85f));
                vertex.TexCoord.X *= 1 - near;
            }
        }
    }

    /// <summary>They are shaded for arms that hang, and would be black holes under one that is raised.</summary>
    private static void LightArmpits(MeshData mesh, SkinBones bones)
    {
        const float Reach = 0.13f,
            Least = 0.6f;
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            Vector3 p = vertex.Position,
                armpit = bones[Bip.UpperArm(Side.Left)] - new Vector3(0, 0.065f, 0);
            float near = Math.Clamp(2 - 2 * Vector3.Distance(p with { X = MathF.Abs(p.X) }, armpit) / Reach, 0, 1),
                open = vertex.Tint.W / 255f;
            vertex.Tint = new Byte4(vertex.Tint.X, vertex.Tint.Y, vertex.Tint.Z, (byte)(255 * float.Lerp(open, Least + (1 - Least) * open, near)));
        }
    }

    /// <summary>
    /// A smooth face and slender fingers need finer cells. Eyes and lips are painted, and hair is worn like a garment.
    /// Nobody loses a limb here, so there is no skin below the waist that could come through the trousers of one who sits, nor any in the upper
    /// half of a sleeve.
    /// </summary>
    private static Layer[] LivingSkin(Tailor tailor) =>
        [
            new(tailor.Skin, 0.0036f, BodyPart.Head),
            new(tailor.Skin, 0.0036f, BodyPart.LeftArm) { Within = ArmBounds(tailor.Bones, Side.Left, from: Bip.Forearm(Side.Left)) },
            new(tailor.Skin, 0.0036f, BodyPart.RightArm) { Within = ArmBounds(tailor.Bones, Side.Right, from: Bip.Forearm(Side.Right)) },
            new(tailor.Skin, 0.0062f, BodyPart.Torso) { Within = new Bounds(new(-0.15f, 1.10f, -0.27f), new(0.15f, 1.62f, 0.30f)) },
        ];

    private static Layer[] DeadSkin(Tailor tailor, Look look) =>
        [
            new(tailor.Skin, 0.0062f),
            new(new HeadShapes(look.Face).FineDetails(tailor.Skin), 0.0022f, BodyPart.Head)
            {
                Within = HeadShapes.FineBounds,
                Shells = [.. Brow.Of(look.Face.Expression).Hairs(tailor.Skin, look.Face.IsSmooth ? 0.0017f : 0.0029f).Select(brow => (brow, BodyPart.Head))],
            },
            .. Hair.Make(look.Hair, look.Face, tailor.Skin),
            .. Whiskers.Make(look.Beard, look.Face, tailor.Skin),
        ];

    private static MeshData BuildPart(Layer[] layers, BodyPart part, SkinBones bones, FleshPainter painter, float coarseness)
    {
        var cuts = new BodyCuts(bones);
        var solids = layers
            .Where(layer => layer.Only.Length == 0 ? !(layer.IsCloth && part == BodyPart.Head) : layer.Only.Contains(part))
            .Select(layer =>
                (Layer: layer, Solid: layer.IsWhole ? layer.Sculpture : (IDistanceField)new BodyPartField(layer.Sculpture, cuts, part, layer.IsCloth))
            )
            .ToList();
        var whole = new MeshData();
        for (int i = 0; i < solids.Count; i++)
        {
            (Layer layer, IDistanceField solid) = solids[i];
            Bounds bounds = layer.Within ?? BoundsOf(bones, part);
            MeshData mesh = SurfaceNets.Build(solid, bounds, layer.Cell * coarseness * CellFactor(part), painter.PaintAt);
            if (layer.Edge is { } edge)
            {
                ThinOut(mesh, edge);
            }

            foreach ((Shell shell, _) in layer.Shells.Where(piece => piece.Part == part))
            {
                mesh.Append(shell.Build(painter.PaintAt));
            }

            (Layer Layer, IDistanceField Solid)[] above = [.. solids.Skip(i + 1)];
            IDistanceField[] covers = [.. above.Select(cover => cover.Solid)];
            if (layer.Hangs && part == BodyPart.Torso)
            {
                Sculpture[] worn = [.. layers.TakeWhile(below => below != layer).Where(below => !below.Hangs).Select(below => below.Sculpture)];
                AddBones(mesh, bones, hangs: true, layer.SinksBetweenLegs ? null : p => worn.Min(below => below.Distance(p, out _)));
            }

            mesh = mesh.Without(p => Array.Exists(above, cover => Covers(cover.Layer, cover.Solid, p)));
            Occlude(mesh, covers);
            whole.Append(mesh);
        }

        return whole;
    }

    private static bool Covers(Layer layer, IDistanceField solid, Vector3 p) =>
        solid.Distance(p, out _) < -CoveredDepth && (layer.Edge is not { } hair || hair.Covers(p));

    private static void ThinOut(MeshData hair, HairEdge edge)
    {
        Parallel.For(0, hair.Vertices.Count, i =>
        {
            ref Vertex vertex = ref CollectionsMarshal.AsSpan(hair.Vertices)[i];
            if (vertex.TexCoord.Y < 0)
            {
                vertex.TexCoord.Y = -1 - edge.ThinnessAt(vertex.Position);
            }
        });
    }

    /// <summary>Contact shadows of the layers above: at necklines, under belts and in tears.</summary>
    internal static void Occlude(MeshData mesh, IDistanceField[] covers)
    {
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            float nearest = ContactShadowReach;
            foreach (IDistanceField cover in covers)
            {
                nearest = MathF.Min(nearest, cover.Distance(vertex.Position + vertex.Normal * 0.006f, out _));
            }

            float open = 0.3f + 0.7f * MathF.Max(nearest, 0) / ContactShadowReach;
            vertex.Tint = new Byte4(vertex.Tint.X, vertex.Tint.Y, vertex.Tint.Z, (byte)(vertex.Tint.W * open));
        }
    }

    /// <summary>Leaves alone what has its bones already.</summary>
    /// <param name="room">Of cloth that hangs: how far it may fall, where it spans both thighs.</param>
    internal static void AddBones(MeshData figure, SkinBones bones, bool hangs = false, Func<Vector3, float>? room = null)
    {
        Parallel.For(0, figure.Vertices.Count, i =>
        {
            ref Vertex vertex = ref CollectionsMarshal.AsSpan(figure.Vertices)[i];
            if (vertex.Weights.X == 0)
            {
                (vertex.Bones, vertex.Weights) = SkinWeights.At(bones, vertex.Position, hangs, room?.Invoke(vertex.Position));
            }
        });
    }

    /// <summary>Players look at faces and hands; backs and legs get by with larger cells.</summary>
    private static float CellFactor(BodyPart part) =>
        part switch
        {
            BodyPart.Head => 1,
            BodyPart.LeftArm or BodyPart.RightArm => 1.1f,
            _ => 1.5f,
        };

    private static Bounds BoundsOf(SkinBones bones, BodyPart part) =>
        part switch
        {
            BodyPart.Torso => new Bounds(new(-0.38f, 0.68f, -0.27f), new(0.38f, 1.62f, 0.30f)),
            BodyPart.Head => new Bounds(new(-0.17f, 1.47f, -0.19f), new(0.17f, 1.88f, 0.21f)),
            BodyPart.LeftArm => ArmBounds(bones, Side.Left, from: Bip.UpperArm(Side.Left)),
            BodyPart.RightArm => ArmBounds(bones, Side.Right, from: Bip.UpperArm(Side.Right)),
            BodyPart.LeftLeg => new Bounds(new(-0.02f, -0.06f, -0.19f), new(0.28f, 0.83f, 0.25f)),
            BodyPart.RightLeg => new Bounds(new(-0.28f, -0.06f, -0.19f), new(0.02f, 0.83f, 0.25f)),
            _ => throw new ArgumentOutOfRangeException(nameof(part)),
        };

    private static Bounds ArmBounds(SkinBones bones, Side side, string from)
    {
        Vector3 fingers = bones[Bip.Hand(side)] + SkinBones.ArmDirection(side) * 0.13f;
        return Bounds.Around([bones[from], fingers], 0.11f);
    }
}
