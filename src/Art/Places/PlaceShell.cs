using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Ground and houses of a place: built once, kept on disk, and one mesh for each of its surfaces.</summary>
public sealed class PlaceShell
{
    private readonly Mesh[] meshes;

    /// <param name="build">Puts faces into the kit. It runs when a mesh is needed and not yet kept.</param>
    public PlaceShell(string name, Action<PlaceKit> build)
    {
        var kit = new Lazy<PlaceKit>(() =>
        {
            var made = new PlaceKit();
            build(made);
            return made;
        });
        meshes = Array.ConvertAll(Enum.GetValues<Surface>(), surface => new Mesh(
            typeof(PlaceShell), $"place/{name}-{surface}", ["Places/"], () => kit.Value[surface].Mesh));
    }

    public void Prepare()
    {
        foreach (Surface surface in Enum.GetValues<Surface>())
        {
            meshes[(int)surface].Prepare();
            PlaceKit.MaterialOf(surface).Texture!.Prepare();
        }
    }

    public void Stand(SceneObject parent)
    {
        foreach (Surface surface in Enum.GetValues<Surface>())
        {
            new SceneObject(surface.ToString(), parent).Add<MeshDrawer>(drawer =>
            {
                drawer.Mesh = meshes[(int)surface];
                drawer.Material = PlaceKit.MaterialOf(surface);
                drawer.CastsShadow = false;
            });
        }
    }
}
