/*
 * Ties EventNotiPopup_Obsolete to GuiController and adds no behaviour of its own.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Notices;

public sealed class EventNotyPopupController_Obsolete : GuiController<EventNotiPopup_Obsolete>;
