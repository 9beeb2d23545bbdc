/*
 * Photographs one vehicle at a time in the street, in both qualities, and asks for enough contrast
 * in each picture. The table holds prop, distance and yaw under a name; Names feeds those keys to
 * the theory, which looks the rest up again. The name also ends up in the picture's file name, so
 * it must suit one.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Each vehicle from a few steps away, in the street's light.</summary>
public sealed class VehicleTests
{
    private static readonly Dictionary<string, (Prop Prop, float Distance, float Yaw)> vehicles = new()
    {
        ["car"] = (StreetProps.Cars[0], 5.2f, 128),
        ["car-behind"] = (StreetProps.Cars[1], 5.2f, -48),
        ["ambulance"] = (Vans.Ambulance, 7.5f, 130),
        ["open-ambulance"] = (Vans.OpenAmbulance, 7.5f, -38),
        ["lorry"] = (Vans.Lorry, 7.5f, 125),
        ["tram"] = (Tram.Car, 9.5f, 118),
    };

    public static TheoryData<string> Names => [.. vehicles.Keys];

    [PictureTheory]
    [MemberData(nameof(Names))]
    public void A_vehicle_close_up(string name)
    {
        (Prop prop, float distance, float yaw) = vehicles[name];
        (Screenshot high, Screenshot low) = Studio.BothQualities($"vehicle-{name}", () =>
        {
            Street.Instantiate();
            new SceneObject("Eye")
            {
                // Vehicles nearer than 6 get a tilt of 10 degrees instead of 2, so the cars at 5.2
                // are seen more from above.
                LocalPosition = new Vector3(0, 1.7f, 1),
                LocalRotation = Angles.ToRotation(distance < 6 ? 10 : 2, 0),
            }.Add<Camera>(camera => camera.FieldOfView = 40);
            new SceneObject(name)
            {
                // The eye stands at z = 1, so the distance is added to that: a car at 5.2 goes to
                // z = 6.2.
                LocalPosition = new Vector3(0, 0, 1 + distance),
                LocalRotation = Angles.ToRotation(0, yaw),
            }.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (prop.Mesh, prop.Material));
        });
        Assert.True(high.Contrast > 0.08 && low.Contrast > 0.08);
    }
}
