/*
 * Draws the crosshair from sprites that share one index across pieces, directions, moves, fades
 * and Pos. SetTypeTarget takes a gun's sprites and distances, starts the moves and hands over to
 * ChangeTypeTarget, which fades each piece in or out. UpdateAccuracy then places the arms
 * directly, from the distances that SetTypeTarget stored plus the present spread. DisableAll hides
 * the whole crosshair at once.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Hud;

/// <summary>A crosshair of up to nine pieces, chosen by the gun. Its arms open as far as the gun spreads.</summary>
public sealed class TargetPanel : Component
{
    private const float ChangeTime = 0.5f;
    private const float FirstDistance = 15f;

    /// <summary>
    /// In the order of Pos. The slanted ones are longer than 1: a distance of 10 puts such a piece
    /// 10 across and 10 up or down, about 14.1 from the middle.
    /// </summary>
    private static readonly Vector2[] directions =
    [
        new(0f, 0f),
        new(0f, 1f),
        new(1f, 0f),
        new(0f, -1f),
        new(-1f, 0f),
        new(1f, 1f),
        new(1f, -1f),
        new(-1f, 1f),
        new(-1f, -1f),
    ];

    /// <summary>
    /// Starts as nulls; whoever builds the panel must fill it in the order of Pos before a gun is
    /// set.
    /// </summary>
    internal readonly Sprite[] pieces = new Sprite[directions.Length];

    private readonly ValueTween?[] moves = new ValueTween?[directions.Length],
        fades = new ValueTween?[directions.Length];
    private float sideDistance = FirstDistance,
        slantDistance = FirstDistance;

    /// <summary>
    /// The values are indices into the arrays, and IsSlanted needs the four slanted pieces to come
    /// last.
    /// </summary>
    public enum Pos
    {
        Center,
        Up,
        Right,
        Down,
        Left,
        UpRight,
        DownRight,
        UpLeft,
        DownLeft,
    }

    public eTypeTarget currentTypeTarget { get; private set; }

    /// <summary>From the left arm's outer end to the right one's; empty without them.</summary>
    public Area LevelArms =>
        pieces[(int)Pos.Right] is { Object.ActiveInScene: true } arm
            ? Area.Whole(2f * arm.Object.LocalPosition.X + arm.Height, arm.Width)
            : default;

    /// <summary>The sprites stand upright; each arm is turned to point at the middle.</summary>
    public static float RotationOf(Pos piece) =>
        piece switch
        {
            Pos.Right or Pos.Left => 90f,
            Pos.UpRight or Pos.DownLeft => -45f,
            Pos.DownRight or Pos.UpLeft => 45f,
            _ => 0f,
        };

    /// <summary>Takes the sprites, distances and layout of a gun.</summary>
    public void SetTypeTarget(UpgradeWeaponRecord gun)
    {
        for (int i = 0; i < pieces.Length; i++)
        {
            int sprite =
                (Pos)i == Pos.Center ? gun.spriteCenter
                : IsSlanted(i) ? gun.spriteUpRight
                : gun.spriteUp;
            // A number past the end of the list leaves the piece with the sprite and size it had.
            if (sprite < AimSprites.Pieces.Count)
            {
                pieces[i].SpriteName = AimSprites.Pieces[sprite];
                pieces[i].TakeNaturalSize();
            }

            moves[i]?.Complete();
            moves[i] = ValueTween.Move(pieces[i].Object, new Vector3(directions[i] * gun.upLocalY, 0f), ChangeTime, Ease.Linear);
        }

        sideDistance = gun.upLocalY;
        slantDistance = gun.upRightLocalY;
        ChangeTypeTarget(gun.typeTarget);
    }

    public void ChangeTypeTarget(eTypeTarget type)
    {
        for (int i = 0; i < pieces.Length; i++)
        {
            ShowOrNot(i, Shows(type, i));
        }

        currentTypeTarget = type;
    }

    /// <summary>Places the arms for a spread.</summary>
    public void UpdateAccuracy(float curMove)
    {
        // Starts at 1 because the centre has no direction to move in. The running move is killed,
        // or it would overwrite the position set here. With a side distance of 15 and a spread of
        // 5, Up stands at (0, 20).
        for (int i = 1; i < pieces.Length; i++)
        {
            moves[i]?.Kill();
            float distance = (IsSlanted(i) ? slantDistance : sideDistance) + curMove;
            pieces[i].Object.LocalPosition = new Vector3(directions[i] * distance, 0f);
        }
    }

    /// <summary>
    /// Kills the fades and clears the alpha, so that the next showing fades in from nothing.
    /// currentTypeTarget is kept.
    /// </summary>
    public void DisableAll()
    {
        for (int i = 0; i < pieces.Length; i++)
        {
            fades[i]?.Kill();
            pieces[i].Object.Active = false;
            pieces[i].Alpha = 0f;
        }
    }

    private static bool IsSlanted(int piece) => (Pos)piece >= Pos.UpRight;

    /// <summary>
    /// FiveUp, for example, shows pieces 0 to 4 and FourUp 1 to 4. A type not listed shows none.
    /// </summary>
    private static bool Shows(eTypeTarget type, int piece) =>
        type switch
        {
            eTypeTarget.FiveUp => !IsSlanted(piece),
            eTypeTarget.FourUp => !IsSlanted(piece) && piece != 0,
            eTypeTarget.FiveUpRight => IsSlanted(piece) || piece == 0,
            eTypeTarget.FourUpRight => IsSlanted(piece),
            eTypeTarget.Eight => piece != 0,
            eTypeTarget.Nine => true,
            eTypeTarget.Crosshair => piece == 0,
            _ => false,
        };

    private void ShowOrNot(int piece, bool shown)
    {
        Sprite sprite = pieces[piece];
        // The earlier fade is settled first, or an old fade-out could later switch off a piece
        // that has just been shown.
        fades[piece]?.Complete();
        // The centre is not switched on for this gun, even if the type includes it. Without a
        // player the check does not hold anything back.
        if (shown && !(piece == 0 && VSystem.instance.player?.gun.gunID == GUNID.Sniper_AWM))
        {
            sprite.Object.Active = true;
            fades[piece] = ValueTween.Fade(sprite, 1f, ChangeTime);
        }
        else if (!shown && sprite.Object.ActiveInScene)
        {
            // The object is switched off only when the fade ends, or the piece would vanish at
            // once.
            fades[piece] = ValueTween.Fade(sprite, 0f, ChangeTime).Then(() => sprite.Object.Active = false);
        }
    }
}
