/*
 * Holds the briefings, waves and special rules of the battles fought beside a district's main run,
 * as three fixed arrays without any logic. Each entry gives a place, a pressure, the briefing and
 * its waves, and an initializer sets whatever differs from the defaults of Mission. In a wave, "3
 * drifter r+2.4/1.1" means three who enter at r from second 2.4 on, 1.1 seconds apart, so the last
 * sets off at 4.6. Crowds.Crowded hands back a changed copy, so making a battle denser leaves
 * these entries as written.
 */
using SableFen.Balance.Design;

namespace SableFen.Balance.Missions;

/// <summary>The Old Quay's special, farm and trial missions.</summary>
public static class OldQuaySideMissions
{
    /// <summary>
    /// GunChallenge.PlaceOf counts through the same four numbers with 11 + number % 4: number 6
    /// gives 11 + 2 = 13, the Bridge. Whoever renumbers a place here must change that sum too, or
    /// the gun challenges move elsewhere.
    /// </summary>
    private const int Lane = 11,
        Loft = 12,
        Bridge = 13,
        Toll = 14;

    /// <summary>
    /// The order matters: each outcome leads into the next briefing, and the pressure climbs from
    /// 0.10 to 0.50. Numbers in a briefing are repeated in the rules and must change together, as
    /// with eighty seconds and Count = 80, or fifteen drowned and Count = 15. That hunt's waves
    /// bring 4 + 3 + 4 + 9 = 20 drowned, 11 of them before the last wave, so it stays open until
    /// four of the last nine have fallen.
    /// </summary>
    public static readonly Mission[] Special =
    [
        new(
            Lane,
            0.10,
            "The pilot drowned with the channel keys on his belt. He walks outside his old inn, one of many. Stop them all, then look for the keys.",
            "2 drifter.hat l/1.1, 3 drifter.hat c+1/1.1",
            "4 stoker l/1.4, 4 drifter r+2/1.1",
            "4 hound c/0.9, 2 constable.hat l+2/1.6",
            "1 stoker.giant c, 6 drifter.hat r+2/1.2, 3 drifter.runner l+7/1.4"
        )
        {
            // Crowds.Crowded adds its rush only above a pressure of 0.1, and this mission has
            // exactly that, so its last wave gets neither the runners nor the alarm of
            // EndedByRush. The next two have more pressure but are kept out by their goals,
            // Survive and KillKind.
            Title = "The Pilot's Keys",
            Outcome = "You have the channel keys, and the pilot has his rest. One of them should open Station Two.",
            Weather = Moods.Rain,
        },
        new(
            Loft,
            0.38,
            "The pilot's keys fit. Now the generator at Station Two needs eighty seconds to start, and they will hear it.",
            [.. WavePatterns.Flood("drifter.runner", "stoker", "hound")]
        )
        {
            Title = "First Light",
            Outcome = "There is light on the quay again. I can see the bridge from here, and what stands under it.",
            Goal = Goal.Survive,
            Count = 80,
            StandPoint = 2,
            Light = 1,
        },
        new(
            Bridge,
            0.42,
            "Fifteen of the drowned stand under the bridge, holding the chain. Cut it loose. It holds more than a boat.",
            "4 drowned c/2.1",
            "3 drowned l/2.1, 3 drifter.runner r+3.2/1.4",
            "4 drowned r/2, 2 constable.shield c+2.4/2.1",
            "!5 drowned c/1.8, 4 drowned l+3.2/2, 4 drifter.runner r+4.8/1.3"
        )
        {
            Title = "Chain Gang",
            Outcome = "The chain held the mayor's boat, and the mayor. The key to his strongroom was still on him.",
            Goal = Goal.KillKind,
            Prey = "drowned",
            Count = 15,
            Light = 1,
            Weather = Moods.Mist,
        },
        new(
            Lane,
            0.46,
            "The mayor's strongroom is in the old exchange. It has three doors, with a crowd before each. Clear the streets to them.",
            "6 constable.hat c/1.1, 4 hound l+3/0.8",
            "5 stoker w/1.6, 5 drifter.runner r+2/1.2",
            "4 constable.armed c/1.7, 2 bilge c+1.6/2.8, 3 drowned l+3/2",
            "!1 stoker.giant c, 4 constable.armed r+2.4/1.7, 5 hound l+5/0.8, 1 stoker.giant l+9"
        )
        {
            Title = "Three Doors",
            Outcome =
                "There was no gold in the strongroom, only old plans of the town. I will read them. You see to the causeway.",
            WalkBefore = [2, 4],
            Light = 1,
        },
        new(
            Toll,
            0.50,
            "The Foreman holds the causeway with his night shift. When he strikes, his right forearm is bare. Aim there.",
            "2 stoker.hat r/1.3, 4 stoker.hat c+1/1.3",
            "4 stoker l/1.5, 4 drifter.runner r+2.4/1.3",
            "!1 foreman b, 4 stoker l+6.4/4.2, 4 drifter.runner r+12.8/4.2"
        )
        {
            BossHealth = 1.11,
            Title = "Night Shift",
            Outcome = "The Foreman's shift is over. The causeway is ours.",
            Weather = Moods.Rain,
        },
    ];

