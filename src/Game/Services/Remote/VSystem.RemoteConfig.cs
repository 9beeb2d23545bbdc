using SableFen.Engine;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>The remote configuration's way into the game: services ready, a pause, fetch, activate, apply.</summary>
public sealed partial class VSystem
{
    /// <summary>Seconds that are left to the rest of the start-up.</summary>
    private const float RemoteConfigDelay = 5f;

    private static readonly TimeSpan remoteConfigAge = TimeSpan.FromHours(12);

    /// <summary>Remote keys for the developers' panel, one a line.</summary>
    public string AllCampaignName = "";

    private bool _isRCApply;

    public FirebaseABTestMng firebaseABTestManager { get; } = new();

    /// <summary>The remote values in force, one a line, for the developers' panel.</summary>
    public static string hellow => string.Join('\n', RemoteConfig.Keys.Select(key => $"{key}: {RemoteConfig.GetValue(key)}"));

    private static IRemoteConfig RemoteConfig => FirebaseManager.Instance.RemoteConfig;

    /// <param name="isImmediately">Passes over what an earlier fetch has left.</param>
    public void RequestFetchAndApplyRemoteConfig(bool isImmediately = false)
    {
        FirebaseABTestMng.InitDefaultValues();
        RemoteConfig.Fetch(isImmediately ? TimeSpan.Zero : remoteConfigAge, FetchStartGameCompleted);
    }

    public void SetUserPropertiesFirebase() => trackingManager.LogFirebase_SetAllProperties();

    private void InitFirebaseDone()
    {
        SetUserPropertiesFirebase();
        FirebaseManager.Instance.StartRoutine(DelayJobAsync(RemoteConfigDelay, () => RequestFetchAndApplyRemoteConfig()));
        firebaseMsgController.InitFibaseMessage();
    }

    /// <summary>By the wall clock: a paused game does not hold it up.</summary>
    private static IEnumerator<Wait> DelayJobAsync(float delay, Action action)
    {
        yield return Wait.RealSeconds(delay);
        action();
    }

    private void FetchStartGameCompleted()
    {
        if (this.Exists() && RemoteConfig.LastFetchSucceeded)
        {
            RemoteConfig.Activate(ApplyStartGameRemoteConfig);
        }
    }

    private void ApplyStartGameRemoteConfig()
    {
        if (!this.Exists())
        {
            return;
        }

        firebaseABTestManager.ApplyFetchValue();
        if (!_isRCApply)
        {
            _isRCApply = true;
            if (adsController.IsInit())
            {
                adsController.FetchRemoteConfigAdSegments(); // The player entered the game before the values came.
            }

            Init_Ads();
        }
    }
}
