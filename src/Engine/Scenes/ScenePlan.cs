namespace SableFen.Engine;

/// <summary>How a scene comes to be. Marked with <see cref="SceneAttribute"/>.</summary>
public abstract class ScenePlan
{
    /// <summary>
    /// Makes what is slow to make: meshes, textures, light. Runs on another thread while the loading screen shows,
    /// so it touches no scene object. Not called when nothing is drawn.
    /// </summary>
    public virtual void Prepare(Action<float> progress) { }

    /// <summary>Puts the scene's objects in place, on the game's thread, within one frame.</summary>
    public abstract void Build();
}
