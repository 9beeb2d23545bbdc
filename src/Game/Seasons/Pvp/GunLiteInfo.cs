namespace SableFen.Game.Seasons.Pvp;

/// <summary>A gun by its picture name, with one level for all its parts.</summary>
public sealed record GunLiteInfo(string picName, int level);
