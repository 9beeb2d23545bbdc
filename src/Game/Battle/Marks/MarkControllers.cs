/*
 * Ties marks of the battle to controllers that hold them as a nullable Part. The typed properties
 * pass that Part on, so callers must expect null, while the Show overrides then do nothing.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

public sealed class RadaController : GuiController<Rada>
{
    public Rada? rada => Part;
}

public sealed class ComboController : GuiController<Combo>
{
    public Combo? combo => Part;
}

public sealed class ShotPopupController : GuiController<ShotPopup>
{
    public ShotPopup? shotPopup => Part;

    public override void Show(params object[] parameters) => Part?.ShowMe();
}

public sealed class PlayerBehitController : GuiController<PlayerBehit>
{
    public PlayerBehit? playerBehit => Part;

    public override void Show(params object[] parameters) => Part?.ShowMe();
}
