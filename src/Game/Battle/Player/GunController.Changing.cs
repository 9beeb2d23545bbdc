using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Progression;

namespace SableFen.Game.Battle.Player;

/// <summary>From one gun to the next. The gun in hand is always the one in the first slot.</summary>
public sealed partial class GunController
{
    /// <summary>The gun has been put away, and the next one comes with the following frame.</summary>
    private bool needLoadGun;
    private bool firstChangeGun = true;
    private int frameUnloaded;
    private int curGunIndex = -1;

    public int GetCurGunIdx() => curGunIndex;

    public void ChangeGun()
    {
        bool hasAnother = VSystem.instance.userData.equipedItems.Count > 1;
        if (hasAnother && !KeepsForLater(ChangeGun) && handStatus is TwoHandStatus.Idle or TwoHandStatus.Reloading)
        {
            SetStatusAndPlayAni(new SetStatusEvent(TwoHandStatus.TakeGunDownChangeGun));
            inBattleChangeGunCounter++;
            VSystem.instance.questManager.Counter(QuestType.ChangeGun);
        }
    }

    /// <summary>Puts the gun away. Its model and clips wait for the next time.</summary>
    public void UnLoadGun()
    {
        ReleaseGun();
        gunLoader?.HideGun();
        gunLoader = null;
    }

    /// <summary>Puts the gun away for good: the battle is left.</summary>
    public void UnLoad()
    {
        EndRide();
        ReleaseGun();
        foreach (GunLoader loader in gunLoaderdic.Values)
        {
            loader.UnLoad();
        }

        gunLoaderdic.Clear();
        gunLoader = null;
    }

    private void ReleaseGun()
    {
        handAnimation?.Stop();
        gunAnimation = null;
        obFire.SetParent(handModel, keepPose: false);
        foreach (
            GunAnimIdx clip in (ReadOnlySpan<GunAnimIdx>)
                [GunAnimIdx.AnimCamShotStart, GunAnimIdx.AnimCamShot, GunAnimIdx.AnimCamShotEnd]
        )
        {
            CameraAnimationShake?.RemoveClip(GunClipNames.Of(clip));
        }

        handModel.Active = gunModel.Active = gunModelL.Active = false;
        needLoadGun = true;
        frameUnloaded = Clock.Frame;
    }

    private void TakeNextGun()
    {
        if (!needLoadGun || Clock.Frame <= frameUnloaded)
        {
            return;
        }

        needLoadGun = false;
        Dictionary<int, int> slots = VSystem.instance.userData.equipedItems;
        if (slots.Count < 2 || !slots.TryGetValue(curGunIndex, out int put))
        {
            return;
        }

        int[] guns = [.. slots.OrderBy(slot => slot.Key).Select(slot => slot.Value)];
        slots.Clear();
        for (int i = 0; i < guns.Length; i++)
        {
            slots[i] = i < guns.Length - 1 ? guns[i + 1] : put;
        }

        Init(DataPlayerDefault.Default_SlotEqui1, firstChangeGun);
        firstChangeGun = false;
    }

    /// <summary>How far bullets fly: further in the long places, though not those of short-ranged guns.</summary>
    private int ShotLength() =>
        VSystem.instance.IsPlayLongRangeMap() && gunID is not (GUNID.FlameThrower or GUNID.SoundBreaker)
            ? VDefine.LENGHT_RAYCAST_ENDLESS
        : VSystem.instance.IsChinaTownMap() ? VDefine.LENGHT_RAYCAST_SNIPER
        : VDefine.LENGHT_RAYCAST_NORMAL;
}
