using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Marsh light under the skin: slow while it is far away, hurried when it is near, and white at the end.</summary>
public sealed class SwollenSkin : Component
{
    private const float Calm = 2.2f,
        Hurried = 9f,
        Near = 12f;

    public ZombieBurster zombie = null!;

    /// <summary>Of this body alone.</summary>
    public Material Skin = null!;
    public Color Gas;

    /// <summary>Added to the glow, for skin that shines even at rest.</summary>
    public float Least;

    private float beat;

    protected override void Created() => zombie.OnZombieInit += () => Shine(0f);

    protected override void Step()
    {
        if (zombie.livingState == ZombieLivingState.ZOMBIE_LIVING)
        {
            float near = Math.Clamp(1f - (zombie.Away - 1.5f) / Near, 0f, 1f);
            beat += Clock.Delta * float.Lerp(Calm, Hurried, near * near);
            Shine(0.04f + (0.07f + 0.16f * near) * (0.5f + 0.5f * MathF.Sin(beat)));
        }
        else if (zombie.livingState == ZombieLivingState.ZOMBIE_DYING)
        {
            float ripe = Math.Clamp(zombie.DeadFor / MathF.Max(zombie.timeDestroying, 0.2f), 0f, 1f);
            beat += Clock.Delta * (14f + 40f * ripe);
            Shine((0.18f + 1.1f * ripe * ripe) * (0.72f + 0.28f * MathF.Sin(beat)));
        }
    }

    private void Shine(float strength) => Skin.Set("flash", Gas.WithAlpha(Least + strength));
}
