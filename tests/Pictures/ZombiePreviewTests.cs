/*
 * Loads a real battle, opens the zombie previewer over it for one kind at a time and checks that
 * the picture is not empty. The setup lambda runs within Studio.Shot, and the assertion then reads
 * the shot that comes back.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Preview;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Pictures;

/// <summary>Every kind in the previewer, over a loaded battle.</summary>
public sealed class ZombiePreviewTests
{
    public static TheoryData<string> Kinds => [.. ZombieKinds.All.Select(kind => kind.Name)];

    [PictureTheory]
    [MemberData(nameof(Kinds))]
    public void It_fills_the_stage(string kind)
    {
        Screenshot shot = Studio.Shot($"preview/{kind}", () =>
        {
            TestBundles.UseZombiePacks();
            StraightToBattle.Begin(1102);
            Assert.True(
                Run.Current.StepUntil(
                    () =>
                    {
                        Thread.Sleep(2); // Places are built on a worker thread, in real time.
                        return LoadingManager.IsInstanceValid() && LoadingManager.instance.HasOpenedPreview;
                    },
                    600f
                )
            );
            // An ordinary kind's id is 1000 plus ten times its model number, so model 3 gives
            // 1030. Constable does not follow this and brings its own three numbers.
            int id = 1000 + 10 * (int)ZombieKinds.All.First(one => one.Name == kind).Model;
            UiZombie3D screen = GuiManager.instance.Get<UiZombie3D>();
            screen.Show([kind == "Constable" ? new(1173, 121, 401) : new(id, 0, 0), new(1010, 0, 0)]);
            screen.Shown.Rot(50f);
            Run.Current.StepFor(5f);
        });
        // More than 1% of the pixels in the given rectangle must have red above 0.2.
        Assert.True(shot.Share(0.5, 0.2, 0.87, 0.8, color => color.R > 0.2f) > 0.01, "The stage is empty.");
    }
}
