using SableFen.Game.Services;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private const string DraftBody =
        "---------------------------------\nId :1234\nDevice: Desktop X64\nOS Version: Linux\nLang :German\nGame Lang :DE\nCountry :DE\nVersion: 1.0.0\n----------DO NOT DELETE----------";

    private static ScreenCase[] PlatformServices =>
        [
            Case<CustomerSupport>(screen => screen.Show()),
            Case<MailDraft>(screen => screen.Show("help@example.org", "[SABLE FEN] Other bug", DraftBody)) with
            {
                ProperNames = [$"help@example.org\n[SABLE FEN] Other bug\n\n{DraftBody}"],
            },
        ];
}
