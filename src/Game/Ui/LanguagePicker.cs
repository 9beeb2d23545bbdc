/*
 * Lays out one card for each language and hands clicks to VSystem.LangClick, which gets only the
 * clicked object; LanguageOf turns such an object back into a language. Build makes the cards
 * once, with the texts that depend on the language left blank, and Refresh fills those in,
 * recolours the names and slides the highlight. An open picker survives GuiManager.RebuildScreens
 * and is refreshed there, so whatever a change of language affects belongs in Refresh.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>All languages, each by its flag and its own name. Choosing one applies it at once.</summary>
[Template("Prefab/UI/LanguagePicker")]
public sealed class LanguagePicker : GameScreen
{
    private const int PerRow = 3;
    private const float MoveSeconds = 0.1f;

    /// <summary>None is the button that closes the picker.</summary>
    private readonly Dictionary<Country_Use_Lang, Button> arrLangOB = [];

    /// <summary>Says why a language can't be chosen.</summary>
    private readonly List<Label> reasons = [];
    private DialogFrame frame = null!;
    private Sprite goOver = null!;
    private ValueTween? tweenerMoveOver;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override bool OutlastsLanguage => true;

    /// <summary>
    /// Needs Build to have filled the dictionary; an id without a card throws.
    /// </summary>
    private Button Chosen => arrLangOB[Languages.Of(VSystem.instance.userData.langUse).Id];

    /// <summary>
    /// The cast to a nullable makes an unknown object give null instead of the enum's default
    /// value. The accept button gives None, which is not null.
    /// </summary>
    public Country_Use_Lang? LanguageOf(SceneObject button) =>
        arrLangOB.Where(entry => entry.Value.Object == button).Select(entry => (Country_Use_Lang?)entry.Key).FirstOrDefault();

    public override void Refresh()
    {
        frame.Title = Say("Language");
        arrLangOB[Country_Use_Lang.None].SetText(Say("OK"));
        foreach ((Country_Use_Lang id, _, _) in Languages.All)
        {
            // The chosen language is tested first, so it keeps its bright colour whether or not
            // its button can be pressed.
            arrLangOB[id].Part<Label>("Label").Color =
                arrLangOB[id] == Chosen ? Palette.Bone
                : arrLangOB[id].IsInteractable ? Palette.Ash
                : Palette.Faint;
        }

        reasons.ForEach(reason => reason.Text = Say("Font missing"));
        MoveOverSelect(Chosen.Object.LocalPosition);
    }

    protected override void Build()
    {
        frame = AddFrame("", 660f, 440f);
        // Rounds up, so that a part-filled row counts: 7 languages at 3 per row give (7 + 2) / 3 =
        // 3 rows. Take then leaves the spare places without a plate.
        int rows = (Languages.All.Count + PerRow - 1) / PerRow;
        Area[] places = [.. frame.Body.Rows(rows, Metrics.Small).SelectMany(row => row.Columns(PerRow, Metrics.Small))];
        foreach (Area place in places.Take(Languages.All.Count))
        {
            frame.Object.AddPlate("Plate", "card", place);
        }

        // The highlight slides between the plates and what is written on them.
        goOver = frame.Object.AddPlate("Over", "card.selected", places[0]);
        foreach ((int i, (Country_Use_Lang id, string name, _)) in Languages.All.Index())
        {
            SceneObject card = frame.Object.AddGroup($"Lang{id}", places[i]).Object;
            card.AddSprite("Flag", Languages.FlagOf(id), card.Room().LeftPart(54f).Centre(Flags.Width, Flags.Height));
            Area words = card.Room().WithoutLeft(54f).WithoutRight(Metrics.Small);
            bool isWritten = Languages.IsWritten(id);
            if (!isWritten)
            {
                // The card's text area is halved: the name keeps the upper line, and the lower one
                // gets the reason, whose text comes with Refresh.
                Area[] lines = words.Inset(0f, Metrics.Small).Rows(2, 0f);
                words = lines[0];
                reasons.Add(card.AddLabel("Reason", "", TypeScale.Caption, lines[1], Palette.Faint));
            }

            // A language that can't be written in its own letters shows its English name, and its
            // button is disabled below.
            card.AddLabel("Label", isWritten ? name : Languages.EnglishNames[id], TypeScale.Strong, words);
            arrLangOB[id] = card.Add<Button>();
            arrLangOB[id].IsInteractable = isWritten;
            arrLangOB[id].Clicked += () => VSystem.instance.LangClick(card);
        }

        arrLangOB[Country_Use_Lang.None] = frame.Object.AddButton(
            "BtnAccept",
            " ",
            frame.ButtonPlaces(1)[0],
            OnBack,
            ButtonKind.Primary
        );
        // Set at once and without a tween, so that the highlight does not start out on the first
        // card.
        goOver.Object.LocalPosition = Chosen.Object.LocalPosition;
    }

    /// <summary>
    /// Going back counts as pressing the accept button, so both ways out take the same path through
    /// LangClick.
    /// </summary>
    protected override void OnBack() => VSystem.instance.LangClick(arrLangOB[Country_Use_Lang.None].Object);

    private void MoveOverSelect(System.Numerics.Vector3 place)
    {
        // A slide still under way jumps to its end first, so that two tweens never pull at the
        // highlight together.
        tweenerMoveOver?.Complete();
        tweenerMoveOver = ValueTween.Move(goOver.Object, place, MoveSeconds, Ease.Linear);
        tweenerMoveOver.IsRealTime = true;
    }
}
