using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Gifts;

/// <summary>A fountain of light where a gift lay, in the gift's colour.</summary>
public static class GiftEffects
{
    public const string Cash = "Effects/GiftCash", Gold = "Effects/GiftGold", Grenade = "Effects/GiftGrenade",
        AidKit = "Effects/GiftAidKit", Event = "Effects/GiftEvent";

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
    private static SceneObject BuildEvent() => Build(Color.FromBytes(220, 200, 255));

    private static SceneObject Build(Color color)
    {
        var fountain = new SceneObject("Gift");
        ParticleSystem sparks = Specks.Sparks(fountain);
        (sparks.StartColor, sparks.EndColor, sparks.Burst, sparks.Rate, sparks.Duration) = (color, color.WithAlpha(0f), 24, 90f, 0.6f);
        (sparks.StartSpeed, sparks.StartLife, sparks.StartSize, sparks.Cone) = ((1.8f, 4.8f), (0.6f, 1.1f), (0.02f, 0.05f), 20f);
        (sparks.Drag, sparks.Radius, sparks.PlaysAtOnce) = (0.6f, 0.15f, true);
        sparks.Object.LocalRotation = Angles.Looking(System.Numerics.Vector3.UnitY);

        ParticleSystem glow = Specks.MuzzleFlash(fountain);
        (glow.StartColor, glow.StartLife, glow.StartSize, glow.EndSize) = (color.WithAlpha(0.6f), 0.9f, 1.7f, 0.3f);
        (glow.Burst, glow.PlaysAtOnce) = (1, true);
        fountain.Add<DestroyThisTimed>(made => made.destroyTime = Seconds);
        return fountain;
    }
}
