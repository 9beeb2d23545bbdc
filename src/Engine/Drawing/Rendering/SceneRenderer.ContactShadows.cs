using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Blob shadows where figures touch the ground.</summary>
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

    /// <summary>Metres that the ground behind a figure may lie above his own without cutting the patch.</summary>
    private const float Unevenness = 0.12f;

    /// <summary>
    /// Blob shadows under each foot and the body. They fall on whatever the depth buffer has there, so slopes, steps and kerbs don't cut
    /// them.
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
            sprites.AddShade(view.Eye + view.Forward, Vector2.UnitX, Vector2.One, 0f, 0f);
        }

        AddContactShadows(scene, view);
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
                || skinned.Aloft >= NoContactAt
                || !view.Camera.Sees(skinned.Object.Layer)
                || Vector3.Distance(skinned.Object.Position, view.Eye) > ContactShadowsTo
            )
            {
                continue;
            }

            Matrix4x4 place = skinned.Root.ToWorld;
            float floor = place.Translation.Y - skinned.Aloft,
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
                float height = MathF.Max(0f, sole.Y - floor) / foot.Size,
                    lifted = Math.Clamp((height - 0.09f) * 4f, 0f, 0.8f),
                    near = Math.Clamp((NoSoleAt - height) * 4f, 0f, 1f),
                    weight = MathF.Max(near, 0.001f); // Who leaps has none near the ground.
                middle += sole * weight;
                carrying += weight;
                Darken(sole, floor, SoleShadow * foot.Size * scale, SoleDarkness * contact * (1f - lifted) * near, view.Eye);
            }

            Darken(middle / MathF.Max(carrying, 0.001f), floor, BodyShadow * size, BodyDarkness * contact, view.Eye);
        }
    }

    /// <summary>
    /// On the floor that the figure stands on, or lower if it has fallen off that. Stretched along the line of sight where it is far away.
    /// </summary>
    private void Darken(Vector3 centre, float floor, float radius, float strength, Vector3 eye)
    {
        centre.Y = MathF.Min(centre.Y, floor);
        float height = eye.Y - centre.Y;
        if (strength > 0f && height > 0f)
        {
            Vector2 towards = TowardsOnGround(centre, eye, out float distance),
                radii = new(radius * Math.Clamp(distance / StretchedFrom, 1f, LongestStretch), radius);
            float beyond = MathF.Min(Unevenness * distance / height, radii.X * 0.5f);
            sprites.AddShade(centre, towards, radii, beyond, strength);
        }
    }

    private static Vector2 TowardsOnGround(Vector3 from, Vector3 eye, out float distance)
    {
        Vector2 towards = new(eye.X - from.X, eye.Z - from.Z);
        distance = towards.Length();
        return distance > 0.01f ? towards / distance : Vector2.UnitY;
    }
}
