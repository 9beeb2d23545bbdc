using SableFen.Balance.Design;

namespace SableFen.Balance.Missions;

/// <summary>
/// How many come, and how close together: what makes a battle of the campaign hard. Its dead are frail and strike softly, so each
/// battle has a factor on its written waves.
/// </summary>
public static class Crowds
{
    /// <summary>Seconds between two who burst: time for one who is slow to deal with the next.</summary>
    private const double BurstSpacing = 3;

    /// <summary>Seconds between two who walk out of one lane without treading on each other.</summary>
    private const double WalkSpacing = 0.35;

    /// <summary>Seconds between two behind shields. Closer together they make a wall that nobody shoots through.</summary>
    private const double ShieldSpacing = 1.2;

    /// <summary>A wave of so many only opens the next one.</summary>
    private const int Few = 5;

    /// <summary>So many of a later wave climb out close by, while the others walk up.</summary>
    private const int Near = 2;

    /// <summary>
    /// So many stand about at once. Who is quick hardly notices, since the next come as soon as these fall; who is slow would be buried
    /// by more, and is not.
    /// </summary>
    private const int AtOnce = 6;

    /// <summary>What is taken off a crowd in which a goal is met too early.</summary>
    private const double Less = 0.01;

    /// <summary>
    /// A goal that counts kills stands in the mission's text, so no more may come than leave it open until the last but one has fallen.
    /// </summary>
    public static double Within(this double crowd, Mission mission) =>
        crowd > 1 && mission.Crowded(crowd).IsWonEarly ? (crowd - Less).Within(mission) : crowd;

    /// <summary>The same battle with more of them in less time. With 1 they come as written, but for those who burst.</summary>
    public static Mission Crowded(this Mission mission, double crowd) =>
        mission with
        {
            AtOnce = mission.Goal == Goal.Rescue ? mission.AtOnce : AtOnce, // Half of them are not after the player.
            Waves =
            [
                .. (crowd > 1 ? Grown(mission, crowd) : mission.Waves.Select(Wave.Read)).Select(wave => $"{BurstApart(wave)}"),
            ],
        };

    private static IEnumerable<Wave> Grown(Mission mission, double crowd)
    {
        var waves = mission.Waves.Select(Wave.Read);
        // Who must hold out for a time gets no rest from a stream that is over sooner.
        var haste = mission.Goal == Goal.Survive ? 1 : crowd * crowd;
        return (mission is { WalkBefore: [], Boss: null } ? Joined(waves) : waves).Select(
            (wave, place) => Grown(place == 0 ? wave : OpenedNearby(wave), crowd, haste)
        );
    }

    private static Wave BurstApart(Wave wave)
    {
        double free = 0;
        return wave with { Groups = [.. wave.Groups.Select(Apart)] };

        Group Apart(Group group)
        {
            if (!group.Bursts)
            {
                return group;
            }

            var late = group with { Start = Math.Max(group.Start, free), Spacing = Math.Max(group.Spacing, BurstSpacing) };
            free = late.Start + (late.Count * late.Spacing);
            return late;
        }
    }

    private static Wave Grown(Wave wave, double crowd, double haste)
    {
        // Who comes with a boss comes while the player deals with him.
        haste = wave.Groups.Any(group => Zombies.Find(group.Zombie).Kind.Boss) ? 1 : haste;
        double share = 0;
        List<Group> grown = [];
        foreach (var group in wave.Groups.Select(group => group with { Start = Math.Round(group.Start / haste, 2) }))
        {
            if (group.Bursts || group.StandsOut || group.Script.Length > 0)
            {
                grown.Add(group);
                continue;
            }

            share += group.Count * crowd;
            var count = Math.Max(1, (int)Math.Round(share));
            share -= count;
            var least = Zombies.Find(group.Zombie).Variant.Shield ? ShieldSpacing : WalkSpacing;
            var spacing = Math.Round(Math.Max(group.Spacing * group.Count / count / haste, least), 2);
            if (!group.Climbs)
            {
                grown.Add(group with { Count = count, Spacing = spacing });
                continue;
            }

            // A window lets out one at a time, so the others walk round the house.
            var climbing = Zombies.Find(group.Zombie).Kind.Entries.Contains(group.Street) ? Math.Min(count, group.Count) : count;
            grown.Add(group with { Count = climbing, Spacing = Math.Max(spacing, Group.ClimbSpacing) });
            if (count > climbing)
            {
                grown.Add(group with { Count = count - climbing, Entry = group.Street, Spacing = spacing });
            }
        }

        return wave with
        {
            Groups = [.. grown],
        };
    }

    /// <summary>Nobody waits for a handful to fall: what comes after them sets off meanwhile, but for those whom an alarm announces.</summary>
    private static IEnumerable<Wave> Joined(IEnumerable<Wave> waves)
    {
        Wave? open = null;
        foreach (var wave in waves)
        {
            if (open is not null && wave.Alarm)
            {
                yield return open;
                open = null;
            }

            var delay = open?.Groups.Max(group => group.Start + (group.Count * group.Spacing)) ?? 0;
            var whole = open is null
                ? wave
                : wave with
                {
                    Groups =
                    [
                        .. open.Groups,
                        .. wave.Groups.Select(group => group with { Start = Math.Round(group.Start + delay, 2) }),
                    ],
                };
            open = whole.Count <= Few ? whole : null;
            if (open is null)
            {
                yield return whole;
            }
        }

        if (open is not null)
        {
            yield return open;
        }
    }

    /// <summary>The first of each group leave the nearest house on their side, so that nobody looks down an empty street.</summary>
    private static Wave OpenedNearby(Wave wave) => wave with { Groups = [.. wave.Groups.SelectMany(OpenedNearby)] };

    private static Group[] OpenedNearby(Group group) =>
        !group.CanClimb || group.Climbs || group.Script.Length > 0 || group.Count <= Near
            ? [group]
            :
            [
                group with
                {
                    Count = Near,
                    Entry = group.Door,
                    Spacing = Group.ClimbSpacing,
                },
                group with
                {
                    Count = group.Count - Near,
                },
            ];
}
