/*
 * Draws one mod as a cell with picture, level, amount and an optional status strip. Add builds the
 * widgets and chooses a clickable card or a plain plate, and Init fills them from a ModInventory
 * and may be called again to reuse the cell. A click clears the mod's status, redraws the cell and
 * hands the mod to the caller's action, so Init has to run before the first click.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>The cell of one owned mod: in the inventory, at the exchange, among the drones, or out of a chest.</summary>
public sealed class ModItem : Component
{
    private const float StatusHeight = 14f;

    private ModIcon iconMod = null!;
    private Label lbLevel = null!,
        lbNum = null!,
        lbStatus = null!;
    private Fill goStatus = null!;
    private ModInventory modInventory = null!;

    /// <param name="clicked">Without it the cell lets touches through.</param>
    public static ModItem Add(SceneObject parent, string name, Area place, Action<ModInventory>? clicked)
    {
        ModItem item = (
            clicked == null ? parent.AddPlate(name, "card", place).Object : parent.AddCard(name, place).Object
        ).Add<ModItem>(made => made.Build());
        // The handler reads modInventory when the click comes, not when the cell is made, so a
        // reused cell reports the mod of its latest Init. A cell without a Button gets no handler,
        // which is why clicked may be null in Add.
        item.Object.Get<Button>()?.Clicked += () =>
        {
            // Cleared before Init, so the redraw already hides the strip and gives the picture its
            // room back.
            item.modInventory.modStatus = ModStatus.normal;
            item.Init(item.modInventory);
            clicked!(item.modInventory);
        };
        return item;
    }

    public static string LevelText(float level) => $"{Say("Lv ")}{(int)level}";

    public void Init(ModInventory mod)
    {
        modInventory = mod;
        bool hasStatus = mod.modStatus != ModStatus.normal;
        Area picture = Object.Room().Inset(Metrics.Hair).WithoutBottom(StatusHeight);
        // The room is already inset by Hair, so taking off StatusHeight less Hair makes the
        // picture start 14 below the cell's top edge, just under the strip.
        picture = hasStatus ? picture.WithoutTop(StatusHeight - Metrics.Hair) : picture;
        iconMod.MoveTo(picture.Centre(picture.Height, picture.Height));
        iconMod.Show(mod.Record);
        lbLevel.Text = LevelText(mod.level);
        // Only mods of limited time are counted in copies here; for others the label stays blank.
        lbNum.Text = mod.isLimitTime ? $"x{mod.amount}" : "";
        goStatus.Object.Active = hasStatus;
        goStatus.Color = mod.isLimitTime ? Palette.Signal : Palette.Sea;
        // Any status other than upgraded reads as New; for a normal one the text is set too, but
        // its strip is hidden.
        lbStatus.Text = mod.modStatus == ModStatus.upgraded ? Say("UPGRADED") : Say("New");
    }

    /// <summary>
    /// Draws from a new entry, so a click passes on that entry and not the one in the inventory.
    /// Callers can rely on its modID and whole level only.
    /// </summary>
    public void ShowInLootBox(int modid, int modlevel) => Init(new ModInventory { modID = modid, level = modlevel });

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Hair),
            foot = room.BottomPart(15f);
        iconMod = ModIcon.Add(Object, room);
        lbLevel = Object.AddLabel("Level", "", TypeScale.Caption, foot.WithoutRight(22f));
        lbNum = Object.AddLabel(
            "Amount",
            "",
            TypeScale.Caption with
            {
                Capitals = false,
            },
            foot.RightPart(22f),
            Palette.Signal,
            TextAlign.Right
        );
        goStatus = Object.AddFill("Status", Object.Room().TopPart(StatusHeight), Palette.Sea);
        lbStatus = goStatus.Object.AddLabel(
            "Label",
            "",
            new TextStyle(FontWeight.Bold, 10, Capitals: true),
            goStatus.LocalRect.Inset(2f, 0f),
            Palette.Ink,
            TextAlign.Centre
        );
    }
}
