using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

// Services that this version neither starts nor calls.

/// <summary>An offer wall.</summary>
public sealed class FyberManager : SingletonMono<FyberManager>;

/// <summary>A payment service.</summary>
public sealed class NIAPayment : SingletonMono<NIAPayment>;

/// <summary>The answer of <see cref="NIAPayment"/>.</summary>
public sealed class NIAPResult(string requestType, string resultType, string result, string extraValue)
{
    public string getRequestType() => requestType;

    public string getResultType() => resultType;

    public string getResult() => result;

    public string getExtraValue() => extraValue;
}

/// <summary>Two push services.</summary>
public sealed class OneSignalController : Component;

public sealed class PushNotification : Component;

/// <summary>An ad network.</summary>
public sealed class PubCenterAdManager : Component;

/// <summary>The cloud services' native helpers.</summary>
public static class FirebaseNativeUtility;

/// <summary>A time, and a distance from it.</summary>
public readonly record struct BaseTimeVsDelta(long baseTime, long deltaTime);
