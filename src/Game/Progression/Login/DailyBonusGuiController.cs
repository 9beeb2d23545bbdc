using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Progression.Login;

/// <summary>Its one parameter says whether the player asks for it.</summary>
public sealed class DailyBonusGuiController : GuiController<DailyBonusGui>
{
    protected override void Show(params object[] parameters)
    {
        if (parameters is [true])
        {
            Part!.ShowAsked();
        }
        else
        {
            Part!.ShowMe();
            VSystem.instance.ProcessGetGoldFacebook();
        }
    }
}