    /// <summary>
    /// Pressure never falls from one entry to the next, and no two neighbours share a place. At
    /// 0.18 or less, all stay under the 0.25 of Crowds.Common, so Crowded lets six stand about at
    /// once. It must be given MissionKind.Farm, since with its default kind most of these would end
    /// in a rush. Where five may not get through, six are marked cross; with two fewer, Escapes = 5
    /// could not be reached by them.
    /// </summary>
    public static readonly Mission[] Farm =
    [
        new(
            Lane,
            0.10,
            "On Fish Lane they come very close. Take a shotgun.",
            "2 drifter w/3, 2 drifter.old g+2/3",
            "3 drifter c/1.8, 2 drifter.old w+2/3",
            "3 drifter.old g/2.4, 2 drifter t+1.6/3, 2 drifter c+5/2"
        )
        {
            // The waves bear out the briefing: 11 of the 16 dead come by w, g or t, the entries
            // that WavePatterns.Doors uses for little distance. Moving them to the open lanes
            // would make the advice to take a shotgun wrong.
            Guns = "Shotgun",
        },
        new(
            Toll,
            0.12,
            "Hounds around the toll house. Short distances, wide pattern.",
            "3 drifter c/1.6, 1 hound l+6",
            "2 drifter g/2.1, 2 hound r+2.4/2.4",
            "3 hound c/2.4, 3 drifter w+3/2.4"
        )
        {
            Guns = "Shotgun",
            Light = 2,
            Weather = Moods.Dawn,
        },
        new(
            Loft,
            0.12,
            "Nets, floats, salvage. Clear the corner and the crew will carry what it finds.",
            "1 drifter w, 4 drifter c/1, 2 drifter.hat l+3.2/1.4",
            "5 drifter r/1, 1 stoker c+3.2",
            "7 drifter c/0.8, 2 stoker l+3.2/2.1"
        )
        {
            Drums = true,
            Light = 2,
            Weather = Moods.Dawn,
        },
        new(
            Bridge,
            0.14,
            "Wrecks on the causeway. Every engine is worth a month of light.",
            "2 drifter l/0.9, 4 drifter c/0.9",
            "3 stoker l/1.7, 3 drifter r+2.4/1.3",
            "4 drifter c/1.4, 2 hound r+4.8/1.6, 2 stoker l+8/2.4"
        )
        {
            StandPoint = 4,
        },
        new(
            Loft,
            0.15,
            "Tins from the market stalls. They do not carry themselves.",
            "1 drifter.old g, 6 drifter.old c/0.8",
            "4 drifter.hat l/1.3, 1 bilge l+1.6, 3 drifter r+2.4/1.1",
            "8 drifter c/0.8, 2 bilge c+2.4/2.8"
        )
        {
            Drums = true,
            StandPoint = 2,
            Weather = Moods.Rain,
        },
        new(
            Toll,
            0.16,
            "Some of them make for the gap on the right. If five get through, the next street is lost.",
            "3 drifter.old l/3 cross, 2 constable.hat c+8/2",
            "3 drifter.old l/3 cross, 2 hound r+9/1.8",
            "4 drifter.runner l/2, 2 constable.hat c+3/2.4"
        )
        {
            Escapes = 5,
        },
        new(
            Loft,
            0.16,
            "Rope, tar, lamp oil. The list is long. Start with Fish Lane.",
            "1 drifter w, 6 drifter c/1",
            "2 stoker r/1.8, 4 drifter.old l+1.6/1.2",
            "4 drifter c/1.6, 2 stoker.hat l+5/2.4, 1 drowned r+8"
        )
        {
            Drums = true,
            StandPoint = 4,
            Weather = Moods.Mist,
        },
        new(
            Bridge,
            0.18,
            "Coal for the pumps. Bring it over before the tide turns.",
            "5 drifter.hat c/1.3, 1 hound l+4",
            "3 stoker r/1.8, 2 drifter.runner l+3.2/1.6",
            "6 drifter c/1, 1 drowned r+3.2, 2 constable.hat l+5/2"
        )
        {
            StandPoint = 3,
            Light = 2,
            Weather = Moods.Dawn,
        },
    ];

    /// <summary>
    /// Both have a pressure of 0.15, but bring 33 and 37 dead, where the farm mission of the same
    /// pressure brings 25. If Crowded gets them with its default kind, at most 0.15 * 60 = 9 of the
    /// last wave are turned into runners.
    /// </summary>
    public static readonly Mission[] Trial =
    [
        new(
            Toll,
            0.15,
            "The locker has lent you a rifle for one morning. Tell them whether to keep it.",
            "7 drifter c/0.7, 3 drifter.runner l+3.2/1.1",
            "6 stoker r/1.1, 4 hound c+2.4/0.8",
            "9 drifter.hat c/0.7, 4 stoker.giant l+2.4/2.8"
        )
        {
            // Nobody in this last wave can become a runner, since CanRush takes only plain ones
            // and runners, and these are hats and giants. EndedByRush then counts 0, fewer than
            // its least of four, and only sets the alarm.
            Light = 2,
            Weather = Moods.Dawn,
        },
        new(
            Lane,
            0.15,
            "A gun on loan. Let them come close, then judge it.",
            "5 drifter w/1.7, 5 drifter c+1.6/1",
            "6 hound l/0.8, 4 drifter.runner r+2.4/1.1",
            "7 drifter c/0.8, 5 stoker g+1.6/1.8, 5 hound r+4.8/0.8"
        ),
    ];
}
