/*
 * Alters one sound cloud record in a different way for each seed and loads every result into a
 * fresh profile. Load plays both halves of a case: a device that is offered the copy and saves,
 * then a second profile opened on the same store. Faults are collected instead of thrown, so that
 * one run reports the failing seeds together with their alterations.
 */
using SableFen.Engine;
using SableFen.Game.PlayerData;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>
/// Cloud copies that no game wrote: values of another kind, out of range or missing, at any depth. Each is either refused, and
/// changes nothing, or taken, and then the next start finds exactly the profile that the player went on with.
/// </summary>
[Takes(8)]
public sealed class AlteredCopyTests(ITestOutputHelper output)
{
    /// <summary>
    /// A balance to recognise the device's own profile by: if it differs after a refusal, the copy
    /// was partly applied.
    /// </summary>
    private const int Gold = 4321;

    /// <summary>What a refused copy with a damaged gun says.</summary>
    private const string Expected = "DECODE GUN INFO ERROR";

    /// <summary>Fields whose loss a player would notice.</summary>
    private static readonly string[] owned =
    [
        "gameMoney",
        "payMoney",
        "level",
        "XP",
        "guns",
        "inventory",
        "regionStoreDatas",
        nameof(UserData.OwedSpinPrizes),
        "listHandSkin",
    ];

    [Fact]
    public void An_altered_copy_leaves_a_profile_that_loads_at_the_next_start()
    {
        byte[] sound;
        using (var first = new ProfileFixture())
        {
            UserData played = CloudRecordTests.Played(first.Game, 1000);
            played.LootBoxSlots = played.LootBoxSlots[..3];
            sound = played.ToBinayData();
        }

        List<string> faults = [];
        int taken = 0;
        int[] seeds = [.. Damage.Seeds(usual: 150)];
        foreach (int seed in seeds)
        {
            // The seed alone decides the alteration, so a reported seed brings the same copy back.
            var alteration = new RecordAlteration(new Random(seed));
            byte[] copy = alteration.Of(sound);
            (bool isTaken, string? fault) = Load(copy);
            taken += isTaken ? 1 : 0;
            if (fault != null)
            {
                faults.Add($"{seed}: {alteration}: {fault}");
            }
        }

        // Announced only if it occurred, since the random alterations need not damage a gun in
        // every run.
        if (TestLog.Errors.Any(IsExpected))
        {
            TestLog.ExpectError(Expected);
        }

        output.WriteLine($"{taken} were taken");
        Assert.True(faults.Count == 0, $"{faults.Count} faults\n{string.Join('\n', faults.Take(40))}");
        // If no copy were taken, the comparison after a restart would have proved nothing. A run
        // of a single seed is exempt, as its one copy may rightly be refused.
        Assert.True(taken > 0 || seeds.Length == 1, "Every copy was refused.");
    }

    private static bool IsExpected(string error) => error.Contains(Expected, StringComparison.Ordinal);

    private static (bool IsTaken, string? Fault) Load(byte[] copy)
    {
        bool isTaken;
        PreferenceStore store;
        SortedDictionary<string, string> now;
        // Errors pile up over all seeds; with 3 logged so far, Skip(3) below looks only at those
        // of this load.
        int errors = TestLog.Errors.Count;
        using (var device = new ProfileFixture())
        {
            UserData player = device.Game.userData;
            device.Game.payMoney = Gold;
            device.Game.SaveGameLocal(forceSave: true);
            try
            {
                isTaken = player.ToThisByBinaryData(copy);
            }
            catch (Exception fault)
            {
                // An exception is neither a refusal nor a success: it is reported as a fault, and
                // the restart is not tried.
                return (false, fault.ToString());
            }

            device.Game.SaveGameLocal(forceSave: true);
            if (!isTaken && device.Game.payMoney != Gold)
            {
                return (false, "it is refused, and changes the profile");
            }

            (store, now) = (Preferences.Store, ProfileFields.Carried(player));
        }

        // The store and the fields were taken while the first device was still open; the second
        // profile starts from that store.
        using var next = new ProfileFixture(before: () => Preferences.Store = store);
        SortedDictionary<string, string> then = ProfileFields.Carried(next.Game.userData);
        string? changed = Array.Find(owned, field => now[field] != then[field]);
        // The first finding wins: a profile that does not load, then a changed field, then an
        // unexpected error. Null means that the case is good.
        return (
            isTaken,
            !next.Game.isDataLoadOK ? "the next start refuses the profile"
            : changed != null ? $"{changed}: {now[changed]} becomes {then[changed]}"
            : TestLog.Errors.Skip(errors).FirstOrDefault(text => !IsExpected(text))
        );
    }
}
