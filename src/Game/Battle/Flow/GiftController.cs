using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

public sealed class GiftController : GuiController
{
    public Gift? gift;

    public override SceneObject Init()
    {
        SceneObject screen = base.Init();
        gift = screen.Get<Gift>();
        return screen;
    }
}
