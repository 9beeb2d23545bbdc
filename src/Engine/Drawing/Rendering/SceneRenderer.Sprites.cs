/*
 * Draws what is transparent and faces the viewer, over a scene whose solid things are already
 * there. DrawSprites sets up the blending, the program and the batch, then gathers in shown the
 * renderers whose layer the camera sees, sorts them, and goes on to DrawAir and DrawHalos.
 * DrawShown turns a run of renderers into as few draws as their order allows, and SwitchMarks
 * changes target, blend and program for marks on surfaces. Quads wait in the shared batch until
 * Flush and are drawn with the state of that moment, so each change of state needs a Flush before
 * it.
 */
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

internal sealed partial class SceneRenderer
{
    /// <summary>Behind those that <see cref="ShaderProgram"/> names.</summary>
    private const int DepthSlot = 4;

    /// <summary>OpenGL's names for a blend that multiplies by up to 2.</summary>
    private const int SourceColor = 0x0300,
        DestinationColor = 0x0306,
        AddUp = 0x8006;

    /// <summary>
    /// Cleared and refilled by each DrawSprites, so the list keeps its capacity and stops
    /// allocating once it has grown.
    /// </summary>
    private readonly List<SpriteRenderer> shown = [];

    private enum MarkBlend
    {
        /// <summary>No mark.</summary>
        None,

        /// <summary>It multiplies the surface that it lies on.</summary>
        Factor,

        /// <summary>It has a colour of its own: black paint stays black, whatever one multiplies it with.</summary>
        Cover,
    }

