/*
 * Builds the card of one gacha box and writes the box's state on it. Add creates the plate and
 * Build makes the widgets, which the update methods use without a null check. UpdateBoxDes runs
 * from SetUp, once for each box record, while UpdateShowHide follows curopentype whenever Refresh
 * has worked it out, and passes on to UpdateBtnOpenStatus and ShowTimer. Step calls ShowTimer as
 * well, so that the clock runs on between refreshes.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Events.MiniEventGachaOpenType;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Crossbow;

/// <summary>The box on its card, what it may hold, and its button.</summary>
public sealed partial class EventGunTrialGachaBox
{
    private const int TextPieces = 5612,
        TextKills = 2101;

    private Sprite boxicon = null!,
        iconpiece = null!,
        iconprice = null!;
    private Button btnOpen = null!;
    private Label lbprice = null!,
        lbboxdes = null!,
        lbtimeremaining = null!,
        lbmission = null!,
        goOr = null!;
    private Meter missionprogress = null!;
    private Widget goTimer = null!,
        goMission = null!;

    public static EventGunTrialGachaBox Add(SceneObject parent, int index, Area place) =>
        parent.AddPlate($"Box{index}", "card", place).Object.Add<EventGunTrialGachaBox>(made => made.Build());

    private void UpdateBoxDes()
    {
        ConfigManager.instance.configForm3GachaReward.GetMinMaxPartReward(boxrecord.BoxType, out int min, out int max);
        // A lowest count above the highest means that the box has no pieces; the picture and the
        // text then go away together.
        bool hasPieces = min <= max;
        iconpiece.Object.Active = hasPieces;
        iconpiece.ShowMiniEvent("CrossbowPiece");
        lbboxdes.Text = hasPieces ? string.Format(VUtil.GetString(TextPieces), min, max) : "";
    }

    private void UpdateShowHide()
    {
        btnOpen.Object.Active = curopentype != None;
        // The kind is set before UpdateBtnOpenStatus runs, because that copies the content colour
        // from the button's style.
        btnOpen.SetKind(curopentype is FreeByTime or FreeByKillZombie ? ButtonKind.Primary : ButtonKind.Second);
        UpdateBtnOpenStatus();
        // The wait matters only while nothing is free: a saved opening or enough kills hides the
        // clock.
        goTimer.Object.Active = HaveOpenType(FreeByTime) && curopentype is not (FreeByTime or FreeByKillZombie);
        goMission.Object.Active = HaveOpenType(FreeByKillZombie);
        if (goMission.Object.Active)
        {
            int needed = GetRequiredZombies();
            lbmission.Text = string.Format(VUtil.GetString(TextKills), $"{Data.token}/{needed}");
            // The divisor is at least 1, so a need of 0 cannot divide by zero, and the bar stops
            // at full: 30 of 40 kills give 0.75, 50 of 40 give 1.
            missionprogress.Value = Math.Clamp((float)Data.token / Math.Max(1, needed), 0f, 1f);
        }

        // None is among the values too, but HaveOpenType answers false for it, so it adds nothing
        // to the count.
        int ways = Enum.GetValues<MiniEventGachaOpenType>().Count(HaveOpenType);
        // The or-patterns all belong to the "is", so there must be more than one way whichever of
        // the three values it is.
        goOr.Object.Active = ways > 1 && curopentype is PriceGold or PriceTicket or None;
        ShowTimer();
    }

    private void UpdateBtnOpenStatus()
    {
        (string text, string picture) = curopentype switch
        {
            FreeByTime => ($"{Say("FREE")} ({totalfree}/{boxrecord.maxfree})", ""),
            FreeByKillZombie => (Say("OPEN"), ""),
            PriceGold => (VUtil.GetStringFormatNum(boxrecord.pricegold), "gold"),
            _ => ($"{boxrecord.pricetoken}", "GachaTicket"),
        };
        // With None the last arm has filled in the ticket price, which is not seen because
        // UpdateShowHide hides the button.
        lbprice.Text = text;
        lbprice.Color = btnOpen.Style!.ContentColor;
        iconprice.Object.Active = picture != "";
        if (picture == "gold")
        {
            iconprice.Show(Sprite.InterfaceAtlas, Icons.SpriteName(picture));
        }
        else if (picture != "")
        {
            iconprice.ShowMiniEvent(picture);
        }

        // Price and picture are centred together.
        Area room = btnOpen.Face!.Room();
        // Without a picture this is 0 and the text has the whole strip; otherwise the strip grows
        // by the picture's share, up to the limit that the button's width sets.
        float icon = picture == "" ? 0f : Metrics.IconSmall + Metrics.Hair;
        lbprice.Rect = room;
        Area middle = room.Centre(MathF.Min(room.Width - Metrics.Small, lbprice.TextWidth + icon + 2f), room.Height);
        iconprice.Rect = middle.LeftPart(Metrics.IconSmall).Centre(Metrics.IconSmall, Metrics.IconSmall);
        lbprice.Rect = middle.WithoutLeft(icon);
    }

    private void ShowTimer()
    {
        if (goTimer.Object.Active)
        {
            // NextFree lies in the past once an opening is due, so the remaining time is held at
            // 0.
            lbtimeremaining.Text = VUtil.TimeToStringFull(Math.Max(0, NextFree - Now));
        }
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Small);
        float height = room.Width * MiniEventSprites.SceneHeight / MiniEventSprites.SceneWidth;
        boxicon = Object.AddSprite("boxicon", "", room.TopPart(height));
        Area text = room.WithoutTop(height + Metrics.Hair),
            pieces = text.TopPart(30f);
        iconpiece = Object.AddSprite("iconpiece", "", pieces.LeftPart(28f).Centre(26f, 26f));
        lbboxdes = Object.AddLabel("lbboxdes", "", TypeScale.Strong, pieces.WithoutLeft(34f));

        Area foot = text.BottomPart(PriceButton.Height);
        btnOpen = Object.AddButton("btnOpen", "", foot, OpenBoxClick);
        iconprice = btnOpen.Face!.AddSprite("iconprice", "", btnOpen.Face!.Room());
        lbprice = btnOpen.Face!.AddLabel("lbprice", "", TypeScale.Figure, btnOpen.Face!.Room());

        // The kills take the top 38 of this strip and the timer the 24 that begin at 44, so both
        // can show at once.
        Area middle = text.WithoutTop(36f).WithoutBottom(PriceButton.Height + Metrics.Hair);
        goMission = Object.AddGroup("goMission", middle.TopPart(38f));
        lbmission = goMission.Object.AddLabel("lbmission", "", TypeScale.Strong, goMission.LocalRect.TopPart(22f), Palette.Ash);
        missionprogress = goMission.Object.AddMeter("missionprogress", goMission.LocalRect.BottomPart(8f), 0f, Palette.Sea);
        goTimer = Object.AddGroup("goTimer", middle.WithoutTop(44f).TopPart(24f));
        Area clock = goTimer.LocalRect;
        goTimer.Object.AddIcon("icontimer", "clock", clock.LeftPart(24f).Centre(22f, 22f));
        lbtimeremaining = goTimer.Object.AddLabel("lbtimeremaining", "", TypeScale.Strong, clock.WithoutLeft(30f));
        goOr = Object.AddLabel("goOr", Say("or"), TypeScale.Caption, middle.BottomPart(16f), Palette.Faint, TextAlign.Centre);
    }
}
