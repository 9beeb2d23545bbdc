/*
 * Fills one tile of a pack's card from a single row. Build makes the widgets once; InitInfo then
 * sets them all from the row, so the same tile can take another row later. A picture comes from an
 * atlas or from the gun image cache, and when it is missing a silent download may be requested,
 * whose callback shows the picture again without a second request. The helpers read the shared row
 * field rather than a parameter, and customV1 has to be set before InitInfo because the filling
 * depends on it.
 */
using System.Globalization;
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Offers.CardKit;

namespace SableFen.Game.Offers;

/// <summary>One item on a pack's card, laid out by its row: picture, two labels, badge, description and former amount.</summary>
public sealed class PromoPackItem : Component
{
    /// <summary>
    /// NoArrow is the coordinate by which a row says that its description has no arrow; finding it
    /// on either axis is enough.
    /// </summary>
    private const float LabelWidth = 250f,
        NoArrow = 10000f,
        FadeSeconds = 0.3f,
        OwnedSize = 15f;
    private const int TextPerDay = 5164;

    /// <summary>The other look: a tinted picture, no names or amounts of its own, a square description.</summary>
    public bool customV1;

    /// <summary>
    /// The row on show. Download callbacks compare it with the one they were made for.
    /// </summary>
    private RecommendPackItemRecord row = null!;
    private Sprite promoItemImg = null!,
        exclusiveImg = null!,
        extraPic = null!,
        goDes = null!,
        goDesArrow = null!;
    private Picture promoItemTex = null!;
    private Label lookText = null!,
        promoItemFakeAmount = null!,
        lbDes = null!;

    public Label promoItemLablel1 { get; private set; } = null!;

    public Label promoItemLablel2 { get; private set; } = null!;

    private static VSystem Game => VSystem.instance;

    /// <summary>The look that it brings, where the gun has others.</summary>
    private WeaponSkinRecord? Skin =>
        row.type == "SKIN"
            ? ConfigManager.instance.configItemSkin.GetSkinRecord(row.item, Game.GetSkinIndex(row.item, row.icon))
            : null;

    private static Country_Use_Lang Language => ConfigManager.instance.game.language;

    public void InitInfo(RecommendPackItemRecord cof)
    {
        // Comes first, because Skin, WhileUnchanged and the Show methods below all read it.
        row = cof;
        bool isGun = cof.type is "GUN" or "SKIN" or "SKIN_ONLY";
        // Both pictures start hidden: ShowGun turns on one of them at most, and a refilled tile
        // could otherwise keep the picture of its last row.
        promoItemImg.Object.Active = promoItemTex.Object.Active = false;
        extraPic.Object.Active = cof.type == "SKIN_PIECE";
        if (isGun)
        {
            ShowGun(mayDownload: true);
        }
        else
        {
            ShowSprite(mayDownload: true);
        }

        promoItemImg.Color = customV1 ? ColorOf(cof.color1) : Color.White;
        ShowLabels(isGun);
        ShowBadge();
        ShowDescription();
        // A former amount is shown only when it is at least 1 and differs from the present one:
        // 500 against 800 gives a struck 500, while 800 against 800 gives an empty text. Set hides
        // the label for an empty text, and the red line goes with it as its child.
        string former = cof.fakeAmount >= 1 && cof.fakeAmount != cof.amount ? VUtil.GetStringFormatNum(cof.fakeAmount) : "";
        promoItemFakeAmount.Set(former, At(cof.fakeAmountX, cof.fakeAmountY, 120f, 24f), "A7B1A3", 18f);
        promoItemFakeAmount.StrikeOut(cof.redLineSize);
    }

    /// <summary>Fades the description in after the delay; returns the delay for the next one.</summary>
    public float UpdateTweenDelay(float currentdelay, float delayoffet)
    {
        TweenAlpha fade = Tween.Of<TweenAlpha>(goDes.Object);
        (fade.From, fade.To, fade.Duration) = (0f, 1f, FadeSeconds);
        return Utils.UpdateTweenerDelay(fade, currentdelay, delayoffet);
    }

