/*
 * Gives access to the shot popup's overlay and, at each showing, has it recentre and restart its
 * timers.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

public sealed class ShotPopupController() : OverlayController<ShotPopup>("ShotPopup")
{
    public ShotPopup? shotPopup => Part;

    protected override void Show(params object[] parameters) => Part?.ShowMe();
}
