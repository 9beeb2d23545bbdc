/*
 * Builds the page of an open mission and fills its lists of requirements and rewards. BuildMission
 * creates the head, the start button and the panel for a finished day, and leaves the middle to
 * BuildContent; both must be done before anything is shown. ShowRewards fills the chips when a
 * mission is shown, while UpdateRequirement runs after a change of mission or of gun. The rows and
 * chips come from two WidgetLists, whose callbacks add them to the scroll view and the reward
 * list.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>What the chosen mission is, what it asks of the gun, what it pays, and the way in.</summary>
public sealed partial class RegionMap
{
    private const float RequirementStep = BattleRequireItem.Height + Metrics.Hair;
    /// <summary>
    /// Sets the height of the list and also the number of requirements from which NoteOn stays
    /// silent.
    /// </summary>
    private const int RequirementsInView = 4;

    /// <summary>
    /// The least number of columns; more rewards than this make narrower chips.
    /// </summary>
    private const int RewardsInView = 4;

    /// <summary>A gun with so many times the figure in its row needs no word.</summary>
    private const float Comfortable = 1.15f;

    /// <summary>
    /// The damage that a mission asks of one bullet was measured with guns that fire fast. In a second, a pistol must do this many times as
    /// much: with less, average players have lost.
    /// </summary>
    private const float PistolShots = 5f;

    private WidgetList<BattleRequireItem> battleRequireItems = null!;
    private WidgetList<Sprite> rewardChips = null!;

    private Label missionNumber = null!,
        missionTitle = null!,
        missionDescription = null!,
        missionCompleteText = null!,
        missionAP = null!;
    private SceneObject missionComplete = null!,
        contentInfo = null!,
        completepanel = null!,
        startBtn = null!,
        rewardList = null!;
    /// <summary>
    /// Shares its group with the requirement rows and is moved below them by UpdateRequirement.
    /// </summary>
    private Label gunNote = null!;
    private Widget gunRows = null!;
    private Button btnPrevMission = null!,
        btnNextMission = null!;
    private ScrollView requiredScrollview = null!;

    /// <summary>The equipped gun has all that the chosen mission asks for.</summary>
    public bool CheckRequirementForStartBattle() =>
        GetListRequirementForStartBattle().TrueForAll(one => one.status == BattleRequirementStatus.Pass);

    /// <summary>
    /// The list may be empty. TrueForAll is true for an empty list, so such a mission can be
    /// started with any gun.
    /// </summary>
    public List<BattleRequirement> GetListRequirementForStartBattle() =>
        Current.GetRequirement(GetCurMissionId(), GetCurMissionType());

    /// <summary>Lists what the chosen mission asks of the gun, what it lacks first.</summary>
    public void UpdateRequirement()
    {
        List<BattleRequirement> requirements = BattleRequireWarning.Sorted(GetListRequirementForStartBattle());
        gunNote.Text = NoteOn(requirements);
        // One requirement can give several lines, so rows are counted by lines and not by
        // requirements.
        BattleRequirement[] lines = [.. requirements.SelectMany(one => one.Lines)];
        // The note begins under the last visible row: two lines push it down by two steps, and six
        // by four, as the rest must be scrolled to.
        gunNote.Rect = gunRows.LocalRect.WithoutTop(Math.Min(lines.Length, RequirementsInView) * RequirementStep);
        battleRequireItems.Show(lines, (row, requirement) => row.SetUp(requirement, true, ShowRequireWarning));
        requiredScrollview.Reset();
    }

    /// <summary>
    /// The first case that fits wins. A trial is played with a lent gun, so the player's own is not
    /// judged. A failed requirement speaks through its row, and a full list leaves no room for a
    /// note. Then comes the narrow margin: for a figure of 100, a gun with 114 gets the hint and
    /// one with 120 does not. Last comes the slow pistol.
    /// </summary>
    private string NoteOn(List<BattleRequirement> requirements) =>
        GetCurMissionType() == RegionMissionType.Trial ? DailyMissionIntro.Loan
        : requirements.Count == 0 ? Say("Any gun will do.")
        : requirements.Count >= RequirementsInView || requirements.Exists(one => one.status != BattleRequirementStatus.Pass) ? ""
        : requirements.Exists(one => one.has < one.Figure * Comfortable) ? Say("Just enough. A stronger gun makes it easier.")
        : requirements.Exists(IsSlowPistol) ? Say("Strong, but slow. A faster gun makes it easier.")
        : "";

    /// <summary>
    /// Turns the damage of one bullet into damage per second, with fireRate as the milliseconds
    /// between shots. 30 damage every 250 ms makes 120 a second; a goal of 25 asks for 25 × 5 =
    /// 125, so that pistol is called slow. A fireRate of 0 is ruled out before the division.
    /// </summary>
    private static bool IsSlowPistol(BattleRequirement asked) =>
        asked.type == BattleRequirementType.Pow_Damage
        && VSystem.instance.GetCurEquipedGunBattle(DataPlayerDefault.Default_SlotEqui1) is { fireRate: > 0 } gun
        && VSystem.TypeOfGun(gun.idItem) == (int)NewGunType.HandGun
        && asked.has * 1000f / gun.fireRate < asked.Goal * PistolShots;

    private void BuildMission(Area column)
    {
        Area head = column.TopPart(Metrics.TouchSize);
        // Both arrow buttons and the gap between them; the title gets the rest of the head.
        float arrows = 2f * Metrics.TouchSize + Metrics.Hair;
        Area title = head.WithoutRight(arrows + Metrics.Small);
        missionNumber = infoPanel.AddLabel("MissionNumber", "", TypeScale.Caption, title.TopPart(16f), Palette.Signal);
        missionTitle = infoPanel.AddLabel("MissionTitle", "", TypeScale.Heading, title.BottomPart(28f));
        btnNextMission = infoPanel.AddButton(
            "BtnNextMission",
            "",
            head.RightPart(Metrics.TouchSize),
            NextMission,
            symbol: "arrow"
        );
        btnPrevMission = infoPanel.AddButton(
            "BtnPrevMission",
            "",
            head.RightPart(arrows).LeftPart(Metrics.TouchSize),
            PrevMission,
            symbol: "arrow.left"
        );

        // Starts below the head and ends above the start button, whose height is the 58 used again
        // further down.
        contentInfo = infoPanel.AddGroup("Content", column.WithoutTop(52f).WithoutBottom(58f + Metrics.Gap)).Object;
        BuildContent(contentInfo.Room());
        // Reaches down to the column's end, since the start button is hidden whenever this panel
        // shows.
        completepanel = infoPanel.AddGroup("CompletePanel", column.WithoutTop(52f)).Object;
        completepanel.AddText(
            "Done",
            Say("Today's mission is done. The quartermaster lends another gun tomorrow."),
            completepanel.Room()
        );

        (Button start, missionAP) = StartButton.Add(infoPanel, "BtnStart", column.BottomPart(58f), Say("START"), () =>
            StartMission()
        );
        // Kept as the whole object, so that the button can be hidden together with its energy
        // figure.
        startBtn = start.Object;
    }

    /// <summary>
    /// Description, completed sign and gun section are measured from the top, the rewards from the
    /// bottom, so spare height falls between the gun rows and the rewards.
    /// </summary>
    private void BuildContent(Area column)
    {
        missionDescription = contentInfo.AddText("MissionDescription", "", column.TopPart(62f));
        missionComplete = contentInfo.AddGroup("MissionComplete", column.WithoutTop(70f).TopPart(18f)).Object;
        missionComplete.AddSymbol("Sign", "check", missionComplete.Room().LeftPart(14f), Palette.Sea);
        missionCompleteText = missionComplete.AddLabel(
            "Text",
            "",
            TypeScale.Caption,
            missionComplete.Room().WithoutLeft(20f),
            Palette.Sea
        );

        Area asked = column.WithoutTop(98f);
        contentInfo.AddSection("RequiredTitle", Say("Your gun"), asked.TopPart(16f));
        gunRows = contentInfo.AddGroup("GunRows", asked.WithoutTop(22f).TopPart(RequirementsInView * RequirementStep));
        // Given the full area for now; its true place depends on the number of rows.
        gunNote = gunRows.Object.AddText("GunNote", "", gunRows.LocalRect);
        requiredScrollview = gunRows.Object.AddScroll("Required", gunRows.LocalRect.WithoutBottom(Metrics.Hair), bar: false);

        contentInfo.AddSection("RewardTitle", Say("REWARDS"), column.BottomPart(84f).TopPart(16f));
        rewardList = contentInfo.AddGroup("RewardList", column.BottomPart(62f)).Object;
        battleRequireItems = new(AddRequirementRow);
        rewardChips = new(AddRewardChip);
    }

    /// <summary>The rarest first.</summary>
    private void ShowRewards(int missionId, RegionMissionType type)
    {
        // The order rests on the numeric values of LazyEventRewardEnum, so renumbering it would
        // reorder the chips.
        rewardChips.Show(Current.GetRewards(missionId, type).OrderByDescending(one => one.type), ShowReward);
        // Counted after Show, which sets the number of chips. Two rewards still get quarter
        // columns; six share the width in six.
        Area[] places = rewardList.Room().Columns(Math.Max(RewardsInView, rewardChips.Count), Metrics.Small);
        foreach ((Sprite chip, Area place) in rewardChips.Zip(places))
        {
            chip.MoveTo(place);
        }
    }

    private static void ShowReward(Sprite chip, EventReward reward)
    {
        string item = IconOf(reward.type);
        Sprite icon = chip.Part<Sprite>("Icon");
        // A reward without an icon name shows its amount alone.
        icon.Object.Active = item != "";
        icon.SpriteName = item == "" ? "" : Icons.SpriteName(item);
        chip.Part<Label>("Amount").Text =
            VUtil.GetStringFormatNum(reward.number) + (reward.type == LazyEventRewardEnum.EXP ? Say(" XP") : "");
    }

    private Sprite AddRewardChip(int index)
    {
        // Every chip starts in the first of four columns, and ShowRewards moves it to its own.
        Sprite chip = rewardList.AddPlate($"Reward{index}", "well", rewardList.Room().Columns(RewardsInView, Metrics.Small)[0]);
        Area room = chip.LocalRect;
        chip.Object.AddIcon("Icon", "cash", room.WithoutBottom(21f).Centre(Metrics.IconMedium, Metrics.IconMedium).Move(0f, -1f));
        chip.Object.AddLabel(
            "Amount",
            "",
            TypeScale.Strong,
            room.BottomPart(22f).Inset(Metrics.Small, 0f),
            align: TextAlign.Centre
        );
        return chip;
    }

    private BattleRequireItem AddRequirementRow(int index)
    {
        SceneObject list = requiredScrollview.Content;
        // Row 0 lies at the top and each further row one step lower, so row 2 starts at 2 ×
        // RequirementStep.
        return BattleRequireItem.Add(
            list,
            $"Required{index}",
            list.Room().WithoutTop(index * RequirementStep).TopPart(BattleRequireItem.Height)
        );
    }

    /// <summary>
    /// An unlisted kind gives an empty name, which ShowReward takes as a sign to hide the icon.
    /// </summary>
    private static string IconOf(LazyEventRewardEnum reward) =>
        reward switch
        {
            LazyEventRewardEnum.CASH => "cash",
            LazyEventRewardEnum.GOLD => "gold",
            LazyEventRewardEnum.EXP => "experience",
            LazyEventRewardEnum.ITEM_GRENADE => "grenade",
            LazyEventRewardEnum.ITEM_AIDKIT => "aidKit",
            LazyEventRewardEnum.MEDAL => "medal",
            _ => "",
        };
}
