/*
 * Builds what stands in the middle of the battle view: the crosshair with its marks, the notices,
 * the rage clock and the boss's bars. Lay runs the four Add methods that take the hud, one after
 * another, with the "Middle" group as parent. They size their parts from that group's room and
 * store in the hud's fields what the battle code later changes. Several parts end switched off, so
 * showing them is a matter of setting Active on the stored object.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;

namespace SableFen.Game.Battle.Hud;

/// <summary>Crosshair, words, boss.</summary>
internal static partial class HudTemplate
{
    /// <summary>An alert is asked for at a height of 100, which is the middle of the titles' place.</summary>
    private const float AlertLift = 100f;

    /// <summary>
    /// The "TargetPanel" group must stay a direct child of parent, because CentreScore finds the
    /// middle group again through targetPanel's parent.
    /// </summary>
    private static void AddAim(MainUIEvent hud, SceneObject parent)
    {
        // The group has no size, so its pieces are placed around the exact centre. StepAiming sets
        // the alpha of hud.aim to 0 when the player is dead and to 1 otherwise.
        hud.aim = parent.AddGroup("TargetPanel", parent.Room().Centre(0f, 0f));
        SceneObject panel = hud.aim.Object;
        hud.targetPanel = panel.Add<TargetPanel>(aim =>
        {
            // The index stands for the enum value as well as for the place in aim.pieces. This
            // holds while the values of Pos run from 0 without gaps and pieces has a slot for
            // every name.
            string[] names = Enum.GetNames<TargetPanel.Pos>();
            for (int i = 0; i < names.Length; i++)
            {
                Sprite piece = panel.AddSprite(names[i], AimSprites.Pieces[0], new Area(0f, 0f, 6f, 6f));
                // The pieces begin with the same sprite and the same area, so the angle alone
                // tells them apart here.
                piece.Object.LocalAngles = new Vector3(0f, 0f, TargetPanel.RotationOf((TargetPanel.Pos)i));
                aim.pieces[i] = piece;
            }
        });

        SceneObject marker = parent.AddGroup("TargetAutoAim", parent.Room().Centre(0f, 0f)).Object;
        marker.AddSprite("Ring", "aim.ring", new Area(0f, 0f, 20f, 20f)).Color = Palette.Signal;
        marker.Active = false;
        hud.TargetAutoAim = marker;
        hud.targetCrosshairParent = parent.AddGroup("TargetCrosshairs", parent.Room()).Object;
        hud.lockedMarks = parent.AddGroup("LockedMarks", parent.Room()).Object;

        // Hidden through its alpha while the object stays active, so raising the alpha is enough
        // to show it.
        hud.hitMark = parent.AddSprite("HitMark", "aim.hit", parent.Room().Centre(34f, 34f));
        hud.hitMark.Alpha = 0f;
    }

    private static void AddNews(MainUIEvent hud, SceneObject parent)
    {
        // ActiveAlert sets the alert's height over this group's origin. Lowering the group by
        // AlertLift cancels the usual height: with y = 100 the alert lands at -100 + 100 = 0, the
        // middle of the title's place, and with y = 130 it stands 30 above it.
        hud.titles = parent.AddGroup("Titles", NoticePlaces.Title(parent.Room()).Move(0f, -AlertLift)).Object;
        hud.alert = StencilAlert.Build(hud.titles);
        hud.opening = OpeningLines.Build(parent);

        SceneObject notice = parent.AddGroup("NoticeEmpty", NoticePlaces.OutOfAmmunition(parent.Room())).Object;
        notice
            .AddLabel(
                "Words",
                Ui.UiScreen.Say("Out of ammunition"),
                TypeScale.Button,
                notice.Room().TopPart(22f),
                Palette.Danger,
                TextAlign.Centre
            )
            .OverSigns();
        // Starts empty and is kept in the hud, as its words are set later, unlike the fixed line
        // above it.
        hud.noticeEmptyLb = notice
            .AddLabel("AutoBuy", "", TypeScale.Caption, notice.Room().BottomPart(16f), Palette.Ash, TextAlign.Centre)
            .OverSigns();
        hud.noticeEmpty = notice;
        notice.Active = false;
    }

    private static void AddRageTime(MainUIEvent hud, SceneObject parent)
    {
        SceneObject panel = parent.AddGroup("PowPanel", parent.Room().Centre(220f, 46f).Move(0f, -150f)).Object;
        // A negative inset enlarges the area: 20 units more on the left and right and 30 more
        // above and below turn 220 by 46 into 260 by 106.
        panel.AddQuiet(panel.Room().Inset(-20f, -30f));
        Area[] rows = panel.Room().Rows(2, 0f);
        panel
            .AddLabel("Word", Ui.UiScreen.Say("Rage"), TypeScale.Caption, rows[0].Move(0f, -3f), Palette.Signal, TextAlign.Centre)
            .OverSigns();
        (hud.minuteTimePow, hud.secondTimePow, hud.milisecondTimePow) = AddClock(panel, rows[1], Palette.Bone);
        hud.powPanel = panel;
    }

    /// <summary>Minutes, if any, seconds and hundredths: digits that do not move when they count.</summary>
    private static (Label First, Label Second, Label Third) AddClock(SceneObject parent, Area place, Color color)
    {
        const float Pair = 26f,
            Point = 8f;
        // Tabular digits share one width, so a changing number does not shift its neighbours. The
        // parameter x is the distance of the label's middle from the middle of place.
        Label Add(string name, float x, float width, string text = "", TextAlign align = TextAlign.Centre) =>
            parent
                .AddLabel(
                    name,
                    text,
                    TypeScale.Heading with
                    {
                        TabularDigits = true,
                    },
                    place.Centre(width, place.Height).Move(x, 0f),
                    color,
                    align
                )
                .OverScene();

        // Half of 26 + 8 is 17. The seconds then cover -30 to -4, the point -4 to 4 and the
        // hundredths 4 to 30, while the minutes take -56 to -30, edge to edge with the seconds.
        const float Middle = (Pair + Point) / 2f;
        Add("Point", 0f, Point, ".");
        // The minutes are aligned right, so that a single digit still stands next to the seconds.
        return (
            Add("First", -Middle - Pair, Pair, align: TextAlign.Right),
            Add("Second", -Middle, Pair),
            Add("Third", Middle, Pair)
        );
    }

    /// <summary>Nearer to the edge than other panels: below it begin the faces of the tallest.</summary>
    private const float BossTop = 6f;

    private static void AddBoss(MainUIEvent hud, SceneObject parent)
    {
        // A function rather than a stored area, since the hint below asks for it again through its
        // own callback and then gets a place worked out from the parent's room at that moment.
        Area Place() => parent.Room().TopPart(62f).Centre(430f, 62f).Move(0f, -BossTop);
        SceneObject panel = parent.AddGroup("Boss", Place()).Object;
        hud.bossPlate = panel.AddPlate("Plate", "well", BossPlate(panel, isArmoured: true));
        hud.bossPlate.Alpha = 0.6f; // The tallest bosses have their crowns behind it.
        Area room = panel.Room().Inset(8f, 0f);
        // Measured from the panel's top, the name takes 2 to 21, the health bar 21 to 31 and the
        // armour bar 37 to 43. BossPlate's heights of 49 and 36 end 6 units below the armour and 5
        // below the health, so a change here must be carried over there.
        hud.lbBossName = panel.AddLabel("Name", "", TypeScale.Button, room.WithoutTop(2f).TopPart(19f), align: TextAlign.Centre);
        hud.bossHP = panel.AddMeter("Health", room.WithoutTop(21f).TopPart(10f), 1f, Palette.Danger);
        hud.bossAP = panel.AddMeter("Armour", room.WithoutTop(37f).TopPart(6f).WithoutLeft(19f), 0f, Palette.Ash);
        // The shield is a child of the armour bar and goes out of sight with it. Moved 19 to the
        // left, its 13 units fill the space that WithoutLeft(19f) kept free, with 6 left before
        // the bar.
        hud.bossAP.Object.AddSymbol(
            "Shield",
            "shield",
            hud.bossAP.LocalRect.LeftPart(13f).Centre(13f, 15f).Move(-19f, 0f),
            Palette.Ash
        );
        hud.boss = panel;
        panel.Active = false;
        // The hint is given the parent and not the panel, so switching the boss panel off does not
        // take the hint with it.
        hud.bossHint = HintPlate.Add(parent, () => NoticePlaces.BossHint(Place()));
    }

    /// <summary>His name and bars stand before signs and bright skies.</summary>
    internal static Area BossPlate(SceneObject panel, bool isArmoured) => panel.Room().TopPart(isArmoured ? 49f : 36f);
}
