using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

internal sealed partial class SceneRenderer
{
    private const float ContactShadowsTo = 45f;

    /// <summary>
    /// How dark they are under a foot and under the body. Moonlight that casts a shadow as well takes nothing off: many places lie in the
    /// shadow of houses, where these are the only ones.
    /// </summary>
    private const float SoleDarkness = 0.80f,
        BodyDarkness = 0.62f;

    /// <summary>Metres under a man's foot and his body.</summary>
    private const float SoleShadow = 0.24f,
        BodyShadow = 0.66f;

    /// <summary>
    /// Far patches are seen so flat that they would be a line: from this many metres on they reach out towards the eye and away from it.
    /// </summary>
    private const float StretchedFrom = 6f,
        LongestStretch = 3f;

    /// <summary>Metres above the ground at which a figure no longer darkens it.</summary>
    private const float NoContactAt = 4f;

    /// <summary>Metres above the ground at which a part of a man's size no longer darkens it.</summary>
    private const float NoSoleAt = 0.65f;

    /// <summary>Metres above the ground at which a torn limb or a hat no longer darkens it, and how far its shadow reaches past it.</summary>
    private const float NoThingAt = 0.3f,
        PastThing = 0.14f;

    /// <summary>Compared with a thing's own size and height. A flat one must hide the middle of its shadow.</summary>
    private const float ThingShadow = 1.5f,
        ThingRelief = 0.4f;

    /// <summary>Behind those that <see cref="ShaderProgram"/> names.</summary>
    private const int DepthSlot = 4;

    private readonly List<SpriteRenderer> shown = [];

