using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A place that was built from its plan: made once, cached on disk, one mesh for each of its surfaces.</summary>
public sealed class PlaceModel
{
    /// <summary>The shares of a first preparation that go into baking the light, and then the dark at the foot of things.</summary>
    private const float BakeShare = 0.6f,
        ContactShare = 0.1f;

    private readonly PlacePlan plan;
    private readonly Lazy<PlaceKit> layout;
    private readonly Lazy<(Vector3[] Crawl, Vector3[] Flight)[]> overhead;
    private readonly Mesh[] meshes;
    private readonly Texture reflectionMap;
    private readonly ContactShade contacts;
    private Lazy<(MeshData[] Meshes, RayTracer Tracer, PlaceKit Kit)> built;

    public PlaceModel(PlacePlan plan)
    {
        this.plan = plan;
        layout = new Lazy<PlaceKit>(() => Read(hasFaces: false));
        overhead = new Lazy<(Vector3[] Crawl, Vector3[] Flight)[]>(() => Places.Overhead.Paths(plan));
        built = new Lazy<(MeshData[] Meshes, RayTracer Tracer, PlaceKit Kit)>(Build);
        meshes = Array.ConvertAll(Enum.GetValues<Surface>(), surface => new Mesh($"place/{plan.Name}-{surface}", () => built.Value.Meshes[(int)surface])
        {
            HasLods = false,
        });
        reflectionMap = new Texture($"place/{plan.Name}-mirror", ReflectionMap.Width, ReflectionMap.Height, () =>
            new ReflectionMap(
                built.Value.Kit,
                built.Value.Tracer,
                built.Value.Meshes,
                plan.MakeAtmosphere(),
                plan.ReflectionPosition,
                plan.ReflectionRadius
            ).Render()
        )
        {
            HasMipmaps = true,
        };
        contacts = new ContactShade($"place/{plan.Name}-contacts", ContactBaker.PlaceTexture, BakeContacts);
    }

    /// <summary>How much of the light is baked. The bake runs once, whoever is waiting for it.</summary>
    private event Action<float>? Baking;

    /// <summary>What stands where, without its faces.</summary>
    public PlaceKit Layout => layout.Value;

    /// <summary>The paths of those who do not walk, by their numbers, round whatever stands there.</summary>
    public (Vector3[] Crawl, Vector3[] Flight)[] Overhead => overhead.Value;

    /// <summary>Makes everything that is slow to make. Safe on any thread.</summary>
    public void Prepare(Action<float>? progress = null)
    {
        // The bake has the cores to itself: workers that waited for it would be missing from it.
        void Report(float share) => progress?.Invoke(share * BakeShare);
        Baking += Report;
        try
        {
            reflectionMap.Prepare();
        }
        finally
        {
            Baking -= Report;
        }

        Action[] steps =
        [
            .. PropMeshes().Select(mesh => (Action)mesh.Prepare),
            .. UsedSurfaces().Select(surface => (Action)SurfaceMaterials.MaterialOf(surface).Texture!.Prepare),
            .. meshes.Select(mesh => (Action)mesh.Prepare),
            .. GateLeaves.All.Where(_ => Layout.Gates.Count > 0).Select(leaf => (Action)leaf.Mesh.Prepare),
            .. Layout.Boards.Select(board => board.Texture).Distinct().Select(texture => (Action)texture.Prepare),
            .. HasBlood ? (Action[])[DriedBlood.Texture.Prepare] : [],
        ];
        int done = 0;
        void Take(Action step)
        {
            step();
            progress?.Invoke(BakeShare + (1f - BakeShare - ContactShare) * Interlocked.Increment(ref done) / steps.Length);
        }

        Parallel.Invoke([.. steps.Select(step => (Action)(() => Take(step)))]);
        Parallel.Invoke(contacts.Prepare, () => _ = Overhead); // Last, because they look at the props' meshes.
        ForgetBuilt();
    }

    /// <summary>The largest take longest, so they come first, and the simpler meshes of each are made beside it.</summary>
    private IEnumerable<Mesh> PropMeshes()
    {
        foreach (Prop prop in Layout.Props.Select(placed => placed.Prop).Distinct().OrderByDescending(prop => prop.Solids.Sum(solid => solid.Size.Length())))
        {
            for (Mesh? mesh = prop.Mesh; mesh != null; mesh = mesh.Distant)
            {
                yield return mesh;
            }
        }
    }

