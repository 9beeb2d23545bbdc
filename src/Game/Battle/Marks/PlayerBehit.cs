using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>The edge of the screen that a blow comes from.</summary>
public enum ePlayerBehit
{
    Bottom = 0,
    Left = 1,
    Right = 2,
    Top = 3,
}

/// <summary>Claws, teeth and sticks on the screen when a zombie hits the player.</summary>
public sealed partial class PlayerBehit : Component
{
    private readonly Pcg32 rng = new(123);

    /// <summary>Shows the mark of a blow at an edge of the screen.</summary>
    /// <param name="animAttack">The zombie's attack: 1 to 4 its hands, 5 its head, 11 a stick, 0 unknown. Others leave no mark.</param>
    public void CreateBehitEffect(ePlayerBehit behit, int animAttack)
    {
        var aside = new Vector2(rng.Range(-1, 1), rng.Range(-1, 1));
        switch (animAttack)
        {
            case 0 or 11:
                ShowMark(blow, behit, aside, 0f);
                break;
            case 1:
                ShowMark(claws, behit, aside, 0f);
                break;
            case 2:
                ShowMark(claws, behit, aside, -90f);
                break;
            case 3:
                ShowMark(claws, behit, aside, 180f);
                break;
            case 4:
                ShowMark(claws, behit, aside, 90f);
                break;
            case 5:
                ShowMark(bite, behit, aside, 0f);
                break;
        }
    }

    public void ShowMe() => Object.LocalPosition = Vector3.Zero;
}
