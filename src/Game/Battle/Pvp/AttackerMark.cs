using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Points at the head of somebody who has just hit the player. The radar does so for those out of his sight.</summary>
internal sealed class AttackerMark : SceneFollower
{
    private const float Seconds = 2f,
        AboveChest = 0.9f;

    private BattlePlayer attacker = null!;
    private float left;

    /// <summary>One for each fighter, on the HUD of this battle.</summary>
    public static AttackerMark? Of(BattlePlayer attacker)
    {
        if (MainUIEvent.Instance is not { } hud)
        {
            return null;
        }

        SceneObject root = hud.sceneMarks.AddGroup("Attacker", new Area(0f, 0f, 0f, 0f)).Object;
        Sprite arrow = root.AddSprite("Arrow", "arrow", new Area(0f, 18f, 30f, 30f), MarkSprites.Atlas);
        arrow.Color = Palette.Danger;
        arrow.Object.LocalAngles = new Vector3(0f, 0f, 180f);
        return root.Add<AttackerMark>(mark => mark.attacker = attacker);
    }

    internal override MarkRank Rank => MarkRank.Attacker;

    internal override Area Ink => Area.Whole(30f, 30f, 0f, 18f);

    internal override Vector3? PlaceFor(Camera camera) =>
        SceneMark.OnScreen(camera, attacker.AimPoint + new Vector3(0f, AboveChest, 0f));

    public void Show()
    {
        left = Seconds;
        Object.Active = true;
    }

    protected override void Step()
    {
        left -= Clock.Delta;
        if (left <= 0f || attacker.sm.IsCurrentState(BattlePlayer.STATE_DEAD))
        {
            Object.Active = false;
        }
    }
}
