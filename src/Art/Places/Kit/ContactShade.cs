using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>The dark line where things meet the ground, as <see cref="ContactBaker"/> has baked it: cached on disk, and drawn over the ground.</summary>
internal sealed class ContactShade
{
    private readonly Func<(MeshData Faces, byte[] Pixels)> bake;
    private readonly Material material;
    private Lazy<(MeshData Faces, byte[] Pixels)> baked;

    /// <param name="size">Texels across its texture.</param>
    public ContactShade(string name, int size, Func<(MeshData Faces, byte[] Pixels)> bake)
    {
        this.bake = bake;
        baked = new(bake);
        Faces = new Mesh(name, () => baked.Value.Faces) { HasLods = false };
        Texture = new Texture($"{name}-dark", size, size, () => baked.Value.Pixels);
        material = new Material(ShaderKind.Shade) { Texture = Texture, IsTransparent = true };
    }

    public Mesh Faces { get; }

    public Texture Texture { get; }

    /// <summary>Safe on any thread.</summary>
    public void Prepare()
    {
        Faces.Prepare();
        Texture.Prepare();
        baked = new(bake);
    }

    public void Instantiate(SceneObject parent) =>
        new SceneObject("Contacts", parent).Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = Faces;
            renderer.Material = material;
            renderer.CastsShadow = false;
        });
}
