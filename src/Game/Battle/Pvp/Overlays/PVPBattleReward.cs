/*
 * Pays out a finished match and shows the result on a panel. ShowReward settles the match first
 * and then starts the routines that count up four amounts, one after another, and bring the button
 * for going on. DoubleReward and SendScore work on the same settlement, so they need ShowReward
 * before them. The level is read afresh from the game's state each time it is drawn, which lets
 * the developers' controls change it in between.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Progression.Ranks;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Pvp;

/// <summary>What a match brings: experience for the place, and medals for the score, the level and the place.</summary>
public sealed class PVPBattleReward : Component
{
    /// <summary>
    /// Seconds. As both are equal, one count ends about when the next begins; a longer Count would
    /// be cut short by the following line.
    /// </summary>
    private const float Between = 0.5f,
        Count = 0.5f;

    /// <summary>
    /// Build does not make these three. They must be set before ShowReward, which uses them all.
    /// </summary>
    public Button btnNext = null!,
        btUpExp = null!;
    public TextInput lbCheatExp = null!;

    private Label lbRankPoint = null!,
        lbProgressLevel = null!,
        lbRankUp = null!,
        lbLevelCaption = null!,
        lbScoreReward = null!,
        lbLevelReward = null!,
        lbRankReward = null!,
        lbTotal = null!;
    private RankIconControl curLevel = null!,
        nextLevel = null!;
    private Meter progressLevel = null!;
    /// <summary>
    /// Empty until ShowReward; the place, the score to send and the drawing of the level all read
    /// it.
    /// </summary>
    private MatchSettlement settlement = null!;
    private ValueTween? tweenNum;

    /// <summary>The player's place, from 1.</summary>
    public int mpRank => settlement.Place;

    /// <summary>Everything has been counted up.</summary>
    public bool IsShown => btnNext.Object.Active;

    private static VSystem Game => VSystem.instance;

    public static PVPBattleReward Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "panel", place).Object.Add<PVPBattleReward>(panel => panel.Build());

    /// <summary>
    /// Call it once for a match: every call makes a new settlement and pays the player again.
    /// </summary>
    public void ShowReward(BattlePlayer mainPlayer)
    {
        btnNext.Object.Active = false;
        settlement = new MatchSettlement(mainPlayer);
        // The level's medals, the total and the news of a higher level exist only after this, so
        // nothing may be drawn earlier.
        settlement.Settle();
        lbRankPoint.Text = VUtil.GetStringFormatNum(settlement.Score);
        ShowLevel();
        (Label Label, int Amount)[] lines =
        [
            (lbScoreReward, settlement.Score),
            (lbLevelReward, settlement.MedalsForLevel),
            (lbRankReward, settlement.MedalsForPlace),
            (lbTotal, settlement.Medals),
        ];
        foreach ((int i, (Label label, int amount)) in lines.Index())
        {
            label.Text = "0";
            // The lines start at 0, 0.5, 1 and 1.5 seconds, the total last.
            StartRoutine(RunLikeGameZBK_HS(i * Between, amount, label));
        }

        // Counted from now, so the button comes 0.1 seconds after the total has started. More
        // lines or a longer pause between them call for a later time here.
        StartRoutine(ShowBtnNext(1.6f));
        Cheat_UpExp_OnChange();
    }

    /// <summary>
    /// Sends the medals as they stand, so it belongs after any doubling.
    /// </summary>
    public void SendScore() => settlement.SendScore();

    /// <summary>
    /// With 120 medals, 120 more are paid and the total counts from 0 to 240. A further call would
    /// pay 240 and show 480.
    /// </summary>
    public void DoubleReward()
    {
        settlement.DoubleMedals();
        StartRoutine(RunLikeGameZBK_HS(0f, settlement.Medals, lbTotal));
    }

    /// <summary>Developers only.</summary>
    public void Cheat_UpExp_OnChange() => btUpExp.IsInteractable = int.TryParse(lbCheatExp.Text, out int exp) && exp > 0;

    public void Cheat_UpExp_OnClick()
    {
        // Text that is no number adds nothing.
        Game.XP_pvp += int.TryParse(lbCheatExp.Text, out int exp) ? exp : 0;
        ShowLevel();
    }

    public void Cheat_UpRank_OnClick()
    {
        Game.level_pvp++;
        ShowLevel();
    }

    private void ShowLevel()
    {
        // A level without a row counts as needing 1, which keeps the division below from a zero.
        // With 150 of 200 the meter stands at 0.75.
        int needed = ConfigManager.instance.configLevelPvP.GetConfigByLevel(Game.level_pvp)?.exp ?? 1;
        curLevel.InitIcon(Game.level_pvp);
        nextLevel.InitIcon(Game.level_pvp + 1);
        progressLevel.Value = (float)Game.XP_pvp / needed;
        // The gain is that of the match and stays the same when experience is added by hand, while
        // the sum beside it grows.
        lbProgressLevel.Text =
            $"[7FB5A6]+{settlement.Experience}[-]  {VUtil.GetStringFormatNum(Game.XP_pvp)} / {VUtil.GetStringFormatNum(needed)}";
        lbRankUp.Text = settlement.IsRankUp ? Say("Rank up") : "";
        lbLevelCaption.Text = $"{Say("PvP rank")} {Game.level_pvp}";
    }

    /// <summary>Counts up after so many real seconds. One number runs at a time: the one before it jumps to its end.</summary>
    private IEnumerator<Wait> RunLikeGameZBK_HS(float p, int numDes, Label lbUI)
    {
        yield return Wait.RealSeconds(p);
        SoundManager.instance.PlayInBurst(VUtil.GetPathEffByID(EffectID.TitTitTit));
        // All lines share one tween. Finishing the old one first leaves its label at the full
        // amount instead of somewhere on the way.
        tweenNum?.Complete();
        // The cast cuts off fractions, and a float holds whole numbers exactly only up to
        // 16,777,216, so the end writes the integer itself.
        tweenNum = ValueTween
            .Run(0f, numDes, Count, value => lbUI.Text = VUtil.GetStringFormatNum((int)value))
            .Then(() => lbUI.Text = VUtil.GetStringFormatNum(numDes));
        // Real time like the wait above, so the counting keeps step with it whatever the game's
        // clock does.
        tweenNum.IsRealTime = true;
        tweenNum.Owner = this;
        EffText(lbUI);
    }

    /// <summary>
    /// Plays the pop that AddRow has set up. Without the reset, a second count on the same label
    /// would start from the finished tween.
    /// </summary>
    private static void EffText(Label uiLabel)
    {
        TweenScale pop = Tween.Of<TweenScale>(uiLabel.Object);
        pop.ResetToBeginning();
        pop.PlayForward();
    }

    private IEnumerator<Wait> ShowBtnNext(float time)
    {
        yield return Wait.RealSeconds(time);
        btnNext.Object.Active = true;
    }

    private void Build()
    {
        // Places are measured from the top of the column: score title 0 to 16, figure 20 to 70,
        // level 78 to 130, medal title 142 to 158, rows from 164. Whoever makes one taller must
        // move those below it.
        Area column = Object.Room().Inset(Metrics.Inset, Metrics.Gap),
            level = column.WithoutTop(78f).TopPart(52f);
        Object.AddSection("ScoreTitle", Say("Score"), column.TopPart(16f));
        lbRankPoint = Object.AddLabel("RankPoint", "", TypeScale.BigFigure, column.WithoutTop(20f).TopPart(50f));
        curLevel = RankIconControl.AddPvP(Object, "CurLevel", level.LeftPart(52f));
        nextLevel = RankIconControl.AddPvP(Object, "NextLevel", level.RightPart(52f));
        // Leaves the 52 of an icon and a gap of 12 on either side.
        Area bar = level.Inset(64f, 0f);
        lbProgressLevel = Object.AddLabel("ProgressText", "", TypeScale.Strong, bar.TopPart(28f), align: TextAlign.Centre);
        progressLevel = Object.AddMeter("ProgressLevel", bar.WithoutTop(30f).TopPart(8f), 0f, Palette.Sea);
        Area news = bar.WithoutTop(40f).TopPart(18f);
        lbRankUp = Object.AddLabel("RankUp", "", TypeScale.Caption, news, Palette.Signal, TextAlign.Centre);

        Object.AddSection("MedalTitle", Say("Medals"), column.WithoutTop(142f).TopPart(16f));
        Area[] rows = column.WithoutTop(164f).Rows(4, 0f);
        (_, lbScoreReward) = AddRow("ScoreReward", Say("Score"), "target", rows[0]);
        (lbLevelCaption, lbLevelReward) = AddRow("LevelReward", Say("PvP rank"), "flag", rows[1]);
        (_, lbRankReward) = AddRow("RankReward", Say("Place"), "trophy", rows[2]);
        (_, lbTotal) = AddRow("Total", Say("Total"), "medal", rows[3], isTotal: true);
    }

    /// <summary>
    /// Returns the caption too, because ShowLevel writes the current level into one of them.
    /// </summary>
    private (Label Caption, Label Amount) AddRow(string name, string caption, string icon, Area row, bool isTotal = false)
    {
        Area sign = row.LeftPart(30f).Centre(Metrics.IconSmall, Metrics.IconSmall);
        if (isTotal)
        {
            Object.AddFill("Line", row.TopPart(1f), Palette.Edge, 0.5f);
            Object.AddIcon($"{name}Icon", icon, sign);
        }
        else
        {
            Object.AddSymbol($"{name}Icon", icon, sign, Palette.Ash);
        }

        // Keeps clear of the icon on the left and of the amount, 108 wide, on the right.
        Area words = row.WithoutLeft(38f).WithoutRight(110f);
        Label title = Object.AddLabel($"{name}Caption", caption, TypeScale.Strong, words, Palette.Ash);
        Label amount = Object.AddLabel(
            name,
            "0",
            isTotal ? TypeScale.Headline : TypeScale.Figure,
            row.RightPart(108f),
            isTotal ? Palette.Signal : Palette.Bone,
            TextAlign.Right
        );
        // The amount starts 1.3 times as large and shrinks to its size in half the time of a
        // count. OutBack overshoots, so it dips slightly below full size before it settles.
        TweenScale pop = Tween.Of<TweenScale>(amount.Object);
        pop.From = new(1.3f, 1.3f, 1f);
        pop.To = System.Numerics.Vector3.One;
        pop.Duration = 0.25f;
        pop.Ease = Ease.OutBack;
        return (title, amount);
    }
}
