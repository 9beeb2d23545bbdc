namespace SableFen.Engine;

/// <summary>The scene's cameras, renderers and lights; the components register themselves.</summary>
internal sealed class RenderScene
{
    private static readonly RunSlot<RenderScene> slot = new(() => new RenderScene());

    public static RenderScene Current => slot.Value;

    public List<Camera> Cameras { get; } = [];

    public List<MeshRenderer> Meshes { get; } = [];

    public List<SkinnedRenderer> SkinnedMeshes { get; } = [];

    public List<SpriteRenderer> Sprites { get; } = [];

    public List<MainLight> MainLights { get; } = [];

    public List<PointLight> PointLights { get; } = [];

    public Outlook? Outlook { get; set; }

    /// <summary>The order of these lists does not matter, so the last one fills the gap.</summary>
    public static void SwapRemove<T>(List<T> list, T member)
    {
        int index = list.IndexOf(member);
        if (index >= 0)
        {
            list[index] = list[^1];
            list.RemoveAt(list.Count - 1);
        }
    }
}
