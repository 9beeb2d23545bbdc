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
}
