/*
 * Holds the two gun slots and the search for opponents, which share one area and take turns in it.
 * Init returns to the guns unless a search is running, fills empty slots from the inventory and
 * then draws both cards; the drawing comes last because it reads what the filling has stored. A
 * click on a card opens PVPGunList, which calls InitPVPGun after a choice. MatchingPlayer switches
 * to the search and starts it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>The two guns for a match, a shotgun and a rifle; while opponents are being found, those instead.</summary>
public sealed class PVPInfo : Component
{
    /// <summary>
    /// The same two slots that PvPUI checks before it lets a match begin.
    /// </summary>
    public const int ShotgunSlot = DataPlayerDefault.Default_SlotEqui1,
        RifleSlot = DataPlayerDefault.Default_SlotEqui2;

    private PVPGunItem gun_Rifle = null!,
        gun_ShotGun = null!;

    /// <summary>
    /// PvPUI puts the rank, the medals, the gear card and the start button in here too, so they
    /// come and go together with the guns.
    /// </summary>
    public SceneObject contentInfo { get; private set; } = null!;

    public PVPMatchingPlayer matchingPlayer { get; private set; } = null!;

    private static UserData Player => VSystem.instance.userData;

    public static PVPInfo Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<PVPInfo>(panel => panel.Build());

    public void Init()
    {
        ShowInfo();
        InitDefaultGun();
        InitPVPGun();
    }

    public void ShowInfo()
    {
        // During a search this does nothing, so redrawing the lobby cannot cover the opponents.
        if (!matchingPlayer.IsBusy)
        {
            contentInfo.Active = true;
            matchingPlayer.Object.Active = false;
        }
    }

    /// <summary>The first owned gun of a kind fills its empty slot. A choice is never replaced.</summary>
    public static void InitDefaultGun()
    {
        // TryAdd leaves a slot alone once it has an entry, so the first match in the inventory's
        // order wins: of the rifles 5 and 9, met in that order, 5 is taken. Ids without a config
        // row match no case.
        foreach (int owned in Player.inventory.Keys)
        {
            switch ((NewGunType?)ConfigManager.instance.configItem.GetConfigByID(owned)?.gunType)
            {
                case NewGunType.Riffle:
                    Player.equipedPVPItems.TryAdd(RifleSlot, owned);
                    break;
                case NewGunType.ShotGun:
                    Player.equipedPVPItems.TryAdd(ShotgunSlot, owned);
                    break;
            }
        }
    }

    public void InitPVPGun()
    {
        gun_ShotGun.Init(Player.equipedPVPItems.GetValueOrDefault(ShotgunSlot, -1), ShotgunSlot);
        gun_Rifle.Init(Player.equipedPVPItems.GetValueOrDefault(RifleSlot, -1), RifleSlot);
    }

    public void OnClickEquipGunRifle() => ShowListGunEquip(NewGunType.Riffle, RifleSlot);

    public void OnClickEquipGunShotgun() => ShowListGunEquip(NewGunType.ShotGun, ShotgunSlot);

    public void MatchingPlayer()
    {
        contentInfo.Active = false;
        matchingPlayer.Object.Active = true;
        matchingPlayer.Init();
    }

    private void ShowListGunEquip(NewGunType gunType, int slotID) =>
        GuiManager.instance.Get<PVPGunList>().Show(gunType, slotID, InitPVPGun);

    private void Build()
    {
        Area room = Object.Room();
        contentInfo = Object.AddGroup("ContentInfo", room).Object;
        // Takes two card heights and one gap from the top, 304 plus the gap. What is left below
        // belongs to PvPUI, which builds upwards from the bottom.
        Area[] cards = contentInfo.Room().TopPart(2f * PVPGunItem.Height + Metrics.Small).Rows(2, Metrics.Small);
        gun_Rifle = PVPGunItem.Add(contentInfo, "GunRifle", cards[0], OnClickEquipGunRifle, Say("Rifle"));
        gun_ShotGun = PVPGunItem.Add(contentInfo, "GunShotGun", cards[1], OnClickEquipGunShotgun, Say("Shotgun"));
        matchingPlayer = PVPMatchingPlayer.Add(Object, "MatchingPlayer", room);
    }
}