    /// <summary>The sprite pass: contact shadows, halos, particles, lines and trails.</summary>
    private void DrawSprites(RenderScene scene, in CameraView view)
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);

        // Raylib unbinds the program when the blend mode changes.
        Use(programs.Sprites, view);
        sprites.Begin();
        BindTexture(0, softSpot.Gpu.Id);
        sprites.Glow = 0f;
        sprites.Light = Vector3.One;
        sprites.IsSoft = false;
        sprites.SetCell((1, 1), 0);
        DrawContactShadows(scene, view);
        DrawShadowsOfThings(scene, view);
        sprites.Flush();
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
            SwitchMarks(true, view);
            sprites.Add(view.Eye + view.Forward, view.Right, view.Up, default);
            sprites.Flush();
            SwitchMarks(false, view);
        }

        DrawAir(view);
        DrawHalos(scene, view);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        DrawCalls += sprites.DrawCalls;
    }

    private void Use(ShaderProgram program, in CameraView view)
    {
        program.Use();
        program.Set("camera", view.ViewProjection);
        program.Set("eye", view.Eye);
        program.Set("fogDensity", Atmosphere.Current.FogDensity);
        program.Set("haze", light.Haze);
    }

    private SpriteView SpriteViewOf(in CameraView view) =>
        new(view.Eye, view.Right, view.Up, light, PixelAngleOf(view), view.ToRightEdge.Length() * view.ToUpperEdge.Length() * 4f);

    /// <summary>The width of a pixel one metre away.</summary>
    private float PixelAngleOf(in CameraView view) => view.ToUpperEdge.Length() * 2f / renderTarget!.Height;

    private void DrawShown(in CameraView view, ReadOnlySpan<SpriteRenderer> renderers)
    {
        Texture? texture = null;
        SpriteView spriteView = SpriteViewOf(view);
        bool isMarking = false;
        foreach (SpriteRenderer renderer in renderers)
        {
            if (isMarking != (renderer.IsMark && view.EndlessDepth != null))
            {
                sprites.Flush();
                isMarking = !isMarking;
                SwitchMarks(isMarking, view);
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

        sprites.Flush();
        if (isMarking)
        {
            SwitchMarks(false, view);
        }
    }

    /// <summary>Marks read the depth buffer, so it can't test them as well.</summary>
    private void SwitchMarks(bool on, in CameraView view)
    {
        RenderTarget target = view.Camera.Target?.RenderTarget ?? renderTarget!;
        if (!on)
        {
            target.Begin();
            programs.Sprites.Use();
            return;
        }

        target.BeginWithoutDepth();
        UseWithDepth(programs.Marks, view, target);
    }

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
                Color color = Color.Of(rgb / MathF.Max(0.001f, MathF.Max(rgb.X, MathF.Max(rgb.Y, rgb.Z))));
                sprites.AddBillboard(pointLight.Object.Position, pointLight.Halo * 0.2f, 0f, color.WithAlpha(0.65f), spriteView);
                sprites.AddBillboard(pointLight.Object.Position, pointLight.Halo, 0f, color.WithAlpha(0.13f), spriteView);
            }
        }

        sprites.Flush();
    }

    /// <summary>Blob shadows under each foot and the body. A foot's fades as it lifts.</summary>
    private void DrawContactShadows(RenderScene scene, in CameraView view)
    {
        foreach (SkinnedRenderer skinned in scene.SkinnedMeshes)
        {
            if (
                skinned.Feet.Length == 0
                || skinned.Aloft >= NoContactAt
                || !view.Camera.Sees(skinned.Object.Layer)
                || Vector3.Distance(skinned.Object.Position, view.Eye) > ContactShadowsTo
            )
            {
                continue;
            }

            Matrix4x4 place = skinned.Root.ToWorld;
            float ground = place.Translation.Y - skinned.Aloft,
                there = 1f - (skinned.Material?.GetFloat("gone") ?? 0f),
                contact = there * (1f - MathF.Max(skinned.Aloft, 0f) / NoContactAt),
                scale = Largest(skinned.Root.Scale),
                size = 0f,
                carrying = 0f;
            Vector3 middle = Vector3.Zero;
            foreach (Foot foot in skinned.Feet)
            {
                if (foot.Bone >= skinned.Bones.Length)
                {
                    continue;
                }

                Vector3 sole = Vector3.Transform(Vector3.Transform(foot.Position, skinned.Bones[foot.Bone]), place);
                size = MathF.Max(size, foot.Size * scale);
                float height = (sole.Y - ground) / foot.Size,
                    lifted = Math.Clamp((height - 0.09f) * 4f, 0f, 0.8f),
                    near = Math.Clamp((NoSoleAt - height) * 4f, 0f, 1f),
                    weight = MathF.Max(near, 0.001f); // Who leaps has none near the ground.
                middle += sole * weight;
                carrying += weight;
                Darken(
                    sole with
                    {
                        Y = ground,
                    },
                    SoleShadow * foot.Size * scale,
                    SoleDarkness * contact * (1f - lifted) * near,
                    view.Eye
                );
            }

            Darken(
                (middle / MathF.Max(carrying, 0.001f)) with
                {
                    Y = ground,
                },
                BodyShadow * size,
                BodyDarkness * contact,
                view.Eye
            );
        }
    }

    private void DrawShadowsOfThings(RenderScene scene, in CameraView view)
    {
        foreach (ContactShadow thing in scene.ContactShadows)
        {
            if (view.Camera.Sees(thing.Object.Layer) && Vector3.Distance(thing.Object.Position, view.Eye) < ContactShadowsTo)
            {
                foreach (Collider collider in thing.Colliders)
                {
                    Darken(collider.Shape, thing.Ground, thing.Darkness, view.Eye);
                }
            }
        }
    }

    /// <summary>An ellipse as long and wide as the shape.</summary>
    private void Darken(in RoundedBox shape, float ground, float darkness, Vector3 eye)
    {
        float high = shape.ExtentAlong(Vector3.UnitY),
            top = shape.Centre.Y + high - ground,
            gap = MathF.Max(0f, top - 2f * high),
            strength = SoleDarkness * darkness * Math.Clamp(top / (2f * high), 0f, 1f) * (1f - gap / NoThingAt);
        if (strength <= 0f)
        {
            return;
        }

        Vector3 along = LongestOnGround(shape),
            across = new(-along.Z, 0f, along.X);
        float nearer = SpriteBatch.ShareTowardsEye(MathF.Min(Decals.GroundRelief, ThingRelief * top), eye.Y - ground);
        AddDark(
            shape.Centre with
            {
                Y = ground,
            },
            across * (shape.ExtentAlong(across) * ThingShadow + PastThing),
            along * (shape.ExtentAlong(along) * ThingShadow + PastThing),
            strength,
            eye,
            nearer
        );
    }

    /// <summary>The direction in which it is longest, seen from above.</summary>
    private static Vector3 LongestOnGround(in RoundedBox shape)
    {
        Vector3 longest = Vector3.Zero;
        for (int axis = 0; axis < 3; axis++)
        {
            Vector3 half = default;
            half[axis] = shape.HalfExtents[axis];
            half = Vector3.Transform(half, shape.Rotation) with { Y = 0f };
            longest = half.LengthSquared() > longest.LengthSquared() ? half : longest;
        }

        return longest.LengthSquared() > 1e-6f ? Vector3.Normalize(longest) : Vector3.UnitX;
    }

    private void Darken(Vector3 centre, float radius, float strength, Vector3 eye)
    {
        if (strength <= 0f)
        {
            return;
        }

        Vector3 towards = (eye - centre) with { Y = 0f };
        float distance = towards.Length();
        towards = distance > 0.01f ? towards / distance : Vector3.UnitZ;
        AddDark(
            centre,
            new Vector3(-towards.Z, 0f, towards.X) * radius,
            towards * (radius * Math.Clamp(distance / StretchedFrom, 1f, LongestStretch)),
            strength,
            eye,
            SpriteBatch.ShareTowardsEye(Decals.GroundRelief, eye.Y - centre.Y)
        );
    }

    /// <param name="nearer">The share of the way to the eye by which it is lifted off the ground.</param>
    private void AddDark(Vector3 centre, Vector3 across, Vector3 along, float strength, Vector3 eye, float nearer) =>
        sprites.Add(
            Vector3.Lerp(centre, eye, nearer),
            across * (1f - nearer),
            along * (1f - nearer),
            new Color(0.016f, 0.024f, 0.04f, strength)
        );
}
