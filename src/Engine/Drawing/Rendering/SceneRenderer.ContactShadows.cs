using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Blob shadows where figures and things touch the ground.</summary>
internal sealed partial class SceneRenderer
{
    private const float ContactShadowsTo = 45f;

    private readonly List<(RoundedBox Shape, float Ground)> shaded = [];
    private readonly List<LyingPatch> patches = [];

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

    /// <summary>
    /// Metres above the ground at which the thinnest limb no longer darkens it, and how much higher others may be for each metre of their
    /// width: somebody who begins to fall must not lose his shadow at once.
    /// </summary>
    private const float NoThingAt = 0.3f,
        HigherIfWide = 8f;

    /// <summary>
    /// Metres that such a shadow reaches past the thing, and more for each metre of its thickness and of the gap below it. A plate has a
    /// narrow rim with corners like its own; what is thick hides more of the sky, and mostly is round.
    /// </summary>
    private const float PastThing = 0.11f,
        PastThickness = 0.75f,
        Softness = 0.25f;

    /// <summary>The most that the shadows of limbs and bodies take together where they lie on each other.</summary>
    private const float MostOfThings = 0.57f;

    /// <summary>Metres that the ground behind a figure may lie above his own without cutting the patch.</summary>
    private const float Unevenness = 0.12f;

    /// <summary>
    /// Blob shadows under each foot and the body, and under what lies there. They fall on whatever the depth buffer has there, so slopes,
    /// steps and kerbs don't cut them. What lies on them isn't in it yet.
    /// </summary>
    private void DrawContactShadows(RenderScene scene, in CameraView view)
    {
        if (view.EndlessDepth == null)
        {
            return;
        }

        RenderTarget seen = view.Camera.Target?.RenderTarget ?? renderTarget!;
        seen.BeginWithoutDepth();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        UseWithDepth(programs.GroundShade, view, seen);
        light.Apply(programs.GroundShade, view, null);
        sprites.Begin();
        if (isWarmingUp)
        {
            sprites.AddShade(view.Eye + view.Forward, Vector2.UnitX, Vector2.One, Vector2.Zero, Vector2.UnitX, 0f, 0f);
        }

        AddContactShadows(scene, view);
        AddShadowsOfThings(scene, view);
        sprites.Flush();
        DrawCalls += sprites.DrawCalls;
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthMask();
        CameraView.CullBackFaces(view.IsFlipped);
        seen.Begin();
    }

    private void AddContactShadows(RenderScene scene, in CameraView view)
    {
        foreach (SkinnedRenderer skinned in scene.SkinnedMeshes)
        {
            if (
                skinned.Feet.Length == 0
                || skinned.Shadow != null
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

    private void AddShadowsOfThings(RenderScene scene, in CameraView view)
    {
        patches.Clear();
        foreach (ContactShadow thing in scene.ContactShadows)
        {
            if (view.Camera.Sees(thing.Object.Layer) && Vector3.Distance(thing.Object.Position, view.Eye) < ContactShadowsTo)
            {
                shaded.Clear();
                thing.AddShapes(shaded);
                foreach ((RoundedBox shape, float ground) in shaded)
                {
                    AddPatch(shape, ground, thing.Darkness, view.Eye);
                }
            }
        }

        Span<LyingPatch> all = CollectionsMarshal.AsSpan(patches);
        foreach (ref readonly LyingPatch one in all)
        {
            // Each multiplies what is left. In logarithms that is a sum.
            float sum = 0f;
            foreach (ref readonly LyingPatch other in all)
            {
                sum += other.Density * other.At(one.Centre);
            }

            float share = MathF.Min(1f, -MathF.Log(1f - MostOfThings) / sum);
            Darken(one.Centre, one.Along, one.Radii, one.Core, 1f - MathF.Exp(-one.Density * share), view.Eye);
        }
    }

    /// <summary>As long and wide as the shape, softer the higher that is. Only the soft rim is stretched where it is far away.</summary>
    private void AddPatch(in RoundedBox shape, float ground, float darkness, Vector3 eye)
    {
        Vector3 along = LongestOnGround(shape),
            across = new(-along.Z, 0f, along.X);
        float high = shape.ExtentAlong(Vector3.UnitY),
            wide = shape.ExtentAlong(across),
            top = shape.Centre.Y + high - ground,
            gap = MathF.Max(0f, top - 2f * high),
            strength =
                SoleDarkness * darkness * Math.Clamp(top / (2f * high), 0f, 1f) * (1f - gap / (NoThingAt + HigherIfWide * wide));
        if (strength > 0f)
        {
            Vector2 towards = TowardsOnGround(shape.Centre, eye, out float distance),
                half = new(shape.ExtentAlong(along), wide),
                turned = Vector2.Abs(new(along.X * towards.X + along.Z * towards.Y, across.X * towards.X + across.Z * towards.Y)),
                radii =
                    half
                    + (PastThing + PastThickness * 2f * high + Softness * gap)
                        * (Vector2.One + turned * (StretchAt(distance) - 1f));
            patches.Add(
                new LyingPatch(
                    shape.Centre with
                    {
                        Y = ground,
                    },
                    new Vector2(along.X, along.Z),
                    radii,
                    Vector2.Max(half - new Vector2(2f * high + Softness * gap), Vector2.Zero) / radii,
                    -MathF.Log(1f - strength)
                )
            );
        }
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

    /// <summary>Stretched along the line of sight where it is far away.</summary>
    private void Darken(Vector3 centre, float radius, float strength, Vector3 eye)
    {
        Vector2 towards = TowardsOnGround(centre, eye, out float distance);
        Darken(centre, towards, new Vector2(radius * StretchAt(distance), radius), Vector2.Zero, strength, eye);
    }

    private void Darken(Vector3 centre, Vector2 along, Vector2 radii, Vector2 core, float strength, Vector3 eye)
    {
        float height = eye.Y - centre.Y;
        if (strength > 0f && height > 0f)
        {
            Vector2 towards = TowardsOnGround(centre, eye, out float distance);
            float beyond = MathF.Min(Unevenness * distance / height, radii.X * 0.5f);
            sprites.AddShade(centre, along, radii, core, towards, beyond, strength);
        }
    }

    private static float StretchAt(float distance) => Math.Clamp(distance / StretchedFrom, 1f, LongestStretch);

    private static Vector2 TowardsOnGround(Vector3 from, Vector3 eye, out float distance)
    {
        Vector2 towards = new(eye.X - from.X, eye.Z - from.Z);
        distance = towards.Length();
        return distance > 0.01f ? towards / distance : Vector2.UnitY;
    }
}
