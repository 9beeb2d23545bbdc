/*
 * Draws three creatures into screenshots: portraits, a group, film strips of their clips and a
 * scene in the street. The first three pose figures directly from a clip, a time and a function
 * that dresses the skeleton, looked up by name in one table. The street scene instead starts real
 * zombies on a walkable floor and lets them act for some seconds before the picture. The
 * assertions ask only for a little contrast, which an evenly coloured picture would not have;
 * whether a creature looks right is left to the eye.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Pictures;

/// <summary>The Bell Bat, the Chorister and the Eel in neutral light and in the street.</summary>
public sealed class BatChoristerEelTests
{
    /// <summary>
    /// Clips and dress go together, because a clip moves the bones of its own creature only. The
    /// keys are also used in the names of the pictures.
    /// </summary>
    private static readonly Dictionary<string, (CreatureClips Clips, Action<SkinnedRenderer, Armature> Wear)> kinds = new()
    {
        ["Bat"] = (BatClips.All, Bats.Wear),
        ["Chorister"] = (ChoristerClips.All, Choristers.Wear),
        ["Eel"] = (EelClips.Of(0).All, Eels.Wear),
    };

    [PictureTheory]
    [InlineData("Bat", "Hover Bite Fly", 3.2f, 1.1f, 1f)]
    [InlineData("Chorister", "Idle Howl Run", 3.2f, 1.15f, 0f)]
    [InlineData("Eel", "Idle_1 Pre-attack Idle_2", 7.5f, 2.6f, 0f)]
    public void A_portrait(string kind, string clips, float distance, float height, float lift)
    {
        Screenshot shot = Studio.Shot($"portrait-{kind}", () =>
        {
            StudioLight.Build(distance, height);
            Atmosphere.Current = Atmosphere.Current with { FogDensity = 0f };
            // One yaw for each figure, so a row of test data may name three clips at most.
            float[] yaws = [150f, 185f, 250f];
            foreach ((int i, string name) in clips.Split(' ').Index())
            {
                Clip clip = kinds[kind].Clips.Find(name)!;
                // The middle figure stands at X 0 and its neighbours 0.42 of the viewing distance
                // to each side, 1.34 m at 3.2 m. All are caught at three tenths of their clip.
                Figures.Pose(
                    clip,
                    new Vector3((i - 1) * distance * 0.42f, lift, 0f),
                    yaws[i],
                    clip.Seconds * 0.3f,
                    kinds[kind].Wear
                );
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>Side by side, nobody has a twin.</summary>
    [PictureFact]
    public void A_choir_and_a_colony()
    {
        Screenshot shot = Studio.Shot("choir", () =>
        {
            Studio.Resize(1600, 900);
            StudioLight.Build(4.2f, 1.3f);
            Atmosphere.Current = Atmosphere.Current with { FogDensity = 0f };
            for (int i = 0; i < 5; i++)
            {
                // Five singers from X -1.9 to 1.9, turned from 168 to 192 degrees and 0.6 s apart
                // in the clip, so that they do not move as one. The lambda shares the loop's i, so
                // the number is right only if it is called before Pose returns.
                Figures.Pose(
                    ChoristerClips.All.Find("Idle")!,
                    new Vector3((i - 2) * 0.95f, 0f, 0f),
                    180f + (i - 2) * 6f,
                    i * 0.6f,
                    (skin, armature) => Choristers.Wear(skin, armature, i)
                );
            }

            for (int i = 0; i < 4; i++)
            {
                // Four bats above and behind the singers, from X -3.15 to 3.15.
                Figures.Pose(
                    BatClips.All.Find("Hover")!,
                    new Vector3((i - 1.5f) * 2.1f, 2.6f, 1.5f),
                    180f,
                    i * 0.1f,
                    (skin, armature) =>
                    {
                        // The bat is dressed first, since the change works on what the renderer
                        // already wears.
                        Bats.Wear(skin, armature);
                        Bats.Change(skin);
                    }
                );
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    [PictureTheory]
    [InlineData("Bat", "Hover Fly Bite Hit", 2f, 160f)]
    [InlineData("Chorister", "Walk Attack Howl Death", 2.1f, 130f)]
    [InlineData("Eel", "Rise Bite Behit Die_1", 6f, 110f)]
    public void Clips_in_ten_frames(string kind, string clips, float size, float yaw)
    {
        Screenshot shot = Studio.Shot($"clips/{kind}", () =>
        {
            // Light and rows all grow with the size of the creature, so bats and eels fill the
            // strip alike.
            FilmStrip.Light(height: 2.4f * size, middle: 2f * size);
            foreach ((int row, string name) in clips.Split(' ').Index())
            {
                // The first clip is at the top: with size 2 the rows stand at heights 6.6, 4.4,
                // 2.2 and 0. Four clips fill the strip.
                FilmStrip.Draw(kinds[kind].Clips.Find(name)!, (3 - row) * size * 1.1f, yaw, kinds[kind].Wear, cell: 0.82f * size);
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    [PictureTheory]
    [InlineData(4.2f, new[] { ZombieModel.Desmodus, ZombieModel.Singer, ZombieModel.Desmodus, ZombieModel.Singer })]
    [InlineData(1.2f, new[] { ZombieModel.GiantSnake })]
    [InlineData(3.2f, new[] { ZombieModel.GiantSnake })]
    public void In_the_street(float seconds, ZombieModel[] models)
    {
        var street = new BattlePlace.Ground(new CityCorner());
        // The seconds are part of the name, as two pictures begin with the same model and one
        // would replace the other.
        Screenshot shot = Studio.Shot(
            $"street-{models[0]}-{seconds}",
            () =>
            {
                // Added for the code that looks for the game, but switched off so that it does not
                // run a battle of its own.
                new SceneObject("System").Add<VSystem>().On = false;
                Renderer.Quality = Quality.High;
                GlobalLayers.SetLayerCollisions();
                street.Model.Prepare();
                street.Model.Instantiate();
                // Floor and routes must be there before the zombies, which are given a route and
                // start to move as soon as they are created.
                Navigation.Use(street.Floor);
                new SceneObject("Camera")
                {
                    LocalPosition = new Vector3(0f, 1.7f, 0f),
                    LocalAngles = new Vector3(-8f, 0f, 0f),
                }.Add<Camera>();
                Routes.Build(street);
                FlyRouteManager.instance.Init();
                foreach ((int i, ZombieModel model) in models.Index())
                {
                    ZombieBase zombie = Templates.Create(ZombieKinds.Of(model)!.Path)!.Get<ZombieBase>()!;
                    // Init comes first, because the speed on the next line is taken from the
                    // configuration of the row chosen here.
                    zombie.Init(1000 + 10 * (int)model, 1f);
                    // Each is a tenth slower than the first, 1, 0.9, 0.8 and 0.7 of the normal
                    // speed, which keeps them from bunching up.
                    zombie.SetOriginalSpeed(zombie.zombieConfig.moveSpeed * (1f - 0.1f * i));
                    // Two share a route: 0, 0, 1, 1.
                    zombie.SetRoute(i / 2);
                    // The four start at X 0, -1, 0 and 3 and at Z 7, 8.5, 10 and 11.5, staggered
                    // so that they do not hide one another.
                    zombie.StartAction(AppearanceType.Normal, new Vector3(i * (i - 2), 0f, 7f + i * 1.5f), 180f);
                }
            },
            seconds
        );
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }
}
