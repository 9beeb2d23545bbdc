/*
 * Switches a group of objects off at every step until their bit is raised, then shows them and
 * removes itself. Init either shows them at once or registers with UnlockManager, which calls
 * Active when it raises bits; Step checks the bit too. The public fields have to be set before
 * Init reads them.
 */
using SableFen.Engine;

namespace SableFen.Game.Tutorial;

/// <summary>Shows its objects once their bit is raised, and is gone then.</summary>
public sealed class UnlockObj : Component
{
    public string curUnlockID = "";
    public UnlockManager.UNLOCKINDEX curUnlockIndex;
    public List<SceneObject> lsObj = [];

    /// <summary>
    /// Keeps Started from registering again when CreateUnlockObjComponent has already called Init.
    /// </summary>
    private bool isInit;

    /// <summary>True while the objects have to wait.</summary>
    public bool Init()
    {
        isInit = true;
        if (UnlockManager.IsUnlocked(curUnlockIndex))
        {
            Active();
            return false;
        }

        UnlockManager.instance.AddUnlockObj(this);
        return true;
    }

    public void Active()
    {
        if (this.Exists())
        {
            ShowObj(true);
            Remove();
        }
    }

    protected override void Started()
    {
        if (!isInit)
        {
            Init();
        }
    }

    protected override void Step()
    {
        if (UnlockManager.IsUnlocked(curUnlockIndex))
        {
            UnlockManager.instance.RemoveUnlockObj(curUnlockID);
            Active();
        }
        else
        {
            ShowObj(false);
        }
    }

    private void ShowObj(bool isShow) => lsObj.FindAll(shown => shown.Exists()).ForEach(shown => shown.Active = isShow);
}
