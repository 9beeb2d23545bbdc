using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>
/// Finishes a sculpted garment: cuts it, and puts <see cref="Shell"/>s on the cut edges. The cuts are made last, because
/// the shells are fitted to the whole surface.
/// </summary>
public sealed class Cloth(Tailor tailor, Sculpture body, MaterialId materialId)
{
    private readonly List<(Shell Shell, BodyPart Part)> shells = [];
    private readonly List<Shape> cuts = [];
    private bool hangs;

    /// <summary>The light inside skirts, hems and cuffs, as a share of that outside.</summary>
    public float InnerLight { get; init; } = 0.3f;

    /// <summary>Takes a shape out of the garment.</summary>
    public Cloth Cut(Shape shape)
    {
        cuts.Add(shape);
        return this;
    }

    public Cloth Add(Shell shell, BodyPart part = BodyPart.Torso)
    {
        shells.Add((shell, part));
        return this;
    }

    /// <summary>Room for the neck.</summary>
    public Cloth Neckline(float width = 0.074f, float depth = 0.062f) => Cut(new Ellipsoid(new(0, 1.535f, 0.030f), new(width, depth, 0.09f)));

    /// <summary>Covers the shoulders, and leaves both arms bare.</summary>
    /// <param name="thickness">In metres, over the skin.</param>
    public Cloth Sleeveless(float thickness)
    {
        foreach (Side side in Sides.Both)
        {
            tailor.Body.AddDeltoid(body, side, materialId, thickness);
            ArmHole(side);
        }

        return this;
    }

    /// <summary>From the top of the shoulder down to the armpit. All that an arm moves lies bare, or it would come out of the cloth as a stump.</summary>
    private void ArmHole(Side side)
    {
        float sign = SkinBones.Sign(side);
        Vector3 centre = new(0.118f * sign, 1.425f, -0.01f),
            outwards = Vector3.Normalize(new(sign, -0.12f, 0));
        Vector3 shoulder = tailor.Bones[Bip.UpperArm(side)],
            along = SkinBones.ArmDirection(side);
        Cut(new RoundCylinder(centre, centre + outwards * 0.3f, 0.105f, 0.003f))
            .Cut(new RoundCylinder(shoulder + along * 0.07f, shoulder + along * 0.4f, 0.10f, 0.003f));
    }

    /// <summary>A turn-down collar that stands at the nape and ends in two points on the chest.</summary>
    /// <param name="fall">How far it lies out over the shoulders, in metres.</param>
    /// <param name="gap">Half the opening at the throat, in radians.</param>
    public Cloth Collar(float fall = 0.024f, float gap = 0.30f, float standOff = 0, MaterialId? other = null)
    {
        float nape = MathF.Max(gap, 1.1f);
        float neck = tailor.NeckRadius + 0.010f + standOff;
        Vector3 Ring(float radius, float y, float at) => new(MathF.Sin(at) * radius, y, MathF.Cos(at) * radius * 1.12f - 0.016f);
        static float FrontAt(float angle) => MathF.Pow(0.5f + 0.5f * MathF.Cos(angle), 2);
        Vector3 TopAt(float angle) => Ring(neck + FrontAt(angle) * 0.010f, 1.566f - FrontAt(angle) * 0.066f, angle);
        Add(new Shell(other ?? materialId, 26, 3, (u, v) =>
            {
                float angle = float.Lerp(gap, MathF.Tau - gap, u),
                    front = FrontAt(angle);
                Vector3 top = TopAt(angle);
                float spread = angle + (1 - 2 * u) * front * 0.30f;
                Vector3 edge = body.Snap(Ring(neck + fall + front * 0.02f, 1.52f - front * (0.06f + fall), spread), 0.009f);
                Vector3 p = Vector3.Lerp(top, edge, v) + (top - Ring(0, top.Y - 0.04f, 0)) * (0.04f * MathF.Sin(v * MathF.PI));
                return body.Distance(p, out _) < 0.007f ? body.Snap(p, 0.007f) : p;
            }) { Shade = 1.08f, SeamShade = 0.4f });

        // What it stands on. Without that one sees through under it when its wearer stoops.
        return Add(
            new Shell(other ?? materialId, 14, 1, (u, v) => TopAt(float.Lerp(nape, MathF.Tau - nape, u)) - new Vector3(0, 0.004f + 0.075f * v, 0))
            {
                Shade = 0.8f,
            }
        );
    }

    /// <summary>Ends the garment at a height, in a band that hangs free.</summary>
    /// <param name="tatters">How far its rags hang, in metres.</param>
    /// <param name="gap">Half the opening at the front, in radians.</param>
    public Cloth Hem(float height, float tatters, float gap = 0.02f)
    {
        const float Inside = 0.6f; // darker, and it would be a hollow tube around the trousers of who lies
        hangs = true;
        Add(Ring(new(0, height + 0.035f, 0), -Vector3.UnitY, 0.33f, 0.05f, tatters, 56, gap, light: MathF.Max(InnerLight, Inside)));
        return Cut(new HalfSpace(new(0, height, 0), -Vector3.UnitY));
    }

