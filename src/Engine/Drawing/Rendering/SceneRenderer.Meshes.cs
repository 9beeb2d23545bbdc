/*
 * Turns the meshes of a scene into draw items, draws such items, and renders the shadow map.
 * Collect culls rigid and skinned meshes against the view, picks a level of detail and adds them
 * to a draw list with their distance; DrawItem later sets program, textures, transform and culling
 * for one of them. DrawShadows bypasses the list and goes through the scene itself, after the
 * lights have been gathered, since it needs the main light. Both drawing paths send their matrices
 * through SetTransform and its shared row buffer. While warming up, meshes outside the view are
 * collected too.
 */
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

internal sealed partial class SceneRenderer
{
    private const int ShadowTriangles = 1200;

    /// <summary>With fewer a far figure loses its hands and its face.</summary>
    private const int FigureTriangles = 1300;

    /// <summary>Metres. What is smaller, such as the stump of a neck, is no figure.</summary>
    private const float LeastFigure = 0.5f;

    /// <summary>In pixels. What has three sides is one and a half times as wide.</summary>
    private const float SlenderRadius = 0.7f;

    /// <summary>
    /// Scratch space for SetTransform, three rows per bone. The model matrix uses the first three
    /// before the bones overwrite them.
    /// </summary>
    private readonly Vector4[] rows = new Vector4[SkinnedRenderer.MaxBones * 3];

    private void Collect(RenderScene scene, in CameraView view, DrawList list)
    {
        Camera camera = view.Camera;
        // An outlook replaces the meshes only once it is uploaded and fits this view. Where it has
        // no mesh for a renderer, that renderer is left out.
        Outlook? outlook = scene.Outlook is { } last && last.TryUpload() && last.Fits(view) && !isWarmingUp ? last : null;
        foreach (MeshRenderer renderer in scene.Meshes)
        {
            if ((outlook == null ? renderer.Mesh : outlook.MeshOf(renderer)) is { } shown && Shows(camera, renderer.Object.Layer))
            {
                CollectMesh(list, view, renderer, shown);
            }
        }

        foreach (SkinnedRenderer skinned in scene.SkinnedMeshes)
        {
            if (skinned is { Mesh: { } mesh, Material: { } material } && Shows(camera, skinned.Object.Layer) && !IsPending(mesh))
            {
                Vector3 centre = skinned.BoundsCentre;
                if (view.Sees(centre, skinned.LocalBounds.Radius * Largest(skinned.Root.Scale), out _) || isWarmingUp)
                {
                    // A figure 1.8 metres tall that would get 400 triangles is raised to 1300,
                    // while a piece of 0.3 metres keeps its 400.
                    float size = Largest(mesh.Bounds.Size),
                        least = size < LeastFigure ? 0f : FigureTriangles;
                    // Called only for the height on screen, which decides the level of detail. Its
                    // answer is ignored, as visibility was settled above with the renderer's own
                    // bounds.
                    view.Sees(centre, size / 2f * Largest(skinned.Root.Scale), out float height);
                    list.Add(
                        new DrawItem
                        {
                            Mesh = mesh.LodFor(MathF.Max(least, quality.TrianglesOf(height) * skinned.LodBias)),
                            Material = skinned.WithOwnLooks(material),
                            Transform = PlaceOf(skinned.Root, skinned.LiesOn, view.Eye),
                            Bones = skinned.Bones,
                            Mirror = skinned.Mirror,
                            Hidden = skinned.HiddenParts,
                            OnlyPart = -1,
                        },
                        Vector3.Distance(centre, view.Eye)
                    );
                }
            }
        }
    }

    /// <summary>What lies on the ground is moved as near as the decals there: it covers the same pixels.</summary>
    private static Matrix4x4 PlaceOf(SceneObject thing, float? ground, Vector3 eye) =>
        ground == null
            ? thing.ToWorld
            : thing.ToWorld
                * Matrix4x4.CreateScale(1f - SpriteBatch.ShareTowardsEye(Decals.GroundRelief, eye.Y - ground.Value), eye);

