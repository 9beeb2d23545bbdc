using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>Listens to push messages while the game is in front, and keeps the last bonus that one announced.</summary>
public sealed class FirebaseMessageController
{
    public IPushMessages Service { get; set; } = new LocalPushMessages();

    public bool isInit { get; private set; }

    public string bonusRawData { get; private set; } = "";

    public string bonusTitle { get; private set; } = "";

    public void InitFibaseMessage()
    {
        isInit = true;
        OnApplicationPause(false);
        Service.RequestToken();
    }

    public void OnApplicationPause(bool pauseStatus)
    {
        Service.TokenReceived -= OnTokenReceived;
        Service.MessageReceived -= OnMessageReceived;
        if (isInit && !pauseStatus)
        {
            Service.TokenReceived += OnTokenReceived;
            Service.MessageReceived += OnMessageReceived;
        }
    }

    /// <summary>No server of ours addresses single devices, so the token is not kept.</summary>
    private static void OnTokenReceived(string token) { }

    private void OnMessageReceived(IReadOnlyList<(string Key, string Value)> data)
    {
        foreach ((string key, string value) in data)
        {
            bonusRawData = key.Contains("bonus", StringComparison.Ordinal) ? value : bonusRawData;
            bonusTitle = key.Contains("title", StringComparison.Ordinal) ? value : bonusTitle;
            CDebug.Log($"[Firebase] Key : >{key}< => >{value}<");
        }
    }
}
