using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Settlement;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>What was found on the way, as cards; below them everything together, in a row.</summary>
public sealed partial class ControlResult
{
    private const float ChipInterval = 50f,
        LeastInterval = 22f,
        SkinWidth = 74f;
    private const int CountsFrom = 10;

    /// <summary>Widths of the chips in the row of totals.</summary>
    private float totalsize;

    /// <summary>Nothing was promised or picked up, so the cards show the battle's pay instead of staying empty.</summary>
    private bool listsPayAsCards;

    public IEnumerator<Wait> CreateItemDrop(float time)
    {
        yield return Later(time);
        if (listsPayAsCards)
        {
            yield break;
        }

        if (game.isWin)
        {
            IReadOnlyList<PaidReward> all = settlement.Paid.Rewards;
            ShowCards(Promised(all.Where(IsListed)), all);
        }
        else
        {
            ShowCards(battle.itemDrops.Select(AsItIs), []);
        }

        bool IsListed(PaidReward reward) =>
            battle.itemDrops.Exists(drop => (drop.typeGift, drop.value) == (reward.Entry.typeGift, reward.Entry.value));

        static PaidReward AsItIs(ConfigLuckyMissionGiftRecord drop) => new(drop, drop.number);
    }

    /// <summary>Everything that the player was given.</summary>
    public IEnumerator<Wait> CreateTotalReward(float time)
    {
        yield return Later(time);
        BattlePay pay = settlement.Paid;
        ShowRestOfCash(pay);
        IEnumerable<PaidReward> earned = pay.Rewards.Where(reward => reward.Amount > 0);
        if (listsPayAsCards)
        {
            ShowCards(OrNothing(game.isWin ? Promised(earned) : earned), game.isWin ? earned : []);
        }

        totalsize = 0f;
        float delay = 0f;
        foreach ((ConfigLuckyMissionGiftRecord entry, int amount, _) in OrNothing(earned))
        {
            SceneObject chip = Templates.Create("Prefab/UI/EndBattle_ItemTotal", listLuckyItem)!;
            var alignment = chip.Get<EndBattleItemAlignment>()!;
            alignment.icon.SpriteName = Icons.SpriteName(RewardLook.IconOf(entry.typeGift, entry.value));
            alignment.number.Text = VUtil.GetStringFormatNum(amount);
            if (entry.typeGift == eTypeLuckyGift.Piece && gunpiece > 0)
            {
                ShowSkin(alignment.icon);
            }

            totalsize += alignment.Align();
            AnimateChip(chip, amount, ref delay);
        }

        luckyGO.LocalScale = System.Numerics.Vector3.One;
        AlignListTotalReward(totalsize, ChipInterval);
        RaiseLevel(pay);
    }

    /// <summary>
    /// Puts the chips in a row that ends at the right. Where they need more room than there is, they move together, and then
    /// get smaller: nothing that was earned is cut off.
    /// </summary>
    public void AlignListTotalReward(float totalsize, float space)
    {
        int gaps = Math.Max(1, listLuckyItem.Children.Count - 1);
        Area view = luckyView.LocalRect;
        space = Math.Clamp((view.Width - totalsize) / gaps, LeastInterval, space);
        float length = totalsize + space * gaps,
            scale = Math.Min(1f, view.Width / length),
            x = 0f;
        foreach (SceneObject chip in listLuckyItem.Children)
        {
            chip.LocalPosition = new System.Numerics.Vector3(x, 0f, 0f);
            x += chip.Get<EndBattleItemAlignment>()!.GetTotalSize() + space;
        }

        listLuckyItem.LocalScale = new System.Numerics.Vector3(scale, scale, 1f);
        listLuckyItem.LocalPosition = new System.Numerics.Vector3(view.Right - (x - space) * scale, 0f, 0f);
        luckyView.Reset();
    }

    /// <summary>No cash, where nothing was earned: a sum that is missing looks like a fault.</summary>
    private static IEnumerable<PaidReward> OrNothing(IEnumerable<PaidReward> earned) =>
        earned.DefaultIfEmpty(new(new() { typeGift = eTypeLuckyGift.GameMoney }, 0));

    /// <summary>Without what luck added, and without the cash for headshots and multi-kills, which has rows of its own.</summary>
    private static IEnumerable<PaidReward> Promised(IEnumerable<PaidReward> paid)
    {
        return paid.Select(reward => reward with { Amount = reward.Amount - reward.Found - ForShooting(reward) })
            .Where(reward => reward.Amount > 0);

        static int ForShooting(PaidReward reward) =>
            reward.Entry.typeGift == eTypeLuckyGift.GameMoney ? headShots + comboKillBonus : 0;
    }

    public float GetTotalResultSize() => totalsize + ChipInterval * listLuckyItem.Children.Count - ChipInterval;

