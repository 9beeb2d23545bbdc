using SableFen.Game.Battle.Player;

namespace SableFen.Game.Core;

public static partial class VUtil
{
    /// <summary>Puts a hit in its place on the way. Among hits at one distance the later comes later.</summary>
    public static void AddBulletHit(BulletHit hit, List<BulletHit> list)
    {
        int place = list.Count;
        while (place > 0 && list[place - 1].distance > hit.distance)
        {
            place--;
        }

        list.Insert(place, hit);
    }
}
