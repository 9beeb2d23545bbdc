/*
 * Draws a whole pack as one card, from its ground and title to its item tiles, highlights and
 * hints. Add makes the card and has Build create the widgets once; InitInfo then keeps the pack,
 * its items and its type in fields and runs the Show steps. Their order matters, since later steps
 * read or overwrite what earlier ones set. A refill works because the earlier steps set those same
 * widgets afresh before the special cases change them again.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Offers.CardKit;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Offers;

/// <summary>
/// The card of one pack, wherever packs are sold: 300 or 600 by 400, all of it laid out by the pack's rows. It can be filled
/// again, so keep cards in a <see cref="WidgetList{T}"/>.
/// </summary>
public sealed partial class PromoPackObject : Component
{
    public const float NarrowWidth = 300f,
        Height = 400f;

    private const float TitleY = 171f;
    private const int TextDailyTotal = 5166,
        TextRifleFor = 10206,
        TextGunsFor = 10207,
        TextGunFor = 10208;

    /// <summary>For the tiles; see <see cref="PromoPackItem.customV1"/>.</summary>
    public bool customV1;

    private WidgetList<PromoPackItem> tiles = null!;
    private Sprite bgSprite = null!,
        borderSprite = null!,
        promoPackPriceIcon = null!,
        arrowFakePrice = null!,
        bandRoll = null!,
        highlightText = null!,
        highlightItem = null!,
        highlightItem2 = null!;
    private Fill bgBonus = null!;
    private Label promoPackFakePrice = null!,
        bgBonusDes = null!,
        extraText1 = null!,
        extraText2 = null!,
        lbRegionInfo = null!,
        lbBoostInfo = null!;
    /// <summary>
    /// Its first item also stands for the whole pack in the daily total and in purchases from the
    /// bank.
    /// </summary>
    private List<RecommendPackItemRecord> cofItemPack_temp = [];

    /// <summary>
    /// Null until the first InitInfo. Width, purchaseIdOfBtn and the price properties all read it,
    /// so a card has to be filled before they are asked.
    /// </summary>
    public RecommendPackRecord cofPack_temp { get; private set; } = null!;

    public TYPE crtType { get; private set; }

    public Button btnBuy { get; private set; } = null!;

    public Label promoPackTitle { get; private set; } = null!;

    public Label promoPackPrice { get; private set; } = null!;

    public IReadOnlyList<PromoPackItem> Tiles => tiles;

    public int purchaseIdOfBtn => cofPack_temp.purchaseId;

    public float Width => WidthOf(cofPack_temp);

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// An exact comparison of floats holds here, because WidthOf returns this very constant for a
    /// narrow card.
    /// </summary>
    private bool IsNarrow => Width == NarrowWidth;

    /// <summary>The row of the basic pack table, when this is a daily pack.</summary>
    private PackConfig? curConfig =>
        ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx(purchaseIdOfBtn) is { IsDaily: true } pack ? pack : null;

    /// <summary>An empty card: fill it, then <see cref="PlaceAt"/>.</summary>
    public static PromoPackObject Add(SceneObject parent) =>
        parent.AddGroup("Pack", At(0f, 0f, NarrowWidth, Height)).Object.Add<PromoPackObject>(made => made.Build());

    /// <summary>
    /// A ground whose name starts with "bg1" makes the card 300 wide; any other name, an empty one
    /// included, makes it 600.
    /// </summary>
    public static float WidthOf(RecommendPackRecord pack) =>
        pack.bgExt.StartsWith("bg1", StringComparison.Ordinal) ? NarrowWidth : 2f * NarrowWidth;

    /// <summary>Its centre, from the centre of its parent.</summary>
    public void PlaceAt(float x, float y = 0f) => Object.Get<Widget>()!.Place(x, y);

    /// <summary>With the items of the type's own table.</summary>
    public void InitInfo(RecommendPackRecord cofPack, TYPE type, long lifeTime = 0, int purchaseId_fakePrice = -1) =>
        InitInfo(
            cofPack,
            Game.recommendPackManager.GetConfigRecommendSet(type).ItemsOf(cofPack.index),
            type,
            lifeTime,
            purchaseId_fakePrice
        );

    /// <param name="lifeTime">Ticks left; 0 or less for no countdown.</param>
    /// <param name="purchaseId_fakePrice">The product whose price is struck through; -1 takes the row's dollars.</param>
    public void InitInfo(
        RecommendPackRecord cofPack,
        List<RecommendPackItemRecord> cofItemPack,
        TYPE type,
        long lifeTime = 0,
        int purchaseId_fakePrice = -1
    )
    {
        (cofPack_temp, cofItemPack_temp, crtType, fakePriceProduct) = (cofPack, cofItemPack, type, purchaseId_fakePrice);
        Object.Name = $"Pack packIndex:{cofPack.index}_promoType:{cofPack.promoType}_purhcaseId:{cofPack.purchaseId} ";
        bgSprite.Show(Sprite.InterfaceAtlas, cofPack.bgExt);
        VUtil.CheckAtlatHaveSprite(bgSprite);
        bgSprite.Rect = At(0f, 0f, Width - 16f, Height - 12f);
        ShowHead(cofPack);
        ShowPrices();
        ShowFreeLabels(cofPack);
        ShowTiles();
        ShowHighlights(cofPack);
        // Has to run before CheckShowTextRegionInfo, which looks at the countdown's text to see
        // whether the line above the picture is free.
        StartCountdown(lifeTime);
        CheckShowTextRegionInfo();
        ShowDroneBadge();
        CheckSaleOffNoReload();
        // Last, because for a pass it replaces the places that ShowHead and ShowHighlights gave to
        // the title, ground, border and light.
        SetupBpPackSf(cofPack);
    }

    /// <summary>Fades the tiles' descriptions in, one after the other; returns the delay after the last.</summary>
    public float UpdateTweenDelay(float currentdelay, float delayoffset) =>
        tiles.Aggregate(currentdelay, (delay, tile) => tile.UpdateTweenDelay(delay, delayoffset));

    /// <summary>Marks the card that the player came for.</summary>
    public void Highlight() => borderSprite.Object.Active = true;

    private void Build()
    {
        Area middle = At(0f, 0f, 40f, 40f);
        borderSprite = Object.AddPlate("Border", "button.primary.hover", middle);
        bgSprite = Object.AddSprite("Ground", "", middle);
        highlightText = Object.AddLight("Highlight", "light", middle, Palette.Signal, 0.25f);
        highlightItem = Object.AddLight("Marker1", "rays", At(0f, 0f, 220f, 220f), Palette.Signal, 0.4f);
        highlightItem2 = Object.AddLight("Marker2", "rays", At(0f, 0f, 220f, 220f), Palette.Signal, 0.4f);
        SceneObject itemsPos = Object.AddGroup("Items", middle).Object;
        // Each new tile gets a group of its own and is built before it is first filled. The groups
        // hang under one parent, so a row's positions count from the card's centre.
        tiles = new(index => itemsPos.AddGroup($"Item{index}", middle).Object.Add<PromoPackItem>(made => made.Build()));
        promoPackTitle = Object.AddLabel("Title", "", TypeScale.Heading, middle);
        bgBonus = Object.AddFill("Bonus", At(0f, 0f, 84f, 28f), Palette.Danger);
        bgBonusDes = bgBonus.Object.AddLabel(
            "Label",
            "",
            TypeScale.Heading,
            bgBonus.LocalRect.Inset(4f, 0f),
            Color.White,
            TextAlign.Centre
        );
        bandRoll = Object.AddSprite("BandRoll", "", At(0f, 0f, 60f, 60f));
        droneBadge = Object.AddSprite("Drone", "", At(0f, 0f, 100f, 100f));
        extraText1 = Object.AddCentred("Text1", TypeScale.Strong);
        extraText2 = Object.AddCentred("Text2", TypeScale.Heading);
        lbRegionInfo = Object.AddCentred("Region", TypeScale.Strong);
        lbBoostInfo = Object.AddCentred("Battles", TypeScale.Caption);
        lifeTimeText = Object.AddCentred("TimeLeft", TypeScale.Figure);
        lifeTimeText.Backing = TextBacking.Outline;
        promoPackFakePrice = Object.AddCentred("FakePrice", TypeScale.Figure);
        arrowFakePrice = Object.AddSymbol("Arrow", "arrow", middle, Palette.Signal);
        btnBuy = Object.AddButton("BtnBuy", "", At(0f, 0f, 252f, 56f), BtnBuyPack, ButtonKind.Primary);
        promoPackPrice = btnBuy.Face!.AddCentred("Price", TypeScale.Figure);
        promoPackPriceIcon = btnBuy.Face!.AddIcon("Coin", "gold", At(24f, 0f, 34f, 34f));
        btnCash = Object.AddButton("BtnBuyForCash", "", At(0f, 0f, 122f, 56f), BuyForCash);
        cashPrice = btnCash.Face!.AddCentred("Price", TypeScale.Figure);
        btnBuy.HasPrice = btnCash.HasPrice = true;
        cashIcon = btnCash.Face!.AddIcon("Coin", "cash", At(24f, 0f, 30f, 30f));
    }

    private void ShowHead(RecommendPackRecord pack)
    {
        // On a narrow card the ribbon shares the title's line: it spans -126 to -42, and the title
        // starts at -32. Without a ribbon the title starts at -126 itself. On a wide card the
        // ribbon sits lower, at 124, and the title keeps its full 500.
        bool hasRibbon = pack.hasOffer && pack.offerStr != "" && !IsFree;
        (float left, float width) =
            !IsNarrow ? (-276f, 500f)
            : hasRibbon ? (-32f, 164f)
            : (-126f, 230f);
        promoPackTitle.Align = TextAlign.Left;
        // At wants a centre, so half the width is added to the left edge: -126 with a width of 230
        // gives -11.
        promoPackTitle.Set(Word(pack.name), At(left + width / 2f, TitleY, width, 30f), pack.nameColor, 22f);
        bgBonus.Object.Active = hasRibbon;
        bgBonus.Place(IsNarrow ? -84f : -234f, IsNarrow ? TitleY : 124f);
        bgBonusDes.Text = Word(pack.offerStr);
        // The name bandrollText notwithstanding, its value is used as a sprite's name, and an
        // empty one hides the band roll.
        bandRoll.Object.Active = pack.hasBandroll && pack.bandrollText != "" && !IsFree;
        bandRoll.SpriteName = pack.bandrollText;
        bandRoll.Place(IsNarrow ? 105f : 255f, 112f);
    }

    private void ShowFreeLabels(RecommendPackRecord pack)
    {
        // A daily pack's label gives the total over its run: 100 a day with a paymentParam of 30
        // gives 3000 and 30. DailyAmount scales cash first, so the total agrees with the tile's
        // figure. With an empty label1, or a pack that is not daily or has no items, the row's own
        // wording is used.
        string first =
            pack.label1 != "" && curConfig is { } daily && cofItemPack_temp is [var item, ..]
                ? VUtil.ParseString(
                    TextDailyTotal,
                    [VUtil.GetStringFormatNum(PromoPackItem.DailyAmount(item) * daily.paymentParam), daily.paymentParam]
                )
                : Word(pack.label1);
        // A dim1 of "0:60" on a narrow card makes a box of 250 by 60. A text that is not two whole
        // numbers falls back to sizeX + 250 by 150.
        extraText1.Set(first, BoxOf(pack.dim1, pack.posX1, pack.posY1), pack.color1, pack.size1);
        extraText2.Set(Word(pack.label2), BoxOf(pack.dim2, pack.posX2, pack.posY2), pack.color2, pack.size2);
    }

    /// <param name="dim">"width:height"; a 0 takes the ground's, less a margin.</param>
    private Area BoxOf(string dim, float x, float y) =>
        dim.Split(':', StringSplitOptions.RemoveEmptyEntries) is [var across, var down]
        && int.TryParse(across, CultureInfo.InvariantCulture, out int width)
        && int.TryParse(down, CultureInfo.InvariantCulture, out int height)
            ? At(x, y, width == 0 ? Width - 50f : width, height == 0 ? Height - 50f : height)
            : At(x, y, cofPack_temp.sizeX + 250f, 150f);

    /// <summary>
    /// Rows with isShow off get no tile, though they stay in the list that the region hint and the
    /// purchase read.
    /// </summary>
    private void ShowTiles() => tiles.Show(cofItemPack_temp.Where(item => item.isShow), (tile, item) =>
        {
            if (crtType == TYPE.PIGGYBANK)
            {
                // Written into the row itself, before the tile reads it. The label is bare digits,
                // so the tile takes it for a figure and formats it.
                item.amount = Game.userData.piggyBank_CurGoldAmount;
                item.label1 = item.amount.ToString(CultureInfo.InvariantCulture);
            }

            // The pattern fails for a pack that is no chest and for a chest whose count is 0, and
            // the row then keeps its label. The finished sentence is not a plain number, so the
            // tile shows it as wording.
            if (item.type == "GUN" && Chest is { stepToForceGetGun: > 0 } chest)
            {
                item.label1 = string.Format(UiScreen.Say(" 100% GET GUN on {0}th box"), chest.stepToForceGetGun);
            }

            tile.customV1 = customV1;
            tile.Object.Get<Widget>()!.Place(item.posX, item.posY);
            tile.InitInfo(item);
        });

    private void ShowHighlights(RecommendPackRecord pack)
    {
        // Turned off on each fill, so Highlight has to be called after InitInfo and again after a
        // refill.
        borderSprite.Object.Active = false;
        // Reaches 5 beyond the ground on every side: on a narrow card 294 by 398 around 284 by
        // 388.
        borderSprite.Rect = At(0f, 0f, Width - 6f, Height - 2f);
        highlightText.Object.Active = pack.highlightText;
        highlightText.Rect = At(0f, -70f, Width, 90f);
        highlightItem.Object.Active = pack.highlightItem;
        highlightItem.Place(pack.highlightItemX, pack.highlightItemY);
        highlightItem2.Object.Active = pack.highlightItem2;
        highlightItem2.Place(pack.highlightItem2X, pack.highlightItem2Y);
    }

    /// <summary>Tells for which region the pack's guns are good, and for which battles its boosts.</summary>
    private void CheckShowTextRegionInfo()
    {
        // OfType drops the names for which the item table has no row, so the count below is of
        // guns that were found.
        List<ItemConfig> guns =
        [
            .. cofItemPack_temp
                .Where(item => item.type == "GUN" && item.eventName != "battlepass" && !IsChest)
                .Select(item => ConfigManager.instance.configItem.GetConfigByName(item.item))
                .OfType<ItemConfig>(),
        ];
        // Two or more guns take the plural text whatever their types; a lone one is told apart by
        // gunType. No gun, or one of another type, gives 0 and no region text.
        int text = guns switch
        {
            { Count: >= 2 } => TextGunsFor,
            [{ gunType: 2 }] => TextGunFor,
            [{ gunType: 1 }] => TextRifleFor,
            _ => 0,
        };
        // The highest levelUnlock speaks for the pack: guns of 3 and 5 give 5. Max would throw on
        // an empty list, but text is 0 in that case and it is not reached.
        string hint = text == 0 ? "" : VUtil.ParseString(text, [guns.Max(gun => gun.levelUnlock)]);
        bool hasBoosts = cofItemPack_temp.Exists(item => item.type == "BOOST");
        // A wide card has room to add the boosts' battles to the region line, or to show them
        // there alone. A narrow one uses the small label instead.
        if (hasBoosts && !IsNarrow)
        {
            hint = hint == "" ? BoostLook.Where : $"{hint} · {UiScreen.Pair(UiScreen.Say("Boosts"), BoostLook.WhereInShort)}";
        }

        // On a narrow card the line below the picture says what the boost does, and a countdown takes the one above it.
        string battles = hasBoosts && IsNarrow && lifeTimeText.Text == "" ? BoostLook.WhereInShort : "";
        lbRegionInfo.Set(hint, At(0f, -110f, Width - 50f, 24f), "A7B1A3", 16f);
        lbBoostInfo.Set(battles, At(0f, 130f, Width - 30f, 24f), "EBE4D1", 13f);
    }

    private void SetupBpPackSf(RecommendPackRecord pack)
    {
        // The match is by capital letters anywhere in the pack's name, and "PLUS" is looked for in
        // the same way.
        if (pack.name.Contains("PASS", StringComparison.Ordinal))
        {
            bool isPlus = pack.name.Contains("PLUS", StringComparison.Ordinal);
            promoPackTitle.Align = TextAlign.Centre;
            // A pass takes its size from the row, so the title hangs 23 below the top edge of that
            // size: a sizeY of 360 puts it at 157.
            promoPackTitle.Rect = At(0f, pack.sizeY / 2f - 23f, IsNarrow ? 230f : 500f, 30f);
            bgSprite.Rect = At(0f, 0f, pack.sizeX, pack.sizeY);
            borderSprite.Rect = At(0f, 0f, pack.sizeX + 10f, pack.sizeY + 10f);
            // On a pass the border marks the plus version, without any call to Highlight.
            borderSprite.Object.Active = isPlus;
            // The height is the one that ShowHighlights gave it; only the place and the width
            // change.
            highlightText.Rect = At(0f, isPlus ? -202f : -162f, isPlus ? 350f : 300f, highlightText.Height);
        }
    }
}
