/*
 * Measures how fast guns really fire in a stepped battle and holds that against what the game
 * promises: the shop's figure at each part level, and the factor of an equipped mod. After each
 * change of parts or mods the tests call `Init` on the gun, let 1.5 seconds pass and leave the
 * rest to `Measure`. That keeps the trigger down for eight seconds and works out the rate from the
 * clock times at which the bullet count fell.
 */
using SableFen.Balance.Design;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Battle;

/// <summary>Shots a second, by a finger that is on the trigger whenever the gun may fire.</summary>
public class FireRateTests
{
    public static TheoryData<string> EveryGun => [.. Guns.All.Select(gun => gun.Name)];

    [Theory]
    [MemberData(nameof(EveryGun))]
    public void Each_level_fires_as_much_faster_as_the_shop_says(string name)
    {
        Gun gun = Guns.All.First(gun => gun.Name == name);
        using var range = new ShootingRange(gun.Id);
        foreach (float frames in (float[])[60f, 30f])
        {
            float before = 0f;
            for (int level = 0; level <= Parts.Levels; level++)
            {
                int[] parts = new int[Parts.All.Length];
                parts[(int)PartKind.Body] = level;
                range.Game.userData.guns[gun.Id].part_levels = parts;
                range.Gun.Init(0, first: false);
                range.Pass(1.5f);
                float shown = ControlWeaponStats.GetFirerateValue(range.Gun.gunConfig!.fireRate),
                    fired = Measure(range, frames);
                Assert.InRange(fired, 0.98f * shown, 1.02f * shown);
                Assert.True(fired > before, $"Level {level} fires {fired} shots a second, the one before {before}.");
                before = fired;
            }
        }
    }

    [Theory]
    [InlineData(6, 1, 1.05f)]
    [InlineData(6, 3, 1.09f)]
    [InlineData(26, 1, 1.1f)]
    public void A_mod_fires_as_much_faster_as_it_says(int mod, int level, float faster)
    {
        using var range = new ShootingRange(GUNID.MP5);
        float before = Measure(range, 60f);
        ModManager.Instance.ReceiveMod(mod, level);
        Assert.Equal(0, ModManager.Instance.EquipMod(ModManager.Instance.modInventoryData[0]));
        range.Game.regionManager.curRegion.curMissionType = RegionMissionType.WorldOps; // Mods work there only.
        range.Gun.Init(0, first: false);
        range.Game.regionManager.curRegion.curMissionType = RegionMissionType.Main;
        range.Pass(1.5f);
        Assert.InRange(Measure(range, 60f) / before, 0.99f * faster, 1.02f * faster);
    }

    private static float Measure(ShootingRange range, float frames)
    {
        List<float> shots = [];
        // With 500 rounds in the clip no reload should fall into the eight seconds; a gun with a
        // clip of one keeps its single round, so the wait for the next counts in its rate.
        int left = range.Gun.curBullet = range.Gun.clipSize > 1 ? 500 : 1;
        for (int frame = 0; frame < 8f * frames; frame++)
        {
            range.Hud.OnFireBtnPressEvent(true);
            Run.Current.Step(1f / frames);
            // Only a fall counts, so a refill is not taken for a shot.
            if (range.Gun.curBullet < left)
            {
                shots.Add(Clock.Time);
            }

            left = range.Gun.curBullet;
        }

        range.Hud.OnFireBtnPressEvent(false);
        // Counts intervals, not shots: three at 1.0, 1.5 and 2.0 s make 2 / 1.0 = 2 a second. With
        // no shot the index throws, and a single one gives 0 / 0.
        return (shots.Count - 1) / (shots[^1] - shots[0]);
    }
}
