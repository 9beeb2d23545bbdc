/*
 * Sculpts a six-chambered revolver and gives the numbers by which it is held and animated.
 * MakeBody hands one Sculpture through the four Add helpers, while MakeSlide and MakeShell return
 * the cylinder and the ring of fresh rounds as pieces that move by themselves. All are modelled in
 * one gun space, with x right, y up and the muzzle toward negative z, so they fit together only
 * while their numbers agree. Around places chambers, flutes and loose rounds on rings divided by
 * Chambers.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>A long bright barrel with a vented rib, a fat fluted cylinder and a wooden grip. Six shots, and each throws the hands up.</summary>
public sealed class HeavyRevolver() : GunDesign("Magnum")
{
    /// <summary>
    /// Bore and Axis are heights, Front is the z of the barrel's end. The top chamber has to meet
    /// the barrel: Axis plus the ring radius 0.0128 in MakeSlide gives -0.0172, against a Bore of
    /// -0.0170. Move one and the others must follow.
    /// </summary>
    private const float Bore = -0.0170f,
        Front = -0.232f,
        Axis = -0.0300f;
    /// <summary>
    /// The ring has little room to spare. With six, neighbouring case rims stand 0.0128 apart and
    /// are 0.0104 wide; eight would stand only 0.0098 apart and run into each other.
    /// </summary>
    private const int Chambers = 6;

    /// <summary>
    /// Middle of the loose rounds, which hang from the left hand in the skeleton. A hand moved by
    /// MagazineReach alone brings it to x -0.060 and y -0.032, beside the gun and near the height
    /// of Axis, so change the two together.
    /// </summary>
    private static readonly Vector3 loader = new(-0.030f, -0.078f, 0.012f);

    public override Bounds Bounds => new(new(-0.036f, -0.185f, -0.250f), new(0.036f, 0.030f, 0.110f));

    public override Vector3 Muzzle => new(0, Bore, Front - 0.004f);

    /// <summary>Empty cases stay in the cylinder until it is opened; they fall from there.</summary>
    public override Vector3 Ejection => new(-0.030f, -0.050f, 0.010f);

    public override Vector3 Held => new(0.086f, -0.084f, 0.385f);

    public override Vector3 HeldRotation => new(2.2f, 8.0f, 4);

    public override SupportGrip Support => SupportGrip.Pistol;

    /// <summary>To the opened cylinder.</summary>
    public override Vector3 MagazineReach => new(-0.030f, 0.046f, -0.004f);

    /// <summary>
    /// HandsClips.Fire multiplies its recoil by this: the gun goes back 0.042 * 2.3 = 0.097, and
    /// its lean reaches -4.8 * 2.3 = -11.
    /// </summary>
    public override float Kick => 2.3f;

    /// <summary>
    /// Fire brings the gun home 0.01 before this. Its key at 0.68 * 0.45 = 0.306 has to come after
    /// the one at 0.10, which holds only for shots longer than about 0.157.
    /// </summary>
    public override float ShotTime => 0.46f;

    public override float ReloadTime => 2.5f;

    public override bool HasCylinder => true;

    /// <summary>
    /// The rounds need bounds of their own: their disc reaches x = -0.030 - 0.0165 = -0.0465, past
    /// the -0.036 where Bounds ends.
    /// </summary>
    public override Bounds ShellBounds => Bounds.Around([loader], 0.045f);

    public override Sculpture MakeBody()
    {
        var revolver = new Sculpture();
        AddFrame(revolver);
        AddBarrel(revolver);
        AddGrip(revolver);
        AddTrigger(revolver);
        return revolver;
    }

    /// <summary>The cylinder, which swings out to the left.</summary>
    public override Sculpture MakeSlide()
    {
        var cylinder = new Sculpture();
        // Fits the window in AddFrame closely: its top, -0.0300 + 0.0212 = -0.0088, touches the
        // strap, and its front at -0.0415 stays 0.002 behind the yoke. A larger radius would sink
        // into the frame.
        cylinder.Add(new RoundCylinder(new(0, Axis, 0.0015f), new(0, Axis, -0.0415f), 0.0212f, 0.0016f), MaterialId.Chrome);
        for (int i = 0; i < Chambers; i++)
        {
            Vector3 chamber = Around(i, 0.0128f),
                flute = Around(i + 0.5f, 0.0232f);
            // Half a step on, a flute falls between two chambers. Its middle lies outside the
            // cylinder, so only a shallow trough is cut: it reaches in to 0.0232 - 0.0052 =
            // 0.0180, which is 0.0032 below the skin.
            cylinder.Carve(new RoundCone(flute + new Vector3(0, 0, -0.052f), flute + new Vector3(0, 0, -0.018f), 0.0052f, 0.0046f), MaterialId.Chrome, 0.0008f);
            cylinder.Carve(
                new RoundCylinder(chamber + new Vector3(0, 0, -0.030f), chamber + new Vector3(0, 0, -0.06f), 0.0044f, 0.0004f),
                MaterialId.Rubber,
                0.0004f
            );
            // The rim stands 0.0025 out of the back face at 0.0015 and still clears the plate,
            // whose front is at 0.0055.
            cylinder.Add(new RoundCylinder(chamber + new Vector3(0, 0, 0.004f), chamber, 0.0052f, 0.0005f), MaterialId.Brass, 0.0003f);
        }

        return cylinder;
    }

    /// <summary>Six rounds on a ring, pushed home together.</summary>
    public override Sculpture MakeShell()
    {
        var rounds = new Sculpture();
        rounds.Add(new RoundCylinder(loader + new Vector3(0, 0, 0.010f), loader + new Vector3(0, 0, 0.020f), 0.0165f, 0.002f), MaterialId.Rubber, 0.001f);
        rounds.Add(new RoundCylinder(loader + new Vector3(0, 0, 0.018f), loader + new Vector3(0, 0, 0.034f), 0.0062f, 0.002f), MaterialId.Chrome, 0.001f);
        for (int i = 0; i < Chambers; i++)
        {
            // Around already adds Axis to the height, so it is taken off again before the ring is
            // set about the loader. Round 0 gets -0.078 - 0.0178 + 0.0300 = -0.0658, which is
            // 0.0122 above the middle.
            Vector3 place = loader + Around(i, 0.0122f) - new Vector3(0, Axis, 0);
            rounds.Add(new RoundCylinder(place + new Vector3(0, 0, 0.012f), place + new Vector3(0, 0, -0.012f), 0.0048f, 0.0006f), MaterialId.Brass, 0.0004f);
            rounds.Add(new RoundCone(place + new Vector3(0, 0, -0.012f), place + new Vector3(0, 0, -0.019f), 0.0044f, 0.0022f), MaterialId.Chrome, 0.0004f);
        }

        return rounds;
    }

    /// <summary>
    /// Counts from straight up toward positive x in steps of 60 degrees; fractions fall between
    /// chambers. Around(1, 0.0128) is about (0.0111, -0.0236, 0), and the caller shifts z.
    /// </summary>
    private static Vector3 Around(float chamber, float radius)
    {
        (float sin, float cos) = MathF.SinCos(chamber * MathF.Tau / Chambers);
        return new Vector3(sin * radius, Axis + (cos * radius), 0);
    }

    private static void AddFrame(Sculpture revolver)
    {
        // A window for the cylinder: strap above, plate behind, yoke below and before it.
        Box(revolver, new(0, -0.0050f, -0.018f), new(0.0074f, 0.0038f, 0.042f), 0.0020f, MaterialId.Chrome);
        Box(revolver, new(0, -0.0290f, 0.0165f), new(0.0126f, 0.0240f, 0.0110f), 0.0050f, MaterialId.Chrome, blend: 0.003f);
        Box(revolver, new(0, -0.0555f, -0.014f), new(0.0104f, 0.0042f, 0.0440f), 0.0026f, MaterialId.Chrome, blend: 0.003f);
        Box(revolver, new(0, -0.0310f, -0.0520f), new(0.0104f, 0.0255f, 0.0085f), 0.0036f, MaterialId.Chrome, blend: 0.003f);

        // Hammer with its spur, the thumb latch on the side that the player sees, rear sight.
        Box(revolver, new(0, -0.0170f, 0.0330f), new(0.0032f, 0.0120f, 0.0060f), 0.0020f, MaterialId.Steel, new(0, 0.35f, 0));
        Box(revolver, new(0, -0.0030f, 0.0420f), new(0.0046f, 0.0026f, 0.0085f), 0.0016f, MaterialId.Steel, new(0, 0.45f, 0));
        Box(revolver, new(-0.0140f, -0.0330f, 0.0180f), new(0.0024f, 0.0048f, 0.0066f), 0.0016f, MaterialId.Steel);
        Box(revolver, new(0, 0.0020f, 0.0130f), new(0.0070f, 0.0036f, 0.0050f), 0.0010f, MaterialId.Steel);
        // The notch is 0.0036 wide, just like the blade of the front sight, and longer than the
        // rear sight, so it stays open at both ends.
        revolver.Carve(new RoundBox(new(0, 0.0050f, 0.0130f), new(0.0018f, 0.0034f, 0.01f), 0.0004f), MaterialId.Rubber, 0.0004f);
    }

    private static void AddBarrel(Sculpture revolver)
    {
        revolver.Add(new RoundCylinder(new(0, Bore, -0.050f), new(0, Bore, Front), 0.0102f, 0.0014f), MaterialId.Chrome, 0.002f);
        // Begins 0.03 inside the barrel and runs 0.02 past its end, so that no skin is left across
        // the muzzle.
        revolver.Carve(new RoundCylinder(new(0, Bore, Front + 0.03f), new(0, Bore, Front - 0.02f), 0.0062f, 0.0005f), MaterialId.Rubber, 0.0006f);
        Box(revolver, new(0, -0.0350f, -0.141f), new(0.0080f, 0.0095f, 0.0880f), 0.0046f, MaterialId.Chrome, blend: 0.004f);
        Box(revolver, new(0, -0.0040f, -0.142f), new(0.0040f, 0.0040f, 0.0890f), 0.0012f, MaterialId.Chrome);
        for (int i = 0; i < 5; i++)
        {
            // Wider than the rib, so each slot goes right through. Its floor at -0.0069 meets the
            // barrel's top at -0.0068, and a strip 0.0035 thick stays above. The fifth ends at z
            // -0.1985, just short of the front sight at -0.202.
            revolver.Carve(new RoundBox(new(0, -0.0052f, -0.082f - (i * 0.0270f)), new(0.01f, 0.0017f, 0.0085f), 0.0010f), MaterialId.Rubber, 0.0005f);
        }

        Box(revolver, new(0, 0.0040f, -0.214f), new(0.0018f, 0.0058f, 0.0120f), 0.0012f, MaterialId.CarPaint);
    }

    private static void AddGrip(Sculpture revolver)
    {
        var lean = new Vector3(0, -0.34f, 0);
        Box(revolver, new(0, -0.0650f, 0.0260f), new(0.0105f, 0.0190f, 0.0150f), 0.006f, MaterialId.Chrome, lean, 0.005f);
        Box(revolver, new(0, -0.1010f, 0.0430f), new(0.0150f, 0.0440f, 0.0190f), 0.0105f, MaterialId.Leather, lean, 0.004f);
        revolver.Add(new Ellipsoid(new(0, -0.1400f, 0.0560f), new(0.0165f, 0.0130f, 0.0250f)), MaterialId.Leather, 0.008f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            revolver.Add(
                new RoundCylinder(new(0.0140f * side, -0.0980f, 0.0420f), new(0.0162f * side, -0.0980f, 0.0420f), 0.0040f, 0.0006f),
                MaterialId.Brass,
                0.0005f
            );
        }
    }

    private static void AddTrigger(Sculpture revolver)
    {
        // The bow is a chain: each cone starts at the point and with the radius where the last one
        // ended, so no step shows at the joints. The trigger's tip comes down to -0.0780 - 0.0034
        // = -0.0814, just above the bow.
        Vector3 front = new(0, -0.0560f, -0.0520f),
            low = new(0, -0.0850f, -0.0440f),
            back = new(0, -0.0870f, -0.0070f),
            end = new(0, -0.0760f, 0.0120f);
        revolver.Add(new RoundCone(front, low, 0.0036f, 0.0034f), MaterialId.Chrome, 0.003f);
        revolver.Add(new RoundCone(low, back, 0.0034f, 0.0034f), MaterialId.Chrome, 0.004f);
        revolver.Add(new RoundCone(back, end, 0.0034f, 0.0036f), MaterialId.Chrome, 0.004f);
        revolver.Add(new RoundCone(new(0, -0.0570f, -0.0140f), new(0, -0.0780f, -0.0230f), 0.0046f, 0.0034f), MaterialId.Steel, 0.001f);
    }
}
