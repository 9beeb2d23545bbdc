using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>Battles with a lent gun, and the starter pack's skin that may be lent with it.</summary>
public sealed partial class GunTrainManager
{
    private readonly BattleCache dicGunTrainBattleConfig = new(id => Tables.configGunTrainBattle.GetConfigByID(id));
    private (SkinData Skins, int Index)? wornBeforeTrial;

    /// <summary>The gun and skin that the starter pack holds.</summary>
    public int TrialGunIDOnStarterPack { get; private set; } = GUNID.P90;

    public int TrialSkinIndexOnStarterPack { get; private set; } = 6;

    private static VSystem Game => VSystem.instance;

    private static ConfigManager Tables => ConfigManager.instance;

    public static bool IsGunTrainMission(MisssionInfo misssionInfo) =>
        Tables.configGunTrainBattle.GetConfigByID(misssionInfo.battleInfoID)?.type == "T";

    /// <summary>A gun that the player owns comes with his parts, any other as the shop sells it.</summary>
    public static UpgradeWeaponRecord? GetCurEquipedGun(int indexEquip, int _gunId) =>
        Game.GetOwnedGunConfigById(_gunId)
        ?? (Player.equipedItems.ContainsKey(indexEquip) ? Tables.configUpgradeItem.GetConfigById(_gunId) : null)
        ?? Game.GetDefaultGun();

    /// <summary>The trial of this gun shows off the starter pack.</summary>
    public bool IsStarterPackTrial(int gun) => Player.GunTrialSkin > 0 && gun == TrialGunIDOnStarterPack && Player.curPromo >= 0;

    /// <summary>The first starter offer still has something that the player lacks.</summary>
    public bool IsStarterPackOnOffer() =>
        Player.curPromo == 0 && !OwnsStarterSkin() && Game.recommendPackManager.GetStarterPackFromUserData().Count > 0;

    /// <summary>The profile's trial skin may hold a gun id instead; then the pack's own skin is lent.</summary>
    public int SkinToLend(string gun) =>
        Tables.configItemSkin.GetSkinRecord(gun, Player.GunTrialSkin) != null ? Player.GunTrialSkin : TrialSkinIndexOnStarterPack;

    public BattleConfig? GetConfigGunTrainByID(int p) => dicGunTrainBattleConfig.Get(p);

    /// <summary>Launches the trial or sniper battle that the mission type names.</summary>
    public void OnPlayClick()
    {
        if (!GuiManager.instance.bigMap.startBattleNotification.ShowMe())
        {
            return;
        }

        StartBattleNotification.CountLoadout();
        GetSocialManager.Instance.ReInit();
        if (Game.missiontype == MissionType.Trial && Game.GetCurBattle() is { } battle && IsStarterPackTrial(battle.suggestGun))
        {
            LendSkin(Tables.configItem.GetPicNameFromID(battle.suggestGun) ?? "");
        }
    }

    /// <summary>The gun in hand has taken its material, so the profile can have its own skin back.</summary>
    public void ReStoreUsedSkin()
    {
        if (wornBeforeTrial is var (skins, index))
        {
            skins.CurrentIndex = index;
            wornBeforeTrial = null;
        }
    }

    /// <summary>Reads the gun and its skin from the starter pack's tables.</summary>
    public void GetGunTrialInStarterPack()
    {
        int promo = Math.Max(0, Tables.configRecommend_Starter.records.FindIndex(row => row.name == "Starter Pack"));
        foreach ((int position, RecommendPackRecord pack) in Tables.configRecommendPack_Starter.records.Index())
        {
            if (
                pack.promoType == promo
                && Tables.configRecommendPackItem_Starter.GetListItemByPackID(position).Find(row => row.type is "GUN" or "SKIN")
                    is { } item
            )
            {
                TrialGunIDOnStarterPack = Game.GetGunID(item.item);
                TrialSkinIndexOnStarterPack = item.type == "GUN" ? 0 : Game.GetSkinIndex(item.item, item.icon);
            }
        }
    }

    /// <summary>The first starter offer still runs, and the player lacks its skin.</summary>
    public bool ShouldTrialSkinOnStarterPack() =>
        Player is { curPromo: 0, TrialAK47: true }
        && Tables.configRecommend_Starter.GetConfigById(0) is { } promo
        && !Countdown.Since(ref Player.lastTimeOpenPromoPack, TimeSpan.FromSeconds(promo.lifeTime)).IsOver
        && !OwnsStarterSkin();

    /// <summary>For trial rows that name their gun: the row of the gun to lend next, or -1.</summary>
    public int GetTrialMissionPosible()
    {
        List<ItemConfig> guns = Candidates();
        ItemConfig? gun = guns.Find(one => !Player.MissionTriggerTrial.Contains(one.idItem))
            ?? (guns.Count > 0 ? guns[Rng.Range(0, guns.Count)] : null);
        return gun == null
            ? -1
            : Tables.configRegionMission.GetConfigTrialMission(gun.picName, Game.regionManager.curActiveRegion)?.Id ?? -1;
    }

    /// <summary>Begins today's trial from a row that names its gun.</summary>
    public void CreateRegionTrialMission(int missionid) =>
        Begin(missionid, Game.GetGunID(Tables.configRegionMission.GetConfigById(missionid)?.GunRequired ?? ""));

    /// <summary>What the starter pack holds: the gun, or a skin of it.</summary>
    internal bool OwnsStarterSkin() =>
        TrialSkinIndexOnStarterPack == 0
            ? Game.CheckHaveGun(TrialGunIDOnStarterPack)
            : Tables.configItem.GetPicNameFromID(TrialGunIDOnStarterPack) is { } gun
                && Game.OwnsSkin(gun, TrialSkinIndexOnStarterPack);

    private void LendSkin(string gun)
    {
        ReStoreUsedSkin();
        if (Player.gunSkinData.TryGetValue(gun, out SkinData? skins))
        {
            wornBeforeTrial = (skins, skins.CurrentIndex);
            skins.CurrentIndex = SkinToLend(gun);
        }
    }
}
