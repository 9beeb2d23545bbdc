using System.Numerics;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>A player must see at a glance what bursts.</summary>
public sealed class TankTests
{
    [PictureFact]
    public void Fuel_and_nitrogen()
    {
        Screenshot shot = Studio.Shot(
            "tanks",
            () =>
            {
                StudioLight.Build(2.8f, 0.6f);
                Templates.Create("Prefab/Environment/FuelTank")!.SetPose(new Vector3(-0.5f, 0f, 0f), Angles.ToRotation(0f, 200f));
                Templates.Create("Prefab/Environment/LiquidNitrogen")!.Position = new Vector3(0.5f, 0f, 0f);
            },
            seconds: 0.1f
        );
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");

        // Not all stand in the moon's light, and on snow they would float.
        float besideBottle = shot.PixelAt(0.634, 0.817).G,
            floor = shot.PixelAt(0.634, 0.92).G;
        Assert.True(besideBottle < floor * 0.88f, $"{besideBottle} {floor}");
    }
}
