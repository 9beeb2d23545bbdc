/*
 * Builds the depot page from code and keeps its moving parts current. Build lays out the machine
 * with its reels, needles and video button, then the board with the spin count, progress bar and
 * milestone cards. The fields filled here are what the other methods of the class read, so Build
 * has to finish before a refresh, a step or ShowSpinInfo. After that RefreshButtons brings buttons
 * and timer up to date, and UpdateProcessBar moves the needles a little in each late step.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>The machine on its counter, and the milestones beside it.</summary>
public sealed partial class ControlTimingGift
{
    /// <summary>
    /// Length of the upright progress bar, used as its height. The milestone cards are placed on
    /// the same scale.
    /// </summary>
    private const float spinProgressBarW = 380f,
        BoardWidth = 192f;

    /// <summary>How far a gauge's needle turns to either side, in degrees.</summary>
    private const float NeedleSwing = 120f;

    private DepotReel[] reels = [];
    private ControlTimingMilestone[] milestones = [];
    private Sprite[] processBar = [];
    private Button btnVideoSpin = null!,
        spinInfo = null!;
    private Label NextFree_Timer = null!,
        spinCount = null!;
    private Sprite spinProgress = null!;

    /// <summary>
    /// Current and wanted needle position, both from 0 to 1 and shared by the needles.
    /// </summary>
    private float processBarVal,
        processBarGoal;

    protected override void Build()
    {
        Object.AddPicture("Room", Object.Room(), Backdrops.Depot);
        TopBar.Add(Object, Say("Supply depot"), Say("Each reel has its free spin. After that it costs gold."), OnBack);
        Area page = Object.Room().WithoutTop(TopBar.Height);
        AddMachine(page.Centre(DepotPlan.Width, DepotPlan.Height).Move(DepotPlan.ShiftX, DepotPlan.ShiftY));
        // Centres half of both widths apart would make machine and board touch; the extra 18 opens
        // a gap.
        AddBoard(
            page.Centre(BoardWidth, spinProgressBarW + 112f)
                .Move(DepotPlan.ShiftX + (DepotPlan.Width + BoardWidth) / 2f + 18f, 0f)
        );
    }

    private void AddMachine(Area place)
    {
        SceneObject machine = Object.AddGroup("Machine", place).Object;
        NextFree_Timer = machine.AddLabel(
            "NextFree_Timer",
            "",
            TypeScale.Button,
            DepotPlan.Header,
            Palette.Signal,
            TextAlign.Centre
        );
        processBar = [.. DepotPlan.Dials.Select((dial, i) => machine.AddSprite($"Needle{i}", "depot.needle", dial))];
        // The index given to a reel comes back through its two callbacks, which use it to look up
        // the reel, so the array order must match the panel IDs.
        reels = [.. Enumerable.Range(0, DepotPlan.Reels).Select(reel => DepotReel.Add(machine, reel, SetFreeSpin, SetGoldSpin))];
        foreach (DepotReel reel in reels)
        {
            reel.Spin.Stopped += () => AddGift(reel);
        }

        btnVideoSpin = machine.AddButton("btnVideoSpin2", " ", DepotPlan.Footer, ClickSpinVideo);
        Area sign = btnVideoSpin.Face!.Room().LeftPart(64f).Centre(Symbols.Size, Symbols.Size);
        btnVideoSpin.AddTinted(btnVideoSpin.Face!.AddSymbol("Symbol", "video", sign));
        Area gain = btnVideoSpin.Face!.Room().RightPart(110f).WithoutRight(Metrics.Gap);
        string all = $"{DepotPlan.Reels} × {Say("FREE")}";
        btnVideoSpin.AddTinted(btnVideoSpin.Face!.AddLabel("Gain", all, TypeScale.Caption, gain, align: TextAlign.Right));
    }

    private void AddBoard(Area place)
    {
        SceneObject board = Object.AddPlate("Board", "panel", place).Object;
        new SceneObject("Rewards", board).Add<Exhibit>(exhibit => exhibit.Rect = board.Room());
        Area room = board.Room().Inset(Metrics.Gap, Metrics.Gap);
        SceneObject head = board.AddCard("BtnSpinInfo", room.TopPart(74f), ToggleSpinInfo).Object;
        Area lines = head.Room().Inset(Metrics.Hair, Metrics.Hair);
        head.AddLabel(
            "Title",
            Say("SPIN REWARDS"),
            TypeScale.Button,
            lines.TopPart(24f).Inset(Metrics.Hair, 0f),
            align: TextAlign.Centre
        );
        head.AddLabel(
            "CountTitle",
            Say("SPIN COUNTS"),
            TypeScale.Caption,
            lines.WithoutTop(24f).TopPart(16f),
            Palette.Ash,
            TextAlign.Centre
        );
        spinCount = head.AddLabel("Count", "", TypeScale.Figure, lines.BottomPart(25f), align: TextAlign.Centre);
        Area bar = room.BottomPart(spinProgressBarW).LeftPart(12f);
        board.AddPlate("Track", "well", bar);
        spinProgress = board.AddSprite("Progress", "depot.bar", bar.Inset(3f));
        spinProgress.FillDirection = FillDirection.Up;
        Area cards = room.BottomPart(spinProgressBarW).WithoutLeft(24f);
        milestones =
        [
            .. Rules
                .Take(NumberOfMilestones)
                .Select(
                    (rule, i) =>
                    {
                        // A card's top edge lies level with the bar's fill at its number of spins:
                        // with 50 of at most 100 spins the height is 190 of 380. The float cast
                        // keeps the division from rounding down to 0.
                        float height = rule.numSpin / (float)MaxNumSpinBonusRule * spinProgressBarW;
                        Area card = cards
                            .WithoutBottom(height - ControlTimingMilestone.Height)
                            .BottomPart(ControlTimingMilestone.Height);
                        return ControlTimingMilestone.Add(board, i, card, OnClaimMilestoneReward);
                    }
                ),
        ];
        AddSpinInfo(board, room.WithoutTop(82f).TopPart(132f));
    }

    private void AddSpinInfo(SceneObject board, Area place)
    {
        spinInfo = board.AddCard("SpinInfo", place, ToggleSpinInfo, chosen: true);
        spinInfo.Object.AddText(
            "Text",
            Say("Every spin counts towards these rewards. When all three are claimed, the count begins anew."),
            spinInfo.Object.Room().Inset(Metrics.Gap, Metrics.Small),
            Palette.Bone
        );
    }

    /// <summary>The explanation of the milestones, in the place of the last one.</summary>
    private void ShowSpinInfo(bool isShown)
    {
        spinInfo.Object.Active = isShown;
        milestones[^1].Object.Active = !isShown;
    }

    private void ToggleSpinInfo() => ShowSpinInfo(!spinInfo.Object.Active);

    private void RefreshButtons()
    {
        Array.ForEach(reels, reel => reel.RefreshButtons());
        CheckVideoSpin();
        // A null wait means there is nothing to count down. Rounding up keeps the last fraction of
        // a second at 1 rather than 0.
        NextFree_Timer.Text = Game.WaitForFreeSpin() is { } wait
            ? $"{Say("Next free spin")}  {VUtil.TimeToString((int)MathF.Ceiling(wait), "00 : 00 : 00")}"
            : Say("Free spins are ready");
    }

    /// <summary>The gauges' needles tremble while a reel turns, and sink back when none does.</summary>
    private void UpdateProcessBar()
    {
        const float PerSecond = 1f;
        // A new goal is chosen only once the last is reached, so a stop in mid-swing first
        // completes that swing and then sinks to 0. At rest on 0 nothing is chosen. The exact
        // comparison works because the step below lands on the goal itself.
        if (processBarVal == processBarGoal && (isSpinning() || processBarVal > 0f))
        {
            processBarGoal = isSpinning() ? Math.Clamp(processBarVal + Rng.Range(-0.5f, 0.5f), 0f, 1f) : 0f;
        }

        float way = processBarGoal - processBarVal,
            step = PerSecond * TimeScaleManager.ScaleDeltaTime;
        // Moves at most one step and never past the goal: from 0.30 towards 0.50 with a step of
        // 0.02 it gets 0.32, and from 0.49 it gets 0.50.
        processBarVal = MathF.Abs(way) <= step ? processBarGoal : processBarVal + MathF.CopySign(step, way);
        foreach (Sprite needle in processBar)
        {
            // A value of 0 gives +120 degrees, 0.5 gives 0 and 1 gives -120.
            needle.Object.LocalAngles = new(0f, 0f, NeedleSwing * (1f - 2f * processBarVal));
        }
    }
}
