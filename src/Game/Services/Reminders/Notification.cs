/*
 * Describes the content of one reminder: LocalNotificationManager builds it and hands it to
 * INotifications, with the id and the delay passed beside it as separate arguments.
 */
using SableFen.Engine;

namespace SableFen.Game.Services;

public enum NotificationStyle
{
    BIG_TEXT,
    BIG_PICTURE,
    INBOX,
}

/// <summary>What the platform shows for a reminder.</summary>
public sealed record Notification(string SmallResource, string ContentTitle, string ContentText, NotificationStyle Style)
{
    public Texture? LargeIcon { get; init; }

    /// <summary>
    /// PrepareNotification sets it for BIG_PICTURE only and leaves it null for other styles.
    /// </summary>
    public Texture? BigPicture { get; init; }

    public string ContentInfo { get; init; } = "";

    public bool HasSound { get; init; }

    public long When { get; init; }

    /// <summary>Milliseconds, off and on in turn.</summary>
    public IReadOnlyList<int> Vibrate { get; init; } = [];

    public (int Argb, int OnMs, int OffMs) Lights { get; init; }

    public bool IsSticky { get; init; }
}
