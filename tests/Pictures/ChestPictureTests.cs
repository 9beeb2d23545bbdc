/*
 * Opens a loot box with a fixed list of rewards, touches the screen a given number of times and
 * checks that the picture has contrast.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.Arsenal.GameReward.GameRewardType;

namespace SableFen.Pictures;

public sealed class ChestPictureTests
{
    [PictureTheory]
    [InlineData("mod", 3, 0)]
    [InlineData("drone", 4, 1)]
    [InlineData("gun", 5, 2)]
    [InlineData("result", 2, 4)]
    public void A_chest_opens(string name, int chest, int touches)
    {
        Screenshot shot = Studio.Shot($"chest-{name}", () =>
        {
            ScreenCatalogue.Named(nameof(LootBoxOpeningUI)).Arrive();
            LootBoxOpeningUI screen = GuiManager.instance.lootBoxOpeningUI;
            screen.Show(
                ConfigManager.instance.configGLootBox.GetLootBox(chest),
                [new(MOD, 3, 2), new(MOD, 12, 1), new(GUN, 40, 1), new(MOD, 24, 3)],
                false,
                false
            );
            // The opening runs by itself first. After that, a pause follows each touch, so the
            // next one meets a settled screen: two touches add 1.8 seconds to these 2.5. The fixed
            // rewards keep the number of touches meaningful.
            Run.Current.StepFor(2.5f);
            for (int i = 0; i < touches; i++)
            {
                screen.Screen_OnClick();
                Run.Current.StepFor(0.9f);
            }
        });
        Assert.True(shot.Contrast > 0.02, $"contrast {shot.Contrast}");
    }
}
