using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>
/// Drives a part of the battle's display. Unlike a screen it stays active while hidden, too small to be seen or touched, so
/// that its timers and animations go on.
/// </summary>
public abstract class OverlayController<T>(string prefabName) : GuiController("Prefab/UI/" + prefabName)
    where T : Component
{
    private T? found;

    /// <summary>The component, while the overlay exists.</summary>
    protected T? Part => found.OrNone();

    protected internal override void Present(bool shown)
    {
        if (guiObject.Exists())
        {
            guiObject.LocalScale = new Vector3(shown ? 1f : 0.001f);
        }
    }

    protected sealed override SceneObject Create()
    {
        SceneObject overlay = Templates.Create(PrefabPath + PrefabName)
            ?? throw new InvalidOperationException($"The overlay {PrefabPath}{PrefabName} has no template.");
        overlay.SetParent(GuiManager.instance._UIcamera, keepPose: false);
        found = overlay.Get<T>();
        return overlay;
    }
}
