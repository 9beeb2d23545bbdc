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
        EventLanterns.Prop.Show(lanterns);
        foreach ((Vector3 place, Vector3 light) in EventLanterns.Flames)
        {
            new SceneObject("Light", lanterns) { LocalPosition = place }.Add<PointLight>(lamp =>
                (lamp.Color, lamp.Halo) = (Color.Of(light), 1.1f)
            );
        }

        return lanterns;
    }
}
