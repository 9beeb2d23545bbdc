using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Progression.Ranks;

/// <summary>The picture and name of something that a rank unlocks. The rank-up screen shows none in this version.</summary>
public sealed class UnlockItemUIInfo : Component
{
    private const float NameHeight = 22f;

    private Sprite picsp = null!;
    private Label namelb = null!;

    private Area PictureRoom => Object.Room().WithoutBottom(NameHeight);

    /// <summary>Shows the first few of three slots, centred on the middle one of five places, and hides the others.</summary>
    /// <param name="places">Left, middle and right of a row of three, then left and right of a pair.</param>
    public static void LineUp(int count, IReadOnlyList<SceneObject> slots, Area[] places)
    {
        Area[] used = count switch
        {
            1 => places[1..2],
            2 => places[3..5],
            _ => places[..count],
        };
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].Active = i < count;
            if (i < count)
            {
                slots[i].Get<Widget>()!.Rect = used[i];
            }
        }
    }

    public void SetInfoGun(int id)
    {
        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByID(id);
        namelb.Text = gun == null ? "" : VUtil.GetString(gun.idName);
        picsp.SpriteName = gun == null ? "" : GunSprites.SpriteName(gun.picName);
        picsp.Rect = PictureRoom.Centre(146f, 52f);
    }

    public void SetInfoAch(int id)
    {
        if (ConfigManager.instance.configAchievement.GetAchievement(id) is { } row)
        {
            namelb.Text = VUtil.GetNameAchievement(row);
            picsp.SpriteName = Icons.SpriteName(row.iconName);
            picsp.Rect = PictureRoom.Centre(56f, 56f);
        }
    }

    protected override void Created()
    {
        picsp = Object.AddSprite("picsp", "", PictureRoom);
        namelb = Object.AddLabel("namelb", "", TypeScale.Strong, Object.Room().BottomPart(NameHeight), align: TextAlign.Centre);
    }
}
