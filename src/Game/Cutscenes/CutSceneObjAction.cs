using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Cutscenes;

/// <summary>Something that happens to an object of the place during an intro. It sits on an object of its own.</summary>
public abstract class CutSceneObjAction : Component
{
    public SceneObject Obj = null!;

    /// <summary>The object is put back when the intro ends.</summary>
    public bool isStoreOriginal = true;

    /// <summary>Seconds after the intro's start.</summary>
    public float StartTime;

    /// <summary>The intro begins.</summary>
    public virtual void Action()
    {
        if (StartTime <= 0f)
        {
            Act();
        }
        else
        {
            StartRoutine(VUtil.Delay(StartTime, Act));
        }
    }

    /// <summary>The intro ends, perhaps before this has happened.</summary>
    public abstract void Done();

    protected abstract void Act();
}
