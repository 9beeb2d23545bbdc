using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Things seem to float where the ground is as bright at their foot as around them.</summary>
[Takes(60)]
public sealed class ContactShadeTests(ITestOutputHelper output)
{
    private const int ShadeLayer = 30;

    /// <summary>Metres: the height of the picture, and how far from the post a prop must stand firmly.</summary>
    private const float High = 36f,
        Far = 16f;

    /// <summary>Metres. What is lower lies on the ground; what begins higher hangs.</summary>
    private const float Low = 0.35f,
        Raised = 0.12f;

    /// <summary>Draws the shade alone, on white and from above.</summary>
    [PictureTheory]
    [ClassData(typeof(BuiltPlaces))]
    public void What_stands_is_dark_at_its_foot(SceneID scene)
    {
        PlaceModel model = ((BattlePlace)Scenes.PlanOf((int)scene)).Place.Model;
        PlacePlan plan = BattlePlace.PlanOf((int)scene)!;
        Camera? camera = null;
        (string, Action) Look(string name, Post post, int layers) => ($"shade-{plan.Name}-{name}", () =>
            {
                camera ??= ShowShade(scene);
                camera.LayerMask = layers;
                camera.Object.Position = post.Position + Vector3.UnitY * 30f;
            });
        List<Screenshot> shots = Studio.Series([
            .. plan.Posts.Select((post, i) => Look($"{i + 1}", post, 1 << ShadeLayer)),
            Look("without", plan.Posts[0], 0), // White alike above every post, but darker towards the corners.
        ]);
        Solid[] floors = [.. model.Layout.Solids.Where(solid => solid.Kind == SolidKind.Ground)];
        List<string> floating = [];
        foreach ((int i, Post post) in plan.Posts.Index())
        {
            foreach (
                PlacedProp placed in model.Layout.Props.Where(placed =>
                    Stands(placed) && Vector3.Distance(placed.Position, post.Position) < Far
                )
            )
            {
                double left = FeetOf(placed)
                    .DefaultIfEmpty()
                    .Average(foot => PixelAt(shots[i], post, foot) / PixelAt(shots[^1], post, foot));
                output.WriteLine($"{left:P0} {placed.Prop.Name} {placed.Position}");
                if (left > 0.8)
                {
                    floating.Add($"{placed.Prop.Name} at {placed.Position}: {left:P0}");
                }
            }
        }

        foreach ((Vector3 place, Vector3 aside) in Lying(model.Layout, floors))
        {
            int i = Array.FindIndex(plan.Posts, post => IsAhead(post, place));
            if (i >= 0)
            {
                float LeftAt(Vector3 beside) =>
                    PixelAt(shots[i], plan.Posts[i], beside) / PixelAt(shots[^1], plan.Posts[i], beside);
                float left = MathF.Min(LeftAt(place + aside), LeftAt(place - aside));
                if (left > 0.93f)
                {
                    floating.Add($"What lies at {place:0.00}: {left:P0}");
                }
            }
        }

        Assert.Empty(floating);
    }

    /// <summary>
    /// Painted things have a rim of the sky's light: along an underside, that parts them from the ground. The others never lose all of it, and
    /// some of them stand on rails.
    /// </summary>
    [PictureFact]
    public void What_stands_has_no_bright_underside()
    {
        string[] bright =
        [
            .. BuiltPlaces
                .All.Select(scene => ((BattlePlace)Scenes.PlanOf((int)scene)).Place.Model.Layout)
                .SelectMany(layout => layout.Props.Where(Stands))
                .Select(placed => placed.Prop)
                .Distinct()
                .Where(prop => prop.Material.Shader is ShaderKind.Painted or ShaderKind.Hard)
                .Select(prop =>
                    (prop.Name, Open: OpennessBelow(prop.Mesh), Most: prop.Material.Shader == ShaderKind.Painted ? 0.6 : 0.8)
                )
                .Where(prop => prop.Open > prop.Most)
                .Select(prop => $"{prop.Name}: {prop.Open:P0}"),
        ];
        Assert.Empty(bright);
    }

    /// <summary>How much of the sky its lowest sides and its underside see.</summary>
    private static double OpennessBelow(Mesh mesh) =>
        mesh
            .Data.Vertices.Where(vertex => vertex.Position.Y < mesh.Bounds.Min.Y + 0.06f && vertex.Normal.Y < 0.3f)
            .Average(vertex => vertex.Tint.W / 255.0);

