using SableFen.Engine;
using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.GunChallenge;

/// <summary>
/// Challenges of the guns, paid in pieces of skins: a page of the skins, one of the chosen skin's challenge, and one that tells how they
/// open, which is all there is while the mode is off.
/// </summary>
[Template("Prefab/UI/ChallengeEvent")]
public sealed partial class GuiChallengeEvent : GameScreen
{
    private const int TextLost = 5347;

    /// <summary>Whether a gun without any skin after it may go on.</summary>
    private const int NoFurtherGun = 1000;

    /// <summary>Players from before this version begin at the guns of this level.</summary>
    private const int EarlyVersion = 5,
        EarlyLevel = 10;

    private Page page;

    private enum Page
    {
        Unlock,
        Skins,
        Difficulty,
    }

    /// <summary>The selected place in <see cref="SkinRecordList"/>.</summary>
    public static int CurrentIndex
    {
        get => ChallengeChoice.Now.Index;
        set => ChallengeChoice.Now.Index = value;
    }

    /// <summary>The skins that challenges pay, in the order of the list.</summary>
    public static List<WeaponSkinRecord> SkinRecordList => ChallengeChoice.Now.Skins;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_CHALLENGE;

    private static VSystem Game => VSystem.instance;

    private static ConfigManager Tables => ConfigManager.instance;

    private static WeaponSkinRecord? Chosen => SkinRecordList.ElementAtOrDefault(CurrentIndex);

    private static ItemConfig? Gun => Chosen is { } skin ? Tables.configItem.GetConfigByName(skin.picName) : null;

    /// <summary>The screen opens on the gun's first skin.</summary>
    public static void Select(ItemConfig gun)
    {
        FillList();
        CurrentIndex = Math.Max(0, SkinRecordList.FindIndex(skin => skin.picName == gun.picName));
    }

    /// <summary>Gives the gun of the challenge its own skin back.</summary>
    public static void RestoreIndexInShop()
    {
        foreach (SkinData looks in Game.userData.gunSkinData.Values)
        {
            looks.IsPlain = false;
        }
    }

    public void Show()
    {
        page = Game.CM_IsActive() ? Page.Skins : Page.Unlock;
        Open();
        TellOutcome();
    }

    public void Hide() => Close();

    /// <summary>Chooses a row.</summary>
    public void SetIndex(int index)
    {
        CurrentIndex = index;
        Refresh();
    }

    /// <summary>Back to the skins.</summary>
    public void Update_Screen_Skin()
    {
        page = Page.Skins;
        Refresh();
    }

    public void OnBtnExitClick()
    {
        if (page == Page.Difficulty)
        {
            Update_Screen_Skin();
        }
        else
        {
            Hide();
        }
    }

    /// <summary>To the chosen skin's challenge. A gun that has none gets one.</summary>
    public void OnBtnAcceptClick()
    {
        if (Gun is not { } gun || !BtnAccept.IsInteractable)
        {
            return;
        }

        if (Tables.configChallengeMode.GetConfigByID(Game.GetCurrentChallengeMissionId(gun.idItem))?.gunid != gun.idItem)
        {
            Game.CreateMissingChallengeMission();
        }

        Game.curChallengeSelect = Game.GetCurrentChallengeMissionId(gun.idItem);
        page = Page.Difficulty;
        Refresh();
    }

    /// <summary>The skin in the shop.</summary>
    public void OnBtnOpenSkinDetailClick() => OpenSkin(Chosen!);

    public override void Refresh()
    {
        FillList();
        Screen_UnlockInfo.Active = page == Page.Unlock;
        Screen_SelectSkin.Active = page == Page.Skins;
        Screen_SelectDifficulty.Active = page == Page.Difficulty;
        Cheat.Active = Game.isUseCheat && page == Page.Difficulty;
        if (page == Page.Skins)
        {
            ShowSkins();
        }
        else if (page == Page.Difficulty)
        {
            ShowChallenge();
        }
    }

    protected override void OnBack() => OnBtnExitClick();

    protected override void Opening()
    {
        foreach (GuiChallengeSkinItem row in rows)
        {
            row.ForgetFailure();
        }

        FocusSelectMission();
    }

    internal static bool IsOwned(WeaponSkinRecord skin) =>
        Game.userData.gunSkinData.GetValueOrDefault(skin.picName)?.IsEnable(skin.index) == true;

    /// <summary>Opens the shop on the skin's gun, and its skins.</summary>
    internal static void OpenSkin(WeaponSkinRecord skin)
    {
        if (Tables.configItem.GetConfigByName(skin.picName) is { } gun)
        {
            GuiManager.instance.controlShop.ShowShop(gun.idItem);
            GuiManager.instance.Get<ControlItemSkin>().Show(gun, targetShopIndex: 1);
        }
    }

    /// <summary>Guns up to this level have their challenges open: each step takes a skin of the step before.</summary>
    private static int GetCurUnlockGunLevel()
    {
        int reached = SkinRecordList
                .Where(IsOwned)
                .Select(skin => (int)(Tables.configItem.GetConfigByName(skin.picName)?.levelUnlock ?? 0))
                .DefaultIfEmpty(0)
                .Max(),
            next = Tables
                .configItem.records.Select(gun => (int)gun.levelUnlock)
                .Where(level => level > reached)
                .DefaultIfEmpty(NoFurtherGun)
                .Min();
        return Game.userData.newUserVersion < EarlyVersion && next <= EarlyLevel ? EarlyLevel : next;
    }

    /// <summary>The table's challenge skins, gun by gun.</summary>
    private static void FillList()
    {
        SkinRecordList.Clear();
        SkinRecordList.AddRange(
            Tables
                .configItem.records.SelectMany(gun => Tables.configItemSkin.GetSkinRecords(gun.picName).Values)
                .Where(skin => skin.inChallengeMode == 1)
        );
        List<ChallengeDif> chosen = ChallengeChoice.Now.Difficulty;
        chosen.AddRange(Enumerable.Repeat(ChallengeDif.Easy, Math.Max(0, SkinRecordList.Count - chosen.Count)));
        CurrentIndex = Math.Clamp(CurrentIndex, 0, Math.Max(0, SkinRecordList.Count - 1));
    }

    /// <summary>After a battle: the pieces won, or a way to a better gun.</summary>
    private void TellOutcome()
    {
        if (Game.currentSkinRecord == null)
        {
            return;
        }

        if (Game.isWin)
        {
            GuiManager.instance.Show(GuiManager.instance.guiChallengePopupEventController);
            return;
        }

        Game.currentSkinRecord = null;
        AskForShop(TextLost, "Weapon locker");
    }

    private static void AskForShop(int text, string yes) =>
        VMessageBox.instance.Show(
            VMessageType.Question,
            Say("Warning!"),
            VUtil.GetString(text),
            () =>
            {
                VMessageBox.instance.Hide();
                GuiManager.instance.controlShop.ShowShop(Gun?.idItem ?? 0);
            },
            VMessageBox.instance.Hide,
            txtYes: yes,
            txtNo: "CANCEL"
        );
}
