namespace SableFen.Game.Services;

/// <summary>The attribution service: it counts events by the campaign that brought the player, and hands links into the game.</summary>
public interface IAttribution
{
    /// <summary>What the service calls this device.</summary>
    string DeviceId { get; }

    void Start(params IAttributionListener[] listeners);

    void Send(string eventName, (string Name, string Value)[] values);

    /// <summary>Answers on a later frame with the id, whether tracking is allowed, and an error text.</summary>
    void RequestAdvertisingId(Action<string, bool, string> answer);
}

/// <summary>What the attribution service tells the game. Data is JSON.</summary>
public interface IAttributionListener
{
    void onConversionDataSuccess(string conversionData);

    void onConversionDataFail(string reason);

    void onAppOpenAttribution(string attributionData);

    void onAppOpenAttributionFailure(string reason);
}
