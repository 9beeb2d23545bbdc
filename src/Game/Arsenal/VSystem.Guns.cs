using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Core;

/// <summary>The equipped guns, and the one that a battle uses.</summary>
public sealed partial class VSystem
{
    private const int DefaultGun = 1;
    private const int SniperStock = 40;
    private static readonly int[] firstLevels = [1, 1, 1, 1, 1, 1];

    /// <summary>Missions started since the game was launched.</summary>
    public int playingBattleCounter { get; private set; }

    /// <summary>A private copy of the gun's row, with the parts of the player counted in. None for an empty slot.</summary>
    public UpgradeWeaponRecord? GetCurEquipedGun(int indexEquip)
    {
        TutorialManager story = TutorialManager.instance;
        if (story.isSkipTutorial || story.LentGun != null)
        {
            story.isSkipTutorial = false;
            return story.GetTutorialGun();
        }

        return missiontype switch
        {
            MissionType.Trial when GetCurBattle() is { } trial => GetCurEquipedGunTrial(indexEquip, trial.suggestGun),
            MissionType.Challenge => GetOwnedGunConfigById(
                ConfigManager.instance.configChallengeMode.GetConfigByID(curChallengeSelect)?.gunid ?? -1
            ),
            MissionType.Sniper => GetSniperGun(),
            MissionType.CrossbowEventTrialTarget
            or MissionType.CrossbowEventTrialZombie
            or MissionType.CrossbowEventTrialBullseye => Calculate(GUNID.Crossbow_001, firstLevels),
            MissionType.RegionMission when regionMissionType == RegionMissionType.Trial => Calculate(
                guntrainManager.GetCurTrialGunId(),
                null
            ),
            _ => GetCurEquipedGunBattle(indexEquip),
        };
    }

    public UpgradeWeaponRecord? GetCurEquipedGunBattle(int indexEquip) =>
        userData.equipedItems.TryGetValue(indexEquip, out int gun) ? GetOwnedGunConfigById(gun) : null;

    /// <summary>The gun of a trial battle: the player's own if he has it, else as it is sold.</summary>
    public UpgradeWeaponRecord? GetCurEquipedGunTrial(int indexEquip, int gunId) =>
        Campaign.GunTrainManager.GetCurEquipedGun(indexEquip, gunId);

    public void IncreasePlayingBattleCounter()
    {
        playingBattleCounter++;
        adsController.IncreasePlayingBattleCounter();
    }

    public UpgradeWeaponRecord? GetOwnedGunConfigById(int gunid)
    {
        if (ConfigManager.instance.configItem.GetConfigByID(gunid) == null)
        {
            return null;
        }

        return userData.guns.TryGetValue(gunid, out InfoGun? owned) ? Calculate(gunid, owned.part_levels)
            : userData.inventory.ContainsKey(gunid) ? ConfigManager.instance.configUpgradeItem.GetConfigById(gunid)
            : null;
    }

    /// <summary>Equips a gun. One that lies in the other slot changes places with what was in this one.</summary>
    public void EquipedItems(int indexEquip, int curItemID)
    {
        Dictionary<int, int> slots = userData.equipedItems;
        int other = DataPlayerDefault.Default_SlotEqui2 - indexEquip;
        if (slots.GetValueOrDefault(other, -1) == curItemID)
        {
            slots[other] = slots.GetValueOrDefault(indexEquip, -1);
        }

        slots[indexEquip] = curItemID;
        isGameResourceChanged = true;
        CallEquipedItemsChange();
    }

    public void EquipedPVPItems(int indexEquip, int curItemID)
    {
        userData.equipedPVPItems[indexEquip] = curItemID;
        isGameResourceChanged = true;
    }

    /// <summary>The two guns change places.</summary>
    public void SwitchItemsEquiped()
    {
        if (userData.equipedItems.Count(slot => slot.Value >= 0) > 1)
        {
            EquipedItems(DataPlayerDefault.Default_SlotEqui1, userData.equipedItems[DataPlayerDefault.Default_SlotEqui2]);
        }
    }

    public UpgradeWeaponRecord? GetDefaultGun() => ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(DefaultGun, 1);

    private UpgradeWeaponRecord? GetSniperGun()
    {
        userData.ammoInventory.TryAdd(GUNID.Sniper_AWM, SniperStock);
        return Calculate(GUNID.Sniper_AWM, firstLevels);
    }

    /// <param name="parts">Nothing lends the gun with every part at its best.</param>
    private static UpgradeWeaponRecord? Calculate(int gun, int[]? parts)
    {
        var calculator = new GunPowerCalculator(gun, parts);
        calculator.Calculate();
        return calculator.GetUpgradeRec(-1);
    }
}
