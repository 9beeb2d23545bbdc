/*
 * Makes particle systems for what a hit throws off or leaves behind. Chips, glass and ice go
 * through Pieces, which fills in a common look and then lets the caller's function change it;
 * snow, scraps and holes give Add their whole look. Where flying bits take a size, it scales only
 * the upper ends of speed and size, so a bigger hit mixes large, fast bits with small, slow ones.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>Solid things that fly off, and marks that stay.</summary>
public static partial class Specks
{
    /// <summary>Splinters of stone, earth or wood.</summary>
    public static ParticleSystem Chips(SceneObject parent, Color color, float size = 1f) => Pieces(parent, "Chips", Sheet.Chip, size, chips =>
        (chips.TakesLight, chips.StartColor, chips.OtherStartColor) = (true, color, color.Times(0.65f)));

    public static ParticleSystem Glass(SceneObject parent, float size = 1f) => Pieces(parent, "Glass", Sheet.Glass, size, _ => { });

    /// <summary>
    /// Overrides speed, size and cone, but keeps the life, pull, spin and colours from Pieces.
    /// </summary>
    public static ParticleSystem Ice(SceneObject parent, float size = 1f) => Pieces(parent, "Ice", Sheet.Ice, size, ice =>
        (ice.StartSpeed, ice.StartSize, ice.Cone) = ((1.5f, 7f * size), (0.05f, 0.22f * size), 100f));

    public static ParticleSystem Snow(SceneObject parent, float size = 1f) => Add(parent, "Snow", Sheet.Snow, 1, snow =>
    {
        (snow.TakesLight, snow.Colors) = (true, drift);
        (snow.StartLife, snow.StartSpeed, snow.StartSize) = ((0.5f, 1.1f), (1f, 5f * size), (0.06f, 0.26f * size));
        (snow.Cone, snow.Pull, snow.Drag, snow.Spin) = (120f, gravity * 0.6f, 2.2f, (-160f, 160f));
    });

    /// <summary>Coloured scraps that flutter down.</summary>
    public static ParticleSystem Scraps(SceneObject parent, Color color, Color other) => Add(parent, "Scraps", Sheet.Paper, 1, paper =>
    {
        (paper.Colors, paper.StartColor, paper.OtherStartColor) = (solid, color, other);
        (paper.StartLife, paper.StartSpeed, paper.StartSize) = ((0.9f, 2.2f), (2f, 8f), (0.05f, 0.11f));
        (paper.Cone, paper.Pull, paper.Drag, paper.Spin) = (70f, gravity * 0.35f, 2.6f, (-420f, 420f));
    });

    /// <summary>A hole that stays in what was hit.</summary>
    public static ParticleSystem Hole(SceneObject parent, int cell, float size, float seconds = 12f) => Add(parent, "Hole", cell, 1, hole =>
    {
        (hole.TakesLight, hole.LiesFlat, hole.DrawOrder, hole.MaxCount) = (true, true, -5, 60);
        (hole.StartSpeed, hole.StartLife, hole.StartSize, hole.Colors) = (0f, seconds, (size * 0.8f, size * 1.2f), solid);
        // Lifted a little along the parent's Z, because a mark in the same plane as the surface
        // would flicker against it. That Z must therefore point out of what was hit.
        hole.Object.LocalPosition = new Vector3(0f, 0f, 0.008f);
    });

    /// <summary>
    /// Keep size above about 0.3: at 0.25 the largest piece would be 0.021, below the smallest at
    /// 0.025.
    /// </summary>
    private static ParticleSystem Pieces(SceneObject parent, string name, int cell, float size, Action<ParticleSystem> look) =>
        Add(parent, name, cell, Sheet.PieceKinds, pieces =>
        {
            pieces.Colors = solid;
            (pieces.StartLife, pieces.StartSpeed, pieces.StartSize) = ((0.5f, 1.2f), (1.5f, 5.5f * size), (0.025f, 0.085f * size));
            (pieces.Cone, pieces.Pull, pieces.Spin) = (62f, gravity, (-700f, 700f));
            // Runs last so that its values win: ice ends with a cone of 100, not 62.
            look(pieces);
        });
}
