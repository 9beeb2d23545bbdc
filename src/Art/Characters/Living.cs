using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>People who are still themselves.</summary>
public static class Living
{
    /// <summary>The harbour master's daughter, in a coat that can be seen from the far end of the street.</summary>
    public static Look Lucy { get; } =
        new("Lucy")
        {
            Build = new(Bulk: 0.80f, Belly: -0.010f, ShoulderHalfWidth: 0.152f, HipHalfWidth: 0.094f),
            Skin = Complexion.Living,
            HairColor = new(0.36f, 0.17f, 0.08f),
            Clothes = [Legwear.Trousers(0.064f, 0.050f, 0.14f), Shirts.Shirt(0.9f, 0.9f, 0.95f, collar: false), Coats.Oilskin()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = new(new(0.66f, 0.10f, 0.07f), new(0.40f, 0.07f, 0.05f)),
                [MaterialId.Strap] = new(new(0.85f, 0.82f, 0.74f), new(0.6f, 0.56f, 0.48f)),
                [MaterialId.Shirt] = new(new(0.84f, 0.80f, 0.70f), new(0.6f, 0.56f, 0.48f)),
                [MaterialId.Trousers] = new(new(0.22f, 0.29f, 0.42f), new(0.16f, 0.20f, 0.28f)),
                [MaterialId.Leather] = new(new(0.36f, 0.23f, 0.14f), new(0.2f, 0.13f, 0.09f)) { Gloss = 0.3f },
            },
        };

    public static Engine.Mesh LucyMesh { get; } = new("living-Lucy", () => FigureBuilder.Build(Lucy, 1.25f));
}
