/*
 * Draws one gun as a card, in a plain or a full layout. Add builds both layouts once as the groups
 * Type1 and Type2; SetUp looks the gun up by its picture name, shows one group and fills in the
 * texts. It can be called again to give the card another gun.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The card of a gun that a difficulty admits.</summary>
public sealed class RequiredGunItem : Component
{
    public const float Width = 190f;

    private const int TextRegion = 10282;

    /// <summary>
    /// The Plain and the Full layout; SetUp shows at most one of them.
    /// </summary>
    private Widget Type1 = null!,
        Type2 = null!;
    private Label gunRegion = null!,
        minDamage = null!,
        maxDamage = null!;
    private TouchArea touch = null!;
    private Action? actionOnClick;

    public enum Layout
    {
        /// <summary>Picture and name.</summary>
        Plain = 1,

        /// <summary>Also the gun's region, and its damage without and with all upgrades.</summary>
        Full,
    }

    public static RequiredGunItem Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "card", place).Object.Add<RequiredGunItem>(card => card.Build());

    /// <param name="picName">For a gun that the table lacks the card stays empty.</param>
    public void SetUp(Layout type, string picName, Action? action = null)
    {
        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByName(picName);
        Type1.Object.Active = gun != null && type == Layout.Plain;
        Type2.Object.Active = gun != null && type == Layout.Full;
        // An unknown gun drops the action too, so an empty card can't be pressed.
        actionOnClick = gun == null ? null : action;
        // The card takes touches only when there is something to call.
        touch.On = actionOnClick != null;
        if (gun == null)
        {
            return;
        }

        // The plate itself marks ownership: a gun that the player has gets the selected look.
        Object.Get<Sprite>()!.SpriteName = VSystem.instance.CheckHaveGun(gun.idItem) ? "card.selected" : "card";
        // Both layouts are filled, whichever is shown. The parts are found by name, so Build must
        // give each group a sprite "Gun" and a label "Name".
        foreach (Widget layout in (Widget[])[Type1, Type2])
        {
            layout.Part<Sprite>("Gun").SpriteName = GunSprites.SpriteName(gun.picName);
            layout.Part<Label>("Name").Text = VUtil.GetString(gun.idName);
        }

        gunRegion.Text = VUtil.ParseString(TextRegion, [gun.levelUnlock]);
        // A new array holds only zeros, one level for each part type, which gives the damage
        // without upgrades. The line below passes no levels and gets the damage with all of them.
        minDamage.Text = $"{Say("Min Damage")} {WorldOpsOffers.StatsOf(gun, new int[(int)PlayerData.GunPartType.Total]).Damage}";
        maxDamage.Text = $"{Say("Max Damage")} {WorldOpsOffers.StatsOf(gun).Damage}";
    }

    /// <summary>Sent by the touch area.</summary>
    public void OnClick() => actionOnClick?.Invoke();

    private void Build()
    {
        touch = Object.Add<TouchArea>();
        Area room = Object.Room().Inset(Metrics.Gap);
        Type1 = Object.AddGroup("Type1", Object.Room());
        Type1.Object.AddSprite("Gun", "", room.WithoutBottom(30f).Centre(166f, 59f));
        Type1.Object.AddLabel("Name", "", TypeScale.Strong, room.BottomPart(30f), align: TextAlign.Centre);

        Type2 = Object.AddGroup("Type2", Object.Room());
        Type2.Object.AddSprite("Gun", "", room.TopPart(66f).Centre(166f, 59f));
        // The space under the picture is cut into four rows: name, region, lowest and highest
        // damage.
        Area[] lines = room.WithoutTop(70f).Rows(4, 0f);
        Type2.Object.AddLabel("Name", "", TypeScale.Strong, lines[0]);
        gunRegion = Type2.Object.AddLabel("Region", "", TypeScale.Caption, lines[1], Palette.Signal);
        minDamage = Type2.Object.AddLabel("MinDamage", "", TypeScale.Body, lines[2], Palette.Ash);
        maxDamage = Type2.Object.AddLabel("MaxDamage", "", TypeScale.Body, lines[3], Palette.Ash);
    }
}
