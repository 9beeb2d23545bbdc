using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A street that runs ahead along z: wet road, pavements, two rows of houses with side lanes between them.</summary>
public static partial class Street
{
    public const float RoadHalfWidth = 4.6f;
    public const float HouseLine = 7.6f;
    public const float PavementHeight = 0.14f;

    private const float Near = -9f;
    private const float Far = 76f;

    /// <summary>Where lanes open to both sides: the middle of each.</summary>
    private static readonly float[] lanes = [16.5f, 30.5f, 44.5f];
    private const float LaneHalfWidth = 2.1f;
    private const float LaneEnd = 19f;

    private static readonly PlaceShell shell = new("street", BuildShell);

    private static readonly (string Text, Vector3 Color, Vector3 Centre)[] signs =
    [
        ("HOTEL", new(1.0f, 0.22f, 0.14f), new(-6.55f, 4.30f, 8.5f)),
        ("PHARMACY", new(0.20f, 1.0f, 0.55f), new(6.25f, 3.95f, 8.2f)),
        ("CAFE", new(0.25f, 0.60f, 1.0f), new(-6.75f, 3.55f, 21f)),
    ];

    private static readonly (Mesh Mesh, Material Material)[] signBoards = Array.ConvertAll(signs, sign => MakeSign(sign.Text, sign.Color));

    /// <summary>Makes everything that is slow to make. Safe on any thread.</summary>
    public static void Prepare()
    {
        shell.Prepare();
        StreetProps.Prepare();
        Patterns.Detail.Prepare();
        foreach ((_, Material material) in signBoards)
        {
            material.Texture!.Prepare();
        }
    }

    /// <summary>Puts the street into the scene, with its night.</summary>
    public static SceneObject Stand()
    {
        var street = new SceneObject("Street");
        NightLight.Build(street);
        shell.Stand(street);
        AddThings(street);
        AddSigns(street);
        return street;
    }

    private static void AddThings(SceneObject street)
    {
        for (int i = 0; i < 7; i++)
        {
            float side = i % 2 == 0 ? -1f : 1f;
            StreetProps.AddLampPost(street, new Vector3(5.1f * side, PavementHeight, 3.4f + i * 7.6f), -90f * side, isLit: i != 4);
        }

        StreetProps.AddCar(street, new Vector3(3.65f, 0f, 4f), 208f);
        StreetProps.AddCar(street, new Vector3(-3.3f, 0f, 10.5f), 163f, 1);
        StreetProps.AddCar(street, new Vector3(3.4f, 0f, 24.5f), 12f, 2);
        StreetProps.AddCar(street, new Vector3(-2.9f, 0f, 37f), 200f);
        StreetProps.AddRubble(street, new Vector3(-4.4f, 0.02f, 0.9f), 146f);
        StreetProps.AddRubble(street, new Vector3(4.9f, 0.05f, 1.5f), 54f);
        StreetProps.AddRubble(street, new Vector3(-5.4f, 0.12f, 14.8f), 20f, 1);
        StreetProps.AddRubble(street, new Vector3(5.6f, 0.12f, 28.2f), 100f, 1);
    }

    /// <summary>Signs stand out from the wall and face the player.</summary>
    private static void AddSigns(SceneObject street)
    {
        for (int i = 0; i < signs.Length; i++)
        {
            var sign = new SceneObject(signs[i].Text, street) { LocalPosition = signs[i].Centre };
            sign.Add<MeshDrawer>(drawer =>
            {
                (drawer.Mesh, drawer.Material) = signBoards[i];
                drawer.CastsShadow = false;
            });
            new SceneObject("Light", sign) { LocalPosition = new Vector3(0f, -0.2f, -0.4f) }
                .Add<Lamp>(lamp => lamp.Color = Color.Of(signs[i].Color * 1.7f));
        }
    }

    private static (Mesh Mesh, Material Material) MakeSign(string text, Vector3 color)
    {
        const float height = 0.66f;
        float width = height * NeonSign.AspectOf(text);
        var batch = new QuadBatch(1f);
        batch.AddFace(new Vector3(-width, -height, 0f) / 2f, new Vector3(width, 0f, 0f), new Vector3(0f, height, 0f), new Vector3(0.9f));
        Vector2[] corners = [new(0f, 1f), new(0f, 0f), new(1f, 0f), new(1f, 1f)];
        for (int i = 0; i < corners.Length; i++)
        {
            batch.Mesh.Vertices[i] = batch.Mesh.Vertices[i] with { TexCoord = corners[i] };
        }

        return (new Mesh(batch.Mesh), new Material(ShaderKind.Surface) { Texture = NeonSign.Make(text, color) }.With("emission", 1.6f));
    }
}