    /// <param name="shown">The renderer's mesh, or what an outlook has left of it.</param>
    private void CollectMesh(DrawList list, in CameraView view, MeshRenderer renderer, Mesh shown)
    {
        // Bounds and readiness come from the full mesh even if an outlook shows only a remnant of
        // it.
        Mesh mesh = renderer.Mesh!;
        if (IsPending(mesh))
        {
            return;
        }

        Matrix4x4 place = PlaceOf(renderer.Object, renderer.LiesOn, view.Eye);
        Vector3 centre = Vector3.Transform(mesh.Bounds.Centre, place);
        // The sphere is tested first and also yields the height; the box is tested only if the
        // sphere is in view.
        bool isSeen =
            view.Sees(centre, mesh.Bounds.Radius * Largest(renderer.Object.Scale), out float height)
            && view.Sees(mesh.Bounds, place);
        if (!isSeen && !isWarmingUp)
        {
            return;
        }

        float distance = Vector3.Distance(centre, view.Eye);
        // What an outlook has left is drawn as it is; only the full mesh has its level of detail
        // chosen here.
        var item = new DrawItem { Mesh = shown != mesh ? shown : mesh.LodAt(distance, height, quality), Transform = place };
        Material[]? materials = renderer.PartMaterials;
        // Without part materials this runs once with -1, which stands for the whole mesh. Three
        // materials give parts 0, 1 and 2, and an empty array draws nothing.
        for (int part = materials == null ? -1 : 0; part < (materials?.Length ?? 0); part++)
        {
            // A part without a material of its own takes the renderer's; if that is missing too,
            // the part is skipped.
            if ((materials?[part] ?? renderer.Material) is { } material)
            {
                (item.Material, item.OnlyPart) = (material, part);
                list.Add(item, distance);
            }
        }
    }

    private void DrawItem(ref DrawItem item, in CameraView view, ShadowMap? shadowMap)
    {
        Material material = item.Material;
        ShaderProgram program = programs.Use(material, item.Bones != null, light, view, shadowMap);
        program.Apply(material);
        float pixelAngle = PixelAngleOf(view);
        // The uniform needs the real pixel angle, so it is set before the angle is zeroed for the
        // draw call.
        if (material.Features.HasFlag(ShaderFeatures.Slender))
        {
            program.Set("leastRadius", pixelAngle * SlenderRadius);
            program.Set("usualRadius", material.GetFloat("slender"));
            pixelAngle = 0f; // None of it is too narrow to be seen.
        }

        if (item.Bones != null)
        {
            // Bound for each boned item, with a fallback, so that no face stays bound from the
            // figure before.
            BindTexture(3, material.FaceTexture ?? noFace);
        }

        BindTexture(0, material.Texture ?? Texture.White);
        SetTransform(program, item.Transform, item.Bones, item.Mirror);
        // Mirroring reverses the winding of the triangles, so the culled side is swapped, unless
        // both sides are drawn anyway.
        if (material.IsTwoSided)
        {
            Rlgl.DisableBackfaceCulling();
        }
        else if (item.Mirror != null)
        {
            CameraView.CullBackFaces(!view.IsFlipped);
        }

        // Only whole meshes without bones take the path that is given view and pixel angle. The
        // other one respects hidden parts and the chosen part.
        DrawCalls +=
            item.Bones == null && item.OnlyPart < 0 && !isWarmingUp
                ? item.Mesh.Gpu.Draw(view, item.Transform, pixelAngle)
                : item.Mesh.Gpu.Draw(item.Hidden, item.OnlyPart);
        // Restores the view's usual culling, which the next item relies on.
        if (material.IsTwoSided || item.Mirror != null)
        {
            CameraView.CullBackFaces(view.IsFlipped);
        }
    }