    /// <summary>In the view of somebody who stands there and looks straight ahead.</summary>
    private static bool IsAhead(Post post, Vector3 place)
    {
        const float Near = 12f;
        Vector3 way = place - post.Position;
        float distance = way.Length();
        return distance < Near
            && Vector3.Dot(way, Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0f, post.Yaw))) > distance * 0.6f;
    }

    /// <summary>The middles of planks, pallets and sleepers, and the way to just beside their long sides. Papers are shorter, floors wider.</summary>
    private static IEnumerable<(Vector3 Place, Vector3 Aside)> Lying(PlaceKit layout, Solid[] floors)
    {
        foreach (Glazing face in Enum.GetValues<Surface>().SelectMany(surface => layout[surface].Faces))
        {
            Vector3 middle = face.Corner + (face.Right + face.Up) / 2f,
                normal = Vector3.Normalize(Vector3.Cross(face.Up, face.Right)),
                narrow = face.Right.Length() < face.Up.Length() ? face.Right : face.Up;
            float length = MathF.Max(face.Right.Length(), face.Up.Length());
            if (
                normal.Y > 0.95f
                && length is > 0.4f and < 5f
                && narrow.Length() < 1f
                && floors.Any(floor => HeightOn(floor, middle) is > 0.02f and < 0.2f)
                && !layout.RaisedGround.Exists(deck => MathF.Abs(HeightOn(deck, middle)) < 0.1f)
                && !floors.Any(floor =>
                    IsPartOf(floor, middle) || IsPartOf(floor, middle + narrow) || IsPartOf(floor, middle - narrow)
                )
            )
            {
                yield return (middle, narrow * (0.5f + 0.04f / narrow.Length()));
            }
        }
    }

    /// <summary>It is level with a pavement, as kerbs are, or hidden inside one.</summary>
    private static bool IsPartOf(Solid floor, Vector3 place) => HeightOn(floor, place) is > -0.2f and < 0.02f;

    private static float HeightOn(Solid floor, Vector3 place)
    {
        Vector3 own = Vector3.Transform(place - floor.Centre, Quaternion.Conjugate(floor.Rotation)),
            half = floor.Size / 2f;
        return MathF.Abs(own.X) < half.X && MathF.Abs(own.Z) < half.Z ? own.Y - half.Y : float.PositiveInfinity;
    }

    private static Camera ShowShade(SceneID scene)
    {
        Scenes.Load((int)scene);
        Gameplay.instance.On = false;
        Atmosphere.Current.FogDensity = Atmosphere.Current.Bloom = 0f;
        foreach (MeshRenderer shade in Find.All<MeshRenderer>().Where(mesh => mesh.Material?.Shader == ShaderKind.Shade))
        {
            shade.Object.Layer = ShadeLayer;
        }

        return new SceneObject("Camera") { LocalAngles = new Vector3(90f, 0f, 0f) }.Add<Camera>(camera =>
        {
            camera.OrthographicHeight = High;
            camera.Background = Color.White;
        });
    }

    private static bool Stands(PlacedProp placed)
    {
        Bounds bounds = placed.Prop.Mesh.Bounds;
        return placed.Prop != Specimens.Man // floats in a tank
            && Vector3.Transform(Vector3.UnitY, placed.Rotation).Y > 0.98f
            && bounds.Size.Y > Low
            && MathF.Abs(bounds.Min.Y) < Raised;
    }

    /// <summary>Where it touches the ground.</summary>
    private static IEnumerable<Vector3> FeetOf(PlacedProp placed)
    {
        float ground = placed.Prop.Mesh.Bounds.Min.Y + 0.06f;
        return placed
            .Prop.Mesh.Data.Vertices.Where(vertex => vertex.Position.Y < ground)
            .Select(vertex => placed.Position + Vector3.Transform(vertex.Position, placed.Rotation));
    }

    private static float PixelAt(Screenshot shot, Post post, Vector3 place) =>
        shot.PixelAt(0.5 + (place.X - post.X) / (High * shot.Width / shot.Height), 0.5 - (place.Z - post.Z) / High).G;
}
