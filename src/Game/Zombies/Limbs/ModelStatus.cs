/*
 * Numbers each combination of lost limbs. The values are list positions, not bit flags:
 * Legs_LeftHand is 10, but LeftHand alone is 11. End equals the count of the statuses before it, 0
 * to 25.
 */
namespace SableFen.Game.Zombies.Limbs;

/// <summary>What a body has lost. "Hand" is the whole arm.</summary>
public enum ModelStatus
{
    Full = 0,
    RightLeg = 1,
    LeftLeg = 2,
    Legs = 3,
    RightHand = 4,
    RightLeg_RightHand = 5,
    LeftLeg_RightHand = 6,
    Legs_RightHand = 7,
    RightLeg_LeftHand = 8,
    LeftLeg_LeftHand = 9,
    Legs_LeftHand = 10,
    LeftHand = 11,
    RightLeg_Hands = 12,
    LeftLeg_Hands = 13,
    Head = 14,
    RightLeg_Head = 15,
    LeftLeg_Head = 16,
    Legs_Head = 17,
    RightHand_Head = 18,
    RightLeg_RightHand_Head = 19,
    LeftLeg_RightHand_Head = 20,
    LeftHand_Head = 21,
    RightLeg_LeftHand_Head = 22,
    LeftLeg_LeftHand_Head = 23,
    Hands_Head = 24,
    Hands = 25,
    End = 26,
}
