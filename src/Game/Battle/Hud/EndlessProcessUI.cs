/*
 * Shows the current wave, the progress within its block of five and the reward at the block's end.
 * Created builds the labels and the three reward items, Started fills them for the running wave,
 * and UpdateWave redraws them for a later one. UpdateWave needs the objects from Created.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Hud;

/// <summary>The wave of an endless battle, how far its block has come, and what the block's end will pay.</summary>
public sealed class EndlessProcessUI : Component
{
    private const int Block = 5;

    private Label lbWave = null!,
        lbRewardWave = null!,
        lbNumOfGold = null!,
        lbNumOfCash = null!;
    private Meter progress = null!;
    private Grid grRewardFirst = null!;
    private SceneObject goRewardGold = null!,
        goRewardCash = null!,
        goRewardBox = null!;

    /// <param name="wave">Counted from 1.</param>
    public void UpdateWave(int wave)
    {
        lbWave.Text = Pair(Say("WAVE"), wave);
        // Rounds up to the end of the block by integer division: wave 7 gives 11 / 5 * 5 = 10,
        // while wave 5 stays 5.
        int last = (wave + Block - 1) / Block * Block,
            gold = 0,
            cash = 0;
        // Wave 7 of the block ending at 10 gives (7 - 10 + 5) / 5 = 0.4; the last wave of a block
        // gives 1.
        progress.Value = (float)(wave - last + Block) / Block;
        if (!ConfigManager.instance.configEndlessReward.GetRewardByWave(last, ref gold, ref cash))
        {
            // Without a configured reward the wave and meter are new, but the reward line stays as
            // it was.
            return;
        }

        lbRewardWave.Text = string.Format(Say("After wave {0}"), last);
        VSystem game = VSystem.instance;
        (gold, cash) = (game.LossShareOf(gold), game.LossShareOf(game.Boosted(eTypeLuckyGift.GameMoney, cash)));
        // The first time, the amounts are shown, each only if above 0; after that a chest with a
        // question mark stands for them.
        bool isFirst = game.IsFirstEndlessReward(last);
        goRewardGold.Active = isFirst && gold > 0;
        goRewardCash.Active = isFirst && cash > 0;
        goRewardBox.Active = !isFirst;
        lbNumOfGold.Text = VUtil.GetStringFormatNum(gold);
        lbNumOfCash.Text = VUtil.GetStringFormatNum(cash);
        // After the items are switched, since their number decides the layout.
        grRewardFirst.Reposition();
    }

    protected override void Created()
    {
        lbWave = Object.AddLabel("Wave", "", TypeScale.Heading, Object.Room().TopPart(24f)).OverSigns();
        Area below = Object.Room().WithoutTop(28f);
        progress = Object.AddMeter("Block", below.TopPart(6f).LeftPart(150f), 0f, Palette.Signal, Block);
        lbRewardWave = Object.AddLabel("RewardWave", "", TypeScale.Caption, below.WithoutTop(10f).TopPart(18f)).OverSigns();
        grRewardFirst = Object.AddGrid("Rewards", below.WithoutTop(28f).TopPart(26f), new Vector2(64f, 26f), 0);
        (goRewardGold, lbNumOfGold) = AddReward("gold");
        (goRewardCash, lbNumOfCash) = AddReward("cash");
        (goRewardBox, Label unknown) = AddReward("chest");
        unknown.Text = "?";
    }

    /// <summary>
    /// UpdateWave counts from 1, hence the added 1; the lower bound keeps a negative counter from
    /// giving wave 0.
    /// </summary>
    protected override void Started() => UpdateWave(Math.Max(1, Flow.Gameplay.instance.currWaveBattle + 1));

    private (SceneObject Item, Label Number) AddReward(string icon)
    {
        SceneObject item = grRewardFirst.Object.AddGroup(icon, new Area(0f, 0f, 64f, 26f)).Object;
        item.Active = false;
        item.AddIcon("Icon", icon, item.Room().LeftPart(Metrics.IconSmall));
        return (
            item,
            item.AddLabel("lbNumber", "", TypeScale.Figure, item.Room().WithoutLeft(30f).WithoutRight(-30f)).OverScene()
        );
    }
}
