using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>The push service. It calls on the game's thread.</summary>
public interface IPushMessages
{
    event Action<string>? TokenReceived;

    /// <summary>With the message's data pairs, in their order.</summary>
    event Action<IReadOnlyList<(string Key, string Value)>>? MessageReceived;

    void RequestToken();
}

/// <summary>Nobody sends a desktop any. Tests deliver their own.</summary>
public sealed class LocalPushMessages : IPushMessages
{
    public event Action<string>? TokenReceived;

    public event Action<IReadOnlyList<(string Key, string Value)>>? MessageReceived;

    public void RequestToken() => Run.Current.Post(() => TokenReceived?.Invoke("local"));

    /// <param name="data">As "key=value;key=value".</param>
    public void Deliver(string data) =>
        Run.Current.Post(() =>
            MessageReceived?.Invoke([
                .. data.Split(';')
                    .Select(pair => pair.Split('=', 2))
                    .Where(pair => pair.Length == 2)
                    .Select(pair => (pair[0], pair[1])),
            ])
        );
}
