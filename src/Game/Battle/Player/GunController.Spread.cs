using SableFen.Engine;
using SableFen.Game.Battle.Hud;

namespace SableFen.Game.Battle.Player;

/// <summary>The spread opens with every shot and closes again when the gun rests.</summary>
public sealed partial class GunController
{
    private const double RestBeforeClosing = 0.1;

    private int maxChangeAccuracy = 3;
    private bool needUpdateAccuracy;
    private double timeUpdateAccuracy;

    /// <summary>Where the spread is going, and by how many percent a second. It rests at speed 0.</summary>
    private float accuracyGoal,
        accuracySpeed;

    /// <summary>Spread in percent of the widest.</summary>
    public float curAccuracy { get; set; }
    public int minAccuracy { get; set; }
    public int maxAccuracy { get; set; } = 100;

    /// <summary>How fast the spread opens, and closes.</summary>
    public float alphaUpRadius { get; set; }
    public float alphaDownRadius { get; set; }

    /// <summary>Of the spread now, and at its widest.</summary>
    public float curRadius { get; set; }
    public float maxRadius { get; set; }

    /// <summary>Opens the spread by one step. The names speak of accuracy, which falls as the spread grows.</summary>
    public void DescreaseAccuracy()
    {
        int range = maxAccuracy - minAccuracy;
        if (range >= 1 && alphaUpRadius > 0)
        {
            needUpdateAccuracy = true;
            Open((range + maxChangeAccuracy - 1) / maxChangeAccuracy);
        }
    }

    /// <summary>Opens it by so many percent.</summary>
    public void DescreaseAccuracyMoving(float deltaDist)
    {
        if (maxAccuracy - minAccuracy >= 1 && alphaUpRadius > 0 && Open(deltaDist))
        {
            needUpdateAccuracy = true;
        }
    }

    /// <summary>Closes it. A gun that never steadies stays as it is.</summary>
    public void IncreaseAccuracy()
    {
        if (maxAccuracy - minAccuracy >= 1 && curAccuracy != minAccuracy)
        {
            accuracyGoal = minAccuracy;
            accuracySpeed = (maxAccuracy - minAccuracy) * alphaDownRadius / 100;
        }
    }

    public void UpdateAccuracy()
    {
        curRadius = maxRadius * curAccuracy / 100;
        MainUIEvent.Instance?.UpdateTaget();
    }

    private bool Open(float step)
    {
        float goal = MathF.Min(curAccuracy + step, maxAccuracy);
        accuracySpeed = 0;
        if (goal == curAccuracy)
        {
            return false;
        }

        accuracyGoal = goal;
        accuracySpeed = (goal - curAccuracy) * alphaUpRadius * maxChangeAccuracy / 100;
        timeUpdateAccuracy = Clock.RealTime;
        return true;
    }

    private void ResetSpread()
    {
        curAccuracy = 0;
        minAccuracy = 0;
        maxAccuracy = 100;
        maxChangeAccuracy = 3;
        accuracySpeed = 0;
        needUpdateAccuracy = false;
        timeUpdateAccuracy = Clock.RealTime;
        UpdateAccuracy();
    }

    private void MoveSpread()
    {
        if (accuracySpeed > 0)
        {
            float remaining = accuracyGoal - curAccuracy,
                step = accuracySpeed * Clock.Delta;
            bool arrives = MathF.Abs(remaining) <= step;
            curAccuracy = arrives ? accuracyGoal : curAccuracy + MathF.CopySign(step, remaining);
            accuracySpeed = arrives ? 0 : accuracySpeed;
            UpdateAccuracy();
        }
    }

    private void CloseSpread()
    {
        if (needUpdateAccuracy && Clock.RealTime - timeUpdateAccuracy > RestBeforeClosing)
        {
            IncreaseAccuracy();
            needUpdateAccuracy = false;
        }
    }
}
