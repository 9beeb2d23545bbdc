using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>What live events put up in places. The rows of the event's decor table name it and say where.</summary>
internal static class EventDecor
{
    [Template("DataEvents/MapDecor/Lanterns")]
    private static SceneObject BuildLanterns()
    {
        var lanterns = new SceneObject("Lanterns");
        lanterns.Add<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (EventLanterns.Prop.Mesh, EventLanterns.Prop.Material)
        );
        EventLanterns.Prop.AddShade(lanterns);
        new SceneObject("Light", lanterns) { LocalPosition = new Vector3(0f, EventLanterns.LightHeight, 0f) }.Add<PointLight>(
            lamp => (lamp.Color, lamp.Halo) = (new Color(1.5f, 0.55f, 0.22f), 0.9f)
        );
        return lanterns;
    }
}
