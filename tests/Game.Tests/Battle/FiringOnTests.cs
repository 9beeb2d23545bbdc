using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

/// <summary>A page comes up over the battle while the player still fires: what he presses then was meant for the dead.</summary>
public sealed class FiringOnTests : IDisposable
{
    private static readonly Key[] keys = [Key.Space, Key.Enter, Key.Escape];

    private readonly ShootingRange range = new(1);
    private readonly HashSet<TouchArea> watched = [];
    private int presses;

    public static TheoryData<string> Pages => ["fallen", "lost", "won", "question", "menu"];

    private static ScriptedPointer Hand => ScriptedPointer.Take();

    private static GameScreen? Page =>
        GuiManager.instance.Screens.Open.LastOrDefault(screen => screen.Layer is > ScreenLayer.Base and < ScreenLayer.Tutorial);

    public void Dispose() => range.Dispose();

    [Theory]
    [MemberData(nameof(Pages))]
    public void Who_fires_on_presses_nothing_of_the_page_and_then_all_of_it(string page)
    {
        Hand.Press();
        Hand.Finish();
        Assert.True(Pointer.IsCaptured);
        Open(page);
        Assert.True(Run.Current.StepUntil(() => Page != null, 10f), "No page came.");
        GameScreen opened = Page!;

        // He turns to and fro, so the pointer crosses all that can be pressed.
        for (double end = Clock.RealTime + 2f; Clock.RealTime < end; )
        {
            Vector2[] places = [.. Areas(opened).Take(8).Select(area => Touches.CentreOf(area.Object)), Vector2.Zero];
            foreach (Vector2 place in places)
            {
                Hand.Release();
                Hand.Move(place);
                Hand.Press();
                Hand.Release();
                foreach (Key key in keys)
                {
                    Hand.Press(key);
                    Hand.Release(key);
                }

                Hand.Finish();
                range.Pass(0.1f);
                Assert.Equal((opened, 0), (Page, presses));
            }
        }

        range.Pass(0.5f);
        SceneObject? button = null;
        Assert.True(Run.Current.StepUntil(() => (button = Buttons(opened).FirstOrDefault()) != null, 10f), "There is no way on.");
        Hand.Click(button!);
        Hand.Finish();
        Assert.Equal(1, presses);
    }

    private IEnumerable<SceneObject> Buttons(GameScreen page) =>
        Areas(page)
            .Select(area => area.Object)
            .Where(node => node.Get<Button>() is { IsInteractable: true } && Touches.CanReach(node));

    /// <summary>All that can be touched there. Its presses count from now on.</summary>
    private TouchArea[] Areas(GameScreen page)
    {
        TouchArea[] areas = [.. Find.All<TouchArea>().Where(area => area.Object.GetAbove<GameScreen>() == page)];
        foreach (TouchArea area in areas.Where(watched.Add))
        {
            area.Clicked += () => presses++;
        }

        return areas;
    }

    private void Open(string page)
    {
        switch (page)
        {
            case "fallen":
                ZombieBase killer = range.Zombie(new(0f, 0f, 20f), health: 1000f);
                range.Pass(7f);
                range.Player.curHP = 1;
                range.Player.BeHit(500, (int)ZombieModel.Homeless, killer, null);
                break;
            case "lost":
                Gameplay.instance.Lose("VictimDead");
                break;
            case "won":
                Gameplay.instance.Win("AllDead");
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
