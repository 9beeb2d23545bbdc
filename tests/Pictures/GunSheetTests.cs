/*
 * Draws one picture for each gun with four views in it, two of the bare gun above and two with
 * gloved hands below. The gun's own bounds set the scale of the whole layout, so long guns are
 * framed alike. In each view the gun, and the hands if shown, hang under one turned stand. The
 * test passes when the picture has enough contrast.
 */
using System.Numerics;
using SableFen.Art.Weapons;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Each gun with the hands on it, from both sides: what to look at while designing one.</summary>
public sealed class GunSheetTests
{
    public static TheoryData<string> Names => [.. Guns.All.Select(gun => gun.Name)];

    [PictureTheory]
    [MemberData(nameof(Names))]
    public void A_gun_from_both_sides(string name)
    {
        GunDesign gun = Guns.Named(name);
        Bounds bounds = Guns.MeshOf(gun).Bounds;
        // Camera distance and the spacing of the views are multiples of this. A gun shorter than
        // 0.36 is framed as if it were 0.36 long, and so looks smaller.
        float size = MathF.Max(bounds.Size.Z, 0.36f);
        Screenshot shot = Studio.Shot($"gun-sheet-{name}", () =>
        {
            new SceneObject("Lamp") { LocalRotation = Angles.LookRotation(new Vector3(0.4f, -0.7f, 0.6f)) }.Add<MainLight>(
                light => (light.Color, light.Shadow) = (new Color(1.9f, 1.8f, 1.6f), 0f)
            );
            Atmosphere.Current = new Atmosphere
            {
                SkyLight = new Color(0.40f, 0.42f, 0.45f),
                GroundLight = new Color(0.22f, 0.20f, 0.17f),
                FogDensity = 0,
            };
            new SceneObject("Eye") { LocalPosition = new Vector3(0, 0, -size * 5f) }.Add<Camera>(camera =>
                (camera.FieldOfView, camera.Background) = (14f, new Color(0.36f, 0.38f, 0.38f))
            );
            (float X, float Y, float Yaw, bool HasHands)[] views =
            [
                (-0.5f, 0.3f, 90, false),
                (0.5f, 0.3f, -80, false),
                (-0.45f, -0.18f, 105, true),
                (0.5f, -0.18f, -65, true),
            ];
            foreach ((float x, float y, float yaw, bool hasHands) in views)
            {
                var stand = new SceneObject("Stand")
                {
                    LocalPosition = new Vector3(x, y, 0) * size,
                    LocalRotation = Angles.ToRotation(0, yaw),
                };
                // Puts the middle of the gun on the stand's origin, so that the yaw turns it in
                // place.
                var model = new SceneObject("Gun", stand) { LocalPosition = -bounds.Centre };
                GunModel.Build(model, gun);
                model.Get<SkinnedRenderer>()!.ShowPart(HandsSkeleton.Shell, false);
                if (hasHands)
                {
                    // The gun's offset again, which keeps hands and gun in line.
                    var hands = new SceneObject("Hands", stand) { LocalPosition = -bounds.Centre };
                    GunModel.BuildHands(hands);
                    hands.Get<SkinnedRenderer>()!.Mesh = Guns.GlovesFor(gun);
                }
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{name}: {shot.Contrast}");
    }
}
