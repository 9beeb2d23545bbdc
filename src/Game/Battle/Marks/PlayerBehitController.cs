using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

public sealed class PlayerBehitController : GuiController<PlayerBehit>
{
    public PlayerBehit? playerBehit => Part;

    public override void Show(params object[] parameters) => Part?.ShowMe();
}
