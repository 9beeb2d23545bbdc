/*
 * Lets the player rate with a row of five stars inside the message box. AddStars creates the row,
 * and a press goes through RateStarBoxHandle, which stores the count and has ShowStars redraw it.
 * Until then InviteToRate, called in each frame, moves a light along the row; isUserChooseRating
 * ends that, so the light does not paint over the choice.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>How many stars does the player give?</summary>
public sealed partial class VMessageBox
{
    private const float StarHeight = 74f;
    private const int Stars = 5;
    private const int ThankYou = 5340;

    private readonly List<Sprite> starList = [];
    private Widget stars = null!;
    private Label customRateThankyou = null!;
    private int chosenStars;
    private double invitedSince;

    /// <summary>The stars stop inviting.</summary>
    public bool isUserChooseRating { get; private set; }

    /// <summary>
    /// This stops the light without choosing a star, so the count stays as it is.
    /// </summary>
    public void OnCloseRatingPopup() => isUserChooseRating = true;

    /// <summary>Stars chosen so far.</summary>
    public int CountHilightStar() => chosenStars;

    /// <summary>A star was pressed; the first is 0.</summary>
    public void RateStarBoxHandle(int starID)
    {
        // The IDs start at 0, so pressing star 2 gives three stars.
        chosenStars = starID + 1;
        isUserChooseRating = true;
        ShowStars();
    }

    /// <summary>Until one is chosen a light runs along the stars, which does not look as if some were chosen.</summary>
    private void InviteToRate()
    {
        const double Step = 0.2,
            Pause = 0.5;
        if (crtType == VMessageType.CustomRateApp && !isUserChooseRating)
        {
            // A round lasts 1.5 seconds, five steps of 0.2 and a pause of 0.5. The offset shortens
            // the first pause to one step: at 0 seconds time is -0.2 and all are dark, at 0.2 the
            // first star lights, and from 1.2 to 1.7 it is dark again.
            double time = (Clock.RealTime - invitedSince + Pause - Step) % (Stars * Step + Pause) - Pause;
            // The pause needs its own test, because the cast cuts towards zero and would turn -0.5
            // into star 0.
            int lit = time < 0.0 ? -1 : (int)(time / Step);
            LightStars(i => i == lit);
        }
    }

    private void LightStars(Predicate<int> isLit)
    {
        for (int i = 0; i < starList.Count; i++)
        {
            starList[i].Color = isLit(i) ? Color.White : new Color(0.35f, 0.38f, 0.36f);
        }
    }

    private void ShowStars()
    {
        LightStars(i => i < chosenStars);
        customRateThankyou.Text = VUtil.GetString(ThankYou);
        customRateThankyou.Object.Active = chosenStars == Stars;
        // A rating can be confirmed only once a star is chosen; other kinds leave Yes enabled.
        btnYes.IsInteractable = crtType != VMessageType.CustomRateApp || chosenStars > 0;
    }

    private void AddStars()
    {
        stars = frame.Object.AddGroup("Stars", frame.Content.TopPart(StarHeight));
        SceneObject row = stars.Object;
        Area[] places = row.Room().TopPart(46f).Centre(300f, 46f).Columns(Stars, Metrics.Small);
        for (int i = 0; i < Stars; i++)
        {
            // Each handler needs its own copy, since the loop's variable is shared and would be 5
            // for all of them after the loop.
            int star = i;
            Sprite sprite = row.AddIcon($"Star{i}", "star", places[i]);
            sprite.Object.Add<TouchArea>().Clicked += () => RateStarBoxHandle(star);
            starList.Add(sprite);
        }

        customRateThankyou = row.AddLabel(
            "ThankYou",
            "",
            TypeScale.Strong,
            row.Room().BottomPart(22f),
            Palette.Sea,
            TextAlign.Centre
        );
    }
}
