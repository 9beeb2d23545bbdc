/*
 * Lists what reaching the level after a given one would bring and shows it on one small plate,
 * turning to the next entry every 2.5 seconds. Add makes the plate and its empty sprites and
 * label, ShowAfter fills the list and shows the first entry, and Step turns the pages. Both go
 * through Present, which sets the index and restarts the timer together.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>What the next rank brings, one thing after another.</summary>
public sealed class UnlockItemControl : Component
{
    private const float TimeShown = 2.5f;

    private Sprite iconGun = null!,
        iconItem = null!;
    private Label lbInfo = null!;
    private List<(string Sprite, bool IsGun, string Text)> rewards = [];
    private int tempPosShowIndex;
    private float shownFor;

    public static UnlockItemControl Add(SceneObject parent, Area place) =>
        parent.AddPlate("NextRank", "well", place).Object.Add<UnlockItemControl>(made => made.Build());

    public void ShowAfter(int level)
    {
        // The spread runs the iterator to its end here, so the list is a snapshot: a gun unlocked
        // later stays in it until the next call.
        rewards = [.. RewardsAfter(level)];
        Present(0);
    }

    protected override void Step()
    {
        // The count is tested first, so with one reward or none the timer stands still and the
        // plate keeps its text.
        if (rewards.Count > 1 && (shownFor += Clock.Delta) >= TimeShown)
        {
            // The remainder wraps the index: with three rewards it goes 0, 1, 2 and back to 0.
            Present((tempPosShowIndex + 1) % rewards.Count);
        }
    }

    private static IEnumerable<(string, bool, string)> RewardsAfter(int level)
    {
        string gun = ConfigManager.instance.configItem.GetNextNameGunpicGunUnlock(level, out int id);
        if (gun != "" && !VSystem.instance.userData.unlockinventory.ContainsKey(id))
        {
            yield return (GunSprites.SpriteName(gun), true, Say("Unlock gun"));
        }

        if (level + 1 == DataPlayerDefault.Default_LevelGetArmor)
        {
            yield return (Icons.SpriteName("armour"), false, Say("Unlock armor"));
        }

        if (ConfigManager.instance.configLevelUp.GetConfigByLevel(level + 1) is not { } next)
        {
            yield break;
        }

        foreach (
            (string icon, int amount) in new[]
            {
                (next.iconName, next.boostNum),
                ("gold", next.payMoney),
                ("cash", next.gameMoney),
            }
        )
        {
            if (icon != "" && amount != 0)
            {
                yield return (Icons.SpriteName(icon), false, $"×{VUtil.GetStringFormatNum(amount)}");
            }
        }
    }

    private void Present(int index)
    {
        (tempPosShowIndex, shownFor) = (index, 0f);
        (string sprite, bool isGun, lbInfo.Text) = rewards.Count > 0 ? rewards[index] : ("", false, Say("Nothing yet"));
        // One of the two sprites is always given an empty name, because guns and items use
        // pictures of different shape; an empty list blanks both.
        iconGun.SpriteName = isGun ? sprite : "";
        iconItem.SpriteName = isGun ? "" : sprite;
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Small),
            picture = room.WithoutBottom(24f);
        iconGun = Object.AddSprite("iconGun", "", picture.Centre(146f, 52f));
        iconItem = Object.AddSprite("iconItem", "", picture.Centre(56f, 56f));
        lbInfo = Object.AddLabel("lbInfo", "", TypeScale.Strong, room.BottomPart(22f), align: TextAlign.Centre);
    }
}
