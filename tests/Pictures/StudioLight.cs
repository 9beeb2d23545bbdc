/*
 * Sets up a neutral stage: haze and exposure, a main light, a grey floor of 30 by 30 and a camera,
 * which it returns. Callers add their subject near the origin, because the camera aims at the
 * point that lies the given height above it.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>A camera, soft daylight and a grey floor, for judging shapes without the mood of a place.</summary>
public static class StudioLight
{
    public static Camera Build(float distance, float height)
    {
        Atmosphere.Current = new Atmosphere { FogDensity = 0.07f, Exposure = 0.82f };
        new SceneObject("Sun") { LocalRotation = Angles.LookRotation(new Vector3(-0.5f, -0.72f, 0.62f)) }.Add<MainLight>(light =>
            light.Color = new Color(1.55f, 1.50f, 1.42f)
        );
        var floor = new MeshData();
        foreach ((float x, float z) in ((float, float)[])[(-15f, -15f), (-15f, 15f), (15f, 15f), (15f, -15f)])
        {
            floor.Vertices.Add(
                new Vertex
                {
                    Position = new Vector3(x, 0f, z),
                    Normal = Vector3.UnitY,
                    Tint = new Color(0.42f, 0.42f, 0.42f),
                }
            );
        }

        floor.AddQuad(0, 1, 2, 3);
        new SceneObject("Floor").Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = new Mesh(floor);
            renderer.Material = new Material(ShaderKind.Surface).With("gloss", 0f);
            renderer.CastsShadow = false;
        });
        // The camera rises with its distance, so it looks down at the same slope of 0.12, about 7
        // degrees, from anywhere: distance 3 and height 1 put it at y 1.36, z -3.
        var cameraObject = new SceneObject("Camera") { LocalPosition = new Vector3(0f, height + distance * 0.12f, -distance) };
        cameraObject.LookAt(new Vector3(0f, height, 0f));
        return cameraObject.Add<Camera>(camera => camera.FieldOfView = 40f);
    }
}
