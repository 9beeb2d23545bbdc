using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A hole in the ground with its cover beside it. Zombies climb over the edge that is nearest to where they stand up.</summary>
public static class Hatch
{
    /// <summary>Half of it lies over the hole.</summary>
    public const float FrameWidth = 0.13f;

    private const float Size = 1.1f,
        Deep = 2.2f,
        FrameThickness = 0.05f,
        FrameHeight = 0.015f;

    /// <summary>The frame round a hole, as one sheet that lies on the ground.</summary>
    internal static Solid FrameOf(Pit pit)
    {
        Vector2 middle = (pit.Low + pit.High) / 2f,
            size = pit.High - pit.Low + new Vector2(FrameWidth);
        return new Solid(new Vector3(middle.X, FrameHeight, middle.Y), new Vector3(size.X, FrameThickness, size.Y), Quaternion.Identity, SolidKind.Iron);
    }

    /// <summary>Builds the shaft; the floor around must leave the returned hole open.</summary>
    /// <param name="isLidBehind">It lies north of the hole, not east: beside one between two tracks there is a rail.</param>
    internal static Pit Add(PlaceKit kit, Post post, bool isLidBehind = false)
    {
        (float sin, float cos) = MathF.SinCos(post.Facing(post.Entries.Hatch) * MathF.PI / 180f);
        Vector2 middle = post.At(post.Entries.Hatch) - new Vector2(sin, cos) * (0.42f + Size / 2f);
        Pit pit = Pit.Around(middle, Size, Size);
        Vector3 corner = new(pit.Low.X, -Deep, pit.Low.Y),
            x = new(Size, 0f, 0f),
            z = new(0f, 0f, Size),
            up = new(0f, Deep, 0f),
            tint = new(0.42f, 0.40f, 0.38f);
        kit.Brick.AddFace(corner + x, -x, up, tint, 0.1f, 0.8f);
        kit.Brick.AddFace(corner + z, x, up, tint, 0.1f, 0.8f);
        kit.Brick.AddFace(corner, z, up, tint, 0.1f, 0.8f);
        kit.Brick.AddFace(corner + x + z, -z, up, tint, 0.1f, 0.8f);
        kit[Surface.Mud].AddFace(corner, x, z, tint * 0.5f, 0.1f, 0.1f);
        foreach (
            (Vector2 at, Vector3 size) in ((Vector2, Vector3)[])
                [
                    (new(0f, -Size / 2f), new(Size + FrameWidth, FrameThickness, FrameWidth)),
                    (new(0f, Size / 2f), new(Size + FrameWidth, FrameThickness, FrameWidth)),
                    (new(-Size / 2f, 0f), new(FrameWidth, FrameThickness, Size)),
                    (new(Size / 2f, 0f), new(FrameWidth, FrameThickness, Size)),
                ]
        )
        {
            kit[Surface.Plate].AddBox(new Vector3(middle.X + at.X, FrameHeight, middle.Y + at.Y), size, new Vector3(0.40f));
        }

        // Flat on the ground beside the frame: with an edge in the air it would seem to float.
        Vector2 beside = isLidBehind ? new(0f, Size * 1.2f) : new(Size * 1.15f, 0.2f);
        var lid = new Vector3(middle.X + beside.X, 0.03f, middle.Y + beside.Y);
        Vector3 sheet = new(Size, 0.05f, Size);
        Quaternion lies = Angles.ToRotation(0.6f, 12f, -0.8f);

        // Smooth: the dark waves of corrugated iron look like shadows, and those of people on it get lost among them.
        kit[Surface.Plate].AddBox(lid, sheet, new Vector3(0.37f), lies);
        kit.RaisedGround.Add(new Solid(lid, sheet, lies, SolidKind.Iron));
        kit.Pits.Add(pit);
        return pit;
    }
}