    /// <summary>Hangs from the waist over the hips, in folds that deepen towards the hem.</summary>
    public Cloth Skirt(float hem, float flare)
    {
        const float Waist = 1.075f,
            Hips = 0.92f,
            Free = 0.80f, // down to here a jacket lies on it
            Reach = 0.36f;
        return Skirt(
            new Shell(
                materialId,
                44,
                10,
                (u, v) =>
                {
                    float angle = MathF.PI + u * MathF.Tau,
                        y = float.Lerp(Waist, hem, v),
                        loose = Math.Clamp((Free - y) / (Free - hem), 0, 1);
                    Vector3 away = new(MathF.Sin(angle), 0, MathF.Cos(angle)),
                        level = new(0, MathF.Max(y, Hips), 0);
                    float radius = Vector3.Dot(body.Trace(level + away * Reach, -away), away),
                        fold = MathF.Sin(angle * 9 + MathF.Sin(angle * 4) * 1.5f) * 0.30f;
                    return away * (radius + 0.002f + flare * loose * (1 + fold)) + new Vector3(0, y, 0);
                },
                isRound: true
            )
            {
                InnerLight = InnerLight,
            }
        );
    }

    public Cloth Skirt(Shell shell)
    {
        hangs = true;
        return Add(shell);
    }

    /// <summary>Ends a sleeve at a fraction of the way from shoulder to wrist: in a cuff, or in rags where it was torn off.</summary>
    public Cloth Sleeve(Side side, float fraction, float tatters)
    {
        Vector3 along = SkinBones.ArmDirection(side);
        Vector3 end = Vector3.Lerp(tailor.Bones[Bip.UpperArm(side)], tailor.Bones[Bip.Hand(side)], fraction);
        float flaring = fraction > 0.85f ? -0.003f : 0.004f; // A cuff closes round the wrist.
        Add(Ring(end - along * 0.03f, along, 0.075f, 0.042f, tatters, 22, 0, flaring), PartAt(end));
        return Cut(new RoundCylinder(end, end + along * 0.6f, 0.11f, 0.01f));
    }

    /// <summary>The end of a trouser leg, over the shoe.</summary>
    public Cloth TurnUp(Side side, float height, float tatters)
    {
        Vector3 knee = tailor.Bones[Bip.Calf(side)],
            ankle = tailor.Bones[Bip.Foot(side)];
        Vector3 centre = Vector3.Lerp(ankle, knee, (height - ankle.Y) / (knee.Y - ankle.Y));
        return Add(Ring(centre, -Vector3.UnitY, 0.10f, 0.06f, tatters, 20, 0), PartAt(centre));
    }

    /// <summary>Under the shoes that a trouser leg was sculpted with.</summary>
    public Cloth Soles() => Add(Sole.Under(tailor.Body, Side.Left), BodyPart.LeftLeg).Add(Sole.Under(tailor.Body, Side.Right), BodyPart.RightLeg);

    /// <summary>A piece sewn onto the front, between two upper and two lower corners: pockets, lapels, plackets, ties.</summary>
    public Cloth Patch(
        Vector2 topLeft,
        Vector2 topRight,
        Vector2 bottomLeft,
        Vector2 bottomRight,
        float lift = 0.005f,
        float shade = 1,
        MaterialId? other = null
    )
    {
        int Cells(Vector2 a, Vector2 b) => Math.Max(2, (int)(Vector2.Distance(a, b) / 0.02f));
        return Add(
            new Shell(other ?? materialId, Cells(topLeft, topRight), Cells(topLeft, bottomLeft), (u, v) =>
                body.FrontAt(Vector2.Lerp(Vector2.Lerp(topLeft, topRight, u), Vector2.Lerp(bottomLeft, bottomRight, u), v)) + Vector3.UnitZ * lift
            )
            {
                Shade = shade,
                SeamShade = 0.42f,
            }
        );
    }

    /// <summary>A pocket with its flap; left out where a wound is.</summary>
    public Cloth Pocket(float x, float top, float width, float height)
    {
        float left = x - width / 2,
            right = x + width / 2;
        return tailor.IsTorn(body.FrontAt(new(x, top - height / 2)))
            ? this
            : Patch(new(left, top), new(right, top), new(left + 0.004f, top - height), new(right - 0.004f, top - height))
                .Patch(new(left - 0.002f, top + 0.004f), new(right + 0.002f, top + 0.004f), new(left, top - 0.028f), new(right, top - 0.028f), 0.010f, 1.08f);
    }

