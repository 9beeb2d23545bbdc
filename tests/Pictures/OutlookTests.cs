using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>What places leave out where the player stands.</summary>
[Takes(20)]
public sealed class OutlookTests(ITestOutputHelper output)
{
    /// <summary>How far he leans aside, in metres, then yaw, pitch and field of view: to all sides, and through a scope.</summary>
    private static readonly (float Aside, float Yaw, float Pitch, float View)[] looks =
    [
        (0f, 0f, 2f, 60f),
        (0.2f, -50f, 8f, 60f),
        (-0.2f, 50f, -8f, 60f),
        (0f, -11f, 1f, 10f),
        (0.2f, 7f, 0f, 10f),
        (-0.2f, -3f, 0f, 3f),
    ];

    public static TheoryData<SceneID> Places =>
        [.. BuiltPlaces.All.Where(scene => BattlePlace.PlanOf((int)scene)!.IsMostlyHidden)];

    [PictureTheory]
    [MemberData(nameof(Places))]
    public void Nothing_that_is_seen_from_a_post_is_left_out(SceneID scene)
    {
        PlacePlan plan = BattlePlace.PlanOf((int)scene)!;
        foreach ((int number, Post post) in plan.Posts.Index())
        {
            foreach ((int look, (float aside, float yaw, float pitch, float view)) in looks.Index())
            {
                Screenshot Shot(string name, Action change) =>
                    Studio.Shot(
                        $"outlook-{plan.Name}-{number + 1}-{look}-{name}",
                        () =>
                        {
                            Scenes.Load((int)scene);
                            Gameplay.instance.On = false;
                            var eye = new SceneObject("Camera")
                            {
                                LocalPosition = post.Eye + Vector3.UnitX * aside,
                                LocalAngles = new Vector3(pitch, post.Yaw + yaw, 0f),
                            };
                            eye.Add<Camera>(camera => camera.FieldOfView = view);
                            change();
                        },
                        quality: Quality.Low
                    );

                Screenshot whole = Shot("whole", () => Array.ForEach([.. Find.All<MeshRenderer>()], mesh => mesh.Outlooks = [])),
                    seen = Shot("seen", () => { });
                double different = whole.Difference(seen);
                output.WriteLine(
                    $"{plan.Name} {number + 1} {look}: {different:P3}, {whole.DrawCalls} draws, {seen.DrawCalls} with less"
                );
                Assert.True(
                    different < 0.0005,
                    $"{plan.Name}, post {number + 1}, look {look}: {different:P3} of the picture differs"
                );
            }
        }
    }
}
