/*
 * Names what HitShape.At can return; None is a miss.
 */
namespace SableFen.Balance.Design;

public enum HitZone
{
    None,
    Head,
    Body,
    LeftArm,
    RightArm,
    LeftLeg,
    RightLeg,
}
