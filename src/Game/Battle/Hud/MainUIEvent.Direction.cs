using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Hud;

/// <summary>At some stand points the player can face another way.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>The railway runs four ways. A turn begins this far before the heading reached.</summary>
    private static readonly int[] config360Angle = [0, 106, 180, 235];
    private const int TurnTolerance = 15;

    internal SceneObject obSwitchDir = null!,
        runEffect = null!;
    internal Sprite directionObj = null!;

    private float Heading => (player.Object.LocalAngles.Y % 360f + 360f) % 360f;

    public void SwitchBtnOnClick()
    {
        runEffect.Active = false;
        if (fighter != null)
        {
            fighter.MoveDirection(0);
        }
        else if (System.curSceneID == SceneID.RailRoad)
        {
            TurnTo(config360Angle[GetIndexForLeftRotate(Heading)]);
        }
        else if (StandPoint is { } place)
        {
            SwitchBtnFor2Dir(place);
        }
    }

    /// <summary>From one side of the middle to the other.</summary>
    public void SwitchBtnFor2Dir(ConfigPlayerPositionRecord config)
    {
        // Rows may give headings beyond a full turn. Whoever looks at the right heading or past it is beyond the turn too.
        float heading =
            config.SwitchR >= 360f && Heading < MathF.Max(config.SwitchR - 360f, config.SwitchM - 180f)
                ? Heading + 360f
                : Heading;
        if (heading != config.SwitchM)
        {
            TurnTo(heading > config.SwitchM ? config.SwitchL : config.SwitchR);
        }
    }

    /// <summary>The next heading to the left.</summary>
    public static int GetIndexForLeftRotate(float current)
    {
        int limit = (int)current - TurnTolerance;
        limit += limit <= 0 ? 360 : 0;
        return Math.Max(0, Array.FindLastIndex(config360Angle, angle => angle < limit));
    }

    /// <summary>The next heading to the right. North counts as 360 here.</summary>
    public static int GetIndexForRightRotate(float current) =>
        Math.Max(0, Array.FindIndex(config360Angle, angle => angle > (int)current % 360));

    /// <summary>About turn, between north and south.</summary>
    public void SwitchBtnFor360Map() => TurnTo(MathF.Cos(float.DegreesToRadians(Heading)) > 0f ? 180f : 0f);

    public void SwitchBtnFor2Dir(SwitchDirectionConfig config)
    {
        if (Heading != config.M)
        {
            TurnTo(Heading > config.M ? config.L : config.R);
        }
    }

    /// <summary>To and fro over three headings: left, middle, right, middle.</summary>
    public void SwitchBtnFor3Dir(SwitchDirectionConfig config)
    {
        const float Near = 2.5f;
        float heading = Heading,
            leftHalf = (config.L + config.M) / 2f,
            rightHalf = (config.M + config.R) / 2f;
        if (MathF.Abs(heading - config.M) <= Near)
        {
            TurnTo(player.isRotateLeft ? config.L : config.R);
        }
        else if (heading > leftHalf && heading < rightHalf)
        {
            TurnTo(heading < config.M ? config.L : config.R);
        }
        else
        {
            player.isRotateLeft = heading >= rightHalf;
            TurnTo(config.M);
        }
    }

    private void TurnTo(float heading) =>
        player.SetPlayerRotation(Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading * MathF.PI / 180f));
}
