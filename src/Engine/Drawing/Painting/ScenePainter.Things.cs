/*
 * Fills the draw list with the meshes and figures that a camera sees, draws single items and
 * renders the shadow map. Collect tests layer and view, picks a triangle count by height in the
 * picture and adds items with their distance from the eye; DrawItem draws them one at a time once
 * the list is sorted. DrawShadows does without the list and walks the stage itself with its own
 * programs. Both send their matrices through SetPlace and the shared array rows, whose contents
 * last only until the next call.
 */
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

internal sealed partial class ScenePainter
{
    private const int ShadowTriangles = 1200;

    /// <summary>
    /// Scratch space, three rows to a matrix, overwritten by each SetPlace. It holds MaxBones
    /// matrices, and the cap on the bone count there keeps the writes inside.
    /// </summary>
    private readonly Vector4[] rows = new Vector4[SkinnedDrawer.MaxBones * 3];

    private void Collect(Stage stage, in CameraView view)
    {
        Camera camera = view.Camera;
        foreach (MeshDrawer drawer in stage.Meshes)
        {
            if (drawer.Mesh != null && Shows(camera, drawer.Object.Layer))
            {
                CollectMesh(view, drawer.Mesh, drawer.Object.ToWorld, Largest(drawer.Object.Scale), drawer.Material, drawer.PartMaterials);
            }
        }

        foreach (SkinnedDrawer figure in stage.Figures)
        {
            if (figure is { Mesh: { } mesh, Material: { } material } && Shows(camera, figure.Object.Layer) && !IsAwaited(mesh))
            {
                Vector3 centre = figure.Middle;
                // While rehearses is set, figures out of view are listed too.
                if (view.Sees(centre, figure.Reach.Radius * Largest(figure.Root.Scale), out _) || rehearses)
                {
                    // This second call is only for the height: a fixed radius of 0.9 times the
                    // scale, and not Reach, decides how many triangles a figure gets.
                    view.Sees(centre, 0.9f * Largest(figure.Root.Scale), out float height);
                    list.Add(
                        new DrawItem
                        {
                            Mesh = FitFor(height, mesh), Material = material,
                            Place = figure.Root.ToWorld, Bones = figure.Bones, Hidden = figure.HiddenParts, OnlyPart = -1,
                        },
                        Vector3.Distance(centre, view.Eye));
                }
            }
        }
    }

    private void CollectMesh(in CameraView view, Mesh mesh, in Matrix4x4 place, float scale, Material? material, Material[]? partMaterials)
    {
        if (IsAwaited(mesh))
        {
            return;
        }

        Vector3 centre = Vector3.Transform(mesh.Bounds.Centre, place);
        if (!view.Sees(centre, mesh.Bounds.Radius * scale, out float height) && !rehearses)
        {
            return;
        }

        float distance = Vector3.Distance(centre, view.Eye);
        var item = new DrawItem { Mesh = FitFor(height, mesh), Place = place, OnlyPart = -1 };
        if (partMaterials == null)
        {
            item.Material = material!;
            if (material != null)
            {
                list.Add(item, distance);
            }

            return;
        }

        // One item for each part, since parts may differ in material and so in transparency. They
        // share the distance of the whole mesh's centre.
        for (int part = 0; part < partMaterials.Length; part++)
        {
            (item.Material, item.OnlyPart) = (partMaterials[part], part);
            list.Add(item, distance);
        }
    }

    private Mesh FitFor(float height, Mesh mesh)
    {
        // The share of the triangle budget is the height to the power of 1.5: a height of 0.25
        // gives 0.25 * 0.5 = 0.125 of it. From 1 upwards the cap gives the full budget.
        height = MathF.Min(height, 1f);
        return mesh.With(quality.Triangles * height * MathF.Sqrt(height));
    }

    private void DrawItem(ref DrawItem item, in CameraView view, ShadowMap? shadowMap)
    {
        Material material = item.Material;
        ShaderProgram program = programs.Use(material, item.Bones != null, light, view, shadowMap);
        program.Apply(material);
        BindTexture(0, (material.Texture ?? Texture.White).OnCard.Id);
        SetPlace(program, item.Place, item.Bones);
        if (material.IsTwoSided)
        {
            Rlgl.DisableBackfaceCulling();
        }

        DrawCalls += item.Mesh.OnCard.Draw(item.Hidden, item.OnlyPart);
        if (material.IsTwoSided)
        {
            Rlgl.EnableBackfaceCulling();
        }
    }

    private void SetPlace(ShaderProgram program, in Matrix4x4 place, Matrix4x4[]? bones)
    {
        WriteRows(place, 0);
        // Handed over before the bones, which fill the same array from row 0 again.
        program.Set("model", rows.AsSpan(0, 3));
        if (bones is { Length: > 0 })
        {
            int count = Math.Min(bones.Length, SkinnedDrawer.MaxBones);
            for (int i = 0; i < count; i++)
            {
                WriteRows(bones[i], i * 3);
            }

            program.Set("bones", rows.AsSpan(0, count * 3));
        }
    }

    /// <summary>The three columns that matter; the shaders multiply them with the point.</summary>
    private void WriteRows(in Matrix4x4 m, int at)
    {
        // W holds the translation, so a dot product with (x, y, z, 1) gives one coordinate: for a
        // move by 5 along X the first row is (1, 0, 0, 5), and x = 2 becomes 7.
        rows[at] = new Vector4(m.M11, m.M21, m.M31, m.M41);
        rows[at + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
        rows[at + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
    }

    /// <summary>Everything that moves throws the shadow of a simple mesh.</summary>
    private void DrawShadows(Stage stage, Camera camera)
    {
        if (shadows == null || light.Main is not { Shadow: > 0f } sun)
        {
            return;
        }

        shadows.Aim(camera, sun.Object.Rotation);
        shadows.Begin();
        Rlgl.DisableColorBlend();
        CameraView.CullBackFaces(upsideDown: false);
        programs.BendingShadow.Use();
        programs.BendingShadow.Set("camera", shadows.FromWorld);
        foreach (SkinnedDrawer figure in stage.Figures)
        {
            // Tested against the shadow map's reach and not the camera's view, so that things
            // outside the picture can still throw shadows into it.
            if (figure is { CastsShadow: true, Mesh: { } mesh } && camera.Sees(figure.Object.Layer)
                && shadows.Reaches(figure.Middle, figure.Reach.Radius))
            {
                SetPlace(programs.BendingShadow, figure.Root.ToWorld, figure.Bones);
                DrawCalls += mesh.With(ShadowTriangles).OnCard.Draw(figure.HiddenParts);
            }
        }

        programs.Shadow.Use();
        programs.Shadow.Set("camera", shadows.FromWorld);
        foreach (MeshDrawer drawer in stage.Meshes)
        {
            if (drawer is { CastsShadow: true, Mesh: { } mesh } && camera.Sees(drawer.Object.Layer)
                && shadows.Reaches(Vector3.Transform(mesh.Bounds.Centre, drawer.Object.ToWorld), mesh.Bounds.Radius * Largest(drawer.Object.Scale)))
            {
                SetPlace(programs.Shadow, drawer.Object.ToWorld, null);
                DrawCalls += mesh.With(ShadowTriangles).OnCard.Draw();
            }
        }
    }

    /// <summary>
    /// The largest axis without its sign keeps a bounding sphere wide enough under uneven or
    /// mirrored scales: (1, -3, 2) gives 3.
    /// </summary>
    private static float Largest(Vector3 scale) => MathF.Max(MathF.Abs(scale.X), MathF.Max(MathF.Abs(scale.Y), MathF.Abs(scale.Z)));
}
