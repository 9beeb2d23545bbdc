/*
 * Starts the attribution service once with two listeners: this object, which raises an event for
 * links that open the app, and an AppsFlyerTrackerCallbacks, which logs them and stores their
 * data.
 */
namespace SableFen.Game.Services;

/// <summary>Starts the attribution service, and is the only way by which events reach it.</summary>
public sealed class AppsFlyerManager : IAttributionListener
{
    public event Action<string>? AppOpenAttributionHandler;

    public IAttribution Service { get; set; } = new LocalAttribution();

    public bool isInited { get; private set; }

    public void Init()
    {
        if (!isInited)
        {
            Service.Start(this, new AppsFlyerTrackerCallbacks());
            // Set only after Start returns, so a Start that throws leaves the next Init free to
            // try again.
            isInited = true;
        }
    }

    public string GetAppsFlyerId() => Service.DeviceId;

    public void trackRichEvent(string eventName, (string Name, string Value)[] eventValues) =>
        Service.Send(eventName, eventValues);

    /// <summary>
    /// A link that arrives before anyone has subscribed is not kept for later by this listener.
    /// </summary>
    public void onAppOpenAttribution(string attributionData) => AppOpenAttributionHandler?.Invoke(attributionData);

    public void onConversionDataSuccess(string conversionData) { }

    public void onConversionDataFail(string reason) { }

    public void onAppOpenAttributionFailure(string reason) { }
}
