using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BossChallenge;

/// <summary>What the boss challenge looks like: the place of the battle, and the rewards below it.</summary>
public sealed partial class FrankensteinEvent
{
    private const int TextName = 100062,
        TextDescription = 100063;

    private const float LadderHeight = 214f,
        StoryWidth = 450f,
        BarHeight = 14f,
        CardWidth = 116f,
        ItemGap = 6f;

    private Widget ladder = null!;
    private Picture spBanner = null!;
    private Label lbScore = null!,
        placeName = null!,
        lbBattleId = null!;
    private Meter scoreProgress = null!;
    private Button btnStart = null!;
    private SceneObject cheats = null!;
    private WidgetList<FrankensteinRewardItem> rewards = null!;

    protected override void Build()
    {
        Area room = Object.Room();
        spBanner = Object.AddPicture(nameof(spBanner), room);
        Object.AddFill("Dusk", room, Palette.Ink, 0.3f);
        TopBar.Add(Object, VUtil.GetString(TextName), back: OnBack);
        Area page = room.WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap),
            hero = page.WithoutBottom(LadderHeight + Metrics.Gap);
        BuildStory(Object.AddPlate("Story", "panel", hero.LeftPart(StoryWidth)).Object);
        BuildStart(hero.RightPart(300f).BottomPart(98f));
        BuildLadder(Object.AddPlate("Rewards", "panel", page.BottomPart(LadderHeight)).Object);
        BuildCheats(hero.WithoutLeft(StoryWidth + Metrics.Gap).TopPart(Metrics.TouchSize));
    }

    private static void AddRule(SceneObject panel, string icon, int score, Area place)
    {
        SceneObject well = panel.AddPlate($"Rule{score}", "well", place).Object;
        well.AddIcon("Icon", icon, well.Room().LeftPart(52f).Centre(34f, 34f));
        well.AddLabel("Score", $"+{score}", TypeScale.Figure, well.Room().WithoutLeft(54f));
    }

    private void BuildStory(SceneObject panel)
    {
        Area column = panel.Room().Inset(Metrics.Inset),
            top = column.TopPart(116f);
        panel.AddLight("Light", "light", top.LeftPart(116f).Centre(190f, 170f), Palette.Signal, 0.3f);
        panel.AddIcon("frankIcon", "Boss_Challenge_Icon", top.LeftPart(116f).Centre(104f, 104f));
        panel.AddText("lbDescription", VUtil.GetString(TextDescription), top.WithoutLeft(116f + Metrics.Inset));
        Area score = column.WithoutTop(116f).WithoutBottom(Metrics.TouchSize + Metrics.Gap);
        panel.AddSection("ScoreTitle", Say("Score"), score.TopPart(16f));
        lbScore = panel.AddLabel("lbPoint", "", TypeScale.BigFigure, score.WithoutTop(16f), Palette.Signal);
        Area[] rules = column.BottomPart(Metrics.TouchSize).Columns(2, Metrics.Gap);
        AddRule(panel, "Boss_Challenge_Icon", 10, rules[0]);
        AddRule(panel, "skull", 1, rules[1]);
    }

    private void BuildStart(Area place)
    {
        placeName = Object.AddLabel("Place", "", TypeScale.Heading, place.TopPart(34f), align: TextAlign.Centre);
        btnStart = Object.AddButton("BtnHunt", Say("START"), place.BottomPart(58f), OnStartClick, ButtonKind.Primary);
    }

    private void BuildLadder(SceneObject panel)
    {
        ladder = panel.AddGroup("Ladder", panel.Room().Inset(Metrics.Gap));
        scoreProgress = ladder.Object.AddMeter(nameof(scoreProgress), ladder.LocalRect.BottomPart(BarHeight), 0f, Palette.Signal);
        rewards = new(i => FrankensteinRewardItem.Add(ladder.Object, $"Reward{i + 1}", ladder.LocalRect.LeftPart(CardWidth)));
    }

    /// <summary>Each reward stands over its place on the bar, the last over its end.</summary>
    private void ArrangeRewards()
    {
        Area room = ladder.LocalRect;
        float step = room.Width / (rewards.Count + 0.5f);
        scoreProgress.Object.Get<Widget>()!.Rect = room.BottomPart(BarHeight).LeftPart(step * rewards.Count);
        scoreProgress.Segments = rewards.Count;
        Area first = room.WithoutBottom(BarHeight + Metrics.Small).LeftPart(step - ItemGap).Move((step + ItemGap) / 2f, 0f);
        foreach ((int i, FrankensteinRewardItem item) in rewards.Index())
        {
            item.Object.Get<Widget>()!.Rect = first.Move(step * i, 0f);
        }
    }

    private void BuildCheats(Area place)
    {
        cheats = Object.AddGroup("Cheats", place).Object;
        Area[] places = cheats.Room().Columns(5, Metrics.Small);
        cheats.AddButton("BtnCheat", "", places[0], OnBtnCheat, symbol: "plus");
        cheats.AddButton("BtnPre", "", places[1], OnPreBattleClick, symbol: "arrow.left");
        cheats.AddButton("BtnNext", "", places[2], OnNextBattleClick, symbol: "arrow");
        cheats.AddButton("BtnRandom", "", places[3], OnRandomBattleClick, symbol: "repeat");
        lbBattleId = cheats.AddLabel(nameof(lbBattleId), "", TypeScale.Strong, places[4]);
    }

    private void ShowBattle()
    {
        PositionConfig? place = ConfigManager.instance.configPosition.GetConfigByID(Battle?.idPosition ?? 0);
        spBanner.Painting = Backdrops.Place((SceneID)(place?.idScene ?? 0));
        placeName.Text = place == null ? "" : VUtil.GetString(place.nameIDAtPos);
        btnStart.IsInteractable = Battle != null;
        cheats.Active = Game.isUseCheat;
        lbBattleId.Text = $"BattleId: {Player.frankensteinBattelId}";
    }
}
