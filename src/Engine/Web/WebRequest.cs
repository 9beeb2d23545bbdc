using System.Text;

namespace SableFen.Engine;

/// <summary>
/// One HTTP request, or the reading of a file address. It proceeds on other threads; what it shows changes only at the
/// start of a frame. It has no time-out of its own: callers count in their own clocks and dispose of it.
/// </summary>
public sealed class WebRequest : IDisposable
{
    private readonly WebTransfer transfer;
    private int arrived;
    private double heard = Clock.AwakeTime;

    private WebRequest(string url, byte[]? body, IReadOnlyDictionary<string, string>? headers)
    {
        transfer = new WebTransfer(url, body, headers, Web.IsReachable);
        Web.Watch(this);
    }

    /// <summary>Ended, well or badly.</summary>
    public bool IsDone { get; private set; }

    /// <summary>A transport error, an error status, or a body shorter than announced; none while all is well.</summary>
    public string? Error { get; private set; }

    /// <summary>The share of the announced bytes that has arrived, 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Seconds awake since the last byte of the reply's body, or since it was asked for.</summary>
    public double Silence => Clock.AwakeTime - heard;

    /// <summary>The reply's body; empty until it is whole, and after an error.</summary>
    public byte[] Bytes { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    internal bool IsInFlight => !IsDone && !transfer.Outcome.IsCompleted;

    public static WebRequest Get(string url) => new(url, null, null);

    public static WebRequest Post(string url, byte[] body, IReadOnlyDictionary<string, string>? headers = null) =>
        new(url, body, headers);

    /// <summary>Abandons a request that is under way; a late reply is dropped.</summary>
    public void Dispose()
    {
        if (!IsDone)
        {
            Web.Abandoned += IsInFlight ? 1 : 0;
            IsDone = true;
            Error = "The request was abandoned";
            transfer.Dispose();
        }
    }

    /// <summary>Takes over what the transfer has come to. True when there is no more to wait for.</summary>
    internal bool Poll()
    {
        if (IsDone)
        {
            return true;
        }

        Progress = transfer.Progress;
        if (transfer.Arrived != arrived)
        {
            (arrived, heard) = (transfer.Arrived, Clock.AwakeTime);
        }

        if (transfer.Outcome.IsCompleted)
        {
            (Bytes, Error) = transfer.Outcome.Result;
            IsDone = true;
            Progress = Error == null ? 1f : Progress;
            transfer.Dispose();
        }

        return IsDone;
    }
}
