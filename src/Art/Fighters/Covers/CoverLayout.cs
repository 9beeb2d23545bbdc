using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>A cover in a place.</summary>
/// <param name="Position">Where the fighter stands.</param>
/// <param name="Yaw">Where he looks over it, in degrees from +z.</param>
/// <param name="Links">Where he can run to from here, as places in the layout's list. They are passable both ways.</param>
public sealed record CoverSpot(Cover Cover, Vector3 Position, float Yaw, int[] Links)
{
    /// <summary>Puts the cover's looks below an object of the caller's, which it moves to this spot. See <see cref="Cover.Build"/>.</summary>
    public SceneObject[] Build(SceneObject cover)
    {
        cover.SetLocalPose(Position, Angles.ToRotation(0, Yaw));
        return Cover.Build(cover);
    }
}

/// <summary>The covers of one place.</summary>
public sealed class CoverLayout
{
    private CoverLayout(params CoverSpot[] covers) => Covers = covers;

    public static CoverLayout Harbour { get; } =
        new(
            At(QuayCovers.Cases, -21.5f, 9, 100, 1, 4, 5),
            At(QuayCovers.Sandbags, -20, -1, 85, 2, 4, 5),
            At(QuayCovers.Drums, -16.5f, -10, 60, 3, 6, 7),
            At(QuayCovers.Concrete, -17.5f, -21.5f, 40, 6, 7),
            At(QuayCovers.Reels, -14, 13, 140, 5, 8),
            At(QuayCovers.OtherCar, -11, 2.5f, 95, 6, 9),
            At(QuayCovers.Bollards, -8, -7, 30, 7, 10),
            At(QuayCovers.Sandbags, -9.5f, -18, 15, 11),
            At(QuayCovers.Cases, -3, 17, 175, 9, 12, 13, 14, 16),
            At(QuayCovers.Concrete, -1, 8.5f, 200, 16, 17),
            At(QuayCovers.Drums, 0.5f, -6.5f, 345, 11, 17, 18, 19),
            At(QuayCovers.Reels, 0, -16.5f, 0, 18, 19),
            At(QuayCovers.Sandbags, 2, 26, 185, 13, 14, 15),
            At(QuayCovers.Cases, -1, 35, 165, 14),
            At(QuayCovers.Drums, 8.5f, 33, 210),
            At(QuayCovers.Bollards, 12, 21, 230, 16, 17),
            At(QuayCovers.Concrete, 9, 12.5f, 240, 17),
            At(QuayCovers.Cases, 9.5f, 2, 275, 18),
            At(QuayCovers.Sandbags, 7.5f, -11.5f, 320, 19),
            At(QuayCovers.Car, 10.5f, -20.5f, 335)
        );

    public static CoverLayout ChinaTown { get; } =
        new(
            At(StreetCovers.TeaChests, 0.5f, 13.5f, 0, 1, 2, 4),
            At(StreetCovers.Cart, -4.2f, 21.5f, 15, 2, 3, 4),
            At(StreetCovers.Counter, 5.4f, 22.6f, 340, 3, 5),
            At(QuayCovers.Sandbags, -8.5f, 28.5f, 40, 4, 6),
            At(StreetCovers.Trough, 0, 30, 0, 5, 7),
            At(StreetCovers.TeaChests, 8.5f, 28.5f, 320, 8),
            At(StreetCovers.Counter, -9.5f, 37, 90, 7, 9, 10),
            At(QuayCovers.Concrete, -1.5f, 38.5f, 180, 9, 10, 11),
            At(StreetCovers.Cart, 9.5f, 37, 270, 12, 13),
            At(QuayCovers.Drums, -15, 45, 120, 10),
            At(StreetCovers.Trough, -7, 46, 160, 11),
            At(StreetCovers.TeaChests, 1, 46.5f, 180, 12, 13, 14, 15, 16),
            At(QuayCovers.Sandbags, 8, 45, 205, 13, 15),
            At(StreetCovers.Cart, 15, 44.5f, 240),
            At(StreetCovers.Counter, -4, 54, 165, 15, 16),
            At(QuayCovers.Cases, 4.5f, 54, 195, 16),
            At(StreetCovers.TeaChests, -1, 62, 180)
        );

    public IReadOnlyList<CoverSpot> Covers { get; }

    private static CoverSpot At(Cover cover, float x, float z, float yaw, params int[] links) => new(cover, new Vector3(x, 0, z), yaw, links);
}
