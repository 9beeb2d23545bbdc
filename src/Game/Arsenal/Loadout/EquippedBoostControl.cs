/*
 * Marks a boost's card as chosen by laying a tinted cell with edges and a check over it. Add takes
 * the boost from the card and passes clicks on the cell to the caller's handler. ResetBoost shows
 * or hides the cell by the flag in VSystem, so it has to run again whenever the choice changes.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>The cell of a chosen boost. It lies over the boost's card, so that a second click there gives the boost back.</summary>
public sealed class EquippedBoostControl : Component
{
    private const float Line = 2f;

    public BoostItems boostItem { get; private set; } = BoostItems.None;

    public static EquippedBoostControl Add(InventoryBoostControl card, Action<EquippedBoostControl> clicked)
    {
        SceneObject cell = card.Object.AddFill($"Chosen{card.boostItem}", card.Object.Room(), Palette.Signal, 0.12f).Object;
        Area room = cell.Room();
        foreach (Area edge in new[] { room.TopPart(Line), room.BottomPart(Line), room.LeftPart(Line), room.RightPart(Line) })
        {
            cell.AddFill("Edge", edge, Palette.Signal);
        }

        SceneObject corner = cell.AddFill("Corner", room.TopPart(20f).RightPart(20f), Palette.Signal).Object;
        corner.AddSymbol("Check", "check", corner.Room().Inset(2f), Palette.Ink);
        EquippedBoostControl control = cell.Add<EquippedBoostControl>(made => made.boostItem = card.boostItem);
        cell.Add<Button>().Clicked += () => clicked(control);
        return control;
    }

    /// <summary>
    /// While the boost is not chosen the cell is inactive, which leaves the click to the card
    /// beneath.
    /// </summary>
    public void ResetBoost() => Object.Active = VSystem.instance.IsBoostChosen(boostItem);
}
