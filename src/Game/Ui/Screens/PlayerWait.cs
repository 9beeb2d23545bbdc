using SableFen.Game.Campaign;

namespace SableFen.Game.Ui;

/// <summary>
/// The player has asked for something that a download or a server must bring first. It may open only while he still waits for
/// it: on the screen where he asked, with nothing over it, and unless he has clicked anything since.
/// <see cref="ScreenStack.BeginWait"/> makes it.
/// </summary>
public sealed class PlayerWait(ScreenStack screens, GameScreen? place)
{
    public bool IsOn => IsAwaited && screens.Front == place;

    /// <summary>A popup has come by itself meanwhile. He waits on behind it.</summary>
    public bool IsBehindPopup => IsAwaited && screens.Front is { } front && PopupController.Instance.HasOpened(front);

    private bool IsAwaited => screens.Awaited == this && StartBattleNotification.CanLaunch;
}
