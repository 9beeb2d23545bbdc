using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>What mouse and keys do in a battle: the mouse on the left, two columns of keys beside it.</summary>
internal static class KeyList
{
    public const float Height = 96f;

    private const int Lines = 4;
    private const float MouseWidth = 262f,
        CapWidth = 38f;

    public static Widget Add(SceneObject parent, string name, Area place)
    {
        Widget list = parent.AddGroup(name, place);
        Area room = list.LocalRect.BottomPart(Height - Metrics.Gap);
        string[] mouse =
        [
            Say("Mouse: aim"),
            Say("Left button: fire"),
            Say("Right button: scope (sniper rifle)"),
            Say("Wheel: zoom in the scope"),
        ];
        Area[] lines = room.LeftPart(MouseWidth).Rows(Lines, 0f);
        for (int i = 0; i < Lines; i++)
        {
            list.Object.AddLabel($"Mouse{i}", mouse[i], TypeScale.Body, lines[i], Palette.Ash);
        }

        (string Key, string Does)[] keys =
        [
            ("R", Say("Reload")),
            ("G", Say("Grenade")),
            ("H", Say("Aid kit")),
            ("Esc", Say("Pause")),
            ("Space", Say("Rage")),
            ("F", Say("Turn around")),
            ("Q", Say("Change the gun")),
        ];
        Area[] cells =
        [
            .. room.WithoutLeft(MouseWidth + Metrics.Gap).Columns(2, Metrics.Gap).SelectMany(column => column.Rows(Lines, 0f)),
        ];
        for (int i = 0; i < keys.Length; i++)
        {
            Area cap = cells[i].LeftPart(CapWidth);
            list.Object.AddKey($"Key{i}", keys[i].Key, cap.Centre(keys[i].Key.Length > 1 ? CapWidth : 18f, 15f));
            list.Object.AddLabel(
                $"Does{i}",
                keys[i].Does,
                TypeScale.Body,
                cells[i].WithoutLeft(CapWidth + Metrics.Small),
                Palette.Ash
            );
        }

        return list;
    }
}
