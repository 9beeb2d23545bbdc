using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;

namespace SableFen.Game.Events.Exchange;

/// <summary>The event's item flies up where a zombie left it.</summary>
public sealed class EventItemDropController : Component
{
    private ParticleSystem items = null!;

    public static void AddTo(SceneObject effect) => effect.Add<EventItemDropController>(made => made.Build());

    /// <summary>Nothing flies without a picture.</summary>
    public void Init(Texture? texture)
    {
        items.Object.Active = texture != null;
        items.Texture = texture;
        items.Play();
    }

    /// <summary>What flies up belongs to the HUD, and goes with it.</summary>
    protected override void Step()
    {
        if (MainUIEvent.Instance is { IsVisible: false })
        {
            items.Object.Active = false;
        }
    }

    private void Build() =>
        items = new SceneObject("Items", Object)
        {
            LocalPosition = Vector3.UnitY * 0.3f,
            LocalRotation = Angles.LookRotation(Vector3.UnitY),
        }.Add<ParticleSystem>(particles =>
        {
            particles.MaxCount = 4;
            particles.Burst = 3;
            particles.Duration = 0.1f;
            particles.IsAdditive = false;
            particles.StartSpeed = (2.2f, 3f);
            particles.StartLife = (0.9f, 1.3f);
            particles.StartSize = (0.34f, 0.42f);
            particles.Cone = 25f;
            particles.Acceleration = new(0f, -2.4f, 0f);
            particles.StartRotation = (-20f, 20f);

            particles.ShrinkAway();
            particles.LargestNearEye = 0.045f; // A coin's, also where somebody fell at the player's feet.
        });
}
