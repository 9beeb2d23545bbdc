/*
 * Lists two cases of the 3D zombie viewer, one stepping on through three entries and one showing a
 * single entry.
 */
using SableFen.Game.Battle.Preview;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Preview =>
        [
            Case<UiZombie3D>(screen =>
            {
                screen.Show([new(1010, 0, 0), new(1173, 121, 401), new(1130, 0, 0)]);
                // Needs the entries handed over by Show.
                screen.NextZB();
            }) with
            {
                Settles = 12f,
            },
            Case<UiZombie3D>("hat", screen => screen.Show([new(1011, 101, 0)])) with
            {
                Settles = 6f,
            },
        ];
}
