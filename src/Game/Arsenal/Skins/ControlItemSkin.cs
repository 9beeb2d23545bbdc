/*
 * Pages through the looks of one gun, in a large pager and in a scrolling strip below it, and lets
 * the player wear a look or go where it can be had. Show fills SkinList and picks the index before
 * it opens the screen, because Refresh depends on both. Arrows, swipes and strip clicks meet in
 * SetSkinInfo, which moves the index and redraws pager and strip together. Wearing a look writes
 * the player's skin data and closes the page; getting one closes page and shop and opens a map
 * screen chosen by the skin's source.
 */
using System.Globalization;
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.GunChallenge;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Skins;

/// <summary>The looks of one gun: its own first, then its skins. It covers the shop, which comes back refreshed.</summary>
[Template("Prefab/UI/BigShop/Skins")]
public sealed class ControlItemSkin : GameScreen
{
    private const float EntryWidth = 190f,
        EntryHeight = 120f,
        LargeEffectScale = 1.25f;

    /// <summary>Hundreds of a skin's place in the shop tell where it comes from.</summary>
    private const int ChallengeSource = 1,
        StarterPackSource = 2,
        EventSource = 3;

    /// <summary>Entry 0 is none: the gun's own look.</summary>
    private readonly List<WeaponSkinRecord?> SkinList = [];
    private ItemConfig itemConfig = null!;
    private LookPager pager = null!;
    private ScrollView container = null!;
    private WidgetList<ItemSkin> entries = null!;

    public int CurrentShopIndex { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Page;

    /// <summary>
    /// Looked up anew at each use by the gun's picName, so itemConfig has to be set first.
    /// </summary>
    private SkinData Looks => VSystem.instance.userData.gunSkinData[itemConfig.picName];

    /// <summary>
    /// Null for the gun's own look, which the skin data knows as index 0; hence the "?? 0" wherever
    /// an index is needed.
    /// </summary>
    private WeaponSkinRecord? Shown => SkinList[CurrentShopIndex];

    /// <summary>
    /// The match is exact, against the "gun_effect_index" name that Refresh puts together. These
    /// effects are drawn at LargeEffectScale, others at the shared scale.
    /// </summary>
    public static bool IsSkinSpecificSize(string skin) =>
        skin is "AC12_effect_1" or "MGL_effect_1" or "Sound Breaker_effect_1" or "Sound Breaker_effect_4";

    /// <param name="targetShopIndex">The place in the list to open on; -1 for the look that is worn.</param>
    public void Show(ItemConfig gun, int targetShopIndex = -1)
    {
        itemConfig = gun;
        SkinList.Clear();
        // The null takes place 0, so a gun with three skins has four places for arrows, dots and
        // entries.
        SkinList.Add(null);
        SkinList.AddRange(
            SkinBonuses.InShopOrder(
                ConfigManager.instance.configItemSkin.GetSkinRecords(gun.picName).Values,
                VSystem.instance.CM_IsActive()
            )
        );
        // The null entry never equals a number, so a gun in its own look finds nothing and -1
        // becomes 0. With skins 4 and 7 in the list and 7 worn, the result is 2.
        int worn = Math.Max(0, SkinList.FindIndex(skin => skin?.index == Looks.CurrentIndex));
        // A target outside the list falls back to the worn look; 0 is a valid target.
        CurrentShopIndex = targetShopIndex >= 0 && targetShopIndex < SkinList.Count ? targetShopIndex : worn;
        Open();
        container.Reset();
    }

    public void SetSkinInfo(int shopIndex)
    {
        if (shopIndex >= 0 && shopIndex < SkinList.Count)
        {
            CurrentShopIndex = shopIndex;
            Refresh();
            // Scrolls to the entry before the chosen one, so that it stays in view as well: place
            // 3 scrolls by two entry widths with their gaps.
            container.ScrollTo((shopIndex - 1) * (EntryWidth + Metrics.Small));
        }
    }

    public void BtnUse_OnClick()
    {
        // Ownership is checked again here, so a look that is not owned is never worn by this path.
        if (Looks.IsEnable(Shown?.index ?? 0))
        {
            Wear(Shown?.index ?? 0);
        }
    }

    public override void Refresh()
    {
        WeaponSkinRecord? skin = Shown;
        int index = skin?.index ?? 0;
        string effect = skin == null ? "" : $"{itemConfig.picName}_effect_{index}";
        pager.ShowTexts(
            VUtil.GetString(skin?.nameID ?? itemConfig.idName),
            VUtil.GetString(skin?.hintID ?? itemConfig.idDes),
            DetailOf(skin)
        );
        pager.ShowPicture(ItemSkin.PictureOf(itemConfig, skin), effect, VUtil.CheckAtlatHaveSprite);
        pager.Pic_Effect.Object.LocalScale = new Vector3(
            IsSkinSpecificSize(effect) ? LargeEffectScale : GunSkinManager.SkinEffectScale
        );
        pager.ShowPlace(CurrentShopIndex, SkinList.Count);
        // Has to be set before ShowButtons, which reads it to choose between the Get button and
        // the locked note. A challenge skin can be had at any time, the other two only while their
        // offer or event has them.
        pager.Btn_Get.IsInteractable =
            skin != null && (SourceOf(skin) == ChallengeSource || IsInStarterPack(skin) || IsOfEvent(skin));
        pager.ShowButtons(Looks.IsEnable(index), index == Looks.CurrentIndex, isDefault: skin == null);
        // For the gun's own look both sides are null, so entry 0 is marked as chosen too.
        entries.Show(SkinList, (entry, look) => entry.SetData(itemConfig, look, look == skin));
    }

    protected override void Build()
    {
        TopBar.Add(Object, Say("Skins"), "", OnBack);
        Area body = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Margin, Metrics.Inset);
        pager = LookPager.Add(Object, body, new Vector2(560f, 200f), EntryHeight + Metrics.Gap);
        // Adding the count keeps the remainder from going negative: with four looks, a step of -1
        // from 0 gives 3, and +1 from 3 gives 0.
        pager.Turned += step => SetSkinInfo((CurrentShopIndex + step + SkinList.Count) % SkinList.Count);
        pager.Btn_Use.Clicked += BtnUse_OnClick;
        pager.Btn_Get.Clicked += BtnGet_OnClick;
        // Shown is not null here, because ShowButtons hides both cheat buttons for the gun's own
        // look.
        pager.Btn_Get_Cheat.Clicked += () => AddParts(Shown!.numOfPart);
        pager.Btn_Del_Cheat.Clicked += () => AddParts(-Shown!.numOfPart);
        container = Object.AddScroll(
            "Container",
            body.WithoutRight(LookPager.SideWidth + Metrics.Inset).BottomPart(EntryHeight),
            sideways: true,
            bar: false
        );
        entries = new(i =>
            ItemSkin.Add(
                container.Content,
                $"Skin{i}",
                container.Content.Room().LeftPart(EntryWidth).Move(i * (EntryWidth + Metrics.Small), 0f),
                () => Choose(i)
            )
        );
    }

