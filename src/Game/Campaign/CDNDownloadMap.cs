namespace SableFen.Game.Campaign;

/// <summary>The kinds of battles whose scenes are downloaded on the mission panel.</summary>
public enum CDNDownloadMap
{
    NONE,
    ENDLESS,
    SNIPER,
}