    /// <summary>The skin whose pieces were won, in place of their sign.</summary>
    private static void ShowSkin(Sprite icon)
    {
        if (game.currentSkinRecord is not { } skin)
        {
            return;
        }

        string sign = icon.SpriteName,
            picture = $"{skin.picName}_{skin.index}";
        if (!Present())
        {
            game.RequestDownloadSkinFromCDN(picture, () => _ = icon.Exists() && Present(), null, silentDownload: false);
        }

        bool Present()
        {
            icon.SpriteName = picture;
            if (!VUtil.CheckAtlatHaveSprite(icon))
            {
                icon.SpriteName = sign;
                return false;
            }

            icon.Size = new(SkinWidth, SkinWidth * 52f / 146f);
            return true;
        }
    }

    /// <param name="found">Rewards of which a part was luck. Those parts have cards of their own, behind the others.</param>
    private void ShowCards(IEnumerable<PaidReward> rewards, IEnumerable<PaidReward> found)
    {
        float delay = 0f;
        foreach (PaidReward reward in rewards)
        {
            string name = RewardLook.NameOf(reward.Entry.typeGift, reward.Entry.value, reward.Amount);
            AddCard(reward.Entry, reward.Amount, Say(name), ref delay);
        }

        foreach (PaidReward reward in found.Where(reward => reward.Found > 0))
        {
            AddCard(reward.Entry, reward.Found, Say("Lucky find"), ref delay);
        }

        FitOneMoreCard();
        listBonusItem.Reposition();
    }

    /// <summary>One card more than there is room for makes all narrower: few wait for the list to move. It does for more.</summary>
    private void FitOneMoreCard()
    {
        int count = listBonusItem.Object.Children.Count;
        float width = listBonusItem.Object.Room().Width;
        if (count != (int)(width / CardWidth) + 1)
        {
            return;
        }

        float cell = (width + Metrics.Small) / count;
        listBonusItem.CellSize = new(cell, CardHeight);
        foreach (SceneObject card in listBonusItem.Object.Children)
        {
            card.Get<Widget>()!.Size = new(cell - Metrics.Small, CardHeight);
        }
    }

    private void AddCard(ConfigLuckyMissionGiftRecord entry, int amount, string name, ref float delay)
    {
        SceneObject card = Templates.Create("Prefab/UI/EndBattle_Item", listBonusItem.Object)!;
        card.Child("icon")!.Get<Sprite>()!.SpriteName = Icons.SpriteName(RewardLook.IconOf(entry.typeGift, entry.value));
        card.Child("name")!.Get<Label>()!.Text = name;
        AnimateChip(card, amount, ref delay);
    }

    /// <summary>It pops up, one after the other, and what is worth counting counts up.</summary>
    private void AnimateChip(SceneObject chip, int amount, ref float delay)
    {
        Label value = chip.Child("value")!.Get<Label>()!;
        value.Text = VUtil.GetStringFormatNum(amount);
        TweenScale pop = chip.Get<TweenScale>()!;
        pop.Delay = delay;
        pop.ResetToBeginning();
        pop.PlayForward();
        delay += 0.07f;
        if (amount >= CountsFrom)
        {
            StartRoutine(RunLikeGameZBK_HS(0f, amount, value));
        }
    }

    [Template("Prefab/UI/EndBattle_Item")]
    private static SceneObject BuildCard()
    {
        var card = new SceneObject("EndBattle_Item");
        card.Add<Sprite>(plate =>
        {
            plate.Size = new(CardWidth, CardHeight);
            plate.SpriteName = "well";
        });
        Area room = card.Room();
        card.AddSprite("icon", "", room.TopPart(56f).Centre(44f, 44f));
        card.AddLabel(
            "value",
            "",
            TypeScale.Figure,
            room.WithoutTop(52f).TopPart(22f).Inset(Metrics.Hair, 0f),
            align: TextAlign.Centre
        );
        Area words = room.BottomPart(26f).Inset(Metrics.Small, 0f);
        card.AddLabel("name", "", TypeScale.Caption, words, Palette.Ash, TextAlign.Centre).MaxLines = 2;
        AddPop(card);
        return card;
    }

    [Template("Prefab/UI/EndBattle_ItemTotal")]
    private static SceneObject BuildChip()
    {
        var chip = new SceneObject("EndBattle_ItemTotal");
        Label number = chip.AddLabel("value", "", TypeScale.Heading, new Area(0f, 0f, 200f, 30f));
        Sprite icon = chip.AddSprite("icon", "", new Area(0f, 0f, 32f, 32f));
        chip.Add<EndBattleItemAlignment>(made =>
        {
            made.number = number;
            made.icon = icon;
        });
        AddPop(chip).Ease = Ease.OutCubic; // The row ends where they end: it would cut one that swings beyond its size.
        return chip;
    }

    private static TweenScale AddPop(SceneObject thing)
    {
        TweenScale pop = Tween.Of<TweenScale>(thing);
        pop.From = new(0f, 0f, 1f);
        pop.To = System.Numerics.Vector3.One;
        pop.Duration = 0.28f;
        pop.Ease = Ease.OutBack;
        return pop;
    }
}
