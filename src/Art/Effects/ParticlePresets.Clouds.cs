/*
 * Builds the particle systems for smoke, dust, snow and cold air. A preset hands Add a name, a
 * first atlas cell, a count of variants and a callback that fills in the settings, and returns the
 * system; SmokeJets instead reworks what BlackSmoke returns. Preset names do not match cell names:
 * Dust, Powder, GroundDust and Frost use the Smoke cells, Smoke uses Wisp, and Grit uses the Dust
 * cell. Where there is a size, it scales lengths and mostly speeds, but not lifetimes, drag or
 * acceleration.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>Smoke and dust, lit by what burns and shines near by.</summary>
public static partial class ParticlePresets
{
    /// <summary>Heavy smoke that climbs, and thins out before it hides whoever comes next.</summary>
    public static ParticleSystem BlackSmoke(SceneObject parent, float size = 1f) =>
        Add(parent, "Black smoke", ParticleAtlas.Smoke, ParticleAtlas.SmokeKinds, smoke =>
        {
            smoke.IsLit = true;
            smoke.Colors = drift;
            // Two start colours, the second darker and more opaque, keep the cloud from being one
            // even grey.
            smoke.StartColor = Color.FromBytes(84, 80, 78, 205);
            smoke.OtherStartColor = Color.FromBytes(46, 44, 44, 235);
            smoke.StartLife = (0.9f, 1.7f);
            smoke.StartSpeed = (0.6f * size, 3.2f * size);
            smoke.Cone = 180f;
            smoke.Radius = 0.4f * size;
            // At size 2 the start sizes are 1.8 to 3.4, while the life stays 0.9 to 1.7, so a
            // larger cloud does not linger.
            smoke.StartSize = (0.9f * size, 1.7f * size);
            smoke.EndSize = 2.4f;
            smoke.Growth = 0.5f;
            smoke.Drag = 2.2f;
            // Y points upwards: this lifts the smoke, where Frost has a negative value and sinks.
            smoke.Acceleration = new Vector3(0f, 1.7f, 0f);
            smoke.StartRotation = (-40f, 40f);
            smoke.Spin = (-16f, 16f);
        });

    /// <summary>Spikes of dirt that shoot out ahead of a fireball.</summary>
    public static ParticleSystem SmokeJets(SceneObject parent, float size = 1f)
    {
        // What is not set again below stays as in BlackSmoke: the name, lighting, Radius, EndSize,
        // Growth, StartRotation and Spin. A change to those there changes the jets too.
        ParticleSystem jets = BlackSmoke(parent, size);
        (jets.Cell, jets.Cells) = (ParticleAtlas.Spray, ParticleAtlas.SprayKinds); // Smoke, drawn out so far, would be a blurred wedge.
        jets.StartColor = Color.FromBytes(96, 82, 68, 235);
        jets.OtherStartColor = Color.FromBytes(54, 46, 40, 245);
        jets.StartLife = (0.45f, 0.9f);
        // The Spray cells go with tearing, as in BloodSpray and Acid, in place of the drift that
        // BlackSmoke sets.
        jets.Colors = tearing;
        jets.StartSpeed = (11f * size, 21f * size);
        jets.StartSize = (0.22f * size, 0.42f * size);
        jets.Cone = 72f;
        jets.Length = 2f;
        // Start speeds are far above the 0.6 to 3.2 of BlackSmoke, and the drag rises with them
        // from 2.2 to 8, so that the jets shoot out and are soon braked.
        jets.Drag = 8f;
        // Clears the upward pull taken over from BlackSmoke, which would bend the spikes into
        // rising smoke.
        jets.Acceleration = default;
        return jets;
    }

    /// <summary>Thin smoke that curls up: a hot barrel, a fresh hole.</summary>
    public static ParticleSystem Smoke(SceneObject parent, float size = 1f) => Add(parent, "Smoke", ParticleAtlas.Wisp, ParticleAtlas.WispKinds, smoke =>
        {
            smoke.IsLit = true;
            smoke.Colors = drift;
            smoke.StartColor = Color.FromBytes(205, 208, 214, 88);
            smoke.StartLife = (0.6f, 1.3f);
            smoke.StartSpeed = (0.15f, 0.7f);
            smoke.Cone = 30f;
            // Only the start size follows the size here. Speed stays as it is, so a larger wisp
            // leaves the barrel or hole no faster.
            smoke.StartSize = (0.14f * size, 0.28f * size);
            smoke.EndSize = 3f;
            smoke.Drag = 1.6f;
            smoke.Acceleration = new Vector3(0f, 0.5f, 0f);
            smoke.Spin = (-35f, 35f);
        });

    /// <summary>Dust of a wall or the ground, thrown out of the hit.</summary>
    public static ParticleSystem Dust(SceneObject parent, Color color, float size = 1f) =>
        Add(parent, "Dust", ParticleAtlas.Smoke, ParticleAtlas.SmokeKinds, dust =>
        {
            dust.IsLit = true;
            dust.Colors = drift;
            dust.StartColor = color.WithAlpha(0.62f);
            // WithAlpha comes last, so the opacity is 0.5 whatever Times does to it. The caller's
            // own alpha counts for neither colour.
            dust.OtherStartColor = color.Times(0.8f).WithAlpha(0.5f);
            dust.StartLife = (0.45f, 1.1f);
            dust.StartSpeed = (0.8f * size, 3.6f * size);
            dust.Cone = 32f;
            dust.StartSize = (0.12f * size, 0.26f * size);
            dust.EndSize = 4f;
            dust.Growth = 0.5f;
            // Strong drag stops the throw early, and the weak downward pull below then lets the
            // dust hang rather than drop.
            dust.Drag = 4.2f;
            dust.Acceleration = new Vector3(0f, -0.25f, 0f);
            dust.Spin = (-30f, 30f);
        });

    /// <summary>Loose snow, thrown out of the hit, which falls back.</summary>
    public static ParticleSystem Powder(SceneObject parent) => Add(parent, "Powder", ParticleAtlas.Smoke, ParticleAtlas.SmokeKinds, powder =>
        {
            powder.IsLit = true;
            powder.Colors = drift;

            // Brighter than white: light passes through snow, so that its folds are blue where those of smoke are grey.
            powder.StartColor = new Color(1.14f, 1.26f, 1.48f, 0.6f);
            // Floats are used because FromBytes takes bytes, which could not express a channel
            // above 1. Blue stays about 1.3 to 1.4 times red in both colours, which keeps the
            // tint.
            powder.OtherStartColor = new Color(0.98f, 1.12f, 1.38f, 0.5f);
            powder.StartLife = (0.4f, 0.75f);
            powder.StartSpeed = (1.4f, 3.4f);
            powder.Cone = 26f;
            powder.StartSize = (0.07f, 0.16f);
            powder.EndSize = 3f;
            powder.Growth = 0.5f;
            powder.Drag = 2f;
            // Half of gravity brings the snow down again within its short life; the fixed -0.25 of
            // Dust would leave it floating.
            powder.Acceleration = gravity * 0.5f;
            powder.Spin = (-30f, 30f);
        });

    /// <summary>Grains that spurt out ahead of the dust.</summary>
    public static ParticleSystem Grit(SceneObject parent, Color color, float size = 1f) => Add(parent, "Grit", ParticleAtlas.Dust, 1, grit =>
        {
            // The atlas has a single Dust cell, 47, hence the count of 1 above. With 2, the range
            // would run into MuzzleBurst at 48.
            grit.IsLit = true;
            grit.Colors = drift;
            grit.StartColor = color.WithAlpha(0.95f);
            grit.StartLife = (0.22f, 0.45f);
            // Faster than Dust, whose speeds are 0.8 to 3.6, and in a narrower cone. The longest
            // life, 0.45, is the shortest of Dust, so the grains are gone while the dust still
            // hangs.
            grit.StartSpeed = (2f * size, 5f * size);
            grit.Cone = 24f;
            grit.StartSize = (0.14f * size, 0.26f * size);
            grit.EndSize = 2.6f;
            grit.Growth = 0.6f;
            grit.Drag = 3.5f;
            grit.Acceleration = gravity * 0.4f;
        });

    /// <summary>Dust that a blast drives along the ground.</summary>
    public static ParticleSystem GroundDust(SceneObject parent, Color color, float size = 1f) =>
        Add(parent, "Ground dust", ParticleAtlas.Smoke, ParticleAtlas.SmokeKinds, dust =>
        {
            dust.IsLit = true;
            dust.Colors = drift;
            dust.StartColor = color.WithAlpha(0.42f);
            dust.StartLife = (0.9f, 1.8f);
            dust.StartSpeed = (5f * size, 9f * size);
            dust.Cone = 180f;
            dust.StartSize = (0.5f * size, 0.9f * size);
            dust.EndSize = 3f;
            dust.Growth = 0.5f;
            dust.Drag = 4.5f;
            dust.Spin = (-25f, 25f);
            // Belongs with the full cone of 180: BlackSmoke has the same cone without it and
            // spreads as a ball, while this dust has to keep low. No acceleration is set either,
            // so nothing here lifts it.
            dust.Flatness = 0.12f;
        });

    /// <summary>Cold air that sinks and crawls.</summary>
    public static ParticleSystem Frost(SceneObject parent, float size = 1f) => Add(parent, "Frost", ParticleAtlas.Smoke, ParticleAtlas.SmokeKinds, frost =>
        {
            // The one preset here that is not lit, so its pale blue does not depend on lights near
            // by.
            frost.IsLit = false;
            frost.Colors = drift;
            frost.StartColor = Color.FromBytes(186, 220, 240, 92);
            frost.StartLife = (0.7f, 1.5f);
            frost.StartSpeed = (0.6f * size, 2.6f * size);
            frost.Cone = 180f;
            frost.Radius = 0.3f * size;
            frost.StartSize = (0.4f * size, 0.8f * size);
            frost.EndSize = 2.6f;
            frost.Growth = 0.5f;
            frost.Drag = 3f;
            // A gentle pull, with drag to slow the spread, makes the air sink slowly instead of
            // falling like Powder or Grit.
            frost.Acceleration = new Vector3(0f, -0.7f, 0f);
        });
}
