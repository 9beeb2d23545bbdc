/*
 * Draws the help on mouse and keys as one group of lines. The constructor makes the lines once;
 * Show then moves the group, switches lines on or off and places the special keys afresh, and Hide
 * switches the whole group off. Outside a battle all the keys are listed. Within one, Show asks
 * the HUD and the player's gun which of them count.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>
/// What mouse and keys do in a battle: the mouse on the left, two columns of keys beside it. During a battle it lists only what
/// answers there.
/// </summary>
internal sealed class KeyList
{
    /// <summary>
    /// Callers cut out an area of this height. The rows fill it but for a gap at the top, which
    /// parts them from what stands above.
    /// </summary>
    public const float Height = 96f;

    private const int Lines = 4;
    private const float MouseWidth = 262f,
        CapWidth = 38f;

    /// <summary>
    /// Holds Space, F and Q in this order. Show relies on it: special[1] is F, and answers follows
    /// the same order.
    /// </summary>
    private readonly List<Widget> special = [];
    private readonly Widget list;
    private readonly Widget[] scope;
    private readonly Label condition,
        hide;
    private readonly Area[] specialPlaces;

    public KeyList(SceneObject parent, string name, Area place)
    {
        list = parent.AddGroup(name, place);
        Area room = list.LocalRect.BottomPart(Height - Metrics.Gap);
        Area[] mouse = room.LeftPart(MouseWidth).Rows(Lines, 0f);
        AddLine("Aim", Say("Mouse: aim"), mouse[0]);
        AddLine("Fire", Say("Left button: fire"), mouse[1]);
        scope =
        [
            AddLine("Scope", Say("Right button: scope (sniper rifle)"), mouse[2]),
            AddLine("Zoom", Say("Wheel: zoom in the scope"), mouse[3]),
        ];

        // Takes the same row as the scope line; Show turns it on only in a match.
        hide = AddLine("Hide", Say("Let go: hide"), mouse[2]);

        Area[] columns = room.WithoutLeft(MouseWidth + Metrics.Gap).Columns(2, Metrics.Gap);
        Area[] usual = columns[0].Rows(Lines, 0f);
        AddKey("R", Say("Reload"), usual[0]);
        AddKey("G", Say("Grenade"), usual[1]);
        AddKey("H", Say("Aid kit"), usual[2]);
        AddKey("Esc", Say("Menu"), usual[3]);

        specialPlaces = columns[1].Rows(Lines, 0f);
        condition = AddLine("Condition", Say("In some battles:"), specialPlaces[0]);
        special.Add(AddKey("Space", Say("Rage"), specialPlaces[1]));
        special.Add(AddKey("F", Say("Turn"), specialPlaces[2]));
        special.Add(AddKey("Q", Say("Change the gun"), specialPlaces[3]));
    }

    public void Show(Area place, bool isInBattle)
    {
        list.Object.Active = true;
        list.Rect = place;
        condition.Object.Active = !isInBattle;
        // From here on, null means that there is no HUD to ask, and then the scope lines and all
        // three special keys are listed.
        MainUIEvent? hud = isInBattle ? MainUIEvent.Instance : null;
        bool hasScope = hud == null || VSystem.instance.player?.gun.IsSniperGun() == true;
        Array.ForEach(scope, line => line.Object.Active = hasScope);

        bool isMatch = hud != null && Gameplay.instance.isPvP();
        hide.Object.Active = isMatch;
        special[1].Part<Label>("Does").Text =
            isMatch ? Say("Next cover")
            : hud != null ? Say("Turn")
            : Say("Turn / next cover");
        // One answer for each entry of special, in its order. In a match F counts whatever the
        // HUD's switch says, as it leads to the next cover there.
        bool[] answers =
            hud == null ? [true, true, true] : [hud.btnPow.Active, isMatch || hud.obSwitchDir.Active, hud.btnChangeGun.Active];
        // Outside a battle row 0 belongs to the condition line. In a battle the keys close up from
        // the top: without Rage, F gets row 0 and Q gets row 1.
        int row = isInBattle ? 0 : 1;
        foreach ((int i, Widget key) in special.Index())
        {
            key.Object.Active = answers[i];
            if (answers[i])
            {
                key.Rect = specialPlaces[row++];
            }
        }
    }

    public void Hide() => list.Object.Active = false;

    private Label AddLine(string name, string text, Area place) =>
        list.Object.AddLabel(name, text, TypeScale.Body, place, Palette.Ash);

    private Widget AddKey(string key, string does, Area place)
    {
        Widget line = list.Object.AddGroup($"Key{key}", place);
        Area cap = line.LocalRect.LeftPart(CapWidth);
        // A single letter gets a cap 18 wide; longer names such as Esc fill the whole 38.
        line.Object.AddKey("Cap", key, cap.Centre(key.Length > 1 ? CapWidth : 18f, 15f));
        // Show finds this label again by the name "Does" to change the text for F, so the two
        // names have to agree.
        line.Object.AddLabel("Does", does, TypeScale.Body, line.LocalRect.WithoutLeft(CapWidth + Metrics.Small), Palette.Ash);
        return line;
    }
}
