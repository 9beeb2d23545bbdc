/*
 * Builds the widgets of the special mission intro and fills them for a region and mission. Build
 * has to run first: it makes a clipped row of badges, a single badge over the row's middle, the
 * text plates, the ending dialog and the button. After that, ShowRegion, ShowDetail and
 * PlaceDetail write pictures and texts between the steps of an animation. They read curregion,
 * curspecopsmission, state and outcome.Active, so these must be set before the call.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>A row of badges over the region's picture, and the one that is talked about.</summary>
public sealed partial class SpecOpsIntro
{
    /// <summary>
    /// itemsize is the step from one badge to the next: with badges 200 wide it leaves gaps of 110.
    /// RowAt uses the same step, so slots and slides change together.
    /// </summary>
    private const float itemsize = 310f,
        BadgeSize = 200f,
        PortraitSize = 176f;

    /// <summary>The x at which the stage shows its badge.</summary>
    private const float Middle = 75f;
    private const int TextSpecOps = 5746;

    /// <summary>Below the badges. After a win the outcome stands there, and the next one's name below it.</summary>
    private const float PlateWidth = 700f,
        OutcomeHeight = 68f,
        GoalHeight = 86f,
        NameHeight = 42f,
        DetailAlone = -116f,
        DetailBelowOutcome = -150f;

    private readonly List<Sprite> specOps = [];
    private TopBar topBar = null!;
    private Picture regionBG = null!;
    private Sprite specOpsDetail = null!,
        info = null!;
    private Button btnnext = null!;
    private SceneObject listspecops = null!,
        goSpecOpsDone = null!,
        outcome = null!,
        Dialog = null!;
    private Label lbSpecOpsDetailMissionId = null!,
        lbSpecOpsInfo = null!,
        lbOutcomeTeller = null!,
        lbOutcome = null!,
        textdialog = null!,
        lbTeller = null!,
        lbEnding = null!,
        lbLeft = null!;

    protected override void Build()
    {
        Area room = Object.Room();
        regionBG = Object.AddPicture("RegionBG", room);
        Object.AddFill("Shade", room, Palette.Ink, 0.55f);

        Area band = room.Move(0f, 88f);
        SceneObject window = Object.AddPanel("Window", band.Inset(0f, 130f), clips: true).Object;
        // The stage stands at -75, which cancels Middle: a row at x 75 puts mission 1 exactly at
        // the window's centre, where the Detail badge lies too.
        SceneObject stage = window.AddGroup("Stage", Area.Whole(itemsize, BadgeSize, -Middle)).Object;
        listspecops = stage.AddGroup("List", stage.Room()).Object;
        for (int slot = 0; slot < Missions; slot++)
        {
            specOps.Add(AddSlot(slot));
        }

        specOpsDetail = AddBadge(Object, "Detail", band.Centre(BadgeSize, BadgeSize));
        // As a child of the badge the stamp scales and hides with it, so Reveal must switch it off
        // before the badge serves another mission.
        goSpecOpsDone = specOpsDetail.Object.AddSprite("Done", SpecOpsBadges.Stamp, Area.Whole(240f, 64f)).Object;
        goSpecOpsDone.AddLabel(
            "Word",
            Say("Completed"),
            TypeScale.Heading,
            goSpecOpsDone.Room().Inset(Metrics.Inset, 0f),
            Palette.Signal,
            TextAlign.Centre
        );
        goSpecOpsDone.LocalAngles = new Vector3(0f, 0f, 12f);

        BuildOutcome(room.Centre(PlateWidth, OutcomeHeight).Move(0f, -88f));
        info = Object.AddPlate("Info", "panel", room.Centre(PlateWidth, GoalHeight));
        Area text = info.LocalRect.Inset(Metrics.Inset, Metrics.Small);
        lbSpecOpsDetailMissionId = info.Object.AddLabel(
            "Name",
            "",
            TypeScale.Heading,
            text.TopPart(26f),
            Palette.Signal,
            TextAlign.Centre
        );
        lbSpecOpsInfo = info.Object.AddLabel("Goal", "", TypeScale.Body, text.WithoutTop(28f), Palette.Bone, TextAlign.Centre);
        lbSpecOpsInfo.MaxLines = 2;

        BuildEnding(room.Centre(780f, 226f));

        Area foot = room.WithoutBottom(Metrics.Margin).BottomPart(58f).Centre(290f, 58f);
        // The blank caption is replaced by ShowButton according to the state, and StartSpecOps
        // reads that state again when pressed.
        btnnext = Object.AddButton("BtnNextSpecOps", " ", foot, StartSpecOps, ButtonKind.Primary);
        topBar = TopBar.Add(Object, " ", " ", OnBack);
    }

    private void BuildOutcome(Area place)
    {
        outcome = Object.AddPlate("Outcome", "panel", place).Object;
        Area box = outcome.Room();
        outcome.AddSprite("Portrait", TutorialSprites.Lucy, box.LeftPart(OutcomeHeight).Move(Metrics.Small, 1f));
        Area column = box.WithoutLeft(OutcomeHeight + Metrics.Small).Inset(Metrics.Gap, Metrics.Small);
        lbOutcomeTeller = outcome.AddLabel("Teller", "", TypeScale.Caption, column.TopPart(14f), Palette.Sea);
        lbOutcome = outcome.AddText("Text", "", column.WithoutTop(14f), Palette.Bone, TypeScale.Strong);
    }

    private void BuildEnding(Area place)
    {
        Dialog = Object.AddPlate("Dialog", "panel", place).Object;
        Area box = Dialog.Room();
        Dialog.AddSprite(
            "Portrait",
            TutorialSprites.Lucy,
            box.LeftPart(PortraitSize).BottomPart(PortraitSize).Move(Metrics.Small, 1f)
        );
        Area column = box.WithoutLeft(PortraitSize + Metrics.Small).Inset(Metrics.Inset);
        lbTeller = Dialog.AddLabel("Teller", "", TypeScale.Button, column.TopPart(22f), Palette.Sea);
        lbEnding = Dialog.AddText("Ending", "", column.WithoutTop(28f).TopPart(92f), Palette.Bone, TypeScale.Strong);
        textdialog = Dialog.AddText("Text", "", column.WithoutBottom(36f).BottomPart(24f), Palette.Signal, TypeScale.Strong);
        lbLeft = Dialog.AddText("Left", "", column.BottomPart(32f), Palette.Ash);
    }

    private static Sprite AddBadge(SceneObject parent, string name, Area place)
    {
        Sprite badge = parent.AddSprite(name, "", place);
        // ShowBadge finds the lock by this name, and shows it when the region has no badge atlas.
        badge.Object.AddSymbol("None", "lock", badge.LocalRect.Centre(96f, 96f), Palette.Faint);
        return badge;
    }

    private void ShowBadge(Sprite badge, int mission)
    {
        string? atlas = AtlasOf(curregion);
        badge.Show(atlas ?? Sprite.InterfaceAtlas, atlas == null ? "" : SpecOpsBadges.SpriteName(mission));
        badge.Object.Child("None")!.Active = atlas == null;
    }

    /// <summary>
    /// Null when the table has no such row. Besides missions 1 to 5, Tell asks here for row 6, the
    /// ending, and for the outcome rows, so the argument is not always a mission number.
    /// </summary>
    private SpecOpsDetailConfig? DetailOf(int mission) =>
        ConfigManager.instance.configSpecOpsDetail.GetConfigById(curregion, mission);

    /// <summary>
    /// A missing row or a NameId of 0 falls back to the general word and the number, so mission 3
    /// ends in "#3".
    /// </summary>
    private string NameOf(int mission) =>
        DetailOf(mission) is { NameId: not 0 } detail
            ? VUtil.GetString(detail.NameId)
            : $"{VUtil.GetString(TextSpecOps)} #{mission}";

    private Sprite AddSlot(int slot)
    {
        Sprite badge = AddBadge(listspecops, $"Slot{slot + 1}", Area.Whole(BadgeSize, BadgeSize, slot * itemsize));
        Area name = Area.Whole(itemsize - Metrics.Margin, 26f, 0f, -BadgeSize / 2f - 28f);
        // ShowRegion looks up Name and Check by these names. The Detail badge has neither, as its
        // name stands on the info plate.
        badge.Object.AddLabel("Name", "", TypeScale.Button, name, align: TextAlign.Centre).Backing = TextBacking.Outline;
        SceneObject check = badge
            .Object.AddPlate("Check", "card.selected", badge.LocalRect.BottomPart(48f).RightPart(48f))
            .Object;
        check.AddSymbol("Sign", "check", check.Room().Inset(10f), Palette.Signal);
        return badge;
    }

    /// <param name="won">So many badges get a check mark.</param>
    private void ShowRegion(int won)
    {
        // A picture that is not there is replaced by region 1's. The region's config row has no
        // such fallback: without it the title below throws.
        regionBG.Painting = RegionPictures.OrFirst(curregion);
        topBar.Rename(
            VUtil.GetString(TextSpecOps),
            Say(ConfigManager.instance.configRegion.GetConfigById(curregion)!.RegionName)
        );
        foreach ((int slot, Sprite badge) in specOps.Index())
        {
            ShowBadge(badge, slot + 1);
            badge.Part<Label>("Name").Text = NameOf(slot + 1);
            // Slots count from 0: with won at 2, slots 0 and 1 get the mark, which are missions 1
            // and 2.
            badge.Object.Child("Check")!.Active = slot < won;
        }
    }

    private void ShowDetail(int mission)
    {
        ShowBadge(specOpsDetail, mission);
        lbSpecOpsDetailMissionId.Text = NameOf(mission);
    }

    /// <summary>The story is the region screen's: it was there just before a start, and comes after a win. Only a start needs the goal.</summary>
    private void PlaceDetail()
    {
        // Before a start the plate is 86 high, at -116, with room for the goal. After a win it is
        // 42 high for the name alone, and moves to -150 while the outcome plate (68 high, at -88)
        // is up. The caller must therefore settle outcome.Active first.
        bool starts = state == SpecOpsIntroState.Start;
        info.Rect = Object
            .Room()
            .Centre(PlateWidth, starts ? GoalHeight : NameHeight)
            .Move(0f, outcome.Active ? DetailBelowOutcome : DetailAlone);
        lbSpecOpsInfo.Object.Active = starts;
        // The goal is read from the manager's current region, not from curregion.
        // IntroduceNextRegion raises curregion, but the state is Finish there and the goal stays
        // empty.
        lbSpecOpsInfo.Text = starts
            ? VSystem.instance.regionManager.curRegion.GetMissionGoal(curspecopsmission, RegionMissionType.Special)
            : "";
    }
}
