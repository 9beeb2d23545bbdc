/*
 * Drives the menu before a map as a player would, by clicks, keys and stretches of simulated time,
 * and then checks what is on the screen or in the scene. The fixture starts the game outside a map
 * and supplies the helpers for reading texts and clicking. Game state is set first, time is
 * stepped where a screen or sound needs it, and the scene tree is read last.
 */
using SableFen.Art.Sound.Places;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Net;
using SableFen.Game.Settings;
using SableFen.Protocol;

namespace SableFen.Game.Tests.Ui;

public sealed class StartMenuTests() : MapFixture(isBeforeMap: true)
{
    [Fact]
    public void The_line_about_a_check_goes_when_the_buttons_change()
    {
        const string Line = "Checking Status";
        Game.SwitchStateEnterGameNormal(hideAll: true);
        Game.OpenCheckingStatus();
        Assert.Equal((true, false), (Texts().Contains(Line), Texts().Contains("Play")));
        Game.SwitchStateEnterGameNormal(hideAll: false);
        Assert.Equal((false, true), (Texts().Contains(Line), Texts().Contains("Play")));
    }

    [Fact]
    public void Each_button_of_the_settings_help_opens_a_screen()
    {
        NetworkInfos.Use(new NetworkSettings { SupportAddress = "help@example.org" });
        Click("BtnSettings");
        Click("Tab2");
        OptionController settings = Gui.Get<OptionController>();
        // The names are copied into an array before the first click, because the loop below opens
        // other screens and so changes which buttons are active.
        string[] links =
        [
            .. settings
                .Object.GetAllBelow<Button>()
                .Select(button => button.Object)
                .Where(button => button.ActiveInScene && button.Parent!.Name.EndsWith("Row", StringComparison.Ordinal))
                .Select(button => button.Name),
        ];
        // Without this an empty list would skip the loop and the test would pass with nothing
        // clicked.
        Assert.NotEmpty(links);
        foreach (string link in links)
        {
            Click(link);
            Run.StepFor(0.5f);
            Assert.NotSame(settings, Gui.Screens.Front);
            Press(Key.Escape);
            Assert.Same(settings, Gui.Screens.Front);
        }
    }

    [Fact]
    public void The_harbour_is_heard_and_no_music()
    {
        Game.SwitchStateEnterGameNormal(hideAll: false);
        Run.Current.StepFor(20f);
        SoundSource loop = SoundManager
            .instance.Object.GetAllBelow<SoundSource>()
            .Single(source => source.Object.Name == "Sound/spin_0");
        Assert.Equal((PlaceSounds.Harbour, true, false), (loop.Clip!.Name, loop.IsPlaying, loop.IsMuted));
        // Sounds are recognised by the names of the manager's direct children, so renaming those
        // objects breaks the checks below.
        string[] heard = [.. SoundManager.instance.Object.Children.Select(sound => sound.Name)];
        Assert.Contains("Sound/World/Mooring", heard);
        Assert.Contains("Sound/World/Buoy", heard);
        Assert.DoesNotContain(heard, sound => sound.StartsWith("Sound/Music", StringComparison.Ordinal));
    }
}