    /// <summary>The sprite pass: halos, particles, lines and trails.</summary>
    private void DrawSprites(RenderScene scene, in CameraView view)
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);

        // Raylib unbinds the program when the blend mode changes.
        Use(programs.Sprites, view);
        sprites.Begin();
        BindTexture(0, softSpot.Gpu.Id);
        // The batch outlives this call and DrawHalos leaves Glow at 1, so its state is set afresh
        // here.
        sprites.Glow = 0f;
        sprites.Light = Vector3.One;
        sprites.IsSoft = false;
        sprites.SetCell((1, 1), 0);
        shown.Clear();
        foreach (SpriteRenderer renderer in scene.Sprites)
        {
            if (view.Camera.Sees(renderer.Object.Layer))
            {
                shown.Add(renderer);
            }
        }

        SortFarthestFirst(view.Eye);
        if (isWarmingUp && view.EndlessDepth != null)
        {
            // Drivers finish a program when it first draws: not at the first shot.
            SwitchMarks(MarkBlend.Factor, view);
            // One quad through the marks' program, flushed while that program is in use.
            sprites.Add(view.Eye + view.Forward, view.Right, view.Up, default);
            sprites.Flush();
            SwitchMarks(MarkBlend.None, view);
            // This one is for the sprites' own program. It has no flush here and goes out with a
            // later one, that of DrawHalos at the latest.
            sprites.Add(view.Eye + view.Forward, view.Right, view.Up, default);
        }

        DrawAir(view);
        DrawHalos(scene, view);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        DrawCalls += sprites.DrawCalls;
    }

    /// <summary>
    /// Uniforms go to the program in use, so it is bound first. One program serves several cameras,
    /// so what depends on the view is set on each call.
    /// </summary>
    private void Use(ShaderProgram program, in CameraView view)
    {
        program.Use();
        program.Set("camera", view.ViewProjection);
        program.Set("eye", view.Eye);
        program.Set("fogDensity", Atmosphere.Current.FogDensity);
        program.Set("haze", light.Haze);
    }

    /// <summary>
    /// The last argument is the area of the whole picture one metre away. The edge vectors reach
    /// from the middle, so half sides of 0.8 and 0.5 give 0.8 * 0.5 * 4 = 1.6, which is 1.6 by 1.
    /// </summary>
    private SpriteView SpriteViewOf(in CameraView view) =>
        new(view.Eye, view.Right, view.Up, light, PixelAngleOf(view), view.ToRightEdge.Length() * view.ToUpperEdge.Length() * 4f);

    /// <summary>The width of a pixel one metre away.</summary>
    private float PixelAngleOf(in CameraView view) => view.ToUpperEdge.Length() * 2f / renderTarget!.Height;

    /// <summary>
    /// Keeps the order given, because blending depends on it, and flushes only where blend or
    /// texture changes: textures A, A, B, A make three draws. A mark counts as an ordinary sprite
    /// when the view has no EndlessDepth, since the marks' program needs that value.
    /// </summary>
    private void DrawShown(in CameraView view, ReadOnlySpan<SpriteRenderer> renderers)
    {
        // Null differs from any texture, so the first renderer binds its own, whatever the slot
        // held before.
        Texture? texture = null;
        SpriteView spriteView = SpriteViewOf(view);
        MarkBlend marking = MarkBlend.None;
        foreach (SpriteRenderer renderer in renderers)
        {
            MarkBlend wanted =
                !renderer.IsMark || view.EndlessDepth == null ? MarkBlend.None
                : renderer.IsLit ? MarkBlend.Cover
                : MarkBlend.Factor;
            if (marking != wanted)
            {
                sprites.Flush();
                marking = wanted;
                SwitchMarks(marking, view);
            }

            Texture own = renderer.Texture ?? softSpot;
            if (own != texture)
            {
                sprites.Flush();
                BindTexture(0, own.Gpu.Id);
                texture = own;
            }

            renderer.Render(sprites, spriteView, own);
        }

        // The last run is still waiting, and must go out before the blend and target change back.
        sprites.Flush();
        if (marking != MarkBlend.None)
        {
            SwitchMarks(MarkBlend.None, view);
        }
    }

    /// <summary>Marks read the depth buffer, so it can't test them as well.</summary>
    private void SwitchMarks(MarkBlend blend, in CameraView view)
    {
        RenderTarget target = view.Camera.Target?.RenderTarget ?? renderTarget!;
        if (blend == MarkBlend.None)
        {
            target.Begin();
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
            // Binding is enough: OpenGL keeps uniforms with their program, so those that
            // DrawSprites set still hold.
            programs.Sprites.Use();
            return;
        }

        target.BeginWithoutDepth();
        if (blend == MarkBlend.Factor)
        {
            // Source times destination is added to destination times source, so the result is 2 *
            // mark * surface. On a surface of 0.4, a mark of 0.5 leaves 0.4 and a mark of 1 gives
            // 0.8. The factors must be set before the custom mode, which applies them.
            Rlgl.SetBlendFactors(DestinationColor, SourceColor, AddUp);
            Rlgl.SetBlendMode(BlendMode.Custom);
        }
        else
        {
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        }

        // After the blend mode, whose change would unbind the program again.
        UseWithDepth(programs.Marks, view, target);
        programs.Marks.Set("covers", blend == MarkBlend.Cover ? 1f : 0f);
    }

    /// <summary>
    /// The view must have an EndlessDepth, and the target must have been begun without its depth,
    /// which is read here as a texture.
    /// </summary>
    private void UseWithDepth(ShaderProgram program, in CameraView view, RenderTarget seen)
    {
        Use(program, view);
        program.Set("sceneDepth", DepthSlot);
        program.Set("endlessDepth", view.EndlessDepth!.Value);
        BindTexture(DepthSlot, seen.Depth);
    }

    /// <summary>Insertion sort: the order hardly changes from frame to frame, and nothing is allocated.</summary>
    private void SortFarthestFirst(Vector3 eye)
    {
        for (int i = 1; i < shown.Count; i++)
        {
            SpriteRenderer renderer = shown[i];
            float distance = Vector3.DistanceSquared(renderer.Object.Position, eye);
            int place = i;
            // Lower DrawOrder comes first, and only among equals does distance decide. Squared
            // distances 9 and 25 at order 0 and 100 at order 1 end as 25, 9, 100. Full ties stay
            // as they were, as neither test holds for them.
            while (
                place > 0
                && (
                    renderer.DrawOrder - shown[place - 1].DrawOrder is var order && order != 0
                        ? order < 0
                        : Vector3.DistanceSquared(shown[place - 1].Object.Position, eye) < distance
                )
            )
            {
                shown[place] = shown[place - 1];
                place--;
            }

            shown[place] = renderer;
        }
    }

    private void DrawHalos(RenderScene scene, in CameraView view)
    {
        // DrawAir may have left another texture in the slot.
        BindTexture(0, softSpot.Gpu.Id);
        sprites.Glow = 1f;
        sprites.IsSoft = false;
        sprites.SetCell((1, 1), 0);
        SpriteView spriteView = SpriteViewOf(view);
        foreach (PointLight pointLight in scene.PointLights)
        {
            if (pointLight.Halo > 0f && view.Camera.Sees(pointLight.Object.Layer))
            {
                Vector3 rgb = pointLight.Color.Rgb;
                // Divided by its largest part, the colour keeps its hue but not the lamp's
                // brightness: (2, 1, 0.5) becomes (1, 0.5, 0.25). The floor of 0.001 keeps a black
                // light from dividing by zero.
                Color color = Color.Of(rgb / MathF.Max(0.001f, MathF.Max(rgb.X, MathF.Max(rgb.Y, rgb.Z))));
                // A small, strong core, and below it a faint glow of the full size around the same
                // point.
                sprites.AddBillboard(pointLight.Object.Position, pointLight.Halo * 0.2f, 0f, color.WithAlpha(0.65f), spriteView);
                sprites.AddBillboard(pointLight.Object.Position, pointLight.Halo, 0f, color.WithAlpha(0.13f), spriteView);
            }
        }

        sprites.Flush();
    }
}
