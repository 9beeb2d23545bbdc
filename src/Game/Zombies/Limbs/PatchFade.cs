using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Lets what lies there fade in patches. Meanwhile each renderer wears a copy of its material.</summary>
internal sealed class PatchFade
{
    /// <summary>How much has faded when the cast shadow, which knows no patches, goes.</summary>
    private const float ShadowGoes = 0.6f;

    private readonly List<(IMeshRenderer Renderer, Material Own, Material Fading)> worn = [];

    public PatchFade(IEnumerable<IMeshRenderer> renderers)
    {
        foreach (IMeshRenderer renderer in renderers)
        {
            if (renderer.Material is { } own)
            {
                Material fading = own.Copy();
                worn.Add((renderer, own, fading));
                renderer.Material = fading;
            }
        }
    }

    /// <param name="gone">Up to 1.</param>
    public void Show(float gone)
    {
        foreach ((IMeshRenderer renderer, _, Material fading) in worn)
        {
            fading.Set("gone", gone);
            renderer.CastsShadow = gone < ShadowGoes;
        }
    }

    /// <summary>All of it is there again, in its own material unless it was given another one meanwhile.</summary>
    public void Undo()
    {
        foreach ((IMeshRenderer renderer, Material own, Material fading) in worn)
        {
            renderer.Material = renderer.Material == fading ? own : renderer.Material;
            renderer.CastsShadow = true;
        }

        worn.Clear();
    }
}
