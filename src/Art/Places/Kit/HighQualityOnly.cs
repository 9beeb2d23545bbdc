using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Shows what is below its object only while the high quality is on.</summary>
public sealed class HighQualityOnly : Component
{
    protected override void Started() => Show();

    protected override void Step() => Show();

    private void Show()
    {
        for (int i = 0; i < Object.Children.Count; i++)
        {
            SceneObject thing = Object.Children[i];
            if (thing.Active != Renderer.Quality.IsDetailed)
            {
                thing.Active = !thing.Active;
            }
        }
    }
}
