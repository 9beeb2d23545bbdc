/*
 * Assembles lightning from a line, a glow and sparks, which a LighttingEffect on the root holds
 * together. Build makes the full-size bolt, also used for the arc between two bodies. Bolt thins
 * it for the gun and gives it a time to live.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Lightning.</summary>
internal static class Bolts
{
    [Template("Effects/EF_Lighting")]
    private static SceneObject Bolt()
    {
        var root = new SceneObject("EF_Lighting");

        // The gun's bolts are seen end on and twenty a second: at full size they add up to a blot that hides the target.
        LighttingEffect bolt = Build(root);
        // These lines must follow Build, which sets the same fields to its own, larger look.
        bolt.RandomParSize = new Vector2(0.22f, 0.42f);
        bolt.GlowColor = bolt.GlowColor.WithAlpha(0.13f);
        // This also turns the taper round: Build narrows from 0.12 to 0.07, while this widens from
        // 0.045 to 0.15.
        bolt.LightingMesh.StartWidth = 0.045f;
        bolt.LightingMesh.EndWidth = 0.15f;
        bolt.RndX = bolt.RndY = bolt.RndZ = new Vector2(-0.018f, 0.018f);
        root.Add<DestroyThisTimed>(timed => timed.destroyTime = 0.6f);
        return root;
    }

    public static LighttingEffect Build(SceneObject root)
    {
        LineRenderer line = new SceneObject("Bolt", root).Add<LineRenderer>(made =>
        {
            made.Texture = ParticleAtlas.Texture;
            made.Cell = ParticleAtlas.Bolt;
            made.IsAdditive = true;
            made.StartWidth = 0.12f;
            made.EndWidth = 0.07f;
        });
        ParticleSystem glow = ParticlePresets.Glow(root, EffectTemplates.Charge),
            sparks = ParticlePresets.Glints(root, EffectTemplates.Charge);
        sparks.Burst = 16;
        sparks.Duration = 0.05f;
        // Line, glow and sparks must exist by now, as the effect only takes references to them.
        return root.Add<LighttingEffect>(bolt =>
        {
            bolt.LightingMesh = line;
            bolt.Glow = glow;
            bolt.SpaxParticles = sparks;
            bolt.TotalDisplace = 16;
            bolt.BeginColor = Color.FromBytes(226, 236, 255);
            bolt.Endcolor = Color.FromBytes(150, 185, 255);
            bolt.GlowColor = Color.FromBytes(96, 130, 255, 60);
            bolt.RndX = new Vector2(-0.03f, 0.03f);
            bolt.RndY = new Vector2(-0.03f, 0.03f);
            bolt.RndZ = new Vector2(-0.03f, 0.03f);
        });
    }
}
