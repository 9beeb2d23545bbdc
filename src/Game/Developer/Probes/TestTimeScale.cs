using SableFen.Engine;

namespace SableFen.Game.Developer.Probes;

/// <summary>Sets the time scale once, and again whenever <see cref="scaleNow"/> is raised.</summary>
public sealed class TestTimeScale : Component
{
    public float timeScale = 0.1f;
    public bool isScale = true,
        scaleNow = true;

    protected override void Step()
    {
        if (isScale && scaleNow)
        {
            Clock.Speed = timeScale;
            scaleNow = false;
        }
    }
}
