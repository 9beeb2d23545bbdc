/*
 * Stages HUD marks over a street and photographs them. Both tests build the scene inside the
 * callback given to Studio.Shot, switch the GUI manager off and then show single controllers
 * through it, so that only the marks under test cover the view. The first test fills the picture
 * with three zombies' marks and checks the number of draw calls; the second only takes its
 * picture. EveryFrame repeats a call in each step for marks that would otherwise be gone before
 * the picture is taken.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Pictures;

public sealed class MarkTests
{
    /// <summary>Damage numbers, health bars, badges, a banner, the radar and a blow, all at once.</summary>
    [PictureFact]
    public void Marks_over_a_battle()
    {
        Screenshot shot = Studio.Shot(
            "marks",
            () =>
            {
                Street.Instantiate();
                var cameraObject = new SceneObject("Camera") { LocalPosition = new Vector3(0.10f, 1.62f, -1.5f) };
                cameraObject.LookAt(new Vector3(0.02f, 1.2f, 6f));
                cameraObject.Add<Camera>();
                GuiManager screens = GuiManager.instance;
                screens.On = false; // or the logos of the start would cover everything
                foreach (
                    GuiController controller in (GuiController[])
                        [
                            screens.radaController,
                            screens.comboController,
                            screens.shotPopupController,
                            screens.playerBehitController,
                        ]
                )
                {
                    screens.Show(controller);
                }

                for (int i = 0; i < 3; i++)
                {
                    // The three stand at x -2, 0 and 2, ahead of the camera, which looks along +Z
                    // from z -1.5.
                    var zombie = new SceneObject("Zombie") { LocalPosition = new Vector3(i * 2f - 2f, 1.8f, 6f) };
                    // The action runs in later frames, when the shared loop variable has already
                    // reached 3, so each zombie needs its own copy.
                    int kind = i;
                    zombie.Add<EveryFrame>(created =>
                        created.Action = () =>
                            EffectPoolManager.instance.ShowHPBarZB(zombie, 0.3f + kind * 0.3f, (ShowHPType)kind)
                    );
                    // The damage is 40, 740 and 1440, with only the middle one critical, so that
                    // numbers of two to four digits appear together.
                    screens.ShowDamage(40 + i * 700, crit: i == 1, zombie.Position - new Vector3(0f, 0.5f, 0f), forceShow: true);
                    // These stand at z -6, behind the camera, at x -9, 0 and 9, so only the radar
                    // can give them away.
                    screens.radaController.rada!.CreateRadaEffect(
                        new SceneObject("Hidden") { LocalPosition = new Vector3(i * 9f - 9f, 0f, -6f) },
                        0f
                    );
                }

                ShotPopup popup = screens.shotPopupController.shotPopup!;
                popup.CreateShotEffect(ePopup.HeadShort10, default, 10);
                popup.CreateShotEffect(ePopup.Fatal, default, 0);
                popup.CreateShotEffect(ePopup.MultiKill, default, 4);
                screens.comboController.combo!.PlusCombo();
                screens.playerBehitController.playerBehit!.CreateBehitEffect(ePlayerBehit.Left, 3);
            },
            0.2f
        );
        Assert.InRange(shot.DrawCalls, 10, 200);
    }

    [PictureFact]
    public void Wounds_and_spit_on_the_screen()
    {
        Studio.Shot(
            "wounds",
            () =>
            {
                Street.Instantiate();
                new SceneObject("Camera") { LocalPosition = new Vector3(0.10f, 1.62f, -1.5f) }.Add<Camera>();
                GuiManager screens = GuiManager.instance;
                screens.On = false; // or the logos of the start would cover everything
                screens.Show(screens.playerBehitController);
                PlayerBehit hit = screens.playerBehitController.playerBehit!;
                hit.CreateBehitEffect(ePlayerBehit.Left, 1);
                hit.CreateBehitEffect(ePlayerBehit.Top, 5);
                hit.CreateBehitEffect(ePlayerBehit.Right, 11);
                EffectPoolManager.instance.SpawnEff("Effects/AcidOrange");
            },
            0.25f
        );
    }

    /// <summary>Bars go by the wall clock, and drawing a test takes longer than they stay.</summary>
    private sealed class EveryFrame : Component
    {
        /// <summary>
        /// Set by the callback of Add. Step calls it without a null check, so it must be set before
        /// the first step.
        /// </summary>
        public Action Action = null!;

        protected override void Step() => Action();
    }
}
