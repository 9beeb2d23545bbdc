/*
 * Builds the corners of the battle HUD: goal, victim, pause, armour and health, supplies, and gun.
 * Each Add method lays its parts out in the corner it is given and stores in MainUIEvent those
 * that the HUD changes later; nothing here updates them. AddGauge, AddSlot, AddKeySlot and
 * AddCount make the repeated pieces and return the handles. Buttons are bound through AnswerTo, so
 * their object names are part of the contract with MainUIEvent.OnClick.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>Mission, health, supplies and gun.</summary>
internal static partial class HudTemplate
{
    /// <summary>
    /// Width of a grid cell. The card in it is 8 narrower, 84, which leaves the gap between slots.
    /// </summary>
    private const float SlotPitch = 92f;

    /// <summary>Of a slot that refuses.</summary>
    private const float ShakeDegrees = 8f,
        ShakeSeconds = 0.5f;

    /// <summary>Of a beginner's hint: it stands above the armour, and a long one above the slots in the middle.</summary>
    private const float HintHeight = 22f,
        WidestHint = 520f;

    /// <summary>From the middle of the view to the hand that holds the gun, at the height of the hints.</summary>
    private const float BeforeHand = 30f;

    /// <summary>
    /// The wave stands in the top 20 of the corner, and the objective begins 4 below it.
    /// </summary>
    private static void AddMission(MainUIEvent hud, SceneObject corner)
    {
        hud.lbWave = corner.AddLabel("Wave", "", TypeScale.Button, corner.Room().TopPart(20f)).OverSigns();
        hud.ChallengeObjective = corner
            .AddText("ChallengeObjective", "", corner.Room().WithoutTop(24f), Palette.Bone, TypeScale.Strong)
            .OverSigns();
        hud.objectiveFlash = hud.ChallengeObjective.Object.Add<TweenColor>(tween =>
        {
            tween.From = Palette.Bone;
            tween.To = Palette.Danger;
            tween.Duration = 0.5f;
            tween.Style = TweenStyle.PingPong;
            // The flash lies ready but off; left on, the objective would swing between bone and
            // danger from the start.
            tween.On = false;
        });
    }

    /// <summary>Below the goal that names her: a gauge like the player's own, on a plate.</summary>
    private static void AddVictim(MainUIEvent hud, SceneObject corner)
    {
        SceneObject plate = corner.AddPlate("Plate", "well", corner.Room()).Object;
        Area room = plate.Room().Inset(8f, 5f);
        hud.lbVictimName = plate.AddLabel("Name", "", TypeScale.Button, room.TopPart(20f), Palette.Sea);
        (_, hud.victimHP, hud.lbVictimHP) = AddGauge(
            plate,
            "Gauge",
            "health",
            room.BottomPart(28f),
            Palette.Sea,
            TypeScale.Heading,
            13f
        );
        // Takes the same strip as the name, so the two would overlap if both had text at once.
        hud.lbVictimWarning = plate.AddLabel("Warning", "", TypeScale.Button, room.TopPart(20f), Palette.Danger);
        Pulse(hud.lbVictimWarning.Object, 0.55f, 1f, 0.3f);
        // The panel is the whole corner, so one switch shows plate, name and gauge together. It
        // starts hidden.
        hud.victimPanel = corner;
        corner.Active = false;
    }

    private static void AddPause(MainUIEvent hud, SceneObject corner)
    {
        // The HUD tells the click by this name; renaming the card here alone would leave the
        // button without its answer.
        Button pause = corner.AddCard("IGMBtn", corner.Room());
        pause.AnswerTo(hud);
        SceneObject face = pause.Object;
        face.Get<Sprite>()!.Alpha = 0.9f;
        face.AddKey("Key", "Esc", face.Room().LeftPart(44f).Centre(28f, 15f));
        face.AddSymbol("Symbol", "pause", face.Room().RightPart(36f).Centre(18f, 18f), Palette.Bone);
    }

    /// <summary>
    /// Armour lies above health. Only the armour's row is handed to the HUD, so only that one can
    /// be hidden as a whole; the health row is discarded.
    /// </summary>
    private static void AddBody(MainUIEvent hud, SceneObject corner)
    {
        (hud.armorRow, hud.armorBar, hud.lbArmor) = AddGauge(
            corner,
            "Armour",
            "shield",
            corner.Room().WithoutTop(3f).TopPart(26f),
            Palette.Ash,
            TypeScale.Figure,
            7f
        );
        (_, hud.HP_Bar, hud.lbHP) = AddGauge(
            corner,
            "Health",
            "health",
            corner.Room().BottomPart(32f),
            Palette.Bone,
            TypeScale.Heading,
            13f
        );

        // Passed as a function and not as an area, because its width depends on the display and
        // HintPlate asks again when the window changes.
        hud.hint = HintPlate.Add(corner, PlaceOfHint, growsUp: true);

        // The width ends at the hand, 30 past the middle of the view, until the display is 980
        // plus twice Sides wide; from there the cap of 520 holds. The strip is 22 high and moved
        // up by 19, so its lower edge is 3 below the corner's top, just where the armour row
        // begins.
        Area PlaceOfHint() =>
            corner
                .Room()
                .TopPart(HintHeight)
                .LeftPart(MathF.Min(WidestHint, Display.Size.X / 2f + BeforeHand - Sides))
                .Move(0f, HintHeight - 3f);
    }

    /// <summary>
    /// One row from left to right: symbol up to 24, amount from 28 to 70, meter from 82 to the end.
    /// These offsets are fixed, so a wider amount needs the meter moved too. The meter starts full
    /// and the amount empty, until the HUD writes them.
    /// </summary>
    private static (SceneObject Row, Meter Meter, Label Amount) AddGauge(
        SceneObject parent,
        string name,
        string symbol,
        Area place,
        Color color,
        TextStyle style,
        float thickness
    )
    {
        SceneObject row = parent.AddGroup(name, place).Object;
        Area room = row.Room();
        row.AddSymbol("Symbol", symbol, room.LeftPart(24f).Centre(19f, 19f), color);
        Label amount = row.AddLabel(
                "Amount",
                "",
                style with
                {
                    TabularDigits = true,
                },
                room.WithoutLeft(28f).LeftPart(42f),
                color,
                TextAlign.Right
            )
            .OverScene();
        Meter meter = row.AddMeter("Meter", room.WithoutLeft(82f).Centre(room.Width - 82f, thickness), 1f, color);
        return (row, meter, amount);
    }

    /// <summary>
    /// Four slots in one centred grid: grenades, aid kit, rage and turning. The first two also get
    /// a count; the HUD keeps each slot and its glow separately.
    /// </summary>
    private static void AddSupplies(MainUIEvent hud, SceneObject corner)
    {
        Grid row = hud.supplies = corner.Add<Grid>(grid =>
        {
            grid.CellSize = new Vector2(SlotPitch, corner.Room().Height);
            grid.IsCentred = true;
        });
        (hud.btnGrenades, hud.btnGrenadeEffect) = AddSlot(hud, row.Object, "BtnGrenades", "G");
        hud.btnGrenades.AddIcon("Icon", "grenade", SlotIcon(hud.btnGrenades));
        (hud.txtGrenadesCount, hud.grenadeCountEffect) = AddCount(hud.btnGrenades);

        (hud.btnAidKit, hud.btnAidEffect) = AddSlot(hud, row.Object, "BtnAidKit", "H");
        hud.btnAidKit.AddIcon("Icon", "aidKit", SlotIcon(hud.btnAidKit));
        (hud.txtAidKitCount, hud.aidCountEffect) = AddCount(hud.btnAidKit);

        AddRageSlot(hud, row.Object);
        (hud.obSwitchDir, hud.runEffect) = AddSlot(hud, row.Object, "SwitchBtn", "F");
        // The symbol itself is kept beside its slot, so that the HUD can change it without
        // touching the card or the key.
        hud.directionObj = hud.obSwitchDir.AddSymbol("Symbol", "turn", SlotIcon(hud.obSwitchDir).Centre(26f, 26f));
    }

    /// <summary>The bar is the ring of a dial; full, the whole slot lights up.</summary>
    private static void AddRageSlot(MainUIEvent hud, SceneObject row)
    {
        (hud.btnPow, hud.powEffect) = AddSlot(hud, row, "BtnPow", "Space");
        // The ground and the ring share one area and one sprite. The ring is added after the dim
        // ground, whose uncovered part shows what is still missing.
        SceneObject slot = hud.btnPow;
        Area face = slot.Room().LeftPart(45f).Centre(40f, 40f);
        Sprite ground = slot.AddSprite("Dial", "dial", face);
        ground.Color = ((Color)Palette.Edge).WithAlpha(0.6f);
        Sprite ring = slot.AddSprite("PowBar", "dial", face);
        ring.Color = Palette.Signal;
        hud.powBar = ring.Object.Add<QuadRadianAnim>(bar => bar.sprite = ring);
        slot.AddSymbol("Symbol", "rage", face.Centre(20f, 20f), Palette.Ash);

        hud.thumbBarEffect = slot.AddGroup("Thumb", face).Object;
        // Sits 16.8 above the middle of a group that shares the dial's centre, near the edge of a
        // dial with radius 20. Turning the group carries the spark round the ring, so the offset
        // must follow the dial's size.
        hud.thumbEffect = hud.thumbBarEffect.AddSprite("Spark", "dial.thumb", new Area(0f, 16.8f, 8f, 8f)).Object;

        // Holds what belongs to a full bar, so that one switch lights it all. Its symbol covers
        // the ash one of the same size and place.
        hud.goPow = slot.AddGroup("Ready", slot.Room()).Object;
        hud.goPow.AddSymbol("Symbol", "rage", face.Centre(20f, 20f), Palette.Signal);
        Label word = hud.goPow.AddLabel(
            "Word",
            Ui.UiScreen.Say("Rage"),
            TypeScale.Caption with
            {
                Tracking = 0f,
                LineHeight = 1.15f,
            },
            slot.Room().WithoutLeft(43f).WithoutRight(2f).TopPart(28f),
            Palette.Signal,
            TextAlign.Centre
        );
        // Two lines have to fit the strip of 28. In a slot 50 high it ends at 22 from the bottom,
        // and the key below reaches up to 21.
        word.MaxLines = 2;
    }

    private static void AddGunPanel(MainUIEvent hud, SceneObject corner)
    {
        Area room = corner.Room();

        // The kills' bar stands beside the clip counter, as far as that is long.
        SceneObject line = corner.AddGroup("Line", room.BottomPart(36f).RightPart(0f)).Object;
        // The line has no width and lies on the right edge of the panel, so its children are
        // measured leftwards from there: this label fills -120 to 0.
        hud.bulletNum = line.AddLabel("BulletNum", "", ClipFigure, new Area(-60f, 0f, 120f, 36f), align: TextAlign.Right)
            .OverScene();
        // Starts at the left end of the label's full width. The meter reaches 112 further, so it
        // lies from -232 to -120 as built. Everything in this group is placed from its right end,
        // so moving the group alone keeps the bar beside a shorter counter.
        SceneObject progress = line.AddGroup("MissionProgress", new Area(-120f, -1f, 0f, 20f)).Object;
        hud.missionProgress = progress.AddMeter("Meter", new Area(-56f, 0f, 112f, 7f), 0f, Palette.Signal);
        hud.missionProgressHolder = progress;
        // Centred on -112, the left end of the meter.
        progress.AddSprite("Thumb", Icons.SpriteName("skull"), new Area(-112f, 0f, 20f, 20f));
        progress
            .AddLabel(
                "Caption",
                Ui.UiScreen.Say("Kills"),
                TypeScale.Caption,
                new Area(-56f, -16f, 112f, 13f),
                Palette.Ash,
                TextAlign.Centre
            )
            .OverScene();

        // Leaves out the bottom line of 36 and a gap of 2.
        Area upper = room.WithoutBottom(38f);
        hud.lbGunName = corner
            .AddLabel("GunName", "", TypeScale.Caption, upper.TopPart(14f).RightPart(150f), Palette.Ash, TextAlign.Right)
            .OverScene();
        Area sprite = upper.WithoutTop(15f).RightPart(120f);
        hud.gunPicIngame = corner.AddSprite("GunPic", "", sprite.Centre(120f, 38f));
        hud.gunPicIngame.Color = ((Color)Palette.Bone).WithAlpha(0.9f);
        // A strip 3 high, moved down by its own height, so it lies right below the gun's area and
        // does not cover the picture.
        AddOverheat(hud, corner, sprite.BottomPart(3f).Move(0f, -3f));

        // The gun's 120 and a gap of 12. From the right edge, reload then lies from -184 to -132
        // and the gun change from -244 to -192, with 8 between them. The second slot's glow is not
        // kept, so it stays off.
        Area keys = sprite.Move(-132f, 0f);
        (hud.btnReload, hud.btnReloadEffect) = AddKeySlot(hud, corner, "ReloadBtn", "repeat", "R", keys.RightPart(52f));
        (hud.btnChangeGun, _) = AddKeySlot(hud, corner, "BtnChangeGun", "gun", "Q", keys.RightPart(52f).Move(-60f, 0f));
    }

    private static void AddOverheat(MainUIEvent hud, SceneObject parent, Area place)
    {
        SceneObject gauge = parent.AddGroup("OverHeat", place).Object;
        Meter bar = gauge.AddMeter("Heat", gauge.Room().Centre(place.Width, 4f), 0f, Palette.Signal);
        // As wide as the bar, 120, and moved left by 128: the text ends 8 before the bar and grows
        // away from it.
        Label loss = gauge
            .AddLabel(
                "Loss",
                "",
                TypeScale.Caption,
                gauge.Room().Centre(place.Width, 14f).Move(-128f, -14f),
                Palette.Danger,
                TextAlign.Right
            )
            .OverScene();
        // The control gets both parts while it is being added, so it has its meter and label from
        // the start.
        hud.overHeat = gauge.Add<OverHeatUIControl>(control =>
        {
            control.myProgress = bar;
            control.lbPercentDecr = loss;
        });
    }

    private static TextStyle ClipFigure { get; } = new(FontWeight.Bold, 31f, -0.01f, TabularDigits: true);

    /// <summary>A plate with room for an icon on the left and the name of its key at the lower right. Its hint glows around it.</summary>
    private static (SceneObject Slot, SceneObject Hint) AddSlot(MainUIEvent hud, SceneObject parent, string name, string key)
    {
        Button slot = parent.AddCard(name, new Area(0f, 0f, SlotPitch - 8f, 50f));
        slot.AnswerTo(hud);
        // A refused click is answered by the slot itself; an accepted one goes to the HUD.
        slot.Refused += () => ShakeHead(slot.Object);
        slot.Object.Get<Sprite>()!.Alpha = 0.9f;
        // A word such as "Space" needs twice the width of a single letter. The shift below moves
        // it 2 to the right, where a letter moves 2 to the left.
        float width = key.Length > 1 ? 36f : 18f;
        slot.Object.AddKey(
            "Key",
            key,
            slot.Object.Room().Inset(6f, 6f).RightPart(width).BottomPart(15f).Move(key.Length > 1 ? 2f : -2f, 0f)
        );
        return (slot.Object, AddHint(slot.Object));
    }

    /// <summary>There is none of it left.</summary>
    private static void ShakeHead(SceneObject slot)
    {
        // Starts tilted by 8 degrees and swings out elastically to zero, so the slot ends upright.
        // The reset before playing makes a second refusal start again from the full tilt.
        TweenRotation shake = Tween.Of<TweenRotation>(slot);
        (shake.From, shake.To) = (new Vector3(0f, 0f, ShakeDegrees), Vector3.Zero);
        (shake.Duration, shake.Ease) = (ShakeSeconds, Ease.OutElastic);
        shake.ResetToBeginning();
        shake.PlayForward();
    }

    /// <summary>
    /// The small kind of slot, 52 by 34, with symbol and key side by side. Unlike AddSlot it has no
    /// answer to a refused click.
    /// </summary>
    private static (SceneObject Slot, SceneObject Hint) AddKeySlot(
        MainUIEvent hud,
        SceneObject parent,
        string name,
        string symbol,
        string key,
        Area place
    )
    {
        Button slot = parent.AddCard(name, place.Centre(52f, 34f));
        slot.AnswerTo(hud);
        SceneObject face = slot.Object;
        face.Get<Sprite>()!.Alpha = 0.9f;
        face.AddSymbol("Symbol", symbol, face.Room().LeftPart(28f).Centre(16f, 16f), Palette.Bone);
        face.AddKey("Key", key, face.Room().RightPart(22f).LeftPart(16f).Centre(16f, 15f));
        return (face, AddHint(face));
    }

    private static SceneObject AddHint(SceneObject slot)
    {
        // The negative inset makes the glow 10 larger than the slot on each side, so it shows
        // around the card.
        Sprite hint = slot.AddSprite("Hint", "glow", slot.Room().Inset(-10f));
        hint.Color = Palette.Signal;
        Pulse(hint.Object, 0.35f, 1f, 0.45f);
        // Hidden until the HUD wants to point at the slot; the pulse is already attached, so
        // switching it on is enough.
        hint.Object.Active = false;
        return hint.Object;
    }

    /// <summary>The count, and its change, which rises over the icon: beside "1", a "-1" would read as the count.</summary>
    private static (Label Count, SceneObject Effect) AddCount(SceneObject slot)
    {
        // In a slot 84 wide this leaves 29 between icon and edge. It is raised by 9 to clear the
        // key in the lower right corner.
        Area place = slot.Room().WithoutLeft(46f).WithoutRight(9f).Move(0f, 9f);
        Label ghost = slot.AddLabel(
                "Change",
                "",
                TypeScale.Heading,
                SlotIcon(slot).Move(0f, -8f),
                Palette.Signal,
                TextAlign.Centre
            )
            .OverScene();
        ghost.Object.Add<TweenPosition>(tween =>
        {
            // Both ends are fixed when the slot is built, so each run starts over the icon and not
            // where the last one ended. Moving the label later would not move its path.
            tween.From = ghost.Object.LocalPosition;
            tween.To = ghost.Object.LocalPosition + new Vector3(0f, 18f, 0f);
            tween.Duration = 0.6f;
            tween.On = false;
        });
        ghost.Object.Add<TweenAlpha>(tween =>
        {
            tween.From = 1f;
            tween.To = 0f;
            // As long as the rise, so the change has faded out just when it reaches the top. A
            // change to one duration needs the other.
            tween.Duration = 0.6f;
            tween.On = false;
        });
        ghost.Text = "-1";
        // The object is hidden and both tweens are off, so whoever shows a change has to switch on
        // all three.
        ghost.Object.Active = false;
        return (slot.AddLabel("Count", "", TypeScale.Figure, place, Palette.Bone, TextAlign.Right), ghost.Object);
    }

    /// <summary>
    /// A square of 38 in the left 48 of the slot. The icons and the rising change both use it, so
    /// they stay aligned.
    /// </summary>
    private static Area SlotIcon(SceneObject slot) => slot.Room().LeftPart(48f).Centre(38f, 38f);

    /// <summary>Words in the upper part of the view, where signs, lamps and windows have letters and lights of their own.</summary>
    internal static Label OverSigns(this Label label)
    {
        // A label has one backing, so a later call of OverScene would replace this one.
        label.Backing = TextBacking.Ground;
        return label;
    }

    /// <summary>Lies on the scene instead of on a plate.</summary>
    internal static Label OverScene(this Label label)
    {
        label.Backing = TextBacking.Outline;
        return label;
    }

    /// <summary>Its clicks go to the HUD, which knows buttons by their names.</summary>
    private static void AnswerTo(this Button button, MainUIEvent hud)
    {
        // The target is the HUD's object and the method is found by name there; nameof keeps that
        // name right when the method is renamed.
        button.Target = hud.Object;
        button.TargetMethod = nameof(MainUIEvent.OnClick);
    }
}
