/*
 * Models a head as distance fields, with sizes, expression and lost eyes taken from a Face.
 * AddHead builds the large forms into a sculpture it is handed, adding the masses of skull, jaw
 * and nose first and carving the open mouth last. FineDetails returns a second sculpture with the
 * eyes and either lips or teeth; closed lips are laid on the head field passed in, so that field
 * must already have its shape. Both place their parts through At, in metres from one centre: x to
 * the side, y up, z out of the face. The hair code uses the same offsets.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>A gaunt head with sunken eyes and a slack jaw, as its <see cref="Face"/> wants it.</summary>
public sealed class HeadShapes(Face face)
{
    /// <summary>
    /// Hair's crown and the height below which hair hangs are derived from this through At, so they
    /// move along with it.
    /// </summary>
    private static readonly Vector3 Centre = new(0, 1.69f, 0.005f);

    private readonly float fullness = face.Fullness;
    /// <summary>
    /// IsClosed has to give one answer throughout: it decides whether a mouth is carved, how thick
    /// the upper lip's skin is, and whether lips or teeth are made.
    /// </summary>
    private readonly ExpressionShape mouth = face.Shape;

    /// <summary>
    /// The box is the same for every face, but the lower teeth sink with JawDrop. Their ends, at
    /// -0.092 with radius 0.0032, reach the corner at -0.115 when the drop is 0.0198; beyond that
    /// they depend on the 0.012.
    /// </summary>
    public static Bounds FineBounds => Bounds.Around([At(-0.04f, -0.115f, 0.05f), At(0.04f, 0.01f, 0.09f)], 0.012f);

    public static Vector3 EyeAt(float side) => At(0.0315f * side, -0.004f, 0.0660f);

    public static Vector3 At(float x, float y, float z) => Centre + new Vector3(x, y, z);

    public void AddHead(Sculpture sculpture)
    {
        AddSkull(sculpture);
        AddJaw(sculpture);
        AddNose(sculpture);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            AddCheekAndEar(sculpture, side);
            // Carved after this side's cheek, which would otherwise fill the socket again. The
            // hollow reaches back to z 0.067, and the eyeball, centred at 0.066 with radius
            // 0.0122, stands about 0.011 into it.
            sculpture.Carve(
                new Ellipsoid(At(0.033f * side, -0.005f, 0.088f), new(0.0205f, 0.0155f, 0.021f)),
                face.Lost(side) ? MaterialId.Gore : MaterialId.Lid,
                0.014f
            );
        }

        if (!mouth.IsClosed)
        {
            // Half the drop keeps the hole between the rows of teeth: the upper tips stay at
            // -0.0635 and the lower ones go to -0.085 - drop, so their middle is about -0.074 -
            // drop / 2.
            sculpture.Carve(
                new Ellipsoid(At(0, -0.073f - face.JawDrop * 0.5f, 0.088f), new(mouth.MouthWidth, mouth.MouthHeight * face.Mouth, 0.040f)),
                MaterialId.Mouth,
                0.010f
            );
        }
    }

    /// <summary>Eyes, lids, lips and teeth. They need much smaller cells than the rest, so they are a sculpture of their own.</summary>
    /// <param name="head">What the lips lie on.</param>
    public Sculpture FineDetails(IDistanceField head)
    {
        var sculpture = new Sculpture();
        AddEye(sculpture, side: 1);
        AddEye(sculpture, side: -1);
        if (mouth.IsClosed)
        {
            AddLips(sculpture, head);
            return sculpture;
        }

        float drop = face.JawDrop;
        for (int i = -3; i <= 3; i++)
        {
            // The row curves back as a parabola: 0.0009 beside the middle tooth, 0.0081 at the
            // outermost.
            float back = i * i * 0.0009f;
            sculpture.Add(
                new RoundCone(At(i * 0.0058f, -0.055f, 0.082f - back), At(i * 0.0057f, -0.0635f, 0.083f - back), 0.0034f, 0.0027f),
                MaterialId.Tooth,
                0.001f
            );
            // One lower tooth is missing, on the side of positive x only.
            if (i != 2)
            {
                sculpture.Add(
                    new RoundCone(At(i * 0.0052f, -0.092f - drop, 0.076f - back), At(i * 0.0052f, -0.085f - drop, 0.078f - back), 0.0032f, 0.0025f),
                    MaterialId.Tooth,
                    0.001f
                );
            }
        }

        return sculpture;
    }

    private void AddSkull(Sculpture sculpture)
    {
        sculpture.Add(new Ellipsoid(At(0, 0.022f, -0.014f), new(0.0745f * face.SkullWidth, 0.086f * face.SkullHeight, 0.094f)), MaterialId.Skin, 0.03f);
        sculpture.Add(new Ellipsoid(At(0, -0.030f, 0.030f), new Vector3(0.054f * fullness, 0.068f, 0.056f)), MaterialId.Skin, 0.03f);
        // Both halves of the brow start at the same inner point, so they meet at any expression;
        // InnerBrow shifts that point and OuterBrow the two ends.
        float brow = 0.0125f * face.Brow,
            inner = 0.017f + mouth.InnerBrow,
            outer = 0.017f + mouth.OuterBrow;
        sculpture.Add(new RoundCone(At(0, inner, 0.073f), At(0.036f, outer, 0.073f), brow, brow), MaterialId.Skin, 0.02f);
        sculpture.Add(new RoundCone(At(0, inner, 0.073f), At(-0.036f, outer, 0.073f), brow, brow), MaterialId.Skin, 0.02f);
    }

    private void AddJaw(Sculpture sculpture)
    {
        float drop = face.JawDrop,
            width = fullness * face.Jaw;
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // The jaw swings rather than slides: the hinge stays, the corner takes 0.4 of the drop
            // and the chin all of it. A drop of 0.010 lowers them by 0, 0.004 and 0.010.
            Vector3 hinge = At(0.056f * width * side, -0.040f, -0.004f),
                corner = At(0.046f * width * side, -0.085f - drop * 0.4f, 0.012f);
            Vector3 point = At(0.012f * side * face.Jaw, -0.113f - drop, 0.063f + face.Chin);
            sculpture.Add(new RoundCone(hinge, corner, 0.014f, 0.014f * fullness), MaterialId.Skin, 0.025f);
            sculpture.Add(new RoundCone(corner, point, 0.014f * fullness, 0.015f), MaterialId.Skin, 0.022f);

            // Pulled up from the teeth; over closed lips it would look like a moustache.
            float lift = mouth.IsClosed ? 0.55f : 1;
            sculpture.Add(
                new RoundCone(
                    At(0.010f * side, -0.044f, 0.080f + 0.009f * lift),
                    At(0.028f * side, -0.064f - drop * 0.5f, 0.073f),
                    0.0085f * lift,
                    0.007f * lift
                ),
                MaterialId.Skin,
                0.012f
            );
        }

        sculpture.Add(new Ellipsoid(At(0, -0.100f - drop, 0.055f + face.Chin), new(0.034f * face.Jaw, 0.018f, 0.030f)), MaterialId.Skin, 0.02f);
        sculpture.Add(new RoundCone(At(-0.014f, -0.098f - drop, 0.083f), At(0.014f, -0.098f - drop, 0.083f), 0.0065f, 0.0065f), MaterialId.Skin, 0.012f);
    }

    private void AddNose(Sculpture sculpture)
    {
        // A longer nose also stands out further: length 1.2 puts the tip at -0.0336 and 0.1014
        // forward. The bend moves tip and nostrils fully but the bridge by half, so they stay
        // joined.
        float tip = -0.028f * face.NoseLength,
            noseOut = 0.099f + (face.NoseLength - 1) * 0.012f,
            wide = face.NoseWidth,
            bend = face.NoseBend;
        sculpture.Add(new RoundCone(At(bend * 0.5f, 0.008f, 0.081f), At(bend, tip, noseOut), 0.0075f, 0.0105f * (0.5f + wide * 0.5f)), MaterialId.Skin, 0.014f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            sculpture.Add(
                new RoundCone(At(0.010f * side * wide + bend, tip - 0.005f, 0.090f), At(0.012f * side * wide + bend, tip - 0.003f, 0.084f), 0.0075f, 0.0075f),
                MaterialId.Skin,
                0.007f
            );
        }
    }

    private void AddCheekAndEar(Sculpture sculpture, float side)
    {
        float bone = face.Cheekbones;
        sculpture.Add(
            new RoundCone(At(0.043f * side, -0.024f, 0.066f), At(0.064f * side, -0.014f, 0.022f), 0.0125f * bone, 0.010f * bone),
            MaterialId.Skin,
            0.02f
        );
        // Fuller faces get a smaller last argument for the hollow under the cheekbone: 0.0242 at
        // fullness 1, and 0 at 2.1, above which it would be negative.
        sculpture.Carve(new Ellipsoid(At(0.062f * side, -0.058f, 0.052f), new(0.020f, 0.022f, 0.028f)), MaterialId.Skin, (2.1f - fullness) * 0.022f);
        float ear = face.Ears;
        // Yaw and roll change sign with the side and pitch does not, which makes the ears mirror
        // images. The hollow shares the rotation but not the Ears scale.
        var rotation = Quaternion.CreateFromYawPitchRoll(0.45f * side, 0.15f, -0.1f * side);
        sculpture.Add(new Ellipsoid(At(0.079f * side, -0.008f, -0.012f), new(0.0085f, 0.031f * ear, 0.019f * ear), rotation), MaterialId.Skin, 0.008f);
        sculpture.Carve(new Ellipsoid(At(0.088f * side, -0.006f, -0.006f), new(0.007f, 0.017f, 0.009f), rotation), MaterialId.Skin, 0.006f);
    }

    private void AddLips(Sculpture sculpture, IDistanceField head)
    {
        float middle = -0.073f - face.JawDrop * 0.5f,
            full = 0.0026f + 0.0022f * face.Lips;
        // Only y goes through At; x is passed as it is, which holds because the centre's x is 0.
        // The lips are sunk 0.0012 behind the surface found there.
        Vector3 On(float x, float y) => head.FrontAt(new Vector2(x, At(0, y, 0).Y)) - new Vector3(0, 0, 0.0012f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            float corner = mouth.MouthWidth * side;
            sculpture.Add(new RoundCone(On(corner * 0.22f, middle + full), On(corner, middle + mouth.Corners), full, 0.0014f), MaterialId.Lip, 0.0015f);
            sculpture.Add(
                new RoundCone(On(corner * 0.12f, middle - full * 1.15f), On(corner * 0.92f, middle + mouth.Corners - 0.0012f), full * 1.2f, 0.0014f),
                MaterialId.Lip,
                0.0008f
            );
        }
    }

    /// <summary>Heavy upper lids and a lower lid: an eye that shows no white above the iris looks dead, not startled.</summary>
    private void AddEye(Sculpture sculpture, float side)
    {
        Vector3 centre = EyeAt(side);
        if (face.Lost(side))
        {
            // No lids are made for a lost eye, and the same test gives its socket the same
            // material in AddHead.
            sculpture.Add(new Ellipsoid(centre - new Vector3(0, 0, 0.006f), new(0.0115f)), MaterialId.Gore, 0.001f);
            return;
        }

        var upper = Vector3.Normalize(new Vector3(0.25f * side, 0.9f, 0.25f));
        var lower = Vector3.Normalize(new Vector3(0.15f * side, -1, 0.15f));
        sculpture.Add(new Ellipsoid(centre, new(0.0122f)), MaterialId.Eye, 0.001f);
        // LidOf shifts the upper lid alone. Both lids are larger than the eyeball's 0.0122, so
        // they lie outside it, and their radii differ by 0.0002, so their surfaces do not
        // coincide.
        sculpture.Add(new Dome(centre, 0.0136f, upper, 0.0058f - face.LidOf(side)), MaterialId.Lid, 0.001f);
        sculpture.Add(new Dome(centre, 0.0134f, lower, 0.0068f), MaterialId.Lid, 0.001f);
    }
}
