using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Pictures;

/// <summary>The first picture after a shot shows its fire before the muzzle, however long the frame was.</summary>
public sealed class FlashTests
{
    /// <summary>In pixels: how far from the muzzle fire is looked for, how far its middle may be, and how many it has at least.</summary>
    private const float Around = 200f,
        Near = 50f;
    private const int Least = 150,
        LeastWhite = 60;
    private const double MostOnGun = 0.15;

    /// <summary>All that burn powder, or flash as if they did.</summary>
    private static readonly int[] guns = [1, 2, 3, 4, 7, 8, 9, 10, 11, 12, 13, 14, 17, 39, 40, 41];

    [PictureFact]
    public void Every_gun_has_its_fire_before_the_muzzle() => Studio.Shot("flash/last", () =>
        {
            GunController held = TakeUp();
            string[] faults =
            [
                .. from gun in guns
                from rate in (int[])[5, 20, 60]
                let fault = Fault(held, gun, rate)
                where fault != null
                select $"Gun {gun}, {rate} frames a second: {fault}",
            ];
            Assert.True(faults.Length == 0, string.Join('\n', faults));
        });

    private static GunController TakeUp()
    {
        VSystem game = new SceneObject("System").Add<VSystem>();
        game.On = false; // This battle needs no logos and no menu.
        game.curSceneID = SceneID.City_Corner;
        game.userData.equipedItems = new Dictionary<int, int> { [0] = guns[0] };
        Array.ForEach(guns, gun => game.userData.guns[gun] = new InfoGun { gun_id = gun });
        Street.Instantiate();
        game.player = Templates.Create("Prefab/Player/Player")!.Get<PlayerController>();
        game.player!.Init();
        game.player.Object.SetPose(new Vector3(0.1f, 1.7f, -3.3f), Angles.ToRotation(3, 0));
        game.player.destinationRot = game.player.Object.Rotation;
        game.player.gun.SetMuzzleLight(false); // It flickers, and would be taken for fire on the gun.
        return game.player.gun;
    }

    private static string? Fault(GunController held, int gun, int rate)
    {
        VSystem.instance.userData.equipedItems[0] = gun;
        held.UnLoadGun();
        held.Init(0, first: true);
        Run.Current.StepFor(1.8f);
        Run.Current.Post(() =>
        {
            held.handStatus = held.isShoot3Steps ? TwoHandStatus.ShootIdle : TwoHandStatus.Idle;
            held.Fire(true);
        });
        Screenshot shot = Studio.Draw(1f / rate);
        shot.Save(Path.Combine(Studio.Folder, $"flash/{gun}-{rate}.png"));

        // The same again without the fire.
        Component[] moving = [held, held.Weight!, .. held.Object.Root.GetAllBelow<ClipPlayer>()];
        Array.ForEach(moving, part => part.On = false);
        GunAnimEvent model = held.gunLoader!.gunModel!.Get<GunAnimEvent>()!;
        Array.ForEach([.. held.effectFire, held.Tongue!, .. model.Discharge], particles => particles.Clear());
        Screenshot without = Studio.Draw(1e-5f);
        Array.ForEach(moving, part => part.On = true);

        Vector2 muzzle = PixelOf(held, 0f),
            way = Vector2.Normalize(PixelOf(held, 0.1f) - muzzle);
        Vector2[] fire = [.. shot.Brighter(without).Select(pixel => pixel - muzzle).Where(pixel => pixel.Length() < Around)];
        if (fire.Length < Least)
        {
            return $"{fire.Length} pixels of fire.";
        }

        int white = fire.Count(pixel => IsWhite(shot, pixel + muzzle));
        if (white < LeastWhite)
        {
            return $"{white} white pixels in it.";
        }

        Vector2 middle = fire.Aggregate(Vector2.Add) / fire.Length;
        bool IsOnGun(Vector2 pixel) => Vector2.Dot(pixel, way) < -10f && MathF.Abs(way.X * pixel.Y - way.Y * pixel.X) < 12f;
        double onGun = fire.Average(pixel => IsOnGun(pixel) ? 1.0 : 0.0);
        return middle.Length() > Near ? $"its middle lies at {middle}."
            : onGun > MostOnGun ? $"{onGun:P0} of it lies on the gun."
            : null;
    }

    private static bool IsWhite(Screenshot shot, Vector2 pixel)
    {
        Color seen = shot.PixelAt((pixel.X + 0.5f) / shot.Width, (pixel.Y + 0.5f) / shot.Height);
        return MathF.Min(seen.R, MathF.Min(seen.G, seen.B)) > 0.75f;
    }

    /// <summary>Where a place so many metres ahead of the muzzle is seen, from the upper left corner.</summary>
    private static Vector2 PixelOf(GunController held, float ahead)
    {
        Vector3 seen = held.HandsCamera.ToScreen(held.obFire.Position + held.obFire.Forward * ahead);
        return new Vector2(seen.X, Screen.Height - seen.Y);
    }
}
