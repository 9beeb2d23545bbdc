/*
 * Edits the player's notification flags by way of a table, kinds, that holds a name, a title and
 * an accessor for each flag. Build makes a toggle for each entry, Opening loads the flags into the
 * toggles, and Save writes them back. Until Save, changes live in the toggles only, so BACK merely
 * closes the screen.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>One switch for each kind of notification. Back puts them as they were.</summary>
[Template("Prefab/UI/NotificationSettings")]
public sealed class NotificationGuiEvent : GameScreen
{
    private const float RowHeight = 44f;

    /// <summary>
    /// The titles are functions so that Say runs in Build, and not once when the class is
    /// initialised. Toggles and entries are matched by index.
    /// </summary>
    private static readonly (string Name, Func<string> Title, Field Setting)[] kinds =
    [
        ("NotifyDaily", () => Say("Daily rewards"), data => ref data.isNotifyDaily),
        ("NotifyDailyQuest", () => Say("Daily quest"), data => ref data.isNotifyDailyQuest),
        ("NotifyEvent", () => Say("Events"), data => ref data.isNotifyEvent),
        ("NotifyGunRepaired", () => Say("Gun repaired"), data => ref data.isNotifyGunRepaired),
        ("NotifyPromoPack", () => Say("Packages"), data => ref data.isNotifyPromoPack),
    ];

    private Toggle[] switches = [];

    /// <summary>
    /// Returns a reference to the field, so that one lambda serves both to read the flag and to
    /// assign it, as Save does.
    /// </summary>
    private delegate ref bool Field(UserData data);

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Save()
    {
        for (int i = 0; i < kinds.Length; i++)
        {
            kinds[i].Setting(VSystem.instance.userData) = switches[i].IsChecked;
        }

        // Set even if the player left each toggle as it was.
        VSystem.instance.isGameResourceChanged = true;
        Close();
    }

    protected override void Build()
    {
        // The height follows the table: five entries of 44 make 220 on top of the frame's own
        // part.
        DialogFrame frame = AddFrame(Say("Notifications"), 460f, DialogFrame.Chrome + kinds.Length * RowHeight);
        switches =
        [
            .. frame
                .Body.Rows(kinds.Length, 0f)
                .Zip(kinds, (place, kind) =>
                {
                    frame.Object.AddLabel(
                        $"{kind.Name}Name",
                        kind.Title(),
                        TypeScale.Strong,
                        place.WithoutRight(70f),
                        Palette.Ash
                    );
                    frame.Object.AddFill($"{kind.Name}Line", place.BottomPart(1f), Palette.Edge, 0.35f);
                    // This value is only a start; Opening sets the player's own.
                    return frame.Object.AddToggle(kind.Name, place.RightPart(58f), isChecked: true);
                }),
        ];
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnNotifyBack", Say("BACK"), places[0], Close);
        frame.Object.AddButton("BtnNotifySave", Say("OK"), places[1], Save, ButtonKind.Primary);
    }

    protected override void Opening()
    {
        for (int i = 0; i < kinds.Length; i++)
        {
            switches[i].Set(kinds[i].Setting(VSystem.instance.userData));
        }
    }
}
