using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Events;

/// <summary>The ground and the head that crate and milestone events share: the event's name, the tokens held and the time left.</summary>
public sealed class EventHead
{
    private const int TextName = 100006;
    private const float TokenWidth = 132f;

    private readonly Sprite tokenIcon;
    private readonly Label tokens;
    private readonly EventTimeLeft timeLeft;

    /// <param name="timeWidth">The rest of the line, up to the button at its end, is the screen's.</param>
    public EventHead(SceneObject screen, float timeWidth, Action showInfo, Action back)
    {
        Area room = screen.Room();
        screen.AddPicture("Backdrop", room, Backdrops.Harbour);
        screen.AddFill("Dusk", room, Palette.Ink, 0.45f);
        TopBar.Add(screen, VUtil.GetString(TextName), "", back);
        Area page = room.WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap),
            line = page.TopPart(Metrics.TouchSize);
        SceneObject held = screen.AddPlate("Tokens", "well", line.LeftPart(TokenWidth)).Object;
        tokenIcon = held.AddSprite("Icon", "", held.Room().LeftPart(48f).Centre(34f, 34f));
        tokens = held.AddLabel("Label", "", TypeScale.Figure, held.Room().WithoutLeft(50f).WithoutRight(Metrics.Small));
        timeLeft = EventTimeLeft.Add(screen, line.WithoutLeft(TokenWidth + Metrics.Gap).LeftPart(timeWidth));
        screen.AddButton("BtnInfo", "", line.RightPart(Metrics.TouchSize), showInfo, symbol: "info");
        Line = line.WithoutRight(Metrics.TouchSize + Metrics.Small);
        Body = page.WithoutTop(Metrics.TouchSize + Metrics.Gap);
    }

    public Area Line { get; }

    public Area Body { get; }

    public void Refresh()
    {
        tokens.Text = VUtil.GetStringFormatNum(VSystem.instance.lazyEventTokens);
        VUtil.SetIconForBattlePass(tokenIcon);
        timeLeft.Refresh();
    }
}
