/*
 * Draws one gift of the login calendar as a card with its day, picture and amount. Add creates the
 * card and builds its parts, and Show then fills them for a gift and can be called again whenever
 * the state changes. The gun picture and the ordinary icon share the same place, and Show makes
 * just one of them active.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Login;

/// <summary>One day of the calendar. The large panel for today is one too.</summary>
public sealed class ItemDailyBonus : Component
{
    private Sprite plate = null!,
        icon = null!,
        gunImage = null!,
        iconGot = null!;
    private bool isLarge;
    private Label day = null!,
        num = null!;

    public static ItemDailyBonus Add(SceneObject parent, string name, Area place, bool isLarge) =>
        parent
            .AddPlate(name, "card", place)
            .Object.Add<ItemDailyBonus>(made =>
            {
                // Has to be set before Build, which chooses sizes and type scales by it.
                made.isLarge = isLarge;
                made.Build();
            });

    public void Show(DailyBonusConfig gift, bool isTaken, bool isToday, int factor = 1)
    {
        bool isGun = gift.type == DailyGifts.Gun;
        // Today comes first, so today's card stays selected even when its gift is taken.
        plate.SpriteName =
            isToday ? "card.selected"
            : isTaken ? "card.locked"
            : "card";
        day.Text = string.Format(CultureInfo.InvariantCulture, Say("DAY {0}"), gift.day);
        day.Color = isToday ? Palette.Signal : Palette.Ash;
        icon.Object.Active = !isGun;
        gunImage.Object.Active = isGun;
        (isGun ? gunImage : icon).SpriteName = isGun ? GunSprites.SpriteName(gift.icon) : Icons.SpriteName(gift.icon);
        string amount = VUtil.GetStringFormatNum(gift.num * factor);
        // Three boosts read as Boosts ×3 on a small card and as 3 on the large one, where
        // DailyBonusGui puts the name in a label of its own. Owned is shown for a gun only while
        // its gift is not taken.
        num.Text =
            isGun ? (!isTaken && VSystem.instance.CheckHaveGun(gift.num) ? Say("Owned") : DailyGifts.NameOf(gift))
            : DailyGifts.BoostOf(gift.type) == null || isLarge ? amount
            : gift.num == 1 ? Say("Boost")
            : $"{Say("Boosts")} ×{amount}";
        icon.Alpha = gunImage.Alpha = num.Alpha = isTaken ? 0.35f : 1f;
        iconGot.Object.Active = isTaken;
    }

    private void Build()
    {
        plate = Object.Get<Sprite>()!;
        Area room = Object.Room().Inset(isLarge ? Metrics.Inset : Metrics.Small),
            middle = room.Move(0f, isLarge ? 14f : 2f);
        float size = isLarge ? 112f : 52f,
            gunWidth = MathF.Min(room.Width, 180f);
        day = Object.AddLabel(
            "day",
            "",
            isLarge ? TypeScale.Heading : TypeScale.Caption,
            room.TopPart(isLarge ? 26f : 18f),
            align: TextAlign.Centre
        );
        icon = Object.AddIcon("icon", "cash", middle.Centre(size, size));
        // The height keeps a ratio of 52 to 146, so a width of 146 gives 52.
        gunImage = Object.AddSprite("gunImage", "", middle.Centre(gunWidth, gunWidth * 52f / 146f));
        Area figure = isLarge ? room.WithoutBottom(22f).BottomPart(42f) : room.BottomPart(22f);
        num = Object.AddLabel("num", "", isLarge ? TypeScale.Headline : TypeScale.Figure, figure, align: TextAlign.Centre);
        iconGot = Object.AddSymbol("iconGot", "check", middle.Centre(38f, 38f), Palette.Sea);
    }
}