    private void SetTransform(ShaderProgram program, in Matrix4x4 place, Matrix4x4[]? bones, MirrorImage? mirror = null)
    {
        WriteRows(place, 0);
        program.Set("model", rows.AsSpan(0, 3));
        if (bones is { Length: > 0 })
        {
            // Bones beyond the maximum are dropped, as the row buffer has no room for them.
            int count = Math.Min(bones.Length, SkinnedRenderer.MaxBones);
            for (int i = 0; i < count; i++)
            {
                // In a mirrored figure each bone takes the matrix of the bone that the mirror
                // image names for it, applied to the point with its X negated.
                WriteRows(bones[mirror?.Bones[i] ?? i], i * 3, mirror == null ? 1f : -1f);
            }

            program.Set("bones", rows.AsSpan(0, count * 3));
        }
    }

    /// <summary>The three columns that matter; the shaders multiply them with the point.</summary>
    /// <param name="x">-1 mirrors the point first.</param>
    private void WriteRows(in Matrix4x4 m, int at, float x = 1f)
    {
        // Numerics keeps the translation in M41 to M43, so each row is one column of the matrix
        // and its product with (x, y, z, 1) is one coordinate. Only the factors of x change sign
        // for a mirrored point.
        rows[at] = new Vector4(m.M11 * x, m.M21, m.M31, m.M41);
        rows[at + 1] = new Vector4(m.M12 * x, m.M22, m.M32, m.M42);
        rows[at + 2] = new Vector4(m.M13 * x, m.M23, m.M33, m.M43);
    }

    /// <summary>The shadow pass; casters use a coarse LOD.</summary>
    private void DrawShadows(RenderScene scene, Camera camera)
    {
        if (shadows == null || light.Main is not { Shadow: > 0f } sun)
        {
            return;
        }

        // Aimed before anything else, because both programs and the reach tests below depend on
        // where the map looks.
        shadows.Aim(camera, sun.Object.Rotation);
        shadows.Begin();
        Rlgl.DisableColorBlend();
        CameraView.CullBackFaces(upsideDown: false);
        programs.SkinnedShadow.Use();
        programs.SkinnedShadow.Set("camera", shadows.ViewProjection);
        foreach (SkinnedRenderer skinned in scene.SkinnedMeshes)
        {
            // Tested against the shadow map and not the view: a figure outside the picture can
            // still throw its shadow into it.
            if (
                skinned is { CastsShadow: true, Mesh: { } mesh }
                && camera.Sees(skinned.Object.Layer)
                && shadows.Reaches(skinned.BoundsCentre, skinned.LocalBounds.Radius)
            )
            {
                // Set anew for each figure, so a mirrored one doesn't affect the next.
                CameraView.CullBackFaces(upsideDown: skinned.Mirror != null);
                programs.SkinnedShadow.Set("torn", skinned.TornAsDrawn);
                SetTransform(programs.SkinnedShadow, skinned.Root.ToWorld, skinned.Bones, skinned.Mirror);
                DrawCalls += mesh.LodFor(ShadowTriangles).Gpu.Draw(skinned.HiddenParts);
            }
        }

        // The last figure may have been mirrored, and rigid meshes need the normal side again.
        CameraView.CullBackFaces(upsideDown: false);
        programs.Shadow.Use();
        programs.Shadow.Set("camera", shadows.ViewProjection);
        foreach (MeshRenderer renderer in scene.Meshes)
        {
            if (
                renderer is { CastsShadow: true, Mesh: { } mesh }
                && camera.Sees(renderer.Object.Layer)
                && shadows.Reaches(
                    Vector3.Transform(mesh.Bounds.Centre, renderer.Object.ToWorld),
                    mesh.Bounds.Radius * Largest(renderer.Object.Scale)
                )
            )
            {
                // Uses the true place, without the shift towards the eye that the visible pass
                // gives to things lying on the ground.
                SetTransform(programs.Shadow, renderer.Object.ToWorld, null);
                DrawCalls += mesh.LodFor(ShadowTriangles).Gpu.Draw();
            }
        }
    }

    /// <summary>
    /// A bounding sphere must still enclose its mesh under uneven or negative scale, so the largest
    /// absolute factor counts: (-2, 1, 1) gives 2.
    /// </summary>
    private static float Largest(Vector3 scale) =>
        MathF.Max(MathF.Abs(scale.X), MathF.Max(MathF.Abs(scale.Y), MathF.Abs(scale.Z)));
}
