/*
 * Animates the reel towards an option that RandomReward has already drawn, so nothing here decides
 * the prize. InitSlot stacks the options, StartSpinning waits and sets the state to Start, and
 * Step then moves the reel each frame until it is back at Stop. Every movement goes through Move,
 * which shifts all options alike. curReward must be set before the reel leaves Stop, because
 * DrawnHeight reads it.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Hud;

/// <summary>The reel: it draws back, runs upwards past the drawn option, and sinks back onto it. Heights are interface units.</summary>
public sealed partial class WaveBonusDialog
{
    public enum SlotState
    {
        Stop,
        Start,
        Running,
        End,
    }

    /// <summary>
    /// Pitch is the distance between options. Swing is how far the reel draws back, the longest
    /// single move in Spin, and the height that the drawn option must pass before the run ends.
    /// </summary>
    private const float Pitch = 110f,
        Swing = 30f;

    /// <summary>Units a second.</summary>
    private const float RunningSpeed = 1200f,
        StartSpeed = 100f,
        EndSpeed = 150f;

    /// <summary>Seconds.</summary>
    private const float SpinDelay = 0.5f,
        LeastRun = 1f,
        TickEvery = 0.05f;

    private static readonly Curve curveStart = Curve.Eased((0f, 0.4f), (0.2f, 1.4f)),
        curveEnd = Curve.Eased((0f, 0.5f), (0.15f, 1.5f));

    /// <summary>
    /// CurTime counts seconds since the state began, moveDistance the units drawn back, and
    /// timeplaysound holds the time of the last tick in the run.
    /// </summary>
    private float CurTime,
        moveDistance,
        timeplaysound;

    public SlotState CurState { get; private set; }

    /// <summary>
    /// 0 is where the drawn option comes to rest. Option counts from 1, so the list must be in the
    /// order of Option for this index to find the right item.
    /// </summary>
    private float DrawnHeight => RewardRandomItems[curReward!.Option - 1].Object.LocalPosition.Y;

    protected override void Step()
    {
        CurTime += Clock.Delta;
        switch (CurState)
        {
            case SlotState.Start:
                float back = curveStart.At(CurTime) * StartSpeed * Clock.Delta;
                moveDistance += back;
                Move(-back);
                if (moveDistance >= Swing)
                {
                    (CurState, CurTime) = (SlotState.Running, 0f);
                }

                break;
            case SlotState.Running:
                Spin();
                break;
            case SlotState.End:
                // Capped by the height that is left, so the option cannot sink below 0: at height
                // 2 a step of 2.5 becomes 2.
                Move(-MathF.Min(DrawnHeight, curveEnd.At(CurTime) * EndSpeed * Clock.Delta));
                if (DrawnHeight < 0.01f)
                {
                    CurState = SlotState.Stop;
                    Tick();
                }

                break;
        }
    }

    private static void Tick() => SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID((int)EffectID.Spin));

    private void InitSlot(List<ConfigEndlessRewardRandomRecord> rewards)
    {
        // Stops a reel that still runs, so that Step does not move the newly placed options.
        // Option 1 is placed at 0 and option 3 at -220.
        CurState = SlotState.Stop;
        RewardRandomItems.Show(rewards, (item, reward) =>
        {
            ShowPrize(item.Object, (eTypeGiftReward)reward.IdItem, reward.Number);
            item.Object.LocalPosition = new Vector3(0f, -Pitch * (reward.Option - 1), 0f);
        });
    }

    private IEnumerator<Wait> StartSpinning(float time)
    {
        yield return Wait.Seconds(time);
        (CurState, CurTime, moveDistance) = (SlotState.Start, 0f, 0f);
        Tick();
    }

    private void Spin()
    {
        if (Clock.Time - timeplaysound >= TickEvery)
        {
            timeplaysound = Clock.Time;
            Tick();
        }

        // In short moves, or a long frame could carry the drawn option past the heights at which the reel stops.
        for (float left = RunningSpeed * Clock.Delta; left > 0f && CurState == SlotState.Running; left -= Swing)
        {
            // A frame of 0.05 seconds makes 60 units, done as two moves of 30.
            Move(MathF.Min(left, Swing));
            int count = RewardRandomItems.Count;
            for (int i = 0; i < count; i++)
            {
                if (RewardRandomItems[i].Object is { LocalPosition.Y: > Pitch } item)
                {
                    // The option before it in the list, counted round, is the lowest one. With
                    // four options and the first at 115, the last is at -215, so the first goes to
                    // -325 and the spacing holds.
                    item.LocalPosition = RewardRandomItems[(i + count - 1) % count].Object.LocalPosition - Vector3.UnitY * Pitch;
                }
            }

            // The drawn option must be above its resting place, as the End state only moves down.
            // It sinks from somewhere between Swing and Pitch.
            if (CurTime > LeastRun && DrawnHeight > Swing)
            {
                (CurState, CurTime) = (SlotState.End, 0f);
            }
        }
    }

    /// <summary>
    /// All options move by the same amount, which keeps the even spacing that the wrap in Spin
    /// relies on.
    /// </summary>
    private void Move(float up)
    {
        foreach (Widget item in RewardRandomItems)
        {
            item.Object.LocalPosition += Vector3.UnitY * up;
        }
    }
}
