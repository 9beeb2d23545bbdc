using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>A soft pause: the music and the revive offer's countdown stop, the clock does not. No control opens it in this version.</summary>
public sealed partial class VSystem
{
    /// <summary>The paused box is showing.</summary>
    public bool isSoftPauseGame { get; private set; }

    public void ShowGamePausedBox()
    {
        isSoftPauseGame = true;
        SoundManager.instance.PauseSoundBack();
        VMessageBox.instance.Show(
            VMessageType.Information,
            VUtil.GetString(TitleNotice),
            UiScreen.Say("Game paused"),
            HideGamePausedBox,
            HideGamePausedBox
        );
    }

    /// <summary>By its button, and after an interstitial. Any other message box stays.</summary>
    public void HideGamePausedBox()
    {
        if (!isSoftPauseGame)
        {
            return;
        }

        isSoftPauseGame = false;
        VMessageBox.instance.Hide();
        SoundManager.instance.SetEnableSoundBG();
    }
}
