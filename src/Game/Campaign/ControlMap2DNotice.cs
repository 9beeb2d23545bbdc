using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Campaign;

/// <summary>The badge of a map button: a count of pending things, or a word. Hidden without either.</summary>
public sealed class ControlMap2DNotice : Component
{
    private const float Height = 20f;

    private Sprite plate = null!;
    private Label label = null!;

    public Func<string> Text { get; set; } = () => "";

    /// <summary>Refreshes the badge.</summary>
    public void DetectNotificationShow()
    {
        label.Text = Text();
        plate.Object.Active = label.Text != "";
        float width = MathF.Max(24f, label.TextWidth + 12f);
        Area room = Object.Room();
        plate.Rect = Area.Edges(room.Right + 6f - width, room.Top + 10f, room.Right + 6f, room.Top + 10f - Height);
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
        DetectNotificationShow();
    }
}
