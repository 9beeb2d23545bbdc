/*
 * Runs battle intros and the closing boss shot frame by frame in the simulated game, and checks
 * both what the player sees and what is left afterwards. The tests enter a scene through
 * IntroStage or Enter, step Run.Current, and read the camera, the overlay and the props between
 * steps. The last test plays nothing and samples the decision whether an intro plays at all. State
 * is reached through singletons such as System, CutSceneManager and Gameplay, so a scene has to be
 * entered before they are read.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Cutscenes;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Tutorial;

public sealed class IntroTests : CampaignBattle
{
    [Theory]
    [InlineData(SceneID.City_Corner, 99f)]
    [InlineData(SceneID.Bridge, 99f)]
    [InlineData(SceneID.Bridge, 1.5f)]
    public void An_intro_plays_or_is_skipped_and_leaves_the_view_as_it_found_it(SceneID place, float skipAfter)
    {
        IntroStage.Enter(place);
        SceneObject eye = System.player!.mainCamera.Object;
        CutSceneUIEvent overlay = GuiManager.instance.cutsceneUIController.cutsceneUIEvent!;
        float farthest = 0f,
            darkest = 0f;
        // Ends when the manager reports that no cutscene plays. The 30 second limit asserted
        // inside turns an intro that never ends into a failure instead of a hang.
        for (float time = 0f; CutSceneManager.isPlayingCutScene; time += 0.05f)
        {
            Assert.True(time < 30f && System.zombilePool.NumOfActiveZombie() == 0 && !Pointer.IsCaptured);
            // The sample at time 0 is dropped, so only camera positions after at least one step
            // count.
            farthest = time > 0f ? MathF.Max(farthest, eye.Position.Z) : 0f;
            darkest = MathF.Max(darkest, overlay.Transparent.Object.Active ? overlay.Transparent.Alpha : 0f);
            // With 99 this is never reached, because the loop fails at 30 seconds, so the intro
            // runs whole. With 1.5 the button is clicked on each later frame until the cutscene
            // ends.
            if (time > skipAfter)
            {
                overlay.Object.Child("BtnSkip")!.Send("OnClick");
            }

            Run.Current.Step(0.05f);
        }

        bool isWhole = skipAfter > 30f;
        // A whole intro must pass all three thresholds, and one skipped at 1.5 seconds must pass
        // none of them.
        Assert.Equal((isWhole, isWhole, isWhole), (farthest > 10f, darkest > 0.9f, overlay.Discription.Text.Length > 30));
        Run.Current.StepFor(3f);
        Assert.True(Vector3.Distance(eye.Position, System.player.Object.Position) < 0.1f && eye.Forward.Z > 0.95f);
        Assert.Equal([(int)place], System.userData.CutSceneMapPlayed);
        Assert.Empty(Find.All<ZombieCutscene>(hidden: true));
        Assert.True(Run.Current.StepUntil(() => System.zombilePool.NumOfActiveZombie() > 0, 20f));
    }

    [Fact]
    public void A_boss_without_a_cutscene_of_his_own_ends_with_a_look_down_the_street()
    {
        Enter(1205, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 20f));
        Vector3 post = System.player!.Object.Position;
        // Taken before the win as the reference: four seconds into the closing shot the lens must
        // be narrower by more than 5 degrees.
        float wide = Camera.Main!.FieldOfView;
        Gameplay.instance.Win("", showsLastShot: true);
        Run.Current.StepFor(4f);
        Camera lens = Gameplay.instance.cutScene!.Child("Camera")!.Get<Camera>()!;
        Assert.Equal(post, lens.Object.Position);
        Assert.True(lens.Object.Forward.Z > 0.95f && lens.FieldOfView < wide - 5f);
        // The result is held back while the shot lasts: not yet at four seconds after the win, but
        // there at five.
        Assert.False(Gameplay.instance.showwingame);
        Run.Current.StepFor(1f);
        Assert.True(Gameplay.instance.showwingame);
    }

    [Fact]
    public void Objects_act_at_their_times_and_are_put_back()
    {
        // Declared out here because the callback creates them and the assertions after it read
        // them.
        SceneObject sign = null!,
            pane = null!,
            crate = null!;
        IntroStage.Enter(SceneID.City_Corner, intro =>
        {
            sign = new SceneObject("Sign") { LocalAngles = new Vector3(0f, 40f, 0f) };
            pane = new SceneObject("Pane");
            crate = new SceneObject("Crate") { LocalPosition = new Vector3(0f, 0.5f, 12f) };
            crate.Add<BoxCollider>();
            crate.Add<Body>(body => body.IsKinematic = true);
            CutSceneAction striker = intro.ZombieActions[0];
            (striker.ActionType, striker.StartActionTime, striker.ActionObject, striker.ForceDir) = (
                CutSceneAction.eActionType.AttackWindow,
                1f,
                crate,
                crate
            );
            var splinters = new SceneObject("Splinters");
            splinters.Add<ParticleSystem>();
            // Both turns act on the same sign. The first runs from 1 to 1.5 seconds, and the one
            // at 50 has not begun when the intro is ended, so putting things back must give the
            // sign its 40 degrees whether or not a turn has run.
            CutSceneObjAction Turn(float start) =>
                new SceneObject("Turn").Add<CutSceneObjActionRotate>(turn =>
                    (turn.Obj, turn.to, turn.duration, turn.StartTime) = (sign, new Vector3(0f, 80f, 0f), 0.5f, start)
                );
            intro.ObjectAction =
            [
                Turn(1f),
                Turn(50f),
                new SceneObject("Break").Add<CutSceneWindowBreak>(burst =>
                    (burst.Obj, burst.BrokenEffect, burst.EffectDir, burst.StartTime) = (pane, splinters, pane, 1f)
                ),
            ];
        });
        Assert.True(pane.Active);
        Run.Current.StepFor(2f);
        Assert.Equal((80, false, true), ((int)MathF.Round(sign.LocalAngles.Y), pane.Active, crate.Position.Z > 12.5f));
        // Ends the intro early, which must undo the turn from 80 back to 40 and show the broken
        // pane again.
        CutSceneManager.instance.CutSceneDone();
        Assert.Equal((40, true), ((int)MathF.Round(sign.LocalAngles.Y), pane.Active));
    }

    /// <summary>
    /// An unseen intro must play in all 1000 samples, and a seen one in about half of them, with
    /// 460 to 560 leaving room for chance. The sniper row is unseen too, so its 0 comes from the
    /// mission type and not from the list of played scenes.
    /// </summary>
    [Theory]
    [InlineData(MissionType.RegionMission, false, 1000, 1000)]
    [InlineData(MissionType.RegionMission, true, 460, 560)]
    [InlineData(MissionType.Sniper, false, 0, 0)]
    public void An_intro_that_was_seen_plays_every_other_time(MissionType type, bool wasSeen, int least, int most)
    {
        ScreenCase.Arrive(isBeforeMap: true);
        System.missiontype = type;
        System.userData.CutSceneMapPlayed = wasSeen ? [(int)System.curSceneID] : [];
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => CutSceneManager.CanPlayCutScene()), least, most);
    }
}
