/*
 * Shows one kill as a line whose parts are placed anew for each pair of names. PVPKillerLog builds
 * the lines once and reuses them: it activates a line, adds it to its list and calls Show, which
 * writes, places and starts two tweens. The position tween slides the line, and MoveUp restarts it
 * whenever a newer kill arrives. The alpha tween fades the line, and its end hands the line back
 * to the log through Despawn.
 */
using System.Globalization;
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Config;
using SableFen.Game.Seasons;

namespace SableFen.Game.Battle.Pvp;

/// <summary>One kill: the killer, the weapon, the victim, as wide as their names.</summary>
public sealed class PVPKillerLogItem : Component
{
    private const float FlagWidth = 21f,
        GunWidth = 62f,
        GrenadeWidth = 24f,
        Gap = 12f,
        Margin = 8f,
        LongestName = 109f;

    private PVPKillerLog log = null!;
    private Sprite flag1 = null!,
        flag2 = null!,
        kill_grenade = null!;
    private Label name1 = null!,
        name2 = null!;
    private GunPicture kill_gun = null!;
    private Fill BG = null!;
    private TweenPosition tweenpos = null!;
    private TweenAlpha tweenalpha = null!;

    public static PVPKillerLogItem Add(SceneObject parent, string name, PVPKillerLog log) =>
        parent.AddGroup(name, parent.Room()).Object.Add<PVPKillerLogItem>(line => line.Build(log));

    /// <param name="height">Where it comes from: right below the line before it, which may still be moving.</param>
    public void Show(BattlePlayer killer, BattlePlayer dead, int gunid, float height)
    {
        // No gun under this number gives null, and that one test then picks the picture, its width
        // and which of the two is active.
        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByID(gunid);
        Area room = Object.Room();
        // The left edge of the next part, moved on by Cut, so the order of the steps below is the
        // order on the line. Two names measured at 60 with a gun and no flags give 8, 69, 81, 143,
        // 155 and 216, and the background ends at 224.
        float x = Margin;
        PutFighter(flag1, name1, killer);
        x += Gap;
        float weaponWidth = gun == null ? GrenadeWidth : GunWidth;
        kill_gun.Object.Active = gun != null;
        kill_gun.Show(gun, fetches: false);
        kill_grenade.Object.Active = gun == null;
        (gun == null ? (Component)kill_grenade : kill_gun).MoveTo(Cut(weaponWidth).Centre(weaponWidth, GrenadeWidth));
        x += Gap;
        PutFighter(flag2, name2, dead);
        BG.Rect = room.LeftPart(x + Margin);

        // Set before MoveUp, which takes the present position as the start of its slide to 0.
        Object.LocalPosition = new Vector3(0f, height, 0f);
        MoveUp(0);
        // The log may hand over a line that is still showing or fading, so the fade has to start
        // from its beginning.
        tweenalpha.ResetToBeginning();
        tweenalpha.PlayForward();

        void PutFighter(Sprite flag, Label name, BattlePlayer fighter)
        {
            // Without a flag nothing is cut, and the name moves left by the 25 that flag and gap
            // would take.
            if (GRankingItemUI.ShowFromAtlas(flag, fighter.country))
            {
                flag.Rect = Cut(FlagWidth).Centre(FlagWidth, FlagWidth * 2f / 3f);
                x += 4f;
            }

            Write(name, fighter.aliasName);
            name.Rect = Cut(name.TextWidth + 1f);
        }

        Area Cut(float width)
        {
            Area place = room.WithoutLeft(x).LeftPart(width);
            x += width;
            return place;
        }
    }

    /// <summary>Makes room for a newer line.</summary>
    /// <param name="index">How many lines are newer.</param>
    public void MoveUp(int index)
    {
        // Starting from where the line is now keeps it from jumping when a kill comes during a
        // slide. With two lines showing, the log sends the older to twice the pitch and the newer
        // to one.
        tweenpos.From = Object.LocalPosition;
        tweenpos.To = new Vector3(0f, index * NoticePlaces.KillPitch, 0f);
        tweenpos.ResetToBeginning();
        tweenpos.PlayForward();
    }

    public void TweenPosDone() => tweenpos.On = false;

    public void TweenAlphaDone() => log.Despawn(this);

    /// <summary>A name that is too long for a line ends in an ellipsis.</summary>
    private static void Write(Label label, string name)
    {
        label.Text = name;
        var signs = new StringInfo(name);
        // Cuts by text elements, so that a letter and its accent are not parted. At least one
        // stays, and an empty name skips the loop.
        for (int kept = signs.LengthInTextElements - 1; kept > 0 && label.TextWidth > LongestName; kept--)
        {
            label.Text = signs.SubstringByTextElements(0, kept).TrimEnd() + "…";
        }
    }

    private void Build(PVPKillerLog owner)
    {
        log = owner;
        Area room = Object.Room();
        BG = Object.AddFill("BG", room, Palette.Ink, 0.7f);
        flag1 = Object.AddSprite("Flag1", "", room);
        name1 = AddName("Name1");
        kill_grenade = Object.AddIcon("KillGrenade", "grenade", room.Centre(GrenadeWidth, GrenadeWidth));
        kill_gun = GunPicture.Add(Object, "KillGun", room.Centre(GunWidth, GrenadeWidth));
        flag2 = Object.AddSprite("Flag2", "", room);
        name2 = AddName("Name2");

        tweenpos = Tween.Of<TweenPosition>(Object);
        tweenpos.Duration = 0.25f;
        tweenpos.IsRealTime = false;
        tweenpos.Ended = TweenPosDone;
        tweenalpha = Tween.Of<TweenAlpha>(Object);
        tweenalpha.To = 0f;
        tweenalpha.Delay = 5f;
        tweenalpha.Duration = 1f;
        tweenalpha.IsRealTime = false;
        tweenalpha.Ended = TweenAlphaDone;

        Label AddName(string part)
        {
            Label name = Object.AddLabel(part, "", TypeScale.Strong, room);
            name.Fit = TextFit.Free; // Its place is cut to the name, and not the name to the place that another one left.
            name.HasMarkup = false;
            return name;
        }
    }
}
