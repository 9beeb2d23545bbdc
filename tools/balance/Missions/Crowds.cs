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

    /// <summary>
    /// A wave has at least so large a share of all who have come with it: so a battle builds up, and the last wave is as large as its alarm
    /// says.
    /// </summary>
    private const double LeastShare = 0.5;

    /// <summary>Share of all who come first, at least: before each later wave the street is empty until the last body has gone.</summary>
    private const double FirstShare = 0.15;

    /// <summary>So many of a later wave climb out close by, while the others walk up.</summary>
    private const int Near = 2;

    /// <summary>
    /// So many stand about at once before the last wave. Who is quick hardly notices, since the next come as soon as these fall; who is
    /// slow would be buried by more.
    /// </summary>
    private const int AtOnce = 6;

    /// <summary>With more pressure than that, as many stand about as in the last wave.</summary>
    private const double Common = 0.25;

    /// <summary>Everybody who runs at the end falls at a short burst.</summary>
    private const string Runner = "drifter.runner";

    /// <summary>
    /// So many of a battle's last would come running at a pressure of 1: eight do where it is easy, and where it is hard more than a
    /// magazine is enough for, so that the player reloads among them.
    /// </summary>
    private const double RushingAtFullPressure = 60;
    private const int FewestRushing = 4,
        MostRushing = 22;

    /// <summary>Seconds between two of them on one side.</summary>
    private const double RushSpacing = 0.35;

    /// <summary>Seconds for each of the others: then hardly any of them stand when the last set off.</summary>
    private const double SecondsAKill = 0.35;

    /// <summary>Metres that most come.</summary>
    private const double Street = 20;

    /// <summary>Pressure of a mission that lets the player breathe.</summary>
    private const double Breather = 0.1;

    /// <summary>Steps in which a crowd gets as large as a goal needs it.</summary>
    private const double Step = 0.01;

    /// <summary>
    /// A goal that counts kills stands in the mission's text, so as many must come as it asks for, and no more than leave it open until the
    /// last but one has fallen.
    /// </summary>
    public static double Within(this double crowd, Mission mission)
    {
        crowd = Math.Round(crowd, 2);
        while (crowd > 1 && mission.Crowded(crowd).IsWonEarly)
        {
            crowd -= Step;
        }

        while (!mission.Crowded(crowd).CanBeWon)
        {
            crowd += Step;
        }

        return crowd;
    }

    /// <summary>The same battle with more of them in less time. With 1 they come as written, but for the end and for those who burst.</summary>
    public static Mission Crowded(this Mission mission, double crowd, MissionKind kind = MissionKind.Main)
    {
        Wave[] waves = [.. mission.Waves.Select(Wave.Read)];
        if (crowd > 1)
        {
            // Who must hold out for a time gets no rest from a stream that is over sooner.
            var haste = mission.Goal == Goal.Survive ? 1 : crowd * crowd;
            waves = mission is { WalkBefore: [], Boss: null } ? Joined(waves) : waves;
            waves = [.. waves.Select((wave, place) => Grown(place == 0 ? wave : OpenedNearby(wave), crowd, haste))];
        }

        if (
            kind != MissionKind.Farm
            && mission is { Boss: null, Pressure: > Breather, Goal: not (Goal.Survive or Goal.Rescue or Goal.KillKind) }
        )
        {
            waves[^1] = EndedByRush(waves[^1], (int)Math.Min(mission.Pressure * RushingAtFullPressure, MostRushing));
        }

        return mission with
        {
            // In a rescue, half of them are not after the player.
            AtOnce = mission.Goal == Goal.Rescue || mission.Pressure > Common ? mission.AtOnce : AtOnce,
            Waves = [.. waves.Select(wave => $"{BurstApart(wave)}")],
        };
    }

    /// <summary>
    /// The last come running, from both sides at once: else a battle ends with whoever is left over, one by one. Giants and those who burst
    /// begin at once, and nobody slow arrives later.
    /// </summary>
    private static Wave EndedByRush(Wave wave, int most)
    {
        // Runners would have to wait for old ones in an empty street.
        var rushing = wave.Groups.Any(IsOld) ? 0 : Math.Min(wave.Groups.Where(CanRush).Sum(group => group.Count), most);
        if (rushing < FewestRushing)
        {
            return wave with { Alarm = true };
        }

        var left = rushing;
        List<Group> groups = [];
        foreach (var group in wave.Groups.Reverse())
        {
            var fewer = CanRush(group) ? Math.Min(left, group.Count) : 0;
            left -= fewer;
            if (group.Count > fewer)
            {
                groups.Insert(
                    0,
                    group with
                    {
                        Count = group.Count - fewer,
                        Start = group.Bursts || group.StandsOut ? 0 : group.Start,
                    }
                );
            }
        }

        var others = BurstApart(new Wave(Alarm: true, [.. groups]));
        var start = Math.Max(
            others.Count * SecondsAKill,
            others.Groups.Select(ArrivalOf).DefaultIfEmpty().Max() - SecondsToCome(Runner)
        );
        var right = new Group(rushing / 2, Runner, "r", Math.Round(start, 2), RushSpacing);
        return others with { Groups = [.. others.Groups, right with { Count = rushing - right.Count, Entry = "l" }, right] };
    }

    /// <summary>Seconds until the last of them is before the player.</summary>
    private static double ArrivalOf(Group group) =>
        group.Start + ((group.Count - 1) * group.Spacing) + SecondsToCome(group.Zombie);

    private static double SecondsToCome(string zombie)
    {
        var (kind, variant) = Zombies.Find(zombie);
        return Street / (kind.Speed * variant.Speed);
    }

    private static bool IsOld(Group group) => Zombies.Find(group.Zombie).Variant.Name == "old";

    /// <summary>Whether a runner may come in his place.</summary>
    private static bool CanRush(Group group) =>
        group is { IsWalker: true, Script: "" }
        && Zombies.Find(group.Zombie) is { Variant.Name: "" or "runner" } one
        && one.Kind.Variants.Contains("runner");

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
            var (kind, variant) = Zombies.Find(group.Zombie);
            var seconds = group.Spacing * group.Count / haste;
            var least = variant.Shield ? ShieldSpacing : WalkSpacing;

            // A window lets out one at a time, and who comes by one lane falls in a heap with the others.
            var ahead = group.Detour != group.Entry && kind.Entries.Contains(group.Detour) ? Math.Min(count, group.Count) : count;
            grown.Add(Part(ahead, group.Entry, group.Climbs ? Group.ClimbSpacing : least));
            if (count > ahead)
            {
                grown.Add(Part(count - ahead, group.Detour, least));
            }

            Group Part(int part, string entry, double closest) =>
                group with
                {
                    Count = part,
                    Entry = entry,
                    Spacing = Math.Round(Math.Max(seconds / part, closest), 2),
                };
        }

        return wave with
        {
            Groups = [.. grown],
        };
    }

    /// <summary>Two or three waves, each larger than the one before.</summary>
    private static Wave[] Joined(Wave[] waves)
    {
        List<Wave> joined = [];
        for (int end = waves.Length, first; end > 0; end = first)
        {
            first = end - 1;
            while (
                first > 0
                && (
                    CountOf(waves[first..end]) < LeastShare * CountOf(waves[..end])
                    || CountOf(waves[..first]) < FirstShare * CountOf(waves)
                )
            )
            {
                first--;
            }

            joined.Insert(0, Joined(waves[first..end], alarm: end == waves.Length));
        }

        return [.. joined];
    }

    private static int CountOf(Wave[] waves) => waves.Sum(wave => wave.Count);

    /// <summary>Nobody waits for the others to fall: what comes after them sets off meanwhile.</summary>
    private static Wave Joined(IEnumerable<Wave> waves, bool alarm)
    {
        List<Group> groups = [];
        foreach (var wave in waves)
        {
            var delay = groups.Select(group => group.Start + (group.Count * group.Spacing)).DefaultIfEmpty().Max();
            groups.AddRange(wave.Groups.Select(group => group with { Start = Math.Round(group.Start + delay, 2) }));
        }

        return new Wave(alarm, [.. groups]);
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
