/*
 * Ties the ControlTimingGift screen to the shared controller base, adding nothing.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

public sealed class TimingGiftController : GuiController<ControlTimingGift>;
