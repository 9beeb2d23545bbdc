/*
 * Treats rank and experience as one running number: the whole part is the level, the fraction is
 * how much of that level is done. AddLevel has to run first, since it builds the labels and the
 * meter and shows the standing recorded in settlement.Paid. RaiseLevel then tweens from that
 * standing to the one in game, and each step of the tween redraws everything through ShowLevel.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Settlement;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>Experience runs into the player's level, and over into the next.</summary>
public sealed partial class ControlResult
{
    private const float LevelSeconds = 1.2f;

    private Label level = null!,
        experience = null!;
    private Meter levelProgress = null!;
    /// <summary>
    /// Last level drawn. ShowLevel compares against it, so a step that stays within the level does
    /// not repeat the level-up effect.
    /// </summary>
    private int shownLevel;

    private void AddLevel(SceneObject panel, Area place)
    {
        panel.AddIcon("Rank", "experience", place.LeftPart(44f).Centre(Metrics.IconMedium, Metrics.IconMedium));
        Area text = place.WithoutLeft(56f);
        level = panel.AddLabel("Level", "", TypeScale.Strong, text.TopPart(22f));
        experience = panel.AddLabel(
            "Experience",
            "",
            TypeScale.Strong,
            text.TopPart(22f).WithoutLeft(110f),
            Palette.Ash,
            TextAlign.Right
        );
        levelProgress = panel.AddMeter("LevelProgress", text.BottomPart(18f).Centre(text.Width, 10f), 0f);
        BattlePay pay = settlement.Paid;
        // Set before the first draw, or ShowLevel would take the starting level for a promotion
        // and play its sound.
        shownLevel = pay.Level;
        ShowLevel(pay.Level + (float)pay.XP / Needed(pay.Level), gained: 0);
        // Value stays at the old standing while ShowLevel moves Preview ahead, so the gap between
        // them is the gain.
        levelProgress.Value = levelProgress.Preview;
    }

    /// <summary>From where the player stood to where the battle has brought them.</summary>
    private void RaiseLevel(BattlePay pay)
    {
        int gained = pay.Rewards.Where(one => one.Entry.typeGift == eTypeLuckyGift.EXP).Sum(one => one.Amount);
        if (gained == 0)
        {
            return;
        }

        // Level 4 with 50 of 200 XP is 4.25, and level 5 with 30 of 300 is 5.1. The payment must
        // already be in game.level and game.XP.
        float from = pay.Level + (float)pay.XP / Needed(pay.Level),
            to = game.level + (float)game.XP / Needed(game.level);
        ValueTween rise = ValueTween.Run(from, to, LevelSeconds, value => ShowLevel(value, gained), Ease.InOutQuad);
        rise.IsRealTime = true;
        rise.Owner = this;
    }

    /// <param name="reached">The level, and behind the point how much of it is done.</param>
    private void ShowLevel(float reached, int gained)
    {
        if (!level.Exists())
        {
            return;
        }

        int now = (int)reached;
        if (now > shownLevel)
        {
            shownLevel = now;
            levelProgress.Value = 0f;
            level.Color = Palette.Signal;
            Play(EffectID.UpgradeSuccess);
        }

        levelProgress.Preview = reached - now;
        level.Text = string.Format(Say("Rank {0}"), now);
        string more = gained > 0 ? $"[7FB5A6]+{VUtil.GetStringFormatNum(gained)}[-]  " : "";
        int needed = Needed(now);
        experience.Text =
            $"{more}{VUtil.GetStringFormatNum((int)MathF.Round((reached - now) * needed))} / {VUtil.GetStringFormatNum(needed)}{Say(" XP")}";
    }

    /// <summary>
    /// Used as a divisor, so a level without a config entry, or with zero exp, counts as 1.
    /// </summary>
    private static int Needed(int level) => Math.Max(1, ConfigManager.instance.configLevelUp.GetConfigByLevel(level)?.exp ?? 1);
}
