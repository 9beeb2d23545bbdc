/*
 * Builds the controls of the screen and fills them again for the chosen difficulty.
 * BuildDifficulty cuts one panel into bands and keeps the labels, the meter and the buttons in
 * fields; BuildTabs fills the other panel with one group for each tab. ChangeDiff writes into
 * those fields, which are null until Build has run, so it must not be called earlier.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>What the World Ops screen looks like.</summary>
public sealed partial class WorldOpsUI
{
    /// <summary>
    /// The order here is the order of the tabs. Titles and content groups are both made from this
    /// list, so a position in it is also the position of the tab, and PlaceOf translates a type
    /// into it. Total has no entry and therefore lands on position 0.
    /// </summary>
    private static readonly (RankingType Type, string Title)[] tabList =
    [
        (RankingType.Chest, "Chests"),
        (RankingType.Global, "Leaderboard"),
        (RankingType.Personal, "Tiers"),
    ];

    private Tabs tabs = null!;
    private Label diffname = null!,
        rewardADN = null!,
        killScore = null!,
        headScore = null!,
        multiScore = null!;
    private Meter diffSteps = null!;
    private Button btnDiffPre = null!,
        btnDiffNext = null!;
    private Sprite gunPicture = null!;
    private BattleRequireItem gunRequiredItem = null!,
        damRequiredItem = null!;
    private HandButtonBattlePass handBtn = null!;
    private ArmorCard armor = null!;
    private GlobalRankingUI globalRanking = null!;

    protected override void Build()
    {
        (SceneObject own, SceneObject ranking) = AddPanels(Say("WORLD QUESTS"), Backdrops.Street);
        BuildDifficulty(own);
        BuildTabs(ranking);
    }

    /// <summary>A type without a tab gets the first.</summary>
    private static int PlaceOf(RankingType type) => Math.Max(0, Array.FindIndex(tabList, tab => tab.Type == type));

    private static Label AddScoreRule(SceneObject panel, string name, string caption, Area place)
    {
        // Only the label for the figure is returned, since ChangeDiff rewrites it; the caption
        // never changes. The caption takes the lowest 30 units and the figure the rest, so the two
        // heights must match.
        SceneObject well = panel.AddPlate(name, "well", place).Object;
        Area room = well.Room().Inset(Metrics.Small, Metrics.Hair);
        well.AddLabel("Caption", caption, TypeScale.Caption, room.BottomPart(30f), Palette.Ash, TextAlign.Centre).MaxLines = 2;
        return well.AddLabel("Points", "", TypeScale.Figure, room.WithoutBottom(30f), align: TextAlign.Centre);
    }

    private void BuildDifficulty(SceneObject panel)
    {
        // The name is inset on both sides by the width of an arrow button and a gap, so a long
        // title does not run under the arrows.
        Area column = panel.Room().Inset(Metrics.Gap + 2f),
            chooser = column.TopPart(Metrics.TouchSize),
            name = chooser.Inset(Metrics.TouchSize + Metrics.Gap, 0f);
        btnDiffPre = panel.AddButton("BtnDiffPre", "", chooser.LeftPart(Metrics.TouchSize), DiffPre, symbol: "arrow.left");
        btnDiffNext = panel.AddButton("BtnDiffNext", "", chooser.RightPart(Metrics.TouchSize), DiffNext, symbol: "arrow");
        diffname = panel.AddLabel("DiffName", "", TypeScale.Heading, name.WithoutBottom(Metrics.Gap), align: TextAlign.Centre);
        diffSteps = panel.AddMeter("DiffSteps", name.BottomPart(6f), 0f, Palette.Signal);

        // The bands below are placed by fixed offsets from the top of the column: the goal runs
        // from 54 to 102, the score rules from 106 to 168, and the stage starts at 172. Making one
        // band higher means moving those beneath it.
        Area goal = column.WithoutTop(54f).TopPart(48f);
        string aim = Say("Score for a better chest");
        panel.AddLabel("GoalCaption", aim, TypeScale.Caption, goal.WithoutRight(150f), Palette.Ash).MaxLines = 2;
        panel.AddIcon("GoalIcon", "star", goal.RightPart(34f).Centre(32f, 32f));
        // The figure is 106 wide and ends 40 before the right edge, where the icon stands.
        // Together that is 146 of the 150 that the caption leaves free, so 4 remain between the
        // texts.
        rewardADN = panel.AddLabel(
            "Goal",
            "",
            TypeScale.Headline,
            goal.WithoutRight(40f).RightPart(106f),
            Palette.Signal,
            TextAlign.Right
        );
        Area[] rules = column.WithoutTop(106f).TopPart(62f).Columns(3, Metrics.Hair);
        killScore = AddScoreRule(panel, "Kill", Say("Kill"), rules[0]);
        headScore = AddScoreRule(panel, "HeadKill", Say("Head kill"), rules[1]);
        multiScore = AddScoreRule(panel, "MultiKill", Say("Multi kill"), rules[2]);

        // The foot and the requirements are measured from the bottom, and the stage takes what is
        // left between them and the score rules. It follows needs.Height by itself, but the 54 of
        // the foot is repeated in all three areas and must be changed in each.
        Area foot = column.BottomPart(54f),
            needs = column.WithoutBottom(54f + Metrics.Gap).BottomPart(2f * Metrics.TouchSize + Metrics.Hair),
            stage = column.WithoutTop(172f).WithoutBottom(54f + Metrics.Gap + needs.Height);
        // The whole card opens the shop. Its top strip, one touch size high, is left free for the
        // armour card and the hand button that are added to the panel later.
        SceneObject locker = panel
            .AddCard("BtnLocker", stage.WithoutTop(Metrics.TouchSize).WithoutBottom(Metrics.Hair), Gui.controlShop.ShowShop)
            .Object;
        // The lowest 22 units stay free for the caption, so the gun is centred above the text and
        // not behind it.
        Area picture = locker.Room().WithoutBottom(22f);
        locker.AddLight("Light", "light", picture.Centre(290f, 110f), Palette.Ash, 0.2f);
        gunPicture = locker.AddSprite("Gun", "", picture.Centre(208f, 74f));
        locker.AddLabel(
            "Caption",
            Say("Weapon locker"),
            TypeScale.Caption,
            locker.Room().Inset(Metrics.Small, Metrics.Hair).BottomPart(20f),
            Palette.Ash,
            TextAlign.Centre
        );
        armor = ArmorCard.Add(panel, stage.TopPart(Metrics.TouchSize).LeftPart(Metrics.TouchSize));
        handBtn = HandButtonBattlePass.Add(panel, stage.TopPart(Metrics.TouchSize));
        gunRequiredItem = BattleRequireItem.Add(panel, "GunRequired", needs.TopPart(Metrics.TouchSize));
        damRequiredItem = BattleRequireItem.Add(panel, "DamageRequired", needs.BottomPart(Metrics.TouchSize));
        StartButton.Add(panel, "BtnPlay", foot, Say("Play"), OnPlay);
    }

    private void BuildTabs(SceneObject panel)
    {
        Area column = panel.Room().Inset(Metrics.Gap),
            body = column.WithoutTop(Metrics.TouchSize + Metrics.Small);
        // All groups share the same area and stand in the order of tabList. They are looked up
        // through PlaceOf and not by a fixed number, so the list can be reordered without mixing
        // up the contents.
        SceneObject[] tabContent = [.. tabList.Select(tab => panel.AddGroup($"{tab.Type}", body).Object)];
        SceneObject chests = tabContent[PlaceOf(RankingType.Chest)];
        BattleChestUI.Add(chests, chests.Room());
        globalRanking = GlobalRankingUI.Add(tabContent[PlaceOf(RankingType.Global)], Season);
        personlTierRanking = PersonalTierRankingUI.Add(tabContent[PlaceOf(RankingType.Personal)], Season);
        // Comes last because it takes the finished groups and pairs them with the titles by
        // position.
        tabs = panel.AddTabs(
            "Tabs",
            column.TopPart(Metrics.TouchSize),
            [.. tabList.Select(tab => Say(tab.Title))],
            SetRankingTab,
            tabContent
        );
    }

    private void ChangeDiff()
    {
        int count = Season.difficultys.Count;
        // Set before the check for a row, so that an empty list turns both arrows off: with index
        // 0 and count 0, neither 0 > 0 nor 0 < -1 holds.
        btnDiffPre.IsInteractable = Season.curDiffIndex > 0;
        btnDiffNext.IsInteractable = Season.curDiffIndex < count - 1;
        // Once a row is found, count is at least 1 and the division for the meter below is
        // defined. The second of four difficulties, index 1, fills it to 2 / 4 = 0.5.
        if (Difficulty?.Row is not { } row)
        {
            return;
        }

        diffname.Text = Say(row.Name);
        (diffSteps.Segments, diffSteps.Value) = (count, (Season.curDiffIndex + 1f) / count);
        rewardADN.Text = VUtil.FormatNumberWithComma(row.MaxScore);
        killScore.Text = $"+{row.KillZombieScore}";
        headScore.Text = $"+{row.HeadKillScore}";
        multiScore.Text = $"+{row.MultiKillScore}";
        // What is asked of the gun depends on the difficulty as well, so it is shown anew even
        // though the gun is the same.
        ChangeGunRequirement();
    }
}
