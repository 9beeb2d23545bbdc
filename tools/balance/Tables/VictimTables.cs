using SableFen.Balance.Design;
using SableFen.Balance.Missions;

namespace SableFen.Balance.Tables;

/// <summary>The people to protect, and where each rescue has its own: half left before the post, facing it.</summary>
public static class VictimTables
{
    private const float Distance = 7,
        Bearing = -24;

    /// <summary>In later districts more get through to her, and each strikes harder.</summary>
    private const double HealthPerDistrict = 1.5;

    private static IEnumerable<(int District, Mission Mission)> Rescues =>
        from chapter in Campaign.Chapters
        from entry in chapter.All
        where entry.Mission.Goal == Goal.Rescue
        select (chapter.District, entry.Mission);

    public static int PlaceId(Mission mission) => Rescues.TakeWhile(rescue => rescue.Mission.Text != mission.Text).Count() + 1;

    public static TableText[] Build()
    {
        var people = new TableText(Schemas.Victims);
        foreach (var person in Enum.GetValues<Person>())
        {
            people.Add((int)person + 1, $"{person}", 100, 1.0, $"Prefab/Victim/{person}", TextIds.Person(person));
        }

        var places = new TableText(Schemas.VictimPlaces);
        foreach (var (district, mission) in Rescues)
        {
            var post = Scenes.PostsOf(Places.Get(mission.Place).Scene)[mission.StandPoint - 1];
            var at = post.At(Distance, Bearing);
            var health = places.Rows == 0 ? 1.0 : 1 + (HealthPerDistrict * district);
            places.Add(PlaceId(mission), (int)mission.Person + 1, (int)post.Facing(Bearing), at.X, 0.0, at.Y, health);
        }

        return [people, places];
    }
}
