using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>On a popup that is used again: after its time it goes back to the pool of the <see cref="ShotPopup"/> it came from.</summary>
public sealed class AutoDespawn : Component
{
    /// <summary>Seconds.</summary>
    public float timeAlive;

    private ShotPopup? shotPopup;
    private float time;

    public void Init(ShotPopup shotPopup)
    {
        this.shotPopup = shotPopup;
        time = 0f;
    }

    protected override void Step()
    {
        time += Clock.Delta;
        if (time >= timeAlive)
        {
            shotPopup?.Despawn(Object);
        }
    }
}
