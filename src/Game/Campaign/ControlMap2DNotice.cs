/*
 * Keeps a small badge at the upper right corner of a map button. The owner supplies Text, and
 * DetectNotificationShow calls it, hides the plate when the result is empty and otherwise fits it
 * to the words. Created builds the plate and label that the rest relies on; Enabled subscribes to
 * the game's signals and refreshes once.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Campaign;

/// <summary>The badge of a map button: a count of pending things, or a word. Hidden without either.</summary>
public sealed class ControlMap2DNotice : Component
{
    private const float Height = 20f;

    /// <summary>How far it stands out over the button's right and upper edge.</summary>
    private static readonly Vector2 overhang = new(6f, 10f);

    private Sprite plate = null!;
    private Label label = null!;

    /// <summary>
    /// Setting this does not redraw the badge; the new text appears with the next
    /// DetectNotificationShow.
    /// </summary>
    public Func<string> Text { get; set; } = () => "";

    /// <summary>By how much the button and the badge are larger than the button alone.</summary>
    public Vector2 Overhang => IsActiveAndEnabled && plate.Object.Active ? overhang : Vector2.Zero;

    /// <summary>Refreshes the badge.</summary>
    public void DetectNotificationShow()
    {
        label.Text = Text();
        // Only the plate is switched off, so the component stays enabled and can show the badge
        // again at the next signal.
        plate.Object.Active = label.Text != "";
        // Text 8 wide would give 20 and is raised to 24; text 30 wide gives 42.
        float width = MathF.Max(24f, label.TextWidth + 12f);
        Area room = Object.Room();
        (float right, float top) = (room.Right + overhang.X, room.Top + overhang.Y);
        // The right edge is fixed and longer text grows to the left. With the room's right at 50
        // and width 24, the badge reaches from 32 to 56.
        plate.Rect = Area.Edges(right - width, top, right, top - Height);
    }

    protected override void Created()
    {
        plate = Object.AddPlate("Badge", "well", Area.Whole(100f, Height));
        plate.Object.AddFill("Ground", plate.LocalRect.Inset(2f), Palette.Signal);
        label = plate.Object.AddLabel("Count", "", TypeScale.Caption, plate.LocalRect, Palette.Ink, TextAlign.Centre);
        label.Fit = TextFit.Free;
    }

    protected override void Enabled()
    {
        VSystem game = VSystem.instance;
        Listen(game, nameof(game.DoneToLoadGameData), DetectNotificationShow);
        Listen(game, nameof(game.QuestComplete), DetectNotificationShow);
        Listen(game, nameof(game.UnlockDailyQuest), DetectNotificationShow);
        Listen(game, nameof(game.ResetDailyQuest), DetectNotificationShow);
        Listen(game, nameof(game.AchievementComplete), DetectNotificationShow);
        Listen(game, nameof(game.GunUpgradesArrived), DetectNotificationShow);
        Listen(game, nameof(game.idGunSaleChange), DetectNotificationShow);
        Listen(game, nameof(game.idBoostSaleChange), DetectNotificationShow);
        Listen(game, nameof(game.CheckPromoNotification), DetectNotificationShow);
        Listen(game, nameof(game.InventoryBoostItemChange), DetectNotificationShow);
        Listen(game, nameof(game.LazyEventTokensChange), DetectNotificationShow);
        // Catches up with whatever changed before the listeners were in place.
        DetectNotificationShow();
    }
}
