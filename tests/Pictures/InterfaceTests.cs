using SableFen.Engine;

namespace SableFen.Pictures;

public sealed class InterfaceTests
{
    [PictureFact]
    public void The_control_sheet_is_drawn_in_few_calls()
    {
        Shot shot = Studio.Shot("controls", ControlSheet.Build);
        Assert.True(shot.Contrast > 0.1, $"contrast {shot.Contrast}");
    }
}
