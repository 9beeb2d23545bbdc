/*
 * Holds back work that needs the cloud services until one asynchronous check has answered. Created
 * starts the check through Init, and OnChecked turns an Available answer into IsReady and the
 * InitDone event. Callers use OnInitDone, which serves them whether they come before or after that
 * moment. The crash-report methods pass the player's id, loading step and game states on to
 * Service.
 */
using System.Diagnostics.CodeAnalysis;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>Checks once that the cloud services can run and tells those who wait for them. A restart in place makes a new one.</summary>
[SuppressMessage("Performance", "CA1822", Justification = "The dormant reports are reached through the instance.")]
public sealed class FirebaseManager : SingletonMono<FirebaseManager>
{
    public event Action? InitDone;

    public static FirebaseManager Instance => instance;

    public ICloudServices Service { get; set; } = new LocalCloudServices();

    public IRemoteConfig RemoteConfig { get; set; } = LocalRemoteConfig.OfPlayer;

    public bool IsReady { get; private set; }

    public void Init()
    {
        // A second call before the answer asks again; OnChecked lets only the first good answer
        // count.
        if (!IsReady)
        {
            Service.CheckAndFixDependencies(OnChecked);
        }
    }

    /// <summary>At once when the services are ready; never when their check fails.</summary>
    public void OnInitDone(Action action)
    {
        // InitDone is raised a single time, so an action added after that would never run; hence
        // the direct call.
        if (IsReady)
        {
            action();
        }
        else
        {
            InitDone += action;
        }
    }

    public void SetCrashlyticCustomKey(string k, string v)
    {
        if (!VSystem.s_isRestartSession)
        {
            Service.SetCrashKey(k, v);
        }
    }

    public void InitCrashlyticProperties() => Service.SetCrashUserId(VSystem.instance.GetUserId());

    public void SetLoadingStep(int step)
    {
        if (IsReady)
        {
            SetCrashlyticCustomKey("loadingStep", $"{step}");
        }
    }

    public void LogStateChanged(GameState gameOldState, GameState gameCurState)
    {
        if (IsReady)
        {
            SetCrashlyticCustomKey("gameCurState", $"{gameCurState}");
            SetCrashlyticCustomKey("gameOldState", $"{gameOldState}");
        }
    }

    // Retired reports.
    public void LogEventLogin() { }

    public void LogSceneLoaded(string scene) { }

    protected override void Created()
    {
        Object.Root.SurvivesScenes = true;
        Init();
    }

    private void OnChecked(DependencyStatus status)
    {
        // The answer comes on a later frame, when this object may already be gone, so the success
        // branch also tests Exists.
        if (status != DependencyStatus.Available)
        {
            Log.Error($"Could not resolve all Firebase dependencies: {status}");
        }
        else if (!IsReady && this.Exists())
        {
            // Set before the event, so that a handler which itself calls OnInitDone gets its
            // action run at once.
            IsReady = true;
            InitDone?.Invoke();
        }
    }
}
