/*
 * Checks the small effects that move or change texts: rising amounts, the battle banner, typing,
 * counting, flipping, dots and timers. Most tests make a label with NewLabel, add one effect to
 * its object, step the run by frames or seconds and compare the text on the way and at the end.
 * The balance tests go through Game instead and read the result from Rising or Banner. Times
 * matter here, since many checks look at an effect in mid-course.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Ui;

public sealed class TextEffectTests : MapFixture
{
    /// <summary>
    /// Joins amount and icon of the active rising texts. Ordinal sorting makes the result
    /// independent of scene order, so it does not tell which text came first: a space sorts before
    /// '+', and '+' before '-'.
    /// </summary>
    private static string Rising =>
        string.Join(
            ", ",
            Find.All<RisingText>()
                .Where(text => text.Object.ActiveInScene)
                .Select(text => $"{text.textlb.Text} {text.icon.SpriteName.Split('.')[^1]}")
                .Order(StringComparer.Ordinal)
        );

    [Fact]
    public void Changes_of_a_balance_rise_one_after_the_other_and_go()
    {
        Game.AddGameMoney(1500);
        Game.AddPayMoney(-5);
        Game.AddBoostItems(BoostItems.DoubleGold, 1);
        Game.AddGameMoneyInvi(7);
        Run.Step();
        // The first step shows nothing yet. The cash appears with the second, and the others
        // follow one by one within 0.55 seconds each.
        Assert.Equal("", Rising);
        Run.Step();
        Assert.Equal("+1,500 cash", Rising);
        Run.StepFor(0.55f);
        Assert.Equal("+1,500 cash, -5 gold", Rising);
        Run.StepFor(0.55f);
        // The boost item has an icon but no amount, hence the leading space. The 7 added through
        // AddGameMoneyInvi turns up in none of these lists.
        Assert.Equal(" doubleCash, +1,500 cash, -5 gold", Rising);
        Run.StepFor(2f);
        Assert.Equal("", Rising);
    }

    [Fact]
    public void A_refused_spend_is_not_told_with_a_later_change()
    {
        Game.AddGameMoney(-1_000_000);
        Game.gameMoney = 5;
        // A change shows by the second step, so 0.2 seconds would be enough to reveal the refused
        // million or the 5 set directly.
        Run.StepFor(0.2f);
        Assert.Equal("", Rising);
    }

    [Fact]
    public void A_place_holds_for_the_next_change_only()
    {
        // The place is static state that the next change uses up. Both changes follow without a
        // step between them, so the first must take the place with it when it is made or queued.
        TextChangeEff.isShowAtPos = true;
        TextChangeEff.posShow = new Vector3(-1f, 0f, 0f);
        Game.AddGameMoney(1);
        Game.AddGameMoney(2);
        Run.StepFor(0.6f);
        Assert.Equal(
            "+1",
            Find.All<RisingText>().Single(text => text.Object.ActiveInScene && text.Object.Position.X < -0.9f).textlb.Text
        );
    }

    [Fact]
    public void A_battle_shows_cash_and_gold_on_its_banner_and_nothing_else()
    {
        Gui.Show(Gui.shotPopupController);
        ShotPopup popups = Gui.shotPopupController.shotPopup!;
        // Current and next state are set together so that no change of state is left pending while
        // the battle is tested.
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        Game.AddPayMoney(-10);
        Game.AddPvPMedal(3);
        Run.StepFor(0.5f);
        // The medals come after the gold and still must not replace it: the banner keeps "-10"
        // with the gold icon, and nothing rises.
        Assert.Equal(("", "-10", Icons.SpriteName("gold")), (Rising, Banner.Text, Banner.Coin));

        popups.CreateShotEffect2((int)ePopup.MultiKill, default, 10);
        Assert.Equal(("+10", Icons.SpriteName("cash")), Banner);
        // A head kill shows its coin on a bonus popup of its own, which is why the icon is read
        // from there and not from the banner.
        popups.CreateShotEffect2((int)ePopup.HeadKill, default, 10);
        Assert.Equal(Icons.SpriteName("cash"), Find.All<ShotPopupBonus>().Single().cashicon.SpriteName);
    }

    private static (string Text, string Coin) Banner
    {
        get
        {
            ParNumControler banner = Gui.shotPopupController.shotPopup!.parNumControler;
            return (banner.Part<Label>("Amount").Text, banner.Part<Sprite>("Coin").SpriteName);
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("The quay is ours again")]
    public void A_text_types_itself_behind_a_short_tail(string text)
    {
        Label label = NewLabel(text);
        TweenTextMatrix typing = label.Object.Add<TweenTextMatrix>();
        int done = 0;
        typing.OnComplete += () => done++;
        typing.PlayEffText(isForTutorial: false);
        // After step n the first n characters stand, followed by a tail of min(n, 5) more, cut at
        // the end of the text. For the 22 characters of the sentence, step 3 shows 6, step 10
        // shows 15 and step 17 all 22. The empty text still gets one step through Math.Max.
        for (int typed = 1; typed <= Math.Max(1, text.Length) && done == 0; typed++)
        {
            Run.Step();
            Assert.StartsWith(text[..Math.Min(typed, text.Length)], label.Text, StringComparison.Ordinal);
            Assert.Equal(Math.Min(text.Length, typed + Math.Min(typed, 5)), label.Text.Length);
        }

        // Whether typing has already ended in the loop or is ended here, OnComplete must have been
        // raised exactly once.
        typing.CompleteEff();
        Assert.Equal((text, 1), (label.Text, done));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(12)]
    public void A_text_types_as_fast_on_a_slow_machine(int frames)
    {
        TweenTextMatrix typing = NewLabel("").Object.Add<TweenTextMatrix>();
        typing.Type(new string('a', 90));
        // At 12 frames a second there are only about 20 frames in the whole 1.7 seconds, so 90
        // characters need several per frame. Ending between 1.2 and 1.7 seconds means roughly 53
        // to 75 characters a second at either rate.
        Run.StepFor(1.2f, 1f / frames);
        Assert.True(typing.IsPlaying);
        Run.StepFor(0.5f, 1f / frames);
        Assert.False(typing.IsPlaying);
    }

    /// <summary>Nothing that stands already moves: neither to another line nor in its size.</summary>
    [Theory]
    [InlineData(60f)]
    [InlineData(30f)]
    public void A_text_types_itself_into_the_lines_that_it_will_have(float height)
    {
        const string Text = "Its headgear stops a headshot. Knock it off, or aim for the chest.";
        Label label = NewLabel("");
        (label.Fit, label.Size) = (TextFit.Wrap, new(180f, height));
        label.Text = Text;
        // The height is measured with the whole text in place before typing starts, as the measure
        // for the frames in between.
        float whole = label.TextHeight;
        TweenTextMatrix typing = label.Object.Add<TweenTextMatrix>();
        typing.Type(Text);
        var seen = new List<string>();
        for (Run.Step(); typing.IsPlaying; Run.Step())
        {
            Assert.InRange(label.TextHeight, 0f, whole + 0.01f);
            seen.Add(label.Text);
        }

        // The last text seen while typing is the yardstick: frame i must already agree with its
        // first i + 1 characters, line breaks included. A word that jumped to the next line later
        // would differ here.
        Assert.All(seen, (text, i) => Assert.StartsWith(text[..(i + 1)], seen[^1], StringComparison.Ordinal));
        Assert.Contains('\n', seen[^1]);
        // The breaks were only there during typing. At the end the label holds the plain text
        // again and wraps it to the same height.
        Assert.Equal((Text, whole), (label.Text, label.TextHeight));
    }

    [Theory]
    [InlineData("12345", "01", "12,345")]
    [InlineData("12345", "10", "12345")]
    [InlineData("many", "11", "many")]
    public void A_number_counts_up_when_its_code_says_so(string text, string code, string end)
    {
        Label label = NewLabel(text);
        // The code is read at position indexCode, here 1: "01" has a '1' there and counts, "10"
        // has a '0' and leaves the text alone. The index is set while the component is added,
        // before Play reads it.
        label.Object.Add<TweenNumber>(number => number.indexCode = 1).Play(code);
        Run.StepFor(0.2f);
        // Halfway, a text that does not count already equals its end, while the counting one must
        // not have reached "12,345" yet.
        Assert.Equal(text == end, label.Text == end);
        Run.StepFor(1f);
        Assert.Equal(end, label.Text);
    }

    [Fact]
    public void A_label_flips_once_to_the_last_text_and_ends_upright()
    {
        Label label = NewLabel("a");
        TextChangeEffect flip = label.Object.Add<TextChangeEffect>();
        flip.text = "b";
        flip.text = "c";
        Run.StepFor(0.07f);
        // At 0.07 seconds the label is turning but still shows the old text. The later "c"
        // replaces "b", which is not what stands at the end.
        Assert.Equal(("a", false), (label.Text, label.Object.LocalRotation.IsIdentity));
        Run.StepFor(0.3f);
        Assert.Equal("c", label.Text);
        Assert.Equal(1f, label.Object.LocalRotation.W, 3);
    }

    [Fact]
    public void Dots_go_round()
    {
        Label label = NewLabel("Wait");
        label.Object.Add<TextAnim>();
        var seen = new List<string> { "Wait" };
        // The condition also does the recording: it notes a text whenever it differs from the last
        // one. If the dots stop, the wait ends after 3 seconds and the comparison fails on a short
        // list.
        Run.StepUntil(
            () =>
            {
                if (label.Text != seen[^1])
                {
                    seen.Add(label.Text);
                }

                return seen.Count == 6;
            },
            3f
        );
        Assert.Equal(["Wait", "Wait .", "Wait ..", "Wait ...", "Wait ....", "Wait ."], seen);
    }

    [Fact]
    public void A_timer_ends_once_and_can_be_started_again()
    {
        SceneObject thing = NewLabel("").Object;
        int ended = 0;
        for (int start = 1; start <= 2; start++)
        {
            // The second round starts a timer on the same object. The checks at 0.4 and 1.4
            // seconds show that it neither ends early nor fires twice.
            TweenCallFunction.Begin(thing, 0.5f).Ended = () => ended++;
            Run.StepFor(0.4f);
            Assert.Equal(start - 1, ended);
            Run.StepFor(1f);
            Assert.Equal(start, ended);
        }
    }

    private static Label NewLabel(string text) =>
        Gui._UIcamera.AddLabel("Effect", text, TypeScale.Body, new Area(0f, 0f, 400f, 30f));
}
