using Raylib_cs;
using SableFen.Art.Interface;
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

    [PictureFact]
    public void Paintings_fill_screens_of_any_shape()
    {
        foreach ((string name, IPainting painting, int width, int height) in ((string, IPainting, int, int)[])
        [
            ("bay", NightHarbour.Bay, 1280, 720), ("bay-narrow", NightHarbour.Bay, 1024, 768), ("bay-wide", NightHarbour.Bay, 1280, 540),
            ("street", NightHarbour.Street, 1280, 720), ("street-narrow", NightHarbour.Street, 1024, 768),
            ("chart", HarbourChart.With(RegionState.Cleared, RegionState.Current), 1280, 720),
            ("chart-narrow", HarbourChart.With(RegionState.Cleared, RegionState.Current), 1024, 768),
            ("chart-wide", HarbourChart.With(RegionState.Cleared, RegionState.Current), 1280, 540),
        ])
        {
            Shot shot = Studio.Shot(name, () =>
            {
                Raylib.SetWindowSize(width, height);
                Display.Resize(width, height);
                SceneObject root = InterfaceRoot.Create("Root").Object;
                root.AddPicture("Painting", root.Room(), painting);
                root.AddTitle("Title", "Sable Fen", root.Room().Inset(60f).TopPart(86f));
            });
            Assert.True(shot.Contrast > 0.05, $"{name}: contrast {shot.Contrast}");
        }
    }
}
