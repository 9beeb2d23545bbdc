using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tutorial;

/// <summary>Parts of the interface that stay hidden until a story reaches them. The profile keeps a bit for each that has been reached.</summary>
public sealed class UnlockManager
{
    private static readonly RunSlot<UnlockManager> slot = new(() => new UnlockManager());

    /// <summary>Those still hidden, by name.</summary>
    private readonly Dictionary<string, UnlockObj> dictUnlockObjs = [];

    [Flags]
    public enum UNLOCKINDEX : long
    {
        NONE = 0,
        BIGMAP_TOP_INFO = 1,
        BIGMAP_FREEGOLD = 2,
        BIGMAP_SALEOFF = 2,
        BIGMAP_DAILY_REWARD = 2,
        BIGMAP_ACHIEVEMENT = 2,
        BIGMAP_STORE = 2,
        BIGMAP_WEAPON = 4,
        BIGMAP_QUICKPLAY = 8,
        _BIGMAP_UNLOCK_ALL = 15,
        RG_CHANGE_RG = 16,
        RG_INFO_PANEL = 32,
        RG_START_BTN = 32,
        RG_MAIN_MISSION = 64,
        RG_SPEC_OPS = 128,
        RG_FARM_MISSION = 256,
        AP_BTN_FIRE = 512,
        AP_BTN_RELOAD = 1024,
        AP_BTN_AIDKIT = 1024,
        AP_BTN_GRENADE = 1024,
        PLAYER_HAND_GUN = 2048,
        BIGMAP_SHOTGUN_TAB = 4096,
        _ALL = 4095,
        _UNLOCK_TUTORIAL_FARM_STORY = 8063,
        _UNLOCK_TUTORIAL_FRIST_STORY = 7807,
    }

    /// <summary>Bits may have been raised.</summary>
    public event Action? Unlocked;

    public static UnlockManager instance => slot.Value;

    private static ref long Mask => ref VSystem.instance.userData.curDataUnlockObj;

    /// <summary>A player who has finished all stories sees everything, the shotgun tab too, though that has a bit of its own.</summary>
    public static bool IsUnlocked(UNLOCKINDEX element) =>
        (Mask & (long)element) != 0 || (Mask & (long)UNLOCKINDEX._ALL) == (long)UNLOCKINDEX._ALL;

    /// <summary>Keeps parts of a screen hidden until a story reaches them. The element sits on the screen, which stays active.</summary>
    public static void HideUntil(UNLOCKINDEX bit, SceneObject screen, params SceneObject[] parts)
    {
        if (IsWithheld(bit))
        {
            screen.Add<UnlockObj>(element =>
                (element.curUnlockID, element.curUnlockIndex, element.lsObj) = (parts[0].Name, bit, [.. parts])
            );
        }
    }

    /// <summary>Stories are told, and have not come that far.</summary>
    public static bool IsWithheld(UNLOCKINDEX bit) =>
        bit != UNLOCKINDEX.NONE && VSystem.instance.isShowFirstPlay && !IsUnlocked(bit);

    /// <summary>Raises bits, and shows whatever has its bit now.</summary>
    public void ActiveUnlockObj(int _unlockID)
    {
        Mask |= (long)_unlockID;
        foreach ((string name, UnlockObj element) in dictUnlockObjs.ToArray())
        {
            if (IsUnlocked(element.curUnlockIndex))
            {
                dictUnlockObjs.Remove(name);
                element.Active();
            }
        }

        Unlocked?.Invoke();
    }

    public void UnlockAll() => ActiveUnlockObj((int)UNLOCKINDEX._ALL);

    public void UnlockFirstAndFarmTutorial() => ActiveUnlockObj((int)UNLOCKINDEX._UNLOCK_TUTORIAL_FARM_STORY);

    public void UnlockFirstTutorial() => ActiveUnlockObj((int)UNLOCKINDEX._UNLOCK_TUTORIAL_FRIST_STORY);

    /// <summary>Makes an object wait for its bit. True when it has to, and is to be hidden.</summary>
    public bool CreateUnlockObjComponent(SceneObject _obj, string _unlockID, UNLOCKINDEX _unlockIndex)
    {
        RemoveUnlockObj(_unlockID);
        UnlockObj element = _obj.Get<UnlockObj>() ?? _obj.Add<UnlockObj>();
        element.curUnlockID = _unlockID;
        element.curUnlockIndex = _unlockIndex;
        element.lsObj = [_obj];
        return element.Init();
    }

    public void AddUnlockObj(UnlockObj _unlockObj)
    {
        if (_unlockObj.curUnlockID.Length > 0)
        {
            dictUnlockObjs[_unlockObj.curUnlockID] = _unlockObj;
        }
    }

    public void RemoveUnlockObj(string _curUnlockIndex) => dictUnlockObjs.Remove(_curUnlockIndex);
}