    /// <summary>
    /// Runs once, when the component is added, and must precede InitInfo, which expects every
    /// widget to exist. The arrow and the description's label are children of the plate, so they
    /// scale, turn and fade with it.
    /// </summary>
    internal void Build()
    {
        Area middle = At(0f, 0f, 40f, 40f);
        promoItemImg = Object.AddSprite("Sprite", "", middle);
        promoItemTex = Object.AddPicture("Texture", middle);
        extraPic = Object.AddIcon("Piece", "modChip", middle.Move(40f, -24f));
        promoItemLablel1 = Object.AddCentred("Label1", TypeScale.Headline);
        promoItemLablel2 = Object.AddCentred("Label2", TypeScale.Heading);
        lookText = Object.AddText("Look", "", middle);
        lookText.Align = TextAlign.Centre;
        promoItemFakeAmount = Object.AddCentred("FakeAmount", TypeScale.Figure);
        exclusiveImg = Object.AddSprite("Exclusive", "", middle);
        goDes = Object.AddPlate("Description", "well", middle);
        goDesArrow = goDes.Object.AddSymbol("Arrow", "arrow", At(0f, 0f, 20f, 20f), Palette.Signal);
        lbDes = goDes.Object.AddCentred("Label", TypeScale.Strong);
    }

    /// <summary>
    /// Without a network, a bundle that is already cached still counts. With no DownloadManager the
    /// left side is null, which compared with true gives false.
    /// </summary>
    private static bool CanFetch(string name) =>
        Game.isNetworkAvailable
        || DownloadManager.Existing?.IsBundleCached(VUtil.AntiSpace(name) + NetworkInfos.OBJ_FILE_EXTENSION) == true;

    /// <summary>
    /// Reads a bare whole number, with or without commas: "1,500" gives 1500. NumberStyles.None
    /// admits digits alone, so "+50", "-5", an empty text or a number too large for an int give
    /// null, and the label is then treated as wording.
    /// </summary>
    private static int? NumberIn(string text) =>
        int.TryParse(
            text.Replace(",", "", StringComparison.Ordinal),
            NumberStyles.None,
            CultureInfo.InvariantCulture,
            out int number
        )
            ? number
            : null;

    /// <summary>
    /// Takes off a fifth, with the cut rounded down: a size of 24 loses 4 and becomes 20.
    /// </summary>
    private static int Smaller(int size, bool isLong) => isLong ? size - (int)(size * 0.2f) : size;

    /// <summary>
    /// A negative style keeps the weight of the base style; otherwise odd numbers are bold and even
    /// ones, 0 included, are medium.
    /// </summary>
    private static TextStyle Styled(TextStyle style, int fontStyle) =>
        fontStyle < 0 ? style : style with { Weight = fontStyle % 2 == 1 ? FontWeight.Bold : FontWeight.Medium };

    /// <summary>A download may end after the tile has gone, or has been given another row.</summary>
    private Action WhileUnchanged(Action action)
    {
        // Taken when the request is made, not when the callback runs, since by then the field may
        // hold another row.
        RecommendPackItemRecord asked = row;
        return () =>
        {
            if (this.Exists() && row == asked)
            {
                action();
            }
        };
    }

    /// <summary>
    /// Tries the looks atlas, then the cached or packed texture, then a download. The callback
    /// passes false for mayDownload, so a download that brings no usable image ends there instead
    /// of starting another.
    /// </summary>
    private void ShowGun(bool mayDownload)
    {
        // An item that has no gun id leaves both pictures hidden, as InitInfo set them.
        if (Game.GetGunID(row.item) < 0)
        {
            return;
        }

        promoItemImg.Show(GunSprites.LooksAtlas, row.icon);
        if (!promoItemImg.IsMissing)
        {
            promoItemImg.Object.Active = true;
            promoItemImg.SizeBy(row.scale);
        }
        else if ((BundleUtil.gunImageCache.GetValueOrDefault(row.icon) ?? BundleUtil.PackedGunImage(row.icon)) is { } image)
        {
            promoItemTex.Object.Active = true;
            // Stored back under its icon, so that a packed image can be found in the cache next
            // time.
            promoItemTex.Texture = BundleUtil.gunImageCache[row.icon] = image;
            // Textures are sized from a fixed base and not from their own dimensions: a scale of
            // 1.5 gives 219 by 78.
            promoItemTex.Size = new Vector2(146f, 52f) * row.scale;
        }
        else if (mayDownload && CanFetch(row.icon))
        {
            Game.RequestDownloadGunImageFromCDN(row.icon, WhileUnchanged(() => ShowGun(false)), null, silentDownload: true);
        }
    }

