/*
 * Builds the widgets of the mini events' screen once, mostly without content; Refresh and the
 * methods it calls fill them later. Two panels lie on the same page, the week cards and the
 * details of one week, and Refresh shows one of them. The details have a side column for picture,
 * tickets and start button, and a main plate whose three groups share one place. The form of the
 * week decides which group is visible, so a new form needs a group here and a case in ShowWeek.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Crossbow;

/// <summary>What the mini events' screen looks like.</summary>
public sealed partial class EventGunTrial
{
    private const int TextTrial = 100127,
        TextBuild = 5589,
        TextGetTickets = 5591,
        TextOutOfTickets = 5594;
    /// <summary>
    /// Weeks is also the length of the cycle in UpdateMiniEvent. Boxes are paired with the records
    /// of the box table in order, and the longer side's surplus is left out.
    /// </summary>
    private const int Weeks = 4,
        Boxes = 3;
    private const float SideWidth = 272f,
        PieceHeight = 62f;

    private TopBar topBar = null!;
    private Widget eventPanel = null!,
        infoPanel = null!,
        rankPanel = null!,
        goInfoForm3 = null!,
        goInfoForm4 = null!,
        goPlayGroup = null!,
        goArmor = null!,
        goCheat = null!,
        goUseCheat = null!;
    private EventGunTrialMiniItem[] miniEventItem = [];
    private EventGunTrialGachaBox[] gachaboxs = [];
    private BullseyeBoard ringBoard = null!;
    private CrossbowPieces pieces = null!;
    private ArmorCard armor = null!;
    private ScrollView rankList = null!;
    private WidgetList<EventGunTrialItem> ranks = null!;
    private Sprite eventIcon = null!,
        scoreIcon = null!,
        ticketIcon = null!;
    private Label description = null!,
        goScore = null!,
        lbTicket = null!,
        outOfTicket = null!,
        lbReset = null!,
        lbcurmission = null!;
    private Button btnStart = null!,
        btnGetTicket = null!;

    protected override void Build()
    {
        Area room = Object.Room();
        Object.AddPicture("Backdrop", room, Backdrops.Range);
        // These titles belong to the page of cards; ShowWeek and Refresh rename the bar as the
        // player moves between the panels.
        topBar = TopBar.Add(Object, VUtil.GetString(TextTrial), VUtil.GetString(TextBuild), OnBack);
        Area page = room.WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap);

        eventPanel = Object.AddGroup("EventPanel", page);
        Area cards = eventPanel.LocalRect.Centre(MathF.Min(page.Width, 1020f), 366f);
        // A card gets only its position here. Its week is set in UpdateMiniEvent, because the
        // current week takes the first place.
        miniEventItem =
        [
            .. cards.Columns(Weeks, Metrics.Gap).Select((place, i) => EventGunTrialMiniItem.Add(eventPanel.Object, i, place)),
        ];

        infoPanel = Object.AddGroup("EventInfo", page);
        Area info = infoPanel.LocalRect;
        BuildSide(infoPanel.Object.AddPlate("Side", "panel", info.LeftPart(SideWidth)).Object);
        SceneObject main = infoPanel.Object.AddPlate("Main", "panel", info.WithoutLeft(SideWidth + Metrics.Gap)).Object;
        // The strip at the bottom is kept free for the crossbow pieces, which stay in view
        // whichever group fills the body.
        Area inside = main.Room().Inset(Metrics.Gap),
            body = inside.WithoutBottom(PieceHeight + Metrics.Small);
        pieces = CrossbowPieces.Add(main, inside.BottomPart(PieceHeight), GoShopUpgrade);
        BuildMain(main, body);
    }

    /// <summary>
    /// Works down from the top for picture, description, tickets and score, and up from the bottom
    /// for the play group and the armour. The two halves are placed independently, so a taller part
    /// on one side can run into the other.
    /// </summary>
    private void BuildSide(SceneObject side)
    {
        Area column = side.Room().Inset(Metrics.Gap);
        float height = column.Width * 0.62f;
        eventIcon = side.AddSprite("eventIcon", "", column.TopPart(height));
        description = side.AddText("description", "", column.WithoutTop(height + Metrics.Small).TopPart(62f));
        // The score row sits 38 below the ticket row, which leaves 4 between them.
        Area tickets = column.WithoutTop(height + 74f).TopPart(34f),
            score = tickets.Move(0f, -38f);
        ticketIcon = side.AddSprite("ticketIcon", "", tickets.LeftPart(34f).Centre(30f, 30f));
        lbTicket = side.AddLabel("lbTicket", "", TypeScale.Figure, tickets.WithoutLeft(42f));
        scoreIcon = side.AddSprite("scoreIcon", "", score.LeftPart(34f).Centre(30f, 30f));
        goScore = side.AddLabel("goScore", "", TypeScale.Strong, score.WithoutLeft(42f));

        // The height of 82 holds the button of 56 and the reset line of 20, with 6 between them.
        // The armour card's place uses the same 82, so change both together.
        goPlayGroup = side.AddGroup("goPlayGroup", column.BottomPart(82f));
        SceneObject play = goPlayGroup.Object;
        // The start button, the ticket button and the notice share this place. UpdateCurrentScore
        // shows one by the ticket state: start from 2 up, the ticket button at 1, the notice at 0.
        Area button = play.Room().TopPart(56f);
        btnStart = play.AddButton("btnStart", Say("START"), button, StartGame, ButtonKind.Primary);
        btnGetTicket = play.AddButton("btnGetTicket", VUtil.GetString(TextGetTickets), button, ByTicketOnClick);
        outOfTicket = play.AddLabel(
            "outOfTicket",
            VUtil.GetString(TextOutOfTickets),
            TypeScale.Strong,
            button,
            Palette.Danger,
            TextAlign.Centre
        );
        // Filled by UpdateRemainTime, and only while the details and the play group are both
        // shown.
        lbReset = play.AddLabel("lbReset", "", TypeScale.Caption, play.Room().BottomPart(20f), Palette.Ash, TextAlign.Centre);

        // Stands above the play group at the right edge. ShowWeek shows it only for the KillZombie
        // gameplay.
        goArmor = side.AddGroup(
            "goArmor",
            column.WithoutBottom(82f + Metrics.Small).BottomPart(Metrics.TouchSize).RightPart(Metrics.TouchSize)
        );
        armor = ArmorCard.Add(goArmor.Object, goArmor.LocalRect);

        goCheat = side.AddGroup("goCheat", column.TopPart(Metrics.TouchSize));
        SceneObject cheat = goCheat.Object;
        Area[] row = cheat.Room().Columns(2, Metrics.Hair);
        cheat.AddButton("ForceMission", "Force", row[0], ForceMissionClick);
        // Hangs one row below the Force button, outside the group's own area. As a child of
        // goCheat it disappears along with it.
        goUseCheat = cheat.AddGroup("goUseCheat", cheat.Room().Move(0f, -Metrics.TouchSize - Metrics.Hair));
        Area choice = goUseCheat.LocalRect;
        goUseCheat.Object.AddButton("PreMission", "", choice.LeftPart(44f), PreMissionClick, symbol: "arrow.left");
        // The inset of 48 clears the arrow buttons of 44 on both sides.
        lbcurmission = goUseCheat.Object.AddLabel(
            "lbcurmission",
            "",
            TypeScale.Strong,
            choice.Inset(48f, 0f),
            align: TextAlign.Centre
        );
        goUseCheat.Object.AddButton("NextMission", "", choice.RightPart(44f), NextMissionClick, symbol: "arrow");
    }

    /// <summary>
    /// Lays the three groups over the same body. ShowWeek must switch off the two that do not fit
    /// the form, or they would overlap.
    /// </summary>
    private void BuildMain(SceneObject main, Area body)
    {
        rankPanel = main.AddGroup("rankPanel", body);
        rankList = rankPanel.Object.AddScroll("rankGrid", rankPanel.LocalRect);
        // Rows are added to the scroll's content; InitRankReward supplies their data and builds
        // the list anew only when the week changes.
        ranks = new(index => EventGunTrialItem.Add(rankList.Content, index));

        goInfoForm3 = main.AddGroup("goInfoForm3", body);
        Area boxes = goInfoForm3.LocalRect.Centre(MathF.Min(body.Width, 720f), body.Height);
        // A box knows only its position until ShowWeek hands it its record through SetUp.
        gachaboxs =
        [
            .. boxes.Columns(Boxes, Metrics.Small).Select((place, i) => EventGunTrialGachaBox.Add(goInfoForm3.Object, i, place)),
        ];

        goInfoForm4 = main.AddGroup("goInfoForm4", body);
        ringBoard = BullseyeBoard.Add(goInfoForm4.Object, goInfoForm4.LocalRect);
    }
}
