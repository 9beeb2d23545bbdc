/*
 * Makes work garments as functions: each public method returns one that takes a body's tailor and
 * gives back the layers to wear. The arguments are captured at once, but the sculpting waits until
 * the garment is called, and is done anew for each call. Solid pieces are sculptures, wrapped
 * round the body or built from simple shapes and then carved to their outline. The apron adds thin
 * shells for its skirt, straps and bow, which take their distance from a sculpture by tracing or
 * snapping to it.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>For those who shovelled coal and greased bearings.</summary>
public static class WorkClothes
{
    /// <summary>Trousers and jacket in one piece, wide and heavy.</summary>
    public static Garment BoilerSuit(float boots = 0.22f) =>
        tailor =>
        {
            // Torso, legs and sleeves all go into this one sculpture, so that the jacket runs into
            // the trousers without a gap.
            var suit = new Sculpture { Displacement = Tailor.Folds(0.014f, 12, 11) };
            tailor.Body.AddTorso(suit, MaterialId.Trousers, 0.019f);
            Legwear.AddLegs(tailor, suit, 0.082f, 0.070f, boots);
            foreach (Side side in Sides.Both)
            {
                tailor.Body.AddSleeve(suit, side, MaterialId.Trousers, 0.018f);
            }

            Cloth cloth = new Cloth(tailor, suit, MaterialId.Trousers).Neckline(0.080f, 0.064f).Collar(0.03f, 0.4f).Placket(1.02f, 0.018f);
            foreach (Side side in Sides.Both)
            {
                // The result of this chain is dropped, so it relies on these methods changing the
                // cloth itself. Turn-ups sit 0.04 above the boots: at 0.26 for the default 0.22.
                cloth.Sleeve(side, 0.76f, 0.004f).TurnUp(side, boots + 0.04f, 0.01f).Pocket(0.080f * SkinBones.Sign(side), 1.375f, 0.076f, 0.085f);
            }

            return [cloth.Soles().Finish(0.0092f)];
        };

    /// <summary>The upper half hangs down, its sleeves are knotted round the hips.</summary>
    public static Garment PeeledSuit(float boots = 0.22f) =>
        tailor =>
        {
            List<Layer> layers = [.. Legwear.Trousers(0.084f, 0.072f, boots)(tailor)];
            Sculpture roll = tailor.Wrap(MaterialId.Trousers, 0.040f, 0.945f, 1.020f);
            // Measured from the skin, so it fits fat and thin bodies. At 0.042 it lies just
            // outside the roll, which is 0.040 thick.
            Vector3 knot = tailor.Skin.FrontAt(new(0.02f, 0.985f)) + new Vector3(0, 0, 0.042f);
            roll.Add(new Ellipsoid(knot, new(0.036f, 0.030f, 0.024f)), MaterialId.Trousers, 0.012f);
            // The two sleeves hang from the same knot but differ in length and slant, so that they
            // don't look mirrored.
            roll.Add(new RoundCone(knot, knot + new Vector3(0.055f, -0.175f, 0.002f), 0.026f, 0.034f), MaterialId.Trousers, 0.012f);
            roll.Add(new RoundCone(knot, knot + new Vector3(-0.050f, -0.150f, 0.004f), 0.026f, 0.032f), MaterialId.Trousers, 0.012f);
            layers.Add(new Layer(roll, 0.0080f, BodyPart.Torso));
            return layers;
        };

    /// <summary>A bib with two straps, over a shirt.</summary>
    public static Garment Bib() =>
        tailor =>
        {
            Sculpture bib = tailor.Wrap(MaterialId.Bib, 0.021f, 0.93f, 1.335f);
            // The normal points into what is taken away: everything behind z = 0.02 goes, and only
            // the front of the wrap is left.
            bib.Carve(new HalfSpace(new(0, 0, 0.02f), -Vector3.UnitZ), MaterialId.Bib, 0.006f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // Slants the sides inwards going up: the edge is 0.118 from the middle at height
                // 1.10, and 0.118 - 0.35 * 0.235 = 0.036 at the top, 1.335.
                bib.Carve(new HalfSpace(new(0.118f * side, 1.10f, 0), Vector3.Normalize(new(side, 0.35f, 0))), MaterialId.Bib, 0.006f);
            }

            // Its middle lies 0.024 before the skin and the bib is 0.021 thick, so the pocket is
            // partly sunk into the cloth and still stands out.
            Vector3 pocket = tailor.Skin.FrontAt(new(0, 1.24f)) + new Vector3(0, 0, 0.024f);
            bib.Add(new RoundBox(pocket, new(0.050f, 0.042f, 0.007f), 0.005f), MaterialId.Bib, 0.004f);
            Sculpture straps = Legwear.Straps(tailor, 0.024f, MaterialId.Bib, 0.925f, 0.058f, 0.038f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                Vector3 buckle = tailor.Skin.FrontAt(new(0.077f * side, 1.32f)) + new Vector3(0, 0, 0.027f);
                straps.Add(new RoundBox(buckle, new(0.017f, 0.017f, 0.005f), 0.004f), MaterialId.Badge, 0.002f);
            }

            return [new Layer(bib, 0.0080f, BodyPart.Torso), new Layer(straps, 0.0066f, BodyPart.Torso)];
        };

    /// <summary>A bib, and a skirt in front that hangs from the waist to the knees, tied at the back.</summary>
    /// <param name="thickness">Over the skin: more than what is worn under it, with its buttons.</param>
    public static Garment Apron(float thickness = 0.028f) =>
        tailor =>
        {
            const float Waist = 1.035f,
                Hem = 0.57f;
            // Wrapped far lower than the bib needs: the skirt is traced on this part before it is
            // cut off.
            Sculpture apron = tailor.Wrap(MaterialId.Apron, thickness, 0.80f, 1.365f);
            tailor.HangStraight(apron, MaterialId.Apron, thickness);
            // Has to come before CutBelow, since it traces the apron down to height 0.90 and the
            // cut at 1.005 would take that surface away.
            Shell skirt = ApronSkirt(apron, Waist, Hem);
            // Leaves 0.03 of the bib behind the top of the skirt, so that no gap opens between
            // them.
            Tailor.CutBelow(apron, Waist - 0.03f, MaterialId.Apron);
            apron.Carve(new HalfSpace(new(0, 0, 0.010f), -Vector3.UnitZ), MaterialId.Apron, 0.006f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                apron.Carve(new HalfSpace(new(0.095f * side, 1.36f, 0), Vector3.Normalize(new(side, 0.24f, 0))), MaterialId.Apron, 0.006f);
            }

            // Runs from 1.021 to 1.047 and lies 0.004 further out than the apron, so it covers the
            // line where the skirt begins.
            Sculpture strings = tailor.Wrap(MaterialId.Apron, thickness + 0.004f, Waist - 0.014f, Waist + 0.012f);
            return
            [
                new Layer(apron, 0.0084f, BodyPart.Torso) { Hangs = true, Shells = [(skirt, BodyPart.Torso)] },
                new Layer(strings, 0.0066f, BodyPart.Torso) { Shells = [.. ApronStraps(tailor, Waist, thickness).Select(band => (band, BodyPart.Torso))] },
            ];
        };

    /// <summary>From the bib over the shoulders and crosswise down the back to the waist string, which is tied there in a bow.</summary>
    private static IEnumerable<Shell> ApronStraps(Tailor tailor, float waist, float thickness)
    {
        const float HalfWidth = 0.013f;
        // Never worn: it is the bare form that the bands are snapped to. The points of their ways
        // need only be near it.
        var trunk = new Sculpture();
        tailor.Body.AddTorso(trunk, MaterialId.Apron);
        foreach (float side in (float[])[1, -1])
        {
            // Ways are written for the side of +x and mirrored for the other.
            Vector3[] Sided(params Vector3[] way) => [.. way.Select(p => p * new Vector3(side, 1, 1))];
            // One strap lies 0.003 higher along its whole length, so that the two don't share a
            // surface on the back: 0.031 against 0.028 by default.
            float above = thickness + (side > 0 ? 0.003f : 0); // where they cross
            yield return Band(
                trunk,
                Sided(
                    new(0.076f, 1.335f, 0.13f),
                    new(0.078f, 1.42f, 0.11f),
                    new(0.080f, 1.50f, 0.02f),
                    new(0.078f, 1.48f, -0.08f),
                    new(0.050f, 1.38f, -0.13f),
                    new(-0.010f, 1.20f, -0.12f),
                    new(-0.070f, waist, -0.11f)
                ),
                24,
                above,
                0.016f,
                _ => HalfWidth
            );
            Vector3 knot = new(0, waist, -0.12f);
            // A loop of the bow. Its half width starts at 0.005, swells to 0.016 at about 0.6 of
            // the way and ends near 0.011.
            yield return Band(
                trunk,
                Sided(knot, knot + new Vector3(0.030f, 0.008f, 0), knot + new Vector3(0.062f, -0.014f, 0)),
                5,
                thickness + 0.012f,
                0.006f,
                v => 0.005f + 0.011f * MathF.Sin(v * 2.6f)
            );
            // A loose end, 0.15 long on one side and 0.11 on the other. It is lifted less than the
            // loops, so they lie over it.
            yield return Band(
                trunk,
                Sided(knot, knot + new Vector3(0.016f, -0.06f, 0), knot + new Vector3(0.024f, -0.13f - 0.02f * side, -0.02f)),
                6,
                thickness + 0.006f,
                0.008f,
                _ => 0.008f
            );
        }
    }

    /// <summary>Lies on the trunk along a way, with its edges turned down.</summary>
    /// <param name="edge">How far they go down, in metres.</param>
    private static Shell Band(Sculpture trunk, Vector3[] way, int segments, float lift, float edge, Func<float, float> halfWidth) =>
        Shell.Print(MaterialId.Apron, 3, segments, (u, v) =>
        {
            // The clamp lets the direction be taken at both ends too: at v = 0 it is the way from
            // 0 to 0.03. Outwards is found from a second snap, 0.01 closer to the trunk.
            Vector3 At(float share) => trunk.Snap(Tube.Spline(way, Math.Clamp(share, 0, 1)), lift);
            Vector3 middle = At(v),
                along = Vector3.Normalize(At(v + 0.03f) - At(v - 0.03f)),
                outwards = Vector3.Normalize(middle - trunk.Snap(middle, lift - 0.01f)),
                across = Vector3.Cross(along, outwards);
            // Only the outermost columns, where u is exactly 0 or 1, are pushed in by the edge.
            // This hides the gap under the band.
            return middle + across * (halfWidth(v) * (u * 2 - 1)) - outwards * (u is 0 or 1 ? edge : 0);
        });

    /// <summary>Even folds and a straight hem with sharp corners would be a board on who lies.</summary>
    private static Shell ApronSkirt(Sculpture body, float waist, float hem)
    {
        const float HalfWidth = 1.05f, // radians
            Hips = 0.90f,
            Reach = 0.40f,
            Flare = 0.030f,
            RoundCorner = 0.055f,
            Uneven = 0.030f;
        return new Shell(MaterialId.Apron, 22, 9, (u, v) =>
        {
            // The eighth power keeps the hem nearly level until close to the corners: halfway out
            // it rises by 0.0002, at the very side by 0.055. The two sines add up to 0.9 at most,
            // so 1 + fold stays above 0 and no fold cuts into the body.
            float angle = float.Lerp(-HalfWidth, HalfWidth, u),
                aside = MathF.Abs(2 * u - 1),
                end = hem + RoundCorner * MathF.Pow(aside, 8) + Uneven * (Noise.At(new Vector3(angle * 2.6f, 7, 3)) - 0.5f),
                y = float.Lerp(waist, end, v),
                fold = 0.45f * MathF.Sin(angle * 7 + 0.6f + v) + 0.45f * MathF.Sin(angle * 12.5f - 1.1f * v),
                middle = 1 - MathF.Pow(aside, 4); // its sides lie on the legs
            // Below the hips the body is still traced at hip height, so the skirt falls straight
            // from there instead of clinging to the legs.
            Vector3 away = new(MathF.Sin(angle), 0, MathF.Cos(angle)),
                level = new(0, MathF.Max(y, Hips), 0);
            // Traced from 0.40 out back towards the body's axis. As the direction is level and of
            // length 1, the dot product is the distance from that axis.
            float radius = Vector3.Dot(body.Trace(level + away * Reach, -away), away);
            return away * (radius + 0.002f + Flare * v * middle * (1 + fold)) + new Vector3(0, y, 0);
        }) { InnerLight = 0.75f };
    }

    /// <summary>Gauntlets that make paws of hands.</summary>
    public static Garment Gloves() =>
        tailor =>
        {
            var layers = new List<Layer>();
            foreach (Side side in Sides.Both)
            {
                // The absolute value makes sharp creases where the noise passes through 0.5.
                var gloves = new Sculpture { Displacement = p => (MathF.Abs(Noise.At(p * 36) - 0.5f) - 0.2f) * 0.006f };
                float sign = SkinBones.Sign(side);
                Vector3 along = SkinBones.ArmDirection(side),
                    wrist = tailor.Bones[Bip.Hand(side)];
                // Of length 1 (0.36 + 0.64), so that lifts in At are true metres.
                var back = new Vector3(0.6f * sign, 0.8f, 0);
                // Places a point relative to the wrist: along the arm, towards the back of the
                // hand, and across it. The shapes below thus serve both hands.
                Vector3 At(float forward, float lift, float across) => wrist + along * forward + back * lift + Vector3.UnitZ * across;
                gloves.Add(new Ellipsoid(At(0.050f, -0.002f, 0), new(0.036f, 0.036f, 0.046f)), MaterialId.Glove, 0.02f);
                // The fingers are two bundles, each of two cones. The second cone starts at the
                // first one's end with the same radius and bends down.
                gloves.Add(new RoundCone(At(0.070f, 0, 0.014f), At(0.118f, -0.016f, 0.016f), 0.026f, 0.021f), MaterialId.Glove, 0.016f);
                gloves.Add(new RoundCone(At(0.070f, 0, -0.016f), At(0.116f, -0.016f, -0.020f), 0.026f, 0.021f), MaterialId.Glove, 0.010f);
                gloves.Add(new RoundCone(At(0.118f, -0.016f, 0.016f), At(0.132f, -0.046f, 0.014f), 0.021f, 0.015f), MaterialId.Glove, 0.012f);
                gloves.Add(new RoundCone(At(0.116f, -0.016f, -0.020f), At(0.128f, -0.046f, -0.018f), 0.021f, 0.015f), MaterialId.Glove, 0.012f);
                gloves.Add(new RoundCone(At(0.020f, -0.008f, 0.024f), At(0.092f, -0.034f, 0.056f), 0.022f, 0.015f), MaterialId.Glove, 0.014f);
                gloves.Add(new RoundCone(At(0.01f, 0, 0), At(-0.095f, 0, 0), 0.037f, 0.055f), MaterialId.Glove, 0.014f);
                // Cuts the round end of the cuff flat, just behind the middle of its last ball.
                gloves.Carve(new HalfSpace(At(-0.098f, 0, 0), -along), MaterialId.Glove, 0.003f);
                // One layer for each hand, since each belongs to another body part.
                layers.Add(new Layer(gloves, 0.0068f, side == Side.Left ? BodyPart.LeftArm : BodyPart.RightArm));
            }

            return layers;
        };

    /// <summary>
    /// Ignores the tailor: its places are fixed, so it is the same on every body.
    /// </summary>
    public static Garment Neckerchief() =>
        _ =>
        {
            var cloth = new Sculpture { Displacement = Tailor.Folds(0.008f, 20, 24) };
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // From the nape to the side of the neck. The next cone goes on from the same point
                // and radius to the throat, which closes the ring.
                cloth.Add(new RoundCone(new(0, 1.562f, -0.088f), new(0.080f * side, 1.552f, -0.008f), 0.026f, 0.026f), MaterialId.Strap, 0.02f);
                cloth.Add(new RoundCone(new(0.080f * side, 1.552f, -0.008f), new(0.012f * side, 1.492f, 0.098f), 0.026f, 0.022f), MaterialId.Strap, 0.02f);
            }

            // The hanging end, set a little off the middle and leaning forwards as it falls.
            cloth.Add(new RoundCone(new(0.004f, 1.488f, 0.112f), new(0.018f, 1.40f, 0.146f), 0.018f, 0.010f), MaterialId.Strap, 0.012f);
            return [new Layer(cloth, 0.0070f, BodyPart.Torso)];
        };
}
