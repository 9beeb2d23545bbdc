using SableFen.Art.HardSurface;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>An icon for each piece of gear, drawn from the piece itself.</summary>
public static class GearSprites
{
    public const string Atlas = "GearAtlas";

    private const float Size = 96,
        Front = 66;

    /// <summary>A slot's name in the gear table, the parts of the skin that its icon shows, and from where.</summary>
    private static readonly (string Name, float Yaw, float Lean, SkinSlot[] Parts)[] slots =
    [
        ("head", Front, 8, [SkinSlot.Head]),
        ("shoulders", Front, 16, [SkinSlot.Shoulders]),
        ("shirt", Front, 4, [SkinSlot.Shirt]),
        ("trousers", Front, 2, [SkinSlot.Trousers, SkinSlot.Knees, SkinSlot.Kit]),
        ("arms", 90, 0, [SkinSlot.Arms]),
        ("legs", Front - 26, 12, [SkinSlot.Boots]),
    ];

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> All() => from set in GearSet.All from slot in slots select Of(set, slot);

    private static SpriteRecipe Of(GearSet set, (string Name, float Yaw, float Lean, SkinSlot[] Parts) slot) =>
        SpriteRecipe.OfModel($"gear.{set.Name}.{slot.Name}", Size, Size, set.Mesh, (canvas, room, worn) =>
            ModelPicture.Draw(canvas, room, WithoutSkin(worn), slot.Yaw, slot.Lean, [.. slot.Parts.Select(part => part.ToString())])
        );

    /// <summary>A hat is shown without the head: skin has no dirt. Of a pair that is an arm's length apart, one is enough.</summary>
    private static MeshData WithoutSkin(MeshData worn)
    {
        const float Middle = 0.10f;
        var gear = new MeshData();
        gear.Vertices.AddRange(worn.Vertices);
        foreach (MeshPart part in worn.Parts)
        {
            int first = gear.Indices.Count;
            bool isPair = worn.Indices.GetRange(part.FirstIndex, part.IndexCount).TrueForAll(index => MathF.Abs(worn.Vertices[index].Position.X) > Middle);
            for (int i = part.FirstIndex; i < part.FirstIndex + part.IndexCount; i += 3)
            {
                Vertex vertex = worn.Vertices[worn.Indices[i]];
                if (vertex.TexCoord.X > 0 && !(isPair && vertex.Position.X > 0))
                {
                    gear.AddTriangle(worn.Indices[i], worn.Indices[i + 1], worn.Indices[i + 2]);
                }
            }

            gear.Parts.Add(new MeshPart(part.Name, first, gear.Indices.Count - first));
        }

        return gear;
    }
}
