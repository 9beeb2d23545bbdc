using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>A finished partner quest, as the result screen shows it.</summary>
public sealed record CRQuestDataLite(string gameName, string gameIconUrl, string callbackUrl)
{
    public Texture? tex2DIconGame { get; private set; }

    /// <summary>The address came from outside: only a web page is opened.</summary>
    public void OpenCallbackUrl() => Core.VSystem.instance.OpenWebPage(callbackUrl);

    public IEnumerator<Wait> DownloadOrLoadGameIcon(Action<bool, Texture?> callback)
    {
        if (tex2DIconGame == null)
        {
            using var request = WebRequest.Get(gameIconUrl);
            yield return Wait.Until(() => request.IsDone);
            tex2DIconGame = request.Error == null ? Picture.Decode(request.Bytes) : null;
        }

        callback(tex2DIconGame != null, tex2DIconGame);
    }
}