    /// <summary>
    /// Whole division: 205 gives 2 and 310 gives 3, while a place below 100 gives 0, which is none
    /// of the named sources.
    /// </summary>
    private static int SourceOf(WeaponSkinRecord skin) => skin.indexInShop / 100;

    /// <summary>The running starter offer holds the skin.</summary>
    private static bool IsInStarterPack(WeaponSkinRecord skin)
    {
        RecommendPackMng chooser = VSystem.instance.recommendPackManager;
        OfferTables tables = chooser.GetConfigRecommendSet(RecommendPackMng.TYPE.STARTER);
        // The source is tested first, so the offers are walked only for a starter pack skin. An
        // item matches by its icon, "gun_index", the same form that ItemSkin.PictureOf builds.
        return SourceOf(skin) == StarterPackSource
            && chooser
                .GetStarterPackFromUserData()
                .SelectMany(offer => tables.PacksOf(offer.packID))
                .SelectMany(pack => tables.ItemsOf(pack.index))
                .Any(item => item.type == "SKIN" && item.icon == $"{skin.picName}_{skin.index}");
    }

    /// <summary>The live event that is on gives the skin. A battle pass pays others, by its board.</summary>
    private static bool IsOfEvent(WeaponSkinRecord skin)
    {
        EventStatics live = EventStatics.instance;
        // The full place has to match, not just its hundreds: while the event gives 301, skin 302
        // is refused. The gun must also be one of the event's four.
        return SourceOf(skin) == EventSource
            && live.Form != EventForm.FORM4
            && skin.indexInShop == live.currentEventSkinID
            && ((string[])[live.eventFarmGun, live.eventFarmGun2, live.eventPayGun, live.eventPayGun2]).Contains(skin.picName)
            && VSystem.instance.lazyEventController.isValidEventTimeAndDownloadDone();
    }

    private void BtnGet_OnClick()
    {
        // Refresh enables the Get button only for a skin, so Shown is not null.
        int source = SourceOf(Shown!);
        Close();
        GuiManager.instance.controlShop.HideShop();
        // The button is enabled for three sources only, so the middle branch below is the starter
        // pack.
        if (source == ChallengeSource)
        {
            GuiChallengeEvent.Select(itemConfig);
            GuiManager.instance.bigMap.OpenChallenge();
        }
        else if (source != EventSource)
        {
            GuiManager.instance.bigMap.OpenSale();
        }
        else
        {
            GuiManager.instance.bigMap.OpenHalloweenEvent();
        }
    }

    /// <summary>The entries "colour:text id" of a skin, a line each.</summary>
    private static string DetailOf(WeaponSkinRecord? skin)
    {
        List<string> lines = [];
        foreach (string entry in skin?.detailID.Split(';') ?? [])
        {
            // An entry that is not exactly two parts, or whose id is no number, is left out.
            // "FF0000:12" becomes text 12 between [FF0000] and [-].
            if (entry.Split(':') is [var colour, var text] && int.TryParse(text, CultureInfo.InvariantCulture, out int id))
            {
                lines.Add($"[{colour}]{VUtil.GetString(id)}[-]");
            }
        }

        return string.Join('\n', lines);
    }

    /// <summary>A click on the entry that is shown already opens the gun's details.</summary>
    private void Choose(int entry)
    {
        // Compared before SetSkinInfo moves the index; afterwards it would be true for each click.
        if (entry == CurrentShopIndex)
        {
            entries[entry].OnOpenSkinDetailClick();
        }

        SetSkinInfo(entry);
    }

    private void AddParts(int amount)
    {
        Looks.AddPart(Shown!.index, amount);
        VSystem.instance.isGameResourceChanged = true;
        Refresh();
        // A worn skin that loses parts is taken off in favour of the gun's own look. Wear closes
        // the page, so this comes last.
        if (amount < 0 && Looks.CurrentIndex == Shown.index)
        {
            Wear(0);
        }
    }

    private void Wear(int index)
    {
        Looks.CurrentIndex = index;
        VSystem.instance.isGameResourceChanged = true;
        Close();
        GuiManager.instance.controlShop.ctrInfoItemShop.PlayPicEff();
    }
}
