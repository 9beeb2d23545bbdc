using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Equipment;

/// <summary>What zombies wear on their heads while a live event dresses them. They are found by name, as downloads are.</summary>
public static class EventHats
{
    private static readonly HatDesign[] all = [Pumpkin(), Festive()];

    [AssetFolder("DataEvents/Equip/")]
    private static Mesh? MeshAt(string name) => Array.Find(all, hat => hat.Name == name)?.Mesh;

    /// <summary>Hollow, and over the ears; somebody has cut a face.</summary>
    private static HatDesign Pumpkin()
    {
        var dyes = new Dictionary<MaterialId, Dye>
        {
            [MaterialId.Cap] = Dye.Of(0.86f, 0.38f, 0.06f) with { Gloss = 0.4f },
            [MaterialId.Visor] = Dye.Of(0.05f, 0.02f, 0.01f),
            [MaterialId.Leather] = Dye.Of(0.24f, 0.30f, 0.10f),
        };
        return new HatDesign("EventPumpkin", new EquipmentPainter(dyes, Hats.Temple), rim: null, () =>
        {
            Vector3 middle = HeadShapes.At(0, 0.020f, 0.000f);
            var shell = new Sculpture
            {
                // Ten ribs from pole to pole.
                Displacement = p => (MathF.Abs(MathF.Sin(MathF.Atan2(p.X - middle.X, p.Z - middle.Z) * 5f)) - 0.6f) * 0.014f,
            };
            shell.Add(new Ellipsoid(middle, new(0.150f, 0.128f, 0.150f)), MaterialId.Cap);
            shell.Carve(new HalfSpace(middle - new Vector3(0, 0.100f, 0), -Vector3.UnitY), MaterialId.Cap, 0.004f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                Vector3 eye = middle + new Vector3(0.052f * side, 0.030f, 0.138f);
                shell.Carve(
                    new RoundBox(eye, new(0.024f, 0.017f, 0.040f), 0.003f, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -0.45f * side)),
                    MaterialId.Visor,
                    0.002f
                );
            }

            // A grin of seven cuts, higher at its ends.
            for (int cut = -3; cut <= 3; cut++)
            {
                shell.Carve(
                    new RoundBox(middle + new Vector3(0.019f * cut, -0.052f + 0.0045f * cut * cut, 0.130f), new(0.0115f, 0.0125f, 0.060f), 0.002f),
                    MaterialId.Visor,
                    0.002f
                );
            }

            var stalk = new Sculpture();
            Vector3 top = middle + new Vector3(0, 0.112f, 0);
            stalk.Add(new RoundCone(top, top + new Vector3(0.020f, 0.058f, -0.012f), 0.019f, 0.011f), MaterialId.Leather, 0.006f);
            return [shell, stalk];
        });
    }

    /// <summary>Red felt with a white border, fallen to one side.</summary>
    private static HatDesign Festive()
    {
        var dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.62f, 0.07f, 0.06f), [MaterialId.Stripe] = Dye.Of(0.86f, 0.85f, 0.80f) };
        return new HatDesign("EventFestive", new EquipmentPainter(dyes, Hats.Temple), rim: null, () =>
        {
            var hat = new Sculpture { Displacement = p => (Noise.Fbm(p * 30) - 0.5f) * 0.008f };
            hat.Add(new Ellipsoid(Hats.Skull, Hats.Room + new Vector3(0.010f, 0.012f, 0.012f)), MaterialId.Cap);
            hat.Carve(new HalfSpace(HeadShapes.At(0, 0.038f, 0), -Vector3.UnitY), MaterialId.Cap, 0.003f);
            Vector3 crown = HeadShapes.At(0.010f, 0.115f, -0.030f),
                bend = HeadShapes.At(0.075f, 0.165f, -0.060f),
                tip = HeadShapes.At(0.150f, 0.085f, -0.075f);
            hat.Add(new RoundCone(crown, bend, 0.070f, 0.040f), MaterialId.Cap, 0.030f);
            hat.Add(new RoundCone(bend, tip, 0.036f, 0.016f), MaterialId.Cap, 0.012f);
            for (int i = 0; i < 14; i++)
            {
                float angle = MathF.Tau * i / 14;
                hat.Add(
                    new Ellipsoid(HeadShapes.At(MathF.Sin(angle) * 0.094f, 0.046f, -0.016f + MathF.Cos(angle) * 0.112f), new(0.027f, 0.021f, 0.027f)),
                    MaterialId.Stripe,
                    0.008f
                );
            }

            hat.Add(new Ellipsoid(tip, new(0.027f)), MaterialId.Stripe, 0.004f);
            return [hat];
        });
    }
}
