using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>Keeps one ad of its kind loaded. Failed loads are tried again with exponential back-off.</summary>
public abstract class AdUnit(MediationManager manager) : IAdListener
{
    /// <summary>The longest wait is two to this power, in seconds.</summary>
    private const int LongestRetry = 6;

    private string _unitId = "";
    private int retryAttempt;
    private Routine? retry;

    protected static AdsController Controller => VSystem.instance.adsController;

    /// <summary>The log line of a failed load.</summary>
    protected abstract string LoadFailure(string message, int code);

    public void Init(string unitId) => _unitId = unitId;

    public bool IsAdAvailable() => manager.Sdk.IsReady(_unitId);

    public void Fetch() => manager.Sdk.Load(_unitId, this);

    public bool Show(string placement)
    {
        if (!IsAdAvailable())
        {
            return false;
        }

        manager.Sdk.Show(_unitId, Showing(placement), this);
        return true;
    }

    public void OnLoaded() => retryAttempt = 0;

    public void OnLoadFailed(string message, int code)
    {
        Log.Info(LoadFailure(message, code));
        retryAttempt++;
        retry?.Stop(); // Others fetch too: keep one chain of retries.
        retry = manager.StartRoutine(VUtil.Delay(1 << Math.Min(LongestRetry, retryAttempt), Fetch));
    }

    public virtual void OnDisplayed() { }

    public virtual void OnDisplayFailed()
    {
        Controller.OnDisplayFailed();
        Fetch();
    }

    public virtual void OnRewardReceived() { }

    public void OnHidden()
    {
        Fetch();
        Closed();
    }

    /// <summary>An ad is about to show. Returns the placement that the network is told.</summary>
    protected abstract string? Showing(string placement);

    protected abstract void Closed();
}
