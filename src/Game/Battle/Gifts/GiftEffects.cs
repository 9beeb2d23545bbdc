/*
 * Builds the light effects that are spawned where a gift lay. Each template calls Build with its
 * own colour, and Build puts rising sparks and one soft flash under a single object that gets a
 * limited life. Dye recolours such an object later and finds the two particle systems by their
 * order among the children, so that order must stay as Build makes it.
 */
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Events.Exchange;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Gifts;

/// <summary>A fountain of light where a gift lay, in the gift's colour.</summary>
public static class GiftEffects
{
    /// <summary>
    /// Each path names a template below and is also the key by which Gift and GiftRouteManager
    /// spawn the effect.
    /// </summary>
    public const string Cash = "Effects/GiftCash",
        Gold = "Effects/GiftGold",
        Grenade = "Effects/GiftGrenade",
        AidKit = "Effects/GiftAidKit",
        Event = "Effects/GiftEvent";

    /// <summary>
    /// Outlasts the flash, which lives 0.9 s.
    /// </summary>
    private const float Seconds = 1.6f;

    [Template(Cash)]
    private static SceneObject BuildCash() => Build(Color.FromBytes(110, 235, 120));

    [Template(Gold)]
    private static SceneObject BuildGold() => Build(Color.FromBytes(255, 206, 60));

    [Template(Grenade)]
    private static SceneObject BuildGrenade() => Build(Color.FromBytes(110, 220, 255));

    [Template(AidKit)]
    private static SceneObject BuildAidKit() => Build(Color.FromBytes(255, 96, 78));

    [Template(Event)]
    private static SceneObject BuildEvent()
    {
        SceneObject effect = Build(Color.FromBytes(220, 200, 255));
        // Added after Build, so that the sparks and the flash remain the first two children, as
        // Dye expects.
        EventItemDropController.AddTo(effect);
        return effect;
    }

    /// <summary>Other colours, as strong as its own.</summary>
    public static void Dye(SceneObject effect, Color glow, Color sparks, Color last)
    {
        if (effect.Children is [var first, var second, ..] && first.Get<ParticleSystem>() is { } flying)
        {
            // Only the hue changes. The end colour keeps its alpha of 0, so dyed sparks still fade
            // out, and the flash below keeps its 0.6.
            flying.StartColor = sparks.WithAlpha(flying.StartColor.A);
            flying.EndColor = last.WithAlpha(flying.EndColor.A);
            second.Get<ParticleSystem>()?.StartColor = glow.WithAlpha(second.Get<ParticleSystem>()!.StartColor.A);
        }
    }

    private static SceneObject Build(Color color)
    {
        var fountain = new SceneObject("Gift");
        ParticleSystem sparks = ParticlePresets.Sparks(fountain);
        sparks.StartColor = color;
        sparks.EndColor = color.WithAlpha(0f);
        sparks.Burst = 24;
        sparks.Rate = 90f;
        sparks.Duration = 0.6f;
        sparks.StartSpeed = (1.8f, 4.8f);
        sparks.StartLife = (0.6f, 1.1f);
        sparks.StartSize = (0.02f, 0.05f);
        sparks.Cone = 20f;
        sparks.Drag = 0.6f;
        sparks.Radius = 0.15f;
        sparks.PlaysOnEnable = true;
        // Turns the cone upwards, so that the sparks rise from the ground.
        sparks.Object.LocalRotation = Angles.LookRotation(System.Numerics.Vector3.UnitY);

        ParticleSystem glow = ParticlePresets.MuzzleFlash(fountain);
        glow.StartColor = color.WithAlpha(0.6f);
        glow.StartLife = 0.9f;
        glow.StartSize = 1.7f;
        glow.EndSize = 0.3f;
        glow.Burst = 1;
        glow.PlaysOnEnable = true;
        glow.IsSoft = true; // It lies on the ground, where no barrel is.
        fountain.Add<DestroyThisTimed>(made => made.destroyTime = Seconds);
        return fountain;
    }
}
