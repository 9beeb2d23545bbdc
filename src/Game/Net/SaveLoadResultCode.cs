namespace SableFen.Game.Net;

/// <summary>How the upload or download of a cloud copy ended.</summary>
public static class SaveLoadResultCode
{
    public const int SUCCESS = 1;
    public const int EMPTY = -1;
    public const int EXCEPTION = -2;
    public const int FAILED = -3;
}
