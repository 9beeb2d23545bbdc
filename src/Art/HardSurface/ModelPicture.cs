using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.HardSurface;

/// <summary>Draws icons from models, so that both always agree.</summary>
public static class ModelPicture
{
    private const int Oversampling = 3;

    /// <param name="yaw">Degrees by which the model is turned from its side view; 90 shows its front.</param>
    /// <param name="lean">Degrees by which its top leans towards the viewer.</param>
    /// <param name="shown">Which of its parts, by name; all when left out.</param>
    public static void Draw(SKCanvas canvas, SKRect room, MeshData model, float yaw, float lean, params string[] shown)
    {
        var turned = new MeshData();
        turned.Append(model);
        var turn = Matrix4x4.CreateRotationY(float.DegreesToRadians(yaw));
        for (int i = 0; i < turned.Vertices.Count; i++)
        {
            Vertex vertex = turned.Vertices[i];
            turned.Vertices[i] = vertex with { Position = Vector3.Transform(vertex.Position, turn), Normal = Vector3.TransformNormal(vertex.Normal, turn) };
        }

        TextureData view = SideView.Draw(
            turned,
            shown.Length == 0 ? [new MeshPart("", 0, model.Indices.Count)] : model.Parts.Where(part => shown.Contains(part.Name)),
            Math.Max(2, (int)room.Width * Oversampling),
            Math.Max(2, (int)room.Height * Oversampling),
            lean
        );
        using var image = SKImage.FromPixelCopy(new SKImageInfo(view.Width, view.Height, SKColorType.Rgba8888, SKAlphaType.Premul), view.Pixels);
        canvas.DrawImage(image, room, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
