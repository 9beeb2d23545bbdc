/*
 * Plays the intro and the outcome as coroutines over the widgets that Build made. Introduce slides
 * the row to a mission and ends in Reveal. Finish stamps the won badge, then slides on to the next
 * mission or opens the ending, from where the button can start IntroduceNextRegion. A tween runs
 * from the moment its helper is called, so a call without a yield plays beside the lines after it.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The animations. Each helper starts a tween, and returns a wait for its end.</summary>
public sealed partial class SpecOpsIntro
{
    private const float timemovenextitem = 0.65f,
        timetweenspecdetail = 0.35f,
        timeinfoappear = 0.25f;
    private const float Enlarged = 1.15f;
    private const int TextNextRegion = 10313,
        TextLastRegion = 10314;

    /// <summary>The row's x that brings a mission's badge to the middle.</summary>
    private static float RowAt(int mission) => (1 - mission) * itemsize + Middle;

    private static Wait Fade(SceneObject thing, float from, float to, float delay, float duration) =>
        Play<TweenAlpha>(thing, delay, duration, tween => (tween.From, tween.To) = (from, to));

    private static Wait Scale(SceneObject thing, float from, float to, float delay, float duration, Ease ease = Ease.OutQuad) =>
        Play<TweenScale>(thing, delay, duration, tween => (tween.From, tween.To, tween.Ease) = (new(from), new(to), ease));

    private static Wait Play<T>(SceneObject thing, float delay, float duration, Action<T> setUp)
        where T : Tween, new()
    {
        T tween = Tween.Of<T>(thing);
        tween.Delay = delay;
        tween.Duration = duration;
        setUp(tween);
        tween.ResetToBeginning();
        tween.PlayForward();
        return Wait.Until(() => !tween.On);
    }

    private Wait Slide(float from, float to, float delay, float duration) =>
        Play<TweenPosition>(listspecops, delay, duration, tween =>
            (tween.From, tween.To, tween.Ease) = (new Vector3(from, 0f, 0f), new Vector3(to, 0f, 0f), Ease.InOutQuad)
        );

    /// <summary>
    /// Runs from -620 to 75 in 5 × 0.65 = 3.25 seconds, so the row passes back from near its third
    /// badge to the first.
    /// </summary>
    private Wait SlideToFirst(float delay) => Slide(-2f * itemsize, RowAt(1), delay, Missions * timemovenextitem);

    private IEnumerator<Wait> Introduce()
    {
        // A fade of no length just sets a value: an earlier Reveal may have left the row at alpha
        // 0.
        Fade(listspecops, 1f, 1f, 0f, 0f);
        specOpsDetail.Object.Active = info.Object.Active = false;
        // Mission 3 slides from -310, a little past badge 2, to -545. Mission 1 has no badge
        // before it and gets the long sweep.
        yield return curspecopsmission == 1
            ? SlideToFirst(0.4f)
            : Slide(RowAt(curspecopsmission - 1) - Middle, RowAt(curspecopsmission), 0.5f, timemovenextitem);
        yield return StartRoutine(Reveal());
    }

    /// <summary>The badge in the middle steps out of the row, with its name and, before a start, its goal.</summary>
    private IEnumerator<Wait> Reveal()
    {
        Fade(listspecops, 1f, 0f, 0f, timetweenspecdetail);
        specOpsDetail.Object.Active = true;
        goSpecOpsDone.Active = false;
        PlaceDetail();
        yield return Scale(specOpsDetail.Object, 1f, Enlarged, 0.15f, timetweenspecdetail);
        info.Object.Active = true;
        Fade(info.Object, 0f, 1f, 0f, timeinfoappear);
        // The delay equals the plate's fade, so the button starts to appear when the plate is
        // fully there.
        ShowButton(timeinfoappear);
    }

    private IEnumerator<Wait> Finish()
    {
        int won = curspecopsmission;
        // lbOutcome is filled even after mission 5, when its plate stays hidden, because
        // ShowEnding copies the text.
        Tell(ConfigSpecOpsDetail.OutcomeOffset + won, lbOutcomeTeller, lbOutcome);
        specOpsDetail.Object.Active = goSpecOpsDone.Active = true;
        outcome.Active = won < Missions; // After the last one it opens the region's ending.
        info.Object.Active = false;
        // Places the row while it is unseen, with the won badge where the big one stands, so the
        // later fade-in matches.
        Slide(RowAt(won), RowAt(won), 0f, 0f);
        Fade(listspecops, 0f, 0f, 0f, 0f);
        Scale(specOpsDetail.Object, Enlarged, Enlarged, 0f, 0f);
        Fade(goSpecOpsDone, 0f, 1f, 0.25f, 0.2f);
        yield return Scale(goSpecOpsDone, 5f, 1f, 0.25f, 0.4f, Ease.InCubic);
        SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID((int)EffectID.UpgradeSuccess));

        // Starts now in both cases. When a mission follows, nothing waits for it: it is done after
        // 0.85 seconds, back at the row's size, before the row starts to fade in at 1 second.
        Wait shrinking = Scale(specOpsDetail.Object, Enlarged, won < Missions ? 1f : 0f, 0.5f, 0.35f);
        if (won == Missions)
        {
            yield return shrinking;
            ShowEnding();
            Dialog.Active = true;
            state = SpecOpsIntroState.Dialog;
            ShowButton(0f);
            yield break;
        }

        yield return Fade(listspecops, 0f, 1f, 1f, 0.5f);
        specOpsDetail.Object.Active = info.Object.Active = false;
        // The won mission gets its check mark here, since Begin was given one less.
        ShowRegion(won);
        ShowDetail(won + 1);
        yield return Slide(RowAt(won), RowAt(won + 1), 0.25f, 0.5f);
        yield return StartRoutine(Reveal());
    }

    private IEnumerator<Wait> IntroduceNextRegion()
    {
        Dialog.Active = btnnext.Object.Active = specOpsDetail.Object.Active = info.Object.Active = false;
        // StartSpecOps has checked HasNextRegion and set the state to Finish, so Reveal shows no
        // goal and the button then leads back to the region screen.
        curregion++;
        curspecopsmission = 1;
        ShowRegion(won: 0);
        ShowDetail(1);
        Fade(listspecops, 0f, 1f, 0.25f, timetweenspecdetail);
        yield return SlideToFirst(0.6f);
        yield return StartRoutine(Reveal());
    }

    private void Tell(int row, Label teller, Label words)
    {
        SpecOpsDetailConfig? story = DetailOf(row);
        teller.Text = story == null ? "" : VUtil.GetString(story.NameId);
        words.Text = story == null ? "" : VUtil.GetString(story.DesId);
    }

    private void ShowEnding()
    {
        Tell(Missions + 1, lbTeller, lbEnding);
        // Tell must come first, as it overwrites lbEnding; the last mission's outcome is then put
        // before the ending's words.
        lbEnding.Text = $"{lbOutcome.Text}\n{lbEnding.Text}";
        textdialog.Text = VUtil.GetString(HasNextRegion ? TextNextRegion : TextLastRegion);
        lbLeft.Text = (HasNextRegion ? RegionMap.TextOfMissionsLeft(curregion) : null) ?? ""; // The last region's page comes next, and says it.
    }

    private void ShowButton(float delay)
    {
        btnnext.Object.Active = true;
        btnnext.SetText(state == SpecOpsIntroState.Start ? Say("Go") : Say("Continue"));
        Fade(btnnext.Object, 0f, 1f, delay, timeinfoappear);
    }
}
