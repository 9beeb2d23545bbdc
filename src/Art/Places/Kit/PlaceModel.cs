using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A place that was built from its plan: made once, kept on disk, one mesh for each of its surfaces.</summary>
public sealed class PlaceModel
{
    private static readonly string[] sources = ["Places/", "Sculpting/Noise.cs"];

    private readonly PlacePlan plan;
    private readonly Lazy<PlaceKit> layout;
    private readonly Mesh[] meshes;
    private readonly Texture mirror;

    public PlaceModel(PlacePlan plan)
    {
        this.plan = plan;
        layout = new Lazy<PlaceKit>(() => Read(hasFaces: false));
        var built = new Lazy<(MeshData[] Meshes, Tracer Tracer, PlaceKit Kit)>(Build);
        meshes = Array.ConvertAll(Enum.GetValues<Surface>(), surface => new Mesh(
            typeof(PlaceModel), $"place/{plan.Name}-{surface}", sources, () => built.Value.Meshes[(int)surface]) { IsSculpted = false });
        mirror = new Texture(typeof(PlaceModel), $"place/{plan.Name}-mirror", sources, MirrorPicture.Width, MirrorPicture.Height, () =>
            new MirrorPicture(built.Value.Kit, built.Value.Tracer, built.Value.Meshes, plan.MakeAir(), plan.MirrorPlace).Paint()) { HasMipmaps = true };
    }

    /// <summary>What stands where, without its faces.</summary>
    public PlaceKit Layout => layout.Value;

    /// <summary>Makes everything that is slow to make. Safe on any thread.</summary>
    public void Prepare(Action<float>? progress = null)
    {
        IEnumerable<Action> work =
        [
            mirror.Prepare, .. meshes.Select(mesh => (Action)mesh.Prepare),
            .. UsedSurfaces().Select(surface => (Action)Finishes.MaterialOf(surface).Texture!.Prepare),
            .. Layout.Props.Select(placed => placed.Prop).Distinct().Select(prop => (Action)prop.Mesh.Prepare),
            .. Layout.Boards.Select(board => board.Picture).Distinct().Select(picture => (Action)picture.Prepare),
        ];
        Action[] steps = [.. work];
        int done = 0;
        Parallel.ForEach(steps, step =>
        {
            step();
            progress?.Invoke((float)Interlocked.Increment(ref done) / steps.Length);
        });
    }

    /// <summary>Puts the place into the scene, with its light and air.</summary>
    public SceneObject Stand()
    {
        var place = new SceneObject(plan.Name);
        Air.Current = plan.MakeAir() with { Mirror = mirror, MirrorPlace = plan.MirrorPlace, MirrorReach = plan.MirrorReach };
        new SceneObject("Directional light", place) { LocalRotation = Angles.Looking(plan.Moonlight) }
            .Add<MainLight>(light => light.Color = plan.MoonColor);
        foreach (Surface surface in UsedSurfaces())
        {
            new SceneObject(surface.ToString(), place).Add<MeshDrawer>(drawer =>
            {
                drawer.Mesh = meshes[(int)surface];
                drawer.Material = Finishes.MaterialOf(surface);
                drawer.CastsShadow = false;
            });
        }

        Furniture.Stand(Layout, place);
        return place;
    }

    private IEnumerable<Surface> UsedSurfaces() => Enum.GetValues<Surface>().Where(surface => Layout[surface].IsUsed);

    private PlaceKit Read(bool hasFaces)
    {
        var kit = new PlaceKit(hasFaces);
        plan.Lay(kit);
        return kit;
    }

    private (MeshData[] Meshes, Tracer Tracer, PlaceKit Kit) Build()
    {
        PlaceKit kit = Read(hasFaces: true);
        MeshData[] faces = Array.ConvertAll(Enum.GetValues<Surface>(), surface => kit[surface].Mesh);
        var tracer = new Tracer([.. faces, Furniture.Shapes(kit)]);
        var light = new KeptLight(kit, tracer, -Vector3.Normalize(plan.Moonlight));
        foreach (MeshData mesh in faces)
        {
            light.Write(mesh);
        }

        return (faces, tracer, kit);
    }
}
