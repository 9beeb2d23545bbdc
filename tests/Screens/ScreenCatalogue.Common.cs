/*
 * Builds the screen cases for start-up, the options menu and the message boxes. Many actions
 * ignore the screen they receive and call the game's own entry point instead, such as
 * Sys.OpenStartMenu, so that the screen appears by the route the game takes. The helpers put Sys
 * or the preference store into a particular state first, because the call that follows reacts to
 * it. Cases marked IsBeforeMap are the ones that need no map.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Settings;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Common =>
        [
            Case<LogoController>(logos => logos.Open()) with
            {
                IsBeforeMap = true,
                ProperNames = ["The Sable Fen crew"],
            },
            Case<StartMenu>(_ => Sys.OpenStartMenu()) with
            {
                IsBeforeMap = true,
            },
            Case<StartMenu>("checking", _ => WaitOnStartMenu()) with
            {
                IsBeforeMap = true,
            },
            Case<LanguagePicker>(picker => picker.Open()),
            Case<NotifyLine>(_ => Sys.RefuseToLeaveStory()),
            Case<OptionController>(_ => Gui.Show(Gui.optionControllerController)),
            Case<OptionController>("in battle", _ => OpenBattleMenu()) with
            {
                IsBeforeMap = true,
                ProperNames = ["Esc", "Space"],
            },
            Case<OptionController>("in the first battle", _ =>
            {
                // The tutorial step is stored before the menu opens, which is all that sets this
                // case apart from "in battle".
                Sys.userData.curStepStories[(int)TutorialManager.STORIES.FIRSTSTORY] = 12;
                OpenBattleMenu();
            }) with
            {
                IsBeforeMap = true,
                ProperNames = ["Esc", "Space"],
            },
            Case<VMessageBox>("leaving", _ => Sys.AskToExitGame()),
            Case<VMessageBox>("information", box => box.Show(VMessageType.Information, "", "")),
            Case<VMessageBox>("price", box => AskPrice(box)),
            Case<VMessageBox>("rating", box => box.Show(VMessageType.CustomRateApp, "", "", box.Hide, box.Hide)),
            Case<VMessageBox>("leaving a battle", _ => Gui.Get<OptionController>().OnExitClick()),
            Case<VMessageBox>("nothing is saved", _ => StartWithLockedStore()) with
            {
                IsBeforeMap = true,
            },
            Case<VMessageBox>("damaged profile", _ => StartWithDamagedProfile()) with
            {
                IsBeforeMap = true,
            },
        ];

    /// <summary>
    /// The start menu has to be open before the switch into the game is requested, and the checking
    /// status then comes up last, on top of that transition.
    /// </summary>
    private static void WaitOnStartMenu()
    {
        Sys.OpenStartMenu();
        Sys.SwitchStateEnterGameNormal(hideAll: true);
        Sys.OpenCheckingStatus();
    }

    /// <summary>
    /// The current and the next state get the same value, so no change of state is left pending
    /// when the menu is shown.
    /// </summary>
    private static void OpenBattleMenu()
    {
        Sys.gameCurState = Sys.gameNextState = GameState.GAME_STATE_IGM;
        Gui.Show(Gui.optionControllerController);
    }

    /// <summary>
    /// Both answers are bound to box.Hide, so either button just closes the box and nothing is
    /// bought.
    /// </summary>
    private static void AskPrice(VMessageBox box) =>
        box.Show(
            VMessageType.QuestionBuyWithPrice,
            VUtil.GetString(3005),
            VUtil.GetString(3006),
            box.Hide,
            box.Hide,
            priceQuestion: 12_500,
            priceTypeQuestion: 2,
            idGun: 7
        );

    /// <summary>
    /// The store is locked before the start menu opens, since it is the opening that has to run
    /// into the lock.
    /// </summary>
    private static void StartWithLockedStore()
    {
        Preferences.Store.Lock();
        Sys.OpenStartMenu();
    }

    /// <summary>
    /// No profile is actually broken: clearing the load flag is enough for the start menu to take
    /// the path for a failed load.
    /// </summary>
    private static void StartWithDamagedProfile()
    {
        Sys.isDataLoadOK = false;
        Sys.OpenStartMenu();
    }
}
