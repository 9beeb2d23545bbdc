using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Equipment;

/// <summary>One hat, sculpted where it sits on the common head and turned into a thing of its own around the neck's joint.</summary>
/// <param name="rim">In the colour of caps.</param>
/// <param name="pieces">Parts that must not melt into each other.</param>
public sealed class HatDesign(string name, EquipmentPainter painter, Rim? rim, Func<Sculpture[]> pieces)
{
    private const float Cell = 0.0062f;

    private static readonly Bounds space = new(HeadShapes.At(-0.26f, -0.24f, -0.30f), HeadShapes.At(0.26f, 0.24f, 0.28f));

    public string Name => name;

    public Mesh Mesh { get; } = new($"Hat-{name}", () => Build(pieces(), rim, painter));

    private static MeshData Build(Sculpture[] pieces, Rim? rim, EquipmentPainter painter)
    {
        var hat = new MeshData();
        var toNeck = Matrix4x4.CreateTranslation(-HumanSkeleton.Shared[Bip.Head].Position);
        if (rim != null)
        {
            hat.Append(rim.Build(MaterialId.Cap, painter.PaintAt), toNeck);
        }

        foreach (Sculpture piece in pieces)
        {
            hat.Append(SurfaceNets.Build(piece, space, Cell, painter.PaintAt), toNeck);
        }

        return hat.Mirrored();
    }
}
