/*
 * Draws one gear record as a card in the grid of GearUI and reports clicks to that screen. Status
 * and level are worked out from the player's data whenever they are read, but the widgets change
 * only in Refresh, so whoever buys, equips or upgrades a piece must call it afterwards. Init has
 * to run before anything else, since it sets the record and builds the widgets.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>A piece of gear on the gear screen.</summary>
public sealed class GearItem : Component
{
    public const float Width = 214f,
        Height = 236f;

    private Button card = null!;
    private Sprite icon = null!,
        locked = null!,
        owned = null!;
    private Label level = null!,
        equiped = null!;
    private TweenScale tweenupgradeeffect = null!;
    private GearRecord gearrecord = null!;

    /// <summary>
    /// The order counts: code here and in GearUI tests "at least Owned" to cover worn pieces too.
    /// </summary>
    public enum GearItemStatus
    {
        /// <summary>Neither owned nor on sale yet.</summary>
        Locked,
        /// <summary>
        /// The PvP level is high enough, but the piece is not owned.
        /// </summary>
        Unlocked,
        Owned,
        Equiped,
    }

    /// <summary>
    /// The first match wins, so a worn piece is not reported as merely owned, and an owned piece
    /// stays Owned even if the PvP level is below its unlock level.
    /// </summary>
    public GearItemStatus status =>
        Player.gearEquiped.GetValueOrDefault(gearrecord.gearTypeId) == Id ? GearItemStatus.Equiped
        : Player.gearInventory.ContainsKey(Id) ? GearItemStatus.Owned
        : VSystem.instance.level_pvp >= gearrecord.levelUnlock ? GearItemStatus.Unlocked
        : GearItemStatus.Locked;

    public GearRecord Record => gearrecord;

    public GearType Type => gearrecord.gearType;

    public int Id => gearrecord.gearId;

    /// <summary>1 while it is not owned.</summary>
    public int Level => Player.gearInventory.GetValueOrDefault(Id, 1);

    public bool IsAtMaxLevel => Level >= ConfigManager.instance.configGearUpgrade.GetMaxLevel(Id);

    /// <summary>
    /// Changes only this card's look. GearUI.Select clears the mark on the card chosen before in
    /// the same slot.
    /// </summary>
    public bool Selected
    {
        get;
        set
        {
            field = value;
            card.Style = value ? Kit.CardChosen : Kit.Card;
        }
    }

    private static UserData Player => VSystem.instance.userData;

    /// <summary>
    /// The area gives only the size; the grid of GearUI sets the position.
    /// </summary>
    public static GearItem Add(SceneObject parent, GearRecord record, GearUI ui) =>
        parent
            .AddCard($"Gear{record.gearId}", new Area(0f, 0f, Width, Height))
            .Object.Add<GearItem>(item => item.Init(record, ui));

    public void Init(GearRecord record, GearUI ui)
    {
        gearrecord = record;
        card = Object.Get<Button>()!;
        card.Clicked += () => ui.OnGearClick(this);
        Area room = Object.Room(),
            picture = room.Centre(140f, 140f).Move(0f, 10f),
            foot = room.Inset(Metrics.Gap, Metrics.Small).BottomPart(18f);
        Object.AddLight("Light", "light", picture.Centre(200f, 170f), Palette.Ash, 0.18f);
        icon = Object.AddSprite("Icon", "", picture);
        level = Object.AddLabel("Level", "", TypeScale.Strong, foot);
        equiped = Object.AddLabel(
            "Equiped",
            Say("EQUIPPED"),
            TypeScale.Caption,
            foot.WithoutLeft(60f),
            Palette.Signal,
            TextAlign.Right
        );
        Area corner = room.Inset(Metrics.Small).TopPart(22f).RightPart(22f);
        locked = Object.AddSymbol("Locked", "lock", corner, Palette.Ash);
        owned = Object.AddSymbol("Owned", "check", corner, Palette.Sea);
        // Shrinks the icon from 1.35 times its size back to normal; PlayUpgradeEffect starts it.
        tweenupgradeeffect = Tween.Of<TweenScale>(icon.Object);
        tweenupgradeeffect.From = new(1.35f, 1.35f, 1f);
        tweenupgradeeffect.To = System.Numerics.Vector3.One;
        tweenupgradeeffect.Duration = 0.35f;
        tweenupgradeeffect.Ease = Ease.OutBack;
        Refresh();
    }

    public void Refresh()
    {
        GearItemStatus now = status;
        // Without the atlas the icon stays as it was, and a later Refresh can fill it in.
        if (BundleUtil.pvpBundles?.Atlas("GearAtlas") is { } atlas)
        {
            icon.Show(atlas, gearrecord.iconName);
        }

        icon.Alpha = now == GearItemStatus.Locked ? 0.45f : 1f;
        // A piece not owned would read as level 1, so its level is hidden.
        level.Object.Active = now >= GearItemStatus.Owned;
        level.Text = IsAtMaxLevel ? Say("Lv Max") : $"{Say("Lv.")}{Level}";
        locked.Object.Active = now == GearItemStatus.Locked;
        owned.Object.Active = now == GearItemStatus.Owned;
        equiped.Object.Active = now == GearItemStatus.Equiped;
    }

    /// <param name="particle">The screen's one effect, which comes to this card.</param>
    public void PlayUpgradeEffect(Sprite particle)
    {
        // The effect is shared, so moving it here takes it from the card upgraded before.
        particle.Object.SetParent(Object, keepPose: false);
        particle.Object.LocalPosition = icon.Object.LocalPosition;
        Tween.PlayAll(particle.Object);
        // Starts again from the enlarged size, even if the last upgrade's tween is still running.
        tweenupgradeeffect.ResetToBeginning();
        tweenupgradeeffect.PlayForward();
    }
}
