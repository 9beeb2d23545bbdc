using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>Moving from card to card, and what the tutorial holds of that.</summary>
public sealed partial class ControlShop
{
    /// <summary>Interface units that a swipe must cover.</summary>
    private const float SwipeLength = 100f;

    private float lastDragPos;

    /// <summary>The cards of a tab in table order. They last as long as the screen.</summary>
    public IReadOnlyList<ControlItemShop> CardsOf(int tabIndex) => listControlItemShop[tabIndex];

    /// <summary>Selects a card and its tab. Indexes out of range do nothing.</summary>
    public void ShowItem(int tabIndex, int cardIndex)
    {
        if (tabIndex is >= 0 and < Kinds && listControlItemShop[tabIndex].ElementAtOrDefault(cardIndex) is { } card)
        {
            OnClickItemShop(card, fliesIn: tabIndex == curTabIndex);
            tabs.Select(tabIndex);
        }
    }

    public void BackShopItem(int tabIndex) => Page(tabIndex, -1);

    public void NextShopItem(int tabIndex) => Page(tabIndex, 1);

    /// <summary>False leaves only the first card of each tab to be clicked; true frees the others again.</summary>
    public void LockItemShopOnTutorial(bool isLock)
    {
        foreach (ControlItemShop card in listControlItemShop.SelectMany(shelf => shelf.Skip(1)))
        {
            card.Object.Get<Button>()!.On = card.Object.Get<TouchArea>()!.On = isLock;
        }
    }

    /// <summary>Whether the player may scroll the lists of cards.</summary>
    public void SetShelvesScrollable(bool canDrag) => Array.ForEach(dragablePanel, shelf => shelf.CanDrag = canDrag);

    public void RewindShelves() => Array.ForEach(dragablePanel, shelf => shelf.Offset = 0f);

    public SceneObject TabOf(NewGunType kind) => tabs.ButtonOf((int)kind).Object;

    internal bool HasNeighbour(int step) => ctrItmShopLastClick is { } card && Neighbour(card.itemConfig.gunType, step) != null;

    internal void Swipe(Vector2 moved)
    {
        if (!ctrInfoItemShop.isCanDrag)
        {
            return;
        }

        lastDragPos += moved.X;
        if (MathF.Abs(lastDragPos) > SwipeLength)
        {
            Page(curTabIndex, -MathF.Sign(lastDragPos));
            lastDragPos = 0f;
        }
    }

    private ControlItemShop? Neighbour(int tabIndex, int step) =>
        listControlItemShop[tabIndex].IndexOf(ctrItmShopLastClick!) is >= 0 and var slot
            ? listControlItemShop[tabIndex].ElementAtOrDefault(slot + step)
            : null;

    /// <summary>A card that the tutorial has locked is not reached this way either.</summary>
    private void Page(int tabIndex, int step)
    {
        if (!VTutorialManager.isTutorialPlay && Neighbour(tabIndex, step) is { } card && card.Object.Get<Button>()!.On)
        {
            OnClickItemShop(card, fliesIn: true);
        }
    }
}
