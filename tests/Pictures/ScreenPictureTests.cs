using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Screens;

namespace SableFen.Pictures;

/// <summary>
/// A picture of every case of the screen catalogue, named "screen-" and the case. With SABLE_FEN_LANGUAGES=de,fr the pictures are
/// in these languages, with "all" in each of the 15, and the script stands in the name.
/// </summary>
[Takes(90)]
public sealed class ScreenPictureTests
{
    public static TheoryData<string> Names => ScreenCatalogue.Names();

    private static string[] Asked => Environment.GetEnvironmentVariable("SABLE_FEN_LANGUAGES")?.Split(',') ?? [];

    [PictureTheory]
    [MemberData(nameof(Names))]
    public void Is_drawn(string name)
    {
        ScreenCase screen = ScreenCatalogue.Named(name);
        List<(string, Action)> steps =
        [
            .. Languages
                .All.Where(language => Asked is ["all"] || Asked.Contains(language.Script))
                .Select(language => ($"screen-{name}-{language.Script}", (Action)(() => ShowIn(language.Id)))),
        ];
        if (steps.Count == 0)
        {
            steps.Add(($"screen-{name}", () => screen.Show()));
        }

        (string first, Action show) = steps[0];
        steps[0] = (first, () =>
        {
            screen.Arrive();
            show();
        });
        Assert.All(Studio.Series(steps), shot => Assert.True(shot.Contrast > 0.02, $"contrast {shot.Contrast}"));

        void ShowIn(Country_Use_Lang language)
        {
            VSystem.instance.ChangeLang(language);
            screen.Show();
        }
    }
}
