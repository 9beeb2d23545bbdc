namespace SableFen.Game.Seasons.Pvp;

/// <summary>A piece of gear at a level.</summary>
public sealed record PvPGearInfo(int gearId, int gearLv)
{
    public int GetGearPoint() => GearManager.Instance.GetGearPoint(gearId, gearLv);
}
