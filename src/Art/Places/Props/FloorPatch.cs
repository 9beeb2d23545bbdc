/*
 * Builds a scene object for a patch of floor with two children: a square lattice of glowing
 * decals, filled once, and a portal that starts inactive. The caller places the patch through
 * Create and later finds the portal by its name to switch it on.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A detected plane: a lattice of lights on the floor, and a portal in it that is hidden until a zombie comes.</summary>
public static class FloorPatch
{
    public const string Portal = "GroundPortal";

    private const int Dots = 4;
    private const float Spacing = 0.3f;

    private static readonly Color light = Color.FromBytes(255, 190, 80);

    public static SceneObject Create(Vector3 place)
    {
        var plane = new SceneObject("ARPlane") { LocalPosition = place };
        ParticleSystem lattice = new SceneObject("Lattice", plane).Add<ParticleSystem>(system =>
        {
            system.Texture = ParticleAtlas.Texture;
            system.Cells = ParticleAtlas.Texture.Cells.Across * ParticleAtlas.Texture.Cells.Down;
            system.IsDecal = system.IsAdditive = true;
            // Room for the whole lattice: with Dots at 4 that is 9 by 9, or 81 lights, reaching
            // 1.2 m each way from the middle.
            system.MaxCount = (2 * Dots + 1) * (2 * Dots + 1);
        });
        for (int x = -Dots; x <= Dots; x++)
        {
            for (int z = -Dots; z <= Dots; z++)
            {
                // The position includes place itself, 3 cm above the floor, and the endless life
                // means that nothing has to emit the lights again.
                lattice.Emit(
                    new Particle
                    {
                        Position = place + new Vector3(x * Spacing, 0.03f, z * Spacing),
                        Facing = Vector3.UnitY,
                        Size = 0.15f,
                        Life = float.MaxValue,
                        Cell = ParticleAtlas.Spot,
                        Color = light,
                    }
                );
            }
        }

        // Activating this object is all that is needed to start the whirl, since it plays on
        // enable and loops.
        var portal = new SceneObject(Portal, plane) { Active = false };
        ParticleSystem whirl = ParticlePresets.Shock(portal, light.WithAlpha(0.6f), 2.4f, 1.4f);
        whirl.Cell = ParticleAtlas.Portal;
        whirl.EndSize = 1.2f;
        whirl.Spin = 190f;
        whirl.Rate = 2f;
        whirl.Loops = whirl.PlaysOnEnable = true;
        return plane;
    }
}
