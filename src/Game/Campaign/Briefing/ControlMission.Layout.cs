/*
 * Creates the widgets of the mission screen once and gives each its area; the texts that depend on
 * the mission start empty. Build cuts the page into a left side, with the title above and a card
 * below, and a right panel, with the description above and the start button below. It calls the
 * Add methods of the class for the blocks in between. Several blocks share one area, so whoever
 * shows one must hide the others.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Briefing;

/// <summary>The place's picture with the gun at its foot; at the right what the mission is, what it pays, and the way in.</summary>
public sealed partial class ControlMission
{
    /// <summary>
    /// Shared by all the layout code of the class: AddRecommend cuts its stage with ColumnWidth and
    /// CardHeight, and ShowEndless sizes the best run's plate from CardHeight.
    /// </summary>
    private const float ColumnWidth = 372f,
        StartHeight = 58f,
        CardWidth = 356f,
        CardHeight = 148f,
        SectionHeight = 22f;
    private const int TextHowToRise = 5249;

    /// <summary>
    /// These fields are null until Build has run, in spite of their types. Nothing that fills the
    /// screen may be called before it.
    /// </summary>
    private TopBar topBar = null!;
    private Picture picScene = null!;
    private Label title = null!,
        descript = null!,
        txtMissionDiff = null!,
        lbgoldReward = null!,
        lbcashReward = null!,
        lbBonus = null!,
        lbNameZB = null!,
        lockEndLessTxt1 = null!;
    private TweenTextMatrix typing = null!;
    private Sprite picZB = null!;
    private SceneObject goReward = null!,
        goWarning = null!,
        unlockEndLess = null!;
    private Meter sniperProgress = null!;
    private Button btnStart = null!;
    private MissionDownload download = null!;

    protected override void Build()
    {
        Area page = Object.Room().WithoutTop(TopBar.Height);
        picScene = Object.AddPicture("Scene", Object.Room());
        picScene.KeepsAspect = false;
        Object.AddShade("ShadeTop", page.TopPart(140f), 0.8f);
        Object.AddShade("Shade", page.BottomPart(220f), 0.9f, fromBottom: true);
        topBar = TopBar.Add(Object, " ", " ", OnCloseClick);

        // Gives up the panel's width and a gap, so that nothing on the left reaches under the
        // panel.
        Area left = page.Inset(Metrics.Margin, Metrics.Inset).WithoutRight(ColumnWidth + Metrics.Gap);
        title = Object.AddLabel("Place", "", TypeScale.Headline, left.TopPart(44f));
        Area card = left.BottomPart(CardHeight).LeftPart(CardWidth);
        AddRecommend(card);
        // Stands on the same corner as the recommended gun's card but is 28 higher, 176 in all.
        // The two would overlap if both were shown.
        AddHighScore(left.BottomPart(CardHeight + 28f).LeftPart(CardWidth));

        SceneObject panel = Object
            .AddPlate("Info", "panel", page.Inset(Metrics.Margin, Metrics.Inset).RightPart(ColumnWidth))
            .Object;
        Area column = panel.Room().Inset(Metrics.Inset);
        descript = panel.AddText("Description", "", column.TopPart(66f), Palette.Bone);
        typing = descript.Object.Add<TweenTextMatrix>(made => made.numTextEff = 0);
        // body ends above the start button, below runs down over it. The rewards take body and
        // leave the button free; the lock and the download take below and so cover its place.
        Area below = column.WithoutTop(72f),
            body = below.WithoutBottom(StartHeight + Metrics.Gap);
        AddReward(panel, body);
        AddEndlessRewards(panel, body);
        AddLock(panel, below);
        download = MissionDownload.Add(panel, below);
        btnStart = panel.AddButton(
            "BtnStartMission",
            Say("START"),
            column.BottomPart(StartHeight),
            OnStartClick,
            ButtonKind.Primary
        );
        ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneStart), LoadingSceneStart);
    }

    /// <summary>
    /// Hands back only the number's label, since the icon and the plate stay as they are. The
    /// item's name picks the icon.
    /// </summary>
    private static Label AddAmount(SceneObject parent, string item, Area place)
    {
        SceneObject chip = parent.AddPlate($"{item}Icon", "well", place).Object;
        chip.AddIcon("Icon", item, chip.Room().LeftPart(60f).Centre(Metrics.IconMedium, Metrics.IconMedium));
        return chip.AddLabel("Amount", "", TypeScale.Heading, chip.Room().WithoutLeft(60f).WithoutRight(Metrics.Small));
    }

    private void AddReward(SceneObject panel, Area place)
    {
        goReward = panel.AddGroup("Reward", place).Object;
        Area room = goReward.Room();
        txtMissionDiff = goReward.AddLabel(
            "Difficulty",
            "",
            TypeScale.Button,
            room.WithoutTop(24f).TopPart(SectionHeight),
            Palette.Ash
        );
        sniperProgress = goReward.AddMeter("Progress", room.TopPart(8f).Move(0f, 24f), 0f, Palette.Signal, SniperMissions);

        // The warning ends 62 + 22 + 56 = 140 under the top of the room, and the pay block takes
        // 78 at its bottom. A room less than 218 high would make them overlap.
        goWarning = goReward.AddGroup("Warning", room.WithoutTop(62f).TopPart(SectionHeight + 56f)).Object;
        goWarning.AddSection("Title", Say("Warning"), goWarning.Room().TopPart(16f));
        SceneObject well = goWarning.AddPlate("Well", "well", goWarning.Room().WithoutTop(SectionHeight)).Object;
        picZB = well.AddSymbol("Symbol", "warning", well.Room().LeftPart(60f).Centre(28f, 28f), Palette.Danger);
        lbNameZB = well.AddLabel("Name", "", TypeScale.Button, well.Room().WithoutLeft(60f).WithoutRight(Metrics.Gap));

        Area pay = room.BottomPart(SectionHeight + 56f);
        goReward.AddSection("Title", Say("REWARDS"), pay.TopPart(16f));
        // Moved by its own height, off the line where the title of the rewards stands.
        lbBonus = goReward.AddLabel(
            "Bonus",
            "",
            TypeScale.Button,
            pay.TopPart(SectionHeight).Move(0f, SectionHeight),
            Palette.Signal,
            TextAlign.Right
        );
        // The order matters to the two calls that follow: cash on the left, gold on the right.
        Area[] chips = pay.WithoutTop(SectionHeight).Columns(2, Metrics.Small);
        lbcashReward = AddAmount(goReward, "cash", chips[0]);
        lbgoldReward = AddAmount(goReward, "gold", chips[1]);
    }

    private void AddLock(SceneObject panel, Area place)
    {
        unlockEndLess = panel.AddPlate("Lock", "well", place).Object;
        Area middle = unlockEndLess.Room().Inset(Metrics.Gap, 0f);
        unlockEndLess.AddSymbol("Symbol", "lock", middle.Centre(48f, 48f).Move(0f, 48f), Palette.Faint);
        // The three parts are set off from the middle so that they don't touch: the symbol spans
        // 24 to 72, this line -20 to 8, and the hint -47 to -25. A larger type needs new offsets.
        lockEndLessTxt1 = unlockEndLess.AddLabel(
            "Rank",
            "",
            TypeScale.Heading,
            middle.Centre(middle.Width, 28f).Move(0f, -6f),
            align: TextAlign.Centre
        );
        unlockEndLess.AddLabel(
            "How",
            VUtil.GetString(TextHowToRise),
            TypeScale.Body,
            middle.Centre(middle.Width, 22f).Move(0f, -36f),
            Palette.Ash,
            TextAlign.Centre
        );
    }
}
