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

    private Sprite gunImage = null!;
    private Label gunName = null!,
        gunRegion = null!,
        minDamage = null!,
        maxDamage = null!;

    public static RequiredGunItem Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "card", place).Object.Add<RequiredGunItem>(card => card.Build());

    public void SetUp(ItemConfig gun)
    {
        Object.Get<Sprite>()!.SpriteName = VSystem.instance.CheckHaveGun(gun.idItem) ? "card.selected" : "card";
        gunImage.SpriteName = GunSprites.SpriteName(gun.picName);
        gunName.Text = VUtil.GetString(gun.idName);
        gunRegion.Text = VUtil.ParseString(TextRegion, [gun.levelUnlock]);
        minDamage.Text = $"{Say("Min Damage")} {WorldOpsOffers.StatsOf(gun, new int[(int)PlayerData.GunPartType.Total]).Damage}";
        maxDamage.Text = $"{Say("Max Damage")} {WorldOpsOffers.StatsOf(gun).Damage}";
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Gap);
        gunImage = Object.AddSprite("Gun", "", room.TopPart(66f).Centre(166f, 59f));
        Area[] lines = room.WithoutTop(70f).Rows(4, 0f);
        gunName = Object.AddLabel("Name", "", TypeScale.Strong, lines[0]);
        gunRegion = Object.AddLabel("Region", "", TypeScale.Caption, lines[1], Palette.Signal);
        minDamage = Object.AddLabel("MinDamage", "", TypeScale.Body, lines[2], Palette.Ash);
        maxDamage = Object.AddLabel("MaxDamage", "", TypeScale.Body, lines[3], Palette.Ash);
    }
}
