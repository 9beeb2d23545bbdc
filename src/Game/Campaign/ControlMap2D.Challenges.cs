using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>The ways to the boss challenge and to the guns' challenges. The map has no door for either.</summary>
public sealed partial class ControlMap2D
{
    private const int TextNoConnection = 5230;

    /// <summary>Opens the boss challenge of the event that is on.</summary>
    public void OpenFrankensteinEvent()
    {
        if (!VSystem.instance.lazyEventController.current.IsAnnounced)
        {
            VSystem.Tell(VUtil.GetString(TextNoEvent));
        }
        else if (VSystem.instance.lazyEventController.isValidEventTimeAndDownloadDone())
        {
            GuiManager.instance.frankensteinEvent.ShowEvent();
        }
        else
        {
            VSystem.Tell(VUtil.GetString(TextEventNotReady));
        }
    }

    public void OpenChallenge() => Challenge();

    /// <summary>Challenges of the guns. Without a connection some of their pictures may be missing.</summary>
    public void Challenge()
    {
        VSystem game = VSystem.instance;
        if (!MayEnter)
        {
            return;
        }

        if (game.isNetworkAvailable || game.IsLoadAllGoldenSkins())
        {
            Open();
        }
        else
        {
            VSystem.Tell(VUtil.GetString(TextNoConnection), Open);
        }

        static void Open() => GuiManager.instance.Show(GuiManager.instance.guiChallengeEventController);
    }
}