    private void ShowSprite(bool mayDownload)
    {
        string name = row.extraIcon != "" ? row.extraIcon : row.icon;
        string? atlas = row.type switch
        {
            "EVENT" or "X2TOKEN" when EventStatics.instance.FULL_UI => GuiManager.instance.uiAtlasEventCDN,
            "MONKEYEVENT" or "GACHATICKET" or "BULSEYETICKET" => GuiManager.instance.uiAtlasMonkeyEvent,
            _ => null,
        };
        promoItemImg.Show(atlas ?? Sprite.InterfaceAtlas, SpriteOf(name));
        // The check examines the sprite widget itself, so it has to come after Show. Equipment has
        // a check of its own; a row with no name at all counts as missing.
        bool isAtHand =
            name != ""
            && (
                row.type == "EQUIPMENT" ? VUtil.CheckAtlasGloveHaveSprite(promoItemImg) : VUtil.CheckAtlatHaveSprite(promoItemImg)
            );
        promoItemImg.Object.Active = isAtHand;
        promoItemImg.SizeBy(row.scale);
        // Only equipment is downloaded here; any other missing sprite just stays hidden. The
        // callback runs the whole method again, which turns the picture on if it has arrived.
        if (!isAtHand && row.type == "EQUIPMENT" && mayDownload && CanFetch(name))
        {
            Game.RequestDownloadSkinFromCDN(name, WhileUnchanged(() => ShowSprite(false)), null, silentDownload: true);
        }
    }

    private void ShowLabels(bool isGun)
    {
        // A label1 that is a plain number is formatted afresh, with cash scaled first. The same
        // figure goes to SecondText below as the base of the bonus; a label that is wording gives
        // null, which counts as 0 there.
        int? figure = NumberIn(row.label1) is { } number ? (row.item == "CASH" ? PackConfig.ScaleCash(number) : number) : null;
        bool isLongBoost = Language == Country_Use_Lang.DE && Game.recommendPackManager.GetBoostIDFromPack(row) >= 0;
        promoItemLablel1.Style = Styled(TypeScale.Headline, row.label1FontStyle);
        promoItemLablel1.Depth = row.depth1;
        promoItemLablel1.Set(
            figure != null ? VUtil.GetStringFormatNum(figure.Value) : FirstText(isGun),
            At(row.posX1, row.posY1, LabelWidth, row.size1 * 1.4f),
            row.color1,
            Smaller(row.size1, isLongBoost)
        );

        // In these languages a gun's second label is made smaller and moved by (-20, 10): a size
        // of 20 becomes 16.
        bool isLongName =
            row.type is "GUN" or "SKIN" && Language is Country_Use_Lang.BRA_POR or Country_Use_Lang.IT or Country_Use_Lang.ES;
        string second = SecondText(figure ?? 0);
        // The box grows with the number of lines: a size of 20 and two lines give a height of 60.
        Area place = At(row.posX2, row.posY2, LabelWidth, row.size2 * 1.5f * second.Split('\n').Length);
        promoItemLablel2.Style = Styled(TypeScale.Heading, row.label2FontStyle);
        promoItemLablel2.Depth = row.depth2;
        promoItemLablel2.Set(second, isLongName ? place.Move(-20f, 10f) : place, row.color2, Smaller(row.size2, isLongName));
        lookText.Set(
            Skin is { } look ? VUtil.GetString(look.hintID) : "",
            At(row.posX2, row.posY2, LabelWidth - Metrics.Gap, row.size2 * 4f),
            row.color2,
            row.size2
        );
        // Has to follow the Set calls above, because it overwrites one of their labels. For a
        // boost that is the first label; for the rest it is the second, which the empty text had
        // hidden and which Set turns on again.
        if (second == "" && Game.IsOwned(row))
        {
            // A pack stays on sale until the player has all that it holds. Below a boost's name stands the card's hint.
            (Label label, float below) = row.type == "BOOST" ? (promoItemLablel1, 0f) : (promoItemLablel2, 22f);
            label.Set(UiScreen.Say("Owned"), At(row.posX1, row.posY1 - below, LabelWidth, 22f), "", OwnedSize);
            // Set writes a colour too, so this one must come after it.
            label.Color = Palette.Signal;
        }
    }

    /// <summary>
    /// Reached when label1 is not a plain number. The arms are tried in order: the daily template
    /// must precede the general wording, which would show its placeholder unfilled. A row with no
    /// label1 falls through to the name of its look, gun or boost, and finally to its amount;
    /// customV1 stops before those names.
    /// </summary>
    private string FirstText(bool isGun) =>
        row switch
        {
            { label1: "+{0} Daily" } => VUtil.ParseString(TextPerDay, [VUtil.GetStringFormatNum(DailyAmount(row))]),
            { label1: not "" } => Word(row.label1),
            _ when customV1 => "",
            _ when Skin is { } look => VUtil.GetString(look.nameID),
            _ when isGun => ConfigManager.instance.configItem.GetConfigByName(row.item) is { } gun
                ? VUtil.GetString(gun.idName)
                : "",
            { type: "BOOST", item: "NOLIMITBULLET" } => UiScreen.Say("INFINITE BULLETS"),
            { type: "BOOST", item: "NEVERRELOAD" } => UiScreen.Say("NO RELOAD"),
            _ => row.amount.ToString(CultureInfo.InvariantCulture),
        };

