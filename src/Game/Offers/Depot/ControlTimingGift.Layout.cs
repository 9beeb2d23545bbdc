using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>The machine on its counter, and the milestones beside it.</summary>
public sealed partial class ControlTimingGift
{
    private const float spinProgressBarW = 380f,
        BoardWidth = 192f;

    /// <summary>How far a gauge's needle turns to either side, in degrees.</summary>
    private const float NeedleSwing = 120f;

    private DepotReel[] reels = [];
    private ControlTimingMilestone[] milestones = [];
    private Sprite[] processBar = [];
    private Button btnVideoSpin = null!;
    private Label NextFree_Timer = null!,
        spinCount = null!;
    private Sprite spinProgress = null!;

    private float processBarVal,
        processBarGoal;

    protected override void Build()
    {
        Object.AddPicture("Room", Object.Room(), Backdrops.Depot);
        TopBar.Add(Object, Say("Supply depot"), Say("Each reel has its free spin. After that it costs gold."), OnBack);
        Area page = Object.Room().WithoutTop(TopBar.Height);
        AddMachine(page.Centre(DepotPlan.Width, DepotPlan.Height).Move(DepotPlan.ShiftX, DepotPlan.ShiftY));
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
        reels = [.. Enumerable.Range(0, DepotPlan.Reels).Select(reel => DepotReel.Add(machine, reel, SetFreeSpin, SetGoldSpin))];
        foreach (DepotReel reel in reels)
        {
            reel.Spin.Stopped += () => AddGift(reel);
        }

        btnVideoSpin = machine.AddButton("btnVideoSpin2", " ", DepotPlan.Footer, ClickSpinVideo);
        Area sign = btnVideoSpin.Face!.Room().LeftPart(64f).Centre(Symbols.Size, Symbols.Size);
        btnVideoSpin.AddTinted(btnVideoSpin.Face!.AddSymbol("Symbol", "video", sign));
        Area gain = btnVideoSpin.Face!.Room().RightPart(110f).WithoutRight(Metrics.Gap);
        btnVideoSpin.Face!.AddLabel(
            "Gain",
            $"{DepotPlan.Reels} × {Say("FREE")}",
            TypeScale.Caption,
            gain,
            Palette.Signal,
            TextAlign.Right
        );
    }

    private void AddBoard(Area place)
    {
        SceneObject board = Object.AddPlate("Board", "panel", place).Object;
        Area room = board.Room().Inset(Metrics.Gap, Metrics.Gap);
        board.AddLabel("Title", Say("SPIN REWARDS"), TypeScale.Button, room.TopPart(24f), align: TextAlign.Centre);
        board.AddLabel(
            "CountTitle",
            Say("SPIN COUNTS"),
            TypeScale.Caption,
            room.WithoutTop(28f).TopPart(16f),
            Palette.Ash,
            TextAlign.Centre
        );
        spinCount = board.AddLabel("Count", "", TypeScale.Figure, room.WithoutTop(46f).TopPart(24f), align: TextAlign.Centre);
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
                        float height = rule.numSpin / (float)MaxNumSpinBonusRule * spinProgressBarW;
                        Area card = cards
                            .WithoutBottom(height - ControlTimingMilestone.Height)
                            .BottomPart(ControlTimingMilestone.Height);
                        return ControlTimingMilestone.Add(board, i, card, OnClaimMilestoneReward);
                    }
                ),
        ];
    }

    private void RefreshButtons()
    {
        Array.ForEach(reels, reel => reel.RefreshButtons());
        CheckVideoSpin();
        NextFree_Timer.Text = Game.WaitForFreeSpin() is { } wait
            ? $"{Say("Next free spin")}  {VUtil.TimeToString((int)MathF.Ceiling(wait), "00 : 00 : 00")}"
            : Say("Free spins are ready");
    }

    /// <summary>The gauges' needles tremble while a reel turns, and sink back when none does.</summary>
    private void UpdateProcessBar()
    {
        const float PerSecond = 1f;
        if (processBarVal == processBarGoal && (isSpinning() || processBarVal > 0f))
        {
            processBarGoal = isSpinning() ? Math.Clamp(processBarVal + Rng.Range(-0.5f, 0.5f), 0f, 1f) : 0f;
        }

        float way = processBarGoal - processBarVal,
            step = PerSecond * TimeScaleManager.ScaleDeltaTime;
        processBarVal = MathF.Abs(way) <= step ? processBarGoal : processBarVal + MathF.CopySign(step, way);
        foreach (Sprite needle in processBar)
        {
            needle.Object.LocalAngles = new(0f, 0f, NeedleSwing * (1f - 2f * processBarVal));
        }
    }
}
