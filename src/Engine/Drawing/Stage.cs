namespace SableFen.Engine;

/// <summary>Everything in the scene that can be seen, kept up to date by the components themselves.</summary>
internal sealed class Stage
{
    private static readonly RunSlot<Stage> slot = new(() => new Stage());

    public static Stage Current => slot.Value;

    public List<Camera> Cameras { get; } = [];

    public List<MeshDrawer> Meshes { get; } = [];

    public List<SkinnedDrawer> Figures { get; } = [];

    public List<SpriteDrawer> Sprites { get; } = [];

    public List<MainLight> MainLights { get; } = [];

    public List<Lamp> Lamps { get; } = [];

    /// <summary>The order of these lists does not matter, so the last one fills the gap.</summary>
    public static void Leave<T>(List<T> list, T member)
    {
        int place = list.IndexOf(member);
        if (place >= 0)
        {
            list[place] = list[^1];
            list.RemoveAt(list.Count - 1);
        }
    }
}
