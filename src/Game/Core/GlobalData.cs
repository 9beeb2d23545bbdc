using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>Keeps its object when another scene is loaded. Of two objects with one name the first stays.</summary>
public sealed class GlobalData : Component
{
    private static readonly RunSlot<Dictionary<string, SceneObject>> cache = new(() => []);

    protected override void Created()
    {
        Object.SurvivesScenes = true;
        if (cache.Value.TryGetValue(Object.Name, out SceneObject? first) && first.Exists() && first != Object)
        {
            Log.Warning($"Object [{Object.Name}] exists. Destroy new one");
            Object.DestroyNow();
            return;
        }

        cache.Value[Object.Name] = Object;
    }
}
