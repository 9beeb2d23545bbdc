namespace SableFen.Balance.Missions;

/// <summary>Changes to a pattern's waves, so that two missions of one pattern do not come the same way.</summary>
public static class WaveVariations
{
    /// <summary>Left for right.</summary>
    public static string[] Mirrored(this string[] waves) =>
        waves.Change(
            (group, _, _) =>
                group with
                {
                    Entry = group.Entry switch
                    {
                        "l" => "r",
                        "r" => "l",
                        "1" => "2",
                        "2" => "1",
                        var other => other,
                    },
                }
        );

    /// <summary>The walkers of one entry climb in by another. Runners, giants and shield carriers keep their way.</summary>
    public static string[] Via(this string[] waves, string from, string to) =>
        waves.Change(
            (group, _, _) =>
                group.Entry == from && group.CanClimb
                    ? group with
                    {
                        Entry = to,
                        Spacing = Math.Max(group.Spacing, Group.ClimbSpacing),
                    }
                    : group
        );

    /// <summary>Two thirds of them, in the same time.</summary>
    public static string[] Thinned(this string[] waves) =>
        waves.Change(
            (group, _, _) => group with { Count = Math.Max(1, group.Count * 2 / 3), Spacing = Math.Round(group.Spacing * 1.5, 1) }
        );

    /// <summary>All of one kind take this entry. The Drowned break no gate, and can wait behind one where no shot reaches them.</summary>
    public static string[] Sending(this string[] waves, string zombie, string entry) =>
        waves.Change((group, _, _) => group.Zombie == zombie ? group with { Entry = entry } : group);

    /// <summary>The first group of a wave, counted from 1, follows a script.</summary>
    public static string[] Doing(this string[] waves, int wave, string script) =>
        waves.Change((group, number, place) => number == wave && place == 0 ? group with { Script = script } : group);

    private static string[] Change(this string[] waves, Func<Group, int, int, Group> change) =>
        [
            .. waves
                .Select(Wave.Read)
                .Select(
                    (wave, index) =>
                        $"{wave with { Groups = [.. wave.Groups.Select((group, place) => change(group, index + 1, place))] }}"
                ),
        ];
}
