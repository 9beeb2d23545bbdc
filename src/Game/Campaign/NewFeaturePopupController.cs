using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>Takes the feature as its first parameter.</summary>
public sealed class NewFeaturePopupController : GuiController<NewFeaturePopup>
{
    protected override void Show(params object[] parameters) => Part?.Show((NewFeaturePopup.NewFeature)parameters[0]);
}
