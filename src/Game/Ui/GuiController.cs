using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>
/// Drives one screen: makes it from its template when it is first shown, and lets it go when a loading asks for that.
/// Opened and closed through <see cref="GuiManager"/>.
/// </summary>
public abstract class GuiController(string template) : Component
{
    /// <summary>The folder of the screen's template, with its closing slash.</summary>
    public string PrefabPath { get; } = template[..(template.LastIndexOf('/') + 1)];

    public string PrefabName => template[PrefabPath.Length..];

    /// <summary>The screen goes when the map begins to load.</summary>
    public bool autoDeactiveOnLoadMap = true;

    /// <summary>The screen goes when the map has loaded.</summary>
    public bool autoDeactiveOnLoadMapEnd;

    /// <summary>The screen goes when anything begins to load.</summary>
    public bool autoDestroyOnLoad;

    /// <summary>The screen, while it exists.</summary>
    public SceneObject? guiObject;

    /// <summary>Makes the screen.</summary>
    public virtual SceneObject Init()
    {
        guiObject = Create();
        if (autoDeactiveOnLoadMap || autoDestroyOnLoad)
        {
            LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        }

        if (autoDeactiveOnLoadMapEnd)
        {
            LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
        }

        return guiObject;
    }

    public virtual void Hide(params object[] parameters) { }

    public void DestroyThisUI()
    {
        Hide();
        GuiManager.instance.RemoveGuiObject(this);
        guiObject.OrNone()?.DestroyNow();
        guiObject = null;
        LoadingManager.instance.LoadingSceneStart -= LoadingSceneStart;
        LoadingManager.instance.LoadingSceneEnd -= LoadingSceneEnd;
    }

    /// <summary>The rest of <see cref="GuiManager.Show"/>, which has made the screen.</summary>
    internal void ShowMade(object[] parameters)
    {
        Present(true);
        Show(parameters);
    }

    protected virtual void Show(params object[] parameters) { }

    /// <summary>Called just before Show and Hide.</summary>
    protected internal virtual void Present(bool shown) { }

    protected abstract SceneObject Create();

    private static bool ToMap => VSystem.instance.curSceneID == SceneID.Map;

    private void LoadingSceneStart()
    {
        if (autoDestroyOnLoad || (ToMap && autoDeactiveOnLoadMap))
        {
            DestroyThisUI();
        }
    }

    private void LoadingSceneEnd()
    {
        if (ToMap && autoDeactiveOnLoadMapEnd)
        {
            DestroyThisUI();
        }
    }
}