    /// <summary>What the meshes were made from takes more memory than they do, and the disk cache has them from now on.</summary>
    private void ForgetBuilt() => built = new Lazy<(MeshData[] Meshes, RayTracer Tracer, PlaceKit Kit)>(Build);

    /// <summary>Frees what this place does not share with the one that comes next. The disk cache brings it back.</summary>
    public void Release(PlaceModel? next)
    {
        ForgetBuilt();
        if (!layout.IsValueCreated)
        {
            return;
        }

        foreach (Mesh mesh in Meshes().Except(next?.Meshes() ?? []))
        {
            mesh.Release();
        }

        foreach (Texture texture in Textures().Except(next?.Textures() ?? []))
        {
            texture.Release();
        }
    }

    /// <summary>Puts the place into the scene, with its light and atmosphere.</summary>
    public SceneObject Instantiate()
    {
        var place = new SceneObject(plan.Name);
        Atmosphere.Current = plan.MakeAtmosphere() with
        {
            ReflectionMap = reflectionMap,
            ReflectionOrigin = plan.ReflectionPosition,
            ReflectionRadius = plan.ReflectionRadius,
        };
        new SceneObject("Directional light", place) { LocalRotation = Angles.LookRotation(plan.Moonlight) }.Add<MainLight>(light =>
            light.Color = plan.MoonColor
        );
        foreach (Surface surface in UsedSurfaces())
        {
            new SceneObject(surface.ToString(), place).Add<MeshRenderer>(renderer =>
            {
                renderer.Mesh = meshes[(int)surface];
                renderer.Material = SurfaceMaterials.MaterialOf(surface);
                renderer.CastsShadow = false;
                renderer.IsStill = true;
            });
        }

        contacts.Instantiate(place);
        PlaceObjects.Instantiate(Layout, place);
        return place;
    }

    private bool HasBlood => Layout.Stains.Exists(stain => stain.Kind == StainKind.Blood);

    private IEnumerable<Mesh> Meshes() => [.. meshes, contacts.Faces, .. Layout.Props.Select(placed => placed.Prop.Mesh)];

    private IEnumerable<Texture> Textures() =>
        [
            reflectionMap,
            contacts.Texture,
            .. HasBlood ? (Texture[])[DriedBlood.Texture] : [],
            .. UsedSurfaces().Select(surface => SurfaceMaterials.MaterialOf(surface).Texture!),
            .. Layout.Boards.Select(board => board.Texture),
        ];

    private IEnumerable<Surface> UsedSurfaces() => Enum.GetValues<Surface>().Where(surface => Layout[surface].IsUsed);

    private PlaceKit Read(bool hasFaces)
    {
        var kit = new PlaceKit(hasFaces);
        plan.Populate(kit);
        return kit;
    }

    private (MeshData[] Meshes, RayTracer Tracer, PlaceKit Kit) Build()
    {
        PlaceKit kit = Read(hasFaces: true);
        MeshData[] faces = Array.ConvertAll(Enum.GetValues<Surface>(), surface => kit[surface].Mesh);
        var tracer = new RayTracer([.. faces, PlaceObjects.Shapes(kit)]);
        LightBaker light = BakerOf(kit, tracer);
        int all = faces.Sum(mesh => mesh.Vertices.Count),
            done = 0;
        foreach (MeshData mesh in faces)
        {
            light.Bake(mesh, count => Baking?.Invoke((float)Interlocked.Add(ref done, count) / all));
        }

        return (faces, tracer, kit);
    }

    private LightBaker BakerOf(PlaceKit kit, RayTracer tracer) => new(kit, tracer, plan);

    private (MeshData Faces, byte[] Pixels) BakeContacts()
    {
        PlaceKit kit = built.Value.Kit;
        Surface[] dry = [.. Enum.GetValues<Surface>().Where(surface => surface != Surface.Water)];
        MeshData FacesOf(Surface surface) => kit[surface].Mesh;
        var things = new NearThings(
            new RayTracer([.. dry.Select(FacesOf), PlaceObjects.Feet(kit)]),
            dry.Length,
            [.. kit.RaisedGround, .. kit.Pits.Select(Hatch.FrameOf), .. kit.LyingThings]
        );
        var shadows = new CastShadows(plan, kit, BakerOf(kit, built.Value.Tracer), things);
        return new ContactBaker(things, ContactBaker.PlaceTexture, shadows).Bake(
            dry.Where(surface => surface is not (Surface.Glass or Surface.LitGlass or Surface.Glow)).Select(FacesOf),
            [.. plan.Posts.Select(post => post.Eye)]
        );
    }
}
