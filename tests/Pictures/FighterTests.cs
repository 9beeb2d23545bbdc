/*
 * Stands fighters in a bare studio and takes pictures of their gear, clips, guns and ground marks.
 * Fighter builds, dresses and arms one figure and Light sets up the studio; the test then either
 * plays a clip by name or leads the animator through its parameters. The clip strips take another
 * way: Pairs supplies the names, and Draw gives FilmStrip a callback that dresses every frame. The
 * picture tests assert contrast alone, so a wrong seam, grip or pose has to be found by looking at
 * the picture.
 */
using System.Numerics;
using SableFen.Art.Fighters;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Pictures;

/// <summary>The fighters of the cover shooter: their gear, their clips and their guns.</summary>
public sealed class FighterTests
{
    [PictureFact]
    public void Gear_sets_from_all_sides()
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            "fighter-sets",
            () =>
            {
                Light(3.6f, 0.92f);
                for (int i = 0; i < 3; i++)
                for (int view = 0; view < 2; view++)
                {
                    // Neighbours show the same set from two sides: the factor runs from -2.5 to
                    // 2.5, which puts six figures between -1.8 and 1.8 m.
                    Fighter(i, "AK47", new Vector3((i * 2 + view - 2.5f) * 0.72f, 0f, 0f), view == 0 ? 196f : 30f)
                        .Animator.Play(FighterController.Stand);
                }
            },
            seconds: 0.1f
        );
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}"));
    }

    /// <summary>A player buys piece by piece: seams must close whatever he wears together.</summary>
    [PictureFact]
    public void Pieces_of_different_sets_fit_together()
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            "fighter-mixed",
            () =>
            {
                Light(3.4f, 0.95f);
                for (int i = 0; i < 5; i++)
                {
                    FighterModel fighter = Fighter(0, "AK47", new Vector3((i - 2) * 0.82f, 0f, 0f), 190f + i * 9f);
                    // Only the materials are exchanged, after Fighter has put on set 0. Each of
                    // the eight slots picks its set by the formula: figure 0 gets 0, 1, 2, 0 and
                    // so on, figure 1 gets 1, 0, 2, 1 and so on.
                    fighter.Skin.Materials =
                    [
                        .. Enumerable.Range(0, 8).Select(slot => GearSet.All[(slot * (i + 1) + i) % 3].Material),
                    ];
                    fighter.Animator.Play(i % 2 == 0 ? FighterController.Stand : "Shoot_R_1");
                }
            },
            seconds: 0.3f
        );
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}"));
    }

    /// <summary>As the gear screen shows them, and from two metres behind the sights.</summary>
    [PictureTheory]
    [InlineData(0, "M3S90")]
    [InlineData(1, "AK47")]
    [InlineData(2, "XM1014")]
    public void Portraits(int set, string gun)
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            $"fighter-portrait-{GearSet.All[set].Name}",
            () =>
            {
                Light(2.5f, 1.02f);
                Fighter(set, gun, new Vector3(-0.75f, 0f, 0f), 172f).Animator.Play(FighterController.Stand);
                Fighter(set, gun, new Vector3(0.05f, 0f, -0.1f), 208f).Animator.Play("Shoot_R_1", normalizedTime: 0.85f);
                Fighter(set, gun, new Vector3(0.85f, 0f, 0f), 196f).Animator.Play("Hide");
                // Stops all three once their clips are chosen; otherwise the 0.1 seconds before
                // the picture would move the second one on from 0.85 of its clip.
                foreach (Animator animator in Find.All<Animator>())
                {
                    animator.Speed = 0f;
                }
            },
            seconds: 0.1f
        );
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}"));
    }

    /// <summary>
    /// Two clips share a picture, so each entry is one test case with one file. New clips join by
    /// being in FighterClips.Names.
    /// </summary>
    public static TheoryData<string, string> Pairs
    {
        get
        {
            var pairs = new TheoryData<string, string>();
            foreach (string[] pair in FighterClips.Names.Chunk(2))
            {
                // With an odd number of names the last chunk holds one, and pair[^1] is then the
                // same as pair[0]: that clip is drawn twice instead of failing.
                pairs.Add(pair[0], pair[^1]);
            }

            return pairs;
        }
    }

    [PictureTheory]
    [MemberData(nameof(Pairs))]
    public void Clips_in_ten_frames(string first, string second)
    {
        Screenshot shot = Studio.Shot($"fighter-clips/{first}+{second}", () =>
        {
            // The camera has to cover rows 0 to 3. Row 3 is the highest, so the first clip stands
            // above the second, each with its side view on top.
            FilmStrip.Light();
            Draw(first, 3, FilmStrip.SideView);
            Draw(first, 2, FilmStrip.AngledView);
            Draw(second, 1, FilmStrip.SideView);
            Draw(second, 0, FilmStrip.AngledView);
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>
    /// Draws one strip at the height of its row. The row also chooses the gear: rows 0 and 3 wear
    /// set 0, row 1 set 1 and row 2 set 2.
    /// </summary>
    private static void Draw(string name, int row, float yaw)
    {
        // The clip's name decides the gun, and the first match wins. Shoot_M_1 has no "_S" but has
        // "_M_", so it gets the Minigun; Shoot_R_3 gets the MP5, and Shoot_R_1 falls through to
        // the AK47. A renamed clip may silently change its gun.
        string gun =
            name.Contains("_S") ? "M3S90"
            : name.Contains("_M_") ? "Minigun"
            : name.Contains("R_3") ? "MP5"
            : "AK47";
        FilmStrip.Draw(FighterClips.Named(name), row * FilmStrip.Row, yaw, (renderer, armature) =>
        {
            renderer.Armature = armature;
            (renderer.Mesh, renderer.Material) = (GearSet.All[row % 3].Mesh, GearSet.All[row % 3].Material);
            // These figures have no FighterModel, so the gun is put together here: AddGuns makes
            // the holders, the gun is built in the holder of its own name, and the reflexes are
            // told where the guns are.
            SceneObject guns = FighterModel.AddGuns(armature);
            CarriedGun.Build(guns.Child($"{FighterModel.Rifles}/{gun}")!, Guns.Named(gun));
            armature.Object.Add<FighterReflexes>(reflexes => reflexes.Guns = guns);
        });
    }

    /// <summary>Twelve moments of the way from one state to the next, the latest on the left.</summary>
    [PictureTheory]
    [InlineData(3, 4, 0.05f)]
    [InlineData(4, 3, 0.05f)]
    [InlineData(3, 5, 0.07f)]
    [InlineData(5, 3, 0.05f)]
    [InlineData(4, 6, 0.09f)]
    public void From_state_to_state(int from, int to, float step)
    {
        Screenshot shot = Studio.Shot($"fighter-{from}-to-{to}", () =>
        {
            Light(9f, 0.9f);
            FighterModel[] fighters =
            [
                .. Enumerable.Range(0, 12).Select(i => Fighter(i % 3, "AK47", new Vector3((i - 5.5f) * 0.95f, 0f, 0f), 115f)),
            ];
            foreach (Animator animator in fighters.Select(fighter => fighter.Animator))
            {
                animator.SetInteger("sit_type", 2);
                animator.SetInteger("gun_type", 1);
                animator.SetInteger("run_type", 1);
                animator.SetFloat("fireRate", 4f);
                animator.SetInteger("state", from);
            }

            // Lets all twelve settle in the first state, so that the pictures show the change and
            // not the way into that state.
            Run.Current.StepFor(1.5f);
            foreach (FighterModel fighter in fighters)
            {
                fighter.Animator.SetInteger("state", to);
                // The whole scene steps after each switch, so the earlier a fighter is switched,
                // the further he is. With a step of 0.05 the first has had 0.6 seconds in the
                // change when the loop ends, and the last 0.05.
                Run.Current.StepFor(step);
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>Led by its parameters, as a battle leads it.</summary>
    [PictureFact]
    public void States_of_the_controller()
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            "fighter-states",
            () =>
            {
                Light(5.6f, 0.75f);
                (int State, int Set, string Gun, int Type)[] all =
                [
                    (3, 0, "AK47", 1),
                    (4, 1, "MP5", 2),
                    (5, 2, "M3S90", 3),
                    (7, 1, "AK47", 1),
                    (4, 2, "Minigun", 4),
                    (8, 0, "M3S90", 3),
                    (6, 1, "MP5", 2),
                ];
                // Each fighter starts in state 3 and gets one step there before he is sent on, so
                // his target is reached by a transition from a running state. That step moves the
                // whole scene, which puts the earlier fighters slightly ahead.
                foreach ((int i, (int state, int set, string gun, int type)) in all.Index())
                {
                    FighterModel fighter = Fighter(set, gun, new Vector3((i - 3) * 0.95f, 0f, i % 2 * 0.8f), 210f);
                    fighter.Animator.SetInteger("state", 3);
                    // Gun type 4, the Minigun, goes with sit_type 3, the others with 2.
                    // Every_gun_lies_in_both_hands keeps the same pairing.
                    fighter.Animator.SetInteger("sit_type", type == 4 ? 3 : 2);
                    fighter.Animator.SetInteger("gun_type", type);
                    fighter.Animator.SetInteger("run_type", 1);
                    fighter.Animator.SetFloat("fireRate", 3f);
                    fighter.Shield.Active = i == 0;
                    Run.Current.Step();
                    fighter.Animator.SetInteger("state", state);
                }
            },
            seconds: 0.5f
        );
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}"));
    }

    /// <summary>All guns that a bot may carry, each held at its own forend.</summary>
    [PictureFact]
    public void Every_gun_lies_in_both_hands()
    {
        GunDesign[] guns = [.. Guns.All.Where(gun => gun.Name is not ("M1911" or "Magnum" or "Southpaw" or "Crossbow001"))];
        Screenshot shot = Studio.Shot(
            "fighter-guns",
            () =>
            {
                Light(6.6f, 1.35f);
                for (int i = 0; i < guns.Length; i++)
                {
                    // Rows of eight, stacked upwards by whole-number division: gun 9 has column 1
                    // and row 1, which gives x = -2.55 and y = 1.15.
                    FighterModel fighter = Fighter(
                        i % 3,
                        guns[i].Name,
                        new Vector3((i % 8 - 3.5f) * 1.02f, i / 8 * 1.5f - 0.35f, 0f),
                        118f
                    );
                    bool isHeavy = guns[i].Name == "Minigun";
                    fighter.Animator.SetInteger("sit_type", isHeavy ? 3 : 2);
                    fighter.Animator.Play(isHeavy ? "Shoot_M_1" : "Shoot_R_1", normalizedTime: 0.9f);
                    // Holds the pose at nine tenths of the clip while the scene runs on to the
                    // picture.
                    fighter.Animator.Speed = 0f;
                }
            },
            seconds: 0.1f
        );
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    [PictureFact]
    public void Marks_on_the_ground()
    {
        Screenshot shot = Studio.Shot(
            "fighter-marks",
            () =>
            {
                Light(4.5f, 0.8f);
                // The index ties everything together: mark, gear set and place. Each mark is a
                // method that puts its effect on the object handed to it, here the one with the
                // armature, and 1.4 seconds pass for the effects to develop.
                Action<SceneObject>[] marks = [FighterMarks.Focus, FighterMarks.Unfocus, FighterMarks.Heal];
                for (int i = 0; i < marks.Length; i++)
                {
                    FighterModel fighter = Fighter(i, "AK47", new Vector3((i - 1) * 1.5f, 0f, 0f), 200f);
                    marks[i](fighter.Armature.Object);
                    fighter.Shield.Active = i == 1;
                }
            },
            seconds: 1.4f
        );
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>
    /// A plain Fact, because the icons are drawn straight onto a bitmap and need no scene.
    /// </summary>
    [Fact]
    public void Gear_icons()
    {
        const int Size = 192;
        SpriteRecipe[] icons = [.. GearSprites.All()];
        using var bitmap = new SKBitmap(6 * Size, 3 * Size);
        // The canvas is disposed before the bitmap is encoded, so that all drawing is finished by
        // then.
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(new SKColor(30, 44, 46));
            for (int i = 0; i < icons.Length; i++)
            {
                // Six to a row with a margin of 10 pixels: icon 7 lies in column 1, row 1, at
                // (202, 202), and is 172 pixels wide.
                icons[i].Draw(canvas, SKRect.Create(i % 6 * Size + 10, i / 6 * Size + 10, Size - 20, Size - 20), 2f);
            }
        }

        using FileStream file = File.Create(Path.Combine(Studio.Folder, "gear-icons.png"));
        bitmap.Encode(file, SKEncodedImageFormat.Png, 90);
        // The sheet has exactly 6 by 3 cells, so a nineteenth icon would fall outside it. The
        // count is checked after saving, which leaves a sheet to look at when it fails.
        Assert.Equal(18, icons.Length);
    }

    /// <summary>The player and his ten opponents, all of them in a beginner's gear.</summary>
    [PictureFact]
    public void Opponents_in_the_same_gear()
    {
        Screenshot shot = Studio.Shot("fighters-dyed", () =>
        {
            // Uses the studio directly: unlike Light, this does not replace the atmosphere.
            StudioLight.Build(7f, 1f);
            for (int i = 0; i <= 10; i++)
            {
                // Eleven figures in two staggered rows; numbers 2, 5 and 8 are turned round, so
                // that the dyes are seen from the other side too.
                FighterModel fighter = Fighter(0, "AK47", new Vector3((i - 5) * 0.72f, 0f, i % 2 * 0.5f), i % 3 == 2 ? 0f : 180f);
                fighter.Skin.Materials = [.. fighter.Skin.Materials.Select(gear => FighterDyes.Dye(gear!, i))];
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>
    /// Builds a dressed and armed fighter without starting a clip; that is left to the caller. The
    /// set must be an index of GearSet.All, and the gun needs both a holder under the rifles and a
    /// template whose name ends in _PVP.
    /// </summary>
    internal static FighterModel Fighter(int set, string gun, Vector3 position, float yaw)
    {
        var figure = new SceneObject("Fighter") { LocalPosition = position, LocalAngles = new Vector3(0f, yaw, 0f) };
        FighterModel fighter = FighterModel.Build(figure);
        fighter.Skin.Wear(GearSet.All[set]);
        SceneObject held = Templates.Create($"Prefab/Guns/{gun}_PVP", fighter.Guns.Child($"{FighterModel.Rifles}/{gun}"))!;
        // The gun takes over the pose of its holder, whatever pose the template came with.
        held.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        return fighter;
    }

    /// <summary>The studio without its haze, which would grey the colours.</summary>
    private static void Light(float distance, float height)
    {
        StudioLight.Build(distance, height);
        // A new atmosphere replaces the current one completely, so settings not named here return
        // to their defaults. It comes after Build so that these values are the ones that last.
        Atmosphere.Current = new Atmosphere { FogDensity = 0f, Exposure = 0.82f };
    }
}