    /// <summary>A daily pack's cash is paid at the region's scale, so its card shows it so.</summary>
    internal static int DailyAmount(RecommendPackItemRecord item) =>
        item.item == "CASH" ? PackConfig.ScaleCash(item.amount) : item.amount;

    /// <summary>A cash pack's bonus is what the store pays beyond the first label's figure.</summary>
    private string SecondText(int baseCash)
    {
        // With a first figure of 1000 and a store value of 1500 the label reads "+500". This needs
        // a cash row, a label2 that starts with '+', and a row in both pack tables; if one is
        // lacking, label2 itself is shown. Its written "\n" marks become line breaks, and each
        // line is translated by itself.
        ConfigManager tables = ConfigManager.instance;
        return
            row is { item: "CASH", label2: ['+', ..] }
            && tables.configGameMoneyPack.GetConfigByIndex(row.packID) is { } pack
            && tables.configBasicGamePack.GetConfigByPaymentIdx(pack.purchaseId) is { } sold
            ? $"+{VUtil.GetStringFormatNum(sold.getValueWithStore(Game.paymentStore) - baseCash)}"
            : string.Join('\n', row.label2.Split("\\n").Select(Word));
    }

    private void ShowBadge()
    {
        exclusiveImg.Object.Active = row.hasExclusive || (row.hasEventLabel && StoreSaleoffController.IsShowLabelSaleoff());
        exclusiveImg.SpriteName = row.exImage != "" ? row.exImage : "seal.best";
        exclusiveImg.Depth = row.exDepth;
        // SizeBy starts from the natural size of the sprite, so SpriteName has to be set before
        // it.
        exclusiveImg.SizeBy(row.exScale);
        // A -1 in either dimension keeps the scaled natural size. Otherwise the row's own size
        // wins: 60 by 40 at a scale of 0.5 gives 30 by 20.
        if (row.exDimW != -1 && row.exDimH != -1)
        {
            exclusiveImg.Size = new Vector2(row.exDimW, row.exDimH) * row.exScale;
        }

        exclusiveImg.Place(row.exPosX, row.exPosY);
    }

    private void ShowDescription()
    {
        // The event's name stands in only when the row has no description and the store's sale
        // label is on.
        string text =
            row.labelDes == "" && StoreSaleoffController.IsShowLabelSaleoff() ? Word(row.eventName) : Word(row.labelDes);
        goDes.Object.Active = text != "";
        if (text == "")
        {
            return;
        }

        // Here the wording is a template, filled with the premium pass's detail when packID is not
        // 0 and with the normal one's when it is.
        if (customV1 && row.eventName == "battlepass")
        {
            EventStatics live = EventStatics.instance;
            text = string.Format(
                CultureInfo.InvariantCulture,
                text,
                row.packID != 0 ? live.BPPremiumPackItemDetail : live.BPNormalPackItemDetail
            );
        }

        // In the customV1 look no arrow is drawn, and desArrowPosX gives the side of the square
        // instead: 90 makes 90 by 90. In the usual look the width is fixed and the height follows
        // the text: a desSize of 20 gives 180 by 52.
        Vector2 size = customV1 ? new((int)row.desArrowPosX) : new(180f, row.desSize * 2.6f);
        goDes.Rect = At(row.desPosX, row.desPosY, size.X + Metrics.Gap, size.Y);
        goDes.Object.Shrink(row.desScale);
        goDes.Object.LocalRotation = Quaternion.CreateFromYawPitchRoll(
            float.DegreesToRadians(row.desRotY),
            float.DegreesToRadians(row.desRotX),
            float.DegreesToRadians(row.desRotZ)
        );
        lbDes.Set(text, At(0f, 0f, size.X, size.Y), "", row.desSize);
        lbDes.Align = row.desAlign switch
        {
            1 => TextAlign.Left,
            3 => TextAlign.Right,
            _ => TextAlign.Centre,
        };
        goDesArrow.Object.Active = !customV1 && row.desArrowPosX != NoArrow && row.desArrowPosY != NoArrow;
        goDesArrow.Place(row.desArrowPosX, row.desArrowPosY);
        // An arrow left of the centre is mirrored by a negative horizontal scale.
        goDesArrow.Object.LocalScale = new Vector3(row.desArrowPosX < 0f ? -1f : 1f, 1f, 1f);
    }
}
