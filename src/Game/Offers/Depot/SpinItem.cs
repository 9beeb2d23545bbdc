using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Offers;

/// <summary>
/// One reel: a strip of prizes that runs upwards past the pay line. The prize is drawn before it starts, and the strip stops
/// exactly on it. Lengths are interface units.
/// </summary>
public sealed class SpinItem(List<ConfigTGItemData> rows)
{
    /// <summary>The height of a cell.</summary>
    public const float Pitch = 84f;

    /// <summary>The strip moves in steps no longer than this, in seconds, so that a slow frame cannot carry it past its prize.</summary>
    private const float LongestStep = 1f / 60f;

    /// <summary>Speed as a part of the highest, over seconds: the reel draws back by a third of a cell first.</summary>
    private static readonly Curve curveStart = Curve.Eased((0f, 0f), (0.07f, -0.18f), (0.17f, 0f), (0.55f, 1f));

    /// <summary>The same over the way to the prize, from 0 to 1.</summary>
    private static readonly Curve curveDown = new(new CurveKey(0f, 1f, 0f, -0.5f), new CurveKey(1f, 0.02f, -0.9f));

    /// <summary>Over seconds again, but as a part of the slowest speed: past the prize, back, and to rest.</summary>
    private static readonly Curve curveEnd = Curve.Eased(
        (0f, 1f),
        (0.11f, 0f),
        (0.19f, -0.85f),
        (0.3f, 0f),
        (0.37f, 0.3f),
        (0.46f, 0f)
    );

    private float curStartTime,
        curEndTime;

    /// <summary>The strip passed a cell, or came to rest.</summary>
    public event Action? Ticked;

    /// <summary>At rest on its prize.</summary>
    public event Action? Stopped;

    public IReadOnlyList<ConfigTGItemData> configItems => rows;

    public int nOfItems => rows.Count;

    public SpinState curstate { get; private set; }

    /// <summary>It turns.</summary>
    public bool isActive => curstate != SpinState.None;

    /// <summary>The row at the pay line.</summary>
    public int curItemID { get; private set; } = 1;

    /// <summary>The row that this spin was dealt.</summary>
    public int targetItemID { get; private set; } = -1;

    /// <summary>Cells still to pass.</summary>
    public int loopCount { get; private set; }

    /// <summary>Units a second.</summary>
    public float curSpeed { get; private set; }

    /// <summary>How far the strip has run since its second row stood at the pay line.</summary>
    public float Position { get; private set; }

    private float Length => Pitch * nOfItems;

    /// <summary>Walks the rows and takes each one's weight off the draw. Past all weights, it is the last row.</summary>
    /// <param name="draw">0 to 100.</param>
    public static int Choose(IReadOnlyList<ConfigTGItemData> rows, Func<ConfigTGItemData, float> weight, float draw)
    {
        for (int row = 0; row < rows.Count; row++)
        {
            if (draw < weight(rows[row]))
            {
                return row;
            }

            draw -= weight(rows[row]);
        }

        return rows.Count - 1;
    }

    /// <param name="target">The row to stop on.</param>
    /// <param name="scroll">About how many cells to pass on the way.</param>
    public void Start(int target, int scroll)
    {
        (targetItemID, curSpeed) = (target, TGConst.maxSpeed);
        loopCount = target + nOfItems * (scroll / nOfItems) + nOfItems - curItemID;
        curStartTime = curEndTime = 0f;
        curstate = SpinState.Start;
    }

    public void Advance(float seconds)
    {
        for (; seconds > 0f && isActive; seconds -= LongestStep)
        {
            Step(MathF.Min(seconds, LongestStep));
        }
    }

    /// <summary>Stands on its prize at once.</summary>
    public void Finish()
    {
        if (isActive)
        {
            curItemID = targetItemID;
            Position = Pitch * ((targetItemID + nOfItems - 1) % nOfItems);
            Rest();
        }
    }

    private void Step(float time)
    {
        switch (curstate)
        {
            case SpinState.Start:
                curStartTime += time;
                curSpeed = TGConst.maxSpeed * curveStart.At(curStartTime);
                Move(curSpeed * time);
                if (curStartTime >= curveStart.Span)
                {
                    curstate = SpinState.Up;
                }

                break;
            case SpinState.Up:
                Move(curSpeed * time);
                FollowPayLine();
                if (loopCount <= TGConst.scrollLimit)
                {
                    curstate = SpinState.Down;
                }

                break;
            case SpinState.Down:
                Move(curSpeed * time);
                FollowPayLine();
                curSpeed = SpeedOnTheWay();
                if (curSpeed <= 0f)
                {
                    curstate = SpinState.End;
                }

                break;
            case SpinState.End:
                curEndTime += time;
                Move(TGConst.maxSpeed / TGConst.scrollLimit * curveEnd.At(curEndTime) * time);
                if (curEndTime >= curveEnd.Span)
                {
                    Position = MathF.Round(Position / Pitch) * Pitch % Length;
                    Rest();
                }

                break;
        }
    }

    private void Rest()
    {
        (curstate, curSpeed) = (SpinState.None, 0f);
        Ticked?.Invoke();
        Stopped?.Invoke();
    }

    private float SpeedOnTheWay()
    {
        if (curItemID == targetItemID && loopCount <= 0)
        {
            return 0f;
        }

        float left = Pitch * loopCount - Position % Pitch + Pitch;
        float part = curveDown.At(1f - left / (Pitch * TGConst.scrollLimit));
        return TGConst.maxSpeed * MathF.Max(part, 1f / TGConst.scrollLimit);
    }

    private void Move(float up)
    {
        Position = (Position + up) % Length;
        Position += Position < 0f ? Length : 0f;
    }

    private void FollowPayLine()
    {
        int now = ((int)(Position / Pitch) + 1) % nOfItems;
        if (now != curItemID)
        {
            loopCount -= (nOfItems + now - curItemID) % nOfItems;
            curItemID = now;
            Ticked?.Invoke();
        }
    }
}
