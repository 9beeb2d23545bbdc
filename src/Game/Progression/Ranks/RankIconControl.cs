using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Progression.Ranks;

/// <summary>A level as the badge and the title that go with it.</summary>
public sealed class RankIconControl : Component
{
    private const int FirstTitle = 200400;

    public int level = -1;

    private Sprite badge = null!;
    private Label rank = null!,
        title = null!;

    public static RankIconControl Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<RankIconControl>();

    public void InitIcon(int level_)
    {
        level = level_;
        int name = ConfigManager.instance.configLevelUp.GetConfigByLevel(level)?.idNameRank ?? FirstTitle;
        badge.SpriteName = RankBadges.SpriteName(name - FirstTitle);
        title.Text = VUtil.GetString(name);
        rank.Text = $"{Ui.UiScreen.Say("Rank")} {level}";
    }

    protected override void Created()
    {
        Area room = Object.Room(),
            text = room.BottomPart(44f);
        float size = MathF.Min(room.Width, room.Height - 50f);
        badge = Object.AddSprite("Badge", "", room.TopPart(size).Centre(size, size));
        rank = Object.AddLabel("rank", "", TypeScale.Heading, text.TopPart(24f), align: TextAlign.Centre);
        title = Object.AddLabel("Title", "", TypeScale.Caption, text.BottomPart(18f), Palette.Ash, TextAlign.Centre);
    }
}
