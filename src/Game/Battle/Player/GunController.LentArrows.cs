using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// The crossbow's trials lend their arrows. They are counted here and not in the player's stock, which therefore stays as it is
/// however the battle ends, and whatever is saved meanwhile. The bull's-eye hands them out one at a time.
/// </summary>
public sealed partial class GunController
{
    private const float UntilOffered = 2f;

    /// <summary>The mission type is forgotten before the battle is cleared away.</summary>
    private bool areArrowsLent,
        isOneByOne;

    /// <summary>The last arrow is on its way, or its successor is on offer: nothing is loaded meanwhile.</summary>
    public bool IsShowingBuyArrow { get; set; }

    /// <summary>Arrows beside the one in the clip, in the bull's-eye trial.</summary>
    public int ArrowsLeft { get; private set; }

    private int Reserve => isOneByOne ? ArrowsLeft : VSystem.instance.GetCurBulletGun(gunID);

    /// <summary>One to load next: a ring gave it, or the player bought it.</summary>
    public void GiveArrow() => (curBullet, ArrowsLeft) = (0, 1);

    /// <param name="first">Later in the battle the gun would come with a free arrow at each change.</param>
    private void LendArrows(bool first)
    {
        areArrowsLent = VSystem.instance.IsCrossbowTrial;
        isOneByOne = VSystem.instance.missiontype == MissionType.CrossbowEventTrialBullseye;
        if (isOneByOne)
        {
            clipSize = 1;
            curBullet = first ? 1 : curBullet;
        }
        else if (areArrowsLent && first)
        {
            curBullet = clipSize;
        }
    }

    private IEnumerator<Wait> ShowBuyMoreArrow(float delay)
    {
        IsShowingBuyArrow = true;
        yield return Wait.Seconds(delay);
        if (isEndBattle || ArrowsLeft > 0)
        {
            IsShowingBuyArrow = false;
        }
        else
        {
            GuiManager.instance.Show(GuiManager.instance.buyArrowUIController);
        }
    }
}
