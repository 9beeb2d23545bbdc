/*
 * Assembles the battle's HUD as one tree of objects and hands its parts to MainUIEvent. Build
 * makes the screen and adds the event component, whose setup callback runs Lay, and Lay calls the
 * Add methods in a fixed order, since later ones read hud fields that earlier ones set. The
 * corners come from a table of names and fill methods, with PlaceOf giving the area for a name.
 * PlaceCorners uses the same PlaceOf later to put the corners back.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>
/// The layout of the battle's HUD. Steady values sit in the corners, news comes near the crosshair, and the middle of
/// the view stays free.
/// </summary>
internal static partial class HudTemplate
{
    /// <summary>
    /// Shared with NoticePlaces, so that the notices and the corners keep the same distance from
    /// the sides.
    /// </summary>
    private const float Sides = NoticePlaces.Sides;
    private const float Ends = 22f;

    /// <summary>
    /// The names are keys: PlaceOf chooses the area by them, and Lay looks up "Pause" and
    /// "Supplies" as children. A renamed entry has to be changed in those places too.
    /// </summary>
    private static readonly (string Name, Action<MainUIEvent, SceneObject> Fill)[] cornerContents =
    [
        ("Mission", AddMission),
        ("Victim", AddVictim),
        ("Pause", AddPause),
        ("Body", AddBody),
        ("Supplies", AddSupplies),
        ("Gun", AddGunPanel),
    ];

    [Template("Prefab/UI/MainUI")]
    private static SceneObject Build()
    {
        SceneObject screen = UiScreen.New("MainUI");
        screen.Add<MainUIEvent>(hud => Lay(hud, screen));
        return screen;
    }

    /// <summary>
    /// The corners must be filled before AddModes, which reads lbWave, and the lists at the end
    /// need the crosshair, the fire area and the corner buttons to exist already.
    /// </summary>
    private static void Lay(MainUIEvent hud, SceneObject screen)
    {
        AddFireAreas(hud, screen);
        AddOverlays(hud, screen);
        AddScope(hud, screen);
        hud.sceneMarks = screen.AddGroup("SceneMarks", screen.Room()).Object;
        SceneObject corners = hud.corners = screen.AddGroup("Corners", screen.Room()).Object;
        foreach ((string name, Action<MainUIEvent, SceneObject> fill) in cornerContents)
        {
            fill(hud, corners.AddGroup(name, PlaceOf(name, corners)).Object);
        }

        SceneObject middle = screen.AddGroup("Middle", screen.Room()).Object;
        AddAim(hud, middle);
        AddNews(hud, middle);
        AddRageTime(hud, middle);
        AddBoss(hud, middle);
        AddModes(hud, middle);
        hud.firstMatch = MatchLesson.Build(middle);
        AddCheats(hud, screen);
        // These lists hold the objects themselves and not their names, so an object that is
        // rebuilt later would have to be put into its list again.
        hud.lsHideForSniperZoom = [hud.targetPanel.Object];
        hud._hideObjsWhenCaptureUI = [corners.Child("Pause")!, corners.Child("Supplies")!];
        hud.ObjsToHideInARBattle = [hud.btnFireBG, hud.btnPow, hud.missionProgressHolder];
    }

    /// <summary>Each corner's content back at its edges.</summary>
    public static void PlaceCorners(SceneObject corners)
    {
        // Goes by the name of each child. Whatever else is added directly under corners needs a
        // Widget and is placed by PlaceOf as well.
        foreach (SceneObject corner in corners.Children)
        {
            corner.Get<Widget>()!.Rect = PlaceOf(corner.Name, corners);
        }
    }

    private static Area PlaceOf(string corner, SceneObject corners)
    {
        // The page is the view less its margins, so the areas below are measured from there:
        // Victim, 50 down the page, begins 50 + 22 = 72 below the top of the view.
        Area page = corners.Room().Inset(Sides, Ends);
        // "Gun" has no line of its own and takes the last case. So does any unknown name, which
        // would land on the gun's place without an error.
        return corner switch
        {
            "Mission" => page.TopPart(64f).LeftPart(280f),
            "Victim" => page.WithoutTop(50f).TopPart(58f).LeftPart(266f),
            "Pause" => page.TopPart(40f).RightPart(78f),
            "Body" => page.BottomPart(58f).LeftPart(250f),
            "Supplies" => page.BottomPart(52f).Centre(4f * SlotPitch, 52f),
            _ => page.BottomPart(92f).RightPart(250f),
        };
    }

    /// <summary>The whole view is the fire button: a click on nothing else shoots.</summary>
    private static void AddFireAreas(MainUIEvent hud, SceneObject screen)
    {
        hud.btnFireBG = AddFireArea(hud, screen, "FireBtn");
        hud.btnFireAR = AddFireArea(hud, screen, "FireBtnAR");
        // Both areas cover the whole screen, so one of them is kept off. FireButton in MainUIEvent
        // picks the AR area whenever it is active and the plain one otherwise.
        hud.btnFireAR.Active = false;
    }

    private static SceneObject AddFireArea(MainUIEvent hud, SceneObject screen, string name)
    {
        SceneObject area = screen.AddGroup(name, screen.Room()).Object;
        area.Add<TouchArea>();
        // Presses reach the hud through this target. StepAiming also sends OnPress to the area
        // directly while the pointer is captured.
        area.Add<FireBtnEvent>(button => button.target = hud.Object);
        return area;
    }

    /// <summary>Darkens the ends of the view under the numbers, and colours its edges in danger, healing and rage.</summary>
    private static void AddOverlays(MainUIEvent hud, SceneObject screen)
    {
        screen.AddGroup("Shades", screen.Room()).Object.Add<ViewShade>();
        hud.powFireEffect = AddRim(screen, "RageFire", Palette.SignalDeep, 0.75f);
        // This pulse is not switched off like the tweens below, so making the rim active is enough
        // to see it beat.
        Pulse(hud.powFireEffect, 0.55f, 1f, 0.35f);

        Color blood = ((Color)Palette.DangerDeep).Times(0.9f);
        // The group itself stays active and its two rims start inactive, so the blow and the
        // lasting warning can be shown separately.
        hud.tweealphLowHPOB = screen.AddGroup("LowHealth", screen.Room()).Object;
        // A single blow: the colour drops from 0.8 to nothing within 0.6 seconds.
        AddRim(hud.tweealphLowHPOB, "Blow", Palette.Danger, 1f)
            .Add<TweenColor>(tween =>
            {
                tween.From = blood.WithAlpha(0.8f);
                tween.To = blood.WithAlpha(0f);
                tween.Duration = 0.6f;
                tween.On = false;
            });
        SceneObject tip = AddRim(hud.tweealphLowHPOB, "Tip", Palette.Danger, 0f);
        // The lasting warning swings between 0.35 and 0.75, 0.55 seconds each way, and does not
        // fade out fully.
        hud.tweenLowHPTip = tip.Add<TweenColor>(tween =>
        {
            tween.From = blood.WithAlpha(0.35f);
            tween.To = blood.WithAlpha(0.75f);
            tween.Duration = 0.55f;
            tween.Style = TweenStyle.PingPong;
            tween.Ease = Ease.InOutSine;
            tween.On = false;
        });

        // The rim is built fully transparent, and its tween brings the visible colour, from 0.6
        // down to nothing in 0.9 seconds.
        hud.tweealphRestoreHPOB = AddRim(screen, "Healed", Palette.Sea, 0f);
        hud.tweealphRestoreHPOB.Add<TweenColor>(tween =>
        {
            tween.From = ((Color)Palette.Sea).WithAlpha(0.6f);
            tween.To = ((Color)Palette.Sea).WithAlpha(0f);
            tween.Duration = 0.9f;
            tween.On = false;
        });
    }

    /// <summary>
    /// Returns the rim switched off, so the caller's effect needs its object made active. The
    /// opacity goes into the sprite's colour and is what shows until a colour tween replaces it.
    /// </summary>
    private static SceneObject AddRim(SceneObject parent, string name, Color color, float opacity)
    {
        Sprite rim = parent.AddSprite(name, "rim", parent.Room());
        rim.Color = color.WithAlpha(opacity);
        rim.Object.Active = false;
        return rim.Object;
    }

    /// <summary>Fades to and fro for as long as the thing shows.</summary>
    private static void Pulse(SceneObject thing, float from, float to, float seconds) =>
        thing.Add<TweenAlpha>(tween =>
        {
            // The seconds count one way: the rage rim takes 0.35 up and 0.35 down, 0.7 for a full
            // beat.
            tween.From = from;
            tween.To = to;
            tween.Duration = seconds;
            tween.Style = TweenStyle.PingPong;
            tween.Ease = Ease.InOutSine;
        });
}
