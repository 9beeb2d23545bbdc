using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tutorial;

/// <summary>Waits until a scene has loaded, however many others load before it.</summary>
public sealed class INodeEnterScene : INode
{
    public SceneID sceneID;

    public override void Active(ConfigStoryLine table)
    {
        ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneEnd), OnLevelWasLoaded);
        base.Active(table);
    }

    private void OnLevelWasLoaded()
    {
        if (isActive && VSystem.instance.curSceneID == sceneID)
        {
            End(false);
        }
    }
}
