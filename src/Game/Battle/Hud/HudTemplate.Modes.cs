/*
 * Builds the parts that belong to single kinds of battle, and with them the sniper scope and the
 * developers' cheat buttons. Lay calls AddScope before the corners are filled, AddModes after
 * them, because the block panels hang on an object that the hud must hold by then, and AddCheats
 * near the end. CentreScore is different: it runs on a finished HUD and moves existing parts to
 * the places used in trials.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;

namespace SableFen.Game.Battle.Hud;

/// <summary>What single kinds of battle show, hidden until they ask for it.</summary>
internal static partial class HudTemplate
{
    /// <summary>
    /// The score, the clock and the scanning panels share the area top, and their places within it
    /// overlap, so they are meant for different battles and not for one view together.
    /// </summary>
    private static void AddModes(MainUIEvent hud, SceneObject parent)
    {
        Area top = NoticePlaces.ModePanel(parent.Room());
        SceneObject score = parent.AddGroup("Score", top.BottomPart(30f).Centre(320f, 26f)).Object;
        // The label's 240 units in the middle of 320 leave 40 at either end. The icon takes the
        // last 26 on the right, which keeps 14 between the two.
        hud.lbSpecialWeaponChallengeScore = score
            .AddLabel("Label", "", TypeScale.Heading, score.Room().Centre(240f, 26f), align: TextAlign.Centre)
            .OverSigns();
        hud.SpecialWeaponChallengeScoreIcon = score.AddIcon("Icon", "star", score.Room().RightPart(26f));
        hud.goSpecialWeaponChallengeScore = score;

        hud.lbWorldOpsTime = parent
            .AddLabel(
                "WorldOpsTime",
                "",
                TypeScale.Headline with
                {
                    TabularDigits = true,
                },
                top.TopPart(40f).Centre(140f, 36f),
                align: TextAlign.Centre
            )
            .OverSigns();
        // Cutting the top 140 units down to their lowest 50 gives a strip from 90 to 140 below the
        // top edge, 200 wide at the right. Its height holds one row of 48-unit cells.
        hud.HudModGrid = parent.AddGrid("ModHud", parent.Room().TopPart(140f).RightPart(200f).BottomPart(50f), new(48f, 48f), 0);
        AddScanning(hud, parent, top);
        AddBlockPanels(hud, parent);
    }

    private static void AddBlockPanels(MainUIEvent hud, SceneObject parent)
    {
        // Needs lbWave to be set and to have a parent, or this throws. Lay fills the corners
        // before it calls AddModes, and that order must stay.
        SceneObject mission = hud.lbWave.Object.Parent!;
        hud.endlessProcess = mission.AddGroup("EndlessProcess", mission.Room()).Object.Add<EndlessProcessUI>();
        // Begins 24 units lower than the mission's room, while EndlessProcess takes the whole of
        // it.
        hud.ARScore = mission.AddGroup("ARScore", mission.Room().WithoutTop(24f)).Object.Add<ARScoreUI>();
        hud.waveBonusDialog = parent
            .AddGroup("WaveRewardPanel", parent.Room().Centre(380f, 250f).Move(0f, 4f))
            .Object.Add<WaveBonusDialog>();

        Button reset = parent.AddButton(
            "BtnResetAR",
            "",
            parent.Room().Centre(Metrics.TouchSize, Metrics.TouchSize).Move(0f, -150f),
            symbol: "turn"
        );
        reset.AnswerTo(hud);
        hud.btnResetAR = reset.Object;
        // The assignment runs from right to left and gives the same false to all three objects.
        hud.endlessProcess.Object.Active = hud.ARScore.Object.Active = hud.btnResetAR.Active = false;
    }

    private static void AddScanning(MainUIEvent hud, SceneObject parent, Area top)
    {
        // Of the 25 units in height the words take the upper 16 and the meter the lower 7, which
        // leaves 2 between them.
        SceneObject scanning = parent.AddGroup("Scanning", top.TopPart(25f).Centre(300f, 25f)).Object;
        hud.ScanningText = scanning
            .AddLabel("Label", "", TypeScale.Caption, scanning.Room().TopPart(16f), align: TextAlign.Centre)
            .OverSigns();
        hud.ScanningProgress = scanning.AddMeter("Meter", scanning.Room().BottomPart(7f), 0f, Palette.Signal);
        hud.scanningFlash = hud.ScanningProgress.Object.Add<TweenColor>(tween =>
        {
            // The flash starts from the colour the meter already has, so switching it on causes no
            // jump. With PingPong it then swings to the light colour and back, 0.4 seconds each
            // way.
            tween.From = Palette.Signal;
            tween.To = Palette.Bone;
            tween.Duration = 0.4f;
            tween.Style = TweenStyle.PingPong;
            tween.On = false;
        });
        hud.scanning = scanning;
        scanning.Active = false;

        // Starts 28 units down, 3 below the end of the scanning panel, so both can show at once.
        SceneObject countdown = parent.AddGroup("DetectPlaneCountdown", top.WithoutTop(28f)).Object;
        Area digits = countdown.Room().TopPart(22f);
        // The minutes cover -45 to -5 around the middle, the colon -5 to 5 and the seconds 5 to
        // 45. Aligned right, the minutes end at the colon whether they have one digit or two.
        hud.DetectPlaneCountdown_Minute = countdown
            .AddLabel("Minute", "", TypeScale.Figure, digits.Centre(40f, 22f).Move(-25f, 0f), align: TextAlign.Right)
            .OverScene();
        countdown.AddLabel("Colon", ":", TypeScale.Figure, digits.Centre(10f, 22f), align: TextAlign.Centre).OverScene();
        hud.DetectPlaneCountdown_Second = countdown
            .AddLabel("Second", "", TypeScale.Figure, digits.Centre(40f, 22f).Move(25f, 0f))
            .OverScene();
        Label hint = countdown
            .AddLabel("Hint2", "", TypeScale.Strong, countdown.Room().BottomPart(20f), Palette.Ash, TextAlign.Centre)
            .OverSigns();
        // The hint grows from a scale of zero once the tween is switched on. The end scale is not
        // set here, so it is whatever TweenScale starts with.
        hint.Object.Add<TweenScale>(tween =>
        {
            tween.From = default;
            tween.Duration = 0.3f;
            tween.On = false;
        });
        hud.DetectPlaneCountdown = countdown;
        countdown.Active = false;
    }

    private static void AddScope(MainUIEvent hud, SceneObject screen)
    {
        SceneObject scope = screen.AddPicture("SniperZoom", screen.Room(), new Painting("scope", ScopeView.Paint)).Object;
        SceneObject side = scope.AddGroup("Zoom", scope.Room().Centre(44f, 200f).Move(318f, 0f)).Object;
        // Without the lowest 30 units, 170 of the 200 remain for the slider. The value below takes
        // 22 of those 30, so 8 separate the two.
        Area line = side.Room().WithoutBottom(30f).Centre(20f, 170f);
        SceneObject track = side.AddGroup("Slider", line).Object;
        // The visible line is 2 wide, but the object that carries the slider is 20 wide.
        track.AddFill("Track", track.Room().Centre(2f, line.Height), Palette.Ash, 0.5f);
        // StepAiming adds the mouse wheel to this slider's value, 0.1 for each unit of the wheel,
        // while the scope is active. The scope's object must therefore stay the one kept in
        // sniperZoom.
        hud.sendSlider = track.Add<Slider>(slider =>
        {
            slider.IsVertical = true;
            slider.Knob = track.AddFill("Knob", track.Room().Centre(16f, 4f), Palette.Signal);
        });
        Label value = side.AddLabel("Value", "", TypeScale.Figure, side.Room().BottomPart(22f), align: TextAlign.Centre)
            .OverScene();
        hud.zoomSlider = side.Add<ZoomSlider>(zoom => zoom.zoomSide = value);
        hud.sniperZoom = scope;
        scope.Active = false;
    }

    private static void AddCheats(MainUIEvent hud, SceneObject screen)
    {
        // The names become the names of the button objects, and their order is the order of the
        // rows from the top.
        string[] names =
        [
            "BtnCheatWin",
            "LeftBtn",
            "BtnMovingSetting",
            "BtnEndlessRewardBoostCheat",
            "BtnCheatPow",
            "BtnAuto",
            "BtnOffBullet",
            "BtnCameraAnim",
            "SpAbFireBtn",
            "SpAbIceBtn",
            "SpAbLightningBtn",
            "BtnEndlessNextWave",
            "BtnEndlessNextReward",
            "BtnPlayerSetting",
            "BtnSpawnZombie",
            "BtnShowHideSetting",
            "BtnMinus",
            "BtnLight",
        ];
        // Matched to the names by index, so both lists need the same order, and a list of words
        // that is too short would throw in the loop. An empty word gives a button without a
        // caption.
        string[] words =
        [
            "Win",
            "Lose",
            "",
            "",
            "Rage",
            "Auto",
            "Tracers",
            "Shakes",
            "Fire ball",
            "Nova",
            "Lightning",
            "Next wave",
            "Next reward",
            "Player",
            "Models",
            "Show, hide",
            "One less",
            "L",
        ];
        // The height follows the number of names at 22 units a row: 18 names make 396. The Rows
        // call takes its gaps of 2 out of that height, so a card is a little lower than 22.
        SceneObject panel = screen
            .AddGroup("Cheats", screen.Room().WithoutTop(110f).LeftPart(140f).TopPart(names.Length * 22f).Move(Sides, 0f))
            .Object;
        Area[] places = panel.Room().Rows(names.Length, 2f);
        for (int i = 0; i < names.Length; i++)
        {
            Button button = panel.AddCard(names[i], places[i]);
            button.AnswerTo(hud);
            SceneObject face = button.Object;
            face.AddLabel("Label", words[i], TypeScale.Caption, face.Room().Inset(8f, 0f));
            // One button also shows a state at its right edge, over the same area as its caption,
            // which starts at the left.
            if (names[i] == "BtnAuto")
            {
                face.AddLabel("Status", "OFF", TypeScale.Caption, face.Room().Inset(8f, 0f), align: TextAlign.Right);
            }
        }

        // StepAiming reads this panel's Active flag: Tab frees the pointer for the buttons while
        // the panel shows and does nothing while it is hidden.
        hud.cheatPanel = panel;
        panel.Active = false;
    }

    /// <summary>Goal and score of the trials that are won by points.</summary>
    public static void CentreScore(MainUIEvent hud)
    {
        // The crosshair's group is a direct child of "Middle", so its parent is the group that
        // AddModes and AddNews also filled. Call this after Lay, when these fields are set.
        SceneObject middle = hud.targetPanel.Object.Parent!;
        // The goal gets its new parent first, because the area set next is worked out from the
        // middle group's room. The pose is not kept, as that area replaces it.
        hud.ChallengeObjective.Object.SetParent(middle, keepPose: false);
        hud.ChallengeObjective.Rect = NoticePlaces.TrialGoal(middle.Room());
        hud.ChallengeObjective.Align = TextAlign.Centre;
        hud.goSpecialWeaponChallengeScore.Get<Widget>()!.Rect = NoticePlaces.TrialScore(middle.Room());
        // The titles are lowered by AlertLift just as in AddNews, so an alert asked for at 100
        // still falls in the middle of its place.
        hud.titles.Get<Widget>()!.Rect = NoticePlaces.TrialTitle(middle.Room()).Move(0f, -AlertLift);
    }
}
