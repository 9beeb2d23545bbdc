/*
 * Opens EventNotiPopup with parameters[0], which must be a SpecialPopupSignal; without a Part
 * nothing happens.
 */
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Notices;

/// <summary>Parameter: the server's signal.</summary>
public sealed class EventNotyPopupController : GuiController<EventNotiPopup>
{
    protected override void Show(params object[] parameters) => Part?.Show((SpecialPopupSignal)parameters[0]);
}
