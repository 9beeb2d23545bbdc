using System.Diagnostics.CodeAnalysis;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>The social network's session, which never begins in this version, and the friends ticked for an invitation.</summary>
[SuppressMessage("Performance", "CA1822", Justification = "These are questions to a session, though there is none.")]
public sealed class FacebookManager
{
    /// <summary>Social ids of the ticked friends, and the names of their rows.</summary>
    public List<string> listToInvite = [],
        listNameToInvite = [];

    private bool isInit;

    public event Action? fBInitCompleteCallback;

    /// <summary>The callback replaces all earlier ones. No request is sent.</summary>
    public void CallFBInit(Action onCompleteCallback)
    {
        fBInitCompleteCallback = onCompleteCallback;
        CDebug.Log("CallFBInit-----");
    }

    public void OnInitComplete()
    {
        isInit = true;
        fBInitCompleteCallback?.Invoke();
    }

    public void OnHideUnity(bool isGameShown) => CDebug.Log($"Is game showing? {isGameShown}");

    public bool IsInit() => isInit;

    public bool IsLoggedIn() => false;

    public string GetFacebookAppID() => "";

    public void CallFBLogout() { }

    public void GetFriendList() { }
}
