using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Tutorial;

/// <summary>Does what the tutorial shows, through the pointer and the keys. The automatic player fights where it may.</summary>
internal sealed class TutorialHand
{
    private const int FiresAtWill = 12,
        Reloads = 13;

    private readonly ScriptedPointer pointer = ScriptedPointer.Take();

    /// <summary>Runs before each thing that it does.</summary>
    public Action? BeforeActing { get; set; }

    /// <summary>Presses Enter or Space for what the tutorial's hand points at, wherever these are not the battle's keys.</summary>
    public bool UsesKeys { get; set; }

    public bool IsBusy => pointer.IsBusy;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    private static int Step => Game.userData.curStepStories[(int)TutorialManager.STORIES.FIRSTSTORY];

    /// <summary>False when there is nothing to do.</summary>
    public bool Act()
    {
        Game.autoPlay.isAutoPlayBattle = Step is not (> 0 and <= Reloads);
        if (Gui.Screens.Open.Any(screen => screen.Layer == ScreenLayer.Tutorial))
        {
            BeforeActing?.Invoke();
        }

        if (LoadingManager.instance.IsHolding)
        {
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
        }
        else if (Gui.Existing<NPCGirl>() is { IsOpen: true })
        {
            pointer.Tap(Key.Enter);
        }
        else if (Gui.Existing<TutorialDarkNode>() is { IsOpen: true } overlay)
        {
            if (Step == Reloads)
            {
                pointer.Tap(Key.R);
            }
            else if (UsesKeys && TutorialManager.instance.CheckTutoOnMap())
            {
                pointer.Tap(Clock.Frame % 16 == 0 ? Key.Enter : Key.Space);
            }
            else
            {
                pointer.Click(new Vector2(overlay.Hole.X, overlay.Hole.Y));
            }
        }
        else if (Step == FiresAtWill && Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
        {
            pointer.Press(); // The automatic player would reload before he is shown how.
            pointer.Release();
        }
        else if (Gui.Existing<ControlResult>() is { idShow: > 0 } result)
        {
            result.Close();
        }
        else
        {
            return false;
        }

        return true;
    }
}
