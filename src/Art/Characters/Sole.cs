using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>
/// The underside of a shoe, with the outline of a foot, an arch and a heel: of who fell on his face, it is what one stands before. Sculpted in
/// the large cells of a leg it would be a block.
/// </summary>
internal static class Sole
{
    /// <summary>Higher up, what is made of rubber is no tread.</summary>
    public const float Height = 0.030f;

    private const float Edge = 0.004f;

    /// <summary>From heel to toe, in metres from the ankle: ahead, inwards and outwards. It touches the ground where its height is 0.</summary>
    private static readonly (float Ahead, float Inner, float Outer, float Low)[] sections =
    [
        (-0.078f, 0.014f, 0.014f, Height - Edge),
        (-0.082f, 0.010f, 0.010f, 0.003f),
        (-0.078f, 0.024f, 0.024f, 0),
        (-0.064f, 0.036f, 0.036f, 0),
        (-0.040f, 0.042f, 0.042f, 0),
        (0.006f, 0.040f, 0.044f, 0),
        (0.008f, 0.039f, 0.044f, 0.014f),
        (0.036f, 0.033f, 0.044f, 0.014f),
        (0.066f, 0.036f, 0.050f, 0.006f),
        (0.092f, 0.042f, 0.056f, 0),
        (0.122f, 0.043f, 0.058f, 0),
        (0.150f, 0.036f, 0.053f, 0),
        (0.170f, 0.024f, 0.043f, 0.001f),
        (0.184f, 0.008f, 0.028f, 0.003f),
        (0.188f, -0.004f, 0.014f, 0.006f),
        (0.184f, -0.002f, 0.018f, Height - Edge),
    ];

    public static Shell Under(BodyShapes body, Side side)
    {
        const int Around = 8;
        return Shell.Print(MaterialId.Rubber, sections.Length - 1, Around, (u, v) =>
        {
            (float ahead, float inner, float outer, float low) = sections[(int)MathF.Round(u * (sections.Length - 1))];
            int around = (int)MathF.Round(v * Around);
            bool isOuter = around < Around / 2 == (side == Side.Left);
            // From the middle of its upper side round an edge to the middle below, and up again.
            (float inwards, float up) = Math.Min(around, Around - around) switch
            {
                0 => ((inner + outer) / 2, Height),
                1 => (0.002f, Height),
                2 => (0, low + Edge),
                3 => (Edge, low),
                _ => ((inner + outer) / 2, low),
            };
            return body.OnFoot(side, (isOuter ? outer - inwards : inwards - inner) * body.ShoeSize, up, ahead);
        });
    }
}
