/*
 * Photographs crossbow battles against targets at three kinds of moment: after a set number of
 * seconds, just after an arrow has struck, and after the end. Each test hands Show a step that
 * runs once the battle is loaded and begun. Show then fails the picture if its contrast is 0.03 or
 * less, as an empty one would be.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Targets;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Screens;

namespace SableFen.Pictures;

/// <summary>Moments of the crossbow's battles against targets.</summary>
public sealed class CrossbowTrialTests
{
    [PictureTheory]
    [InlineData(MiniEventWeek.Week1, 1, 11f)]
    [InlineData(MiniEventWeek.Week1, 2, 14f)]
    [InlineData(MiniEventWeek.Week1, 3, 9f)]
    public void Targets(MiniEventWeek week, int battle, float seconds) =>
        Show($"crossbow-targets-{battle}", week, battle, () => Run.Current.StepFor(seconds));

    [PictureTheory]
    [InlineData(1)]
    [InlineData(2)]
    public void Bullseye(int battle) => Show($"crossbow-bullseye-{battle}", MiniEventWeek.Week4, battle, () =>
        {
            VSystem.instance.autoPlay.isAutoPlayBattle = true;
            Assert.True(Run.Current.StepUntil(() => Find.All<ArrowInEnv>().Count > 0, 20f));
            // Autoplay goes off as soon as an ArrowInEnv turns up, so the next 0.4 seconds run
            // without it and the picture shows that shot's aftermath.
            VSystem.instance.autoPlay.isAutoPlayBattle = false;
            Run.Current.StepFor(0.4f);
            Assert.Contains(Gameplay.instance.targetObjects, one => one.status == TargetObject.ObjectState.Active);
        });

    [PictureTheory]
    [InlineData(MiniEventWeek.Week1, 2)]
    [InlineData(MiniEventWeek.Week4, 1)]
    public void Result(MiniEventWeek week, int battle) => Show($"crossbow-result-{week}", week, battle, () =>
        {
            VSystem.instance.autoPlay.isAutoPlayBattle = true;
            // The result is asserted, so a battle that has not ended within the limit fails here
            // instead of yielding a picture of unfinished play.
            Assert.True(Run.Current.StepUntil(() => VSystem.instance.isGameEnded, 200f));
            Run.Current.StepFor(9f);
        });

    private static void Show(string name, MiniEventWeek week, int battle, Action then)
    {
        Screenshot shot = Studio.Shot(name, () =>
        {
            CrossbowStage.Load(week, battle);
            CrossbowStage.Begin(plays: false);
            then();
        });
        Assert.True(shot.Contrast > 0.03f, $"{shot.Contrast}");
    }
}
