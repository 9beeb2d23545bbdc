/*
 * Draws one boost's card and keeps it in step with the inventory. Add makes the card and runs
 * Build, which sets the boost and creates the sprites and labels that ResetBoost writes to, so a
 * card has to come from Add. ResetBoost reads stock, trial and choice from VSystem and has to be
 * called after a change to them; between calls, Step moves just the countdown.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>
/// The card of one boost: how many are owned, or the sign for "without limit", or what is left of a trial. One that is lacking
/// leads to the bank, and has the plus sign of the balances.
/// </summary>
public sealed class InventoryBoostControl : Component
{
    private Sprite icon = null!,
        iconInfinity = null!,
        more = null!;
    private Label title = null!,
        numlbBoost = null!,
        lbTimeTrial = null!;

    public BoostItems boostItem { get; private set; } = BoostItems.None;

    private static VSystem Game => VSystem.instance;

    public static InventoryBoostControl Add(
        SceneObject parent,
        BoostItems boost,
        Area place,
        Action<InventoryBoostControl> clicked
    )
    {
        Button card = parent.AddCard($"Boost{boost}", place);
        InventoryBoostControl control = card.Object.Add<InventoryBoostControl>(made => made.Build(boost));
        card.Clicked += () => clicked(control);
        return control;
    }

    public void ResetBoost()
    {
        int owned = Game.GetRemainBoostItemValue(boostItem);
        bool isPermanent = VSystem.IsPermanent(boostItem),
            isTimed = Game.userData.inventoryBoostItemTrialTime.ContainsKey((int)boostItem);
        // A permanent boost that is not owned shows its trial plays instead: with 0 owned and 2
        // plays left the card reads "x2". For the others the stock itself is the count.
        int count = isPermanent && owned < 1 ? Game.GetTimeOfTrialBoost(boostItem) : owned;
        Game.GetValueBoostItemToTracker("A1", boostItem, owned);

        // Exactly one of the three signs at the foot is active: a timed trial comes first, then
        // the unlimited sign for an owned permanent boost, and the count otherwise.
        lbTimeTrial.Object.Active = isTimed;
        iconInfinity.Object.Active = !isTimed && isPermanent && owned > 0;
        numlbBoost.Object.Active = !isTimed && !iconInfinity.Object.Active;
        numlbBoost.Text = $"x{count}";
        numlbBoost.Color = count > 0 ? Palette.Bone : Palette.Faint;
        // Choosing the last one brings the count to 0, so the choice has to keep the card lit and
        // free of the plus sign.
        bool isLit = count > 0 || Game.IsBoostChosen(boostItem);
        icon.Alpha = isLit ? 1f : 0.3f;
        // A retired boost stays dim without a plus, as it can't be had any more.
        more.Object.Active = !isLit && !VSystem.IsRetired(boostItem);
        title.Color = isLit ? Palette.Bone : Palette.Faint;
        ShowCountdown();
    }

    protected override void Step() => ShowCountdown();

    private void ShowCountdown()
    {
        // Without a timed trial there is no time left to show, and the text stays as it was.
        if (Game.userData.TrialLeftOf(boostItem) is { } left)
        {
            lbTimeTrial.Text = VUtil.TimeToStringFull(left.Ticks);
        }
    }

    private void Build(BoostItems boost)
    {
        boostItem = boost;
        Area room = Object.Room().Inset(Metrics.Hair, Metrics.Small);
        Area face = room.TopPart(56f).Centre(50f, 50f);
        icon = Object.AddIcon("Icon", BoostLook.IconOf(boost), face);
        more = Object.AddSymbol("More", "plus", face.BottomPart(13f).RightPart(13f).Move(9f, 0f), Palette.Signal);
        title = Object.AddText(
            "Name",
            BoostLook.NameOf(boost),
            room.WithoutTop(58f).WithoutBottom(22f),
            style: TypeScale.Strong with
            {
                Size = 12.5f,
            }
        );
        title.Align = TextAlign.Centre;
        Area foot = room.BottomPart(22f);
        numlbBoost = Object.AddLabel("Count", "", TypeScale.Figure, foot, align: TextAlign.Centre);
        lbTimeTrial = Object.AddLabel(
            "Time",
            "",
            TypeScale.Strong with
            {
                TabularDigits = true,
            },
            foot,
            Palette.Signal,
            TextAlign.Centre
        );
        iconInfinity = Object.AddSymbol("Unlimited", "unlimited", foot, Palette.Sea);
    }
}
