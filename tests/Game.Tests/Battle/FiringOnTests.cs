/*
 * Checks the pages that open over a running battle, with a scripted pointer and one shooting range
 * per test. `Open` provokes a page, and the tests step the run until `Page` finds it. One test
 * then clicks and strikes keys at once and expects no effect until a later, deliberate click; the
 * other feels over the middle of the screen for buttons.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

/// <summary>A page comes up over the battle while the player still fires: what he presses before he can have seen it does nothing.</summary>
public sealed class FiringOnTests : IDisposable
{
    private readonly ShootingRange range = new(1);
    private int presses;

    private static ScriptedPointer Hand => ScriptedPointer.Take();

    /// <summary>
    /// The last opened page strictly between the two layers, or null, so neither the battle's own
    /// screen nor a tutorial is taken for it.
    /// </summary>
    private static GameScreen? Page =>
        GuiManager.instance.Screens.Open.LastOrDefault(screen => screen.Layer is > ScreenLayer.Base and < ScreenLayer.Tutorial);

    public void Dispose() => range.Dispose();

    [Theory]
    [InlineData("fallen")]
    [InlineData("question")]
    [InlineData("menu")]
    public void Nothing_counts_until_the_page_has_been_seen(string page)
    {
        // This press is held on purpose: the battle has captured it before the page opens, and it
        // is let go only with the page up.
        Hand.Press();
        Hand.Finish();
        Assert.True(Pointer.IsCaptured);
        Open(page);
        Assert.True(Run.Current.StepUntil(() => Page != null, 10f), "No page came.");
        GameScreen opened = Page!;
        TouchArea[] buttons = [.. Find.All<TouchArea>().Where(area => area.Object.GetAbove<GameScreen>() == opened)];
        // Every touch area of the page counts, so a click that lands beside the chosen button
        // shows as well.
        Array.ForEach(buttons, area => area.Clicked += () => presses++);
        SceneObject button = buttons
            .Select(area => area.Object)
            .First(node => node.Get<Button>() is { IsInteractable: true } && Touches.CanReach(node));
        Hand.Release();
        Hand.Move(Touches.CentreOf(button));
        for (int i = 0; i < 3; i++)
        {
            Hand.Press();
            Hand.Release();
            Hand.TapWithinFrame(Key.Space);
            Hand.TapWithinFrame(Key.Escape);
        }

        Hand.Finish();
        // The page is compared too, because a key could close it without a click on any area.
        Assert.Equal((opened, 0), (Page, presses));
        Hand.Click(button);
        Hand.Finish();
        Assert.Equal(1, presses);
    }

    /// <summary>There the pointer is when the fight stops.</summary>
    [Fact]
    public void The_offer_to_get_up_has_nothing_to_press_where_the_player_aims()
    {
        Open("fallen");
        Assert.True(Run.Current.StepUntil(() => Page is ReviveUI, 10f), "No offer came.");
        Screens.HeldVideos.Install();
        Page!.Refresh();
        range.Pass(0.5f);
        // The video button must be there, or the scan below would pass on a page that offers
        // nothing.
        Assert.True(Find.Named("BtnVideo") is { ActiveInScene: true });
        for (float x = -140f; x <= 140f; x += 20f)
        {
            for (float y = -Display.Size.Y / 2f; y < Display.Size.Y / 2f; y += 20f)
            {
                Assert.Null(Touches.At(new Vector2(x, y))?.Get<Button>());
            }
        }
    }

    private void Open(string page)
    {
        switch (page)
        {
            case "fallen":
                ZombieBase killer = range.Zombie(new(0f, 0f, 20f), health: 1000f);
                range.Pass(7f);
                // With one point of health left, the blow of 500 is sure to fell him.
                range.Player.curHP = 1;
                range.Player.BeHit(500, (int)ZombieModel.Homeless, killer, null);
                break;
            case "question":
                VSystem.Tell("The server has gone.", title: "Lost");
                break;
            case "menu":
                range.Game.OnApplicationFocus(false);
                range.Game.OnApplicationFocus(true);
                break;
        }
    }
}
