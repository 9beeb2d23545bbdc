/*
 * Draws the piggy bank's card in a corner of the result screen and animates the gold that a battle
 * has added. PiggyBankUI.Check adds the card and then calls Fill, which sends one coin for each
 * piece of gold and counts the label up as the coins land. The card hides itself once the piggy
 * bank has been bought.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Store;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>The pig in the corner of the result screen. The battle's coins drop into it one by one; a click opens its popup.</summary>
public sealed class PiggyBankIconCtrl : Component
{
    private const float FlightSeconds = 0.75f,
        SpreadSeconds = 1.5f,
        PopSeconds = 0.25f;

    private Sprite pig = null!,
        dimming = null!;
    private Label amount = null!;

    public static PiggyBankIconCtrl Add(SceneObject screen) =>
        screen
            .AddCard("PiggyIcon", screen.Room().Inset(Metrics.Gap).TopPart(58f).RightPart(170f), PiggyBankUI.OpenPiggyBank)
            .Object.Add<PiggyBankIconCtrl>(made => made.Build());

    public void SetStatus(bool isFull)
    {
        pig.SpriteName = isFull ? "pack.piggy.full" : "pack.piggy";
        Object.Get<Button>()!.Style = isFull ? Kit.CardChosen : Kit.Card;
    }

    public void SetAmount(int gold) => amount.Text = VUtil.GetStringFormatNum(gold);

    public void Fill(int before, int after, bool isFull)
    {
        SetStatus(isFull);
        SetAmount(before);
        // Shared by the callbacks of all the coins, so the label follows the number of coins that
        // have landed.
        int arrived = before;
        // Stays off when no coin will fly, because only a landing coin could turn it off again.
        dimming.Object.Active = before < after;
        for (int i = 0; i < after - before; i++)
        {
            Sprite coin = Object.AddSprite("Coin", "pack.coin", CardKit.At(0f, 0f, 28f, 21f));
            coin.Alpha = 0f;
            // Scatters the starting points between -260 and -191 without chance: the first four
            // coins start at -260, -223, -256 and -219.
            var source = new Vector2(-260f + i * 37 % 70, -70f);
            // The starts are spread evenly over SpreadSeconds: three coins leave after 0, 0.5 and
            // 1 second, and the last lands at 1.75. The division by the number of coins is sound,
            // as the loop does not run for zero.
            ValueTween flight = ValueTween
                .Run(0f, 1f, FlightSeconds, part => Fly(coin, source, part), Ease.Linear)
                .Then(() =>
                {
                    coin.Object.Destroy();
                    SetAmount(++arrived);
                    dimming.Object.Active = arrived < after;
                    Pop(amount.Object);
                });
            (flight.Delay, flight.IsRealTime, flight.Owner) = (SpreadSeconds * i / (after - before), true, this);
        }
    }

    internal static void Pop(SceneObject thing) => TweenScale.Play(thing, 1.4f, 1f, PopSeconds);

    private void Build()
    {
        // Darkens the coins' path while they fly.
        dimming = Object.AddSprite("Dimming", "light", CardKit.At(-170f, -40f, 320f, 180f));
        dimming.Color = Palette.Ink;
        dimming.Object.Active = false;
        pig = Object.AddSprite("Pig", "pack.piggy", Object.Room().LeftPart(76f).Centre(68f, 51f));
        Area text = Object.Room().WithoutLeft(76f).WithoutRight(Metrics.Small).Centre(86f, 40f);
        amount = Object.AddLabel("Amount", "", TypeScale.Figure, text.TopPart(24f), Palette.Signal, TextAlign.Centre);
        Object.AddLabel("Name", UiScreen.Say("PIGGY BANK"), TypeScale.Caption, text.BottomPart(14f), align: TextAlign.Centre);
    }

    protected override void Enabled() => Listen(VSystem.instance, nameof(VSystem.PurchaseGranted), HideWhenBought);

    /// <summary>
    /// A grant for any other product leaves the card showing.
    /// </summary>
    private void HideWhenBought(Product product) => Object.Active = product.Offer != RecommendPackMng.TYPE.PIGGYBANK;

    private static void Fly(Sprite coin, Vector2 source, float part)
    {
        // Fully visible after a quarter of the flight.
        coin.Alpha = MathF.Min(1f, part * 4f);
        // Across, the coin moves evenly; its height changes fast at first and slows towards the
        // pig, which bends the path. Halfway through, X has covered half its distance and Y three
        // quarters.
        coin.Place(float.Lerp(source.X, -34f, part), float.Lerp(source.Y, 20f, part * (2f - part)));
    }
}
