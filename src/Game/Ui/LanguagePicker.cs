using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>All languages, each by its own name. Choosing one applies it at once.</summary>
[Template("Prefab/UI/LanguagePicker")]
public sealed class LanguagePicker : GameScreen
{
    private const int PerRow = 3;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Language"), 640f, 400f);
        frame.AddCloseButton(Close);
        int rows = (Languages.All.Count + PerRow - 1) / PerRow;
        Area[] lines = frame.Content.WithoutTop(Metrics.Gap).Rows(rows, Metrics.Small);
        for (int i = 0; i < Languages.All.Count; i++)
        {
            (Country_Use_Lang id, string name, _) = Languages.All[i];
            bool chosen = Languages.Of(VSystem.instance.userData.langUse).Id == id;
            Area place = lines[i / PerRow].Columns(PerRow, Metrics.Small)[i % PerRow];
            SceneObject card = frame.Object.AddCard($"Lang{id}", place, () => Choose(id), chosen).Object;
            card.AddLabel(
                "Label",
                name,
                TypeScale.Strong,
                card.Room().Inset(Metrics.Gap, 0f),
                chosen ? Palette.Bone : Palette.Ash
            );
        }
    }

    private void Choose(Country_Use_Lang language)
    {
        Close();
        VSystem.instance.ChangeLang(language);
    }
}
