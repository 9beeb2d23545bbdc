/*
 * Builds a pistol from simple solids and gives the numbers by which it is held, fired and
 * reloaded. Body, slide and magazine are separate sculptures in one space, in metres: x to the
 * right, y up, the barrel along negative z. Only their coordinates tie them together, so a part
 * moved in one must be checked against the others. MakeBody hands one sculpture to AddFrame,
 * AddGrip and AddTrigger in turn, then adds the barrel that the slide covers.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>An old, flat pistol: bright slide, wooden grips, a spur of a hammer. Light, and it jumps.</summary>
public sealed class ServicePistol() : GunDesign("M1911")
{
    /// <summary>
    /// The sights hang from Top; the barrel, the holes around it and the muzzle from Bore. Other
    /// solids repeat such heights as plain numbers and don't follow a change here.
    /// </summary>
    private const float Top = -0.0100f,
        Bore = -0.0215f,
        Front = -0.142f;

    public override Bounds Bounds => new(new(-0.036f, -0.185f, -0.165f), new(0.036f, 0.020f, 0.105f));

    public override Vector3 Muzzle => new(0, Bore, Front - 0.004f);

    /// <summary>
    /// Beside the port that MakeSlide cuts around z -0.030, just outside the slide's flank at x
    /// 0.0118. Move both together.
    /// </summary>
    public override Vector3 Ejection => new(0.014f, -0.014f, -0.030f);

    public override Vector3 Held => new(0.084f, -0.078f, 0.37f);

    public override Vector3 HeldRotation => new(2.2f, 8.5f, 4);

    public override SupportGrip Support => SupportGrip.Pistol;

    public override Vector3 MagazineReach => new(0.012f, -0.105f, -0.010f);

    public override float Kick => 0.85f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 1.5f;

    public override float SlideTravel => 0.042f;

    public override Sculpture MakeBody()
    {
        var pistol = new Sculpture();
        AddFrame(pistol);
        AddGrip(pistol);
        AddTrigger(pistol);

        // The barrel is seen when the slide is back.
        pistol.Add(new RoundCylinder(new(0, Bore, -0.02f), new(0, Bore, Front + 0.001f), 0.0066f, 0.0008f), MaterialId.Chrome, 0.001f);
        // The hole runs 2 cm past Front, so that no skin is left over the muzzle. Its radius of
        // 0.0046 in a barrel of 0.0066 leaves a wall of 2 mm.
        pistol.Carve(new RoundCylinder(new(0, Bore, Front + 0.03f), new(0, Bore, Front - 0.02f), 0.0046f, 0.0004f), MaterialId.Rubber, 0.0005f);
        return pistol;
    }

    /// <summary>
    /// Kept apart from the body so that it can travel back over the barrel. The order of cuts and
    /// additions counts: a solid added after a cut fills it again.
    /// </summary>
    public override Sculpture MakeSlide()
    {
        var slide = new Sculpture();
        Box(slide, new(0, -0.0232f, -0.034f), new(0.0118f, 0.0130f, 0.106f), 0.0042f, MaterialId.Steel);
        slide.Add(new RoundCylinder(new(0, -0.0190f, 0.070f), new(0, -0.0190f, -0.139f), 0.0112f, 0.002f), MaterialId.Steel, 0.004f);
        slide.Carve(new RoundCylinder(new(0, Bore, -0.100f), new(0, Bore, -0.16f), 0.0070f, 0.0005f), MaterialId.Rubber, 0.0008f);
        slide.Carve(new RoundCylinder(new(0, -0.0335f, -0.090f), new(0, -0.0335f, -0.16f), 0.0042f, 0.0004f), MaterialId.Rubber, 0.0006f);
        Groove(slide, 0.0122f, -0.0225f, 0.0092f, 0.034f, 0.062f, 6);

        // The port for empty cases, and the barrel's hood in it.
        slide.Carve(new RoundBox(new(0.009f, -0.0125f, -0.030f), new(0.0085f, 0.0075f, 0.022f), 0.002f), MaterialId.Rubber, 0.0008f);
        // Added after the port is cut, or the cut would take the hood away. It reaches x 0.0088
        // and so lies 3 mm below the flank.
        Box(slide, new(0.002f, -0.0175f, -0.030f), new(0.0068f, 0.0050f, 0.0215f), 0.002f, MaterialId.Chrome);

        Box(slide, new(0, Top + 0.0022f, -0.128f), new(0.0016f, 0.0034f, 0.0050f), 0.0008f, MaterialId.Steel);
        Box(slide, new(0, Top + 0.0022f, 0.058f), new(0.0082f, 0.0036f, 0.0055f), 0.0012f, MaterialId.Steel);
        // Follows the rear sight that it cuts. At 0.0018 to each side the notch is a little wider
        // than the front sight's 0.0016.
        slide.Carve(new RoundBox(new(0, Top + 0.0052f, 0.058f), new(0.0018f, 0.0032f, 0.01f), 0.0004f), MaterialId.Rubber, 0.0004f);
        return slide;
    }

    public override Sculpture MakeMagazine()
    {
        var magazine = new Sculpture();
        // Leans by 0.30 radians like the grip in AddGrip, and is thinner in x and z, so it stays
        // inside. A change to one lean needs the other.
        Box(magazine, new(0, -0.100f, 0.041f), new(0.0082f, 0.050f, 0.0145f), 0.003f, MaterialId.Chrome, new(0, -0.30f, 0));
        Box(magazine, new(0, -0.1495f, 0.0565f), new(0.0108f, 0.0035f, 0.0185f), 0.0022f, MaterialId.Steel, new(0, -0.30f, 0));
        return magazine;
    }

    private static void AddFrame(Sculpture pistol)
    {
        Box(pistol, new(0, -0.0420f, -0.040f), new(0.0110f, 0.0072f, 0.094f), 0.0030f, MaterialId.Steel);
        Box(pistol, new(0, -0.0470f, 0.030f), new(0.0112f, 0.0115f, 0.036f), 0.0045f, MaterialId.Steel);

        // The beaver tail over the hand, and the hammer behind the slide.
        pistol.Add(new RoundCone(new(0, -0.048f, 0.054f), new(0, -0.0455f, 0.066f), 0.0085f, 0.0065f), MaterialId.Steel, 0.004f);
        Box(pistol, new(0, -0.0300f, 0.0765f), new(0.0030f, 0.0105f, 0.0040f), 0.0016f, MaterialId.Steel, new(0, 0.22f, 0));
        Box(pistol, new(0, -0.0195f, 0.0825f), new(0.0036f, 0.0026f, 0.0062f), 0.0014f, MaterialId.Chrome, new(0, 0.35f, 0));

        // Slide stop and safety on the side that the player sees.
        Box(pistol, new(-0.0120f, -0.0400f, -0.028f), new(0.0020f, 0.0026f, 0.020f), 0.0012f, MaterialId.Chrome);
        Box(pistol, new(-0.0125f, -0.0385f, 0.048f), new(0.0026f, 0.0030f, 0.010f), 0.0014f, MaterialId.Chrome, new(0, 0.2f, 0));
        Pin(pistol, 0.0118f, -0.0430f, -0.047f, 0.0030f);
    }

    private static void AddGrip(Sculpture pistol)
    {
        // The foot goes back: from the upper screw to the lower, 0.065 further down, z grows by
        // 0.065 * 0.30 = 0.0195, from 0.0330 to 0.0525.
        var lean = new Vector3(0, -0.30f, 0);
        Box(pistol, new(0, -0.0975f, 0.0425f), new(0.0108f, 0.0490f, 0.0205f), 0.006f, MaterialId.Steel, lean, 0.005f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            Box(pistol, new(0.0118f * side, -0.0960f, 0.0420f), new(0.0046f, 0.0430f, 0.0165f), 0.0042f, MaterialId.Leather, lean, 0.001f);
            pistol.Add(
                new RoundCylinder(new(0.0150f * side, -0.0640f, 0.0330f), new(0.0172f * side, -0.0640f, 0.0330f), 0.0032f, 0.0006f),
                MaterialId.Chrome,
                0.0005f
            );
            pistol.Add(
                new RoundCylinder(new(0.0150f * side, -0.1290f, 0.0525f), new(0.0172f * side, -0.1290f, 0.0525f), 0.0032f, 0.0006f),
                MaterialId.Chrome,
                0.0005f
            );
        }
    }

    private static void AddTrigger(Sculpture pistol)
    {
        // Each piece of the guard starts where the last one ends, and with the same radius, so the
        // bow has no steps.
        Vector3 front = new(0, -0.0475f, -0.0600f),
            low = new(0, -0.0765f, -0.0530f),
            back = new(0, -0.0800f, -0.0100f),
            end = new(0, -0.0700f, 0.0130f);
        pistol.Add(new RoundCone(front, low, 0.0034f, 0.0032f), MaterialId.Steel, 0.003f);
        pistol.Add(new RoundCone(low, back, 0.0032f, 0.0032f), MaterialId.Steel, 0.004f);
        pistol.Add(new RoundCone(back, end, 0.0032f, 0.0034f), MaterialId.Steel, 0.004f);
        pistol.Add(new RoundCone(new(0, -0.0500f, -0.0200f), new(0, -0.0705f, -0.0250f), 0.0046f, 0.0034f), MaterialId.Chrome, 0.001f);
    }
}