    /// <summary>The buttoned band down the front, as far as no wound has torn it.</summary>
    public Cloth Placket(float bottom, float halfWidth = 0.015f, float button = 0.0065f)
    {
        const float Top = 1.455f;
        float end = Top;
        while (end > bottom && !tailor.IsTorn(body.FrontAt(new(0, end))) || end > 1.38f)
        {
            end -= 0.01f;
        }

        Patch(new(-halfWidth, Top), new(halfWidth, Top), new(-halfWidth, end), new(halfWidth, end));
        for (float y = Top - 0.05f; y > end + 0.02f; y -= 0.088f)
        {
            Button(0, y, button);
        }

        return this;
    }

    public Cloth Button(float x, float y, float radius)
    {
        Vector3 centre = body.FrontAt(new(x, y)) + Vector3.UnitZ * 0.011f;
        return Add(
            new Shell(MaterialId.Polymer, 8, 1, (u, v) => centre + new Vector3(MathF.Sin(u * MathF.Tau), MathF.Cos(u * MathF.Tau), -0.4f) * (radius * v))
        );
    }

    /// <summary>Makes the cuts, and tears the garment open over the wounds.</summary>
    public Layer Finish(float cell)
    {
        bool IsCovered(Vector3 p) => body.Distance(p, out _) < 0.005f && cuts.TrueForAll(cut => cut.Distance(p) > 0.02f);
        foreach (Wound wound in tailor.Wounds.Where(wound => wound.Tears > 0 && IsCovered(wound.Place)))
        {
            AddFlaps(wound);
        }

        cuts.ForEach(cut => body.Carve(cut, materialId, 0.003f));
        tailor.Tear(body, materialId);
        return new Layer(body, cell)
        {
            IsCloth = true,
            Hangs = hangs,
            Shells = shells,
        };
    }

    /// <summary>Pointed rags around a tear. They curl away from the body and droop.</summary>
    private void AddFlaps(Wound wound)
    {
        const int Flaps = 7;
        Vector3 size = wound.Size * wound.Tears + new Vector3(0.014f);
        for (int i = 0; i < Flaps; i++)
        {
            float angle = MathF.Tau * (i + 0.3f) / Flaps,
                length = 0.03f + 0.07f * Noise.At(wound.Place * 90 + new Vector3(i * 3.7f));
            Vector3 Edge(float at) => body.Snap(wound.Place + new Vector3(MathF.Sin(at) * size.X, MathF.Cos(at) * size.Y, 0.01f), 0.003f);
            Vector3 left = Edge(angle - 0.42f),
                right = Edge(angle + 0.42f),
                middle = (left + right) / 2;
            Vector3 tip = body.Snap(middle - Vector3.UnitY * length * (MathF.Cos(angle) > 0 ? 0.5f : 1), 0.020f);
            Add(
                new Shell(materialId, 2, 3, (u, v) =>
                    Vector3.Lerp(Vector3.Lerp(left, right, u), tip, v * 0.94f) + Vector3.UnitZ * (0.008f * MathF.Sin(v * MathF.PI))
                )
                {
                    Shade = 0.9f,
                },
                PartAt(middle)
            );
        }
    }

    /// <summary>A band around a limb or the trunk, lying on the cloth at its start and flaring from there.</summary>
    /// <param name="flaring">Metres by which its end is wider; less than 0 where it is gathered.</param>
    /// <param name="light">See <see cref="InnerLight"/>.</param>
    private Shell Ring(
        Vector3 centre,
        Vector3 axis,
        float reach,
        float length,
        float tatters,
        int columns,
        float gap,
        float flaring = 0.004f,
        float? light = null
    )
    {
        Vector3 across = Vector3.Cross(Vector3.UnitZ, axis);
        return new Shell(materialId, columns, 1, (u, v) =>
        {
            float angle = float.Lerp(gap, MathF.Tau - gap, u);
            Vector3 away = Vector3.UnitZ * MathF.Cos(angle) + across * MathF.Sin(angle);
            float radius = Math.Clamp(Vector3.Dot(body.Trace(centre + away * reach, -away) - centre, away), 0.02f, reach);
            float rag = Noise.At(centre * 31 + away * (columns * 0.11f)) * Noise.At(centre * 17 + away * (columns * 0.4f));
            float flare = 0.002f + v * (flaring + tatters * 0.16f * Noise.At(away * (columns * 0.09f)));
            return centre + away * (radius + flare) + axis * (v * (length + v * tatters * rag * 2.2f));
        }) { SeamShade = 0.7f, InnerLight = light ?? InnerLight };
    }

    private BodyPart PartAt(Vector3 p)
    {
        var bodyCuts = new BodyCuts(tailor.Bones);
        return BodyCuts.Limbs.FirstOrDefault(limb => limb != BodyPart.Head && bodyCuts.Past(limb, p) > 0 && bodyCuts.Within(limb, p) > 0, BodyPart.Torso);
    }
}
