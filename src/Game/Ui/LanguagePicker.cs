using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>All languages, each by its own name. Choosing one applies it at once.</summary>
public sealed class LanguagePicker : Component
{
    private const int PerRow = 3;

    [Template("Prefab/UI/LanguagePicker")]
    private static SceneObject Build()
    {
        SceneObject picker = New<LanguagePicker>("LanguagePicker");
        picker.Get<Panel>()!.SortOrder = 20;
        return picker;
    }

    public void Open()
    {
        Object.Empty();
        Object.Active = true;
        Object.AddCover("Cover");
        SceneObject frame = Object.AddPlate("Frame", "panel", Object.Room().Centre(640f, 400f)).Object;
        frame.AddFill("Rim", frame.Room().TopPart(3f), Palette.Signal);
        Area column = frame.Room().Inset(Metrics.Margin);
        frame.AddLabel("Title", Say("Language"), TypeScale.Heading, column.TopPart(28f));
        frame.AddButton("BtnClose", "", frame.Room().Inset(Metrics.Gap).TopPart(44f).RightPart(44f), Close, symbol: "close");

        int rows = (Languages.All.Count + PerRow - 1) / PerRow;
        Area[] lines = column.WithoutTop(52f).Rows(rows, Metrics.Small);
        for (int i = 0; i < Languages.All.Count; i++)
        {
            (Country_Use_Lang id, string name, _) = Languages.All[i];
            bool chosen = Languages.Of(VSystem.instance.userData.langUse).Id == id;
            Button card = frame.AddCard(
                $"Lang{id}",
                lines[i / PerRow].Columns(PerRow, Metrics.Small)[i % PerRow],
                () => Choose(id),
                chosen
            );
            card.Object.AddLabel(
                "Label",
                name,
                TypeScale.Strong,
                card.Object.Room().Inset(Metrics.Gap, 0f),
                chosen ? Palette.Bone : Palette.Ash
            );
        }

        frame.OnBack(Close);
        frame.PopIn();
    }

    private void Choose(Country_Use_Lang language)
    {
        Close();
        VSystem.instance.ChangeLang(language);
    }

    private void Close() => Object.Active = false;
}
