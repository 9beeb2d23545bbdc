/*
 * Shows one glove at a time out of a list that InitToShow rebuilds on each opening. The index
 * curGloveIndex picks the row, and Refresh draws that row's texts, picture, place and buttons. The
 * pager's events lead back here: Turn moves the index, BtnUse_OnClick wears the glove and saves,
 * and the cheat handlers change which gloves are owned. A handler that leaves the page open ends
 * with Refresh, while the others close it. The list is empty until InitToShow has run, so the page
 * is to be opened through it.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Gloves;

/// <summary>The loadout's glove page: every pair with its bonuses, to wear one that is owned.</summary>
[Template("Prefab/UI/Inventory/Gloves")]
public sealed class ControlGloveSkin : GameScreen
{
    private const int DefaultGlove = 0;

    private List<HandSkinRecord> lsGloveSkinRecord = [];
    private LookPager pager = null!;
    private int curGloveIndex;

    public override ScreenLayer Layer => ScreenLayer.Page;

    /// <summary>
    /// Null when the list is empty, which is why Refresh and BtnUse_OnClick test it first.
    /// </summary>
    public HandSkinRecord? curHandSkinRecord => lsGloveSkinRecord.ElementAtOrDefault(curGloveIndex);

    private static UserData Player => VSystem.instance.userData;

    /// <summary>Opens on the worn glove; when that is not listed, where it was before.</summary>
    public void InitToShow()
    {
        lsGloveSkinRecord =
        [
            .. SkinBonuses.InShopOrder(ConfigManager.instance.configHandSkin.GetHandSkinRecord(), VSystem.instance.CM_IsActive()),
        ];
        int worn = lsGloveSkinRecord.FindIndex(glove => glove.handID == Player.curHandSkin);
        // The old index may lie past the end of the new list, so it is clamped: 7 in a list of 5
        // becomes 4. With an empty list the inner Min gives -1 and the Max lifts it to 0, where
        // curHandSkinRecord is null.
        curGloveIndex = worn >= 0 ? worn : Math.Max(0, Math.Min(curGloveIndex, lsGloveSkinRecord.Count - 1));
        Open();
    }

    public void BtnUse_OnClick()
    {
        // A glove that is only being looked at can't be worn: without ownership the click changes
        // nothing and the page stays open.
        if (curHandSkinRecord is { } glove && IsOwned(glove))
        {
            Player.curHandSkin = glove.handID;
            VSystem.instance.isGameResourceChanged = true;
            VSystem.instance.SaveGameLocal();
            Close();
        }
    }

    public override void Refresh()
    {
        pager.Object.Active = curHandSkinRecord != null;
        if (curHandSkinRecord is { } glove)
        {
            pager.ShowTexts(VUtil.GetString(glove.nameID), VUtil.GetString(glove.hintID), glove.GetDetailString());
            pager.ShowPicture(glove.picName, "", VUtil.CheckAtlasGloveHaveSprite);
            pager.ShowPlace(curGloveIndex, lsGloveSkinRecord.Count);
            pager.Btn_Get.IsInteractable = IsOnSale(glove);
            pager.ShowButtons(IsOwned(glove), glove.handID == Player.curHandSkin, glove.handID == DefaultGlove);
        }
    }

    protected override void Build()
    {
        TopBar.Add(Object, Say("Gloves"), "", OnBack);
        pager = LookPager.Add(
            Object,
            Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Margin, Metrics.Inset),
            new Vector2(504f, 420f)
        );
        pager.Turned += Turn;
        pager.Btn_Use.Clicked += BtnUse_OnClick;
        pager.Btn_Get.Clicked += BtnGet_OnClick;
        pager.Btn_Get_Cheat.Clicked += BtnGet_Cheat_OnClick;
        pager.Btn_Del_Cheat.Clicked += BtnDel_Cheat_OnClick;
    }

    /// <summary>
    /// The default pair counts as owned without being in the player's list.
    /// </summary>
    private static bool IsOwned(HandSkinRecord glove) =>
        glove.handID == DefaultGlove || Player.listHandSkin.Contains(glove.handID);

    /// <summary>The live event's glove, while a pack holds it.</summary>
    private static bool IsOnSale(HandSkinRecord glove)
    {
        VSystem game = VSystem.instance;
        // All five conditions must hold; a pack id of -1 means that no pack is offered.
        return glove.picName == game.EventStatics.eventGlove
            && !IsOwned(glove)
            && game.EventStatics.Form == EventForm.FORM1
            && ServerConfigManager.instance.eventEquipmentPackId != -1
            && game.lazyEventController.isValidEventTimeAndDownloadDone();
    }

    private void BtnGet_OnClick()
    {
        // This page and the loadout are both closed before the map opens its sale.
        Close();
        GuiManager.instance.battleEquip.Close();
        GuiManager.instance.bigMap.OpenSale();
    }

    private void Turn(int step)
    {
        // Adding the count keeps the sum from going negative, so paging wraps both ways: with 5
        // gloves, index 0 and step -1 give 4, and index 4 with step 1 gives 0. The list must not
        // be empty; Refresh hides the pager in that case.
        curGloveIndex = (curGloveIndex + step + lsGloveSkinRecord.Count) % lsGloveSkinRecord.Count;
        Refresh();
    }

    private void BtnGet_Cheat_OnClick()
    {
        VSystem.instance.UnlockGlove(curHandSkinRecord!.picName);
        Refresh();
    }

    private void BtnDel_Cheat_OnClick()
    {
        int glove = curHandSkinRecord!.handID;
        Player.listHandSkin.Remove(glove);
        // Taking away the worn glove falls back to the default one, so that the player never wears
        // a pair just removed.
        Player.curHandSkin = Player.curHandSkin == glove ? DefaultGlove : Player.curHandSkin;
        Refresh();
    }
}
