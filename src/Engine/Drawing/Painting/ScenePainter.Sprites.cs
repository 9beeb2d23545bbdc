/*
 * Draws the flat, blended things of a scene in one pass: contact shadows first, then the sprite
 * drawers from far to near, then the halos of lamps. All three go through the same batch, which
 * collects quads until Flush. Texture, glow and floor hold for whatever is added next, so each
 * group sets its own and flushes before the next one changes them.
 */
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

internal sealed partial class ScenePainter
{
    /// <summary>
    /// Refilled on each call with the drawers on layers that this camera sees, so that the list's
    /// memory is used again.
    /// </summary>
    private readonly List<SpriteDrawer> shown = [];

    /// <summary>Soft spots of all kinds: contact shadows, halos, particles, lines and trails.</summary>
    private void DrawSprites(Stage stage, in CameraView view)
    {
        // Culling is still off when this returns; only the blending is put back.
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);

        // The library lets go of the program when it changes the blending.
        programs.Sprites.Use();
        programs.Sprites.Set("camera", view.FromWorld);
        programs.Sprites.Set("eye", view.Eye);
        programs.Sprites.Set("fogDensity", Air.Current.FogDensity);
        programs.Sprites.Set("haze", light.Haze);
        sprites.Begin();
        BindTexture(0, softSpot.OnCard.Id);
        (sprites.Glow, sprites.Light, sprites.Floor) = (0f, Vector3.One, SpriteBatch.NoFloor);
        sprites.Show((1, 1), 0);
        DrawContactShadows(stage, view);
        sprites.Flush();
        shown.Clear();
        foreach (SpriteDrawer drawer in stage.Sprites)
        {
            if (view.Camera.Sees(drawer.Object.Layer))
            {
                shown.Add(drawer);
            }
        }

        SortFarthestFirst(view.Eye);
        DrawShown(view);
        DrawHalos(stage, view);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        DrawCalls += sprites.DrawCalls;
    }

    private void DrawShown(in CameraView view)
    {
        Texture? texture = null;
        var sight = new Sight(view.Eye, view.Right, view.Up, light);
        foreach (SpriteDrawer drawer in shown)
        {
            Texture own = drawer.Texture ?? softSpot;
            // Quads that wait in the batch belong to the texture bound before, so they must be
            // flushed before another is bound. Starting from null makes the first drawer bind its
            // own.
            if (own != texture)
            {
                sprites.Flush();
                BindTexture(0, own.OnCard.Id);
                texture = own;
            }

            drawer.Paint(sprites, sight, own);
        }

        sprites.Flush();
    }

    /// <summary>Insertion: the order hardly changes from frame to frame, and nothing is allocated.</summary>
    private void SortFarthestFirst(Vector3 eye)
    {
        for (int i = 1; i < shown.Count; i++)
        {
            SpriteDrawer drawer = shown[i];
            float distance = Vector3.DistanceSquared(drawer.Object.Position, eye);
            int place = i;
            // A lower DrawOrder goes first whatever the distance; only among equals does the
            // farther one go first. Full ties stay in the stage's order, as neither comparison is
            // true for them.
            while (place > 0 && (drawer.DrawOrder - shown[place - 1].DrawOrder is var order && order != 0
                ? order < 0
                : Vector3.DistanceSquared(shown[place - 1].Object.Position, eye) < distance))
            {
                shown[place] = shown[place - 1];
                place--;
            }

            shown[place] = drawer;
        }
    }

    private void DrawHalos(Stage stage, in CameraView view)
    {
        // The last drawer may have left another texture bound.
        BindTexture(0, softSpot.OnCard.Id);
        (sprites.Glow, sprites.Floor) = (1f, SpriteBatch.NoFloor);
        sprites.Show((1, 1), 0);
        var sight = new Sight(view.Eye, view.Right, view.Up, light);
        foreach (Lamp lamp in stage.Lamps)
        {
            if (lamp.Halo > 0f && view.Camera.Sees(lamp.Object.Layer))
            {
                Vector3 rgb = lamp.Color.Rgb;
                // Scales the brightest channel to 1 and keeps the hue: (2, 1, 0.5) becomes (1,
                // 0.5, 0.25). The lower limit keeps a black lamp from dividing by zero.
                Color color = Color.Of(rgb / MathF.Max(0.001f, MathF.Max(rgb.X, MathF.Max(rgb.Y, rgb.Z))));
                // A small strong core, a fifth of the halo's size, with the wide faint one over
                // it.
                sprites.AddFacing(lamp.Object.Position, lamp.Halo * 0.2f, 0f, color.WithAlpha(0.65f), sight);
                sprites.AddFacing(lamp.Object.Position, lamp.Halo, 0f, color.WithAlpha(0.13f), sight);
            }
        }

        sprites.Flush();
    }

    /// <summary>A dark spot under each foot and a broad one under the body. It fades as the foot lifts.</summary>
    private void DrawContactShadows(Stage stage, in CameraView view)
    {
        // Weaker where a shadow map already darkens the ground.
        float strength = shadows != null ? 0.45f : 0.80f;
        foreach (SkinnedDrawer figure in stage.Figures)
        {
            if (figure.Feet.Length == 0 || !view.Camera.Sees(figure.Object.Layer) || Vector3.Distance(figure.Object.Position, view.Eye) > 45f)
            {
                continue;
            }

            Matrix4x4 place = figure.Root.ToWorld;
            // The height of the figure's root counts as the ground; the scenery below is not
            // asked.
            float ground = place.Translation.Y, size = Largest(figure.Root.Scale);
            Vector3 middle = Vector3.Zero;
            foreach (Foot foot in figure.Feet)
            {
                if (foot.Bone >= figure.Bones.Length)
                {
                    continue;
                }

                // The bone's matrix leads into the root's space, and the root's matrix from there
                // into the world.
                Vector3 sole = Vector3.Transform(Vector3.Transform(foot.Place, figure.Bones[foot.Bone]), place);
                middle += sole / figure.Feet.Length;
                // Up to 0.09 above the ground a foot counts as standing. At 0.19 it is 0.4 lifted
                // and keeps 60% of the strength; from 0.29 on a fifth remains.
                float lifted = Math.Clamp((sole.Y - ground - 0.09f) * 4f, 0f, 0.8f);
                // Raised a little off the ground, and more than the body's spot below, so that no
                // two of these surfaces share a plane.
                Darken(sole with { Y = ground + 0.016f }, 0.24f * size, strength * (1f - lifted));
            }

            Darken(middle with { Y = ground + 0.012f }, 0.62f * size, strength * 0.75f);
        }
    }

    /// <summary>
    /// Both edges lie along x and z, so the spot is level and does not turn to the eye as halos do.
    /// </summary>
    private void Darken(Vector3 centre, float radius, float strength) =>
        sprites.Add(centre, new Vector3(radius, 0f, 0f), new Vector3(0f, 0f, radius), new Color(0.016f, 0.024f, 0.04f, strength));
}
