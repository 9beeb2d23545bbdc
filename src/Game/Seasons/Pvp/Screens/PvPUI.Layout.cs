/*
 * Builds the two panels of the PvP lobby and keeps the parts that PvPUI changes later. BuildLobby
 * makes PVPInfo first and then adds rank, medals, gear card and start button to its contentInfo,
 * so all of these give way together when the search for opponents takes over. BuildTabs makes the
 * leaderboard and the tiers and joins them to the tabs, which report a change to SetPvPTab.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>What the lobby looks like.</summary>
public sealed partial class PvPUI
{
    private const float PlayHeight = 54f,
        GearHeight = 48f;

    private Tabs tabs = null!;
    private GlobalRankingUI globalRanking = null!;
    private PVPInfo contentPVPInfo = null!;
    private Label gearPoint = null!,
        rank = null!;
    private Widget rankPlace = null!;
    private RankIconControl rankIcon = null!;
    private HandButtonBattlePass handBattlePass = null!;
    private Button btnStartBattle = null!,
        btnExit = null!;

    protected override void Build()
    {
        (SceneObject own, SceneObject ranking) = AddPanels(Say("PVP"), Backdrops.Harbour);
        // Kept because UpdateMatchingPvP disables it while opponents are being sought.
        btnExit = Top.Part<Button>("BtnBack");
        BuildLobby(own);
        BuildTabs(ranking);
    }

    private void BuildLobby(SceneObject panel)
    {
        Area column = panel.Room().Inset(Metrics.Gap + 2f);
        // Must come first: the rest of the lobby is placed inside the contentInfo that this
        // creates.
        contentPVPInfo = PVPInfo.Add(panel, "PVPInfo", column);
        SceneObject info = contentPVPInfo.contentInfo;
        // Measured from the bottom up: the start button, the gear card, then the standing with a
        // gap above them. PVPInfo fills the same room from the top with its two cards, so a change
        // to these heights or to the card height must leave space for both.
        Area foot = info.Room().BottomPart(PlayHeight + Metrics.Small + GearHeight),
            gear = foot.TopPart(GearHeight),
            standing = info.Room().WithoutBottom(foot.Height + Metrics.Small).BottomPart(GearHeight),
            glove = standing
                .WithoutRight(112f)
                .RightPart(HandButtonBattlePass.Width)
                .Centre(HandButtonBattlePass.Width, Metrics.TouchSize);
        rankIcon = RankIconControl.AddPvP(info, "RankIcon", standing.LeftPart(44f));
        // Leaves 50 at the left for the icon of 44, and 116 at the right, of which the medals take
        // 108.
        rankPlace = info.AddGroup("RankPlace", standing.WithoutLeft(50f).WithoutRight(116f));
        rank = rankPlace.Object.AddLabel("Rank", "", TypeScale.Strong, rankPlace.LocalRect);
        rank.MaxLines = 2;
        handBattlePass = HandButtonBattlePass.Add(info, glove);
        Medals.Add(info, "Medals", standing.RightPart(108f).Centre(108f, 38f));
        Button btnGear = info.AddCard("BtnGear", gear, OnClickOpenGear);
        Area row = btnGear.Object.Room().Inset(Metrics.Gap, 0f);
        btnGear.Object.AddIcon("Icon", "armour", row.LeftPart(34f).Centre(32f, 32f));
        // The 124 is the 42 cut off at the left plus the 82 at the right, so the words keep the
        // full width between. The height of 38 is that of the two lines, 21 and 17.
        Area words = row.WithoutLeft(42f).WithoutRight(82f).Centre(row.Width - 124f, 38f);
        btnGear.Object.AddLabel("Caption", Say("Gear points"), TypeScale.Strong, words.TopPart(21f));
        btnGear.Object.AddLabel("Health", Say("Your health in PvP"), TypeScale.Caption, words.BottomPart(17f), Palette.Ash);
        // Ends 24 before the right edge, which leaves the arrow its 18 and a gap of 6. Together
        // with its own 56 it stays within the 82 kept free of words.
        gearPoint = btnGear.Object.AddLabel(
            "GearPoint",
            "",
            TypeScale.Figure,
            row.WithoutRight(24f).RightPart(56f),
            Palette.Signal,
            TextAlign.Right
        );
        btnGear.Object.AddSymbol("Arrow", "arrow", row.RightPart(18f), Palette.Ash);
        // Stored so that UpdateMatchingPvP can hide it during a search. A click goes to OnPlay,
        // which asks for both guns before anything is sent to the server.
        btnStartBattle = StartButton.Add(info, "BtnPlay", foot.BottomPart(PlayHeight), Say("Play"), OnPlay).Button;
    }

    private void BuildTabs(SceneObject panel)
    {
        Area column = panel.Room().Inset(Metrics.Gap),
            body = column.WithoutTop(Metrics.TouchSize + Metrics.Small);
        // Both pages fill the same area below the tabs. Their order has to match the captions,
        // leaderboard first and tiers second.
        SceneObject[] tabContent = [panel.AddGroup("Global", body).Object, panel.AddGroup("Personal", body).Object];
        globalRanking = GlobalRankingUI.Add(tabContent[0], Season);
        personlTierRanking = PersonalTierRankingUI.Add(tabContent[1], Season);
        tabs = panel.AddTabs(
            "Tabs",
            column.TopPart(Metrics.TouchSize),
            [Say("Leaderboard"), Say("Tiers")],
            SetPvPTab,
            tabContent
        );
    }
}
