using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A small house of boards with one large opening to the front.</summary>
internal static class Kiosk
{
    private const float Wide = 3.6f,
        Deep = 2.6f,
        High = 2.7f;

    /// <param name="sill">Below the middle of the opening.</param>
    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, Surface walls = Surface.Timber, Vector3? colour = null)
    {
        Quaternion rotation = Angles.ToRotation(0f, facing);
        Vector3 right = Vector3.Transform(-Vector3.UnitX, rotation),
            ahead = Vector3.Transform(Vector3.UnitZ, rotation),
            up = Vector3.UnitY;
        var front = new Wall(sill - right * (Wide / 2f), right);
        Vector3 paint = colour ?? new Vector3(0.34f, 0.50f, 0.48f),
            cream = new(0.74f, 0.70f, 0.58f);
        void Board(float left, float to, float low, float high)
        {
            kit[walls].AddBox(front.At((left + to) / 2f, (low + high) / 2f, -0.05f), new Vector3(to - left, high - low, 0.1f), paint, rotation);
        }

        Board(0f, Wide, 0f, 0.85f);
        Board(0f, Wide, 2.25f, High);
        Board(0f, 0.75f, 0.85f, 2.25f);
        Board(Wide - 0.75f, Wide, 0.85f, 2.25f);
        kit[walls].AddBox(front.At(Wide / 2f, High / 2f, -Deep), new Vector3(Wide, High, 0.1f), paint * 0.9f, rotation);
        kit[walls].AddBox(front.At(0.05f, High / 2f, -Deep / 2f), new Vector3(0.1f, High, Deep), paint, rotation);
        kit[walls].AddBox(front.At(Wide - 0.05f, High / 2f, -Deep / 2f), new Vector3(0.1f, High, Deep), paint, rotation);
        kit.Timber.AddBox(front.At(Wide / 2f, 0.86f, 0.1f), new Vector3(2.3f, 0.06f, 0.5f), cream, rotation);
        kit[Surface.Slate]
            .AddBox(
                front.At(Wide / 2f, High + 0.12f, -Deep / 2f + 0.15f),
                new Vector3(Wide + 0.7f, 0.12f, Deep + 0.9f),
                new Vector3(0.6f),
                Angles.ToRotation(5f, facing)
            );
        kit.Add(Signs.Painted(name, new SKColor(228, 216, 180), new SKColor(30, 58, 60)), sill + up * 2.47f + ahead * 0.03f, facing, 2.9f, 0.38f);
        kit.AddCollider(front.At(Wide / 2f, High / 2f, -Deep / 2f - 0.1f), new Vector3(Wide, High, Deep - 0.2f), facing);
        kit.AddLight(front.At(Wide / 2f, 2.3f, -1.2f), new Vector3(2.2f, 1.3f, 0.6f), halo: 0.8f);
    }
}
