/*
 * Shows the single picture that ServerConfigManager holds, with the time left beneath it. No
 * signal is passed in: Refresh and Step read the server's singleton directly, and Step closes the
 * screen when the time falls below zero. The skip box mirrors userData.skipEventPopupToday, which
 * Refresh loads and Closed writes back and saves.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Notices;

/// <summary>The server's older notice: a single picture and its time. One a day is enough for who says so.</summary>
[Template("Prefab/UI/Event/EventNotiPopup_Obsolete")]
public sealed class EventNotiPopup_Obsolete : GameScreen
{
    private const int TextTimeLeft = 5385;

    private Picture banner = null!;
    private Label timeLeft = null!;
    private Toggle skip = null!;
    private OncePerSecond countdown;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static ServerConfigManager Server => ServerConfigManager.instance;

    public override void Refresh()
    {
        banner.Texture = Server.popupImage;
        // Starts from the saved choice, because Closed writes the box back whatever its state.
        skip.Set(VSystem.instance.userData.skipEventPopupToday);
        ShowTime();
    }

    protected override void Build()
    {
        Object.AddCover("Cover");
        SceneObject frame = Object.AddPlate("Frame", "panel", Object.Room().Centre(760f, 500f)).Object;
        Area room = frame.Room().Inset(Metrics.Gap);
        // The lowest 64 units stay free for the foot, which is 52 high, so 12 remain between them.
        frame.AddPlate("Ground", "well", room.WithoutBottom(64f));
        banner = frame.AddPicture("Banner", room.WithoutBottom(64f).Inset(2f));
        Area foot = room.BottomPart(52f);
        skip = SkipBox.Add(frame, foot.LeftPart(430f));
        timeLeft = frame.AddLabel("TimeLeft", "", TypeScale.Strong, foot.RightPart(280f), Palette.Signal, TextAlign.Right);
        frame
            .AddButton(
                "BtnClose",
                "",
                room.Inset(Metrics.Small).TopPart(Metrics.TouchSize).RightPart(Metrics.TouchSize),
                Close,
                symbol: "close"
            )
            .Object.Add<ContinueKey>();
    }

    protected override void Step()
    {
        if (countdown.IsDue(Server.GetRemainTicksOfCurrentSpecialPopup()))
        {
            ShowTime();
        }

        // Checked on every step, apart from the countdown that paces the text.
        if (Server.GetRemainTicksOfCurrentSpecialPopup() < 0)
        {
            Close();
        }
    }

    protected override void Closed()
    {
        // An unchecked box is stored as well, so a player can take back an earlier skip.
        VSystem.instance.userData.skipEventPopupToday = skip.IsChecked;
        VSystem.instance.SaveChange();
    }

    private void ShowTime() =>
        timeLeft.Text =
            $"{VUtil.GetString(TextTimeLeft)}  {VUtil.TimeToStringFull(Math.Max(0, Server.GetRemainTicksOfCurrentSpecialPopup()))}";
}
